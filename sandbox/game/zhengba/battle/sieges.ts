// The queues at a city, from the first attacker's arrival to the peace.
import { Int64 } from '#core/wire/Int64';
import * as wire from '#pvp/zhengba/data/battleMessages';
import { ContestCityState, ZhengbaArmyOpType, ZhengbaCityBattleLogType } from '#pvp/zhengba/data/constants';
import type { Game } from '../../Game';
import {
  armiesIn,
  type ContestArmy,
  type ContestCity,
  makeArmy,
  mapOf,
  showContestArmy,
  showContestCity,
} from '../ContestMap';
import { sendHome } from '../marching';
import { battlesOf, type Fight, frontOf, ownerOf } from './Battles';
import { Bout, FIGHT_SECONDS, logLine } from './fights';

const { ATTACK, DEFEND, BATTLE } = ZhengbaArmyOpType;
/**
 * A garrison's level grows with its size: a city with a `monsterNum` of 5 gets five armies of
 * level 18 + 4 * 5 = 38.
 */
const GARRISON = { headPic: 9001, level: 18, levelAnArmy: 4 };

/** A garrison has its city's id, and 0 as its server. */
const garrisonIdOf = ({ cityId }: ContestCity) => new Int64(cityId, 0).toString();
/**
 * The player's own armies have no `owner`, so they never match.
 */
const isGarrison = (army: ContestArmy, city: ContestCity) => army.owner?.id === garrisonIdOf(city);
const isWatched = (game: Game, { cityId }: ContestCity) => mapOf(game).watched.includes(cityId);

/** The attackers and the defenders of a city. Without a battle, they are the armies that stand there. */
export function queuesOf(game: Game, city: ContestCity): [attackers: ContestArmy[], defenders: ContestArmy[]] {
  // In a battle the order of the stored queue counts, and `filter` keeps it. The sides are split
  // by the city's present camp, so a capture swaps them without touching the queue.
  const all = city.state === ContestCityState.BATTLE ? frontOf(game, city.cityId).queue : armiesIn(game, city.cityId);
  return [all.filter(({ camp }) => camp !== city.camp), all.filter(({ camp }) => camp === city.camp)];
}

export const isWaiting = ({ state }: ContestArmy): boolean => state !== BATTLE;

/**
 * The first foreign army at a peaceful city starts the battle. Later ones, of whichever side, go
 * to the end of the queue. At peace, an army of the city's own camp is not queued.
 */
export function arrive(game: Game, army: ContestArmy, city: ContestCity): void {
  const front = frontOf(game, city.cityId);
  if (city.state === ContestCityState.PEACE && army.camp !== city.camp) {
    // The garrison is put on the map before the queue is read from it. With a `monsterNum` of 0
    // and no army of the city's camp there, the queue has no defender, and `advance` captures the
    // city and makes peace within this same call.
    mapOf(game).rivals.push(...garrisonOf(city));
    front.queue = armiesIn(game, city.cityId);
    city.state = ContestCityState.BATTLE;
    showContestCity(game, city);
  }
  // A marching army has its new `cityId` before it gets here, so `armiesIn` may have queued it
  // just above. It must not stand in the queue twice.
  if (city.state === ContestCityState.BATTLE && !front.queue.includes(army)) front.queue.push(army);
  advance(game, city);
}

/**
 * Takes the army out first, so that `advance` judges the siege without it: the loss of the last
 * defender leads to a capture, that of the last attacker to peace.
 */
export function depart(game: Game, army: ContestArmy, city: ContestCity): void {
  const front = frontOf(game, city.cityId);
  front.queue = front.queue.filter((other) => other !== army);
  battlesOf(game).troops.delete(army);
  advance(game, city);
}

export function beginFight(
  game: Game,
  city: ContestCity,
  attacker: ContestArmy,
  defender: ContestArmy,
  isDuel: boolean,
): void {
  const front = frontOf(game, city.cityId);
  const bout = new Bout(game, city, attacker, defender, isDuel);
  // `depart` has to come last, because it calls `advance`, which may begin the next fight. By then
  // this fight must be off the list and the winner out of `BATTLE`, or nobody would be matched.
  // The winner keeps its place in the queue, ahead of those who came after it.
  const end = () => {
    front.fights = front.fights.filter((other) => other !== fight);
    bout.settle();
    setState(game, bout.winner, bout.winner.camp === city.camp ? DEFEND : ATTACK);
    if (isGarrison(bout.loser, city)) mapOf(game).rivals = mapOf(game).rivals.filter((army) => army !== bout.loser);
    else sendHome(game, bout.loser);
    depart(game, bout.loser, city);
  };
  const fight: Fight = { isDuel, report: bout.report(), callOff: game.at(game.now() + FIGHT_SECONDS, end) };
  front.fights.push(fight);
  for (const army of [attacker, defender]) setState(game, army, BATTLE);
  if (isWatched(game, city)) game.send(wire.M_ZHENGBA_BATTLE_CITY_REPORT, { report: fight.report });
}

