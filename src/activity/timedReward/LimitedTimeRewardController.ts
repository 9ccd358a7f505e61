/*
 * Connects the reward window to the bus and the socket. Server messages go to the manager, which
 * stores the goals and tells the window, while bus events open and close the window.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { LimitedTimeRewardManager } from './LimitedTimeRewardManager';
import { M_LIMITED_TIME_REWARD_LIST, M_LIMITED_TIME_REWARD_UPDATE } from './messages';

const TEXT_OVER = 66101;
const WINDOW = 'limitedTimeReward.LimitedTimeRewardPanel';

const manager = () => LimitedTimeRewardManager.getInstance();

export class LimitedTimeRewardController extends Controller {
  override listNotification(): void {
    this.addEventListener(
      EventName.RIGHT_TOP_ICON_CLICK,
      ({ data }) => data === SystemIconID.LIMITED_TIME_REWARD_ICON && this.openPanel(),
    );
    this.addEventListener(EventName.OPEN_LIMITED_TIME_REWARD_PANEL, this.openPanel);
    this.addEventListener(EventName.CLOSE_LIMITED_TIME_REWARD_PANEL, () => PopPanelManager.closePanel(WINDOW));
  }

  override registerMsgHandler(): void {
    const { socket } = this;
    // Only the first activity is read. Without one the manager gets an empty list, which leaves
    // the stored goals as they are.
    socket.addMsgListener(M_LIMITED_TIME_REWARD_LIST, ({ activityMsgVoArray: [activity] }) =>
      manager().initRewardDataMap(activity?.entryMsgVoArray ?? []),
    );
    socket.addMsgListener(M_LIMITED_TIME_REWARD_UPDATE, ({ activityMsgVoArray: [activity] }) =>
      manager().updateRewardDataMap(activity?.entryMsgVoArray ?? []),
    );
  }

  private openPanel(): void {
    // The time left is also 0 when the hall has no entry for this activity, so that case shows the
    // message too.
    if (manager().getActivityLeftTime() > 0) PopPanelManager.creatPanel(WINDOW, true);
    else Message.say(TEXT_OVER);
  }
}
