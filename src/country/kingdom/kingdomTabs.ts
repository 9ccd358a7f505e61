/*
 * Builds the pages of a staged contest between nations: the goals of the nation, the goals of the
 * player, and the ranking of one stage. The pages keep no copy of the chosen stage; they read it
 * from the manager at each access, and bus events name the moments when it or the data changes. A
 * goal's row joins the progress sent by the server with the table row of the same id. Claiming
 * goes the other way: the row sends a message and waits for the event that carries its goal's id.
 */
import { type ContestGoal, GoalRow, wayToStage } from '#activity/contest/GoalRow';
import { type StageRankingSource, StageRankPage } from '#activity/contest/rankPages';
import { claimOrder, claimStateOf } from '#activity/shared/ClaimState';
import { type BusEvent, EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import type { CellSource } from '#engine/list/List';
import { RankRow } from '#social/chart/RankRow';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { SlidingGoalPage } from '../contest/SlidingGoalPage';
import { CountryAwardState } from '../nation/constants';
import { WarTargetKind } from '../war/records';
import { C_STRONGEST_KINGDOM_DRAW } from './messages';
import type { KingdomGoal, KingdomTrack } from './records';
import { StrongestKingdomController } from './StrongestKingdomController';
import { StrongestKingdomManager } from './StrongestKingdomManager';

const TEXT_OWN_GOAL = 7609203;
const TEXT_CAMP_GOAL = 7609204;
/**
 * The button's state and the sort order both come from this one list, so a row can't be sorted as
 * claimable while it is drawn as something else.
 */
const CODES = [CountryAwardState.RUNNING, CountryAwardState.CLAIMABLE, CountryAwardState.CLAIMED] as const;

const kingdom = () => StrongestKingdomManager.getInstance();

/**
 * The score belongs to the whole track and not to a single goal, so `rows` copies it into each
 * goal for the row to draw.
 */
type ScoredGoal = KingdomGoal & { readonly score: number };

export class StrongestKingdomTargetItem extends GoalRow<ScoredGoal> {
  protected goalOf({ id, stageId, status, score }: ScoredGoal): ContestGoal {
    // Without a table row the goal still draws: it needs 0 points, has no awards and uses the
    // nation's text.
    const row = kingdom().goalRows.get(id);
    const awards = row?.props ?? [];
    return {
      textId: row?.target === WarTargetKind.OWN ? TEXT_OWN_GOAL : TEXT_CAMP_GOAL,
      need: row?.score ?? 0,
      score,
      awards,
      state: claimStateOf(status, CODES),
      // One message claims both kinds of goal, but the success comes as a different event for
      // each, so both are named here. The comparison of ids keeps the answer to another goal's
      // claim from ending this attempt.
      claim: () =>
        attempt(C_STRONGEST_KINGDOM_DRAW, { id })
          .until(EventName.STRONGEST_KINGDOM_PRIVATE_GET_SUCCESS, ({ data }) => data === id)
          .until(EventName.STRONGEST_KINGDOM_CAMP_GET_SUCCESS, ({ data }) => data === id)
          .done(() => this.tellWon(awards)),
      go: wayToStage({
        isRunning: stageId === kingdom().stage,
        funID: kingdom().getConfigVo(stageId)?.funID ?? 0,
        leave: () => PopPanelManager.closeAll(),
      }),
    };
  }
}

/** The page with the nation's goals in the chosen stage. */
export class StrongestKingdomTargetTab extends SlidingGoalPage<ScoredGoal> {
  /**
   * Undefined while the manager has no information on the chosen stage; `rows` then gives an empty
   * list.
   */
  protected get track(): KingdomTrack | undefined {
    return kingdom().getStageInfoVo(kingdom().selectStage)?.camp;
  }

  protected get changes(): readonly BusEvent[] {
    return [
      EventName.STRONGEST_KINGDOM_INFO_UPDATE,
      EventName.STRONGEST_KINGDOM_PRIVATE_UPDATE,
      EventName.STRONGEST_KINGDOM_CAMP_UPDATE,
    ];
  }

  protected get chosen(): BusEvent {
    return EventName.STRONGEST_KINGDOM_SELECT_STAGE;
  }

  protected get cell(): CellSource {
    return StrongestKingdomTargetItem;
  }

  protected idOf({ id }: ScoredGoal): number {
    return id;
  }

  protected get rows(): ScoredGoal[] {
    const { goals = [], score = 0 } = this.track ?? {};
    const order = ({ status }: KingdomGoal) => claimOrder(claimStateOf(status, CODES));
    // The copies leave the manager's goals untouched by the sort. Goals in the same state are
    // ordered by id: of two claimable goals with ids 12 and 7, goal 7 comes first.
    return goals.map((goal) => ({ ...goal, score })).sort((a, b) => order(a) - order(b) || a.id - b.id);
  }
}

/**
 * Differs from the nation's page only in the track it reads; events, rows and sorting are
 * inherited.
 */
export class StrongestKingdomMyTargetTab extends StrongestKingdomTargetTab {
  protected override get track(): KingdomTrack | undefined {
    return kingdom().getStageInfoVo(kingdom().selectStage)?.own;
  }
}

class StrongestKingdomStageRankItem extends RankRow {}

export class StrongestKingdomStageRankTab extends StageRankPage {
  protected get source(): StageRankingSource {
    return {
      contest: kingdom(),
      chosen: EventName.STRONGEST_KINGDOM_SELECT_STAGE,
      renewed: EventName.STRONGEST_KINGDOM_INFO_UPDATE,
      changed: EventName.STRONGEST_KINGDOM_STAGE_RANK_UPDATE,
      Row: StrongestKingdomStageRankItem,
      // Cycle and stage are read at the moment of asking, so the request follows the latest
      // choice.
      ask: () =>
        StrongestKingdomController.getInstance().sendStrongestKingdomStageRankCmd(
          kingdom().cycle,
          kingdom().selectStage,
        ),
    };
  }
}
