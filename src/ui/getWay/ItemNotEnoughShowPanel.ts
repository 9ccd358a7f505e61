import { sampleOf } from '#items/prop/propOf';
import { TipsHeader } from '../tips/TipsHeader';
import { Frame } from '../window/Frame';
import { PopPanel } from '../window/PopPanel';
import type { ItemNotEnoughShowCfgVo } from './ItemNotEnoughShowCfgVo';
import { ItemNotEnoughShowGetWayItem } from './ItemNotEnoughShowGetWayItem';

const WIDTH = 588;
const TITLE = 260;
const HEADER_Y = 50;
/** The distance from the item's description to the first way. */
const UNDER_HEADER = 4;
const PITCH = 92;

/** Shows an item that the player has too few of: how many he has, how many he needs, and where to get more. */
export class ItemNotEnoughShowPanel extends PopPanel {
  private gHeader: TipsHeader;
  private gItems: ItemNotEnoughShowGetWayItem[];

  constructor() {
    super('', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gItems = [];
    this.gHeader = this.addChild(new TipsHeader(WIDTH));
    this.gHeader.position.set(12, HEADER_Y);
    this.gHeader.gPropGrid.showCost = true;
  }

  showPanel({ itemId, ways }: ItemNotEnoughShowCfgVo, needCount: number): void {
    this.gHeader.show(sampleOf(itemId, { count: needCount }));
    const top = HEADER_Y + this.gHeader.lean() + UNDER_HEADER;
    ways.forEach((way, i) => {
      this.gItems[i] ??= this.addChild(new ItemNotEnoughShowGetWayItem());
      this.gItems[i].position.set((WIDTH - this.gItems[i].width) / 2, top + PITCH * i);
      this.gItems[i].setData(way, itemId);
    });
    for (const spare of this.gItems.splice(ways.length)) {
      spare.removeFromParent();
      spare.dispose();
    }
    this.setSize(WIDTH, top + PITCH * ways.length + 16);
    this.open();
  }
}
