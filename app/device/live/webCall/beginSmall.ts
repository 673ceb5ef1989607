/** Until then a browser knows how much gets through, in milliseconds. */
const whileUnknown = 3000

/** Of a large picture a browser leaves out the first ones, so that viewers wait: it begins at half its size. */
export async function beginSmall(peer: RTCPeerConnection) {
  const sender = peer.getTransceivers().find(({ receiver }) => receiver.track.kind === 'video')?.sender
  // Somebody only wants to listen.
  if (!sender) return
  const shrink = async (times: number) => {
    const parameters = sender.getParameters()
    for (const encoding of parameters.encodings) encoding.scaleResolutionDownBy = times
    await sender.setParameters(parameters)
  }
  await shrink(2)
  // They may have left meanwhile.
  setTimeout(() => shrink(1).catch(() => {}), whileUnknown)
}
