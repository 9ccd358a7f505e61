/*
 * Shows the market's goods, the deals that are left, their price and the time of the next
 * replacement. The panel keeps no copy of this data: it reads RandomShopManager anew when it
 * becomes active and at each RANDOM_SHOP_INFO_UPDATE. A deal goes the other way, through
 * RandomShopController to the server, and its result comes back as that same event. The panel also
 * serves two tutorial steps, in which a good is bought and the window is closed.
 */
import { CampaignHallManager } from '#activity/hall/CampaignHallManager';
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { param } from '#core/config/param';
import { CampaignType } from '#core/const/CampaignType';
import { NoAlertType } from '#core/const/NoAlertType';
import { SystemIconID } from '#core/const/SystemIconID';
import { TimeUtil } from '#core/date/TimeUtil';
import { MoneyId } from '#core/money/MoneyId';
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { tutorial } from '#guide/tutorial/tutorial';
import { hudQuestions } from '#maincity/hud/hudQuestions';
import { AlertII } from '#ui/alert/AlertII';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { canPay } from '#ui/cost/price';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { countDown, stopCountDown } from '#ui/text/countDown';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { TapGuard } from '#ui/widget/TapGuard';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { MarketParam } from './messages';
import { RandomShopController } from './RandomShopController';
import { RandomShopItem } from './RandomShopItem';
import { RandomShopManager } from './RandomShopManager';

const TITLE = 255;
const HELP = 1024;
const TEXT_FREE_LEFT = 994305;
const TEXT_FREE_DEAL = 994306;
const TEXT_PAID_LEFT = 994307;
const TEXT_NEXT_DEAL = 994309;
const TEXT_ASK_DEAL = 994312;
const TEXT_NO_NEXT_DEAL = 66054;
const TEXT_NO_MORE_DEALS = 66055;
const TEXT_CARD_HELD = 14031;
const TEXT_CARD_NOT_HELD = 14032;
/**
 * The pause given to the TapGuard, which decides in `deal` whether a tap on the refresh button
 * counts.
 */
const DEAL_PAUSE = 300;
/** For the tutorial: the good that the player buys, and the places of its buy button and of the close button. */
const LESSON = { good: 3, buy: { x: 114, y: 837 }, close: { x: 592, y: 46 } };

const text = LanguageUtil.getLanguage;
const market = () => RandomShopManager.getInstance();

/** The market, which sells a few goods at a discount. The player can have them replaced. */
export class RandomShopPanel extends PopPanel {
  gImgBg: Image;
  gBtnHelp: SimpleButton;
  gTxtTime: Label;
  gGroupCard: Group;
  gImgCard: Image;
  gTxtCard: Label;
  gTxtCount: Label;
  gBtnRefresh: SimpleButton;
  gGroupPrice: Group;
  gTxtPrice: Label;
  gTxtRefreshTip: Label;
  private gList: LumScroller;
  private gGuard: TapGuard;

  constructor() {
    super('skins.randomShopPanel', Frame.MAIN_RISING);
    this.setImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gGuard = new TapGuard(DEAL_PAUSE);
    this.gImgBg.loadByURL(UrlManager.getRandomMarketBgUrl());
    this.gList = this.addChild(new LumScroller(RandomShopItem, 612, 548, 6, 8));
    this.gList.setOrientation('rows', 3);
    this.gList.position.set(14, 326);
    this.onTap(this.gBtnRefresh, this.deal);
    this.onTap(this.gBtnHelp, () => this.appDispatcher(EventName.OPEN_HELP_CENTER, HELP));
    this.onTap(this.gGroupCard, () => this.appDispatcher(EventName.OPEN_WELFARE_HALL, CampaignType.PERSONAL_CARD));
  }

  /**
   * Needs the list that `configUI` makes, because `updateView` fills it at once. That first call
   * shows the goods already known, without waiting for a message.
   */
  override active(): void {
    super.active();
    this.listen(EventName.RANDOM_SHOP_INFO_UPDATE, this.updateView);
    this.listen(EventName.DO_NEXT_GUIDE, this.guide);
    this.listen(EventName.GET_WAY_TURN, this.close);
    this.updateView();
    this.guide();
  }

  private updateView(): void {
    this.gList.updateData(market().itemVoList);
    this.showCard();
    this.showDeals();
    this.showTime();
  }

