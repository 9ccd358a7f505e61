/*
 * Joins three config tables with the awards from the server and the building levels held by
 * MainCityManager. The tables have to be parsed first: parseMsgArr only fills halls that the table
 * has created and skips entries with other ids. Whether a building stands isn't stored here. The
 * rates, the waiting experience and the check for a harvest ask MainCityManager at each call, so
 * they follow the current state of the city.
 */
import { PRODUCE_TYPE } from '#core/const/ProduceType';
import { single } from '#engine/base/single';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { type GoldSpeedBand, goldPrice } from './goldPrice';
import type { ProduceHallMsgVo } from './messages';
import { ProduceLvCfgVo, type ProduceLvRow } from './ProduceLvCfgVo';
import { type ProduceResRow, ProduceResVo } from './ProduceResVo';

/** The output and the capacity of the city's buildings, and the price in gold for finishing a job at once. */
export class ProduceManager {
  private bands: readonly GoldSpeedBand[] = [];
  private readonly halls = new Map<number, ProduceResVo>();
  private readonly levels = new Map<number, ProduceLvCfgVo[]>();

  static getInstance(): ProduceManager {
    return single(ProduceManager);
  }

  parseGoldSpeedConfig(table: Readonly<Record<string, GoldSpeedBand>>): void {
    // goldPrice takes the start of the next band as the end of a band, so the order has to come
    // from start_time and not from the keys of the table.
    this.bands = Object.values(table).sort((a, b) => a.start_time - b.start_time);
  }

  parseResConfig(table: Readonly<Record<string, ProduceResRow>>): void {
    // The new records start without awards, so anything waiting shows up again only after the next
    // hall message.
    this.halls.clear();
    for (const [id, row] of Object.entries(table)) this.halls.set(Number(id), new ProduceResVo(Number(id), row));
  }

  parseLevelConfig(table: Readonly<Record<string, ProduceLvRow>>): void {
    this.levels.clear();
    for (const row of Object.values(table)) {
      const levels = this.levels.get(row.type) ?? [];
      levels.push(new ProduceLvCfgVo(row));
      this.levels.set(row.type, levels);
    }
  }

  getSpeedGoldCountByTime(seconds: number): number {
    return goldPrice(this.bands, seconds);
  }

  getResVoById(buildId: number): ProduceResVo | null {
    return this.halls.get(buildId) ?? null;
  }

  getResVoListByType(type: number): readonly ProduceLvCfgVo[] | null {
    return this.levels.get(type) ?? null;
  }

  getLvVoByTypeAndLevel(type: number, level: number): ProduceLvCfgVo | null {
    return this.levels.get(type)?.find((row) => row.level === level) ?? null;
  }

  getResVoByTypeAndLv(type: number, level: number): ProduceLvCfgVo | null {
    return this.getLvVoByTypeAndLevel(type, level);
  }

  parseMsgArr(entries: readonly ProduceHallMsgVo[]): void {
    for (const entry of entries) this.halls.get(entry.id.value)?.parseMsg(entry);
  }

  /** The ids of the buildings of this type that have been built, sorted. */
  getBuildIdByType(type: number): number[] {
    // No sort is needed: Object.entries lists integer keys in ascending order, and the map keeps
    // the order of insertion.
    return this.built(type).map(({ id }) => id);
  }

  /** Whether the building has something to harvest. */
  getBuildHasAwardByType(buildId: number): boolean {
    return levelOf(buildId) !== null && !!this.halls.get(buildId)?.hasAward;
  }

  /** How much all buildings of this type produce in an hour. */
  getProduceRate(type: number): number {
    return this.built(type).reduce((sum, { id }) => {
      const level = levelOf(id);
      // Level 0, or a level without a config row, adds 0, so the sum stays a number.
      return sum + ((level && this.getLvVoByTypeAndLevel(type, level)?.awardArr[0]?.count) || 0);
    }, 0);
  }

  /** How much experience for heroes can be harvested. */
  getStoreHeroExp(): number {
    const waiting = this.built(PRODUCE_TYPE.TRAIN).flatMap((hall) => hall.produceAwardList);
    return waiting.reduce((sum, { count }) => sum + count, 0);
  }

  clear(): void {
    // Empties the awards and their times but keeps the tables, so no config has to be parsed
    // again.
    for (const hall of this.halls.values()) hall.parseMsg({ produceTime: 0, awardList: [] });
  }

  private built(type: number): ProduceResVo[] {
    return [...this.halls.values()].filter((hall) => hall.type === type && levelOf(hall.id) !== null);
  }
}

/** Null if the building hasn't been built. */
function levelOf(buildId: number): number | null {
  const building = MainCityManager.getInstance().getBuildLvById(buildId);
  // A building with a falsy status counts as not built, whatever its level. One that has a status
  // counts as built even at level 0.
  return building?.status ? building.level : null;
}
