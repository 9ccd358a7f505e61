import { listOf } from '#core/config/listOf';
import { type AmountCell, amountsOf } from '#items/prop/amounts';
import type { Attribute } from '../att/AttVo';
import { HeroManager } from '../own/HeroManager';
import { AchieveState } from './achievements';

export { AchieveState, COUNTS_ACTIVATIONS } from './achievements';

export interface FormationRow {
  readonly belong: number;
  readonly name: string;
  readonly group: readonly { readonly hero_id: number }[];
  /** The attributes that each level gives every hero. */
  readonly attr?: readonly Attribute[];
}

/** The price of the next level. The row's key is the present level; the highest level has no row. */
export interface FormationCostRow {
  readonly cost: number;
}

export interface AchieveRow {
  readonly reward_type: number;
  readonly param: number;
  readonly reward: readonly AmountCell[];
}

export class HeroFormationItemVo {
  id = 0;
  groupId = 0;
  title = '';
  dec = '';
  heroList: readonly number[] = [];
  attrPerLevel: readonly Attribute[] = [];
  /** How many of the formation's heroes the player has ever owned. */
  curNum = 0;
  /** The points for the next level, as the server says. */
  totalNum = 0;
  /** The points for the next level, as the table says; 0 if there is no next level. */
  cost = 0;
  private level = 0;
  private canActivate = false;

  constructor(private readonly costOf: (level: number) => number) {}

  parseData(id: number, { belong, name, group, attr }: FormationRow): this {
    this.id = id;
    this.groupId = belong;
    this.title = name;
    this.heroList = listOf(group).map(({ hero_id }) => hero_id);
    this.attrPerLevel = listOf(attr);
    return this;
  }

  /** 0 if the formation isn't active yet. */
  get lv(): number {
    return this.level;
  }

  set lv(level: number) {
    this.level = level;
    this.cost = this.costOf(level);
  }

  /** Whether the player can activate the formation now. */
  get isActive(): boolean {
    return this.canActivate;
  }

  get hasNextLevel(): boolean {
    return this.level > 0 && this.cost > 0;
  }

  canUpgrade(points: number): boolean {
    return points >= this.totalNum;
  }

  updateCanActivation(): void {
    const heroes = HeroManager.getInstance();
    this.canActivate = this.level === 0 && this.heroList.every((id) => heroes.checkHasHistoryGetHeroId(id));
  }
}

export class HeroFormationAchieveVo {
  readonly type: number;
  readonly totalNum: number;
  readonly awardList: readonly { readonly id: number; readonly num: number }[];
  state: number = AchieveState.OPEN;

  constructor(
    readonly id: number,
    row: AchieveRow,
  ) {
    this.type = row.reward_type;
    this.totalNum = row.param;
    this.awardList = amountsOf(row.reward).map(({ tid, count }) => ({ id: tid, num: count }));
  }
}

export const isClaimable = ({ state }: HeroFormationAchieveVo): boolean => state === AchieveState.CLAIMABLE;

export const claimableFirst = (a: HeroFormationAchieveVo, b: HeroFormationAchieveVo): number =>
  Number(isClaimable(b)) - Number(isClaimable(a)) || a.state - b.state || a.id - b.id;
