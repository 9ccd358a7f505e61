import { reportFault } from '#engine/base/fault';
import { jumpOf } from './jumps';
import { mayUse } from './mayUse';
import { SystemOpenManager } from './SystemOpenManager';

/** Takes the player to a screen by its number. */
export class HandlerUtil {
  /**
   * Tables and links have ids and parameters as texts, which do as well. While the function of the screen is
   * closed, the player is told what opens it.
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

/** The number that a text stands for; the id of a player is too long for one and stays a text. */
function plain(value: number | string): number | string {
  return value !== '' && Number.isSafeInteger(Number(value)) ? Number(value) : value;
}
