/*
 * Runs a daily adventure on a square board, from sending out the party to fights, boxes, buffs,
 * shops and the way down to the next floor. The handlers work on one `Adventure`, held in `today`,
 * which a new day replaces, while `deepest` lies beside it and outlasts the day. A handler first
 * checks with `need`, then charges if there is a price, then changes the state and sends what has
 * changed. Grids of each type are finished through `take`, which pays them out and sends the grids
 * that change with them.
 */
import { SystemIconID } from '#core/const/SystemIconID';
import { FightType } from '#fight/data/enums';
import { M_CITY_ATTACK } from '#fight/data/messages';
import { M_BAG_AWARD } from '#items/bag/messages';
import { amountsOf } from '#items/prop/amounts';
import {
  BOARD_SIDE,
  GridStatus,
  HeroRiskGridType,
  HeroStatus,
  PARAM_QUICK_BATTLE,
  PARTY_SIZE,
  RiskItem,
  RiskStatus,
} from '#pve/heroRisk/constants';
import * as wire from '#pve/heroRisk/messages';
import { TEXT_COVERED, TEXT_DEAD, TEXT_FULL } from '#pve/heroRisk/texts';
import { addItems, charge, sumUp } from '../bag/items';
import { liveFight } from '../battle/makeBattle';
import { fightOut, sideOfLineUp, sideOfRows } from '../battle/sides';
import { playerAsRival, rankAmongRivals, shareOf } from '../chart/ranking';
import { placeRecord } from '../contest/ranking';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { Heroes } from '../hero/Heroes';
import { ownHero } from '../hero/owning';
import { opensAt } from '../opensAt';
import { parameter } from '../parameter';
import { countPlay } from '../playHub/plays';
import { need, Refused } from '../refusal';
import { pay } from '../stage/stages';
import { DAY, midnightOf } from '../time';
import { Adventure, Adventurer, type Companion, FLOOR_COUNT, GOODS, type Grid, type Offer } from './Adventure';

/**
 * Merges into the deed kinds, so that `reportDeed` accepts 'riskWin' as a typed name.
 */
declare module '../deeds' {
  interface DeedKinds {
    riskWin: 'guards and bosses beaten in the adventure, of the floor';
  }
}

const { BOSS, GUARD, BUFF, BOX, SHOP } = HeroRiskGridType;
const GRID_COUNT = BOARD_SIDE ** 2;

/**
 * Health goes out as troops, and death is derived from them: a hero with 0 troops is DEAD, and no
 * separate flag has to be kept in step.
 */
const heroRecord = ({ fighter: { heroId, level, star, quality, troops, maxTroops }, fight }: Companion) => ({
  heroId,
  level,
  star,
  quality,
  fight,
  hp: troops,
  maxHp: maxTroops,
  status: troops ? HeroStatus.ALIVE : HeroStatus.DEAD,
});

/**
 * Each kind of content is a list with one entry or none. A guard goes into `bossInfo` or
 * `guardInfo` by the type of the grid, so one of the two is empty even when `guard` is set.
 */
function gridRecord({ gridId, type, status, guard, buff, awards, offers }: Grid) {
  const guards = guard ? [{ heroList: [{ hp: guard.troops, maxhp: guard.maxTroops }] }] : [];
  return {
    gridId,
    type,
    status,
    bossInfo: type === BOSS ? guards : [],
    guardInfo: type === GUARD ? guards : [],
    buffInfo: buff ? [{ buffList: [buff] }] : [],
    boxInfo: type === BOX ? [{ awardList: amountsOf(awards) }] : [],
    shopInfo: type === SHOP ? [{ shopList: offers }] : [],
  };
}

const adventurer = (game: Game) => game.state(Adventurer);
/**
 * Looked up afresh at each call, because a new day and the GM command put another `Adventure` into
 * `today`. A reference kept across those would change a run that is over.
 */
const run = (game: Game) => adventurer(game).today;
const buffList = (game: Game) => [...run(game).buffs].map(([type, value]) => ({ type, value }));
const accAwardList = (game: Game) => sumUp(amountsOf(run(game).gained));
/**
 * Confirms a command by its id alone. The results travel in the update messages.
 */
