/*
 * Shows one type of daily dungeon at a time, with tabs for the types, a list of dungeons and the
 * attempts that are left. `gType` is the chosen type; `showType` sets it before it draws, and
 * later redraws go through `updateView`. The panel keeps no counts of its own but reads them from
 * the manager, so a message from the server only has to trigger a redraw. A purchase leaves
 * through the controller and comes back as such an update.
 */
import { pageList } from '#activity/shared/pageList';
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { ColorUtil } from '#core/color/ColorUtil';
import { NoAlertType } from '#core/const/NoAlertType';
import { MoneyId } from '#core/money/MoneyId';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { mayUse } from '#guide/functionOpen/mayUse';
import { tutorial } from '#guide/tutorial/tutorial';
import { AlertII } from '#ui/alert/AlertII';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { canPay } from '#ui/cost/price';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { DailyDupItem, DailyDupTabIcon, type DupTab } from './cells';
import { DailyDupController } from './DailyDupController';
import { DailyDupManger } from './DailyDupManger';

const TEXT_NO_MORE = 994464;
const TEXT_NEEDS_VIP = 994466;
const TEXT_ASK = 994482;
const TEXT_MORE_LATER = 994483;
const TEXT_LEFT = 994485;
const HELP = 1026;
const GUIDE_STEP = 4;
const TABS = { width: 592, height: 136, pitch: 137 };
/** The middle of a row's button. */
const BUTTON = { x: 528, y: 89 };

const manager = () => DailyDupManger.getInstance();

export class DailyDupPanel extends PopPanel {
  gGroupTabs: Group;
  gImgLeft: Image;
  gImgRight: Image;
  gImgBanner: Image;
  gTxtLeft: Label;
  gBtnBuy: SimpleButton;
  gBtnHelp: SimpleButton;
  private gTabs: LumScroller;
  private gList: LumScroller;
  private gType: number;

  constructor() {
    super('skins.dailyDupPanel', Frame.MAIN_RISING);
    this.setImgTitle(268);
  }

  protected override configUI(): void {
    this.gTabs = this.gGroupTabs.addChild(new LumScroller(DailyDupTabIcon, TABS.width, TABS.height));
    this.gTabs.setOrientation('columns');
    this.gTabs.addEventListener(LumScroller.SCROLL_CHANGE, this.updateArrows, this);
    this.gTabs.addEventListener(LumScroller.ITEM_SELECTED, ({ data }: LumEvent<number>) => {
      // The event carries the index of a tab, not its type, so the type is looked up in the rows.
      const { type, isSelected } = this.gTabs.dataProvider[data] as DupTab;
      // A tap on the selected tab does nothing, which keeps the list where the player has scrolled
      // it.
      if (mayUse(manager().openIdOf(type)) && !isSelected) this.showType(type);
    });
    this.gList = this.addChild(pageList(DailyDupItem, 426, 1054));
    this.onTap(this.gBtnBuy, this.offerAttempt);
    this.onTap(this.gBtnHelp, () => this.appDispatcher(EventName.OPEN_HELP_CENTER, HELP));
  }

  /**
   * The order matters: `showType` fills the tabs, and only then can the chosen one be scrolled to.
   * The arrows are set explicitly because they depend on the number of tabs as well as on
   * scrolling.
   */
  showPanel(type = 1): void {
    this.open();
    this.showType(type);
    this.gTabs.scrollToIndex(manager().dupTypeList.indexOf(type));
    this.updateArrows();
    this.addGuide();
  }

  override active(): void {
    super.active();
    this.listen(EventName.DAILY_DUP_INFO_LIST_UPDATE, this.updateView);
    this.listen(EventName.DAILY_DUP_INFO_UPDATE, this.updateView);
    this.listen(EventName.DO_NEXT_GUIDE, this.addGuide);
  }

  /** The player may have reached a higher VIP level in another window, and then has more attempts. */
  override onUncovered(): void {
    this.updateView();
  }

