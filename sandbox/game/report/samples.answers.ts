// Reports of battles that never took place. They change nothing, not even the player's random numbers.
import { HOME, NEIGHBOUR_CITIES, TOWNS } from '#content/features/warmap/land';
import { MapType } from '#core/const/MapType';
import { MoneyId } from '#core/money/MoneyId';
import { FightType } from '#fight/data/enums';
import { makeBattle } from '../battle/makeBattle';
import { sideOfLineUp, sideOfRows } from '../battle/sides';
import type { Game } from '../Game';
import { Heroes } from '../hero/Heroes';
import { Rates, rateOf } from '../talent/rates';
import { HOUR } from '../time';
import { naturalTile } from '../warmap/seed';
import { distanceOf, emptyTile } from '../warmap/Tile';
import { playerAsOwner, tileAt } from '../warmap/tiles';
import { awardsOf } from '../warmap/worth';
import { fileFight, fileGathering } from './battleLogs';

/**
 * The first guard also lends his id as the defenders' portrait in `beat`.
 */
const GUARDS = [4009, 9001, 9001];
const ARMY_SIZE = 4;
const LOOT = [110031, 120001].map((tid) => ({ tid, count: 2 }));
const PLUNDER = [
  { tid: MoneyId.WOOD, count: 12_400 },
  { tid: MoneyId.FOOD, count: 18_650 },
  { tid: MoneyId.STONES, count: 3200 },
];

/**
 * Offsets count in tiles from home: `nearHome(9, -6)` lies nine further in x and six less in y.
 */
const nearHome = (right: number, down: number) => ({ x: HOME.x + right, y: HOME.y + down });

export default function samples(game: Game): void {
  // Fights with the first heroes the player owns, four at most, against guards of the first hero's
  // level. A player without heroes meets guards of level 1. An empty name is allowed and is used
  // for the targets that are no town or city.
  function beat(name: string) {
    const { id, name: ownName, mainCityLv, sex } = game.player;
    const leader = { id: id.toString(), name: ownName, level: mainCityLv.value, headPic: sex.value };
    const heroes = [...game.state(Heroes).owned.values()].slice(0, ARMY_SIZE);
    const level = heroes[0]?.level ?? 1;
    const guards = GUARDS.map((heroId) => ({ heroId, level, strength: 2.2 }));
    const defenders = sideOfRows(game, guards, { name, level, headPic: GUARDS[0] });
    return makeBattle(sideOfLineUp(game, leader, heroes), defenders, 1);
  }

  game.onSeed((start) => {
    // A new player starts without reports; the other starts find two in their list.
    if (start === 'new') return;
    const earlier = (hours: number) => ({ time: game.now() - hours * HOUR, attackPosX: HOME.x, attackPosY: HOME.y });
    // Picks the town nearest to home. Of two equally near, the earlier in `TOWNS` stays. `reduce`
    // has no start value, so it needs at least one town of this type.
    const town = TOWNS.filter(({ type }) => type === MapType.CITY_RES).reduce((a, b) =>
      distanceOf(a, HOME) <= distanceOf(b, HOME) ? a : b,
    );
    // The defending camp is the next after the player's: camp 1 meets 2, and camp 3 meets (3 % 3)
    // + 1 = 1. The returned share is sent in ten-thousandths, so a rate of 0.3 becomes 3000.
    fileFight(game, naturalTile(town), FightType.FIGHT_WARFARE_MAP_COUNTRY, beat(`${town.name}守军`), {
      ...earlier(20),
      targetName: town.name,
      defendCampId: (playerAsOwner(game).camp % 3) + 1,
      returnHpPercent: Math.round(10_000 * rateOf(game, Rates.NATION_WAR_RETURN)),
      cityDefense: 6400,
      maxCityDefense: 10_000,
      dropCityDefense: 1200,
    });
    // The lair is a tile made up for the report: the spread copies an empty tile, so type and
    // level are set on the copy alone.
    const lair = { ...emptyTile(nearHome(9, -6)), type: MapType.FIELD_BOSS_1, level: 3 };
    const more = { ...earlier(5), awards: LOOT, returnHpPercent: 5000 };
    fileFight(game, lair, FightType.FIGHT_WARFARE_MAP_FIELD_BOSS, beat(''), more);
  });

  game.onGm(
    { module: '世界地图', desc: '收到讨伐、采集和攻城的战报各一份', cmd: 'add reports', example: 'add reports' },
    () => {
      const monster = naturalTile(nearHome(-3, -2));
      fileFight(game, monster, FightType.FIGHT_WARFARE_MAP_MONSTER, beat(''), { awards: awardsOf(monster) });
      fileGathering(game, naturalTile(nearHome(-1, -2)), [{ tid: MoneyId.FOOD, count: 21_600 }, ...LOOT]);
      const cities = NEIGHBOUR_CITIES.map(([right, down]) => tileAt(game, nearHome(right, down)));
      // Prefers the first neighbour whose owner is from another camp. If there is none, the first
      // neighbour serves, and it may have no owner, hence the empty name as a fallback below.
      const city = cities.find(({ owner }) => owner && owner.camp !== playerAsOwner(game).camp) ?? cities[0];
      const raid = { awards: PLUNDER, cityDefense: 820, maxCityDefense: 1000, dropCityDefense: 180 };
      fileFight(game, city, FightType.FIGHT_WARFARE_MAP_PVP, beat(city.owner?.name ?? ''), raid);
    },
  );
}
