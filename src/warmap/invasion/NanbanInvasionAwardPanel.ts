/*
 * Fills the award window of the invasion with two tabs, one for score awards and one for rank
 * awards. Both read from the invasion's manager, and the buttons only send events, which the
 * controller turns into a request or a closed window.
 */
import type { Claim } from '#activity/shared/ClaimRow';
import { claimStateOf } from '#activity/shared/ClaimState';
import { EventName } from '#core/bus/EventName';
import { StageAwardItem } from '#pve/stage/StageAwardWindow';
import { ScoreAwardPage, ScoreAwardWindow, scoreGoalText } from '#pvp/shared/ScoreAwardWindow';
import { TopRankAwardPage } from '#pvp/totalWar/TopRankAwardPage';
import { NanbanInvasionManager } from './NanbanInvasionManager';
import { ScoreAwardStatus as Status } from './records';

const TAB_TEXTS = [1020071, 1020133];
/**
 * The second event is needed too: a successful claim changes a row's state without new invasion
 * data.
 */
const CHANGES = [EventName.UPDATE_NANBAN_INVASION_DATA, EventName.NANBAN_INVASION_SCORE_AWARD_UPDATE];

const invasion = () => NanbanInvasionManager.getInstance();

class NanbanInvasionScoreAwardItem extends StageAwardItem {}

class NanbanInvasionScoreAwardTabView extends ScoreAwardPage {
  protected readonly Row = NanbanInvasionScoreAwardItem;
  protected readonly changes = CHANGES;

  /**
   * Built afresh from the manager's list on each call, so the titles carry the current score.
   */
  protected claims(): Claim[] {
    return invasion().scoreAwardCfgList.map(({ id, count, award, status }) => ({
      title: scoreGoalText(invasion().score, count),
      awards: award,
      state: claimStateOf(status, [Status.LOCKED, Status.READY, Status.TAKEN]),
      claim: () => this.appDispatcher(EventName.SEND_NANBAN_INVASION_GET_SCORE_AWARD, id),
      // There is no place to lead the player to; closing the window is all that happens.
      go: () => this.appDispatcher(EventName.CLOSE_NANBAN_INVASION_AWARD_PANEL),
    }));
  }
}

class NanbanInvasionRankAwardTabView extends TopRankAwardPage {
  protected get rows() {
    return invasion().rankAwardList;
  }
}

export class NanbanInvasionAwardPanel extends ScoreAwardWindow {
  protected readonly changes = CHANGES;

  protected override initClasss(): void {
    // The order must be that of `TAB_TEXTS`, score before rank.
    this.gClass = [NanbanInvasionScoreAwardTabView, NanbanInvasionRankAwardTabView];
  }

  protected get tabTexts(): readonly number[] {
    return TAB_TEXTS;
  }

  protected hasAward(): boolean {
    return invasion().checkHasScoreAward();
  }
}
