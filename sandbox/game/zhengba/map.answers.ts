/*
 * Answers the client's requests about the contest map and keeps the map in step with the season.
 * Orders to march are checked here and then handed to `march`, whose timers move the armies; each
 * change of stage calls those timers off for the rivals and sends the player's armies home.
 * `isShown` and `watched` say what the client is looking at: they are cleared on entering the game
 * and on leaving the map, and rivals start new marches on their own only while the map is shown.
 */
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
/** This many rivals are on the roads when the player comes to the map. */
const TRAFFIC = 12;

const isQuiet = (city: ContestCity, army: ContestArmy) =>
  city.camp === army.camp && city.state === ContestCityState.PEACE;

const hooks = (game: Game) => game.rules(MapHooks);
const isRunning = (game: Game) => stageOf(game) === 'COMPETITION';

/**
 * The army must be unlocked as well as present; otherwise the request is refused.
 */
function ownArmy(game: Game, number: number) {
  need(isOpen(game, number), Refused.LEVEL);
  return need(mapOf(game).own.find((army) => army.number === number));
}

const ownerIdOf = (game: Game, { owner }: ContestArmy) => owner?.id ?? game.player.id.toString();

const muster = (game: Game) =>
  musterOf(game, {
    all: () => mapOf(game).own,
    isHome: ({ state }) => state === FREE,
    tell: (army) => showContestArmy(game, army),
  });

/**
 * The camp is set before `sendHome`, which looks up the capital by it.
 */
function enlist(game: Game): void {
  for (const army of mapOf(game).own) {
    Object.assign(army, { camp: seasonOf(game).camp, afkTargetCity: 0 });
    sendHome(game, army);
  }
}

function answerEnterMap(game: Game): void {
  // With `isShown` off, `tellMarches` is silent, so the marches started here are not sent one by
  // one. They go out together below, after the cities and the player's armies.
  mapOf(game).isShown = false;
  // Rivals are mustered once and then kept until a change of stage empties the list. Outside the
  // competition it stays empty, and `sendRivalArmy` then does nothing.
  if (isRunning(game) && !mapOf(game).rivals.length) musterRivals(game);
  // With 5 rivals on the road, this makes 7 attempts. An attempt that finds no route sends nobody,
  // so there may be fewer than `TRAFFIC`.
  for (let on = mapOf(game).rivals.filter(({ leg }) => leg).length; on < TRAFFIC; on++) sendRivalArmy(game, isQuiet);
  mapOf(game).isShown = true;
  game.send(wire.M_ZHENGBA_CITY_LIST, { cityList: mapOf(game).cities.map(recordOfCity) });
  game.send(wire.M_ZHENGBA_UNLOCK_DEPLOY_IDS, { ids: CONTEST_ARMIES.filter((number) => isOpen(game, number)) });
  // The message carries the opposite of the flag: 0 means that troops are refilled automatically.
  game.send(wire.M_ZHENGBA_HP_AUTO_RECOVER, { state: Number(!mapOf(game).isAutoFill) });
  game.send(wire.M_ZHENGBA_ARMY_LIST, { armyList: mapOf(game).own.map((army) => contestArmyRecord(game, army)) });
  tellMarches(game, mapOf(game).rivals);
  for (const follow of hooks(game).onShown) follow();
}

function dispatch(game: Game, { cityId, formationId, path }: wire.C_ZHENGBA_DISPATCH_ARMY): number {
  const army = ownArmy(game, formationId);
  const city = need(contestCityOf(game, cityId));
  // On the road, the path begins with the city the army has left, but it can turn only at the next
  // one. For an army between A and B, the path [A, B, C] becomes the route [B, C], as `isRoute`
  // expects.
  const route = army.leg ? path.slice(1) : path;
  // An army has no camp until the player has signed up.
  if (!isRunning(game) || !army.camp || !hasTroops(game, army)) return DispatchResult.CANNOT_MARCH;
  if (army.state === BATTLE) return DispatchResult.BESIEGED;
  if (!mayEnter(game, army.camp, city)) return DispatchResult.CLOSED;
  if (path.length < 2 || path[path.length - 1] !== cityId || !isRoute(game, army, route))
    return DispatchResult.NO_ROUTE;
  march(game, army, route);
  return DispatchResult.ACCEPTED;
}

function orderAway(game: Game, number: number, cityId: number): void {
  const army = ownArmy(game, number);
  // A `cityId` of 0 clears the order; any other must be a city of the map.
  need(!cityId || contestCityOf(game, cityId));
  army.afkTargetCity = cityId;
  showContestArmy(game, army);
}

function answerArmyDeploy(game: Game, order: wire.C_ZHENGBA_ARMY_DEPLOY): void {
  const army = ownArmy(game, order.embattleId.value);
  // The line-up can be changed only while the army is `FREE`, which is how a march leaves it in
  // its own capital.
  need(army.state === FREE, ArmyRefused.AWAY);
  muster(game).deploy(army, order);
  game.send(wire.M_ZHENGBA_ARMY_DEPLOY, { embattleId: order.embattleId });
}