const agree = (game: Game, { CMD }: { readonly CMD: number }) =>
  game.send(wire.M_HERO_RISK_PROTO_RETURN, { protoId: CMD });
const tellGrids = (game: Game, grids: Grid[]) =>
  game.send(wire.M_HERO_RISK_GRID_UPDATE, { gridList: grids.map(gridRecord) });
const tellKills = (game: Game) =>
  game.send(wire.M_HERO_RISK_STAGE_AWARD, {
    killCount: run(game).kills,
    awardList: run(game).awards.statesAt(run(game).kills),
  });

const tellCounts = (game: Game) =>
  game.send(wire.M_HERO_RISK_DATA_UPDATE, {
    hpRecoverCount: run(game).recoveries,
    killGuardCount: run(game).removals,
    accAwardList: accAwardList(game),
  });

/**
 * Sends the whole state, for entering the game and for changes too wide for the single updates.
 * Floor 0 means that no party has set out, so the status is then DISPATCH. The closing time is the
 * coming midnight, when the run is replaced.
 */
function tellAll(game: Game): void {
  const { floor, party, grids, recoveries, removals, shop } = run(game);
  game.send(wire.M_HERO_RISK_DATA, {
    id: floor,
    maxId: adventurer(game).deepest,
    status: floor ? RiskStatus.EXPLORING : RiskStatus.DISPATCH,
    heroList: party.map(heroRecord),
    gridList: grids.map(gridRecord),
    buffList: buffList(game),
    closeTime: Math.floor(midnightOf(game.now()) + DAY),
    hpRecoveryCount: recoveries,
    killGuardCount: removals,
    accAwardList: accAwardList(game),
  });
  game.send(wire.M_HERO_RISK_SHOP, { list: shop });
  tellKills(game);
}

const memberOf = (game: Game, heroId: number) =>
  need(
    run(game).party.find(({ fighter }) => fighter.heroId === heroId),
    Refused.GONE,
  );

/**
 * Grid ids count from 1, so id 5 is read from index 4, and an id outside the board finds nothing
 * and is refused. A covered grid gets a text of its own; a finished one, or one of a type not
 * asked for, counts as gone.
 */
function openGrid(game: Game, gridId: number, ...types: number[]) {
  const grid = need(run(game).grids[gridId - 1], Refused.GONE);
  need(grid.status !== GridStatus.COVERED, TEXT_COVERED);
  need(grid.status === GridStatus.OPEN && types.includes(grid.type), Refused.GONE);
  return grid;
}

/**
 * `deepest` can only rise: with 7 reached before, starting again on floor 1 leaves it at 7. The
 * quick battle depends on it.
 */
function enter(game: Game, floor: number): void {
  run(game).enter(floor, Math.floor(game.now()));
  adventurer(game).deepest = Math.max(adventurer(game).deepest, floor);
}

/**
 * Each hero gets a line-up of his own, which gives him his own `fight` and his own fighter. Both
 * are worked out once and kept for the run, since the troops in the fighter must carry over from
 * one duel to the next.
 */
const muster = (game: Game, heroIds: readonly number[]) =>
  heroIds.map((id): Companion => {
    const { fighters, fight } = sideOfLineUp(game, playerAsRival(game), [null, ownHero(game, id)]);
    return { fighter: fighters[0], fight };
  });

/** Pays what the grid holds, and uncovers what lies beside it. */
function take(game: Game, grid: Grid) {
  // Must come before `tellCounts`, which adds up `gained` for the message.
  run(game).gained.push(...grid.awards);
  tellGrids(game, run(game).finish(grid));
  tellCounts(game);
  // A kill depends on `guard` being set, not on how the grid was won, so a guard removed with an
  // item counts too.
  if (grid.guard) {
    run(game).kills++;
    tellKills(game);
    reportDeed(game, 'riskWin', { of: run(game).floor });
  }
  return pay(game, grid.awards);
}

/**
 * Fights one hero against the guard of a grid and writes the remaining troops back to both, so
 * losses last into the next duel. `blessed` gives the fighter for this battle only: the member
 * keeps his other values as they were. The award list stays empty while the guard stands, which
 * `answerQuickBattle` reads as a sign to stop.
 */
