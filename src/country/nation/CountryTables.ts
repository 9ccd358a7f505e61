/*
 * Holds the nation's config rows and answers lookups by level, rank, honour type or task id. Its
 * parse methods replace a whole table at a time, so a second parse leaves nothing of the first,
 * and a lookup that finds no row gives null, zero or an empty list. Tasks have two maps, and the
 * server's merge state picks between them at each read.
 */
import { ConfigTable } from '#core/config/ConfigTable';
import { GameManager } from '#core/state/GameManager';
import { type AmountCell, amountsOf } from '#items/prop/amounts';
import { ComPropNumVo } from '#items/prop/ComPropNumVo';
import {
  CountryBuildCfgVo,
  CountryConfigVo,
  type CountryLevelRow,
  CountryTaskCfgVo,
  type CountryTaskRow,
  HonourRankAwardCfgVo,
  HonourReachGloryAwardCfgVo,
  type OfficeRow,
} from './configs';

type Table<Row> = Readonly<Record<string, Row>>;

/**
 * Object.entries gives its keys as text, so the id becomes a number here; otherwise get(5) would
 * miss the key '5'.
 */
const mapOf = <Row, Made>(table: Table<Row>, make: (id: number, row: Row) => Made) =>
  new Map(Object.entries(table).map(([id, row]) => [Number(id), make(Number(id), row)]));

/** The tables about nations. */
export class CountryTables {
  readonly mainCityRows = new ConfigTable(CountryConfigVo);
  readonly honourSteps = new ConfigTable(HonourReachGloryAwardCfgVo, 'id');
  /**
   * A row's award is one cell, while amountsOf takes a list, so the cell is wrapped and the first
   * result taken.
   */
  readonly honourRankAwards = new ConfigTable(HonourRankAwardCfgVo, undefined, {
    award: (cell: AmountCell) => amountsOf([cell])[0],
  });
  /** The contents of the boxes for honour. */
  readonly honourBoxRows = new ConfigTable(ComPropNumVo);
  /**
   * Kept as raw rows, from which CountryOffices builds its records when an office list arrives and
   * it has none. Until this is set, the holders in such a list find no record.
   */
  gOffCfg: Table<OfficeRow> = {};
  private gLevelCfgDic = new Map<number, CountryBuildCfgVo>();
  private gCountryTaskCfgDic = new Map<number, CountryTaskCfgVo>();
  private gCountryTaskMergeAfterCfgDic = new Map<number, CountryTaskCfgVo>();

  parseLevelCfg(table: Table<CountryLevelRow>): void {
    this.gLevelCfgDic = mapOf(table, (level, row) => new CountryBuildCfgVo(level, row));
  }

  getCountryLevelCfg(level: number): CountryBuildCfgVo | null {
    return this.gLevelCfgDic.get(level) ?? null;
  }

  getCountryConfig(mainCityLevel: number): CountryConfigVo | null {
    return this.mainCityRows.get(mainCityLevel);
  }

  getCountryHelpTimesByLv(mainCityLevel: number): number {
    return this.getCountryConfig(mainCityLevel)?.help_num ?? 0;
  }

  parseOfficeCfg(table: Table<OfficeRow>): void {
    this.gOffCfg = table;
  }

  /**
   * Both ends count: a row with first 4 and last 10 matches ranks 4 and 10, but not 11. The first
   * matching row wins.
   */
  getAwardByTypeAndRank(type: number, rank: number): HonourRankAwardCfgVo | null {
    return (
      this.honourRankAwards.all().find((row) => row.type === type && row.first <= rank && rank <= row.last) ?? null
    );
  }

  getHonourReachGloryArardCfgByType(type: number): HonourReachGloryAwardCfgVo[] {
    // The filter makes a new array, so the sort in place can't reorder the table's own rows.
    const steps = this.honourSteps.all().filter((step) => step.type === type);
    return steps.sort((a, b) => a.need - b.need);
  }

  parseCountryTaskCfg(table: Table<CountryTaskRow>): void {
    this.gCountryTaskCfgDic = mapOf(table, (_, row) => new CountryTaskCfgVo(row));
  }

  parseCountryTaskMergeAfterCfg(table: Table<CountryTaskRow>): void {
    this.gCountryTaskMergeAfterCfgDic = mapOf(table, (_, row) => new CountryTaskCfgVo(row));
  }

  get taskCfgDic(): ReadonlyMap<number, CountryTaskCfgVo> {
    return GameManager.getInstance().isMergeServer ? this.gCountryTaskMergeAfterCfgDic : this.gCountryTaskCfgDic;
  }

  getTaskCfg(taskId: number): CountryTaskCfgVo | null {
    return this.taskCfgDic.get(taskId) ?? null;
  }
}
