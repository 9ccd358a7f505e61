/*
 * Shows the tower fund on the common fund page, with a row for each stage. The page takes the
 * purchase, the gold and the sorted stages from TowerInvestManager and hands them to showFund. A
 * row turns a stage into a claim with its progress and its actions. Claims go out as bus events,
 * and the page redraws on the manager's update event.
 */
import { type Claim, ClaimRow } from '#activity/shared/ClaimRow';
import { ClaimState } from '#activity/shared/ClaimState';
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { ThousandFloorsTowerManager } from '#pve/tower/ThousandFloorsTowerManager';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { buyGood, priceText } from '../recharge/goods';
import { FundPage } from './FundPage';
import { TowerInvestManager, type TowerInvestVo } from './TowerInvestManager';
import { TEXT_GOLD } from './texts';

const TEXT_REACHED = 66305;
const TEXT_FLOOR = 66306;
const TEXT_GOAL = 66307;
const TEXT_NOT_BOUGHT = 66308;

const invest = () => TowerInvestManager.getInstance();
const passFloor = () => ThousandFloorsTowerManager.getInstance().passFloor;

class TowerInvestItem extends ClaimRow<TowerInvestVo> {
  protected describe({ index, limit, awardList, status }: TowerInvestVo): Claim {
    return {
      title: LanguageUtil.getLanguage(
        TEXT_GOAL,
        HtmlUtil.color(limit, status === ClaimState.LOCKED ? ColorUtil.RED_STR : ColorUtil.GREEN_STR),
      ),
      awards: awardList,
      state: status,
      progress: [passFloor(), limit],
      go: () => this.appDispatcher(EventName.OPEN_THOUSAND_FLOORS_TOWER_PANEL),
      // A stage is READY as soon as its floor is passed, even without a purchase, so the tap has
      // to check for the purchase and otherwise says why nothing can be claimed.
      claim: () => {
        if (invest().isBuy) this.appDispatcher(EventName.REQUEST_TOWER_INVEST_DRAW, { id: index });
        else Message.say(TEXT_NOT_BOUGHT);
      },
    };
  }
}

export class TowerInvestView extends FundPage {
  constructor() {
    super(TowerInvestItem);
  }

  override active(): void {
    // The base class draws the page and listens for changes of the recharge goods. The listener
    // below adds the changes of the fund itself.
    super.active();
    this.listen(EventName.UPDATE_TOWER_INVEST_VIEW, this.updateView);
    // Tells the manager that the page has been seen, which takes the hint for an unseen page off
    // the hall icon.
    invest().firstOpen();
  }

  protected updateView(): void {
    const gold = LanguageUtil.getLanguage(TEXT_GOLD, HtmlUtil.color(invest().currentGoldNum, ColorUtil.GREEN_STR));
    this.gTxtAbout.htmlText = LanguageUtil.getLanguage(TEXT_FLOOR, HtmlUtil.color(passFloor(), ColorUtil.GREEN_STR));
    this.gTxtGold.htmlText = `${LanguageUtil.getLanguage(TEXT_REACHED)}【${gold}】`;
    // The list comes sorted by claim state, so a stage can change its place between two updates.
    this.showFund(invest().isBuy === 1, priceText(invest().getRechargeInfo()), invest().itemList);
  }

  protected buy(): void {
    buyGood(invest().getRechargeInfo());
  }
}