/**
 * An army without an `owner` is the player's and takes its name and picture from the player. Where
 * no picture is set, the sex stands in for it.
 */
function answerCapitalArmyList(game: Game, { cityId }: wire.C_ZHENGBA_CAPITAL_ARMY_LIST): void {
  const armyList = armiesIn(game, cityId).map((army) => ({
    formationId: army.number,
    playerId: ownerIdOf(game, army),
    playerName: (army.owner ?? game.player).name,
    playerAvatar: army.owner ? army.owner.headPic || army.owner.sex : game.player.headPic || game.player.sex.value,
    playerCamp: army.camp,
    armyFight: fieldTeam(game, lineUpOfArmy(game, army)).fight,
  }));
  game.send(wire.M_ZHENGBA_CAPITAL_ARMY_LIST, { armyList });
}

function answerArmyDeployDetail(
  game: Game,
  { playerId, formationId, cityId }: wire.C_ZHENGBA_ARMY_DEPLOY_DETAIL,
): void {
  // Formation numbers repeat from owner to owner, so the owner has to match too. The player's own
  // armies are found under the player's id.
  const isAsked = (army: ContestArmy) => ownerIdOf(game, army) === playerId.toString() && army.number === formationId;
  const army = need([...mapOf(game).own, ...mapOf(game).rivals].find(isAsked), Refused.GONE);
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
}

export default function contestMap(game: Game): void {
  onSignUp(game, () => enlist(game));
  onSeasonStage(game, (stage) => {
    // These hooks run while the old rivals and cities are still in place.
    for (const follow of hooks(game).onReset) follow();
    // Without this, the timer of a march would still bring in an army that is no longer on the
    // map.
    for (const army of mapOf(game).rivals) army.leg?.callOff();
    mapOf(game).rivals = [];
    // The stage `SHOW` shows the map as the competition has left it.
    if (stage !== 'SHOW') mapOf(game).cities = CONTEST_CITIES.map(makeCity);
    enlist(game);
  });
  game.rules(SeasonHooks).leadingCamp = () => {
    const worthOf = (camp: number) => sum(mapOf(game).cities, (city) => (city.camp === camp ? city.config.taxGold : 0));
    // The sort is stable, so a tie goes to the lower camp number: with 300, 500 and 500, camp 2
    // leads.
    return [1, 2, 3].sort((a, b) => worthOf(b) - worthOf(a))[0];
  };
  game.onEnter(() => Object.assign(mapOf(game), { isShown: false, watched: [] }));
  game.onChange(() => muster(game).strikeOff());

  game.on(wire.C_ZHENGBA_ENTER_MAP, () => answerEnterMap(game));
  game.on(wire.C_ZHENGBA_LEAVE_MAP, () => Object.assign(mapOf(game), { isShown: false, watched: [] }));
  game.on(
    wire.C_ZHENGBA_REGISTER_WATCHTOWERS,
    ({ list }) => {
      // The new list replaces the old one, so a city left out of it is no longer watched.
      mapOf(game).watched = list.map(({ cityId }) => cityId);
      for (const follow of hooks(game).onWatch) follow();
    },
    { list: [new wire.ZhengbaWatchtowerInfoCmdVo()] },
  );
  game.on(
    wire.C_ZHENGBA_DISPATCH_ARMY,
    (order) =>
      game.send(wire.M_ZHENGBA_DISPATCH_ARMY, {
        result: dispatch(game, order),
        cityId: order.cityId,
        formationId: order.formationId,
      }),
    { path: [0] },
  );
  game.on(wire.C_ZHENGBA_SET_AFK, ({ formationId, cityId }) => orderAway(game, formationId, cityId));
  game.onGm(
    { module: '争鼎', desc: '命部队留守城池', cmd: 'contest away 部队 城池', example: 'contest away 1 20104' },
    (number, cityId) => orderAway(game, number, cityId),
  );

  game.on(wire.C_ZHENGBA_HP_AUTO_RECOVER, ({ state }) => {
    // Inverted as in `answerEnterMap`: a value of 0 turns the refill on.
    mapOf(game).isAutoFill = !state.value;
    game.send(wire.M_ZHENGBA_HP_AUTO_RECOVER, { state });
  });

  game.on(wire.C_ZHENGBA_ARMY_DEPLOY, (command) => answerArmyDeploy(game, command), {
    heroList: [new MapEmbattleCmdVo()],
    petPosList: [new PetQueuePosCmdVo()],
  });

  game.on(wire.C_ZHENGBA_CAPITAL_ARMY_LIST, (command) => answerCapitalArmyList(game, command));
  game.on(wire.C_ZHENGBA_ARMY_DEPLOY_DETAIL, (command) => answerArmyDeployDetail(game, command));

  onRivalAct(game, 'contestMarch', 2, () => mapOf(game).isShown && sendRivalArmy(game, isQuiet));
  // Attacks use the same sender with the opposite taste: cities of another camp, whether at peace
  // or besieged. `sendRivalArmy` still leaves out those that are closed.
  onRivalAct(
    game,
    'contestAttack',
    25,
    () => mapOf(game).isShown && sendRivalArmy(game, (city, army) => city.camp !== army.camp),
  );
}
