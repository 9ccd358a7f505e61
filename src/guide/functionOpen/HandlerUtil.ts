import { reportFault } from '#engine/base/fault';
import { jumpOf } from './jumps';
import { mayUse } from './mayUse';
import { SystemOpenManager } from './SystemOpenManager';

/** Leads the player to a screen, which is identified by a number. */
export class HandlerUtil {
  /**
   * Ids and parameters may also be strings, as in tables and links. If the screen's function isn't open yet, the player
   * is told what opens it.
   */
  static doHandler(jumpId: number | string, params: readonly (number | string)[] = [], itemId?: number | string): void {
    const id = Number(jumpId);
    const jump = jumpOf(id);
    const owner = SystemOpenManager.getInstance().getSystempOpenConfigVoByType(id);
    if (!jump) reportFault(new Error(`a table or a link names the jump ${jumpId}, which leads nowhere`), 'HandlerUtil');
    else if (!owner || mayUse(owner.systemId)) {
      jump(params.map(plain), itemId === undefined ? undefined : Number(itemId));
    }
  }
}

/** Converts a string into a number if it is one. Ids of players are too long for that and stay strings. */
function plain(value: number | string): number | string {
  return value !== '' && Number.isSafeInteger(Number(value)) ? Number(value) : value;
}
