/*
 * Connects the warriors' pass with the server and the windows. Server messages go straight to the
 * manager, which keeps the state, while bus events open windows or update the icon's dot. The
 * commands for claiming, handing in and buying each wait for the message that proves their
 * success, and the first two then show the rewards.
 */
import { ClaimState } from '#activity/shared/ClaimState';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { type Attempt, attempt } from '#core/wire/Attempt';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { TaskLadderController } from '../pass/TaskLadderController';
import * as wire from './messages';
import { WarriorsRewardManager } from './WarriorsRewardManager';

/**
 * A function, so the manager is fetched when it's needed and not while the modules load.
 */
const reward = () => WarriorsRewardManager.getInstance();

export class WarriorsRewardController extends TaskLadderController {
  constructor() {
    super(reward());
  }

  override listNotification(): void {
    super.listNotification();
    this.addEventListener(EventName.RIGHT_TOP_ICON_CLICK, ({ data }) => {
      if (data === SystemIconID.WARRIORS_REWARD)
        PopPanelManager.creatPanel('warriorsReward.WarriorsRewardTabPanel', true);
    });
    this.addEventListener(EventName.ADD_RIGHT_TOP_ICON_COMPLETE, ({ data }) => reward().dotsOnHud.repeat(data));
    this.addEventListener(EventName.OPEN_LEVEL_UP_RETRUEN_PANEL, ({ data: { list, str, nextLevel } }) =>
      PopPanelManager.creatPanel('warriorsReward.WarriorsUpLevelReturnPanel')?.showPanel(list, str, nextLevel),
    );
  }

  override registerMsgHandler(): void {
    const { socket } = this;
    socket.addMsgListener(wire.M_WARRIORS_INFO, (message) => reward().initWarriorsInfo(message));
    socket.addMsgListener(wire.M_WARRIORS_TAKE_REWARD, (message) => reward().warriorsTakeRewardReturn(message));
    socket.addMsgListener(wire.M_WARRIORS_REWARD_STATUS, (message) => reward().warriorsRewardStatusUpdate(message));
    socket.addMsgListener(wire.M_WARRIORS_TASK_UPDATE, (message) => reward().warriorsRewardTaskUpdate(message));
    socket.addMsgListener(wire.M_WARRIORS_MERITORIOUS, (message) => reward().warriorsRewardMeritoriousUpdate(message));
  }

  claimLevel(rewardId: number): void {
    // Read before the command is sent, as the answer changes the claims and these awards would no
    // longer be waiting.
    const awards = reward().waitingOf(rewardId);
    attempt(wire.C_WARRIORS_TAKE_REWARD, { rewardId })
      .until(wire.M_WARRIORS_TAKE_REWARD, (answer) => answer.rewardId === rewardId)
      .done(() => GetRewardTipsPanel.show(awards));
  }

  /**
   * The test reads the track and not the message, so it passes only once the manager has put the
   * update into that track. A task missing from the goals shows an empty reward.
   */
  handIn(flag: number, taskId: number): void {
    const track = reward().tasks[flag];
    attempt(wire.C_WARRIORS_TASK_SUBMIT, { flag, taskId })
      .until(wire.M_WARRIORS_TASK_UPDATE, () => track.is(taskId, ClaimState.TAKEN))
      .done(() => GetRewardTipsPanel.show(track.goals.find(({ id }) => id === taskId)?.awardList ?? []));
  }

  /**
   * The target is fixed before sending: at level 7, buying 3 waits for level 10. The answer
   * carries merits and no level, and `>=` also accepts a level beyond the target, if more merits
   * came in meanwhile.
   */
  protected override buyLevels(count: number): Attempt<unknown> {
    const level = reward().level + count;
    return attempt(wire.C_WARRIORS_BUY_LEVEL, { count }).until(
      wire.M_WARRIORS_MERITORIOUS,
      () => reward().level >= level,
    );
  }
}
