/*
 * Keeps the seconds that are left and writes them on the button: `start` shows 15 at once, each
 * step takes one off, and the fifteenth confirms. `stop` also restores the plain label, and
 * `ResultPanel` calls it whenever it clears itself, whether or not a countdown is running.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_OK } from '#core/text/words';
import { Timer } from '#core/time/Timer';
import type { SimpleButton } from '#ui/button/SimpleButton';

const TEXT_CONFIRM_IN = 43010;
const SECONDS = 15;

/** Counts down on a button, and then confirms by itself if the player hasn't tapped. */
export class CloseCountdown {
  private left = 0;

  constructor(
    private readonly button: SimpleButton,
    private readonly confirm: () => void,
  ) {}

  start(): void {
    this.left = SECONDS;
    this.write();
    Timer.add(1000 / Timer.DELAY, 0, this, this.step);
  }

  stop(): void {
    Timer.remove(this, this.step);
    this.button.label = LanguageUtil.getLanguage(TEXT_OK);
  }

  private step(): void {
    this.left--;
    if (this.left > 0) {
      this.write();
      return;
    }
    // The timer is removed before `confirm` runs, so it can't fire again.
    this.stop();
    this.confirm();
  }

  private write(): void {
    this.button.label = LanguageUtil.getLanguage(TEXT_CONFIRM_IN, this.left);
  }
}