function duel(game: Game, member: Companion, grid: Grid) {
  const guard = need(grid.guard, Refused.GONE);
  const own = { leader: playerAsRival(game), fight: member.fight, fighters: [run(game).blessed(member)] };
  const outcome = fightOut(game, own, {
    ...sideOfRows(game, [guard]),
    fight: run(game).fightOf(grid),
    fighters: [guard],
  });
  member.fighter = { ...member.fighter, troops: outcome.attackers.fighters[0].troops };
  grid.guard = { ...guard, troops: outcome.defenders.fighters[0].troops };
  game.send(wire.M_HERO_RISK_HERO_UPDATE, { heroList: [heroRecord(member)] });
  // A guard who still stands has only lost troops, so his grid is sent here. The grid of a beaten
  // one is sent by `take`.
  if (grid.guard.troops) tellGrids(game, [grid]);
  return { outcome, awardList: grid.guard.troops ? [] : take(game, grid) };
}

/**
 * Serves both the shop on a grid and the shop of the run. An offer sells once, since the search
 * passes over those with a `buyCount`. The charge comes before the offer is marked, so a refusal
 * there leaves it for sale.
 */
function sell(game: Game, offers: readonly Offer[], index: number) {
  const offer = need(
    offers.find((each) => each.index === index && !each.buyCount),
    Refused.GONE,
  );
  const { tid, count, needItem, newPrice } = need(GOODS[offer.id], Refused.GONE);
  charge(game, [{ tid: needItem, count: newPrice }]);
  offer.buyCount++;
  addItems(game, [{ tid, count }]);
  return offer;
}

/**
 * Puts the same offer objects into the shop of the run, not copies, and sends only the added ones.
 */
function stock(game: Game, list: Offer[]): void {
  run(game).shop.push(...list);
  game.send(wire.M_HERO_RISK_SHOP_UPDATE, { list });
}

function answerDispatch(game: Game, { heroIdList }: wire.C_HERO_RISK_DISPATCH): void {
  need(game.player.mainCityLv.value >= opensAt(SystemIconID.HERO_RISK), Refused.LEVEL);
  need(!run(game).floor && heroIdList.length);
  // Counts the ids as they were sent, before duplicates are dropped.
  need(heroIdList.length <= PARTY_SIZE, TEXT_FULL);
  // A hero named twice goes once: [3, 3, 5] makes a party of two.
  run(game).party = muster(game, [...new Set(heroIdList)]);
  enter(game, 1);
  tellAll(game);
}

function answerEnterNext(game: Game): void {
  const { floor, grids } = run(game);
  // Only the boss has to be beaten. Other grids may be left, and are given up with the floor.
  need(
    grids.some(({ type, status }) => type === BOSS && status === GridStatus.DONE),
    Refused.NOT_MET,
  );
  need(floor < FLOOR_COUNT, Refused.AT_TOP);
  agree(game, wire.C_HERO_RISK_ENTER_NEXT);
  enter(game, floor + 1);
  tellAll(game);
}

function answerGainBuff(game: Game, { gridId }: wire.C_HERO_RISK_GAIN_BUFF): void {
  const grid = openGrid(game, gridId.value, BUFF);
  const { type, value } = need(grid.buff);
  // Buffs of one type add up: 5 on top of 10 gives 15.
  run(game).buffs.set(type, (run(game).buffs.get(type) ?? 0) + value);
  game.send(wire.M_HERO_RISK_BUFF_UPDATE, { buffList: buffList(game) });
  take(game, grid);
  agree(game, wire.C_HERO_RISK_GAIN_BUFF);
}

function answerBattle(game: Game, { gridId, heroId }: wire.C_HERO_RISK_BATTLE): void {
  const member = memberOf(game, heroId);
  need(member.fighter.troops, TEXT_DEAD);
  const { outcome, awardList } = duel(game, member, openGrid(game, gridId.value, GUARD, BOSS));
  // The award report is for a win only, while the fight itself is sent either way.
  if (outcome.isWin) game.send(wire.M_HERO_RISK_BATTLE_REPORT, { awardList });
  game.send(M_CITY_ATTACK, liveFight(outcome, FightType.FIGHT_HERO_RISK));
}

