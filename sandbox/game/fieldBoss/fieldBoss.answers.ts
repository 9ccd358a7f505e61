/*
 * Gathers forces of the player and of simulated allies at a field boss and lets them storm him
 * when the time is up. call opens a mass and schedules its allies and its fight, while the
 * player's armies join by marching to the tile. The timer hands the arrived armies and the allies
 * to storm; a win in which the player had an army there keeps an award, which he later pays tokens
 * to receive. Masses, awards and the daily purchase count live in one FieldBosses state.
 */
import { LAIRS } from '#content/features/warmap/lairs';
import { areaAt } from '#content/features/warmap/land';
import { rowsOf } from '#content/tables';
import { FightState } from '#core/const/FightState';
import { MapType } from '#core/const/MapType';
import { MoneyId } from '#core/money/MoneyId';
import { FightType } from '#fight/data/enums';
import { FieldBossCost as Cost } from '#warmap/fieldBoss/FieldBossCost';
import * as wire from '#warmap/fieldBoss/messages';
import type { FieldBossLevelRow } from '#warmap/fieldBoss/records';
import type { Amount } from '../bag/Bag';
import { addItems, charge } from '../bag/items';
import type { Outcome } from '../battle/makeBattle';
import { keepReplay } from '../battle/replays';
import type { Side } from '../battle/Side';
import { fightOut } from '../battle/sides';
import { playerAsRival } from '../chart/ranking';
import {
  cityOf,
  type Force,
  forceOfArmy,
  forceOfRival,
  setForceTroops,
  sideOfForce,
  troopsOfForces,
} from '../cityWar/cities';
import { rivalsNear } from '../cityWar/course';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { parameter } from '../parameter';
import { changePlayer } from '../player';
import { need, Refused, refuse } from '../refusal';
import { file, heroRowsOf } from '../report/battleLogs';
import type { Rival } from '../rivals';
import { sum } from '../sum';
import { Rates, rateOf } from '../talent/rates';
import { distanceOf, type Spot, type Tile } from '../warmap/Tile';
import { addToTiles, clearTile, homeOf, tellTiles, tileAt } from '../warmap/tiles';
import { awardsOf, guardsOf } from '../warmap/worth';
import { armiesOf, armyOf, type MapArmy, tellArmy } from '../warmapArmy/Armies';
import { ArmyRefused } from '../warmapArmy/ArmyRefused';
import { goHome, marchOn, needReady, onArrival, turnBack } from '../warmapArmy/marches';

const LEVELS = rowsOf<FieldBossLevelRow>('fieldBossLevel');
const PRICES = rowsOf<{ num: number[] }>('sysParam')[Cost.PARAM_PRICES]?.num ?? [];
/**
 * Relies on the ten field boss types having consecutive values from FIELD_BOSS_1 on.
 */
const TYPES = Array.from({ length: 10 }, (_, at) => MapType.FIELD_BOSS_1 + at);
const MASS_SECONDS = [45, 180, 300, 600];
/** An army arrives from anywhere in the area before even the shortest time to gather is over. */
const MARCH_SECONDS = 12;
/**
 * Seconds after the call at which an ally may join. Both lie below the shortest gathering time of
 * 45, so the allies are in before any fight.
 */
const ALLIES_AFTER = [6, 14];
const LEVELS_A_BOSS = 10;
const DAILY_TOKENS = 1000;
const TEXTS = { noTokens: 30105, tokensFull: 30127, otherArea: 30155, noMass: 30159, full: 7622221, called: 7622222 };

declare module '../deeds' {
  interface DeedKinds {
    beatFieldBoss: 'field bosses that fell to a mass with an army of the player, of their level';
  }
}

/**
 * The player's armies are not kept here; armiesIn finds them by their target. Only the allies are
 * stored, as they have no army on the map to look up.
 */
interface Mass {
  readonly id: string;
  readonly caller: Rival;
  readonly tile: Tile;
  readonly time: number;
  readonly allies: Force[];
}

class FieldBosses {
  masses: Mass[] = [];
  /**
   * Only ever rises, so a mass never shares its id with an earlier one. answerJoin relies on that.
   */
  called = 0;
  readonly awards = new Map<
    number,
    { id: number; mapType: number; mapLevel: number; propVoArray: Amount[]; time: number }
  >();
  boughtCount = 0;
}

