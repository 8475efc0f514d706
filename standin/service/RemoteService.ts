// Reaches meters over the network at once, without a token.
import { callInstant } from './energy'
import { setRelayControl } from './relays'
import type { Service } from './reply'
import { ownedMeters } from './scope'

export const RemoteService: Service = {
  setRelayControl: setRelayControl(ownedMeters),
  callInstant: callInstant(ownedMeters),
}