function answerQuickBattle(game: Game): void {
  need(adventurer(game).deepest > parameter(PARAM_QUICK_BATTLE), Refused.NOT_MET);
  // Sorts a copy, strongest first, because sorting `party` itself would change the order in which
  // the heroes are listed to the client.
  const party = [...run(game).party].sort((a, b) => b.fight - a.fight);
  const won: { tid: number; count: number }[] = [];
  for (const member of party) {
    // A hero goes on until he falls or can't beat a guard. Then the next hero takes over.
    while (member.fighter.troops) {
      // Searched again on each round, since a win finishes this grid and may uncover further
      // guards. Bosses are passed over and must be fought one by one.
      const grid = run(game).grids.find(({ type, status }) => type === GUARD && status === GridStatus.OPEN);
      const awards = grid ? duel(game, member, grid).awardList : [];
      // Empty when no guard is open or when the guard has survived. A guard's grid must therefore
      // hold awards, or a win would end this hero's turn as well.
      if (!awards.length) break;
      won.push(...awards);
    }
  }
  game.send(wire.M_HERO_RISK_QUICK_BATTLE, { awardList: sumUp(won) });
}

function answerHeroRecovery(game: Game, { heroId }: wire.C_HERO_RISK_HERO_RECOVERY): void {
  const member = memberOf(game, heroId);
  // Asks only for missing troops, so a fallen hero can be brought back too. It precedes the charge
  // so that no item is spent on a hero at full strength.
  need(member.fighter.troops < member.fighter.maxTroops, Refused.UNUSABLE);
  charge(game, [{ tid: RiskItem.RECOVERY, count: 1 }]);
  member.fighter = { ...member.fighter, troops: member.fighter.maxTroops };
  run(game).recoveries++;
  game.send(wire.M_HERO_RISK_HERO_UPDATE, { heroList: [heroRecord(member)] });
  tellCounts(game);
  agree(game, wire.C_HERO_RISK_HERO_RECOVERY);
}

function answerKillGuard(game: Game, { gridId }: wire.C_HERO_RISK_KILL_GUARD): void {
  // Accepts GUARD alone: the item can't remove a boss.
  const grid = openGrid(game, gridId.value, GUARD);
  charge(game, [{ tid: RiskItem.KILL_GUARD, count: 1 }]);
  run(game).removals++;
  // The client shows nothing of its own for a guard who is removed.
  game.send(M_BAG_AWARD, { awardList: take(game, grid) });
  agree(game, wire.C_HERO_RISK_KILL_GUARD);
}

function answerGridBuy(game: Game, { gridId, index }: wire.C_HERO_RISK_GRID_BUY): void {
  const grid = openGrid(game, gridId.value, SHOP);
  sell(game, grid.offers, index.value);
  tellGrids(game, [grid]);
  agree(game, wire.C_HERO_RISK_GRID_BUY);
}

function answerCloseGrid(game: Game, { gridId }: wire.C_HERO_RISK_CLOSE_GRID): void {
  const grid = run(game).grids[gridId.value - 1];
  // The window also closes when the adventure has ended.
  if (grid?.type !== SHOP || grid.status !== GridStatus.OPEN) return;
  // What wasn't bought moves to the shop of the run and can still be bought there. Sold offers
  // stay behind with the grid.
  stock(
    game,
    grid.offers.filter(({ buyCount }) => !buyCount),
  );
  take(game, grid);
}

function answerOpenShop(game: Game): void {
  need(run(game).floor, Refused.NOT_MET);
  charge(game, [{ tid: RiskItem.SHOP_TOKEN, count: 1 }]);
  const list = run(game).makeOffers(Math.floor(game.now()));
  stock(game, list);
  game.send(wire.M_HERO_RISK_OPEN_SHOP, { list });
}