const spotOf = ({ posX, posY }: wire.C_FIELD_BOSS_WAR_DATA): Spot => ({ x: posX.value, y: posY.value });
const troopsOf = ({ fighters }: Pick<Side, 'fighters'>) => sum(fighters, ({ troops }) => troops);

const state = (game: Game) => game.state(FieldBosses);
/**
 * At most one mass stands on a tile, because both callers of call first make sure that there is
 * none. A distance of 0 means the same place.
 */
const massAt = (game: Game, spot: Spot) => state(game).masses.find(({ tile }) => !distanceOf(tile, spot));
/**
 * Counts an army both while it marches and while it waits at the boss. Once its state or target
 * changes it drops out of the mass without further bookkeeping.
 */
const isBoundFor = ({ state, target }: MapArmy, tile: Tile) =>
  (state === FightState.GO_ATTACK || state === FightState.FIELD_BOSS) && !!target && !distanceOf(target, tile);
const armiesIn = (game: Game, { tile }: Mass) => armiesOf(game).filter((army) => isBoundFor(army, tile));
const forcesIn = (game: Game, mass: Mass) => [
  ...armiesIn(game, mass).map(({ id }) => forceOfArmy(game, id)),
  ...mass.allies,
];
/**
 * A level without a row has room for nobody. Armies on the way take up a place as well.
 */
const hasRoom = (game: Game, mass: Mass) => forcesIn(game, mass).length < (LEVELS[mass.tile.level]?.max_team ?? 0);
const addTokens = (game: Game, count: number) =>
  changePlayer(game, { fieldBossPropCount: game.player.fieldBossPropCount + count });
const tellPurchases = (game: Game) =>
  game.send(wire.M_FIELD_BOSS_PANEL_INFO, { boughtCount: state(game).boughtCount, maxCount: PRICES.length });
const tellWars = (game: Game) =>
  game.send(wire.M_FIELD_BOSS_WAR_LIST, { bossVoArray: state(game).masses.map((mass) => recordOf(game, mass)) });
/**
 * An army that is still marching turns around where it is; one that waits at the boss starts for
 * home.
 */
const sendHome = (game: Game, army: MapArmy) => (army.march ? turnBack(game, army, false) : goHome(game, army));

function recordOf(game: Game, mass: Mass) {
  const { id, caller, tile, time } = mass;
  const from = cityOf(game, caller.id);
  return {
    time,
    attackId: id,
    attackName: caller.name,
    attackCampId: caller.camp,
    attaLvl: caller.level,
    attackPosX: from.x,
    attackPosY: from.y,
    attackHp: troopsOfForces(game, forcesIn(game, mass)),
    targetPosX: tile.x,
    targetPosY: tile.y,
    targetType: tile.type,
    targetLevel: tile.level,
    targetHp: troopsOf(guardsOf(game, tile)!),
  };
}

function tellWarAt(game: Game, spot: Spot): void {
  const mass = massAt(game, spot);
  game.send(wire.M_FIELD_BOSS_WAR_DATA, {
    posX: spot.x,
    posY: spot.y,
    bossVoArray: mass ? [recordOf(game, mass)] : [],
  });
}

function keepAward(game: Game, { type, level }: Pick<Tile, 'type' | 'level'>): void {
  const { awards } = state(game);
  // With the store full, the new award is dropped without a message.
  if (awards.size >= parameter(Cost.PARAM_MOST_AWARDS)) return;
  let id = 1;
  // Takes the lowest free id: with 1, 2 and 4 in use the new award becomes 3.
  while (awards.has(id)) id++;
  const award = { id, mapType: type, mapLevel: level, propVoArray: awardsOf({ type, level }), time: game.now() };
  awards.set(id, award);
  game.send(wire.M_FIELD_BOSS_AWARD_UPDATE, { awardVoArray: [award] });
}

function dropAward(game: Game, id: number): void {
  need(state(game).awards.delete(id), Refused.GONE);
  game.send(wire.M_FIELD_BOSS_AWARD_DELETE, { awardIdArray: [id] });
}

