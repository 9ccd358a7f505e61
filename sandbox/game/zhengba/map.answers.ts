import { TroopsType } from '#city/camp/messages';
import { PetQueuePosCmdVo } from '#hero/pet/messages';
import { CONTEST_ARMIES, ContestCityState, DispatchResult, ZhengbaArmyOpType } from '#pvp/zhengba/data/constants';
import * as wire from '#pvp/zhengba/data/messages';
import { MapEmbattleCmdVo } from '#warmap/army/messages';
import { mostTroopsOf, troopsOf } from '../camp/soldiers';
import type { Game } from '../Game';
import { fieldTeam } from '../hero/teams';
import { need, Refused } from '../refusal';
import { onRivalAct } from '../rivals';
import { sum } from '../sum';
import { isOpen } from '../warmapArmy/Armies';
import { ArmyRefused } from '../warmapArmy/ArmyRefused';
import { musterOf } from '../warmapArmy/muster';
import {
  armiesIn,
  CONTEST_CITIES,
  type ContestArmy,
  type ContestCity,
  contestArmyRecord,
  contestCityOf,
  lineUpOfArmy,
  MapHooks,
  makeCity,
  mapOf,
  recordOfCity,
  showContestArmy,
} from './ContestMap';
import { hasTroops, isRoute, march, mayEnter, sendHome, tellMarches } from './marching';
import { musterRivals, sendRivalArmy } from './rivalArmies';
import { onSeasonStage, onSignUp, SeasonHooks, seasonOf, stageOf } from './season/season';

const { FREE, BATTLE } = ZhengbaArmyOpType;
/** So many rivals are on the roads when the player comes to the map. */
const TRAFFIC = 12;

const isQuiet = (city: ContestCity, army: ContestArmy) =>
  city.camp === army.camp && city.state === ContestCityState.PEACE;

