import { tellAbsent } from '#ui/message/leadTo';
import { jumpOf } from './jumps';

/** Takes the player to a screen by its number. */
export class HandlerUtil {
  /** Tables and links have ids and parameters as texts, which do as well. */
  static doHandler(jumpId: number | string, params: readonly (number | string)[] = [], itemId?: number | string): void {
    const jump = jumpOf(Number(jumpId));
    if (jump) jump(params.map(plain), itemId === undefined ? undefined : Number(itemId));
    else tellAbsent();
  }
}

/** The number that a text stands for; the id of a player is too long for one and stays a text. */
function plain(value: number | string): number | string {
  return value !== '' && Number.isSafeInteger(Number(value)) ? Number(value) : value;
}
