import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_EVENT_OVER, TEXT_TIME_LEFT } from '#core/text/words';
import { Timer } from '#core/time/Timer';
import { UrlManager } from '#core/url/UrlManager';
import type { CellSource } from '#engine/list/List';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { pageList } from '../shared/pageList';
import { CampaignHallManager } from './CampaignHallManager';
import type { CampaignHallVo } from './CampaignHallVo';

const NO_COUNTDOWN = 1;
const IN_WORDS = 5;
/** The style that shows a clock on the last day, and words before that. */
export const AS_CLOCK = 7;
const OPENING_DELAY = 300;
const HEIGHT = 902;
/** Where a page has room below its head. */
const BODY = { top: 276, bottom: 898 };

class Head extends BaseContainer {
  gHeadBg: Image;
  gDesBtn: SimpleButton;
  gTxtCoolTime: Label;
  gTxtDesc_2: Label;

  constructor() {
    super('skins.HallPageHead');
  }
}

/**
 * The base of the halls' pages, 640 × 902. The strip of entries covers the top 50 pixels. With `showHead` the page has
 * a banner, the rules button and a countdown. They are created after `configUI`, and lie below the skin's parts.
 */
export class BaseHallTabView extends BaseContainer {
  gHeadBg: Image;
  gDesBtn: SimpleButton;
  gTxtCoolTime: Label;
  /** Milliseconds by which the page delays its opening animation, so that it follows the window's own. */
  protected gDelayTime: number;
  protected gHallVo: CampaignHallVo;
  protected gCoolTimeType: number;
  protected readonly gIsShowHead: boolean;
  private gTxtDesc_2: Label;

  constructor(skinName?: string, showHead = false) {
    super(skinName);
    this.gCoolTimeType = IN_WORDS;
    this.gDelayTime = 0;
    this.gIsShowHead = showHead;
    if (showHead) this.initBase();
  }

  get HallVo(): CampaignHallVo {
    return this.gHallVo;
  }

  set HallVo(entry: CampaignHallVo) {
    this.gHallVo = entry;
    if (!this.gIsShowHead) return;
    this.gHeadBg.loadByURL(this.bannerUrl);
    this.gDesBtn.visible = !!this.rules;
  }

  /** Override this if the activity has another end than its entry. */
  get surplusTime(): number {
    return this.gHallVo.getSurplusTime();
  }

  /** The banner belongs to the type of page, so all entries of that type share it. */
  protected get bannerUrl(): string {
    return UrlManager.getCampaignHadllDescBgURL(this.gHallVo.skinType);
  }

  /** The text in front of the time that is left. */
  protected get timeTextId(): number {
    return TEXT_TIME_LEFT;
  }

  /** The text that the rules button opens. */
  protected get rules(): string {
    return this.gHallVo.desc;
  }

  override active(): void {
    this.gDelayTime = CampaignHallManager.getInstance().gIsDelay ? OPENING_DELAY : 0;
    super.active();
    if (this.gIsShowHead) this.updateTimer(this.gCoolTimeType);
  }

  override deActive(): void {
    super.deActive();
    this.removeCoolTime();
  }

  /** Sets the text at the right end of the countdown's line; `tip` is markup. */
  setTipContent(tip: string): void {
    this.gTxtDesc_2.htmlText = tip;
  }

  /** Starts the countdown. `style` is one of the styles of `getTimeStrBySecond`. */
  updateTimer(style = IN_WORDS): void {
    this.gCoolTimeType = style;
    this.gTxtCoolTime.visible = this.gHallVo.openFlag !== NO_COUNTDOWN;
    if (this.gTxtCoolTime.visible && this.showTimeLeft()) Timer.add(2, 0, this, this.onCoolTimeHandler);
    else this.removeCoolTime();
  }

  removeCoolTime(): void {
    Timer.remove(this, this.onCoolTimeHandler);
  }

  /**
   * Adds a list that fills the page below its head, or from `top` to `bottom`. On tall phones it grows with the page.
   */
  protected addList(Row: CellSource, top = BODY.top, bottom = BODY.bottom): LumScroller {
    return this.addChild(pageList(Row, top, bottom, HEIGHT));
  }

  protected onCoolTimeHandler(): void {
    if (!this.showTimeLeft()) this.removeCoolTime();
  }

  protected onClickDesBtnHandler(): void {
    this.appDispatcher(EventName.TIPS_SHOW_RULES_PANEL, { id: 0, content: this.rules });
  }

  private initBase(): void {
    const head = this.addChildAt(new Head(), 0);
    this.gHeadBg = head.gHeadBg;
    this.gDesBtn = head.gDesBtn;
    this.gTxtCoolTime = head.gTxtCoolTime;
    this.gTxtDesc_2 = head.gTxtDesc_2;
    this.onTap(this.gDesBtn, this.onClickDesBtnHandler);
  }

  /** Returns false once no time is left. */
  private showTimeLeft(): boolean {
    const left = this.surplusTime;
    const style = this.gCoolTimeType === AS_CLOCK && left > TimeUtil.DAY_SECOND ? IN_WORDS : this.gCoolTimeType;
    const time = `<font color='${ColorUtil.GREEN_STR}'>${TimeUtil.getTimeStrBySecond(Math.max(0, left), style)}</font>`;
    this.gTxtCoolTime.htmlText =
      left > 0 ? LanguageUtil.getLanguage(this.timeTextId, time) : LanguageUtil.getLanguage(TEXT_EVENT_OVER);
    return left > 0;
  }
}
