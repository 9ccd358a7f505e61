import { single } from '#engine/base/single';

type Table<Row> = Readonly<Record<string, Row>>;

/** The altar at one of its levels. */
export interface AltarAwardRow {
  /** What one purchase gives of each resource. */
  readonly award: readonly { readonly tid: number; readonly num: number }[];
  readonly free_times: number;
  readonly total_times: number;
}

/** What a resource costs when it is bought for the first, second, … time. */
export interface AltarCostRow {
  readonly price: number;
  /** One of `MoneyType`. */
  readonly cost_type: number;
}

/** Knows what the altar gives at each level, and at which price. */
export class AltarManager {
  /** Later purchases cost what this one does. */
  gCostTopLv = 5;
  private awards: Table<AltarAwardRow> = {};
  private costs: Table<AltarCostRow> = {};

  static getInstance(): AltarManager {
    return single(AltarManager);
  }

  parseAwardCfg(table: Table<AltarAwardRow>): void {
    this.awards = table;
  }

  parseTimesCostCfg(table: Table<AltarCostRow>): void {
    this.costs = table;
    this.gCostTopLv = Math.max(0, ...Object.keys(table).map(Number));
  }

  /** By level. */
  getAwardCfg(): Table<AltarAwardRow> {
    return this.awards;
  }

  getAwardConfByLv(level: number): AltarAwardRow | null {
    return this.awards[level] ?? null;
  }

  getTimesCost(purchase: number): number {
    return this.costOf(purchase)?.price ?? 0;
  }

  getTimesCostType(purchase: number): number {
    return this.costOf(purchase)?.cost_type ?? 0;
  }

  private costOf(purchase: number): AltarCostRow | undefined {
    return this.costs[purchase] ?? this.costs[this.gCostTopLv];
  }
}
