/*
 * Writes the state of the royal battle into a label: a countdown while the battle is ready or
 * running, otherwise a red text.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { countDown, stopCountDown } from '#ui/text/countDown';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { greenTime } from '../activity/timeTexts';
import { RoyalBattleManager } from './RoyalBattleManager';
import { TEXT_NOT_RUNNING } from './texts';

const { getLanguage } = LanguageUtil;
const TEXT_ENDS_IN = 65717;
const TEXT_BEGINS_IN = 32701;

/** Lets a label count down to the battle's start, or to its end. Call it again when the activity changes. */
export function showActivityTime(label: Label, onEnd?: () => void): void {
  const activity = RoyalBattleManager.getInstance().activityVo;
  const showIdle = () => {
    label.htmlText = HtmlUtil.color(getLanguage(TEXT_NOT_RUNNING), ColorUtil.RED_STR);
  };
  // An earlier countdown must stop first, or it would go on writing over the idle text.
  stopCountDown(label);
  if (!activity?.leftTime || !(activity.isStart || activity.isReady)) {
    showIdle();
    return;
  }
  const { isStart, endTime } = activity;
  const write = (seconds: number) => {
    const time = greenTime(seconds);
    // The first text has the time appended, while the second takes it as a parameter.
    return isStart ? getLanguage(TEXT_ENDS_IN) + time : getLanguage(TEXT_BEGINS_IN, time);
  };
  countDown(label, endTime, write, () => {
    // At the start of a battle the label stays as it is, and `onEnd` isn't called.
    if (!isStart) return;
    showIdle();
    onEnd?.();
  });
}
