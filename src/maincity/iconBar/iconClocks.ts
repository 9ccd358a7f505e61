// The icons at the top right that show by themselves how long their feature still lasts.

import { CampaignHallManager } from '#activity/hall/CampaignHallManager';
import { KingsComeManager } from '#activity/kingsCome/KingsComeManager';
import { DiscussAwardManager } from '#activity/reviewReward/DiscussAwardManager';
import { StrongestArmyManager } from '#activity/strongestArmy/StrongestArmyManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { listParam } from '#core/config/param';
import { SystemIconID } from '#core/const/SystemIconID';
import { TimeUtil } from '#core/date/TimeUtil';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Timer } from '#core/time/Timer';
import { LimitedTimeGiftManager } from '#pay/timedGift/LimitedTimeGiftManager';
import { OnlineShareManager } from '#social/share/timed/OnlineShareManager';
import { type ActivityBaseIcon, timeText } from './ActivityBaseIcon';

/**
 * The system parameters with the number of days on which players may change their nation, after the server's opening
 * and after a merger.
 */
const PARAM_CHANGE_DAYS = { opened: 1163, merged: 1164 };
const TEXT_CAN_SHARE = 1000740;
const EFFECT_CAN_SHARE = 5048;

/**
 * How a clock treats `left`: above 0 the time is shown or `running` is called, at 0 or below the
 * clock stops and `over` is called, and null changes nothing but keeps the clock asking.
 */
interface IconClock {
  /** The seconds left; null if they aren't known. */
  readonly left: () => number | null;
  /** Runs instead of showing the time. */
  readonly running?: (icon: ActivityBaseIcon, left: number) => void;
  readonly over?: (icon: ActivityBaseIcon) => void;
}

/**
 * Negative once the end has passed. An end of 0 therefore counts as over, not as unknown.
 */
const until = (end: number) => end - GameManager.getInstance().serverSec;

function clearText(icon: ActivityBaseIcon): void {
  icon.stateTxt = '';
}

/**
 * Each `left` asks its manager anew at every tick, so a changed end shows up by itself while the
 * clock still runs.
 */
const CLOCKS: Readonly<Record<number, IconClock | undefined>> = {
  [SystemIconID.LIMITED_TIME_GIFT]: { left: () => until(LimitedTimeGiftManager.getInstance().getMinLeftTime()) },
  [SystemIconID.KINGS_COME]: { left: () => KingsComeManager.getInstance().getRemainningTime() },
  [SystemIconID.STRONGEST_ARMY]: { left: () => until(StrongestArmyManager.getInstance().endTime), over: clearText },
  [SystemIconID.DISSCUSS_AWARD]: { left: () => DiscussAwardManager.getInstance().getSurplusTime(), over: clearText },
  [SystemIconID.CHANGE_COUNTRY]: {
    left: changeCountryLeft,
    over: ({ systemId }) => GameDispatcher.send(EventName.REMOVE_RIGHT_TOP_ICON, systemId),
  },
  [SystemIconID.WECHAT_ONLINE_AWARD]: {
    // Without an award time the answer is null and not 0, since 0 would offer the award at once.
    left: () => (OnlineShareManager.getInstance().awardTime ? OnlineShareManager.getInstance().getShareTime() : null),
    // Also takes back what `over` has set, for when a new waiting time follows an award.
    running(icon, left) {
      icon.stateTxt = TimeUtil.getTimeStrBySecond(left, 7);
      icon.removeEffect();
      icon.bubbleState2 = 0;
      GameDispatcher.send(EventName.REMOVE_RIGHT_TOP_ICON_BUBBLE, icon.systemId);
    },
    over(icon) {
      icon.stateTxt = LanguageUtil.getLanguage(TEXT_CAN_SHARE);
      icon.addEffect(EFFECT_CAN_SHARE);
      icon.bubbleState2 = 1;
      GameDispatcher.send(EventName.ADD_RIGHT_TOP_ICON_BUBBLE, { id: icon.systemId });
    },
  },
};

/**
 * Finds the window that contains today and counts to the midnight after its last day. In a window
 * from 1 to 7, day 5 gives 7 - 5 + 1 = 3 days from the start of today. Outside of all windows it
 * gives 0, which removes the icon; while the opening or merger time is unknown it gives null.
 */
function changeCountryLeft(): number | null {
  const { serverSec: now, isMergeServer, mergeServerTime } = GameManager.getInstance();
  const since = isMergeServer ? mergeServerTime : CampaignHallManager.getInstance().openServerTime;
  if (!since) return null;
  const param = isMergeServer ? PARAM_CHANGE_DAYS.merged : PARAM_CHANGE_DAYS.opened;
  const windows = listParam<[first: number, last: number]>(param);
  const day = TimeUtil.getOPenDay(now, since);
  const open = windows.find(([first, last]) => first <= day && day <= last);
  return open ? until(TimeUtil.getZeroTimeByTime(now) + (open[1] - day + 1) * TimeUtil.DAY_SECOND) : 0;
}

/** Shows the time on an icon and keeps it up to date. Icons without a time don't change. */
export function startClock(icon: ActivityBaseIcon | null): void {
  const clock = icon && CLOCKS[icon.systemId];
  if (!clock) return;
  Timer.add(1, 0, icon, tick, null, icon, clock);
  // The first tick comes at once, so the icon doesn't stay blank for a second. It has to follow
  // `Timer.add`: if the time is already over, it removes the timer again.
  tick(false, [icon, clock]);
}

export function stopClock(icon: ActivityBaseIcon): void {
  Timer.remove(icon, tick);
}

function tick(_: false, [icon, clock]: [ActivityBaseIcon, IconClock]): void {
  const left = clock.left();
  if (left === null) return;
  if (left <= 0) {
    // Stops before `over` runs, so `over` comes once for each start. A later end needs a new
    // `startClock`.
    stopClock(icon);
    clock.over?.(icon);
  } else if (clock.running) clock.running(icon, left);
  else icon.stateTxt = timeText(left);
}
