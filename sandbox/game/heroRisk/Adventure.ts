/*
 * Holds one day's adventure on a square board that the party explores floor by floor. Entering a
 * floor lays out its grids and finishes the entrance; finishing a grid then uncovers the ones next
 * to it. Guards and their fight values are shares of the party's best, so the party has to be
 * chosen before a floor is entered. Buffs, shop offers and counters stay in the Adventure from
 * floor to floor, while the grids and gained awards begin anew. Adventurer holds the current
 * adventure and the deepest floor.
 */
import { rowsOf } from '#content/tables';
import { AttType } from '#core/const/AttType';
import type { AmountCell } from '#items/prop/amounts';
import { BOARD_SIDE, GridStatus, guardIdOf, HeroRiskGridType } from '#pve/heroRisk/constants';
import type { HeroRiskGuardConfig, HeroRiskShopConfig } from '#pve/heroRisk/records';
import type { Start } from '../../Account';
import type { Fighter } from '../battle/Side';
import { Chance } from '../Chance';
import { StageAwards } from '../stage/stages';

const GUARDS = rowsOf<HeroRiskGuardConfig>('heroRiskGuard');
export const GOODS = rowsOf<HeroRiskShopConfig>('heroRiskShop');
/**
 * The guard table has a row for each square of each floor, so its size gives the number of floors.
 */
export const FLOOR_COUNT = Object.keys(GUARDS).length / BOARD_SIDE ** 2;

const { NONE, BOSS, GUARD, BUFF, BOX, SHOP } = HeroRiskGridType;
/**
 * Grid ids start at 1 and run row by row; on a board of 5 by 5, this is the middle of the last
 * row.
 */
const ENTRANCE = 23;
/** Every floor begins alike and has its boss at the far end; the rest is shuffled. */
const FIXED: Readonly<Record<number, number | undefined>> = { 3: BOSS, 18: GUARD, 22: BOX, [ENTRANCE]: NONE, 24: BUFF };
/**
 * These 20 types and the 5 fixed ones fill 25 squares. Should the list run out, enter falls back
 * to NONE.
 */
const REST = [...Array<number>(8).fill(GUARD), BOX, BOX, BOX, BUFF, BUFF, SHOP, SHOP, ...Array<number>(5).fill(NONE)];
/**
 * The order matters: `blessed` reads the first as attack and the second as defence.
 */
const BUFFS = [AttType.GONG_JI_JIA_CHENG, AttType.FANG_YU_JIA_CHENG];
const BOX_ITEMS = [110001, 100025, 100227, 100226, 100225];
const A_STALL = 3;

export interface Offer {
  readonly index: number;
  readonly id: number;
  readonly time: number;
  buyCount: number;
}

export interface Grid {
  readonly gridId: number;
  readonly type: number;
  status: number;
  guard?: Fighter;
  buff?: { readonly type: number; readonly value: number };
  awards: readonly AmountCell[];
  offers: Offer[];
}

export interface Companion {
  fighter: Fighter;
  readonly fight: number;
}

/** The player's adventure of one day. */
export class Adventure {
  /** 0 while the party is being chosen. */
  floor = 0;
  party: Companion[] = [];
  grids: Grid[] = [];
  /**
   * Sums by attribute type, in ten-thousandths: 500 means 5%.
   */
  readonly buffs = new Map<number, number>();
  readonly shop: Offer[] = [];
  readonly awards = new StageAwards(rowsOf('heroRiskStageAward'));
  /** The awards that the player has got on this floor. */
  gained: AmountCell[] = [];
  kills = 0;
  recoveries = 0;
  removals = 0;
  private offerCount = 0;

  enter(floor: number, now: number): void {
    const chance = new Chance(floor);
    // Shuffles by giving each type a random number and sorting by it.
    const rest = REST.map((type) => ({ type, at: chance.next() })).sort((a, b) => a.at - b.at);
    // Must be set before the grids are made, since their awards and guards depend on the floor.
    this.floor = floor;
    this.gained = [];
    this.grids = Array.from({ length: BOARD_SIDE ** 2 }, (_, at) =>
      this.makeGrid(at + 1, FIXED[at + 1] ?? rest.pop()?.type ?? NONE, now),
    );
    this.finish(this.grids[ENTRANCE - 1]);
  }

