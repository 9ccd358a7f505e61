/*
 * Holds two windows of the season's payment race: the awards of one box with its claim, and the
 * list of awards for the ranks. The controller creates both by name and then hands them their
 * data.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { RewardBoxView } from '../../shared/RewardBoxView';
import { RankAwardItemView } from '../../shared/race/RankAwardItemView';
import { RankAwardsView } from '../../shared/race/RankAwardsView';
import { TEXT_GOAL } from '../texts';
import { SeasonSuperRichManager } from './SeasonSuperRichManager';

const TEXT_NOT_PAID = 995008;

/** The awards of a box on the progress bar. */
export class SeasonSuperRichGetAwardView extends RewardBoxView {
  /** `index` says which box is shown. */
  setData(index: number): void {
    const stage = SeasonSuperRichManager.getInstance().stageOf(index);
    // For an unknown index `open` isn't called, so nothing is filled in.
    if (!stage) return;
    this.open({
      ...stage,
      hint: LanguageUtil.getLanguage(TEXT_GOAL, stage.need),
      lockedHint: LanguageUtil.getLanguage(TEXT_NOT_PAID),
      // Claims the box that this call was given, in the form that the controller sends on to the
      // server.
      claim: () => this.appDispatcher(EventName.REQUEST_SEASON_SUPER_RICH_RANK_DRAW, { index }),
    });
  }
}

class SeasonSuperRichRankAwardItemView extends RankAwardItemView {}

export class SeasonSuperRichRankAwardPanel extends RankAwardsView {
  constructor() {
    super(SeasonSuperRichRankAwardItemView);
  }
}
