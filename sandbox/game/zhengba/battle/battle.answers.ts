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
const TEXT_NO_TROOPS = 1020043;
const TEXT_THERE_ALREADY = 1020045;
const TEXT_CLOSED = 1020120;
const TEXT_NO_ARMY_HERE = 1020142;
const TEXT_INSPIRED_ALREADY = 1020143;
const TEXT_NO_BATTLE = 1020145;
const TEXT_FIGHTING = 7625001;
const TEXT_NO_DUELS_HERE = 7628001;
const TEXT_NO_ROUTE = 7628005;
const TEXT_NO_FOE = 7628006;
const TEXT_CALL_OVER = 7628007;

export default function contestBattles(game: Game): void {
  const map = () => mapOf(game);
  const battles = () => battlesOf(game);
  const hooks = game.rules(MapHooks);
  const fighting = () => map().cities.filter(({ state }) => state === ContestCityState.BATTLE);
  const tellFree = () => game.send(wire.M_ZHENGBA_BATTLE_CITY_PANEL, battles().free);
  const pay = (item: number, amount: number, free?: keyof typeof FREE_TIMES) => {
    if (free && battles().free[free] > 0) battles().free[free]--;
    else charge(game, [{ tid: parameter(item), count: parameter(amount) }]);
    tellFree();
  };
  const ownArmy = (number: number) => {
    need(stageOf(game) === 'COMPETITION' && seasonOf(game).isSignUp, Refused.NOT_MET);
    return need(map().own.find((army) => army.number === number && army.heroIds.some(Boolean)));
  };
  const standing = (number: number): [ContestArmy, ContestCity] => {
    const army = ownArmy(number);
    return [army, need(!army.leg && contestCityOf(game, army.cityId), TEXT_NO_ARMY_HERE)];
  };
  const duel = (city: ContestCity, one: ContestArmy, other: ContestArmy) => {
    const [attacker, defender] = one.camp === city.camp ? [other, one] : [one, other];
    beginFight(game, city, attacker, defender, true);
    tellPanel(game, city);
  };

  hooks.onArrival.push((army, city) => arrive(game, army, city));
  hooks.onDeparture.push((army, city) => depart(game, army, city));
  hooks.onWatch.push(() => tellCounts(game, fighting()));
  hooks.onShown.push(() => {
    tellFree();
    tellCalls(game, battles().calls);
  });
  hooks.onReset.push(() => {
    for (const { fights } of battles().fronts.values()) for (const { callOff } of fights) callOff();
    for (const city of fighting()) {
      city.state = ContestCityState.PEACE;
      showContestCity(game, city);
    }
    battles().fronts.clear();
    battles().troops.clear();
    endCalls(game, () => true);
  });
  game.onNewDay(() => {
    battles().free = { ...FREE_TIMES };
    if (map().isShown) tellFree();
  });

  game.on(wire.C_ZHENGBA_BATTLE_CITY_REPORT, ({ cityId }) => {
    const fight = frontOf(game, cityId).fights.find(({ isDuel }) => !isDuel);
    if (fight) game.send(wire.M_ZHENGBA_BATTLE_CITY_REPORT, { report: fight.report });
  });
  game.on(wire.C_ZHENGBA_BATTLE_CITY_PANEL, ({ cityId }) => {
    const city = need(contestCityOf(game, cityId));
    battles().panelCityId = cityId;
    tellFree();
    tellPanel(game, city);
  });
  game.on(wire.C_ZHENGBA_BATTLE_CITY_BATTLE_LOG_LIST, ({ cityId }) =>
    game.send(wire.M_ZHENGBA_BATTLE_CITY_BATTLE_LOG_LIST, { cityId, logList: frontOf(game, cityId).battleLog }),
  );
  game.on(wire.C_ZHENGBA_BATTLE_CITY_BATTLE_PLAYBACK, ({ cityId, playbackId }) => {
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
  });

  game.on(wire.C_ZHENGBA_BATTLE_CITY_PK, ({ formationId }) => {
    const [army, city] = standing(formationId);
    need(city.state === ContestCityState.BATTLE, TEXT_NO_BATTLE);
    need(city.config.solo, TEXT_NO_DUELS_HERE);
    need(isWaiting(army), TEXT_FIGHTING);
    const foe = need(queuesOf(game, city)[army.camp === city.camp ? 0 : 1].find(isWaiting), TEXT_NO_FOE);
    pay(ContestParam.PK_ITEM, ContestParam.PK_PRICE, 'pkTimes');
    duel(city, army, foe);
    game.send(wire.M_ZHENGBA_BATTLE_CITY_PK, { cityId: city.cityId });
  });
  game.on(wire.C_ZHENGBA_INSPIRE, ({ formationId }) => {
    const [army, city] = standing(formationId);
    need(city.state === ContestCityState.BATTLE, TEXT_NO_BATTLE);
    need(!city.inspireNum, TEXT_INSPIRED_ALREADY);
    pay(ContestParam.INSPIRE_ITEM, ContestParam.INSPIRE_PRICE);
    Object.assign(city, { inspireNum: 1, inspireCamp: army.camp, inspirePlayerName: game.player.name });
    showContestCity(game, city);
    game.send(wire.M_ZHENGBA_INSPIRE, { cityId: city.cityId });
  });
  game.on(wire.C_ZHENGBA_BATTLE_CITY_CALL_UP, ({ formationId }) => {
    const [army] = standing(formationId);
    need(
      battles().calls.every(({ caller }) => caller.owner),
      Refused.BUSY,
    );
    pay(ContestParam.CALL_ITEM, ContestParam.CALL_PRICE, 'callTimes');
    makeCall(game, army);
  });
  game.on(wire.C_ZHENGBA_BATTLE_CITY_CALL_UP_JOIN, ({ formationId, callId }) => {
    const army = ownArmy(formationId);
    const call = need(
      battles().calls.find(({ id }) => id === callId.value),
      TEXT_CALL_OVER,
    );
    const route = routeOf(game, army, call.cityId);
    need(STATES[army.state]?.nextIds.includes(OP_ANSWER_CALL), TEXT_CANNOT_MARCH);
    need(army.cityId !== call.cityId, TEXT_THERE_ALREADY);
    need(hasTroops(game, army), TEXT_NO_TROOPS);
    need(mayEnter(game, army.camp, contestCityOf(game, call.cityId)!), TEXT_CLOSED);
    need(route.length, TEXT_NO_ROUTE);
    answerContestCall(game, call, army, route);
    game.send(wire.M_ZHENGBA_BATTLE_CITY_CALL_UP_JOIN, { formationId, cityId: call.cityId });
  });

  const letAllyCall = () => {
    const isCalled = ({ cityId }: ContestCity) => battles().calls.some((call) => call.cityId === cityId);
    const queued = fighting().flatMap((city) => (isCalled(city) ? [] : frontOf(game, city.cityId).queue));
    const ally = queued.find(({ owner, camp }) => owner?.fight && camp === seasonOf(game).camp);
    if (ally) makeCall(game, ally);
  };
  onRivalAct(game, 'contestCall', 30, letAllyCall);
  onRivalAct(game, 'contestDuel', 12, () => {
    for (const city of fighting()) {
      const [one, other] = queuesOf(game, city).map((queue) => queue.find((army) => army.owner && isWaiting(army)));
      if (one && other) duel(city, one, other);
    }
  });

  /** Armies are there at once, as if they had marched. */
  const stageBattle = (city: ContestCity, own: readonly ContestArmy[]) => {
    if (!map().rivals.length) musterRivals(game);
    const three = (camp: number) =>
      idleRivals(game)
        .filter((army) => army.camp === camp)
        .slice(0, 3);
    const [first, ...allies] = three(seasonOf(game).camp);
    for (const army of [...three(city.camp), first, ...own, ...allies].filter(Boolean)) {
      army.leg?.callOff();
      const state = army.camp === city.camp ? ZhengbaArmyOpType.DEFEND : ZhengbaArmyOpType.ATTACK;
      Object.assign(army, { cityId: city.cityId, leg: null, path: [], state });
      showContestArmy(game, army);
      arrive(game, army, city);
    }
  };
  const peacefulTown = (suits: (city: ContestCity) => boolean) =>
    need(
      map().cities.find(
        (city) =>
          city.config.type === ZhengbaCityType.Town &&
          city.state === ContestCityState.PEACE &&
          city.camp !== ownArmy(1).camp &&
          suits(city),
      ),
    );
  game.onGm(
    { module: '争鼎', desc: '率都城内的部队与盟友围攻一座敌城', cmd: 'contest battle', example: 'contest battle' },
    () =>
      stageBattle(
        peacefulTown(({ camp }) => camp !== ZhengbaCampType.QUN),
        map().own.filter(({ state, heroIds }) => state === ZhengbaArmyOpType.FREE && heroIds.some(Boolean)),
      ),
  );
  game.onGm({ module: '争鼎', desc: '让盟友攻城并发出召集令', cmd: 'contest call', example: 'contest call' }, () => {
    stageBattle(
      peacefulTown(({ cityId }) => routeOf(game, ownArmy(1), cityId).length > 1),
      [],
    );
    letAllyCall();
  });
}
