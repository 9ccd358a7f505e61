/*
 * Shows a box with its awards for each day of the weekend event, and asks for the draw when
 * today's is tapped. The manager works out the states; the page hands its list to the scroller on
 * opening and at an update event, and a cell turns its state into pictures, touch rules and
 * shaking.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { stopTweens, tween } from '#engine/time/tween';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { PropRow } from '#ui/item/PropRow';
import { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { BaseHallTabView } from '../hall/BaseHallTabView';
import { BoxState, WeekendWelfareManager, type WeekendWelfareVo } from './WeekendWelfareManager';

const TEXT_ABOUT = 1020341;

const weekend = () => WeekendWelfareManager.getInstance();

/** Where the lines of awards begin, and how far apart they are. With a third line they stand closer together. */
const LINES = { two: { y: 236, pitch: 88 }, three: { y: 212, pitch: 72 } };

class WeekendWelfareBoxItem extends BaseItemRenderer<WeekendWelfareVo> {
  gImgDay: Image;
  gShaker: Group;
  gImgBox: Image;
  gImgStamp: Image;
  gAwards: PropRow;

  constructor() {
    super('skins.weekendWelfareItemSkin');
  }

  protected override configUI(): void {
    // The request names no day, so this check keeps a tap on another day's box from asking for
    // today's.
    this.onTap(this, () => {
      if (this.data.state === BoxState.READY) this.appDispatcher(EventName.REQUEST_WEEKEND_WEFARE_DRAW);
    });
  }

  protected override drawRow(box: WeekendWelfareVo): void {
    const { week, state, awardList } = box;
    this.gImgDay.source = `weekend_welfare_json.day_${week}_png`;
    this.gImgBox.source = `weekend_welfare_json.${state === BoxState.DRAWN ? 'open' : 'close'}_${week}_png`;
    // Above READY are DRAWN and PASSED, whose values 2 and 3 are also part of the picture's name.
    this.gImgStamp.visible = state > BoxState.READY;
    if (this.gImgStamp.visible) this.gImgStamp.source = `weekend_welfare_json.had_${state}_png`;
    // Awards stand in pairs, so 5 need a third line: 4 awards lie at y 236 and 324, and 5 at 212,
    // 284 and 356.
    const { y, pitch } = awardList.length > 4 ? LINES.three : LINES.two;
    this.gAwards.y = y;
    this.gAwards.pitchY = pitch;
    this.gAwards.show(awardList, (cell, at) => {
      // With an odd number of awards, the last one stands alone and is centred.
      if (at % 2 === 0 && at === awardList.length - 1) cell.x = this.gAwards.pitchX / 2;
    });
    // While the box can be opened, a tap on an award has to open it and not show the award's tips.
    this.gAwards.touchChildren = state !== BoxState.READY;
    this.shake();
  }

  override active(): void {
    super.active();
    this.shake();
  }

  override deActive(): void {
    super.deActive();
    // The shaking loops without end, so it has to be stopped here.
    stopTweens(this.gShaker);
  }

  /**
   * Called from both `drawRow` and `active`, as it needs the data and the cell on show, whichever
   * comes last. Stopping first keeps a second call from adding another loop, and the angle is set
   * back because a stopped shake may leave the box tilted.
   */
  private shake(): void {
    stopTweens(this.gShaker);
    this.gShaker.angle = 0;
    if (!this.gAlreadyShowed || this.gItemData?.state !== BoxState.READY) return;
    tween(this.gShaker, { loop: true })
      .to({ angle: 25 }, 100)
      .to({ angle: -35 }, 150)
      .to({ angle: 25 }, 120)
      .to({ angle: 0 }, 100)
      .wait(500);
  }
}

export class WeekendWelfareMainView extends BaseHallTabView {
  gTxtAbout: Label;
  gDays: Group;
  private gList: LumScroller;

  constructor() {
    super('skins.weekendWelfareView', true);
  }

  override get surplusTime(): number {
    return weekend().leftTime;
  }

  protected override configUI(): void {
    this.gTxtAbout.htmlText = LanguageUtil.getLanguage(TEXT_ABOUT);
    this.gList = this.gDays.addChild(new LumScroller(WeekendWelfareBoxItem, 608, 440, 7));
    this.gList.setOrientation('columns');
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_WEEKEND_WELFARE_MAIN_VIEW, this.updateView);
    // The event tells only of later changes, so the list is filled here at first.
    this.updateView();
  }

  private updateView(): void {
    this.gList.updateData(weekend().itemList);
  }
}