/** The armies fight one after the other, each against the troops that the boss has left. */
function storm(game: Game, { caller, tile }: Mass, forces: readonly Force[], isPlayerIn: boolean): void {
  const guards = guardsOf(game, tile)!;
  // Has to be summed before the loop, which lowers the troops of the forces. The report sets it
  // against the sum taken afterwards.
  const totalHp = troopsOfForces(game, forces);
  const outcomes: Outcome[] = [];
  const lostShare = rateOf(game, Rates.FIELD_BOSS_LOSS);
  let { fighters } = guards;
  for (const force of forces) {
    if (!fighters.length) break;
    const outcome = fightOut(game, sideOfForce(game, force), { ...guards, fighters });
    // A fighter missing from the outcome counts as having no troops left.
    const leftAt = (place: number) => outcome.attackers.fighters.find((one) => one.place === place)?.troops ?? 0;
    // Only a share of the fallen is really lost. With a share of 0.3, a fighter who goes from 1000
    // to 600 loses round(0.3 * 400) = 120 and keeps 880.
    setForceTroops(
      game,
      force,
      ({ place, troops }) => troops - Math.round(lostShare * Math.max(0, troops - leftAt(place))),
    );
    // The next force meets only the defenders still standing, with the troops they have left. An
    // empty list ends the loop, and forces that never fought lose nothing.
    fighters = outcome.defenders.fighters.filter(({ troops }) => troops > 0);
    outcomes.push(outcome);
  }
  const isWin = !fighters.length;
  // A report is filed only if an army of the player arrived, win or lose. Then forces is not
  // empty, so with guards present there is a first outcome to read below.
  if (isPlayerIn) {
    const from = cityOf(game, caller.id);
    const { defenders, body } = outcomes[0];
    // In the report, result is 0 for a win and 1 for a defeat, and returnHpPercent counts in
    // ten-thousandths: a lost share of 0.3 gives 7000. A boss on a tile of level 3 is reported as
    // level 30.
    file(game, tile, keepReplay(game, FightType.FIGHT_WARFARE_MAP_FIELD_BOSS, outcomes), {
      attackerId: caller.id,
      attackName: caller.name,
      ackHeadId: caller.headPic,
      attackPosX: from.x,
      attackPosY: from.y,
      result: Number(!isWin),
      level: LEVELS_A_BOSS * tile.level,
      returnHpPercent: Math.round(10000 * (1 - lostShare)),
      totalHp,
      leftHp: troopsOfForces(game, forces),
      awards: isWin ? awardsOf(tile) : [],
      targetMaxHp: troopsOf(guards),
      targetTotalHp: troopsOf(guards),
      targetLeftHp: troopsOf({ fighters }),
      attackKDA: outcomes.flatMap((wave) =>
        heroRowsOf(wave.attackers, wave.body.statistics?.attackSide?.heroStatistics),
      ),
      defendKDA: heroRowsOf(
        { ...defenders, fighters: outcomes[outcomes.length - 1].defenders.fighters },
        body.statistics?.defenceSide?.heroStatistics,
      ),
    });
  }
  // After a defeat the tile keeps its boss, and the next mass meets the guards that guardsOf
  // gives, not those left over here.
  if (!isWin) return;
  if (isPlayerIn) {
    keepAward(game, tile);
    reportDeed(game, 'beatFieldBoss', { of: tile.level });
  }
  // A win by allies alone clears the tile too, but brings the player neither award nor deed.
  clearTile(game, tile);
}

