import { StringUtil } from '#core/text/StringUtil';
import { EventDispatcher } from '#engine/events/EventDispatcher';
import { keyOf } from './MapConst';

/** The id of a tile's owner when it has none. */
export const NOBODY = '0';

/** The base of all records that belong to a tile. */
export class MapBaseVo extends EventDispatcher {
  posX = 0;
  posY = 0;

  get posKey(): string {
    return keyOf(this.posX, this.posY);
  }

  get posStr(): string {
    return StringUtil.getPosStr(this.posX, this.posY);
  }

  /** Copies the values, and returns whether any of them has changed. */
  protected take(values: Partial<this>): boolean {
    let isNew = false;
    // This loop has to be fast: an answer of the server has up to a thousand tiles.
    for (const name in values) {
      const value = values[name] as this[typeof name];
      if (this[name] === value) continue;
      this[name] = value;
      isNew = true;
    }
    return isNew;
  }
}