export function tellCounts(game: Game, cities: readonly ContestCity[]): void {
  const counter = cities
    .filter((city) => isWatched(game, city))
    .map(({ cityId }) => {
      const [wei, shu, wu, qun] = [1, 2, 3, 4].map(
        (camp) => frontOf(game, cityId).queue.filter((army) => army.camp === camp).length,
      );
      return { city_id: cityId, wei, shu, wu, qun };
    });
  if (counter.length) game.send(wire.M_ZHENGBA_BATTLE_CITY_COUNTER, { counter });
}

export function tellPanel(game: Game, city: ContestCity): void {
  const { cityId } = city;
  if (battlesOf(game).panelCityId !== cityId || !mapOf(game).isShown) return;
  // `armyType` is the index in the pair: 0 for attackers, 1 for defenders.
  const [attacker, defender] = queuesOf(game, city).map((queue, armyType) =>
    queue.map((army) => {
      const { id: playerId, name: playerName } = ownerOf(game, army);
      return {
        playerId,
        playerName,
        armyType,
        formationId: army.number,
        playerCamp: army.camp,
        armyStatus: army.state,
      };
    }),
  );
  game.send(wire.M_ZHENGBA_BATTLE_CITY_ARMY_LIST, { cityId, attacker, defender });
  game.send(wire.M_ZHENGBA_BATTLE_CITY_LOG_LIST, { logList: frontOf(game, cityId).warLog });
}

/**
 * Brings a siege up to date after an arrival or a departure. One call can capture the city, then
 * make peace or start a fight.
 */
function advance(game: Game, city: ContestCity): void {
  const { fights, queue } = frontOf(game, city.cityId);
  if (city.state === ContestCityState.BATTLE) {
    // An empty queue has no one to take the city and goes straight on to peace.
    if (queue.length && !queuesOf(game, city)[1].length) capture(game, city, queue[0]);
    const [attackers, defenders] = queuesOf(game, city);
    const [attacker, defender] = [attackers.find(isWaiting), defenders.find(isWaiting)];
    // Duels don't hold up the queue, but there is just one ordinary fight at a time, between the
    // first waiting army of each side.
    if (!attackers.length) makePeace(game, city);
    else if (attacker && defender && fights.every(({ isDuel }) => isDuel))
      beginFight(game, city, attacker, defender, false);
    tellCounts(game, [city]);
  }
  tellPanel(game, city);
}

/** Attackers of a third camp fight on, now against the city's new owners. */
function capture(game: Game, city: ContestCity, first: ContestArmy): void {
  // The camp changes first, since `queuesOf` compares with it: the captor's whole camp now counts
  // as defenders.
  city.camp = first.camp;
  for (const army of queuesOf(game, city)[1]) setState(game, army, DEFEND);
  logLine(game, city, ZhengbaCityBattleLogType.CAPTURE, first);
  showContestCity(game, city);
}

function makePeace(game: Game, city: ContestCity): void {
  // `splice(0)` empties the queue in place and hands over its armies, whose troops in battle are
  // then forgotten.
  for (const army of frontOf(game, city.cityId).queue.splice(0)) battlesOf(game).troops.delete(army);
  mapOf(game).rivals = mapOf(game).rivals.filter((army) => !isGarrison(army, city));
  Object.assign(city, { state: ContestCityState.PEACE, inspireNum: 0, inspireCamp: 0, inspirePlayerName: '' });
  showContestCity(game, city);
}

function garrisonOf(city: ContestCity): ContestArmy[] {
  const { name, monsterNum } = city.config;
  const level = GARRISON.level + GARRISON.levelAnArmy * monsterNum;
  const owner = {
    id: garrisonIdOf(city),
    name: `${name}守军`,
    headPic: GARRISON.headPic,
    level,
    sex: 1,
    camp: 0,
    vipLevel: 0,
    fight: 0,
  };
  return Array.from({ length: monsterNum }, (_, at) => ({
    ...makeArmy(owner, at + 1, city.camp, city.cityId),
    state: DEFEND,
  }));
}

function setState(game: Game, army: ContestArmy, state: number): void {
  army.state = state;
  showContestArmy(game, army);
}
