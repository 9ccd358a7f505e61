/*
 * Shows the gifts for payments in a window with one tab for each entry of TRACKS. Both tabs use
 * the same page class, which finds its track by its tab index and reads the amounts, days and
 * state from FirstPayManager. The window and its pages listen to the same two manager events: a
 * page redraws itself, while the window renews the marks on its tabs.
 */
import { pageList } from '#activity/shared/pageList';
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { RoleManager } from '#player/role/RoleManager';
import { PopTabView } from '#ui/base/PopTabView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { FirstPayItem } from './FirstPayItem';
import { FirstPayManager } from './FirstPayManager';
import { AwardType } from './messages';

const TITLE = 7602401;
/**
 * The order has to match TRACKS, and the tab indexes 0 and 1 in showBestTrack and markTabs rely on
 * it too.
 */
const TAB_TEXTS = [7602402, 7602403];
const TEXT_ANY_SUM = 7602404;
const TEXT_SUM = 7602405;
const TEXT_REACHED = 7602406;
const GOLD_FOR_MONEY = 10;
/** One track for each tab. */
const TRACKS = [
  { type: AwardType.FIRSTPAY, poster: 'firstPay_json.firstPay_first_png' },
  { type: AwardType.TOTALPAY, poster: 'firstPay_json.firstPay_total_png' },
];
const CHANGES = [FirstPayManager.STATE_UPDATE, FirstPayManager.GET_AWARD];

const text = LanguageUtil.getLanguage;
const firstPay = () => FirstPayManager.getInstance();

class FirstPayTrackView extends PopTabView {
  gImgPoster: Image;
  gTxtNeed: Label;
  gTxtReached: Label;
  gBtnPay: SimpleButton;
  private gList: LumScroller;

  constructor() {
    super('skins.firstPayTrackView');
  }

  protected override configUI(): void {
    // The page covers the window's close button, so it must let taps through.
    this.touchArea = false;
    this.gList = this.addChild(pageList(FirstPayItem, 516, 970));
    this.onTap(this.gBtnPay, () => this.appDispatcher(EventName.OPEN_RECHARGE_VIEW));
  }

  override active(): void {
    super.active();
    for (const change of CHANGES) this.listen(firstPay(), change, this.updateView);
    // The events only tell of later changes, so the page has to draw the present state itself.
    this.updateView();
  }

  private updateView(): void {
    const { type, poster } = TRACKS[this.tabIndex];
    const { firstPayNeedMoney, totalNeed } = firstPay();
    const isReached = firstPay().isReached(type);
    const need = type === AwardType.FIRSTPAY ? firstPayNeedMoney : totalNeed;
    // The sum paid is rounded down and capped at the goal. With a need of 98, a totalPay of 605
    // gives 60, and 1200 gives 98 instead of 120.
    const paid = Math.min(need, Math.floor(RoleManager.selfPlayerVo.totalPay / GOLD_FOR_MONEY));
    this.gImgPoster.source = poster;
    // A need of 1 is met by the smallest whole sum, so the text then names no amounts.
    this.gTxtNeed.htmlText = need > 1 ? text(TEXT_SUM, need, paid) : text(TEXT_ANY_SUM);
    this.gBtnPay.visible = !isReached;
    this.gTxtReached.text = isReached ? text(TEXT_REACHED) : '';
    // The keys of the award map are the days, so a track without awards gives an empty list.
    this.gList.updateData([...firstPay().getAwardPropListByType(type).keys()].map((day) => ({ type, day })));
  }
}

/** The window with the gifts for payments, which has a tab for each track. */
export class FirstPayView extends PopTabPanel {
  constructor() {
    super('', Frame.MAIN_RISING);
    this.setImgTitle(TITLE);
  }

  /** Opens the first track if it has a gift to claim or no payment yet, else the second one. */
  showBestTrack(): void {
    this.showPanel(firstPay().isShowFirst() ? 0 : 1);
  }

  override active(): void {
    super.active();
    for (const change of CHANGES) this.listen(firstPay(), change, this.markTabs);
    this.markTabs();
  }

  protected override initClasss(): void {
    this.gClass = TRACKS.map(() => FirstPayTrackView);
  }

  protected override initTabDatas(): void {
    this.makeTabs(TAB_TEXTS);
  }

  private markTabs(): void {
    this.markTab(0, firstPay().isShowFitstBubble());
    this.markTab(1, firstPay().isShowTotalBubble());
  }
}
