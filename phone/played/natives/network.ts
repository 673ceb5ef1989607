import { readFileSync } from 'node:fs'
import type { Device, Natives } from '../device.ts'
import { SharedObject } from '../expoModules.ts'

interface Part {
  readonly fieldName: string
  readonly string?: string
  readonly uri?: string
  readonly name?: string
  readonly type?: string
}
interface Body {
  readonly string?: string
  readonly base64?: string
  readonly formData?: readonly Part[]
  /** A file that is the whole body. */
  readonly uri?: string
}
type Headers = readonly (readonly [name: string, value: string])[]

function formOf(parts: readonly Part[], fault: Device['fault']) {
  const form = new FormData()
  for (const { fieldName, string, uri, name, type } of parts) {
    if (uri && !(name && type)) fault(`The file in ${fieldName} needs a name and a type`)
    if (uri) form.append(fieldName, new Blob([readFileSync(new URL(uri))], { type }), name)
    else form.append(fieldName, string ?? '')
  }
  return form
}

/** Where a build without that setting looks for the local services. */
const home = 'http://localhost:3000/'

export function network({ platform, services, engine, call, fault }: Device): Natives {
  async function ask(url: string, method: string, headers: Headers, body?: RequestInit['body']) {
    if (headers.some(([name]) => /^(sentry-trace|baggage)$/i.test(name))) fault(`${url} is told of our crash reports`)
    if (!url.startsWith(home)) throw new Error('The phone reaches only the local services')
    // Node writes the type itself, with the boundary of the parts.
    const sent = headers.filter(([name]) => !(body instanceof FormData && name.toLowerCase() === 'content-type'))
    const answer = await fetch(url.replace(home, `${services}/`), {
      method,
      headers: sent as [string, string][],
      body,
    }).catch(({ cause }: Error) => {
      throw new Error(`${url} gave no answer: ${cause}`)
    })
    const bytes = Buffer.from(await answer.arrayBuffer())
    // The services call themselves as they were called.
    const isText = /json|text/.test(answer.headers.get('Content-Type') ?? '')
    return { answer, bytes: isText ? Buffer.from(bytes.toString().replaceAll(`${services}/`, home)) : bytes }
  }

  function bodyOf({ string, base64, formData, uri }: Body = {}) {
    if (formData) return formOf(formData, fault)
    if (uri) return readFileSync(new URL(uri))
    return base64 === undefined ? string : Buffer.from(base64, 'base64')
  }
  const emit = (event: string, details: readonly unknown[]) => call('RCTDeviceEventEmitter', 'emit', event, details)

  /** What `XMLHttpRequest` uses, and tells by events. */
  async function send(id: number, url: string, method: string, headers: Headers, data: Body, type: string) {
    const ended = await ask(url, method, headers, bodyOf(data)).catch(String)
    engine.later(() => {
      if (typeof ended !== 'string') {
        const { answer, bytes } = ended
        emit('didReceiveNetworkResponse', [id, answer.status, Object.fromEntries(answer.headers), answer.url])
        emit('didReceiveNetworkData', [id, bytes.toString(type === 'base64' ? 'base64' : 'utf8')])
      }
      emit('didCompleteNetworkResponse', [id, typeof ended === 'string' ? ended : null, false])
    })
  }
  let lastRequest = 0
  interface AppleRequest {
    readonly url: string
    readonly method: string
    readonly headers: Readonly<Record<string, string>>
    readonly data: Body
    readonly responseType: string
  }
  const apple = ({ url, method, headers, data, responseType }: AppleRequest, done: (id: number) => void) => {
    done(++lastRequest)
    void send(lastRequest, url, method, Object.entries(headers), data, responseType)
  }
  const android = (method: string, url: string, id: number, headers: Headers, data: Body, type: string) =>
    void send(id, url, method, headers, data, type)

  /** What `fetch` uses. */
  class NativeResponse extends SharedObject {
    bytes: Uint8Array = new engine.globals.Uint8Array()
    status = -1
    statusText = ''
    url = ''
    _rawHeaders: Headers = []
    bodyUsed = false
    redirected = false
    startStreaming = async () => this.bytes
    cancelStreaming() {}
    arrayBuffer = async () => this.bytes.buffer
    text = async () => new TextDecoder().decode(this.bytes)
  }
  class NativeRequest extends SharedObject {
    readonly response: NativeResponse
    constructor(response: NativeResponse) {
      super()
      this.response = response
    }
    async start(url: string, { method, headers }: { method: string; headers: Headers }, body: Uint8Array | null) {
      const asked = ask(url, method, headers, body && new Uint8Array(body))
      const { answer, bytes } = await engine.awaited(asked).catch((error: Error) => {
        throw new engine.globals.Error(error.message)
      })
      const { status, statusText } = answer
      const [_rawHeaders, inside] = [[...answer.headers], engine.globals.Uint8Array.from(bytes)]
      return Object.assign(this.response, { status, statusText, url: answer.url, _rawHeaders, bytes: inside })
    }
    cancel() {}
  }
  return {
    Networking: { sendRequest: platform === 'ios' ? apple : android },
    ExpoFetchModule: { NativeResponse, NativeRequest },
  }
}
