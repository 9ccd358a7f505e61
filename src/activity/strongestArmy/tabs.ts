/*
 * Shows the goals of the player and of his server as rows that can be claimed. The two tabs differ
 * only in their goal type, by which `ArmyGoalPage` picks the goals from the manager.
 * `StrongestArmyTargetItem` then joins each goal with its table row and the matching score into
 * the form that `GoalRow` takes.
 */
import { type BusEvent, EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import type { CellSource } from '#engine/list/List';
import { GoalPage } from '../contest/GoalPage';
import { type ContestGoal, GoalRow } from '../contest/GoalRow';
import { ClaimState, claimStateOf } from '../shared/ClaimState';
import { GoalType, type StrongestArmyGoalVo } from './records';
import { StrongestArmyManager } from './StrongestArmyManager';

const TEXT_SERVER_GOAL = 7730210;
const CODES = [ClaimState.LOCKED, ClaimState.READY, ClaimState.TAKEN] as const;

const army = () => StrongestArmyManager.getInstance();

export class StrongestArmyTargetItem extends GoalRow<StrongestArmyGoalVo> {
  protected goalOf({ id, type, status }: StrongestArmyGoalVo): ContestGoal {
    // A goal that the table lacks needs 0 points and has no awards, so its row can still be built.
    const { score = 0, award = [] } = army().goalRows.get(id) ?? {};
    const isOwn = type === GoalType.OWN;
    return {
      textId: isOwn ? undefined : TEXT_SERVER_GOAL,
      need: score,
      score: Number(isOwn ? army().score : army().serverScore),
      awards: award,
      state: claimStateOf(status, CODES),
      // The claim is done only when the success event names the same id and the same type, so a
      // goal of the other tab can't complete it. The awards announced are those read when the row
      // was built.
      claim: () =>
        attempt(EventName.SEND_STRONGEST_ARMY_DRAW_CMD, { id, type })
          .until(EventName.STRONGEST_ARMY_GOAL_GET_SUCCESS, ({ data }) => data.id === id && data.type === type)
          .done(() => this.tellWon(award)),
    };
  }
}

abstract class ArmyGoalPage extends GoalPage<StrongestArmyGoalVo> {
  protected abstract get type(): GoalType;

  protected get changes(): readonly BusEvent[] {
    return [EventName.STRONGEST_ARMY_INFO_UPDATE, EventName.STRONGEST_ARMY_GOAL_UPDATE];
  }

  protected get cell(): CellSource {
    return StrongestArmyTargetItem;
  }

  protected get rows(): readonly StrongestArmyGoalVo[] {
    return army().goalsOf(this.type);
  }
}

export class StrongestArmyMyTargetTab extends ArmyGoalPage {
  protected get type(): GoalType {
    return GoalType.OWN;
  }
}

export class StrongestArmyServerTargetTab extends ArmyGoalPage {
  protected get type(): GoalType {
    return GoalType.SERVER;
  }
}
