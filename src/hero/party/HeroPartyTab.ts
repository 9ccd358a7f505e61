/*
 * Offers single and tenfold summons for copper and gold, and shows when the next free one is due.
 * Taps and guide steps both end in `summon`, which decides whether payment has to be checked, and
 * `sendInfo` then either starts the gate or sends the request. What the page shows comes from
 * HeroPartyManager: `refresh` redraws everything when the time info changes, while a change in the
 * bag only updates the held items. The countdowns call `refresh` too, so a button turns free
 * without news from the server.
 */
import { EventName } from '#core/bus/EventName';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { pointAt } from '#guide/tutorial/tutorial';
import { BagManager } from '#items/bag/BagManager';
import { cityLevel } from '#maincity/level/cityLevel';
import { PopTabView } from '#ui/base/PopTabView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { countDown, stopCountDown } from '#ui/text/countDown';
import type { ImageFront } from '#ui/text/ImageFront';
import { ImageFrontHorizontalAlign, ImageFrontVerticalAlign } from '#ui/text/ImageFrontAlign';
import type { Label } from '#ui/text/Label';
import { TapGuard } from '#ui/widget/TapGuard';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { HeroPartyManager } from './HeroPartyManager';
import { heldText, whenPayable } from './paying';
import type { SummonButton } from './SummonButton';
import { leftOfRun, PoolType, type Summon, SummonType, TEN } from './summons';
import { TEXT_NONE_FREE } from './texts';

const TEXT_FREE_IN = 50107;
const TEXT_FREE_LEFT = 7101010;
/** The main-city level from which a gate opens before each summon. */
const SHOW_LEVEL = 10;
const { FIRST, COPPER, GOLD } = SummonType;

const party = () => HeroPartyManager.getInstance();

/** The page for copper and gold summons. */
export class HeroPartyTab extends PopTabView {
  gHeadBg: Image;
  gCopperBg: Image;
  gBtnPreView_0: SimpleButton;
  gBtnPreView_1: SimpleButton;
  gBtnApply_1: SummonButton;
  gBtnApply_2: SummonButton;
  gBtnApply_3: SummonButton;
  gBtnApply_4: SummonButton;
  gBtn: SimpleButton;
  gTxtCopperTime: Label;
  gTxtGoldTime: Label;
  gTxtItemCount1: Label;
  gTxtItemCount2: Label;
  gTimes: ImageFront;
  private guard: TapGuard;

  constructor() {
    super('skins.HeroPartyTab');
  }

  protected override configUI(): void {
    // All four summon buttons share this guard, so a quick tap on a second button is held back as
    // well as a double tap on the same one.
    this.guard = new TapGuard(500);
    this.gHeadBg.loadByURL(UrlManager.getHeroPartyBg());
    this.gCopperBg.loadByURL(UrlManager.getCampCallBg('tavern.jpg'));
    this.gTimes.horizontalAlign = ImageFrontHorizontalAlign.CENTER;
    this.gTimes.verticalAlign = ImageFrontVerticalAlign.CENTER;
    const buttons = [
      [this.gBtnApply_1, { type: COPPER, count: 1 }],
      [this.gBtnApply_2, { type: COPPER, count: TEN }],
      [this.gBtnApply_3, { type: GOLD, count: 1 }],
      [this.gBtnApply_4, { type: GOLD, count: TEN }],
    ] as const;
    for (const [button, summon] of buttons) {
      // Prices are written once here. Later updates touch only the free state and the held
      // amounts.
      button.showCost(party().costOf(summon));
      this.onTap(button, () => this.guard.pass() && this.summon(summon));
    }
    this.onTap(this.gBtnPreView_0, () => this.preview(PoolType.COPPER));
    this.onTap(this.gBtnPreView_1, () => this.preview(PoolType.GOLD));
    this.onTap(this.gBtn, () => this.appDispatcher(EventName.OPEN_HEROPUB_PANEL));
  }

