import { textsFromNames } from './textsFromNames';

/** The events on the bus between the start of the page and the running game, and back to the login. */
export const EnterGameEventName = textsFromNames({
  CHECK_LOAD_MUST_RES: 0,
  CHECK_GAME_START: 0,
  CLEAR_GAME: 0,
  CLOSE_START_VIEW: 0,
});