function call(game: Game, caller: Rival, tile: Tile, seconds: number): Mass {
  const mass: Mass = { id: `${++state(game).called}`, caller, tile, time: game.now() + seconds, allies: [] };
  state(game).masses.push(mass);
  // The caller is left out, so a rival who calls has to be added to the allies by whoever calls
  // this function.
  const allies = rivalsNear(game, tile, ({ id, camp }) => camp === caller.camp && id !== caller.id);
  for (const [at, delay] of ALLIES_AFTER.entries()) {
    game.at(game.now() + delay, () => {
      // Room is checked when the ally would join, not at the call, since armies may have filled
      // the mass meanwhile. An ally who finds it full stays away for good.
      if (allies[at] && hasRoom(game, mass)) mass.allies.push(forceOfRival(game, allies[at]));
      tellWars(game);
    });
  }
  game.at(mass.time, () => {
    const armies = armiesIn(game, mass);
    // Only armies that have finished their march fight. The others are still in armies, so they
    // are sent back below and do not go on to a mass that is over.
    const arrived = armies.filter(({ march }) => !march).map(({ id }) => forceOfArmy(game, id));
    // The mass leaves the list before the tile and the wars are told, so neither message shows it
    // any more.
    state(game).masses = state(game).masses.filter((other) => other !== mass);
    storm(game, mass, [...arrived, ...mass.allies], arrived.length > 0);
    // Comes after storm, so the armies set out for home with their losses already taken.
    for (const army of armies) sendHome(game, army);
    tellTiles(game, tile);
    tellWars(game);
  });
  tellTiles(game, tile);
  return mass;
}

function answerMass(game: Game, command: wire.C_FIELD_BOSS_MASS): void {
  const [tile, home] = [tileAt(game, spotOf(command)), homeOf(game)];
  need(TYPES.includes(tile.type), ArmyRefused.TARGET_GONE);
  need(areaAt(tile.x, tile.y) === areaAt(home.x, home.y), TEXTS.otherArea);
  need(!massAt(game, tile), TEXTS.called);
  // A time choice of 1 to 4 picks 45, 180, 300 or 600 seconds; anything else is refused. Calling
  // sends no army and costs nothing here, as the player joins with a separate command.
  call(game, playerAsRival(game), tile, need(MASS_SECONDS[command.massTime.value - 1]));
  tellWarAt(game, tile);
}

function answerJoin(game: Game, command: wire.C_FIELD_BOSS_JOIN): void {
  const mass = need(massAt(game, spotOf(command)), TEXTS.noMass);
  const army = armyOf(game, command.embattleId.value);
  // The tile alone is not enough: a new mass may have begun there since the client saw the old
  // one.
  need(mass.id === command.attackId.toString(), TEXTS.noMass);
  need(hasRoom(game, mass), TEXTS.full);
  needReady(game, army);
  // Charged only after the checks above, so a refused join costs no marching order.
  charge(game, [{ tid: MoneyId.MARCHING_ORDERS, count: 1 }]);
  // On arrival the army takes the waiting state that isBoundFor also accepts, which keeps it in
  // the mass until the fight.
  marchOn(game, army, mass.tile, () => {
    army.state = FightState.FIELD_BOSS;
    tellArmy(game, army);
  });
  tellWars(game);
}

function answerBack(game: Game, { embattleId }: wire.C_FIELD_BOSS_BACK): void {
  const army = armyOf(game, embattleId.value);
  need(
    state(game).masses.some(({ tile }) => isBoundFor(army, tile)),
    ArmyRefused.NOT_MARCHING,
  );
  sendHome(game, army);
  tellWars(game);
}

function answerTeamDetail(game: Game, command: wire.C_FIELD_BOSS_TEAM_DETAIL): void {
  const { x, y } = spotOf(command);
  const mass = need(massAt(game, { x, y }), TEXTS.noMass);
  const forces = forcesIn(game, mass);
  // The set leaves each owner once, so two armies of the player become one entry with two teams.
  // Each id comes from forces, so own has at least one element.
  const teamDetailVoArray = [...new Set(forces.map(({ owner }) => owner.id))].map((playerId) => {
    const own = forces.filter(({ owner }) => owner.id === playerId);
    const { name, headPic } = sideOfForce(game, own[0]).leader;
    const teamVoArray = own.map((force) => ({ embattleId: force.embattleId, hp: troopsOfForces(game, [force]) }));
    return { playerId, playerName: name, headId: headPic, teamVoArray };
  });
  game.send(wire.M_FIELD_BOSS_TEAM_DETAIL, { posX: x, posY: y, attackId: mass.id, teamDetailVoArray });
}

