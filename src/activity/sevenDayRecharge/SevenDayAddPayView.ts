/*
 * Shows the day's gift with its button, the money paid today, and a bar with seven boxes. The
 * boxes are made once in `configUI`; after that `updateView` redraws everything from the manager
 * when the page becomes active, when states arrive and when a new day begins. A payment by itself
 * redraws only the paid amount. Claims and box taps leave as bus events.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_CLAIM, TEXT_CLAIMED } from '#core/text/words';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import { Message } from '#ui/message/Message';
import { ProgressBox } from '#ui/reward/ProgressBox';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { BaseHallTabView } from '../hall/BaseHallTabView';
import { ClaimState } from '../shared/ClaimState';
import { TEXT_TAKEN } from '../shared/texts';
import { SevenDayAddPayManager } from './SevenDayAddPayManager';

const TEXT_DAY = 7728400;
const TEXT_OPENED = 7728402;
const TEXT_PAID = 65110;
const BUTTON_TEXTS = { [ClaimState.LOCKED]: 1000046, [ClaimState.READY]: TEXT_CLAIM, [ClaimState.TAKEN]: TEXT_CLAIMED };
const PAID_COLOURS = { enough: ColorUtil.GREEN_STR, missing: ColorUtil.RED_STR };
const GOLD_FOR_MONEY = 10;
const BOX_COUNT = 7;
/** The largest box stands behind the end of the bar, so the bar is full when the six others are open. */
const BAR = { x: 32, pointY: 387, stretch: 76, stretches: BOX_COUNT - 1 };
/**
 * `middle` and `pointY` are measured in a box of full size, so they are multiplied by the box's
 * scale before use.
 */
const BOX = { scale: 0.8, middle: 48, pointY: 105 };

const text = LanguageUtil.getLanguage;
const seven = () => SevenDayAddPayManager.getInstance();

/** The page with the day's gift, and above it the boxes for paying on several days. */
export class SevenDayAddPayView extends BaseHallTabView {
  gImgBar: Image;
  gTxtDay: Label;
  gAwards: PropRow;
  gTxtPaid: Label;
  gBtnGet: SimpleButton;
  private gBoxes: ProgressBox[];

  constructor() {
    super('skin.sevenDayAddPayView', true);
  }

  protected override configUI(): void {
    // Places count from 1, as the event that opens a box expects.
    this.gBoxes = Array.from({ length: BOX_COUNT }, (_, i) => this.addBox(i + 1));
    this.onTap(this.gBtnGet, this.onBtnGetTouchHandler);
  }

  override active(): void {
    super.active();
    this.listen(EventName.ACT_SEVEN_DAY_UPDATE_AWARD_BTN_STATE, this.updateView);
    this.listen(EventName.NEW_DAY, this.updateView);
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.DAY_PAY_UPDATE, this.showPaid);
    // Draws at once, since the states may have arrived while the page was closed and their event
    // isn't repeated.
    this.updateView();
  }

  /**
   * Undefined until the states have come, or if the server sent none for this day.
   */
  private get dayState(): ClaimState | undefined {
    return seven().getDailyStateByDay(this.gHallVo.getDay)?.state;
  }

  private addBox(place: number): ProgressBox {
    const box = this.addChild(new ProgressBox());
    const scale = place === BOX_COUNT ? 1 : BOX.scale;
    box.scale.set(scale);
    // The number shrinks with its box, so its size is divided by the scale and all boxes show
    // numbers of equal height.
    box.gTxtNum.size /= scale;
    // Puts the box's point at the end of its stretch of the bar. Place 1 has scale 0.8, so x is 32
    // + 76 − 38.4 = 69.6 and y is 387 − 84 = 303. Place 7 has full size and gets x = 32 + 532 − 48
    // = 516 and y = 282.
    box.position.set(BAR.x + BAR.stretch * place - BOX.middle * scale, BAR.pointY - BOX.pointY * scale);
    this.onTap(box, () => this.appDispatcher(EventName.ACT_SEVEN_DAY_BOX_VIEW, place));
    return box;
  }

  private updateView(): void {
    const { addDays, addStateArr, extraAwardArr } = seven();
    const day = this.gHallVo.getDay;
    this.setTipContent(text(TEXT_OPENED, addDays, addStateArr.length));
    this.gImgBar.visible = addDays > 0;
    // Two opened boxes give 152. Seven are capped to six stretches, 456, because the bar ends
    // there.
    this.gImgBar.width = BAR.stretch * Math.min(addDays, BAR.stretches);
    this.gBoxes.forEach((box, i) => {
      // Until the server's data is there, a box counts as locked and its place stands in for its
      // days.
      const state = addStateArr[i]?.state ?? ClaimState.LOCKED;
      const days = extraAwardArr[i]?.days ?? i + 1;
      // A locked box gets 0 as its progress and one that can be claimed its full number of days;
      // there is nothing in between.
      box.show(days, state === ClaimState.LOCKED ? 0 : days, state === ClaimState.TAKEN);
    });
    this.gTxtDay.text = text(TEXT_DAY, day);
    this.gAwards.show(seven().getDailyAwardByDay(day)?.award ?? []);
    // Without a state the button keeps the text it has.
    if (this.dayState) this.gBtnGet.textId = BUTTON_TEXTS[this.dayState];
    this.gBtnGet.enabled = this.dayState !== ClaimState.TAKEN;
    this.showPaid();
  }

  private showPaid(): void {
    const need = seven().activeMoney;
    // 59 gold are shown as 5.9, which is below a price of 6 and so gets the colour for missing
    // money.
    const paid = RoleManager.selfPlayerVo.dailyPay / GOLD_FOR_MONEY;
    const colour = paid >= need ? PAID_COLOURS.enough : PAID_COLOURS.missing;
    this.gTxtPaid.htmlText = text(TEXT_PAID, HtmlUtil.color(paid, colour), need);
  }

  /**
   * Reads the state at the moment of the tap. A locked day, and also one whose state is unknown,
   * leads to the recharge view.
   */
  private onBtnGetTouchHandler(): void {
    if (this.dayState === ClaimState.TAKEN) Message.say(TEXT_TAKEN);
    else if (this.dayState === ClaimState.READY)
      this.appDispatcher(EventName.ACT_SEVEN_DAY_DAILY_PAY_GET_AWARD, this.gHallVo.getDay);
    else this.appDispatcher(EventName.OPEN_RECHARGE_VIEW);
  }
}
