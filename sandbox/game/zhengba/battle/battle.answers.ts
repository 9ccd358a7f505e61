/*
 * Ties the contest's battles to the map, the client's commands, the change of day and the acts of
 * rivals. The map reports arrivals and departures through MapHooks, which pass them on to the
 * sieges. Commands that cost something are checked first, then paid for, then carried out. What
 * they share is the state of the cities, the front of each city with its queue and fights, and the
 * list of open calls. Two GM commands stage a battle through the same arrivals as a real march.
 */
import { rowsOf } from '#content/tables';
import * as wire from '#pvp/zhengba/data/battleMessages';
import {
  ContestCityState,
  ContestParam,
  OP_ANSWER_CALL,
  ZhengbaArmyOpType,
  ZhengbaCampType,
  ZhengbaCityType,
} from '#pvp/zhengba/data/constants';
import {
  TEXT_ARMIES_FIGHTING,
  TEXT_INSPIRED_ALREADY,
  TEXT_NO_ARMY_HERE,
  TEXT_NO_BATTLE,
  TEXT_NO_DUELS_HERE,
  TEXT_NO_TROOPS,
  TEXT_THERE_ALREADY,
} from '#pvp/zhengba/texts';
import { charge } from '../../bag/items';
import { replayOf } from '../../battle/replays';
import type { Game } from '../../Game';
import { parameter } from '../../parameter';
import { need, Refused } from '../../refusal';
import { onRivalAct } from '../../rivals';
import {
  type ContestArmy,
  type ContestCity,
  contestCityOf,
  MapHooks,
  mapOf,
  showContestArmy,
  showContestCity,
} from '../ContestMap';
import { hasTroops, mayEnter, routeOf } from '../marching';
import { idleRivals, musterRivals } from '../rivalArmies';
import { seasonOf, stageOf } from '../season/season';
import { battlesOf, FREE_TIMES, frontOf } from './Battles';
import { answerContestCall, endCalls, makeCall, tellCalls } from './calls';
import { arrive, beginFight, depart, isWaiting, queuesOf, tellCounts, tellPanel } from './sieges';

const STATES = rowsOf<{ nextIds: number[] }>('zhengbaArmyState');
const TEXT_CANNOT_MARCH = 1020022;
const TEXT_CLOSED = 1020120;
const TEXT_NO_ROUTE = 7628005;
const TEXT_NO_FOE = 7628006;
const TEXT_CALL_OVER = 7628007;

const fighting = (game: Game) => mapOf(game).cities.filter(({ state }) => state === ContestCityState.BATTLE);
const tellFree = (game: Game) => game.send(wire.M_ZHENGBA_BATTLE_CITY_PANEL, battlesOf(game).free);

/**
 * Uses up a free turn if `free` names a counter above 0, and charges the item otherwise. Callers
 * make their checks first, because a refusal after this would come when the price is already paid.
 */
function pay(game: Game, item: number, amount: number, free?: keyof typeof FREE_TIMES): void {
  if (free && battlesOf(game).free[free] > 0) battlesOf(game).free[free]--;
  else charge(game, [{ tid: parameter(item), count: parameter(amount) }]);
  tellFree(game);
}

/**
 * Refuses unless the competition is on and the player has signed up. An army whose places are all
 * empty counts as missing.
 */
function ownArmy(game: Game, number: number) {
  need(stageOf(game) === 'COMPETITION' && seasonOf(game).isSignUp, Refused.NOT_MET);
  return need(mapOf(game).own.find((army) => army.number === number && army.heroIds.some(Boolean)));
}

/**
 * An army on the march still bears the id of the city it left, so its leg is tested before the
 * city is looked up.
 */
function standing(game: Game, number: number): [ContestArmy, ContestCity] {
  const army = ownArmy(game, number);
  return [army, need(!army.leg && contestCityOf(game, army.cityId), TEXT_NO_ARMY_HERE)];
}

/**
 * The army of the city's own camp defends, whichever of the two is named first. The two must come
 * from opposite sides.
 */
function duel(game: Game, city: ContestCity, one: ContestArmy, other: ContestArmy): void {
  const [attacker, defender] = one.camp === city.camp ? [other, one] : [one, other];
  beginFight(game, city, attacker, defender, true);
  tellPanel(game, city);
}

function answerBattleCityPanel(game: Game, { cityId }: wire.C_ZHENGBA_BATTLE_CITY_PANEL): void {
  const city = need(contestCityOf(game, cityId));
  battlesOf(game).panelCityId = cityId;
  tellFree(game);
  tellPanel(game, city);
}

function answerBattleCityBattlePlayback(
  game: Game,
  { cityId, playbackId }: wire.C_ZHENGBA_BATTLE_CITY_BATTLE_PLAYBACK,
): void {
  // The log keeps a limited number of fights, so the playback of an older one is refused as gone.
  const log = need(
    frontOf(game, cityId).battleLog.find((each) => each.playbackId === playbackId),
    Refused.GONE,
  );
  const playbackList = replayOf(game, playbackId).fightList;
  game.send(wire.M_ZHENGBA_BATTLE_CITY_BATTLE_PLAYBACK, {
    cityId,
    playbackId,
    success: 1,
    playbackList,
    battleLogInfo: [log],
  });
}

