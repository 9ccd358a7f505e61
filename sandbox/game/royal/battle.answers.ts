// The royal battle. The player's armies fight when they arrive, the rivals' camps in rounds.
import { CAPITAL_AREA } from '#content/features/warmap/land';
import { MapType } from '#core/const/MapType';
import { WarActivityId } from '#core/const/WarActivityId';
import { FightType } from '#fight/data/enums';
import { ActivtiyState } from '#warmap/activity/WarActivityVo';
import * as wire from '#warmap/royal/messages';
import { TEXT_NOT_RUNNING, TEXT_OWN_CITY_FIRST } from '#warmap/royal/texts';
import { TREASURE_CHIP } from '#warmap/royal/treasureChip';
import { addItems } from '../bag/items';
import { sideOfRival } from '../battle/sides';
import { endTruce } from '../buff/buffs';
import { cityAt as nationCityAt, tellNationCity } from '../countryCity/cities';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { need, Refused } from '../refusal';
import { fightWith, fileFight } from '../report/battleLogs';
import { sum } from '../sum';
import { Rates, rateOf } from '../talent/rates';
import type { Tile } from '../warmap/Tile';
import { playerAsOwner, tellAreas, tileAt, WorldMap } from '../warmap/tiles';
import { beginWarActivity, warPhaseOf } from '../warmapActivity/phases';
import type { MapArmy } from '../warmapArmy/Armies';
import { onArrival } from '../warmapArmy/marches';
import { tellKing, tellReachAwards } from './awards';
import { CAMPS, chipsFor, ROYAL_CITY, ROYAL_TOWNS, Royal, RoyalBattle, type RoyalCity, rankingOf } from './Royal';

/**
 * Adds the deed to the shared list of kinds, so that `reportDeed` accepts 'royalFight'; its `of`
 * is the id of the city.
 */
declare module '../deeds' {
  interface DeedKinds {
    royalFight: 'fights in the royal battle, of the city';
  }
}
const CITY_HP = 100000;
const ROUND_SECONDS = 20;
/** A march takes this long whatever the distance, since a battle lasts only three minutes here. */
const MARCH_SECONDS = 8;
/**
 * `win` and `defeat` are for each fight of the player; `pass` and `royalCity` go to the holder in
 * every round.
 */
const POINTS = { win: 100, defeat: 20, pass: 20, royalCity: 50 };
/**
 * The round in which a camp takes its own pass. The player's camp takes it later, so that he can do it himself first.
 */
const TAKES_PASS = { rivals: 1, own: 4 };

const battle = (game: Game) => game.state(Royal).battle;
const phase = (game: Game) => warPhaseOf(game, WarActivityId.ROYAL_BATTLE);
const isRunning = (game: Game) => phase(game).state === ActivtiyState.START;
const ownCamp = (game: Game) => game.player.camp.value;
/**
 * City ids start at 1, the array at 0. Ids 1 to 3 are also the numbers of the camps whose passes
 * they are. A camp of 0 means that nobody holds the city.
 */
const holderOf = (game: Game, id: number) => tileAt(game, ROYAL_TOWNS[id - 1]).camp;
const cityAt = (tile: Tile) => ROYAL_TOWNS.find(({ x, y }) => x === tile.x && y === tile.y);
const scores = (game: Game) => CAMPS.map((campId) => ({ campId, score: battle(game).scores.get(campId) ?? 0 }));
/**
 * Points for an unheld city are booked under its empty camp; they do no harm, since `scores` reads
 * only the three camps.
 */
const score = (game: Game, camp: number, points: number) =>
  battle(game).scores.set(camp, (battle(game).scores.get(camp) ?? 0) + points);

/**
 * Lists who besieges a city. A pass is attacked only by its own camp, and only until that camp
 * holds it. The royal city is attacked by each camp that holds its pass but not the city. The
 * strength shown just varies with camp and round: camp 2 in round 4 gives 6 % 5 = 1, hence 67300.
 */
function recordOf(game: Game, { id, name }: RoyalCity) {
  const besieges = (camp: number) => (id === ROYAL_CITY ? holderOf(game, camp) === camp : camp === id);
  const attackers = isRunning(game) ? CAMPS.filter((camp) => camp !== holderOf(game, id) && besieges(camp)) : [];
  const attackList = attackers.map((campId) => ({
    campId,
    totalHp: 60000 + 7300 * ((campId + battle(game).rounds) % 5),
  }));
  return { id, cityName: name, selfHp: CITY_HP, defendCamp: holderOf(game, id), attackList };
}

