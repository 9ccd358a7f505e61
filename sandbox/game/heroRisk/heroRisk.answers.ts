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

declare module '../deeds' {
  interface DeedKinds {
    riskWin: 'guards and bosses beaten in the adventure, of the floor';
  }
}

const { BOSS, GUARD, BUFF, BOX, SHOP } = HeroRiskGridType;
const GRID_COUNT = BOARD_SIDE ** 2;
const TEXT_FULL = 33348;
const TEXT_DEAD = 33350;
const TEXT_COVERED = 33380;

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

export default function heroRisk(game: Game): void {
  const adventurer = () => game.state(Adventurer);
  const run = () => adventurer().today;
  const buffList = () => [...run().buffs].map(([type, value]) => ({ type, value }));
  const accAwardList = () => sumUp(amountsOf(run().gained));
  const agree = ({ CMD }: { readonly CMD: number }) => game.send(wire.M_HERO_RISK_PROTO_RETURN, { protoId: CMD });
  const tellGrids = (grids: Grid[]) => game.send(wire.M_HERO_RISK_GRID_UPDATE, { gridList: grids.map(gridRecord) });
  const tellKills = () =>
    game.send(wire.M_HERO_RISK_STAGE_AWARD, { killCount: run().kills, awardList: run().awards.statesAt(run().kills) });
  const tellCounts = () =>
    game.send(wire.M_HERO_RISK_DATA_UPDATE, {
      hpRecoverCount: run().recoveries,
      killGuardCount: run().removals,
      accAwardList: accAwardList(),
    });
  const tellAll = () => {
    const { floor, party, grids, recoveries, removals, shop } = run();
    game.send(wire.M_HERO_RISK_DATA, {
      id: floor,
      maxId: adventurer().deepest,
      status: floor ? RiskStatus.EXPLORING : RiskStatus.DISPATCH,
      heroList: party.map(heroRecord),
      gridList: grids.map(gridRecord),
      buffList: buffList(),
      closeTime: Math.floor(midnightOf(game.now()) + DAY),
      hpRecoveryCount: recoveries,
      killGuardCount: removals,
      accAwardList: accAwardList(),
    });
    game.send(wire.M_HERO_RISK_SHOP, { list: shop });
    tellKills();
  };

  const memberOf = (heroId: number) =>
    need(
      run().party.find(({ fighter }) => fighter.heroId === heroId),
      Refused.GONE,
    );
  const openGrid = (gridId: number, ...types: number[]) => {
    const grid = need(run().grids[gridId - 1], Refused.GONE);
    need(grid.status !== GridStatus.COVERED, TEXT_COVERED);
    need(grid.status === GridStatus.OPEN && types.includes(grid.type), Refused.GONE);
    return grid;
  };
  const enter = (floor: number) => {
    run().enter(floor, Math.floor(game.now()));
    adventurer().deepest = Math.max(adventurer().deepest, floor);
  };
  const muster = (heroIds: readonly number[]) =>
    heroIds.map((id): Companion => {
      const { fighters, fight } = sideOfLineUp(game, playerAsRival(game), [null, ownHero(game, id)]);
      return { fighter: fighters[0], fight };
    });
  /** Pays what the grid holds, and uncovers what lies beside it. */
  const take = (grid: Grid) => {
    run().gained.push(...grid.awards);
    tellGrids(run().finish(grid));
    tellCounts();
    if (grid.guard) {
      run().kills++;
      tellKills();
      reportDeed(game, 'riskWin', { of: run().floor });
    }
    return pay(game, grid.awards);
  };
  const duel = (member: Companion, grid: Grid) => {
    const guard = need(grid.guard, Refused.GONE);
    const own = { leader: playerAsRival(game), fight: member.fight, fighters: [run().blessed(member)] };
    const outcome = fightOut(game, own, {
      ...sideOfRows(game, [guard]),
      fight: run().fightOf(grid),
      fighters: [guard],
    });
    member.fighter = { ...member.fighter, troops: outcome.attackers.fighters[0].troops };
    grid.guard = { ...guard, troops: outcome.defenders.fighters[0].troops };
    game.send(wire.M_HERO_RISK_HERO_UPDATE, { heroList: [heroRecord(member)] });
    if (grid.guard.troops) tellGrids([grid]);
    return { outcome, awardList: grid.guard.troops ? [] : take(grid) };
  };
  const sell = (offers: readonly Offer[], index: number) => {
    const offer = need(
      offers.find((each) => each.index === index && !each.buyCount),
      Refused.GONE,
    );
    const { tid, count, needItem, newPrice } = need(GOODS[offer.id], Refused.GONE);
    charge(game, [{ tid: needItem, count: newPrice }]);
    offer.buyCount++;
    addItems(game, [{ tid, count }]);
    return offer;
  };
  const stock = (list: Offer[]) => {
    run().shop.push(...list);
    game.send(wire.M_HERO_RISK_SHOP_UPDATE, { list });
  };

  countPlay(game, SystemIconID.HERO_RISK, () => Number(!run().floor));
  game.onEnter(tellAll);
  game.onNewDay(() => {
    adventurer().today = new Adventure();
    tellAll();
  });

  game.on(
    wire.C_HERO_RISK_DISPATCH,
    ({ heroIdList }) => {
      need(game.player.mainCityLv.value >= opensAt(SystemIconID.HERO_RISK), Refused.LEVEL);
      need(!run().floor && heroIdList.length);
      need(heroIdList.length <= PARTY_SIZE, TEXT_FULL);
      run().party = muster([...new Set(heroIdList)]);
      enter(1);
      tellAll();
    },
    { heroIdList: [0] },
  );

  game.on(wire.C_HERO_RISK_ENTER_NEXT, () => {
    const { floor, grids } = run();
    need(
      grids.some(({ type, status }) => type === BOSS && status === GridStatus.DONE),
      Refused.NOT_MET,
    );
    need(floor < FLOOR_COUNT, Refused.AT_TOP);
    agree(wire.C_HERO_RISK_ENTER_NEXT);
    enter(floor + 1);
    tellAll();
  });

  game.on(wire.C_HERO_RISK_GAIN_BOX, ({ gridId }) => {
    take(openGrid(gridId.value, BOX));
    agree(wire.C_HERO_RISK_GAIN_BOX);
  });

  game.on(wire.C_HERO_RISK_GAIN_BUFF, ({ gridId }) => {
    const grid = openGrid(gridId.value, BUFF);
    const { type, value } = need(grid.buff);
    run().buffs.set(type, (run().buffs.get(type) ?? 0) + value);
    game.send(wire.M_HERO_RISK_BUFF_UPDATE, { buffList: buffList() });
    take(grid);
    agree(wire.C_HERO_RISK_GAIN_BUFF);
  });

  game.on(wire.C_HERO_RISK_BATTLE, ({ gridId, heroId }) => {
    const member = memberOf(heroId);
    need(member.fighter.troops, TEXT_DEAD);
    const { outcome, awardList } = duel(member, openGrid(gridId.value, GUARD, BOSS));
    if (outcome.isWin) game.send(wire.M_HERO_RISK_BATTLE_REPORT, { awardList });
    game.send(M_CITY_ATTACK, liveFight(outcome, FightType.FIGHT_HERO_RISK));
  });

  game.on(wire.C_HERO_RISK_QUICK_BATTLE, () => {
    need(adventurer().deepest > parameter(PARAM_QUICK_BATTLE), Refused.NOT_MET);
    const party = [...run().party].sort((a, b) => b.fight - a.fight);
    const won: { tid: number; count: number }[] = [];
    for (const member of party) {
      // He goes on until he falls or fails to finish one; then the next takes over.
      while (member.fighter.troops) {
        const grid = run().grids.find(({ type, status }) => type === GUARD && status === GridStatus.OPEN);
        const awards = grid ? duel(member, grid).awardList : [];
        if (!awards.length) break;
        won.push(...awards);
      }
    }
    game.send(wire.M_HERO_RISK_QUICK_BATTLE, { awardList: sumUp(won) });
  });

  game.on(wire.C_HERO_RISK_HERO_RECOVERY, ({ heroId }) => {
    const member = memberOf(heroId);
    need(member.fighter.troops < member.fighter.maxTroops, Refused.UNUSABLE);
    charge(game, [{ tid: RiskItem.RECOVERY, count: 1 }]);
    member.fighter = { ...member.fighter, troops: member.fighter.maxTroops };
    run().recoveries++;
    game.send(wire.M_HERO_RISK_HERO_UPDATE, { heroList: [heroRecord(member)] });
    tellCounts();
    agree(wire.C_HERO_RISK_HERO_RECOVERY);
  });

  game.on(wire.C_HERO_RISK_KILL_GUARD, ({ gridId }) => {
    const grid = openGrid(gridId.value, GUARD);
    charge(game, [{ tid: RiskItem.KILL_GUARD, count: 1 }]);
    run().removals++;
    // The client shows nothing of its own for a guard who is removed.
    game.send(M_BAG_AWARD, { awardList: take(grid) });
    agree(wire.C_HERO_RISK_KILL_GUARD);
  });

  game.on(wire.C_HERO_RISK_GRID_BUY, ({ gridId, index }) => {
    const grid = openGrid(gridId.value, SHOP);
    sell(grid.offers, index.value);
    tellGrids([grid]);
    agree(wire.C_HERO_RISK_GRID_BUY);
  });

  game.on(wire.C_HERO_RISK_CLOSE_GRID, ({ gridId }) => {
    const grid = run().grids[gridId.value - 1];
    // The window also closes when the adventure has ended.
    if (grid?.type !== SHOP || grid.status !== GridStatus.OPEN) return;
    stock(grid.offers.filter(({ buyCount }) => !buyCount));
    take(grid);
  });

  game.on(wire.C_HERO_RISK_OPEN_SHOP, () => {
    need(run().floor, Refused.NOT_MET);
    charge(game, [{ tid: RiskItem.SHOP_TOKEN, count: 1 }]);
    const list = run().makeOffers(Math.floor(game.now()));
    stock(list);
    game.send(wire.M_HERO_RISK_OPEN_SHOP, { list });
  });

  game.on(wire.C_HERO_RISK_SHOP_BUY, ({ index }) => {
    game.send(wire.M_HERO_RISK_SHOP_UPDATE, { list: [sell(run().shop, index.value)] });
    agree(wire.C_HERO_RISK_SHOP_BUY);
  });

  game.on(wire.C_HERO_RISK_STAGE_AWARD_GET, ({ id }) => {
    run().awards.claim(game, id.value, run().kills);
    tellKills();
    agree(wire.C_HERO_RISK_STAGE_AWARD_GET);
  });

  game.on(wire.C_HERO_RISK_RANK, () => {
    const { floor, grids } = run();
    const done = grids.filter(({ status }) => status === GridStatus.DONE).length;
    const { rows } = rankAmongRivals(game, {
      own: floor && (floor - 1) * GRID_COUNT + done,
      of: (rival) => shareOf(game, rival, FLOOR_COUNT * GRID_COUNT),
    });
    const list = rows.map((row) => ({
      ...placeRecord(game, row, row.place, row.value),
      floor: Math.ceil(row.value / GRID_COUNT),
      subFloor: ((row.value - 1) % GRID_COUNT) + 1,
    }));
    game.send(wire.M_HERO_RISK_RANK, { list });
  });

  game.onGm(
    {
      module: '玩法',
      desc: '从某层重新开始武将历险；进度0为入口，1为全部显现，2为首领已败',
      cmd: 'set risk 层数 进度',
      example: 'set risk 2 0',
    },
    (floor, progress) => {
      const heroIds = [...game.state(Heroes).owned.keys()].slice(0, PARTY_SIZE);
      need(heroIds.length, Refused.NOT_MET);
      adventurer().today = Object.assign(new Adventure(), { party: muster(heroIds) });
      enter(Math.max(1, Math.min(floor, FLOOR_COUNT)));
      for (const grid of run().grids) {
        if (progress && grid.status === GridStatus.COVERED) grid.status = GridStatus.OPEN;
        if (progress > 1 && grid.type === BOSS) take(grid);
      }
      tellAll();
    },
  );
}
