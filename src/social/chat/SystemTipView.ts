/*
 * Moves notices from right to left through a masked banner. open starts a notice if there is room,
 * and the tween of each notice calls doMoveTxt for the next one on its way. When a notice has
 * left, onMoveComplete calls open again, which closes the banner if nothing is moving any more.
 * gItemArr holds the notices in motion, and an item leaves it before or as it returns to the pool.
 */
import { Pool } from '#core/pool/Pool';
import { GameManager } from '#core/state/GameManager';
import { GameUtil } from '#core/util/GameUtil';
import type { Group } from '#engine/layout/Group';
import { stopTweens, tween } from '#engine/time/tween';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Label } from '#ui/text/Label';
import { ChatManager } from './ChatManager';
import type { SystemTipVo } from './SystemTipVo';

const MARGINS = 225;
const TOP = 136;
const ITEM_Y = 9;
const CHARACTERS_A_SECOND = 5;

const chat = () => ChatManager.getInstance();

class SystemTipItem extends Label {
  static readonly FONTSIZE = 20;
  private static readonly pool = new Pool(() => new SystemTipItem());

  static createItem(): SystemTipItem {
    return SystemTipItem.pool.take();
  }

  setSystemTipVo({ content }: SystemTipVo): void {
    this.size = SystemTipItem.FONTSIZE;
    this.textColor = 0xfbeab8;
    this.multiline = false;
    this.htmlText = content;
  }

  reset(): void {
    // This also cancels the callbacks that are still to come, so a notice removed by close doesn't
    // reach onMoveComplete.
    stopTweens(this);
    this.removeFromParent();
    SystemTipItem.pool.giveBack(this);
  }
}

/**
 * Five characters of 20 pixels make 100 pixels a second, so 250 pixels take 2500 ms.
 */
const timeFor = (pixels: number) => Math.ceil((1000 * pixels) / (CHARACTERS_A_SECOND * SystemTipItem.FONTSIZE));

/** The banner with notices that move across the screen. It closes after the last one. */
export class SystemTipView extends BaseContainer {
  static readonly GAP = 80;

  gGroupItems: Group;
  gBtnClose: SimpleButton;
  /** Sorted from the oldest. */
  private gItemArr: SystemTipItem[];

  constructor() {
    super('skins.SystemTipView');
  }

  protected override configUI(): void {
    this.gItemArr = [];
    this.isRenderGroup = true;
    this.touchArea = false;
    this.width = GameUtil.stageWidth - MARGINS;
    this.position.set(MARGINS / 2, TOP + GameManager.getInstance().topOffsetY);
    // The mask is calculated from the width, which therefore has to be set first.
    this.gGroupItems.mask = { x: 47, y: -10, width: this.width - 105, height: 45 };
    this.onTap(this.gBtnClose, () => this.close(true));
  }

  /** A notice stays in its queue until there is room for it, so that urgent ones can overtake it. */
  open(): void {
    const newest = this.gItemArr[this.gItemArr.length - 1];
    // A second notice may start while the first is still coming in, because doMoveTxt places it
    // behind the first. With more than one in motion, the newest must have come in completely.
    if (!newest || this.gItemArr.length === 1 || newest.x + newest.width < this.width) this.doMoveTxt();
    if (!this.gItemArr.length) this.close();
  }

  close(byHand = false): void {
    // Only closing by hand records the time and resets the waiting notices. When the banner closes
    // by itself, both stay as they are.
    if (byHand) {
      chat().systemTipCloseTime = GameManager.getInstance().serverSec;
      chat().resetSystemTipArr();
    }
    for (const item of this.gItemArr.splice(0)) item.reset();
    this.removeFromParent();
  }

  private doMoveTxt(): void {
    // While the chat is quiet, a notice is taken only if hasSystemTips0 is set.
    const tip = chat().hasSystemTips0 || !chat().isQuiet ? chat().systemTips : undefined;
    if (!tip) return;
    const newest = this.gItemArr[this.gItemArr.length - 1];
    const item = this.gGroupItems.addChild(SystemTipItem.createItem());
    item.setSystemTipVo(tip);
    // With a banner 415 wide and the newest notice ending at 500, the next starts at 580. If the
    // newest ends at 335 or less, the next starts at the edge, 415.
    item.position.set(Math.max(this.width, newest ? newest.x + newest.width + SystemTipView.GAP : 0), ITEM_Y);
    this.gItemArr.push(item);
    // Here the end of the notice is one gap inside the right edge, so the next can follow
    // directly. A notice of 200 in a banner of 415 arrives at 135, after 280 pixels or 2800 ms,
    // and needs 3350 ms more to leave.
    const arrival = this.width - item.width - SystemTipView.GAP;
    tween(item)
      .to({ x: arrival }, timeFor(item.x - arrival))
      .call(this.doMoveTxt, this)
      .to({ x: -item.width }, timeFor(arrival + item.width))
      .call(this.onMoveComplete, this, item);
  }

  private onMoveComplete(item: SystemTipItem): void {
    // The item has to be out of the list before open is called, or the banner would not notice
    // that it is empty.
    this.gItemArr.splice(this.gItemArr.indexOf(item), 1);
    item.reset();
    this.open();
  }
}
