/*
 * Draws the pages of the two level funds and turns taps into events or purchases. `LevelFundView`
 * holds the shared page and gets what differs through a `Kind`, while each subclass supplies its
 * own `buy`. Data flows from the fund's manager through `updateView` into rows that carry their
 * own claim callback. A claim leaves as an event with the row's id, and the page redraws when the
 * manager announces new states.
 */
import { type Claim, ClaimRow } from '#activity/shared/ClaimRow';
import { claimOrder } from '#activity/shared/ClaimState';
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { MoneyId } from '#core/money/MoneyId';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { cityLevel } from '#maincity/level/cityLevel';
import { AlertII } from '#ui/alert/AlertII';
import { canPay } from '#ui/cost/price';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { buyGood, goodOf, priceText } from '../recharge/goods';
import { rechargeType } from '../recharge/rechargeType';
import { FundPage } from './FundPage';
import { goldIn } from './gold';
import { BuildingFundManager, LevelFundManager, type LevelFundVo, LevelUpFundManager } from './levelFunds';
import { TEXT_GOLD } from './texts';

const TEXT_ABOUT = 7631100;
const TEXT_TOTAL = 7631101;
const TEXT_GOAL = 7631102;
const TEXT_NOT_BOUGHT = 7631103;
const TEXT_ASK = 7631104;
const TEXT_BOUGHT = 7631105;

/**
 * A fund row with what its item needs besides: whether the fund is bought, and a callback already
 * bound to the row's id.
 */
interface Row extends LevelFundVo {
  readonly isBought: boolean;
  readonly claim: () => void;
}

class LevelFundItem extends ClaimRow<Row> {
  protected describe({ level, rewardList, state, isBought, claim }: Row): Claim {
    return {
      title: LanguageUtil.getLanguage(TEXT_GOAL, level),
      awards: rewardList,
      state,
      progress: [cityLevel(), level],
      lockedHint: isBought ? undefined : LanguageUtil.getLanguage(TEXT_NOT_BOUGHT),
      claim,
    };
  }
}

/**
 * What sets one level fund apart from the other. The literal types limit the names to events of
 * the bus.
 */
interface Kind {
  readonly fund: LevelFundManager;
  readonly seen: 'LEVEL_UP_FUND_REDICON' | 'BUILDING_FUND_REDICON';
  readonly claim: 'GET_LEVEL_UP_FUND_REWARD' | 'GET_BUILDING_FUND_REWARD';
  readonly bought: 'BUY_LEVEL_UP_FUND_SUCCESS' | 'BUY_BUILDING_FUND_SUCCESS';
  /**
   * A function, since the price may arrive after the view was made; `updateView` asks again each
   * time.
   */
  readonly price: () => string;
}

abstract class LevelFundView extends FundPage {
  constructor(private readonly kind: Kind) {
    super(LevelFundItem);
  }

  override active(): void {
    super.active();
    const { fund, seen, bought } = this.kind;
    this.listen(fund, LevelFundManager.UPDATE, this.updateView);
    this.listen(fund, LevelFundManager.UPDATE_VIEW, this.updateView);
    this.listen(bought, this.onBought);
    // Opening the page reports it as seen; the listeners are already in place if that changes the
    // fund.
    this.appDispatcher(seen);
  }

  protected updateView(): void {
    const { fund, claim, price } = this.kind;
    const { dataList, isBought } = fund;
    // The total covers every row, whether locked, ready or taken, so it doesn't shrink as awards
    // are claimed.
    const total = goldIn(dataList.flatMap(({ rewardList }) => rewardList));
    // `dataList` is a new array on each read, so sorting it in place leaves the manager's rows
    // alone. Claim state decides first, and the lower level comes first among equals.
    const rows = dataList
      .sort((a, b) => claimOrder(a.state) - claimOrder(b.state) || a.level - b.level)
      .map((row): Row => ({ ...row, isBought, claim: () => this.appDispatcher(claim, row.id) }));
    this.gTxtAbout.htmlText = LanguageUtil.getLanguage(TEXT_ABOUT);
    this.gTxtGold.htmlText = LanguageUtil.getLanguage(TEXT_TOTAL, HtmlUtil.color(total, ColorUtil.GREEN_STR));
    this.showFund(isBought, price(), rows);
  }

  /**
   * The building fund sends no update of its own when it has just been bought, so this redraw is
   * what shows the purchase.
   */
  private onBought(): void {
    Message.say(TEXT_BOUGHT);
    this.updateView();
  }
}

export class LevelUpFundView extends LevelFundView {
  static readonly REDICON = 'LEVEL_UP_FUND_REDICON';

  constructor() {
    const fund = LevelUpFundManager.getInstance();
    super({
      fund,
      seen: LevelUpFundView.REDICON,
      claim: EventName.GET_LEVEL_UP_FUND_REWARD,
      bought: EventName.BUY_LEVEL_UP_FUND_SUCCESS,
      // The cost is −1 until the configuration arrives, and no price is shown until then.
      price: () => (fund.joinCost < 0 ? '' : LanguageUtil.getLanguage(TEXT_GOLD, fund.joinCost)),
    });
  }

  protected buy(): void {
    const { joinCost } = LevelUpFundManager.getInstance();
    // The unknown cost is ruled out first, so `canPay` is never asked about −1 gold.
    if (joinCost < 0 || !canPay([{ tid: MoneyId.GOLD_COIN, count: joinCost }])) return;
    // The event goes out only from the callback, once the player has agreed to the price.
    AlertII.ask(LanguageUtil.getLanguage(TEXT_ASK, joinCost), () => this.appDispatcher(EventName.BUY_LEVEL_UP_FUND));
  }
}

export class BuildingFundView extends LevelFundView {
  static readonly REDICON = 'BUILDING_FUND_REDICON';

  constructor() {
    super({
      fund: BuildingFundManager.getInstance(),
      seen: BuildingFundView.REDICON,
      claim: EventName.GET_BUILDING_FUND_REWARD,
      bought: EventName.BUY_BUILDING_FUND_SUCCESS,
      price: () => priceText(goodOf(rechargeType.BUILDING_FUND)),
    });
  }

  protected buy(): void {
    // This fund is bought as a recharge good, not with gold, so there is neither a gold check nor
    // a question here.
    buyGood(goodOf(rechargeType.BUILDING_FUND));
  }
}
