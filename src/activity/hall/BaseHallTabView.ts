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
/** A clock for the last day; the days before it are told in words. */
export const AS_CLOCK = 7;
const OPENING_DELAY = 300;
const HEIGHT = 902;
/** The room of a page below its head. */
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
 * The base of the halls' pages, 640 × 902, of which the strip covers the first 50. With `showHead` it has its entry's
 * banner, the rules button and the countdown; these are made after `configUI`, and lie below the skin's parts.
 */
export class BaseHallTabView extends BaseContainer {
  gHeadBg: Image;
  gDesBtn: SimpleButton;
  gTxtCoolTime: Label;
  /** By so many milliseconds the page's opening animation should wait for the window's. */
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

  /** A page whose activity keeps an end of its own replaces this. */
  get surplusTime(): number {
    return this.gHallVo.getSurplusTime();
  }

  /** One for each type of page, whichever entry it shows. */
  protected get bannerUrl(): string {
    return UrlManager.getCampaignHadllDescBgURL(this.gHallVo.skinType);
  }

  /** The text that says how much time is left. */
  protected get timeTextId(): number {
    return TEXT_TIME_LEFT;
  }

  /** What the rules button shows. */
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

  /** Markup at the right end of the countdown's line. */
  setTipContent(tip: string): void {
    this.gTxtDesc_2.htmlText = tip;
  }

  /** Starts the countdown in a style of `getTimeStrBySecond`. */
  updateTimer(style = IN_WORDS): void {
    this.gCoolTimeType = style;
    this.gTxtCoolTime.visible = this.gHallVo.openFlag !== NO_COUNTDOWN;
    if (this.gTxtCoolTime.visible && this.showTimeLeft()) Timer.add(2, 0, this, this.onCoolTimeHandler);
    else this.removeCoolTime();
  }

  removeCoolTime(): void {
    Timer.remove(this, this.onCoolTimeHandler);
  }

  /** Adds a list that fills the page below its head, or from another height on; on a tall phone it grows with the page. */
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

  /** False once the time is over. */
  private showTimeLeft(): boolean {
    const left = this.surplusTime;
    const style = this.gCoolTimeType === AS_CLOCK && left > TimeUtil.DAY_SECOND ? IN_WORDS : this.gCoolTimeType;
    const time = `<font color='${ColorUtil.GREEN_STR}'>${TimeUtil.getTimeStrBySecond(Math.max(0, left), style)}</font>`;
    this.gTxtCoolTime.htmlText =
      left > 0 ? LanguageUtil.getLanguage(this.timeTextId, time) : LanguageUtil.getLanguage(TEXT_EVENT_OVER);
    return left > 0;
  }
}