const tellTime = (game: Game) =>
  game.send(wire.M_ROYAL_NEXT_BATTLE_TIME, { leftTime: isRunning(game) ? battle(game).nextRound - game.now() : 0 });

function tellBattle(game: Game): void {
  for (const city of ROYAL_TOWNS) game.send(wire.M_ROYAL_UP_CITY_INFO, recordOf(game, city));
  game.send(wire.M_ROYAL_CAMP_RANK_LIST, { list: scores(game) });
  // The nations' list and the minimap also show who holds these cities.
  for (const city of ROYAL_TOWNS) tellNationCity(game, nationCityAt(game, city));
  tellReachAwards(game);
  tellTime(game);
}

function fightRound(game: Game): void {
  const rounds = ++battle(game).rounds;
  battle(game).nextRound = game.now() + ROUND_SECONDS;
  for (const camp of CAMPS) {
    // Rivals' camps are due from round 1, the player's from round 4. The assignment below fills
    // only a pass that nobody holds, so a later round takes nothing away. It covers the three
    // passes and never the royal city.
    const isDue = rounds >= (camp === ownCamp(game) ? TAKES_PASS.own : TAKES_PASS.rivals);
    if (isDue) tileAt(game, ROYAL_TOWNS[camp - 1]).camp ||= camp;
  }
  // Scores after the passes are taken, so a pass counts in the very round it falls. If the
  // player's camp is 1 and has taken nothing, round 1 brings camps 2 and 3 20 points each.
  for (const { id } of ROYAL_TOWNS) score(game, holderOf(game, id), id === ROYAL_CITY ? POINTS.royalCity : POINTS.pass);
  tellBattle(game);
}

/** Ends the battle. The camp that holds the royal city wins. If nobody holds it, the highest score wins. */
function settle(game: Game): void {
  // Set at once, because `keepTime` would otherwise settle the same battle again on the next tick.
  battle(game).isSettled = true;
  // `scores` builds a new array, so sorting it changes no state. With equal scores the lower camp
  // number wins, as the sort keeps their order.
  const camp = holderOf(game, ROYAL_CITY) || scores(game).sort((a, b) => b.score - a.score)[0].campId;
  const { rows, ownPlace } = rankingOf(game);
  const isPlayers = battle(game).hasStormed && camp === ownCamp(game);
  // The player becomes king only if he has stormed the royal city himself and his camp wins.
  // Otherwise the crown goes to the first in the ranking from the winning camp, or to nobody if
  // the ranking has none.
  game.state(Royal).king = isPlayers ? playerAsOwner(game) : (rows.find((row) => row.camp === camp) ?? null);
  if (ownPlace) addItems(game, [{ tid: TREASURE_CHIP, count: chipsFor(ownPlace) }]);
  tellKing(game);
  tellBattle(game);
}

/**
 * Moves the battle on with the clock. Outside the running phase it settles a battle that was begun
 * and not yet settled; the initial one has an `endTime` of 0 and is left alone. During the phase
 * it sets up the battle if needed and then fights the rounds that are due.
 */
function keepTime(game: Game): void {
  const now = phase(game);
  if (now.state !== ActivtiyState.START) {
    if (battle(game).endTime && !battle(game).isSettled) settle(game);
    return;
  }
  // The end time tells battles apart: another one means that a new battle has begun. Scores,
  // claims and kills start afresh with the new object, and the cities must be freed separately
  // because their holders are kept on the map tiles.
  if (battle(game).endTime !== now.endTime) {
    game.state(Royal).battle = new RoyalBattle(now.endTime);
    for (const city of ROYAL_TOWNS) tileAt(game, city).camp = 0;
    // `delete` is true only if the area was still locked, so the areas are sent just when they
    // change.
    if (game.state(WorldMap).lockedAreas.delete(CAPITAL_AREA)) tellAreas(game);
    tellBattle(game);
  }
  // A new battle has a `nextRound` of 0, so its first round is fought in this same call.
  if (game.now() >= battle(game).nextRound) fightRound(game);
}