  private showCard(): void {
    // Any answer but true counts as not held. `Number(isHeld)` then picks picture 0 or 1.
    const isHeld = hudQuestions.holdsCard(CampaignType.PERSONAL_CARD) === true;
    this.gGroupCard.visible =
      SystemOpenManager.getInstance().isSystempOpen(SystemIconID.WELFARE_ICON) &&
      CampaignHallManager.getInstance().getCampaignHallVo(CampaignType.PERSONAL_CARD) !== null;
    this.gImgCard.source = `personalCard_json.super_discount_${Number(isHeld)}_png`;
    this.gTxtCard.textId = isHeld ? TEXT_CARD_HELD : TEXT_CARD_NOT_HELD;
  }

  private showDeals(): void {
    const { freeCount, buyCount, dealPrice } = market();
    const isFree = freeCount > 0;
    const most = param(isFree ? MarketParam.FREE_DEALS : MarketParam.PAID_DEALS);
    // The server counts free deals down and paid ones up. With 5 paid deals a day and a buyCount
    // of 2, the text reads 3/5; a buyCount above the limit still gives 0 and not a negative
    // number.
    const left = isFree ? freeCount : Math.max(0, most - buyCount);
    const count = HtmlUtil.color(`${left}/${most}`, left ? ColorUtil.GREEN_STR : ColorUtil.RED_STR);
    this.gTxtCount.htmlText = text(isFree ? TEXT_FREE_LEFT : TEXT_PAID_LEFT, count);
    this.gBtnRefresh.label = isFree ? text(TEXT_FREE_DEAL) : '';
    this.gBtnRefresh.isFree = isFree;
    this.gGroupPrice.visible = !isFree;
    this.gTxtRefreshTip.visible = !isFree;
    this.gTxtPrice.text = `${dealPrice}`;
  }

  private showTime(): void {
    const { gTxtTime } = this;
    const { nextRefreshTime } = market();
    const showNone = () => {
      gTxtTime.textId = TEXT_NO_NEXT_DEAL;
    };
    // An earlier update may have left a countdown on this label. It has to end first, or it could
    // write over the text that is set below.
    stopCountDown(gTxtTime);
    // A nextRefreshTime of 0, which means that no replacement is planned, lies in the past too and
    // so ends here.
    if (nextRefreshTime <= GameManager.getInstance().clientTime) showNone();
    else
      countDown(
        gTxtTime,
        nextRefreshTime,
        (left) => text(TEXT_NEXT_DEAL, TimeUtil.getTimeStrBySeconds(left)),
        showNone,
      );
  }

  /**
   * A free deal goes out without a question. A paid one has to pass the daily limit, then the
   * check of the gold, and then the player's yes. The limit comes first, so a player with no deals
   * left is told so, however much gold there is. With a limit of 5, a buyCount of 4 still allows
   * one deal and 5 allows none.
   */
  private deal(): void {
    if (!this.gGuard.pass()) return;
    const { freeCount, buyCount, dealPrice } = market();
    const send = () => RandomShopController.getInstance().sendRandomShopRefresh();
    if (freeCount > 0) send();
    else if (buyCount >= param(MarketParam.PAID_DEALS)) Message.say(TEXT_NO_MORE_DEALS);
    else if (canPay([{ tid: MoneyId.GOLD_COIN, count: dealPrice }])) {
      AlertII.ask(text(TEXT_ASK_DEAL, dealPrice), send, this, NoAlertType.RANDOM_SHOP_GOLD_REFRESH);
    }
  }

  /**
   * Runs when the panel becomes active and again at each DO_NEXT_GUIDE. Both pointers are handed
   * over each time, each with the step it belongs to.
   */
  private guide(): void {
    const place = { stage: 'RANDOM_MARKET', view: this };
    const buy = () => {
      // The cell is looked up at the tap, so it is the one shown at that moment. The index starts
      // at 0, so 3 is the fourth cell; if there are fewer, nothing is bought.
      const cell = this.gList.shownCells[LESSON.good] as RandomShopItem | undefined;
      if (tutorial.checkIsInGuide(place.stage, 5)) cell?.buy();
    };
    tutorial.pointAt({ ...place, step: 4, ...LESSON.buy, tap: buy });
    tutorial.pointAt({ ...place, step: 5, ...LESSON.close, tap: () => this.close() });
  }
}
