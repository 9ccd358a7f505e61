/*
 * Draws one tab of the lottery window: its picture, caption, lock and red dot. The owner sets the
 * wheel, the caption and the selection, while the tab works out lock and dot itself from the
 * manager as the bag and the levels change. Both rest on `isLocked`, so a locked wheel shows no
 * dot even if its tickets are in the bag.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { BagManager } from '#items/bag/BagManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { RedTipsHelp } from '#ui/redTip/RedTipsHelp';
import type { Label } from '#ui/text/Label';
import { LotteryWheel } from './LotteryDrawConst';
import { LotteryDrawManager } from './LotteryDrawManager';

const DOT = { x: 140, y: 0 };

/** The tab of a wheel. */
export class LotteryTypeButton extends BaseContainer {
  gImgSelect: Image;
  gTxtLabel: Label;
  gImgLock: Image;
  private gType: number;
  private gDots: RedTipsHelp | null;

  constructor() {
    super('skins.lotteryTypeButton');
    this.gType = 0;
    this.gDots = null;
  }

  set select(value: boolean) {
    this.gImgSelect.visible = value;
    this.gTxtLabel.textColor = value ? 0xfbeab8 : 0xb9a88a;
  }

  set caption(text: string) {
    this.gTxtLabel.text = text;
  }

  /**
   * Leaves lock and dot as they are until the next update, so the wheel is to be set before the
   * tab becomes active.
   */
  set type(wheel: number) {
    this.gType = wheel;
    this.gImgSelect.source = `lotteryDraw_json.select_${wheel}_png`;
  }

  override active(): void {
    super.active();
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.addBubble);
    for (const event of [EventName.BUILDING_LEVEL_CHANGE, EventName.VIP_LEVEL_CHANGE]) {
      this.listenPerFrame(event, this.updateLock);
    }
    this.updateLock();
  }

  override deActive(): void {
    super.deActive();
    this.removeBubble();
  }

  addBubble(): void {
    if (this.isLocked || !LotteryDrawManager.getInstance().getCountByType(this.gType)) {
      this.removeBubble();
      return;
    }
    // Keeps the dot it already has, so repeated updates don't take another one.
    this.gDots ??= RedTipsHelp.getSelf();
    this.gDots.showTipIcon(this, DOT.x, DOT.y);
  }

  removeBubble(): void {
    this.gDots?.dispose();
    this.gDots = null;
  }

  private get isLocked(): boolean {
    return this.gType === LotteryWheel.HEAVEN && !LotteryDrawManager.getInstance().checkTypeTwoIsOpen();
  }

  private updateLock(): void {
    this.gImgLock.visible = this.isLocked;
    // A wheel that has just opened may have tickets waiting.
    this.addBubble();
  }
}