function answerBattleCityPk(game: Game, { formationId }: wire.C_ZHENGBA_BATTLE_CITY_PK): void {
  const [army, city] = standing(game, formationId);
  need(city.state === ContestCityState.BATTLE, TEXT_NO_BATTLE);
  need(city.config.solo, TEXT_NO_DUELS_HERE);
  need(isWaiting(army), TEXT_ARMIES_FIGHTING);
  // Queue 0 holds the attackers and queue 1 the defenders, so a defender looks in 0 and an
  // attacker in 1. Having no waiting foe is refused before the payment.
  const foe = need(queuesOf(game, city)[army.camp === city.camp ? 0 : 1].find(isWaiting), TEXT_NO_FOE);
  pay(game, ContestParam.PK_ITEM, ContestParam.PK_PRICE, 'pkTimes');
  duel(game, city, army, foe);
  game.send(wire.M_ZHENGBA_BATTLE_CITY_PK, { cityId: city.cityId });
}

function answerInspire(game: Game, { formationId }: wire.C_ZHENGBA_INSPIRE): void {
  const [army, city] = standing(game, formationId);
  need(city.state === ContestCityState.BATTLE, TEXT_NO_BATTLE);
  // One inspiration blocks both camps, not just the one that bought it.
  need(!city.inspireNum, TEXT_INSPIRED_ALREADY);
  pay(game, ContestParam.INSPIRE_ITEM, ContestParam.INSPIRE_PRICE);
  Object.assign(city, { inspireNum: 1, inspireCamp: army.camp, inspirePlayerName: game.player.name });
  showContestCity(game, city);
  game.send(wire.M_ZHENGBA_INSPIRE, { cityId: city.cityId });
}

function answerBattleCityCallUp(game: Game, { formationId }: wire.C_ZHENGBA_BATTLE_CITY_CALL_UP): void {
  const [army] = standing(game, formationId);
  // The player may have one call open at a time; calls of rivals have an owner and don't count.
  need(
    battlesOf(game).calls.every(({ caller }) => caller.owner),
    Refused.BUSY,
  );
  pay(game, ContestParam.CALL_ITEM, ContestParam.CALL_PRICE, 'callTimes');
  makeCall(game, army);
}

function answerBattleCityCallUpJoin(
  game: Game,
  { formationId, callId }: wire.C_ZHENGBA_BATTLE_CITY_CALL_UP_JOIN,
): void {
  const army = ownArmy(game, formationId);
  const call = need(
    battlesOf(game).calls.find(({ id }) => id === callId.value),
    TEXT_CALL_OVER,
  );
  const route = routeOf(game, army, call.cityId);
  // A state that has no row in the table can't answer a call either.
  need(STATES[army.state]?.nextIds.includes(OP_ANSWER_CALL), TEXT_CANNOT_MARCH);
  need(army.cityId !== call.cityId, TEXT_THERE_ALREADY);
  need(hasTroops(game, army), TEXT_NO_TROOPS);
  need(mayEnter(game, army.camp, contestCityOf(game, call.cityId)!), TEXT_CLOSED);
  need(route.length, TEXT_NO_ROUTE);
  answerContestCall(game, call, army, route);
  game.send(wire.M_ZHENGBA_BATTLE_CITY_CALL_UP_JOIN, { formationId, cityId: call.cityId });
}

/**
 * Takes the first suitable ally queued in a city without an open call. The player's armies have no
 * owner and are passed over, so no call is made in his name.
 */
function letAllyCall(game: Game): void {
  const isCalled = ({ cityId }: ContestCity) => battlesOf(game).calls.some((call) => call.cityId === cityId);
  const queued = fighting(game).flatMap((city) => (isCalled(city) ? [] : frontOf(game, city.cityId).queue));
  const ally = queued.find(({ owner, camp }) => owner?.fight && camp === seasonOf(game).camp);
  if (ally) makeCall(game, ally);
}

/** Starts a battle at a city. The armies are there at once, as if they had marched. */
function stageBattle(game: Game, city: ContestCity, own: readonly ContestArmy[]): void {
  if (!mapOf(game).rivals.length) musterRivals(game);
  const three = (camp: number) =>
    idleRivals(game)
      .filter((army) => army.camp === camp)
      .slice(0, 3);
  const [first, ...allies] = three(seasonOf(game).camp);
  // The order fixes the places in the queue: defenders, one ally, the player's armies, the other
  // allies. With three idle armies a side and two of the player's that makes 3 + 1 + 2 + 2. If no
  // ally is idle, `first` is undefined and is filtered out.
  for (const army of [...three(city.camp), first, ...own, ...allies].filter(Boolean)) {
    // Without this the old march could still end and move the army after it has been placed here.
    army.leg?.callOff();
    const state = army.camp === city.camp ? ZhengbaArmyOpType.DEFEND : ZhengbaArmyOpType.ATTACK;
    Object.assign(army, { cityId: city.cityId, leg: null, path: [], state });
    showContestArmy(game, army);
    arrive(game, army, city);
  }
}

