import { StringUtil } from '#core/text/StringUtil';
import { EventDispatcher } from '#engine/events/EventDispatcher';
import { keyOf } from './MapConst';

/** The id of a tile's owner when it has none. */
export const NOBODY = '0';

/** Something on a tile. */
export class MapBaseVo extends EventDispatcher {
  posX = 0;
  posY = 0;

  get posKey(): string {
    return keyOf(this.posX, this.posY);
  }

  get posStr(): string {
    return StringUtil.getPosStr(this.posX, this.posY);
  }

  /** Takes over the values, and says whether any of them is new. */
  protected take(values: Partial<this>): boolean {
    let isNew = false;
    // An answer of the server has a thousand tiles, all of which come through here in one frame.
    for (const name in values) {
      const value = values[name] as this[typeof name];
      if (this[name] === value) continue;
      this[name] = value;
      isNew = true;
    }
    return isNew;
  }
}
