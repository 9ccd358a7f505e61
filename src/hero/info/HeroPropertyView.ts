/*
 * Shows a list of attributes in a window that fits its length. The caller hands the list to show,
 * which drops nameless entries, sizes the list, fills it, fits the window around it and then opens
 * it.
 */
import { LumScroller } from '#ui/list/LumScroller';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { AttConst } from '../att/AttConst';
import type { AttMsgVo } from '../att/messages';
import { HeroPropertyItem } from './HeroPropertyItem';

const WIDTH = 560;
const LIST = { x: 30, y: 72, pitch: 56, gap: 6, most: 10 };
const FOOT = 24;

/** Lists given attributes. It is used for heroes whose details the server doesn't send. */
export class HeroPropertyView extends PopPanel {
  private gList: LumScroller;

  constructor() {
    super('', Frame.DIALOG);
    this.setSubImgTitle(338);
  }

  protected override configUI(): void {
    this.gList = this.addChild(new LumScroller(HeroPropertyItem, WIDTH - 2 * LIST.x, 0, 0, LIST.gap));
    this.gList.position.set(LIST.x, LIST.y);
  }

  show(attributes: readonly AttMsgVo[]): void {
    // An attribute without a name would give a blank row and also count towards the height.
    const named = attributes.filter(({ type }) => AttConst.getAttName(type.value));
    // Four rows give a list of 224 and a window of 72 + 224 + 24 = 320. From ten rows on, the list
    // stays at 560 and the rest is reached by scrolling.
    this.gList.height = Math.min(named.length, LIST.most) * LIST.pitch;
    this.gList.updateData(named, true);
    this.setSize(WIDTH, LIST.y + this.gList.height + FOOT);
    this.open();
  }
}
