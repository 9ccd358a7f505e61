/*
 * Links the season pass to the server and to the rest of the interface. What the server reports
 * goes straight to `SeasonOrderManager`, which holds the state and tells the windows. Claims and
 * purchases of levels go out as attempts, and `answered` decides from the reply whether they
 * succeeded. The awards are shown only after success, but they are looked up before the request is
 * sent.
 */
import { endIconWhenOver } from '#activity/shared/iconTerm';
import { EventName } from '#core/bus/EventName';
import { type Attempt, attempt } from '#core/wire/Attempt';
import type { BaseMsg, MessageClass } from '#core/wire/BaseMsg';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { TaskLadderController } from '../pass/TaskLadderController';
import * as wire from './messages';
import { SeasonOrderManager, SeasonTasks } from './SeasonOrderManager';

const order = () => SeasonOrderManager.getInstance();

/**
 * For messages that answer with `succ`: 0 ends the attempt with success, any other value with a failure. Claims don't
 * wait for each other, so `isOurs` tells whose answer it is.
 */
const answered = <Answer extends BaseMsg & { succ: number }>(
  sent: Attempt,
  Class: MessageClass<Answer>,
  isOurs: (answer: Answer) => boolean = () => true,
) =>
  sent
    .until(Class, (answer) => isOurs(answer) && answer.succ === 0)
    .unless(Class, (answer) => isOurs(answer) && answer.succ !== 0);

export class SeasonOrderController extends TaskLadderController {
  constructor() {
    super(order());
  }

  override listNotification(): void {
    super.listNotification();
    // `icon` is 0 until the season is known. Without the check of `data`, a click that carries 0
    // would match it and open the window.
    this.addEventListener(EventName.RIGHT_TOP_ICON_CLICK, ({ data }) => {
      if (data && data === order().icon) PopPanelManager.creatPanel('seasonOrder.SeasonOrderTabPanel', true);
    });
    this.addEventListener(EventName.ADD_RIGHT_TOP_ICON_COMPLETE, ({ data }) => order().dotsOnHud.repeat(data));
    this.addEventListener(EventName.MERGE_SEASON_INFO_UPDATE, () => {
      // The pass may arrive before the season is known, so its red dot is set again here.
      order().checkRightTopBubble();
      // Without a season there is no icon to end. The time left is passed as a function, so that
      // it is reckoned from the server's time at the moment of asking.
      if (order().icon) endIconWhenOver(order().icon, () => order().secondsLeft);
    });
    this.addEventListener(EventName.SEASON_FEATS_CHANGE, () => order().updateFeats());
  }

  override registerMsgHandler(): void {
    const { socket } = this;
    socket.addMsgListener(wire.M_SEASON_ORDER_INFO, (message) => order().seasonOrderInfo(message));
    socket.addMsgListener(wire.M_SEASON_ORDER_STAGE_UPDATE, (message) => order().seasonStageUpdate(message));
    socket.addMsgListener(wire.M_SEASON_ORDER_TASK_UPDATE, (message) => order().seasonTaskUpdate(message));
  }

  claimLevel(id: number): void {
    // Read before sending, because a stage update may mark the level as claimed before the attempt
    // is done, and then these awards would no longer be waiting.
    const awards = order().waitingOf(id);
    const sent = attempt(wire.C_SEASON_ORDER_STAGE_DRAW, { id });
    // With claims for levels 3 and 4 under way, the answer for 4 leaves the attempt for 3 open.
    answered(sent, wire.M_SEASON_ORDER_STAGE_DRAW, (answer) => answer.id.value === id).done(() =>
      GetRewardTipsPanel.show(awards),
    );
  }

  /**
   * `list` is an index from `SeasonTasks`, and must be one of the lists in `tasks`. The two lists
   * have separate commands and answers, but both answers name the `taskId`, so one `isOurs` serves
   * for both. A task that isn't found is still sent, with no awards to show.
   */
  handIn(list: number, taskId: number): void {
    const awards = order().tasks[list].goals.find(({ id }) => id === taskId)?.awardList ?? [];
    const isOurs = (answer: { taskId: number }) => answer.taskId === taskId;
    const sent =
      list === SeasonTasks.WEEKLY
        ? answered(
            attempt(wire.C_SEASON_ORDER_WEEKLY_TASK_DRAW, { taskId }),
            wire.M_SEASON_ORDER_WEEKLY_TASK_DRAW,
            isOurs,
          )
        : answered(attempt(wire.C_SEASON_ORDER_TASK_DRAW, { taskId }), wire.M_SEASON_ORDER_TASK_DRAW, isOurs);
    sent.done(() => GetRewardTipsPanel.show(awards));
  }

  protected override buyLevels(count: number): Attempt<unknown> {
    // This answer holds nothing but `succ`, so the first one to arrive is taken for ours. The
    // attempt is returned for the caller to follow.
    return answered(attempt(wire.C_SEASON_ORDER_BUY_LEVEL, { count }), wire.M_SEASON_ORDER_BUY_LEVEL);
  }
}
