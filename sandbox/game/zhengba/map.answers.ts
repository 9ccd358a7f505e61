import { TroopsType } from '#city/camp/messages';
import { PetQueuePosCmdVo } from '#hero/pet/messages';
import { CityState, CONTEST_ARMIES, DispatchResult, ZhengbaArmyOpType } from '#pvp/zhengba/data/constants';
import * as wire from '#pvp/zhengba/data/messages';
import { ARMY_PLACES } from '#warmap/army/armyRules';
import { MapEmbattleCmdVo } from '#warmap/army/messages';
import { mostTroopsOf, troopsOf } from '../camp/soldiers';
import type { Game } from '../Game';
import { Heroes } from '../heroes/Heroes';
import { fieldTeam, isPlaceOpen } from '../heroes/teams';
import { isOpen } from '../marches/Armies';
import { ArmyRefused } from '../marches/ArmyRefused';
import { need, Refused } from '../refusal';
import { onRivalAct } from '../rivals';
import { onSeasonStage, onSignUp, SeasonHooks, seasonOf, stageOf } from '../zhengbaSeason/season';
import {
  armiesIn,
  CITIES,
  type ContestArmy,
  type ContestCity,
  cityOf,
  lineUpOfArmy,
  MapHooks,
  makeCity,
  mapOf,
  recordOfArmy,
  recordOfCity,
  tellArmy,
} from './ContestMap';
import { hasTroops, isRoute, march, mayEnter, sendHome, tellMarches } from './marching';
import { musterRivals, sendRival } from './rivalArmies';

const { FREE, BATTLE } = ZhengbaArmyOpType;
const TEXT_PET_TAKEN = 14345;
const TEXT_WEAPON_TAKEN = 1000143;
/** So many rivals are on the roads when the player comes to the map. */
const TRAFFIC = 12;

const isQuiet = (city: ContestCity, army: ContestArmy) => city.camp === army.camp && city.state === CityState.PEACE;

export default function contestMap(game: Game): void {
  const map = () => mapOf(game);
  const hooks = game.rules(MapHooks);
  const isRunning = () => stageOf(game) === 'COMPETITION';
  const ownArmy = (number: number) => {
    need(isOpen(game, number), Refused.LEVEL);
    return need(map().own.find((army) => army.number === number));
  };
  const ownerIdOf = ({ owner }: ContestArmy) => owner?.id ?? game.player.id.toString();
  const dismiss = (army: ContestArmy, leaves: (heroId: number) => boolean) => {
    if (!army.heroIds.some((id) => id && leaves(id))) return;
    army.heroIds = army.heroIds.map((id) => (leaves(id) ? 0 : id));
    tellArmy(game, army);
  };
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
    if (stage !== 'SHOW') map().cities = CITIES.map(makeCity);
    enlist();
  });
  game.rules(SeasonHooks).leadingCamp = () => {
    const worthOf = (camp: number) =>
      map().cities.reduce((sum, city) => sum + (city.camp === camp ? city.config.taxGold : 0), 0);
    return [1, 2, 3].sort((a, b) => worthOf(b) - worthOf(a))[0];
  };
  game.onEnter(() => Object.assign(map(), { isShown: false, watched: [] }));
  game.onChange(() => {
    for (const army of map().own) dismiss(army, (id) => !game.state(Heroes).owned.has(id));
  });

  game.on(wire.C_ZHENGBA_ENTER_MAP, () => {
    map().isShown = false;
    if (isRunning() && !map().rivals.length) musterRivals(game);
    for (let on = map().rivals.filter(({ leg }) => leg).length; on < TRAFFIC; on++) sendRival(game, isQuiet);
    map().isShown = true;
    game.send(wire.M_ZHENGBA_CITY_LIST, { cityList: map().cities.map(recordOfCity) });
    game.send(wire.M_ZHENGBA_UNLOCK_DEPLOY_IDS, { ids: CONTEST_ARMIES.filter((number) => isOpen(game, number)) });
    game.send(wire.M_ZHENGBA_HP_AUTO_RECOVER, { state: Number(!map().isAutoFill) });
    game.send(wire.M_ZHENGBA_ARMY_LIST, { armyList: map().own.map((army) => recordOfArmy(game, army)) });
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
    const city = need(cityOf(game, cityId));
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
    need(!cityId || cityOf(game, cityId));
    army.afkTargetCity = cityId;
    tellArmy(game, army);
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
    ({ embattleId, heroList, godWeaponId, petPosList }) => {
      const army = ownArmy(embattleId.value);
      const heroIds = ARMY_PLACES.map((at) => heroList.find(({ place }) => place.value === at)?.heroId ?? 0);
      const placed = heroIds.filter(Boolean);
      const others = map().own.filter((other) => other !== army);
      need(new Set(placed).size === placed.length && placed.every((id) => game.state(Heroes).owned.has(id)));
      need(
        heroIds.every((id, at) => !id || isPlaceOpen(at + 1, game.player.mainCityLv.value)),
        Refused.LEVEL,
      );
      need(army.state === FREE, ArmyRefused.AWAY);
      need(
        others.every((other) => other.state === FREE || !other.heroIds.some((id) => placed.includes(id))),
        ArmyRefused.HERO_AWAY,
      );
      const isTaken = ({ sId }: { sId?: number }) => petPosList.some((place) => place.sId === sId);
      need(!others.some((other) => other.pets.some(isTaken)), TEXT_PET_TAKEN);
      need(!godWeaponId.value || others.every((other) => other.godWeaponId !== godWeaponId.value), TEXT_WEAPON_TAKEN);
      for (const other of others) dismiss(other, (id) => placed.includes(id));
      Object.assign(army, { heroIds, godWeaponId: godWeaponId.value, pets: petPosList });
      tellArmy(game, army);
      game.send(wire.M_ZHENGBA_ARMY_DEPLOY, { embattleId });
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
      ...{ pos: place, heroId: hero.id, heroLv: hero.level, quality: hero.quality, star: hero.star, fight },
      ...{ hp: troopsOf(game, hero, TroopsType.CONTEST), maxHp: mostTroopsOf(game, hero) },
    }));
    game.send(wire.M_ZHENGBA_ARMY_DEPLOY_DETAIL, { playerId, embattleId: formationId, cityId, deployList });
  });

  onRivalAct(game, 'contestMarch', 2, () => map().isShown && sendRival(game, isQuiet));
  onRivalAct(
    game,
    'contestAttack',
    25,
    () => map().isShown && sendRival(game, (city, army) => city.camp !== army.camp),
  );
}
