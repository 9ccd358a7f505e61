/*
 * Builds the conquer table for three floors, keyed by an id packed from floor, road and sort. Each
 * entry of LIMITS becomes a stage through stageOf, where every stage but a road's first names the
 * one below it in prev_id; six boss rows per floor follow through bossOf. Both builders draw their
 * enemies from guardsOf, with numbers that rise with floor and sort.
 */
import { MoneyId } from '#core/money/MoneyId';
import { BOSS_ROAD, type ConquerRow, TOP_OF_ROAD } from '#pve/conquer/records';
import { WEAPON_IDS } from '../../soulWeapon/weapons';
import { type Guard, guardsOf } from '../../stage/guards';
import masters from '../../trial/tables/trialFloor';

const FLOORS = [1, 2, 3];
const DIFFICULTIES = [1, 2, 3, 4, 5, 6];
const SOUL_STONE = 110062;
/** By road and height: the first road asks for camps, the second for arms, the third for kinds of heroes. */
// biome-ignore format: a table
const LIMITS = [
  [[[1, 2, 1]], [[1, 1, 1]], [[2, 2, 2]], [[1, 3, 1], [2, 4, 1]]],
  [[[3, 1, 1]], [[3, 2, 2]], [[4, 3, 1]], [[3, 3, 2], [4, 1, 2]]],
  [[[5, 1, 2]], [[5, 3, 1]], [[6, 1, 3]], [[5, 2, 1], [5, 3, 1]]],
];

type Row = ConquerRow & { readonly enemies: readonly Guard[] };

/**
 * Packs the three parts as decimal digits: floor 2, road 3, sort 1 gives 231. Road and sort must
 * stay below 10, or ids would collide.
 */
const idOf = (floor: number, road: number, sort: number) => floor * 100 + road * 10 + sort;
const coins = (num: number) => ({ tid: MoneyId.CONQUER_COIN, num });

function stageOf(floor: number, road: number, sort: number): Row {
  // Each road owns four consecutive weapons: road 2 takes indexes 4 to 7.
  const weapons = WEAPON_IDS.slice(road * 4 - 4, road * 4).map((tid) => ({ tid, rate: 1, lvl: floor }));
  // The count is capped at six: floor 3, sort 4 would otherwise give 8.
  const guards = { count: Math.min(6, 1 + floor + sort), strength: 0.5 + floor / 10 };
  return {
    floor,
    road,
    sort,
    prev_id: sort > 1 ? [idOf(floor, road, sort - 1)] : [],
    limit: LIMITS[road - 1][sort - 1],
    soul_weapon_list: sort === TOP_OF_ROAD ? weapons : [],
    first_award: [coins(10 * floor + 5 * sort), { tid: MoneyId.COPPER_COIN, num: 1000 * (floor + sort) }],
    enemies: guardsOf(idOf(floor, road, sort), 10 * floor - 9 + sort, guards),
  };
}

function bossOf(floor: number, sort: number): Row {
  // The leader is split off because his heroId is replaced by the floor's master from the trial
  // table, while the others stay as guardsOf made them.
  const [leader, ...others] = guardsOf(floor, 10 * floor - 7 + 3 * sort, { strength: 0.4 + (floor + sort) / 10 });
  return {
    floor,
    road: BOSS_ROAD,
    sort,
    star: sort,
    first_award: [coins(100 * floor), { tid: MoneyId.GOLD_COIN, num: 50 }, { tid: SOUL_STONE, num: 2 * floor }],
    award: [coins(20 * (floor + sort))],
    enemies: [{ ...leader, heroId: masters[floor].hero_id }, ...others],
  };
}

const rows = FLOORS.flatMap((floor) => [
  ...LIMITS.flatMap((road, at) => road.map((_, height) => stageOf(floor, at + 1, height + 1))),
  ...DIFFICULTIES.map((sort) => bossOf(floor, sort)),
]);

export default Object.fromEntries(rows.map((row) => [idOf(row.floor, row.road, row.sort), row]));
