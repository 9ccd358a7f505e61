import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { Container } from '#engine/display/Container';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { SimpleButton } from '#ui/button/SimpleButton';

/** The button's place in the title bar of a full-screen window, and in that of a dialog. */
const PLACES = { window: { x: 30, y: 22 }, dialog: { x: 31, y: 2 } };

/** Adds a button with a question mark beside a window's title. It opens an article of the help centre. */
export function offerHelp(on: Container, article: number, kind: keyof typeof PLACES = 'window'): SimpleButton {
  const button = on.addChild(new SimpleButton());
  button.source = 'skin_button_json.skin_button_question_png';
  button.position.copyFrom(PLACES[kind]);
  button.addEventListener(EngineTouchEvent.TOUCH_TAP, () => GameDispatcher.send(EventName.OPEN_HELP_CENTER, article));
  return button;
}
