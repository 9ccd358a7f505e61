/*
 * Translates the payment race's messages into the shape that the shared race manager works with:
 * boxes with a need, a score, the opened ids and a ranking. Changes to boxes and to the ranking
 * are announced with separate events.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { param } from '#core/config/param';
import { CampaignType } from '#core/const/CampaignType';
import { CampaignHallManager } from '../hall/CampaignHallManager';
import { TimedRaceManager } from '../shared/race/TimedRaceManager';
import type { M_ACT_PAY_RANK_CFG, M_ACT_PAY_RANK_LIST, M_ACT_PAY_RANK_MY_INFO } from './messages';

/**
 * The value of `isShowName` that hides a name, in messages as well as in the command.
 */
export const HIDES_NAME = 1;
const PARAM_LEAST = 841;

/** A race for the highest payments during the event. */
export class RechargeRankManager extends TimedRaceManager {
  override get leastScore(): number {
    return param(PARAM_LEAST);
  }

  getPayRankConfig({ stageList, rankList }: M_ACT_PAY_RANK_CFG): void {
    this.boxes = stageList.map(({ id, chargeNum, awardList }) => ({ id, need: chargeNum, awards: awardList }));
    this.setPlaceAwards(rankList);
    this.stagesChanged();
  }

  getPayRankMyInfo({ accPay, isShowName, idList }: M_ACT_PAY_RANK_MY_INFO): void {
    this.score = accPay;
    this.isNameHidden = isShowName.value === HIDES_NAME;
    this.opened = idList;
    this.stagesChanged();
    // A new own score can shift the places, so the ranking is asked for again, but not once the
    // race is over.
    if (!this.isOver) GameDispatcher.send(EventName.REQUEST_PAY_RANK_LIST, { rankId: this.getRankId() });
  }

  getPayRankList({ list }: M_ACT_PAY_RANK_LIST): void {
    this.setRanking(
      list.map(({ id, isShowName, name, num, rank }) => ({
        playerId: id.toString(),
        name,
        isNameHidden: isShowName.value === HIDES_NAME,
        score: num,
        place: rank.value,
      })),
    );
    GameDispatcher.send(EventName.GET_RECHARGE_RANK_ITEM);
  }

  /**
   * Runs after the configuration and after the player's own data, so the dot is right whichever of
   * the two arrives last.
   */
  private stagesChanged(): void {
    CampaignHallManager.getInstance().setHallIconRedVisible(CampaignType.RECHARGE_RANK, this.readyCount);
    GameDispatcher.send(EventName.UPDATE_RECHARGE_RANK_AWARD_PANEL);
  }
}
