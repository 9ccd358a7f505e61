import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { Container } from '#engine/display/Container';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { SimpleButton } from '#ui/button/SimpleButton';

/** On the cloud in the title band of a window that fills the screen, and of a dialog. */
const PLACES = { window: { x: 30, y: 22 }, dialog: { x: 31, y: 2 } };

/** Puts a question mark beside a window's title, which opens an article of the help centre. */
export function offerHelp(on: Container, article: number, kind: keyof typeof PLACES = 'window'): SimpleButton {
  const button = on.addChild(new SimpleButton());
  button.source = 'skin_button_json.skin_button_question_png';
  button.position.copyFrom(PLACES[kind]);
  button.addEventListener(EngineTouchEvent.TOUCH_TAP, () => GameDispatcher.send(EventName.OPEN_HELP_CENTER, article));
  return button;
}
