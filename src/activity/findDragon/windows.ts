/*
 * Holds the race's two windows, which show the awards of a box and of the places. Both leave the
 * layout to shared base classes and supply just what belongs to this race.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { RewardBoxView } from '../shared/RewardBoxView';
import { RankAwardItemView } from '../shared/race/RankAwardItemView';
import { RankAwardsView } from '../shared/race/RankAwardsView';
import { FindDragonManager } from './FindDragonManager';

const TEXT_NEEDS = 7730801;

/** The awards of a box on the progress bar. */
export class TreasureRankGetRewardView extends RewardBoxView {
  /** `stageId` says which box is shown. */
  setData(stageId: number): void {
    const race = FindDragonManager.getInstance();
    const stage = race.stageOf(stageId);
    // An id that matches no box opens nothing.
    if (!stage) return;
    this.open({
      ...stage,
      hint: LanguageUtil.getLanguage(TEXT_NEEDS, stage.need),
      // Claiming just sends the request; the manager's `opened` changes when the server next
      // reports it.
      claim: () => this.appDispatcher(EventName.REQUEST_FIND_DRAGON_RANK_DRAW, { rankId: race.getRankId(), stageId }),
    });
  }
}

class TreasureAwardItemView extends RankAwardItemView {}

export class TreasureRankAwardPanel extends RankAwardsView {
  constructor() {
    super(TreasureAwardItemView);
  }
}