export default function contestMap(game: Game): void {
  const map = () => mapOf(game);
  const hooks = game.rules(MapHooks);
  const isRunning = () => stageOf(game) === 'COMPETITION';
  const ownArmy = (number: number) => {
    need(isOpen(game, number), Refused.LEVEL);
    return need(map().own.find((army) => army.number === number));
  };
  const ownerIdOf = ({ owner }: ContestArmy) => owner?.id ?? game.player.id.toString();
  const muster = musterOf(game, {
    all: () => map().own,
    isHome: ({ state }) => state === FREE,
    tell: (army) => showContestArmy(game, army),
  });
  const enlist = () => {
    for (const army of map().own) {
      Object.assign(army, { camp: seasonOf(game).camp, afkTargetCity: 0 });
      sendHome(game, army);
    }
  };

  onSignUp(game, enlist);
  onSeasonStage(game, (stage) => {
    for (const follow of hooks.onReset) follow();
    for (const army of map().rivals) army.leg?.callOff();
    map().rivals = [];
    // The show is of the map as the competition has left it.
    if (stage !== 'SHOW') map().cities = CONTEST_CITIES.map(makeCity);
    enlist();
  });
  game.rules(SeasonHooks).leadingCamp = () => {
    const worthOf = (camp: number) => sum(map().cities, (city) => (city.camp === camp ? city.config.taxGold : 0));
    return [1, 2, 3].sort((a, b) => worthOf(b) - worthOf(a))[0];
  };
  game.onEnter(() => Object.assign(map(), { isShown: false, watched: [] }));
  game.onChange(muster.strikeOff);

  game.on(wire.C_ZHENGBA_ENTER_MAP, () => {
    map().isShown = false;
    if (isRunning() && !map().rivals.length) musterRivals(game);
    for (let on = map().rivals.filter(({ leg }) => leg).length; on < TRAFFIC; on++) sendRivalArmy(game, isQuiet);
    map().isShown = true;
    game.send(wire.M_ZHENGBA_CITY_LIST, { cityList: map().cities.map(recordOfCity) });
    game.send(wire.M_ZHENGBA_UNLOCK_DEPLOY_IDS, { ids: CONTEST_ARMIES.filter((number) => isOpen(game, number)) });
    game.send(wire.M_ZHENGBA_HP_AUTO_RECOVER, { state: Number(!map().isAutoFill) });
    game.send(wire.M_ZHENGBA_ARMY_LIST, { armyList: map().own.map((army) => contestArmyRecord(game, army)) });
    tellMarches(game, map().rivals);
    for (const follow of hooks.onShown) follow();
  });
  game.on(wire.C_ZHENGBA_LEAVE_MAP, () => Object.assign(map(), { isShown: false, watched: [] }));
  game.on(
    wire.C_ZHENGBA_REGISTER_WATCHTOWERS,
    ({ list }) => {
      map().watched = list.map(({ cityId }) => cityId);
      for (const follow of hooks.onWatch) follow();
    },
    { list: [new wire.ZhengbaWatchtowerInfoCmdVo()] },
  );

  const dispatch = ({ cityId, formationId, path }: wire.C_ZHENGBA_DISPATCH_ARMY): number => {
    const army = ownArmy(formationId);
    const city = need(contestCityOf(game, cityId));
    const route = army.leg ? path.slice(1) : path;
    if (!isRunning() || !army.camp || !hasTroops(game, army)) return DispatchResult.CANNOT_MARCH;
    if (army.state === BATTLE) return DispatchResult.BESIEGED;
    if (!mayEnter(game, army.camp, city)) return DispatchResult.CLOSED;
    if (path.length < 2 || path[path.length - 1] !== cityId || !isRoute(game, army, route))
      return DispatchResult.NO_ROUTE;
    march(game, army, route);
    return DispatchResult.ACCEPTED;
  };
  game.on(
    wire.C_ZHENGBA_DISPATCH_ARMY,
    (order) =>
      game.send(wire.M_ZHENGBA_DISPATCH_ARMY, {
        result: dispatch(order),
        cityId: order.cityId,
        formationId: order.formationId,
      }),
    { path: [0] },
  );

  const orderAway = (number: number, cityId: number) => {
    const army = ownArmy(number);
    need(!cityId || contestCityOf(game, cityId));
    army.afkTargetCity = cityId;
    showContestArmy(game, army);
  };
  game.on(wire.C_ZHENGBA_SET_AFK, ({ formationId, cityId }) => orderAway(formationId, cityId));
  game.onGm(
    { module: '争鼎', desc: '命部队留守城池', cmd: 'contest away 部队 城池', example: 'contest away 1 20104' },
    orderAway,
  );

  game.on(wire.C_ZHENGBA_HP_AUTO_RECOVER, ({ state }) => {
    map().isAutoFill = !state.value;
    game.send(wire.M_ZHENGBA_HP_AUTO_RECOVER, { state });
  });

  game.on(
    wire.C_ZHENGBA_ARMY_DEPLOY,
    (order) => {
      const army = ownArmy(order.embattleId.value);
      need(army.state === FREE, ArmyRefused.AWAY);
      muster.deploy(army, order);
      game.send(wire.M_ZHENGBA_ARMY_DEPLOY, { embattleId: order.embattleId });
    },
    { heroList: [new MapEmbattleCmdVo()], petPosList: [new PetQueuePosCmdVo()] },
  );

  game.on(wire.C_ZHENGBA_CAPITAL_ARMY_LIST, ({ cityId }) => {
    const armyList = armiesIn(game, cityId).map((army) => ({
      formationId: army.number,
      playerId: ownerIdOf(army),
      playerName: (army.owner ?? game.player).name,
      playerAvatar: army.owner ? army.owner.headPic || army.owner.sex : game.player.headPic || game.player.sex.value,
      playerCamp: army.camp,
      armyFight: fieldTeam(game, lineUpOfArmy(game, army)).fight,
    }));
    game.send(wire.M_ZHENGBA_CAPITAL_ARMY_LIST, { armyList });
  });
  game.on(wire.C_ZHENGBA_ARMY_DEPLOY_DETAIL, ({ playerId, formationId, cityId }) => {
    const isAsked = (army: ContestArmy) => ownerIdOf(army) === playerId.toString() && army.number === formationId;
    const army = need([...map().own, ...map().rivals].find(isAsked), Refused.GONE);
    const deployList = fieldTeam(game, lineUpOfArmy(game, army)).fighters.map(({ place, hero, fight }) => ({
      pos: place,
      heroId: hero.id,
      heroLv: hero.level,
      quality: hero.quality,
      star: hero.star,
      fight,
      hp: troopsOf(game, hero, TroopsType.CONTEST),
      maxHp: mostTroopsOf(game, hero),
    }));
    game.send(wire.M_ZHENGBA_ARMY_DEPLOY_DETAIL, { playerId, embattleId: formationId, cityId, deployList });
  });

  onRivalAct(game, 'contestMarch', 2, () => map().isShown && sendRivalArmy(game, isQuiet));
  onRivalAct(
    game,
    'contestAttack',
    25,
    () => map().isShown && sendRivalArmy(game, (city, army) => city.camp !== army.camp),
  );
}