  override active(): void {
    super.active();
    this.listen(party(), EventName.CHANGE_HEROPARTY_TIMEINFO, this.refresh);
    // The bag may report several changes in a row, so the listener is called per frame and not for
    // each of them.
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.refreshItemCount);
    this.listen(EventName.DO_NEXT_GUIDE, this.guide);
    this.refresh();
    this.guide();
  }

  override deActive(): void {
    super.deActive();
    // The countdowns belong to the labels, so they are stopped here. `active` starts them again
    // through `refresh`.
    stopCountDown(this.gTxtCopperTime);
    stopCountDown(this.gTxtGoldTime);
  }

  refreshItemCount(): void {
    // The cost of a single summon also names the item that pays for it and how many the player
    // holds.
    const [copper, gold] = [COPPER, GOLD].map((type) => party().costOf({ type, count: 1 }));
    this.gTxtItemCount1.htmlText = heldText(copper.tid, copper.held);
    this.gTxtItemCount2.htmlText = heldText(gold.tid, gold.held);
  }

  /**
   * From SHOW_LEVEL on, the gate comes first and the request is sent after it. At level 9 the
   * request goes out directly, at level 10 the gate opens.
   */
  sendInfo(type: number, count: number): void {
    const hasShow = cityLevel() >= SHOW_LEVEL;
    if (hasShow) this.appDispatcher(EventName.SHOW_HETO_SOMMON_EFFECT, { type, count });
    else this.appDispatcher(EventName.SEND_HEROPARTY_ACTION_INFO, { type, count });
  }

  private refresh(): void {
    const { sumTime, freeCount } = party().freeCountAndTimeVo;
    this.gTimes.setText(leftOfRun(sumTime), 'vip_yellow', -2);
    // Only copper tells how many free summons are left. Gold passes an empty text, so its label is
    // blank while a summon is free.
    this.showFree(COPPER, this.gBtnApply_1, this.gTxtCopperTime, LanguageUtil.getLanguage(TEXT_FREE_LEFT, freeCount));
    this.showFree(GOLD, this.gBtnApply_3, this.gTxtGoldTime, '');
    this.refreshItemCount();
  }

  /**
   * Shows one of three states: free now, no free summon to come (`from` is null), or a countdown
   * to `from`. When the countdown ends, `refresh` asks the manager again instead of assuming that
   * the summon is free.
   */
  private showFree(type: number, button: SummonButton, time: Label, whileFree: string): void {
    const from = party().freeFrom(type);
    const isFree = party().isFree(type);
    const write = (seconds: number) => LanguageUtil.getLanguage(TEXT_FREE_IN, TimeUtil.getTimeStrBySeconds(seconds));
    button.isFree = isFree;
    // A countdown from an earlier refresh may still run on this label and would overwrite the new
    // text.
    stopCountDown(time);
    if (isFree) time.htmlText = whileFree;
    else if (from === null) time.htmlText = LanguageUtil.getLanguage(TEXT_NONE_FREE);
    else countDown(time, from, write, () => this.refresh());
  }

  private summon(summon: Summon): void {
    const { type, count } = summon;
    // The order matters: a single copper summon before the first one is sent as FIRST, whether or
    // not copper is free. Only single summons can be free, so a count of TEN goes to `whenPayable`
    // even while the same type is free.
    if (count === 1 && type === COPPER && party().isBeforeFirstSummon) this.sendInfo(FIRST, 1);
    else if (count === 1 && party().isFree(type)) this.sendInfo(type, 1);
    else whenPayable(summon, () => this.sendInfo(type, count));
  }

  private preview(pool: number): void {
    const panel = PopPanelManager.creatPanel('heroParty.HeroPartyPreView');
    if (!panel) return;
    // The pool must be set before `open()`, since the list reads it on activation.
    panel.type = pool;
    panel.open();
  }

  /**
   * Each guide step calls `summon` directly, so it takes the same path as a tap but doesn't pass
   * the guard. HeroPartyResultPanel continues with the step after each of these.
   */
  private guide(): void {
    pointAt(this.gBtnApply_1, [['HERO_PARTY', 2]], () => this.summon({ type: COPPER, count: 1 }));
    pointAt(this.gBtnApply_3, [['HERO_PARTY', 5]], () => this.summon({ type: GOLD, count: 1 }));
    pointAt(this.gBtnApply_4, [['HERO_PARTY_2', 2]], () => this.summon({ type: GOLD, count: TEN }));
  }
}
