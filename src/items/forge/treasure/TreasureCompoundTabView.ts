/*
 * Shows the treasure in the making with its countdown, and the suits with the treasures of the
 * chosen one. The method show asks for a finished treasure and picks the first suit to display;
 * selectTabItem keeps the choice in gCurSuit, from which the list is filled. While the page is
 * active, updates of the making or of the bag run refresh, which redraws the upper part, the list
 * and the red dots. A timer repeats showProgress until no time is left.
 */
import { EventName } from '#core/bus/EventName';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Timer } from '#core/time/Timer';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import { PopTabView } from '#ui/base/PopTabView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { BagManager } from '../../bag/BagManager';
import { PropConst } from '../../prop/PropConst';
import { CompoundManager } from '../CompoundManager';
import { TreasureCompoundItem } from './TreasureCompoundItem';
import { TreasureCompoundSuitTabItem } from './TreasureCompoundSuitTabItem';

const TEXT_FINISHED = 33169;
const HELP = 3005;
const SUIT_PITCH = 92;
const SUIT_HEIGHT = 72;

const forge = () => CompoundManager.getInstance();

/** The page of the player's own treasures: the one in the making above, the suits and their treasures below. */
export class TreasureCompoundTabView extends PopTabView {
  gImgBg: Image;
  gGrpIdle: Group;
  gGrpMaking: Group;
  gProduct: PropGrid;
  gTxtName: Label;
  gBar: ProgressBar;
  gTxtTime: Label;
  gBtnSpeedUp: SimpleButton;
  gBtnGet: SimpleButton;
  gBtnWarehouse: SimpleButton;
  gBtnHelp: SimpleButton;
  gBtnUp: SimpleButton;
  gBtnDown: SimpleButton;
  gSuitScroll: Scroller;
  gGrpSuits: Group;
  gListPlace: Group;
  private readonly gList: LumScroller;
  private readonly suitTabs: readonly TreasureCompoundSuitTabItem[];
  /**
   * The value -1 means that no suit is chosen; show passes it on too when there are no tabs.
   */
  private gCurSuit = -1;

  constructor() {
    super('skins.treasureCompoundTabView');
    const { gListPlace } = this;
    this.gImgBg.source = UrlManager.getTreasureCompoundUrl();
    this.gList = gListPlace.addChild(new LumScroller(TreasureCompoundItem, gListPlace.width, 0, 0, 8));
    this.gList.anchors = { top: 0, bottom: 0 };
    this.suitTabs = forge().treasureCompoundSuitIdList.map((suit, i) => {
      const tab = this.gGrpSuits.addChild(new TreasureCompoundSuitTabItem(suit));
      tab.y = SUIT_PITCH * i;
      // A tap on the current suit is ignored, because selecting it again would send the list back
      // to its top.
      this.onTap(tab, () => suit !== this.gCurSuit && this.selectTabItem(suit));
      return tab;
    });
    // This has to follow the assignment of suitTabs, which lastScroll counts. The arrows show only
    // if the tabs do not fit into the scroller.
    this.gBtnUp.visible = this.gBtnDown.visible = this.lastScroll > 0;
    this.onTap(this.gBtnUp, () => this.scrollSuits(0));
    this.onTap(this.gBtnDown, () => this.scrollSuits(this.lastScroll));
    this.onTap(this.gBtnSpeedUp, () => this.appDispatcher(EventName.OPEN_TREASURE_COMPOUND_SPEED_UP_PANEL));
    this.onTap(this.gBtnGet, this.collect);
    this.onTap(this.gBtnHelp, () => this.appDispatcher(EventName.OPEN_HELP_CENTER, HELP));
    this.onTap(this.gBtnWarehouse, () => this.appDispatcher(EventName.OPEN_TREASURE_WAREHOUSE_PANEL));
  }

