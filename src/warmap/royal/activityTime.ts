import { ColorUtil } from '#core/color/ColorUtil';
import { TimeUtil } from '#core/date/TimeUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { countDown, stopCountDown } from '#ui/text/countDown';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { RoyalBattleManager } from './RoyalBattleManager';
import { TEXT_NOT_RUNNING } from './texts';

const { getLanguage } = LanguageUtil;
const TEXT_ENDS_IN = 65717;
const TEXT_BEGINS_IN = 32701;
const COLORS = { running: ColorUtil.GREEN_STR, idle: ColorUtil.RED_STR };

/** Lets a label count down to the battle's start, or to its end. Call it again when the activity changes. */
export function showActivityTime(label: Label, onEnd?: () => void): void {
  const activity = RoyalBattleManager.getInstance().activityVo;
  const showIdle = () => {
    label.htmlText = HtmlUtil.color(getLanguage(TEXT_NOT_RUNNING), COLORS.idle);
  };
  stopCountDown(label);
  if (!activity?.leftTime || !(activity.isStart || activity.isReady)) {
    showIdle();
    return;
  }
  const { isStart, endTime } = activity;
  const write = (seconds: number) => {
    const time = HtmlUtil.color(TimeUtil.getTimeStrBySeconds(seconds), COLORS.running);
    return isStart ? getLanguage(TEXT_ENDS_IN) + time : getLanguage(TEXT_BEGINS_IN, time);
  };
  countDown(label, endTime, write, () => {
    if (!isStart) return;
    showIdle();
    onEnd?.();
  });
}
