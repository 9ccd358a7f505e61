/*
 * Provides the ranking's two award windows on top of shared views. For a box, the data comes from
 * RechargeRankManager, and a claim leaves as a bus event instead of a direct request.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { RewardBoxView } from '../shared/RewardBoxView';
import { RankAwardsView } from '../shared/race/RankAwardsView';
import { RechargeRankManager } from './RechargeRankManager';

const TEXT_NEEDS = 7728501;
const TEXT_NOT_PAID = 995008;

/** The awards of a box on the progress bar. */
export class RechargeRankGetRewardView extends RewardBoxView {
  showStage(stageId: number): void {
    const race = RechargeRankManager.getInstance();
    const stage = race.stageOf(stageId);
    // An id without a stage opens nothing.
    if (!stage) return;
    this.open({
      ...stage,
      hint: LanguageUtil.getLanguage(TEXT_NEEDS, stage.need),
      lockedHint: LanguageUtil.getLanguage(TEXT_NOT_PAID),
      // The rank id is read when the player claims, not when the window opens.
      claim: () => this.appDispatcher(EventName.REQUEST_PAY_RANK_DRAW, { rankId: race.getRankId(), stageId }),
    });
  }
}

export class RechargeRankAwardPanel extends RankAwardsView {}