  override show(): void {
    this.collect();
    // The first suit with a treasure that can be made is preferred, then the first tab. Without
    // tabs the fallbacks below are 0 and -1.
    const tab = this.suitTabs.find(({ suit }) => forge().checkSuitTreasureCanMake(suit)) ?? this.suitTabs[0];
    this.scrollSuits(tab?.y ?? 0);
    this.selectTabItem(tab?.suit ?? -1);
  }

  override active(): void {
    super.active();
    this.listenPerFrame(EventName.TREASURE_COMPOUNDING_UPDATE, this.refresh);
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.refresh);
    this.refresh();
  }

  override deActive(): void {
    super.deActive();
    // Nothing is lost by stopping here: active calls refresh, which starts the timer again through
    // showAnvil.
    Timer.remove(this, this.showProgress);
  }

  private get lastScroll(): number {
    // The last tab adds its height, not a whole pitch. Eight tabs take 92 * 7 + 72 = 716, so a
    // scroller 500 high can move by 216; if all tabs fit, the result is 0.
    return Math.max(0, SUIT_PITCH * (this.suitTabs.length - 1) + SUIT_HEIGHT - this.gSuitScroll.height);
  }

  private scrollSuits(y: number): void {
    // A scroll still in motion could otherwise carry on and replace the position set next.
    this.gSuitScroll.stopAnimation();
    this.gSuitScroll.scrollV = Math.min(y, this.lastScroll);
  }

  private selectTabItem(suit: number): void {
    this.gCurSuit = suit;
    for (const tab of this.suitTabs) tab.selected = tab.suit === suit;
    this.refreshTreasures(true);
  }

  private refreshTreasures(toTop: boolean): void {
    this.gList.updateData(forge().getTreasureCompoundShowListBySuit(this.gCurSuit), toTop);
  }

  private refresh(): void {
    this.showAnvil();
    this.refreshTreasures(false);
    for (const tab of this.suitTabs) {
      if (forge().checkSuitTreasureCanMake(tab.suit)) tab.addBubble();
      else tab.removeBubble();
    }
  }

  private showAnvil(): void {
    this.gProduct.setData(forge().treasures.getMakingTreasureId());
    // Read after setData, since the grid's item decides which of the two groups is visible.
    const item = this.gProduct.propVo;
    this.gGrpIdle.visible = !item;
    this.gGrpMaking.visible = !!item;
    if (item) this.gTxtName.htmlText = `${item.colorName} [${PropConst.getPropTypeName(item.type, item.subtype)}]`;
    // Removing the timer first keeps it from being added twice, however often refresh runs. The
    // direct call afterwards fills the bar without waiting, and takes the timer off again if
    // nothing is left to count.
    Timer.remove(this, this.showProgress);
    Timer.add(1, 0, this, this.showProgress);
    this.showProgress();
  }

  private showProgress(): void {
    const record = forge().getTreasureCompounding();
    // A missing record and a finished one both end the timer, but only the missing one returns
    // early: the finished one still needs its full bar and the button for collecting.
    if (!record?.leftTime) Timer.remove(this, this.showProgress);
    if (!record) return;
    // At least 1, so that the bar keeps a maximum above 0 when both times are 0. For a making from
    // 1000 to 1600 at server time 1450, total is 600, left is 150 and the bar stands at 450.
    const total = Math.max(1, record.endTime - record.startTime);
    // The client's clock may be behind, so that more time than the total would be left.
    const left = Math.min(record.leftTime, total);
    this.gBar.maximum = total;
    this.gBar.value = total - left;
    this.gTxtTime.text = left ? TimeUtil.getTimeStrBySeconds7(left) : LanguageUtil.getLanguage(TEXT_FINISHED);
    this.gBtnSpeedUp.visible = left > 0;
    this.gBtnGet.visible = !left;
  }

  private collect(): void {
    if (forge().hasTreasurCompoundFinished())
      this.appDispatcher(EventName.GET_TREASURE_COMPOUNDING, forge().treasures.getMakingTreasureId());
  }
}
