/*
 * Fills the three pages below the contest's stages: goals, ranking, and awards by place. They take
 * the chosen stage from the manager and follow its events, so another choice changes what they
 * show. The ranking and award pages also have to ask the server, because the ranking is fetched
 * for one stage at a time. A claim starts in a goal's row, goes out as a command and counts as won
 * when the manager reports that goal as taken.
 */
import { type BusEvent, EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { attempt } from '#core/wire/Attempt';
import type { CellSource } from '#engine/list/List';
import { PrivateRankAwardTab } from '#social/chart/PrivateRankAwardTab';
import { RankAwardRow } from '#social/chart/RankAwardList';
import { RankRow } from '#social/chart/RankRow';
import { GoalPage } from '../contest/GoalPage';
import { type ContestGoal, GoalRow, wayToStage } from '../contest/GoalRow';
import { type StageRankingSource, StageRankPage } from '../contest/rankPages';
import { StageBoard } from '../contest/StageBoard';
import { ClaimState, claimStateOf } from '../shared/ClaimState';
import type { StrongestKingPrivateGoalVo } from './records';
import { StrongestKingManager } from './StrongestKingManager';

const CODES = [ClaimState.LOCKED, ClaimState.READY, ClaimState.TAKEN] as const;

const king = () => StrongestKingManager.getInstance();

export class StrongestKingTargetItem extends GoalRow<StrongestKingPrivateGoalVo> {
  /**
   * Joins the goal's status with its config row, and through that row's cycle and stage with the
   * stage's config. If a row is missing, the defaults give a goal with no awards and no jump
   * instead of an error.
   */
  protected goalOf({ id, status }: StrongestKingPrivateGoalVo): ContestGoal {
    const { cycle = 0, stage = 0, score = 0, award = [] } = king().getPrivateAwardConfig(id) ?? {};
    // A `clientStr` of '3,7' becomes the parameters ['3', '7'] below. An empty one is handled
    // apart, since splitting it would give [''], one empty parameter, and not none.
    const { funID = 0, clientStr = '' } = king().getConfigVo(cycle, stage) ?? {};
    return {
      need: score,
      score: king().getPrivateScore(stage),
      awards: award,
      state: claimStateOf(status, CODES),
      // The success event is sent for whichever goal was claimed, so the id is compared; otherwise
      // another goal's success would end this attempt and announce the wrong award.
      claim: () =>
        attempt(EventName.SEND_STRONGEST_KING_DRAW_CMD, { cycle, stage, id })
          .until(EventName.STRONGEST_KING_PRIVATE_GET_SUCCESS, ({ data }) => data === id)
          .done(() => this.tellWon(award)),
      go: wayToStage({
        isRunning: stage === king().stage,
        funID,
        params: clientStr ? clientStr.split(',') : [],
        // Closes the whole contest window when the player goes off to the other place. A goal
        // whose stage isn't running gives a tip, and the window stays.
        leave: () => this.appDispatcher(EventName.CLOSE_STRONGEST_KING_PANEL),
      }),
    };
  }
}

/** The page with the goals of the chosen stage. */
export class StrongestKingMyTargetTab extends GoalPage<StrongestKingPrivateGoalVo> {
  /**
   * Choosing a stage is left out here, because `active` handles it in its own way.
   */
  protected get changes(): readonly BusEvent[] {
    return [EventName.STRONGEST_KING_INFO_UPDATE, EventName.STRONGEST_KING_PRIVATE_UPDATE];
  }

  protected get cell(): CellSource {
    return StrongestKingTargetItem;
  }

  protected get rows(): readonly StrongestKingPrivateGoalVo[] {
    return king().getPrivateGoalList(king().selectStage);
  }

  override active(): void {
    super.active();
    // Another stage means another list, so it is shown from its top and not from where the player
    // had scrolled to.
    this.listen(EventName.STRONGEST_KING_SELECT_STAGE, this.showFromTop);
  }
}

/**
 * Reads cycle and stage at the moment of the call, so it asks for whichever stage is chosen by
 * then.
 */
const askForStage = () =>
  GameDispatcher.send(EventName.SEND_STRONGEST_KING_STAGE_RANK_CMD, {
    cycle: king().cycle,
    stage: king().selectStage,
  });

class StrongestKingStageRankItem extends RankRow {}

export class StrongestKingStageRankTab extends StageRankPage {
  protected get source(): StageRankingSource {
    return {
      contest: king(),
      chosen: EventName.STRONGEST_KING_SELECT_STAGE,
      renewed: EventName.STRONGEST_KING_INFO_UPDATE,
      changed: EventName.STRONGEST_KING_STAGE_RANK_UPDATE,
      Row: StrongestKingStageRankItem,
      ask: askForStage,
    };
  }
}

class StrongestKingStageRankAwardItem extends RankAwardRow {}

/** The page with the awards for places in the chosen stage. */
export class StrongestKingStageRankAwardTab extends PrivateRankAwardTab {
  constructor() {
    const [width, room] = StageBoard.PAGE;
    super(
      {
        event: EventName.STRONGEST_KING_STAGE_RANK_UPDATE,
        Row: StrongestKingStageRankAwardItem,
        // Null as long as there is no ranking for the stage, which hides the player's own row.
        ownRank: () => king().myStageRankVo?.rank ?? null,
        privateAwards: () => king().getPrivateStageRankAwardConfigList(),
      },
      room,
    );
    // Set only now, because `this` can't be used before `super` has returned.
    this.width = width;
  }

  override active(): void {
    askForStage();
    super.active();
    // New info can bring another cycle or a new choice of stage, and the ranking has to match it.
    this.listen(EventName.STRONGEST_KING_INFO_UPDATE, askForStage);
    // The award rows come from config and can change at once. The player's place follows when the
    // server's answer arrives as STRONGEST_KING_STAGE_RANK_UPDATE.
    this.listen(EventName.STRONGEST_KING_SELECT_STAGE, () => {
      askForStage();
      this.showRows(king().getPrivateStageRankAwardConfigList());
      this.refresh();
    });
  }
}
