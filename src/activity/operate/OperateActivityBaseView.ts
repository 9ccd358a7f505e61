import { EventName } from '#core/bus/EventName';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Timer } from '#core/time/Timer';
import { UrlManager } from '#core/url/UrlManager';
import type { CellSource } from '#engine/list/List';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { pageList } from '../shared/pageList';
import { OperateActivityManager } from './OperateActivityManager';
import type { OperateActivityVo } from './OperateActivityVo';

const TEXT_TIME_LEFT = 1000450;
const TEXT_OVER = 66101;
const HEIGHT = 852;
/** Where a page has room below its head. */
const BODY = { top: 226, bottom: 848 };

/**
 * The base of the operate window's pages, 640 × 852. A skin that includes `skins.OperatePageHead` has the activity's
 * banner, the rules button and the countdown. `active` runs before `setData`, so a page has to fill itself in
 * `updateView`.
 */
export class OperateActivityBaseView extends BaseContainer {
  gImgBg?: Image;
  gTxtTime?: Label;
  gBtnRule?: SimpleButton;
  /** The text at the right end of the countdown's line. */
  gTxtTip?: Label;
  gBtnDo?: SimpleButton;
  gAssetsImg?: Image;
  gTxtHave?: Label;
  protected gPageVo: OperateActivityVo;
  private leftTime: number;

  constructor(skinName = 'oprateActivityBaseView') {
    super(skinName);
    this.leftTime = 0;
    if (this.gBtnRule) this.onTap(this.gBtnRule, this.onTouchBtnRuleHandler);
  }

  setData(activity: OperateActivityVo): void {
    this.gPageVo = activity;
    if (this.bannerUrl) this.gImgBg?.loadByURL(this.bannerUrl);
    if (this.gBtnRule) this.gBtnRule.visible = !!this.rules;
    this.addTimer();
    this.updateView();
  }

  override deActive(): void {
    super.deActive();
    this.removeTimer();
  }

  setBtnLabel(text: string): void {
    if (this.gBtnDo) this.gBtnDo.txtLabel.text = text;
  }

  setAssetsImg(source: string): void {
    if (this.gAssetsImg) this.gAssetsImg.source = source;
  }

  setAssetsCount(text: string): void {
    if (this.gTxtHave) this.gTxtHave.text = text;
  }

  /** `tip` is markup. */
  setTipContent(tip: string): void {
    if (this.gTxtTip) this.gTxtTip.htmlText = tip;
  }

  addTimer(): void {
    this.removeTimer();
    this.onTimerUpdateHandler();
    if (this.leftTime > 0 && this.gPageVo.showStartTime > 0) Timer.add(1, 0, this, this.onTimerUpdateHandler);
  }

  removeTimer(): void {
    Timer.remove(this, this.onTimerUpdateHandler);
  }

  /** Seconds until the end, updated by the countdown. */
  getLeftTime(): number {
    return this.leftTime;
  }

  /** Override this to fill the page. It runs each time the page is chosen. */
  protected updateView(): void {}

  /** The picture that the operator has chosen for the activity; '' if he has chosen none. */
  protected get bannerUrl(): string {
    const { backgroundImage } = this.gPageVo.viewParames ?? {};
    return backgroundImage ? UrlManager.getOperateActivityBg(backgroundImage) : '';
  }

  /** The text that the rules button opens. Without a text the button is hidden. */
  protected get rules(): string {
    return this.gPageVo.viewParames?.helpDes ?? '';
  }

  /** The end of the countdown, in the server's seconds. */
  protected get endTime(): number {
    return OperateActivityManager.getInstance().getRemainingTimeByType(this.gPageVo.activityType);
  }

  protected timeText(left: string): string {
    return LanguageUtil.getLanguage(TEXT_TIME_LEFT, left);
  }

  /**
   * Adds a list that fills the page below its head, or from `top` to `bottom`. On tall phones it grows with the page.
   */
  protected addList(Row: CellSource, top = BODY.top, bottom = BODY.bottom): LumScroller {
    return this.addChild(pageList(Row, top, bottom, HEIGHT));
  }

  protected onTimerUpdateHandler(): void {
    if (!this.gTxtTime) return;
    this.leftTime = this.endTime - GameManager.getInstance().clientTime;
    if (this.leftTime > 0) this.gTxtTime.htmlText = this.timeText(TimeUtil.getTimeStrBySeconds10(this.leftTime));
    else {
      this.gTxtTime.htmlText = LanguageUtil.getLanguage(TEXT_OVER);
      this.removeTimer();
    }
  }

  protected onTouchBtnRuleHandler(): void {
    this.appDispatcher(EventName.TIPS_SHOW_RULES_PANEL, { id: 0, content: this.rules });
  }
}
