/*
 * Turns the goals of a pass into claim rows. Each subclass's `describe` picks a track of the
 * controller's manager and the amount that the player has, lets `claimOf` build the common part of
 * the claim, and adds the actions for claiming and for going elsewhere. The actions only call the
 * controller or open something; the rows change no state of the pass themselves.
 */
import { type Claim, ClaimRow } from '#activity/shared/ClaimRow';
import { ClaimState } from '#activity/shared/ClaimState';
import { EventName } from '#core/bus/EventName';
import { CampaignType } from '#core/const/CampaignType';
import { goToTask } from '#guide/task/goToTask';
import type { PassController } from './PassController';
import type { PassTask } from './PassManager';
import type { PassGoal, PassTrack } from './PassTrack';

/** A row of a pass: a task, a level or a payment. */
abstract class PassItem<Goal extends PassGoal> extends ClaimRow<Goal> {
  constructor(
    protected readonly controller: PassController,
    skinName?: string,
  ) {
    super(skinName);
  }

  protected claimOf(
    track: PassTrack,
    goal: Goal,
    have: number,
  ): Pick<Claim, 'title' | 'awards' | 'state' | 'progress'> {
    // The state comes from the track alone: a goal without a status is locked, even if `have`
    // already reaches `needCount`.
    return {
      title: goal.desc,
      awards: goal.awardList,
      state: track.statusOf(goal.id)?.status ?? ClaimState.LOCKED,
      progress: [have, goal.needCount],
    };
  }
}

export abstract class PassTaskItem extends PassItem<PassTask> {
  protected describe(task: PassTask): Claim {
    const { controller } = this;
    const { tasks } = controller.manager;
    const go = () => {
      controller.closeAllPanel();
      // A `subPage` of 0 gives empty `params`, while 3 gives [3].
      goToTask({ funId: task.jumpId, params: task.subPage ? [task.subPage] : [] });
    };
    // Each task has a count of its own in its status, and 0 stands in when there is none. Levels
    // and payments are measured against one total instead.
    return {
      ...this.claimOf(tasks, task, tasks.statusOf(task.id)?.count ?? 0),
      claim: () => controller.getTaskRewardCMD(task.id),
      go: task.jumpId ? go : undefined,
    };
  }
}

export abstract class PassLevelItem extends PassItem<PassGoal> {
  protected describe(level: PassGoal): Claim {
    const { controller } = this;
    // The coins are one total for all levels and aren't capped here: with 120 coins, levels that
    // need 100 and 150 get the progress [120, 100] and [120, 150].
    return {
      ...this.claimOf(controller.manager.levels, level, controller.manager.coins),
      claim: () => controller.getLevelRewardCMD(level.id),
      // The tasks that raise the level are on the main window, behind this one.
      go: () => controller.closeLevelPanel(),
    };
  }
}

export abstract class PassPayItem extends PassItem<PassGoal> {
  protected describe(tier: PassGoal): Claim {
    const { controller } = this;
    return {
      ...this.claimOf(controller.manager.payTiers, tier, controller.manager.accPay),
      claim: () => controller.getPayRewardCMD(tier.id),
      go: () => {
        this.appDispatcher(EventName.OPEN_WELFARE_HALL, CampaignType.NEW_PLAYER_DISCOUNT);
        controller.closePayPanel();
      },
    };
  }
}
