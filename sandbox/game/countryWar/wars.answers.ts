/*
 * Runs the wars over cities, from the declaration through the fights of arriving armies to the end
 * by victory or timeout. A war lives in `city.war`: `beginWar` puts it there and sets its timer,
 * each fight lowers the strength of the city or of the attackers, and `endWar` removes it. A fight
 * that the player wins ends the war at once, otherwise the timer does. Every start and end sends
 * the city or hands it over, and then sends the list of sieges anew.
 */
import { SystemItemType } from '#core/config/SystemItemType';
import { MapType } from '#core/const/MapType';
import { CountryParam } from '#country/nation/constants';
import {
  C_MAP_DECLARE_WAR,
  C_MAP_NATION_DATA,
  M_MAP_MSG,
  M_MAP_NATION_DATA,
  M_NATION_QUN_INFO,
} from '#country/war/messages';
import { FightType } from '#fight/data/enums';
import { playerAsRival } from '../chart/ranking';
import { campOf, onNationInfo, writeLog } from '../country/Nation';
import {
  allCities,
  attackersOf,
  cityAt,
  cityNamed,
  defenceOf,
  groupOf,
  guardOf,
  handOver,
  invadersOf,
  isCapital,
  isOurs,
  type NationCity,
  nameOfCity,
  nearestCity,
  tellNationCity,
  troopsOfSide,
} from '../countryCity/cities';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { parameter } from '../parameter';
import { need, Refused } from '../refusal';
import { fightWith, fileFight } from '../report/battleLogs';
import type { Rival } from '../rivals';
import { Rates, rateOf } from '../talent/rates';
import { isUnlocked } from '../warmap/tiles';
import { ArmyRefused } from '../warmapArmy/ArmyRefused';
import { onArrival } from '../warmapArmy/marches';
import { payFirstRank } from './targets.answers';

const WAR_SECONDS = 30 * 60;
const TEXT_NOT_DECLARED = 7609021;
const TEXT_CAPITAL = 7609022;
/**
 * The result codes of a declaration. Hitting a limit is answered with a code, while the other
 * obstacles are refused through `need`.
 */
const Declared = { DONE: 0, TOO_MANY_ON_NATIONS: 1, TOO_MANY_ON_NEUTRALS: 2 };

const isOurWar = (game: Game, { war }: NationCity) => war?.attacker.camp === campOf(game);
/**
 * True when the player's nation is either the attacker or the owner of the city. Wars between
 * other nations give false.
 */
const isInWar = (game: Game, city: NationCity) => city.war !== null && (isOurWar(game, city) || isOurs(game, city));

function tellSieges(game: Game): void {
  const list = allCities(game).flatMap((city) => {
    const { tile, war } = city;
    if (!war) return [];
    const place = { pos_x: tile.x, pos_y: tile.y, type: tile.type, lvl: tile.level, mapName: nameOfCity(city) };
    const { camp, id, name } = war.attacker;
    return { ...place, fire_finish_time: war.end, fire_camp: camp, fire_player_id: id, fire_player_name: name };
  });
  game.send(M_NATION_QUN_INFO, { list });
}

function endWar(game: Game, city: NationCity, isTaken: boolean): void {
  const { attacker } = need(city.war);
  // Has to be worked out while the war is still set and the city has its old owner, because the
  // next lines change both.
  const concernsUs = isInWar(game, city);
  city.war = null;
  if (isTaken) handOver(game, city, attacker.camp);
  else tellNationCity(game, city);
  tellSieges(game);
  // By now the city has its new owner, so this holds only if the player's own nation took it. The
  // ranking also needs the new owner.
  if (isTaken && isOurs(game, city)) payFirstRank(game, city);
  if (concernsUs)
    writeLog(game, isTaken ? '{0}率军攻占了{1}{2}' : '{0}未能攻下{1}{2}', attacker.name, nameOfCity(city), city.tile);
}

function beginWar(game: Game, city: NationCity, attacker: Rival): void {
  // The timer below ends the war only if the city still has this very object. A war that was won
  // early, or a later one over the same city, is thus left alone by the old timer. The strength
  // starts at 1, the whole force.
  const war = { attacker, start: game.now(), end: game.now() + WAR_SECONDS, strength: 1 };
  // The kills start from zero, so the ranking after a conquest counts this war alone.
  Object.assign(city, { war, kills: 0, runForEnd: 0, hasApplied: false });
  tellNationCity(game, city);
  tellSieges(game);
  // The player has to win his own wars, and his enemies win theirs unless he stops them.
  game.at(war.end, () => city.war === war && endWar(game, city, attacker.id !== playerAsRival(game).id));
}

function answerNationData(game: Game, command: C_MAP_NATION_DATA): void {
  const city = cityNamed(game, command);
  game.send(M_MAP_NATION_DATA, {
    attackerVoArray: attackersOf(game, city),
    defendHp: troopsOfSide(guardOf(game, city)),
  });
}

