import { LanguageUtil } from '#core/text/LanguageUtil';
import { hasSent } from '#core/wire/Attempt';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import { countDown } from '#ui/text/countDown';
import type { RefreshCooldown } from './RefreshCooldown';

const TEXT_TOO_SOON = 58006;
const TEXT_COOLING = 58007;
const TEXT_REFRESH = 58008;

/** Shows the running cool-down on the button. Call this whenever the button comes onto the stage. */
export function showCooldown(button: SimpleButton, { end }: RefreshCooldown): void {
  countDown(button.txtLabel, end, (left) => LanguageUtil.getLanguage(left ? TEXT_COOLING : TEXT_REFRESH, left));
}

/** Asks for other opponents, and starts the cool-down. If the last one is still running, tells the player. */
export function refresh(button: SimpleButton, cooldown: RefreshCooldown, seconds: number, ask: () => void): void {
  if (cooldown.isRunning) Message.say(TEXT_TOO_SOON);
  else if (hasSent(ask)) {
    cooldown.start(seconds);
    showCooldown(button, cooldown);
  }
}
