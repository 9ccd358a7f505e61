/*
 * Keeps one record per activity id and merges the server's lists into them. Activities that a list
 * doesn't mention keep their last state, since later lists hold only changes.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Manager } from '#core/state/Manager';
import type { WarActivityMsgVo } from './messages';
import { WarActivityVo } from './WarActivityVo';

export class WarActivityManager extends Manager {
  private readonly activities = new Map<number, WarActivityVo>();

  /** The activities by their `WarActivityId`. */
  get activityList(): ReadonlyMap<number, WarActivityVo> {
    return this.activities;
  }

  getActivityVoById(id: number): WarActivityVo | null {
    return this.activities.get(id) ?? null;
  }

  /** Records are kept and refilled, since views listen to them. */
  updateActivityList(list: readonly WarActivityMsgVo[]): void {
    for (const news of list) {
      const id = news.activityId.value;
      const activity = this.activities.get(id) ?? new WarActivityVo();
      this.activities.set(id, activity);
      activity.setData(news);
    }
    // Sent once, after the loop, so that listeners find the whole list applied. The records' own
    // events come earlier, one by one.
    GameDispatcher.send(EventName.WAR_ACTIVITY_UPDATE);
  }
}