function answerRank(game: Game): void {
  const { floor, grids } = run(game);
  const done = grids.filter(({ status }) => status === GridStatus.DONE).length;
  // The value is the number of grids done over all floors, counting each earlier floor as full, or
  // 0 before setting out. With 25 grids to a floor, floor 3 with 4 done gives 54.
  const { rows } = rankAmongRivals(game, {
    own: floor && (floor - 1) * GRID_COUNT + done,
    of: (rival) => shareOf(game, rival, FLOOR_COUNT * GRID_COUNT),
  });
  // Turns the value back into floor and grid. With 25 grids to a floor, 54 gives floor 3, grid 4.
  // Taking 1 off before the remainder makes a full floor come out right: 50 is floor 2, grid 25,
  // not grid 0.
  const list = rows.map((row) => ({
    ...placeRecord(game, row, row.place, row.value),
    floor: Math.ceil(row.value / GRID_COUNT),
    subFloor: ((row.value - 1) % GRID_COUNT) + 1,
  }));
  game.send(wire.M_HERO_RISK_RANK, { list });
}

function setRisk(game: Game, floor: number, progress: number): void {
  const heroIds = [...game.state(Heroes).owned.keys()].slice(0, PARTY_SIZE);
  need(heroIds.length, Refused.NOT_MET);
  // A new `Adventure` drops the buffs, kills and shop of the old run.
  adventurer(game).today = Object.assign(new Adventure(), { party: muster(game, heroIds) });
  enter(game, Math.max(1, Math.min(floor, FLOOR_COUNT)));
  for (const grid of run(game).grids) {
    if (progress && grid.status === GridStatus.COVERED) grid.status = GridStatus.OPEN;
    // The boss is finished as in play, so his awards are paid and the kill counts.
    if (progress > 1 && grid.type === BOSS) take(game, grid);
  }
  tellAll(game);
}

export default function heroRisk(game: Game): void {
  // Counts one play as open until the party has set out, and none after that.
  countPlay(game, SystemIconID.HERO_RISK, () => Number(!run(game).floor));
  game.onEnter(() => tellAll(game));
  game.onNewDay(() => {
    adventurer(game).today = new Adventure();
    tellAll(game);
  });

  game.on(wire.C_HERO_RISK_DISPATCH, (command) => answerDispatch(game, command), { heroIdList: [0] });

  game.on(wire.C_HERO_RISK_ENTER_NEXT, () => answerEnterNext(game));

  game.on(wire.C_HERO_RISK_GAIN_BOX, ({ gridId }) => {
    take(game, openGrid(game, gridId.value, BOX));
    agree(game, wire.C_HERO_RISK_GAIN_BOX);
  });

  game.on(wire.C_HERO_RISK_GAIN_BUFF, (command) => answerGainBuff(game, command));
  game.on(wire.C_HERO_RISK_BATTLE, (command) => answerBattle(game, command));
  game.on(wire.C_HERO_RISK_QUICK_BATTLE, () => answerQuickBattle(game));
  game.on(wire.C_HERO_RISK_HERO_RECOVERY, (command) => answerHeroRecovery(game, command));
  game.on(wire.C_HERO_RISK_KILL_GUARD, (command) => answerKillGuard(game, command));
  game.on(wire.C_HERO_RISK_GRID_BUY, (command) => answerGridBuy(game, command));
  game.on(wire.C_HERO_RISK_CLOSE_GRID, (command) => answerCloseGrid(game, command));
  game.on(wire.C_HERO_RISK_OPEN_SHOP, () => answerOpenShop(game));

  game.on(wire.C_HERO_RISK_SHOP_BUY, ({ index }) => {
    game.send(wire.M_HERO_RISK_SHOP_UPDATE, { list: [sell(game, run(game).shop, index.value)] });
    agree(game, wire.C_HERO_RISK_SHOP_BUY);
  });

  game.on(wire.C_HERO_RISK_STAGE_AWARD_GET, ({ id }) => {
    // Claimed before `tellKills`, so that the states sent already show it.
    run(game).awards.claim(game, id.value, run(game).kills);
    tellKills(game);
    agree(game, wire.C_HERO_RISK_STAGE_AWARD_GET);
  });

  game.on(wire.C_HERO_RISK_RANK, () => answerRank(game));

  game.onGm(
    {
      module: '玩法',
      desc: '从某层重新开始武将历险；进度0为入口，1为全部显现，2为首领已败',
      cmd: 'set risk 层数 进度',
      example: 'set risk 2 0',
    },
    (floor, progress) => setRisk(game, floor, progress),
  );
}
