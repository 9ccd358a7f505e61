import { listOf } from '#core/config/listOf';
import type { Limit } from '#hero/own/teamRules';
import { type AmountCell, amountsOf } from '#items/prop/amounts';

export const BOSS_ROAD = 4;
export const TOP_OF_ROAD = 4;
/** The award rate at which the player gets the full award of the table. */
export const FULL_AWARD_RATE = 10000;

export interface ConquerRow {
  readonly next_id?: number;
  readonly prev_id?: readonly number[];
  readonly sort: number;
  readonly floor: number;
  readonly road: number;
  readonly star?: number;
  readonly limit?: readonly Limit[];
  readonly soul_weapon_list?: readonly ConquerSoulWeaponSelectVo[];
  readonly award?: readonly AmountCell[];
  readonly first_award?: readonly AmountCell[];
}

export interface ConquerSoulWeaponVo {
  readonly tid: number;
  readonly lvl: number;
}

interface ConquerSoulWeaponSelectVo extends ConquerSoulWeaponVo {
  readonly rate: number;
}

/** A choice of soul weapons that the player hasn't made yet. */
interface ConquerConquerSoulWeaponVo {
  readonly id: number;
  readonly list: readonly ConquerSoulWeaponVo[];
}

export interface ConquerFloorSoulWeaponVo {
  readonly floor: number;
  readonly soulWeaponList: readonly ConquerSoulWeaponVo[];
  readonly selectSoulWeaponList: readonly ConquerConquerSoulWeaponVo[];
}

interface ConquerDeployHeroVo {
  readonly fight: number;
  readonly heroId: number;
  readonly lvl: number;
  readonly maxHp: number;
  readonly star: number;
  readonly quality: number;
}

export const ConditionType = { ROADS: 0, BOSS: 1 } as const;

/** How many of a floor's road stages, or of its boss's difficulties, are passed. */
export interface ConquerConditionVo {
  readonly type: number;
  readonly floor: number;
  readonly allStar: number;
  readonly passStar: number;
}

/** What the server has sent about the stages. It is kept apart from their records, which stay after a logout. */
export interface ConquerProgress {
  passIds: readonly number[];
  readonly enemies: Map<number, readonly ConquerDeployHeroVo[]>;
}

type Awards = ReturnType<typeof amountsOf>;

/** A stage on a road, or one difficulty of a floor's boss. */
export class ConquerConfigVo {
  readonly prevId: readonly number[];
  /** The stage's height on its road; for a boss, the difficulty. */
  readonly sort: number;
  readonly floor: number;
  readonly road: number;
  readonly limit: readonly Limit[];
  readonly awardList: Awards;
  readonly firstAward: Awards;

  constructor(
    readonly id: number,
    row: ConquerRow,
    private readonly progress: ConquerProgress,
  ) {
    this.prevId = listOf(row.prev_id);
    this.sort = row.sort;
    this.floor = row.floor;
    this.road = row.road;
    this.limit = listOf(row.limit);
    this.awardList = amountsOf(row.award);
    this.firstAward = amountsOf(row.first_award);
  }

  get isPass(): number {
    return Number(this.progress.passIds.includes(this.id));
  }

  /** The enemies by place. Empty until the player has opened the stage. */
  get heroList(): readonly ConquerDeployHeroVo[] {
    return this.progress.enemies.get(this.id) ?? [];
  }

  get isBoss(): boolean {
    return this.road === BOSS_ROAD;
  }

  /** The stage's name, such as "3-2". The boss has the number after the top of a road. */
  get checkpoint(): string {
    return `${this.floor}-${this.isBoss ? TOP_OF_ROAD + 1 : this.sort}`;
  }
}
