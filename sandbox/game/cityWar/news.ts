// What the client is told of wars.
import {
  type CityWarDataMsgVo,
  type CityWarWarnMsgVo,
  M_CITY_BATTLE_INFO,
  M_CITY_BATTLE_LIST,
} from '#warmap/cityWar/messages';
import type { Game } from '../Game';
import type { Values } from '../records';
import { rivalOf } from '../rivals';
import type { Spot } from '../warmap/Tile';
import { tellTiles } from '../warmap/tiles';
import { type Force, garrisonOf, helpersOf, troopsOfForces } from './cities';
import { type War, Wars, warsOn } from './Wars';

const PLAIN_SKIN = 1;

/** All who defend a city, in the order in which they fight. */
export const defendersIn = (game: Game, { city, defenders }: War): Force[] => [
  ...defenders,
  ...helpersOf(game, city),
  ...garrisonOf(game, city),
];

/**
 * Troops are counted anew for each record, so it shows the armies as they stand at the moment of
 * sending. `defHp` includes helpers and garrison, not just those who joined this war.
 */
function recordOf(game: Game, war: War): Values<CityWarDataMsgVo> {
  const { attacker, defender, from, city, battleTime, atkHelpTimes, defHelpTimes } = war;
  return {
    battleTime,
    atkHelpTimes,
    defHelpTimes,
    defCityLv: city.level,
    citySkinId: PLAIN_SKIN,
    atkId: attacker.id,
    atkName: attacker.name,
    atkCamp: attacker.camp,
    atkPosX: from.x,
    atkPosY: from.y,
    defId: defender.id,
    defName: defender.name,
    defCamp: defender.camp,
    defPosX: city.x,
    defPosY: city.y,
    atkHp: troopsOfForces(game, war.attackers),
    defHp: troopsOfForces(game, defendersIn(game, war)),
  };
}

/**
 * The head picture is looked up among the rivals, and stays undefined if the attacker isn't found
 * there.
 */
export const warningOf = (game: Game, { attacker, from, city, battleTime }: War): Values<CityWarWarnMsgVo> => ({
  atkId: attacker.id,
  atkName: attacker.name,
  atkCamp: attacker.camp,
  atkPosX: from.x,
  atkPosY: from.y,
  atkHeadId: rivalOf(game, attacker.id)?.headPic,
  targetPosX: city.x,
  targetPosY: city.y,
  battleTime,
});

/**
 * The list is sent even if it is empty, which is how the client learns that the last war on a tile
 * is over.
 */
export function tellWarsOn(game: Game, spot: Spot): void {
  const list = warsOn(game, spot).map((war) => recordOf(game, war));
  game.send(M_CITY_BATTLE_INFO, { posX: spot.x, posY: spot.y, list });
}

export function tellAllWars(game: Game): void {
  game.send(M_CITY_BATTLE_LIST, { list: game.state(Wars).all.map((war) => recordOf(game, war)) });
}

/** Tells the client of a war that has begun, changed or ended. */
export function tellWar(game: Game, { city }: War): void {
  // `endWar` takes the war off the list before it calls this, so the lists sent here no longer
  // contain it.
  const { watched } = game.state(Wars);
  tellAllWars(game);
  tellTiles(game, city);
  // With nothing watched, the first comparison is already false, so `watched.y` is never read from
  // null.
  if (watched?.x === city.x && watched.y === city.y) tellWarsOn(game, city);
}
