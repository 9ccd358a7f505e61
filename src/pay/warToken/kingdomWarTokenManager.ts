/*
 * Turns the server's war token messages into the state that `LadderManager` works with: levels,
 * points, claims and whether the token is advanced. Each handler stores its own part without
 * reading what another has stored, then ends in `tell`, which refreshes the hall's red dot and
 * sends the update event.
 */
import { CampaignHallManager } from '#activity/hall/CampaignHallManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { GameManager } from '#core/state/GameManager';
import type { ComPropNumVo } from '#items/prop/ComPropNumVo';
import { rewardQuestions } from '#ui/reward/rewardQuestions';
import { type Claimed, LadderManager, type Level } from '../pass/LadderManager';
import { rechargeType } from '../recharge/rechargeType';
import type * as wire from './messages';

export interface CountryStageConfVo extends Level {
  readonly cycle: number;
}

/** A pass whose points are earned by fighting in the nation's wars. */
export class kingdomWarTokenManager extends LadderManager<CountryStageConfVo> {
  private rankId = 0;
  private endTime = 0;
  private extraAwards: readonly ComPropNumVo[] = [];

  constructor() {
    super(rechargeType.KINGDOM_WAR_TOKEN);
  }

  onCountryConfigHandler({ stageList }: wire.M_COUNTRY_ORDER_CFG): void {
    // Sorted by the points needed, so the order doesn't depend on how the server lists the stages.
    this.levels = stageList
      .map(({ id, cycle, gradeNum, awardList, seniorAwardList }) => ({
        id,
        cycle: cycle.value,
        need: gradeNum,
        awardList,
        seniorAwardList,
      }))
      .sort((a, b) => a.need - b.need);
    this.tell();
  }

  onCountryInfoHandler({ rankId, endTime, extraAwardList }: wire.M_COUNTRY_ORDER_INFO): void {
    this.rankId = rankId;
    this.endTime = endTime;
    this.extraAwards = extraAwardList;
    this.tell();
  }

  onMyInfoHandler({ isBuy, score, claimList }: wire.M_COUNTRY_ORDER_MY_INFO): void {
    this.isAdvanced = isBuy.value > 0;
    this.points = score;
    // The message lists the claims in full. Without this, a claim that is no longer in it would
    // stay.
    this.claims.clear();
    for (const { stageId, claimed } of claimList) this.claims.set(stageId, claimed.value as Claimed);
    this.tell();
  }

  onCountryDrawHandler({ stageId, claimed, awardList }: wire.M_COUNTRY_ORDER_DRAW): void {
    // Stored before `tell` runs, so that the red dot already takes this claim into account.
    this.claims.set(stageId, claimed.value as Claimed);
    rewardQuestions.show(awardList);
    this.tell();
  }

  getRankId(): number {
    return this.rankId;
  }

  getSurplusTime(): number {
    // In seconds: an end of 1000 gives 40 at 960 and 0 at 1005. It is also 0 until the first info
    // message, as `endTime` starts at 0.
    return Math.max(0, this.endTime - GameManager.getInstance().serverSec);
  }

  getExtraRewardCfgForNow(): { readonly awardList: readonly ComPropNumVo[] } {
    return { awardList: this.extraAwards };
  }

  private tell(): void {
    // `false` keeps the hall on this page, as the player may want to do more here than claim.
    CampaignHallManager.getInstance().setHallIconRedVisible(CampaignType.KINGDON_WAR_TOKEN, this.claimable, false);
    GameDispatcher.send(EventName.UPDATE_KINGDOM_WAR_TOKEN_PANEL);
  }
}
