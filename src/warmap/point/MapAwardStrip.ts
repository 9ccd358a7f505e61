import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import { sampleOf } from '#items/prop/propOf';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { PropRow } from '#ui/item/PropRow';
import type { MapAwardVo } from '../tile/MapCheckVo';

const NAMED_PITCH = 130;
/** The distance between items if one of them has a name with more characters than `SHORT_NAME`. */
const LONG_NAMED_PITCH = 166;
const SHORT_NAME = 6;
const DROP_MARK = 'skin_icon_json.skin_icon_drop_png';

/** A tile's awards in one line. They are centred while they fit, and can be scrolled otherwise. */
export class MapAwardStrip extends BaseContainer {
  gScroller: Scroller;
  gContent: Group;
  gRow: PropRow;

  constructor() {
    super('skins.mapAwardStrip');
  }

  set named(value: boolean) {
    this.gRow.named = value;
  }

  /** Shows the awards. The first `certain` ones are marked as sure to drop. */
  show(awards: readonly MapAwardVo[], certain = 0): void {
    const items = awards.map(({ propId: tid, count }) => ({ tid, count }));
    const isLong = items.some(({ tid }) => sampleOf(tid).name.length > SHORT_NAME);
    if (this.gRow.named) this.gRow.pitchX = isLong ? LONG_NAMED_PITCH : NAMED_PITCH;
    this.gRow.show(items, (cell, index) => index < certain && cell.addCornerIcon(DROP_MARK));
    this.gRow.centerIn(this.width);
    this.gContent.scrollH = 0;
  }
}