function answerAwardReceive(game: Game, { id }: wire.C_FIELD_BOSS_AWARD_RECEIVE): void {
  const award = need(state(game).awards.get(id.value), Refused.GONE);
  // The price depends on the level of the beaten boss. Tokens are checked before they are taken,
  // and the award is deleted last.
  const price = need(LEVELS[award.mapLevel]).need_prop;
  need(game.player.fieldBossPropCount >= price, TEXTS.noTokens);
  addTokens(game, -price);
  addItems(game, award.propVoArray);
  dropAward(game, award.id);
}

function answerBuyProp(game: Game): void {
  const count = need(PRICES[state(game).boughtCount], Refused.NO_MORE_TODAY);
  // Compares the count before the purchase, so a purchase made just under the limit can end above
  // it.
  need(game.player.fieldBossPropCount < parameter(Cost.PARAM_MOST_PROPS), TEXTS.tokensFull);
  charge(game, [{ tid: MoneyId.GOLD_COIN, count }]);
  state(game).boughtCount++;
  addTokens(game, Cost.PROPS_A_PURCHASE);
  tellPurchases(game);
}

function bossMass(game: Game): void {
  const home = homeOf(game);
  // Sorts a copy, because LAIRS is shared and must keep its order. The nearest lair that still has
  // a boss and no mass is taken.
  const lairs = [...LAIRS].sort((a, b) => distanceOf(a, home) - distanceOf(b, home));
  const tile = tileAt(game, need(lairs.find((lair) => TYPES.includes(tileAt(game, lair).type) && !massAt(game, lair))));
  const ally = need(rivalsNear(game, tile, ({ camp }) => camp === game.player.camp.value)[0]);
  call(game, ally, tile, MASS_SECONDS[3]).allies.push(forceOfRival(game, ally));
  tellWars(game);
}

export default function fieldBoss(game: Game): void {
  game.onSeed((start) => {
    if (start !== 'new') game.player.fieldBossPropCount = DAILY_TOKENS;
  });
  game.onNewDay(() => {
    state(game).boughtCount = 0;
    // Tops up to 1000 and takes nothing away: 300 tokens gain 700, while 1500 stay 1500.
    addTokens(game, Math.max(0, DAILY_TOKENS - game.player.fieldBossPropCount));
    tellPurchases(game);
  });
  addToTiles(game, (tile) =>
    TYPES.includes(tile.type) ? { countryWarMassTime: massAt(game, tile)?.time ?? 0 } : undefined,
  );
  // Nobody attacks a boss alone, so this refuses every army. It only says how long a march takes.
  onArrival(game, TYPES, { seconds: MARCH_SECONDS, check: () => refuse(TEXTS.noMass), arrive() {} });

  game.on(wire.C_FIELD_BOSS_PANEL_INFO, () => {
    game.send(wire.M_FIELD_BOSS_AWARD_INIT, { awardVoArray: [...state(game).awards.values()] });
    tellPurchases(game);
  });
  game.on(wire.C_FIELD_BOSS_WAR_LIST, () => tellWars(game));
  game.on(wire.C_FIELD_BOSS_WAR_DATA, (command) => tellWarAt(game, spotOf(command)));
  game.on(wire.C_FIELD_BOSS_MASS, (command) => answerMass(game, command));
  game.on(wire.C_FIELD_BOSS_JOIN, (command) => answerJoin(game, command));
  game.on(wire.C_FIELD_BOSS_BACK, (command) => answerBack(game, command));
  game.on(wire.C_FIELD_BOSS_TEAM_DETAIL, (command) => answerTeamDetail(game, command));
  game.on(wire.C_FIELD_BOSS_AWARD_RECEIVE, (command) => answerAwardReceive(game, command));
  game.on(wire.C_FIELD_BOSS_AWARD_DELETE, ({ id }) => dropAward(game, id.value));
  game.on(wire.C_FIELD_BOSS_BUY_PROP, () => answerBuyProp(game));

  game.onGm({ module: '战争', desc: '盟友在附近的名阵发起集结', cmd: 'boss mass', example: 'boss mass' }, () =>
    bossMass(game),
  );
  game.onGm({ module: '战争', desc: '得到三份名阵奖励', cmd: 'boss awards', example: 'boss awards' }, () => {
    // Each level takes the type at its own position, so level 3 goes with the third field boss
    // type.
    for (const level of [1, 3, 5]) keepAward(game, { type: TYPES[level - 1], level });
  });
}
