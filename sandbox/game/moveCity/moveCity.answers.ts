import { AREAS, areaAt, decorationAt, isBehindHill } from '#content/features/mapWorld/land';
import { MapType } from '#core/const/MapType';
import { MOVE_BY_CALL } from '#country/nation/constants';
import { MoveItem } from '#warmap/moveCity/moveItems';
import { C_MOVE_CITY, M_MAP_POS_UPDATE } from '#warmap/tile/messages';
import { charge } from '../bag/items';
import { answerCall } from '../country/calls';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { emptyTile, type Spot } from '../map/Tile';
import { homeOf, isUnlocked, tellTiles, tileAt } from '../map/tiles';
import { armiesOf, isHome } from '../marches/Armies';
import { ArmyRefused } from '../marches/ArmyRefused';
import { changePlayer } from '../player';
import { need, Refused } from '../refusal';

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

function drawSpot(game: Game): Spot {
  for (;;) {
    const { x1, x2, y1, y2 } = game.chance.draw(AREAS);
    const spot = { x: game.chance.between(x1, x2), y: game.chance.between(y1, y2) };
    const isClear = !decorationAt(spot.x, spot.y) && !isBehindHill(spot.x, spot.y);
    if (isClear && isUnlocked(game, spot) && isFree(game, spot)) return spot;
  }
}

export default function moveCity(game: Game): void {
  function payMove(tid: number, old: Spot, wanted: Spot): Spot {
    need(ITEMS.includes(tid), Refused.UNUSABLE);
    const spot = tid === MoveItem.BY_LOT ? drawSpot(game) : wanted;
    need(isUnlocked(game, spot), ArmyRefused.AREA_LOCKED);
    need(isFree(game, spot), TEXT_TAKEN);
    need(tid !== MoveItem.WITHIN_AREA || areaAt(spot.x, spot.y) === areaAt(old.x, old.y), TEXT_OTHER_AREA);
    charge(game, [{ tid, count: 1 }]);
    return spot;
  }

  game.on(C_MOVE_CITY, ({ propTid: tid, posX, posY, otherArg }) => {
    need(armiesOf(game).every(isHome), TEXT_ARMIES_OUT);
    const old = tileAt(game, homeOf(game));
    const spot =
      tid === MOVE_BY_CALL ? answerCall(game, otherArg.value) : payMove(tid, old, { x: posX.value, y: posY.value });
    Object.assign(old, emptyTile(old));
    changePlayer(game, { mapCenterX: spot.x, mapCenterY: spot.y });
    game.send(M_MAP_POS_UPDATE, { posX: spot.x, posY: spot.y });
    tellTiles(game, old, spot);
    reportDeed(game, 'moveCity');
  });
}