function answerDeclareWar(game: Game, command: C_MAP_DECLARE_WAR): void {
  const city = cityNamed(game, command);
  const { tile } = city;
  need(game.player.mainCityLv.value >= parameter(SystemItemType.COUNTRY_WAR_JOIN_IN_lEVEL), Refused.LEVEL);
  need(isUnlocked(game, tile), ArmyRefused.AREA_LOCKED);
  // The player needs a nation, the city must not be his nation's already, and there can be just
  // one war over a city at a time.
  need(campOf(game) && !isOurs(game, city) && !city.war);
  need(!(isCapital(game, city) && tile.camp), TEXT_CAPITAL);
  // Wars on cities with a camp and on cities without one are counted apart; the negations turn the
  // camps into yes or no. A war on a city of camp 2 counts towards the limit for a city of camp 3,
  // but not for one without a camp. The wars of the whole nation count, not just the player's.
  const others = allCities(game).filter((other) => isOurWar(game, other) && !other.tile.camp === !tile.camp);
  const limit = parameter(tile.camp ? CountryParam.WARS_ON_NATIONS : CountryParam.WARS_ON_NEUTRALS);
  const tooMany = tile.camp ? Declared.TOO_MANY_ON_NATIONS : Declared.TOO_MANY_ON_NEUTRALS;
  const result = others.length >= limit ? tooMany : Declared.DONE;
  if (result === Declared.DONE) {
    beginWar(game, city, playerAsRival(game));
    writeLog(game, '{0}向{1}{2}宣战', game.player.name, nameOfCity(city), tile);
  }
  game.send(M_MAP_MSG, { result, posX: tile.x, posY: tile.y });
}

function enemyNationWar(game: Game): void {
  // `filter` makes a new array, so `pop` takes the last foreign rival without removing him from
  // the world.
  const enemy = need(game.world.rivals.filter(({ camp }) => camp !== campOf(game)).pop());
  beginWar(
    game,
    nearestCity(game, (city) => isOurs(game, city) && !city.war),
    enemy,
  );
}

export default function nationWars(game: Game): void {
  onNationInfo(game, () => tellSieges(game));
  game.on(C_MAP_NATION_DATA, (command) => answerNationData(game, command));
  game.on(C_MAP_DECLARE_WAR, (command) => answerDeclareWar(game, command));

  onArrival(game, [MapType.CITY_RES], {
    check: (tile) => need(isInWar(game, cityAt(game, tile)), TEXT_NOT_DECLARED),
    arrive(army, tile) {
      const city = cityAt(game, tile);
      // The war can end before the army arrives, so the test is made again here. It returns
      // quietly and there is no fight.
      if (!city.war || !isInWar(game, city)) return;
      const isStorming = isOurWar(game, city);
      // An attacker meets the guard of the city, a defender meets the invaders. The same side has
      // its strength lowered further down.
      const enemy = isStorming ? guardOf(game, city) : invadersOf(game, city.war);
      const returned = rateOf(game, Rates.NATION_WAR_RETURN);
      const outcome = fightWith(game, army, enemy, 1 - returned);
      // The lower figure is used so that the number of slain can't be negative, even if the
      // defenders came out of the fight with more troops than they had.
      const left = Math.min(troopsOfSide(enemy), troopsOfSide(outcome.defenders));
      const slain = troopsOfSide(enemy) - left;
      // Read before the strength changes, because the report gives the drop as the difference
      // between this and the value afterwards.
      const before = defenceOf(city).now;
      // The strength shrinks by the share that survived. If 6,000 of 8,000 troops are left, it
      // goes from 1 to 0.75 and 2,000 count as slain. Later fights multiply it further.
      (isStorming ? city : city.war).strength *= left / troopsOfSide(enemy);
      const { now, most } = defenceOf(city);
      fileFight(game, tile, FightType.FIGHT_WARFARE_MAP_COUNTRY, outcome, {
        targetName: isStorming ? nameOfCity(city) : city.war.attacker.name,
        defendCampId: isStorming ? tile.camp : city.war.attacker.camp,
        returnHpPercent: Math.round(10_000 * returned),
        cityDefense: now,
        maxCityDefense: most,
        dropCityDefense: before - now,
      });
      // Has to come before `endWar`, which ranks the player by these kills when his nation takes
      // the city.
      city.kills += slain;
      reportDeed(game, 'nationWar', { of: groupOf(city) });
      reportDeed(game, 'nationWarDamage', { count: slain, of: groupOf(city) });
      // A win while storming takes the city. A win in defence ends the war with the city
      // unchanged. After a defeat the war goes on with the lowered strength.
      if (outcome.isWin) endWar(game, city, isStorming);
      else tellNationCity(game, city);
    },
  });

  game.onGm(
    { module: '国家', desc: '敌国攻打本国最近的城池', cmd: 'enemy nation war', example: 'enemy nation war' },
    () => enemyNationWar(game),
  );
}
