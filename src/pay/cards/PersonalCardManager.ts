/*
 * Holds the config of the lifetime card and whether it is paid and today's award claimed. Both
 * come from server messages; the info message also sets the red dot on the hall's icon and then
 * tells the views to update.
 */
import { CampaignHallManager } from '#activity/hall/CampaignHallManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { Manager } from '#core/state/Manager';
import type { ComPropNumVo } from '#items/prop/ComPropNumVo';
import { goodOf } from '../recharge/goods';
import type { RechargeInfoVo } from '../recharge/RechargeInfoVo';
import { rechargeType } from '../recharge/rechargeType';
import type { M_PERMANENT_CARD_CFG, M_PERMANENT_CARD_INFO } from './messages';

interface PersonalCardConfigVo {
  readonly itemId: string;
  readonly awardList: readonly ComPropNumVo[];
}

/** The card that the player buys once and that never ends. */
export class PersonalCardManager extends Manager {
  /**
   * Null until the config message has come, so readers must allow for a missing item and award
   * list.
   */
  itemVo: PersonalCardConfigVo | null = null;
  isPay = 0;
  /**
   * Nothing here resets this on a new day; a new info message has to bring the 0.
   */
  isGot = 0;

  personalCardCfgHandler({ itemId, awardList }: M_PERMANENT_CARD_CFG): void {
    this.itemVo = { itemId, awardList };
  }

  personalCardInfoHandler({ state, isGot }: M_PERMANENT_CARD_INFO): void {
    this.isPay = state.value;
    this.isGot = isGot.value;
    this.isCanDraw();
    GameDispatcher.send(EventName.UPDATE_PERSONAL_CARD_VIEW);
  }

  /**
   * Returns nothing despite its name, but passes the result to the hall's icon: 1 if the card is
   * paid and the award unclaimed, else 0. With isPay 1 and isGot 1, the dot goes out.
   */
  isCanDraw(): void {
    const waits = this.isPay === 1 && this.isGot === 0;
    CampaignHallManager.getInstance().setHallIconRedVisible(CampaignType.PERSONAL_CARD, Number(waits));
  }

  getRechargeInfo(innerId: string): RechargeInfoVo | null {
    return goodOf(rechargeType.PERSONAL_CARD, innerId);
  }
}