  /**
   * Only a change of type scrolls to the recommended dungeon. Updates from the server call
   * `updateView` alone, so they don't ask the list to move.
   */
  private showType(type: number): void {
    this.gType = type;
    this.gImgBanner.loadByURL(UrlManager.getDailyDupBanner(type));
    this.updateView();
    const recommended = manager().getRecommandDupIdByType(type);
    this.gList.scrollToIndex(
      manager()
        .getCfgListByType(type)
        .findIndex(({ dupId }) => dupId === recommended),
    );
  }

  private updateView(): void {
    const { gType } = this;
    // The tabs are redrawn along with the list, because their dots depend on the same attempts.
    this.gTabs.updateData(manager().dupTypeList.map((type): DupTab => ({ type, isSelected: type === gType })));
    this.gList.updateData(manager().getCfgListByType(gType));
    this.gTxtLeft.htmlText = LanguageUtil.getLanguage(TEXT_LEFT, manager().getRemainTimesBuyType(gType));
  }

  private updateArrows(): void {
    const { scrollH, dataProvider } = this.gTabs;
    // The scroll position at the right end. Five tabs take 5 × 137 = 685, so `last` is 685 − 592 =
    // 93: the left arrow shows above 0, the right one below 93. Four tabs take 548, which makes
    // `last` negative and hides both arrows.
    const last = dataProvider.length * TABS.pitch - TABS.width;
    this.gImgLeft.visible = last > 0 && scrollH > 0;
    this.gImgRight.visible = last > 0 && scrollH < last;
  }

  private offerAttempt(): void {
    const type = this.gType;
    const bought = manager().getInfoByType(type).buyTimes;
    const most = manager().getVipMaxBuyTimes();
    // Compares with two limits, that of the player's VIP level and that of the highest level. With
    // 2 bought, an own limit of 2 and a highest of 5, the player is told that a higher level
    // allows more; with 5 bought, that there are no more.
    if (bought >= manager().getVipBuyTimes()) {
      Message.say(bought >= most ? TEXT_NO_MORE : TEXT_NEEDS_VIP);
      return;
    }
    // A function, so that the check on confirming uses the price of that moment, in case the
    // number of purchases has changed while the question was open.
    const price = () => manager().getBuyCost(type);
    const question = LanguageUtil.getLanguage(TEXT_ASK, HtmlUtil.color(`${price()}`, ColorUtil.GREEN_STR));
    // Looks one purchase ahead. With 4 bought and a highest limit of 5, this purchase is the last
    // one, so the hint is left out.
    const more = bought + 1 < most ? LanguageUtil.getLanguage(TEXT_MORE_LATER) : '';
    const buy = () =>
      canPay([{ tid: MoneyId.GOLD_COIN, count: price() }]) && DailyDupController.getInstance().sendBuy(type);
    AlertII.ask(question + more, buy, this, NoAlertType.DAILY_DUP_BUY_TIMES, price());
  }

  private addGuide(): void {
    // This method runs on opening and again on each `DO_NEXT_GUIDE`, so it has to do nothing
    // outside its own step.
    if (!tutorial.checkIsInGuide('DAILY_COPY', GUIDE_STEP)) return;
    const [first] = manager().getCfgListByType(this.gType);
    // `BUTTON` is a fixed place that fits the first row only while the list is at its top.
    this.gList.scrollToIndex(0);
    tutorial.pointAt({
      stage: 'DAILY_COPY',
      step: GUIDE_STEP,
      view: this.gList,
      ...BUTTON,
      // Without a dungeon there is nothing to challenge, so the guide stage is ended instead of
      // waiting for a tap that can't succeed.
      tap: () => {
        if (first) DailyDupController.getInstance().sendDupData(first.type, first.dupId);
        else tutorial.recordGuideStageEnd('DAILY_COPY');
      },
    });
  }
}
