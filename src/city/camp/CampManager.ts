import { param } from '#core/config/param';
import { Manager } from '#core/state/Manager';
import { CampInfoVo } from './CampInfoVo';
import { CampQueueStatus } from './CampQueueStatus';
import { type CampQueueRow, CampQueueVo } from './CampQueueVo';
import type { CampInfoMsgVo } from './messages';
import { orderCost, type RecruitCost, soldiersInGold } from './prices';

/** The values of a barracks at one of its levels. */
export interface CampLevelRow {
  readonly build_id: number;
  readonly taget_lv: number;
  /** How many soldiers the barracks can hold. */
  readonly capacity: number;
  readonly soldier_lvl: number;
  /** The maximum size of one order. */
  readonly recruit_num: number;
}

/** What soldiers of a certain level add to their hero. */
export interface SoldierLevelRow {
  readonly atk_city: number;
  readonly weight: number;
  readonly attack: number;
  readonly def: number;
  readonly hp: number;
  readonly streng: number;
}

/** The three barracks, and the values of barracks and soldiers at each level. */
export class CampManager extends Manager {
  /** The order of the queues in a barracks' list, by their status. */
  static readonly SORT_STATUS_INDEX: Readonly<Record<number, number>> = {
    [CampQueueStatus.RECRUITING]: 0,
    [CampQueueStatus.READY]: 1,
    [CampQueueStatus.UNLOCK]: 2,
    [CampQueueStatus.CANLOCK]: 3,
    [CampQueueStatus.LOCK]: 4,
  };

  private levels: readonly CampLevelRow[] = this.kept([]);
  private soldiers: Readonly<Record<number, SoldierLevelRow | undefined>> = this.kept({});
  private readonly templates = this.kept(new Map<number, CampQueueVo>());
  private readonly camps = new Map<number, CampInfoVo>();

  parseQueueConfig(table: Readonly<Record<string, CampQueueRow>>): void {
    this.templates.clear();
    for (const [id, row] of Object.entries(table)) {
      const template = new CampQueueVo();
      template.parseConfig(Number(id), row);
      this.templates.set(template.id, template);
    }
  }

  parseLevelConfig(table: Readonly<Record<string, CampLevelRow>>): void {
    this.levels = Object.values(table);
  }

  parseSoldierConfig(table: Readonly<Record<string, SoldierLevelRow>>): void {
    this.soldiers = table;
  }

  /** Returns false if the client's table lacks one of the queues. */
  setCamp(message: CampInfoMsgVo): boolean {
    const camp = this.camps.get(message.buildId.value) ?? new CampInfoVo();
    this.camps.set(message.buildId.value, camp);
    return camp.setData(message, this.templates);
  }

  getCampInfoVoByBuildId(buildId: number): CampInfoVo | null {
    return this.camps.get(buildId) ?? null;
  }

  getCampQueueVoByBuildAndId(buildId: number, queueId: number): CampQueueVo | null {
    return this.camps.get(buildId)?.campQueueDic.get(queueId) ?? null;
  }

  /**
   * Returns a sorted copy, as the overview needs the original list sorted by id. Waiting orders are sorted by when they
   * began to wait.
   */
  getQueuesInListOrder(buildId: number): CampQueueVo[] {
    const rank = ({ status }: CampQueueVo) => CampManager.SORT_STATUS_INDEX[status];
    const turn = (queue: CampQueueVo) => (queue.hasOrder ? queue.readyTime : queue.needMainCityLv);
    const queues = [...(this.camps.get(buildId)?.campQueueArr ?? [])];
    return queues.sort((a, b) => rank(a) - rank(b) || turn(a) - turn(b) || a.id - b.id);
  }

  /** The soldiers in all barracks together. */
  getCurrentSoldier(): number {
    return [...this.camps.values()].reduce((sum, camp) => sum + camp.currentSoldier, 0);
  }

  /** How many more soldiers can be recruited. Orders that aren't finished already take up room. */
  getRecruitSoilder(camp: CampInfoVo | null): number {
    if (!camp) return 0;
    const ordered = camp.campQueueArr.reduce((sum, queue) => sum + (queue.hasOrder ? queue.recruitCount : 0), 0);
    return Math.max(0, camp.maxSoldier - camp.currentSoldier - ordered);
  }

  getRecrtuitConsumeArr(count: number, costFactor: number): RecruitCost[] {
    return orderCost(param, count, costFactor);
  }

  getSoldiersGoldPrice(count: number): number {
    return soldiersInGold(param, count);
  }

  getCampTypeConfigByBuild(buildId: number): CampLevelRow[] {
    return this.levels.filter((row) => row.build_id === buildId);
  }

  getCampLvConfig(buildId: number, level: number): CampLevelRow | null {
    return this.levels.find((row) => row.build_id === buildId && row.taget_lv === level) ?? null;
  }

  getCampLvSoldierlvl(buildId: number, level: number): number {
    return this.getCampLvConfig(buildId, level)?.soldier_lvl ?? 0;
  }

  /** How much a soldier of this level adds to his hero's siege value. */
  getSoldierLvAtkCityByLv(soldierLevel: number): number {
    return this.soldiers[soldierLevel]?.atk_city ?? 0;
  }

  /** How much a soldier of this level can carry. */
  getSoldierLvWeightByLv(soldierLevel: number): number {
    return this.soldiers[soldierLevel]?.weight ?? 0;
  }

  getSoldierLvAttackByLv(soldierLevel: number): number {
    return this.soldiers[soldierLevel]?.attack ?? 0;
  }

  getSoldierLvDefByLv(soldierLevel: number): number {
    return this.soldiers[soldierLevel]?.def ?? 0;
  }

  getSoldierLvHPByLv(soldierLevel: number): number {
    return this.soldiers[soldierLevel]?.hp ?? 0;
  }

  getSoldierLvStrengByLv(soldierLevel: number): number {
    return this.soldiers[soldierLevel]?.streng ?? 0;
  }
}
