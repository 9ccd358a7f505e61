/*
 * Moves the player's city to another free tile of the map. The request names an item or one of two
 * special ways, and spotOf turns it into a target, charging where that way has a price. The
 * handler then empties the old tile, stores the new centre on the player and reports both tiles.
 * Refusals come while the target is being chosen, before the map or the player changes.
 */
import { AREAS, areaAt, CAPITAL_AREA, decorationAt, isBehindHill } from '#content/features/warmap/land';
import { MapType } from '#core/const/MapType';
import { MOVE_BY_CALL } from '#country/nation/constants';
import { AREA_MOVE_ITEM, MOVE_BY_GOAL } from '#warmap/goal/constants';
import { MoveItem } from '#warmap/moveCity/moveItems';
import { C_MOVE_CITY, M_MAP_POS_UPDATE } from '#warmap/tile/messages';
import { charge } from '../bag/items';
import { answerCall } from '../country/calls';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { changePlayer } from '../player';
import { need, Refused } from '../refusal';
import { emptyTile, type Spot } from '../warmap/Tile';
import { homeOf, mayMoveTo, tellTiles, tileAt } from '../warmap/tiles';
import { armiesOf, isHome } from '../warmapArmy/Armies';
import { ArmyRefused } from '../warmapArmy/ArmyRefused';

declare module '../deeds' {
  interface DeedKinds {
    moveCity: 'moves of the city';
  }
}

const TEXT_TAKEN = 7503004;
const TEXT_ARMIES_OUT = 7503005;
const TEXT_OTHER_AREA = 7503006;
const ITEMS: readonly number[] = Object.values(MoveItem);

const isFree = (game: Game, spot: Spot) => tileAt(game, spot).type === MapType.SPACE;

/**
 * Draws again until a spot passes each test, so the areas given must hold at least one spot that
 * does.
 */
function drawSpot(game: Game, areas = AREAS): Spot {
  for (;;) {
    const { x1, x2, y1, y2 } = game.chance.draw(areas);
    const spot = { x: game.chance.between(x1, x2), y: game.chance.between(y1, y2) };
    const isClear = !decorationAt(spot.x, spot.y) && !isBehindHill(spot.x, spot.y);
    if (isClear && mayMoveTo(game, spot) && isFree(game, spot)) return spot;
  }
}

export default function moveCity(game: Game): void {
  function payMove(tid: number, old: Spot, wanted: Spot): Spot {
    need(ITEMS.includes(tid), Refused.UNUSABLE);
    const spot = tid === MoveItem.BY_LOT ? drawSpot(game) : wanted;
    need(mayMoveTo(game, spot), ArmyRefused.AREA_LOCKED);
    need(isFree(game, spot), TEXT_TAKEN);
    need(tid !== MoveItem.WITHIN_AREA || areaAt(spot.x, spot.y) === areaAt(old.x, old.y), TEXT_OTHER_AREA);
    // Charged after the checks, so a refused move costs no item.
    charge(game, [{ tid, count: 1 }]);
    return spot;
  }

  function moveByGoal(areaId: number): Spot {
    const area = need(AREAS.find(({ id }) => id === areaId));
    // One corner stands for the whole area. This comes before drawSpot, which would go on drawing
    // in an area where mayMoveTo turns down each spot.
    need(mayMoveTo(game, { x: area.x1, y: area.y1 }), ArmyRefused.AREA_LOCKED);
    if (areaId === CAPITAL_AREA) charge(game, [{ tid: AREA_MOVE_ITEM, count: 1 }]);
    return drawSpot(game, [area]);
  }

  function spotOf({ propTid: tid, posX, posY, areaId, otherArg }: C_MOVE_CITY, old: Spot): Spot {
    if (tid === MOVE_BY_CALL) return answerCall(game, otherArg.value);
    if (tid === MOVE_BY_GOAL) return moveByGoal(areaId.value);
    return payMove(tid, old, { x: posX.value, y: posY.value });
  }

  game.on(C_MOVE_CITY, (move) => {
    need(armiesOf(game).every(isHome), TEXT_ARMIES_OUT);
    const old = tileAt(game, homeOf(game));
    // Must come before the old tile is emptied: payMove compares areas with it, and a refusal has
    // to leave the city standing.
    const spot = spotOf(move, old);
    Object.assign(old, emptyTile(old));
    changePlayer(game, { mapCenterX: spot.x, mapCenterY: spot.y });
    game.send(M_MAP_POS_UPDATE, { posX: spot.x, posY: spot.y });
    tellTiles(game, old, spot);
    reportDeed(game, 'moveCity');
  });
}
