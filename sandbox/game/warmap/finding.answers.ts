// The search, bookmarks and the radar.
import { AREAS, areaAt } from '#content/features/warmap/land';
import {
  C_BOOKMARK_CHANGE,
  C_BOOKMARK_LIST,
  C_MAP_RADAR,
  C_MAP_SEARCH,
  M_BOOKMARK_LIST,
  M_MAP_RADAR,
  M_MAP_SEARCH,
} from '#warmap/tile/messages';
import type { Game } from '../Game';
import { need } from '../refusal';
import { distanceOf, type Spot } from './Tile';
import { basicsOf, homeOf, playersCities, tileAt, tilesIn } from './tiles';

const MOST_FOUND = 10;
const MOST_BOOKMARKS = 50;
const ADD = 1;
const TEXT_BOOKMARKS_FULL = 7402001;

class Bookmarks {
  spots: Spot[] = [];
}

export default function finding(game: Game): void {
  game.on(
    C_MAP_SEARCH,
    ({ searchType, levelList }) => {
      const home = homeOf(game);
      // Only the area of the player's own city is searched, and tiles that somebody holds are left
      // out.
      const fitting = tilesIn(game, need(areaAt(home.x, home.y))).filter(
        ({ type, level, owner }) => type === searchType.value && levelList.includes(level) && !owner,
      );
      // A search can be for several levels. Then it finds the strongest target that there is.
      const top = Math.max(...fitting.map(({ level }) => level));
      // If levels 3 and 5 are asked for and both exist, only those of level 5 remain, nearest to
      // the city first. If nothing fits, `top` is -Infinity and the client gets an empty list.
      const found = fitting
        .filter(({ level }) => level === top)
        .sort((a, b) => distanceOf(a, home) - distanceOf(b, home));
      game.send(M_MAP_SEARCH, { searchType, levelList, posList: found.slice(0, MOST_FOUND) });
    },
    { levelList: [0] },
  );

  const tellBookmarks = () => {
    const list = game
      .state(Bookmarks)
      .spots.map((spot) => ({ posX: spot.x, posY: spot.y, ...basicsOf(tileAt(game, spot)) }));
    game.send(M_BOOKMARK_LIST, { list });
  };
  game.on(C_BOOKMARK_LIST, tellBookmarks);
  game.on(C_BOOKMARK_CHANGE, ({ type, targetX, targetY }) => {
    const spot = { x: targetX.value, y: targetY.value };
    const bookmarks = game.state(Bookmarks);
    // The distance is 0, and so falsy, just for the same spot. Dropping that one first means that
    // adding a spot again makes no duplicate but moves it to the end.
    const others = bookmarks.spots.filter((marked) => distanceOf(marked, spot));
    const isAdded = type.value === ADD;
    need(areaAt(spot.x, spot.y));
    // As `others` leaves out the spot itself, a full list of 50 still accepts one that it already
    // holds. Removing is never refused for lack of room.
    need(!isAdded || others.length < MOST_BOOKMARKS, TEXT_BOOKMARKS_FULL);
    bookmarks.spots = isAdded ? [...others, spot] : others;
    if (isAdded) tellBookmarks();
  });

  game.on(C_MAP_RADAR, ({ areaId }) => {
    // Areas are compared by identity below, so `areaAt` has to return the very objects that
    // `AREAS` holds.
    const area = AREAS.find(({ id }) => id === areaId.value);
    const list = playersCities(game)
      .filter(({ x, y }) => areaAt(x, y) === area)
      .map(({ x, y, owner, level }) => ({ posX: x, posY: y, playerId: owner?.id, campid: owner?.camp, cityLv: level }));
    game.send(M_MAP_RADAR, { list });
  });
}
