/*
 * Answers the client's questions about the world map, and keeps its picture of the player's own
 * city up to date. Lists, single tiles and details are read through `tileAt` and `tilesAround` at
 * the time of asking. After the first list has been sent, each change in the game is checked for
 * whether it alters how the city looks on the map.
 */
import { MapType } from '#core/const/MapType';
import {
  C_CANCEL_PROTECT_TIME,
  C_LOOK_OVER_MAP_DATA,
  C_MAP_LIST,
  C_MAP_VIEW,
  C_TREASUREBOX_SHARE,
  M_LOOK_OVER_MAP_DATA,
  M_MAP_LIST,
  M_MAP_VIEW,
  M_MONSTER_MAX_LV,
} from '#warmap/tile/messages';
import { endTruce, truceEndOf } from '../buff/buffs';
import type { Game } from '../Game';
import { cityLooks } from '../looks/Looks';
import { Conquests } from './conquests';
import { detailsOf } from './details';
import { homeOf, marchesTo, tellAreas, tellTiles, tileAt, tileRecord, tilesAround, WorldMap } from './tiles';

const REACH = 15;

class Told {
  /** What the client knows of the player's own tile; empty until it has seen the map. */
  home = '';
}

export default function tiles(game: Game): void {
  // Joins what the map shows of the city into one string, so that a plain comparison finds a
  // change in any part.
  const homeNow = () =>
    [truceEndOf(game), game.player.mainCityLv.value, game.player.name, ...Object.values(cityLooks(game))].join();

  game.onEnter(() => {
    tellAreas(game);
    game.send(M_MONSTER_MAX_LV, { level: game.state(Conquests).monsterLevel });
  });

  game.on(C_MAP_LIST, ({ posX, posY }) => {
    const centre = { x: posX.value, y: posY.value };
    // A reach of 15 covers 31 by 31 tiles, or 961, and fewer at the edge of the map. Empty land is
    // left out unless a march ends there.
    const shown = tilesAround(game, centre, REACH).filter(
      (tile) => tile.type !== MapType.SPACE || marchesTo(game, tile).length,
    );
    // The client takes an empty list for no answer, so it gets at least one tile.
    if (!shown.length) shown.push(tileAt(game, centre));
    // Set by the first list only. Later lists leave it alone, so that a change not yet told is
    // still noticed in `onChange`.
    game.state(Told).home ||= homeNow();
    const mapSeizeList = [...game.state(WorldMap).seizures.values()];
    game.send(M_MAP_LIST, { posX, posY, mapList: shown.map((tile) => tileRecord(game, tile)), mapSeizeList });
  });
  game.on(C_LOOK_OVER_MAP_DATA, ({ posX, posY }) =>
    game.send(M_LOOK_OVER_MAP_DATA, { tile: tileRecord(game, tileAt(game, { x: posX.value, y: posY.value })) }),
  );
  game.on(C_MAP_VIEW, ({ targetX, targetY }) =>
    game.send(M_MAP_VIEW, { detail: detailsOf(game, tileAt(game, { x: targetX.value, y: targetY.value })) }),
  );
  game.on(C_CANCEL_PROTECT_TIME, () => endTruce(game));
  game.ignore(C_TREASUREBOX_SHARE);

  game.onChange(() => {
    const told = game.state(Told);
    if (!told.home || told.home === homeNow()) return;
    told.home = homeNow();
    tellTiles(game, homeOf(game));
  });
}
