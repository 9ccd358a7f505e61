import { textsFromNames } from './textsFromNames';

/** The events of the global bus that lead from the page's start to the running game and back to login. */
export const EnterGameEventName = textsFromNames({
  CHECK_LOAD_MUST_RES: 0,
  CHECK_GAME_START: 0,
  CLEAR_GAME: 0,
  CLOSE_START_VIEW: 0,
});
