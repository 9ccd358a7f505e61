/*
 * Stores calls to arms and settles the player's answers to them. `issueCall` records a call and
 * announces it on the map and in the nation's log. `answerCall` checks the call, finds a tile,
 * takes the payment and hands the tile back; moving the city is up to its caller.
 */
import { TEXT_ANSWERED, TEXT_CALL_OVER, TEXT_FULL, TEXT_LOW_LEVEL } from '#country/call/texts';
// Calls to arms: an officer's countrymen move their cities to his.

import { decorationAt } from '#content/features/warmap/land';
import { MapType } from '#core/const/MapType';
import { CountryParam } from '#country/nation/constants';
import { MoveItem } from '#warmap/moveCity/moveItems';
import { charge } from '../bag/items';
import type { Game } from '../Game';
import { parameter } from '../parameter';
import { need, Refused } from '../refusal';
import { HOUR } from '../time';
import { distanceOf, type Owner, type Spot } from '../warmap/Tile';
import { isUnlocked, tellTiles, tilesAround } from '../warmap/tiles';
import { campOf, writeLog } from './Nation';

const SECONDS = HOUR / 2;
export const ANSWERS = 10;
const REACH = 4;

interface Call extends Spot {
  readonly id: number;
  readonly caller: Owner;
  readonly endTime: number;
  readonly needPlayerLv: number;
  leftTimes: number;
  /** True if the player has answered the call. */
  isAnswered?: true;
}

export class Calls {
  readonly all: Call[] = [];
}

/**
 * Ids are positions plus one, so call 1 is at index 0. Calls must therefore stay in the list after
 * they end, or later ids would point to the wrong call.
 */
export const callById = (game: Game, id: number): Call | undefined => game.state(Calls).all[id - 1];

export function issueCall(game: Game, caller: Owner, { x, y }: Spot, needPlayerLv: number): void {
  const { all } = game.state(Calls);
  all.push({ id: all.length + 1, caller, x, y, endTime: game.now() + SECONDS, needPlayerLv, leftTimes: ANSWERS });
  // Comes after the push, because the data of the tile is read from the stored calls.
  tellTiles(game, { x, y });
  // The log is that of the player's nation, so callers have to be of his camp.
  writeLog(game, '{0}在{1}召唤同袍', caller.name, { x, y });
}

/** Charges the player for answering a call. Returns the free tile next to the caller, to which his city moves. */
export function answerCall(game: Game, id: number): Spot {
  const call = need(callById(game, id), Refused.GONE);
  need(call.caller.camp === campOf(game), Refused.NO_RIGHT);
  need(call.endTime > game.now(), TEXT_CALL_OVER);
  need(!call.isAnswered, TEXT_ANSWERED);
  need(call.leftTimes, TEXT_FULL);
  need(game.player.mainCityLv.value >= call.needPlayerLv, TEXT_LOW_LEVEL);
  // A tile can be of the type `SPACE` and still carry a decoration, hence the second test. The
  // nearest tile that is left comes first.
  const [spot] = tilesAround(game, call, REACH)
    .filter((tile) => tile.type === MapType.SPACE && !decorationAt(tile.x, tile.y) && isUnlocked(game, tile))
    .sort((a, b) => distanceOf(a, call) - distanceOf(b, call));
  // Checked before the charge, so nobody pays for a call that has no room around it.
  need(spot, TEXT_FULL);
  charge(game, [{ tid: MoveItem.ANYWHERE, count: parameter(CountryParam.CALL_ANSWER_ITEMS) }]);
  call.leftTimes--;
  call.isAnswered = true;
  return { x: spot.x, y: spot.y };
}
