/*
 * Connects the achievement messages with the event bus. The server's list and its single updates
 * go to the manager, whose events come back here to refresh the bubble or to finish a claim.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { propsOf } from '../task/rewards';
import { AchievementManager } from './AchievementManager';
import { C_ACHIEVEMENT, C_ACHIEVEMENT_TAKE_AWARD, M_ACHIEVEMENT, M_ACHIEVEMENT_UPDATE } from './messages';

const DOT_EVENTS = [
  EventName.ACHIEVEMENT_UPDATE,
  EventName.ACHIEVEMENT_REACH,
  EventName.ACHIEVEMENT_GET_AWARD_SUCCESS,
] as const;

export class AchievementController extends Controller {
  override listNotification(): void {
    for (const event of DOT_EVENTS) {
      this.addEventListener(event, () => this.dispatcherEvent(EventName.ACHIEVEMENT_BUBBLE_UPDATE));
    }
    // The success event carries the achievement as it was before the update, so the panel shows
    // the rewards that were claimed and not those of the next achievement. Comparing the type
    // keeps a claim from ending with the success of another series.
    this.addEventListener(EventName.SEND_ACHIEVEMENT_TAKE_AWARD, ({ data: type }) =>
      attempt(C_ACHIEVEMENT_TAKE_AWARD, { type })
        .until(EventName.ACHIEVEMENT_GET_AWARD_SUCCESS, ({ data }) => data.type === type)
        .done(({ data }) => GetRewardTipsPanel.show(propsOf(data.rewards))),
    );
  }

  override registerMsgHandler(): void {
    const manager = AchievementManager.getInstance();
    this.socket.addMsgListener(M_ACHIEVEMENT, manager.parseAchievementMsg, manager);
    this.socket.addMsgListener(M_ACHIEVEMENT_UPDATE, manager.parseAchievementUpdateMsg, manager);
  }

  override gameStartCallBack(): void {
    this.socket.request(C_ACHIEVEMENT);
  }
}
