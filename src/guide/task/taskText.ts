/*
 * Appends either a green text for a finished task or the progress, with just the current count in
 * green.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { MainTaskVo } from './MainTaskVo';

const TEXT_FINISHED = 54101;

/** The task's text and the player's progress, as markup. */
export function taskText(task: Pick<MainTaskVo, 'des' | 'count' | 'maxCount' | 'isFinish'>): string {
  const { des, count, maxCount } = task;
  if (task.isFinish) return des + HtmlUtil.color(LanguageUtil.getLanguage(TEXT_FINISHED), ColorUtil.GREEN_STR);
  // A negative count or a maximum of 0 leaves the bare description, but a count of 0 still shows,
  // as in (0/5).
  return count >= 0 && maxCount > 0 ? `${des}(${HtmlUtil.color(count, ColorUtil.GREEN_STR)}/${maxCount})` : des;
}
