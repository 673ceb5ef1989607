import type { Device, Dialog, Natives } from '../device.ts'

interface AndroidAlert {
  readonly title?: string
  readonly message?: string
  readonly [button: `button${string}`]: string
}
interface AppleAlert {
  readonly title?: string
  readonly message?: string
  /** Each holds one text, by the number that is answered. */
  readonly buttons?: readonly Readonly<Record<string, string>>[]
}
const kinds = ['buttonPositive', 'buttonNegative', 'buttonNeutral'] as const

export function dialogs(device: Device): Natives {
  const show = (
    { title = '', message = '' }: { title?: string; message?: string },
    buttons: readonly (readonly [text: string, press: () => void])[],
    dismiss?: () => void,
  ) => {
    // An iPhone's lie on top of each other.
    const beneath = dismiss ? undefined : device.dialog
    device.dialog?.dismiss?.()
    const closing = ([text, press]: (typeof buttons)[number]): Dialog['buttons'][number] => ({
      text,
      press() {
        device.dialog = beneath
        press()
      },
    })
    device.dialog = { text: `${title} ${message}`, buttons: buttons.map(closing), dismiss }
  }
  return {
    DialogManagerAndroid: {
      getConstants: () => ({
        buttonClicked: 'buttonClicked',
        dismissed: 'dismissed',
        buttonPositive: -1,
        buttonNegative: -2,
        buttonNeutral: -3,
      }),
      showAlert(alert: AndroidAlert, _fail: () => void, done: (action: string, button: number) => void) {
        // It forgets what was to open while nobody was there.
        if (device.isAway) return
        show(
          alert,
          kinds.flatMap((kind, place) =>
            alert[kind] ? [[alert[kind], () => done('buttonClicked', -1 - place)] as const] : [],
          ),
          () => done('dismissed', 0),
        )
      },
    },
    AlertManager: {
      alertWithArgs: ({ buttons = [], ...alert }: AppleAlert, done: (button: string) => void) =>
        show(
          alert,
          buttons.flatMap(button => Object.entries(button)).map(([id, text]) => [text, () => done(id)] as const),
        ),
    },
  }
}
