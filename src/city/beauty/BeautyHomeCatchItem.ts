/*
 * Draws one beauty whom the player holds captive, with her loyalty, her owner and the time left,
 * and turns taps into requests. Releasing and questioning dispatch events that
 * BeautyHomeController turns into commands; the changed record comes back through
 * BeautyHomeManager, which makes the page redraw its list. The shake and the floating loss start
 * as soon as a question is sent, without waiting for that answer.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { param } from '#core/config/param';
import { NoAlertType } from '#core/const/NoAlertType';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { hasSent } from '#core/wire/Attempt';
import { escapeMarkup } from '#engine/text/markup';
import { stopTweens, tween } from '#engine/time/tween';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import { AlertII } from '#ui/alert/AlertII';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { countDown, stopCountDown } from '#ui/text/countDown';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { shake } from '../prison/portrait';
import { BeautyHomeManager } from './BeautyHomeManager';
import { askRenown, showBeauty } from './beautyLooks';
import type { HeldBeauty } from './events';
import type { ArrestBeautyInfoVo } from './records';
import { BeautyParam } from './rows';

const TEXT_LOYALTY = 30336;
const TEXT_OWNER = 30337;
const TEXT_TIME = 30338;
const TEXT_QUESTION = 30339;
const TEXT_RELEASE = 30340;
const TEXT_BUTTON_QUESTION = 7304124;
const TEXT_BUTTON_INVITE = 30203;
const TIME_STYLE = 7;

const text = LanguageUtil.getLanguage;
const writeTime = (left: number) =>
  text(TEXT_TIME, HtmlUtil.sizeColor(TimeUtil.getTimeStrBySecond(left, TIME_STYLE), ColorUtil.GREEN_STR, 18));

export class BeautyHomeCatchItem extends BaseItemRenderer<ArrestBeautyInfoVo> {
  gImgBg: Image;
  gImgHero: Image;
  gImgName: Image;
  gTxtOwner: Label;
  gTxtTime: Label;
  gTxtLoyalty: Label;
  gTxtLoss: Label;
  gBar: ProgressBar;
  gBtnRelease: SimpleButton;
  gBtnQuestion: SimpleButton;
  /**
   * Set from the start of a shake until it ends or the cell is switched off. A question confirmed
   * in that time is dropped.
   */
  private isShaking = false;

  constructor() {
    super('skins.beautyHomeCatchItem');
  }

  protected override configUI(): void {
    this.onTap(this.gTxtOwner, this.showOwner);
    this.onTap(this.gBtnRelease, this.release);
    this.onTap(this.gBtnQuestion, this.question);
  }

  protected override drawRow(held: ArrestBeautyInfoVo): void {
    if (!held) return;
    const { beautyId, loyalty, caughtTime } = held.beautyInfo;
    // A missing row or a loyalty of 0 in it counts as 1, which keeps the division below from
    // having a zero divisor.
    const most = BeautyHomeManager.getInstance().getBeautyConfigInfoVoByHeroId(beautyId)?.loyalty || 1;
    const left = Math.max(0, loyalty);
    showBeauty(this, held.beautyInfo);
    this.gBar.maximum = most;
    this.gBar.value = left;
    // Rounded down, so 199 of 200 shows 99. With 1 of 200 it shows 0, yet the button still offers
    // a question, because it goes by the points left and not by this percentage.
    this.gTxtLoyalty.text = text(TEXT_LOYALTY, Math.floor((100 * left) / most));
    this.gTxtLoss.text = `-${param(BeautyParam.QUESTION_LOSS)}`;
    // This label reads markup, so an angle bracket in a player's name must be escaped to appear as
    // text.
    this.gTxtOwner.htmlText = text(TEXT_OWNER, escapeMarkup(held.name));
    this.gBtnQuestion.label = text(left ? TEXT_BUTTON_QUESTION : TEXT_BUTTON_INVITE);
    countDown(this.gTxtTime, caughtTime + param(BeautyParam.HELD_SECONDS), writeTime);
  }

  /**
   * A shake cut short may never reach its closing call, so the tilt, the loss text and the flag
   * are put back by hand. Otherwise the cell could come back tilted or go on ignoring questions.
   */
  override deActive(): void {
    super.deActive();
    stopTweens(this.gImgHero);
    stopTweens(this.gTxtLoss);
    stopTweens(this.gTxtLoss.pivot);
    stopCountDown(this.gTxtTime);
    this.gImgHero.angle = 0;
    this.gTxtLoss.alpha = 0;
    this.isShaking = false;
  }

  /** Read this before asking the player a question. While he thinks, the cell may get another beauty. */
  private get key(): HeldBeauty {
    return { playerId: this.data.player64Id, beautyId: this.data.beautyInfo.beautyId };
  }

  private showOwner(): void {
    if (this.data.playerId) this.appDispatcher(EventName.OPEN_OTHER_PLAYER_INFO_PANEL, this.data.playerId);
  }

  private release(): void {
    const { key } = this;
    const question = text(TEXT_RELEASE, this.data.beautyInfo.heroConfig?.colorName);
    AlertII.ask(question, () => this.appDispatcher(EventName.REQUEST_RELEASE_BEAUTY, key));
  }

  private question(): void {
    const { key, data } = this;
    const beauty = data.beautyInfo;
    // With no loyalty left there is nothing to question her about, so no renown is asked and the
    // window for the next step opens at once.
    if (beauty.loyalty <= 0) {
      this.appDispatcher(EventName.OPEN_SUCC_QUESTION_PANEL, data);
      return;
    }
    const price = param(BeautyParam.QUESTION_COST);
    askRenown({ textId: TEXT_QUESTION, noAlertType: NoAlertType.QUESTION_BEAUTY, price, beauty }, () => {
      // Tested on confirmation and not on the tap, since a shake may have started in between.
      if (this.isShaking) return;
      if (hasSent(() => this.appDispatcher(EventName.REQUEST_QUESTION_BEAUTY, key))) this.showLoss();
    });
  }

  private showLoss(): void {
    const { gTxtLoss } = this;
    this.isShaking = true;
    shake(this.gImgHero).call(() => {
      this.isShaking = false;
    });
    // Both chains wait 50 and then take 500, so the text disappears just as its movement ends. The
    // pivot is moved instead of the position, which leaves the label's place in the layout alone.
    tween(gTxtLoss, { replace: true }).wait(50).set({ alpha: 1 }).wait(500).set({ alpha: 0 });
    tween(gTxtLoss.pivot, { replace: true }).set({ y: 0 }).wait(50).to({ y: 10 }, 500);
  }
}
