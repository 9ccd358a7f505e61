import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { PropRow } from '#ui/item/PropRow';
import type { MapAwardVo } from '../tile/MapCheckVo';

const NAMED_PITCH = 130;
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
    if (value) this.gRow.pitchX = NAMED_PITCH;
  }

  /** Shows the awards. The first `certain` ones are marked as sure to drop. */
  show(awards: readonly MapAwardVo[], certain = 0): void {
    const items = awards.map(({ propId: tid, count }) => ({ tid, count }));
    this.gRow.show(items, (cell, index) => index < certain && cell.addCornerIcon(DROP_MARK));
    this.gRow.centerIn(this.width);
    this.gContent.scrollH = 0;
  }
}
