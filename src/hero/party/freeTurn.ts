/*
 * Marks a summon's button as free or not; while it isn't, a countdown runs in the label and ends
 * by calling the same function again.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { TimeUtil } from '#core/date/TimeUtil';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { countDown, stopCountDown } from '#ui/text/countDown';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import type { SummonButton } from './SummonButton';

const TEXT_FREE_IN = 14380;

const write = (seconds: number): string =>
  LanguageUtil.getLanguage(TEXT_FREE_IN, HtmlUtil.color(TimeUtil.getTimeStrBySeconds4(seconds), ColorUtil.GREEN_STR));

/** Shows that a summon is free, or the time until it is. `from` is in the server's seconds. */
export function showFreeTurn(button: SummonButton, label: Label, from: number): void {
  const isFree = from <= GameManager.getInstance().clientTime;
  button.isFree = isFree;
  label.text = '';
  // A countdown from an earlier call has to end first, or it could go on writing into the label
  // just cleared.
  stopCountDown(label);
  if (!isFree) countDown(label, from, write, () => showFreeTurn(button, label, from));
}