/**
 * A rival who defends the place. He is from the camp that holds it. If that is the player's own camp, or if no camp
 * holds the place, he is from any other camp.
 */
function enemyAt(game: Game, { camp }: Tile) {
  const isEnemy = (other: number) => (camp && camp !== ownCamp(game) ? other === camp : other !== ownCamp(game));
  const enemies = game.world.rivals.filter((rival) => isEnemy(rival.camp));
  // Rivals are listed from the strongest down, so this finds the strongest whose level is at most
  // half that of the player's main city: with level 20, the first of level 10 or less. If all are
  // above that, the last and weakest defends.
  return enemies.find(({ level }) => level <= game.player.mainCityLv.value / 2) ?? enemies[enemies.length - 1];
}

function arrive(game: Game, army: MapArmy, tile: Tile): void {
  const city = cityAt(tile);
  // The battle may have ended while the army was marching; then there is no fight.
  if (!city || !isRunning(game)) return;
  endTruce(game);
  const enemy = enemyAt(game, tile);
  const returned = rateOf(game, Rates.ROYAL_BATTLE_RETURN);
  // With a return rate of 0.3, the fight gets 0.7 and the report 3000 ten-thousandths.
  const outcome = fightWith(game, army, sideOfRival(game, enemy), 1 - returned);
  // `defendCampId` is the camp of the rival who fights, `royalBattleDefCampId` that of the city's
  // holder, and they differ if nobody holds it. Both must be read before a win changes `tile.camp`
  // below.
  const names = { targetName: city.name, defendCampId: enemy.camp, royalBattleDefCampId: tile.camp };
  const walls = { cityDefense: CITY_HP, maxCityDefense: CITY_HP, returnHpPercent: Math.round(10_000 * returned) };
  fileFight(game, tile, FightType.FIGHT_WARFARE_MAP_ROYAL, outcome, { ...names, ...walls });
  battle(game).joinTimes++;
  // Kills are the troops the defenders have lost: a fighter with 400 left of 1000 adds 600. They
  // count after a defeat too.
  battle(game).kills += sum(outcome.defenders.fighters, ({ troops, maxTroops }) => maxTroops - troops);
  score(game, ownCamp(game), outcome.isWin ? POINTS.win : POINTS.defeat);
  if (outcome.isWin) {
    tile.camp = ownCamp(game);
    battle(game).hasStormed ||= city.id === ROYAL_CITY;
  }
  reportDeed(game, 'royalFight', { of: city.id });
  tellBattle(game);
}

export default function royalBattle(game: Game): void {
  onArrival(game, [MapType.ROYAL_RES], {
    seconds: MARCH_SECONDS,
    check(tile) {
      const { id } = need(cityAt(tile));
      need(isRunning(game), TEXT_NOT_RUNNING);
      // Must precede the next test, because `holderOf` looks up a city by the camp's number and
      // would find none for camp 0.
      need(CAMPS.includes(ownCamp(game)), Refused.NOT_MET);
      // A player of camp 2 may always march on pass 2, but on the other passes and the royal city
      // only while his camp holds pass 2.
      need(id === ownCamp(game) || holderOf(game, ownCamp(game)) === ownCamp(game), TEXT_OWN_CITY_FIRST);
    },
    arrive: (army, tile) => arrive(game, army, tile),
  });

  game.onTick(() => keepTime(game));
  game.on(wire.C_ROYAL_LIST, () => {
    game.send(wire.M_ROYAL_LIST, {
      list: ROYAL_TOWNS.map((city) => ({ ...recordOf(game, city), campScores: scores(game) })),
    });
    tellTime(game);
  });
  game.on(wire.C_ROYAL_DATA, ({ id }) => {
    // Ids outside 1 to 4 find no city and are refused.
    const city = need(ROYAL_TOWNS[id - 1], Refused.GONE);
    game.send(wire.M_ROYAL_DATA, { ...recordOf(game, city), posX: city.x, posY: city.y });
  });
  game.onGm({ module: '战争', desc: '立即开启皇城战', cmd: 'royal battle', example: 'royal battle' }, () => {
    beginWarActivity(game, WarActivityId.ROYAL_BATTLE);
    // Sets up the battle and fights its first round at once instead of on the next tick.
    keepTime(game);
  });
}