/**
 * Refuses if no town fits, and through ownArmy also when the competition is off or army 1 has no
 * heroes.
 */
const peacefulTown = (game: Game, suits: (city: ContestCity) => boolean) =>
  need(
    mapOf(game).cities.find(
      (city) =>
        city.config.type === ZhengbaCityType.Town &&
        city.state === ContestCityState.PEACE &&
        city.camp !== ownArmy(game, 1).camp &&
        suits(city),
    ),
  );

/**
 * The player's armies stay out of the battle, which leaves them free to answer. The route must
 * have more than one entry, the same bound that sendAlly uses.
 */
function contestCall(game: Game): void {
  stageBattle(
    game,
    peacefulTown(game, ({ cityId }) => routeOf(game, ownArmy(game, 1), cityId).length > 1),
    [],
  );
  letAllyCall(game);
}

export default function contestBattles(game: Game): void {
  const hooks = game.rules(MapHooks);

  hooks.onArrival.push((army, city) => arrive(game, army, city));
  hooks.onDeparture.push((army, city) => depart(game, army, city));
  hooks.onWatch.push(() => tellCounts(game, fighting(game)));
  hooks.onShown.push(() => {
    tellFree(game);
    tellCalls(game, battlesOf(game).calls);
  });
  // The fights are called off before the fronts are cleared, since the fronts hold the handles for
  // that. Otherwise a fight could still end after the armies have been put back.
  hooks.onReset.push(() => {
    for (const { fights } of battlesOf(game).fronts.values()) for (const { callOff } of fights) callOff();
    for (const city of fighting(game)) {
      city.state = ContestCityState.PEACE;
      showContestCity(game, city);
    }
    battlesOf(game).fronts.clear();
    battlesOf(game).troops.clear();
    endCalls(game, () => true);
  });
  game.onNewDay(() => {
    // A copy, because pay counts this object down and FREE_TIMES has to keep its values.
    battlesOf(game).free = { ...FREE_TIMES };
    if (mapOf(game).isShown) tellFree(game);
  });

  game.on(wire.C_ZHENGBA_BATTLE_CITY_REPORT, ({ cityId }) => {
    // Duels are passed over; without a main fight the client gets no answer.
    const fight = frontOf(game, cityId).fights.find(({ isDuel }) => !isDuel);
    if (fight) game.send(wire.M_ZHENGBA_BATTLE_CITY_REPORT, { report: fight.report });
  });
  game.on(wire.C_ZHENGBA_BATTLE_CITY_PANEL, (command) => answerBattleCityPanel(game, command));
  game.on(wire.C_ZHENGBA_BATTLE_CITY_BATTLE_LOG_LIST, ({ cityId }) =>
    game.send(wire.M_ZHENGBA_BATTLE_CITY_BATTLE_LOG_LIST, { cityId, logList: frontOf(game, cityId).battleLog }),
  );
  game.on(wire.C_ZHENGBA_BATTLE_CITY_BATTLE_PLAYBACK, (command) => answerBattleCityBattlePlayback(game, command));
  game.on(wire.C_ZHENGBA_BATTLE_CITY_PK, (command) => answerBattleCityPk(game, command));
  game.on(wire.C_ZHENGBA_INSPIRE, (command) => answerInspire(game, command));
  game.on(wire.C_ZHENGBA_BATTLE_CITY_CALL_UP, (command) => answerBattleCityCallUp(game, command));
  game.on(wire.C_ZHENGBA_BATTLE_CITY_CALL_UP_JOIN, (command) => answerBattleCityCallUpJoin(game, command));
  onRivalAct(game, 'contestCall', 30, () => letAllyCall(game));
  onRivalAct(game, 'contestDuel', 12, () => {
    for (const city of fighting(game)) {
      // Armies without an owner are the player's, and they aren't drawn into a duel this way.
      const [one, other] = queuesOf(game, city).map((queue) => queue.find((army) => army.owner && isWaiting(army)));
      if (one && other) duel(game, city, one, other);
    }
  });
  game.onGm(
    { module: '争鼎', desc: '率都城内的部队与盟友围攻一座敌城', cmd: 'contest battle', example: 'contest battle' },
    () =>
      stageBattle(
        game,
        peacefulTown(game, ({ camp }) => camp !== ZhengbaCampType.QUN),
        mapOf(game).own.filter(({ state, heroIds }) => state === ZhengbaArmyOpType.FREE && heroIds.some(Boolean)),
      ),
  );
  game.onGm({ module: '争鼎', desc: '让盟友攻城并发出召集令', cmd: 'contest call', example: 'contest call' }, () =>
    contestCall(game),
  );
}
