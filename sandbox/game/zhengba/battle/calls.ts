// Calls for help, of the player and of his allies.
import * as wire from '#pvp/zhengba/data/battleMessages';
import { ContestParam } from '#pvp/zhengba/data/constants';
import type { Game } from '../../Game';
import { parameter } from '../../parameter';
import { type ContestArmy, mapOf } from '../ContestMap';
import { march, routeOf } from '../marching';
import { idleRivals } from '../rivalArmies';
import { battlesOf, type Call, ownerOf } from './Battles';

const CALL_SECONDS = 120;
/** When allies set out, in seconds after the call. */
const ANSWERS = [2, 5, 9];

/**
 * The caller is an army object of the game, so the client gets its owner's id and name and its
 * camp instead.
 */
function recordOf(game: Game, { caller, ...call }: Call) {
  const { id: playerId, name: playerName } = ownerOf(game, caller);
  return { ...call, playerId, playerName, playerCamp: caller.camp };
}

export function tellCalls(game: Game, calls: readonly Call[], areNew = false): void {
  const callUpList = calls.map((call) => recordOf(game, call));
  if (!mapOf(game).isShown) return;
  if (areNew) game.send(wire.M_ZHENGBA_BATTLE_CITY_CALL_UP, { callUpList });
  else game.send(wire.M_ZHENGBA_BATTLE_CITY_CALL_UP_LIST, { callUpList });
}

/**
 * Tells the client just the ids that were dropped, and nothing if no call matched, so ending a
 * call twice does no harm.
 */
export function endCalls(game: Game, isOver: (call: Call) => boolean): void {
  const battles = battlesOf(game);
  const idList = battles.calls.filter(isOver).map(({ id }) => id);
  battles.calls = battles.calls.filter(({ id }) => !idList.includes(id));
  if (idList.length && mapOf(game).isShown) game.send(wire.M_ZHENGBA_BATTLE_CITY_CALL_UP_DELETE, { idList });
}

export function answerContestCall(game: Game, call: Call, army: ContestArmy, route: readonly number[]): void {
  const battles = battlesOf(game);
  march(game, army, route);
  // The call closes with the answer that fills it: if three are allowed, the third takes it off
  // the list. Its last count is still sent below.
  if (++call.count >= parameter(ContestParam.CALL_ANSWERS))
    battles.calls = battles.calls.filter((other) => other !== call);
  tellCalls(game, [call]);
}

export function makeCall(game: Game, caller: ContestArmy): void {
  const battles = battlesOf(game);
  const call = {
    id: ++battles.lastCallId,
    caller,
    cityId: caller.cityId,
    overTime: game.now() + CALL_SECONDS,
    count: 0,
  };
  // Looks for the nearest idle army when the time comes, not when the call is made. By then the
  // call may be full or over, hence the test that it is still listed.
  const sendAlly = () => {
    const [nearest] = idleRivals(game)
      .filter(({ camp }) => camp === caller.camp)
      .map((army) => ({ army, route: routeOf(game, army, call.cityId) }))
      .filter(({ route }) => route.length > 1)
      .sort((a, b) => a.route.length - b.route.length);
    if (nearest && battles.calls.includes(call)) answerContestCall(game, call, nearest.army, nearest.route);
  };
  battles.calls.push(call);
  tellCalls(game, [call], true);
  for (const seconds of ANSWERS) game.at(game.now() + seconds, sendAlly);
  // A call that has been filled by then is no longer listed, and nothing is sent.
  game.at(call.overTime, () => endCalls(game, (other) => other === call));
}