  /**
   * Uncovers the neighbours of a grid and, where one is empty, its neighbours too. Returns all grids that have changed.
   */
  finish(grid: Grid): Grid[] {
    const changed = [grid];
    grid.status = GridStatus.DONE;
    // Grids that share a side are neighbours. The recursion ends because it goes on from covered
    // grids only, and they lose that status before the next call; for the same reason no grid is
    // listed twice.
    for (const next of this.grids.filter((other) => areNeighbours(grid, other))) {
      if (next.status !== GridStatus.COVERED) continue;
      next.status = GridStatus.OPEN;
      changed.push(...(next.type === NONE ? this.finish(next) : [next]));
    }
    return changed;
  }

  makeOffers(time: number): Offer[] {
    const kinds = Object.keys(GOODS).length;
    return Array.from({ length: A_STALL }, () => {
      // The counter isn't reset between floors or stalls, so an index stays unique within the
      // adventure. Goods follow in turn: with 7 kinds, offers 1, 2 and 3 hold goods 2, 3 and 4,
      // and offer 7 holds good 1.
      const index = ++this.offerCount;
      return { index, id: (index % kinds) + 1, time, buyCount: 0 };
    });
  }

  /** The companion as he goes into battle, with the buffs. */
  blessed({ fighter }: Companion): Fighter {
    const [attack, defence] = BUFFS.map((type) => 1 + (this.buffs.get(type) ?? 0) / 10000);
    // Returns a copy, so the stored fighter stays without buffs and they don't add up from battle
    // to battle. A buff of 500 turns 1000 attack into 1050.
    return { ...fighter, attack: Math.round(fighter.attack * attack), defence: Math.round(fighter.defence * defence) };
  }

  fightOf(grid: Grid): number {
    return Math.round(this.shareOf(grid) * Math.max(...this.party.map(({ fight }) => fight)));
  }

  /** The strength of the grid's guard, as a share of the party's best. */
  private shareOf({ type }: Grid): number {
    // On floor 1 a guard has 0.54 of the party's best and the boss 0.66; on floor 5 it is 0.62 and
    // 0.74.
    return 0.52 + 0.02 * this.floor + (type === BOSS ? 0.12 : 0);
  }

  private makeGrid(gridId: number, type: number, now: number): Grid {
    const { floor } = this;
    const grid: Grid = { gridId, type, status: GridStatus.COVERED, awards: [], offers: [] };
    if (type === SHOP) grid.offers = this.makeOffers(now);
    // Even grid ids give the attack buff, odd ones the defence buff.
    if (type === BUFF) grid.buff = { type: BUFFS[gridId % BUFFS.length], value: 500 };
    if (type === BOX) {
      grid.awards = [
        { tid: BOX_ITEMS[gridId % BOX_ITEMS.length], num: 1 },
        { tid: 100004, num: 1000 * floor },
      ];
    }
    if (type === GUARD || type === BOSS) {
      // A boss is worth three guards: on floor 2 his awards are 60 and 1200, a guard's 20 and 400.
      const worth = floor * (type === BOSS ? 3 : 1);
      grid.guard = this.makeGuard(gridId, this.shareOf(grid));
      grid.awards = [
        { tid: 100006, num: 10 * worth },
        { tid: 100012, num: 200 * worth },
      ];
    }
    return grid;
  }

  /** Guards are as strong as the party, so that they wear down a veteran's heroes as they do a beginner's. */
  private makeGuard(gridId: number, share: number): Fighter {
    const { heroId = 0, level = 1, color } = GUARDS[guardIdOf(this.floor, gridId)] ?? {};
    // Each value is measured against the best in the party, so attack and troops may come from
    // different companions. The party mustn't be empty, since Math.max of nothing is -Infinity.
    const part = (value: 'attack' | 'defence' | 'maxTroops') =>
      Math.ceil(share * Math.max(...this.party.map(({ fighter }) => fighter[value])));
    const troops = part('maxTroops');
    const worth = { attack: part('attack'), defence: part('defence'), troops, maxTroops: troops };
    return { heroId, level, quality: color, place: 2, rageSkillId: 0, ...worth };
  }
}

export class Adventurer {
  today = new Adventure();
  deepest: number;

  constructor(start: Start) {
    this.deepest = start === 'late' ? 3 : 0;
  }
}

function areNeighbours({ gridId: a }: Grid, { gridId: b }: Grid): boolean {
  // Without the row check, the end of one row would touch the start of the next. On a board of 5
  // by 5, grids 5 and 6 aren't neighbours, but 5 and 10 are.
  const isSameRow = Math.ceil(a / BOARD_SIDE) === Math.ceil(b / BOARD_SIDE);
  return Math.abs(a - b) === (isSameRow ? 1 : BOARD_SIDE);
}
