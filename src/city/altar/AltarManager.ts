import { MainCityMapId } from '#core/const/MainCityMapId';
import { MoneyId } from '#core/money/MoneyId';
import type { MoneyRow } from '#core/money/MoneyTypeVo';
import { Manager } from '#core/state/Manager';
import type { AmountCell } from '#items/prop/amounts';
import { MainCityManager } from '#maincity/city/MainCityManager';
import type { AltarAwardMsgVo, M_ALTAR_INFO } from './messages';

type Table<Row> = Readonly<Record<string, Row>>;

/** The altar's values at one of its levels. */
export interface AltarAwardRow {
  /** How much of each resource one offering gives. */
  readonly award: readonly AmountCell[];
  readonly free_times: number;
  readonly total_times: number;
}

/** The price of a resource when it is bought for the first, second, … time. */
export interface AltarCostRow {
  readonly price: number;
  /** One of `MoneyType`. */
  readonly cost_type: number;
}

const ICONS: Readonly<Record<number, string>> = {
  [MoneyId.COPPER_COIN]: 'altar_json.altar_money_png',
  [MoneyId.WOOD]: 'altar_json.altar_wood_png',
  [MoneyId.FOOD]: 'altar_json.altar_food_png',
  [MoneyId.STONES]: 'altar_json.altar_mineral_png',
};

/** The altar's awards and prices, and the player's offerings of today. */
export class AltarManager extends Manager {
  /** The last purchase with a price of its own. All later ones cost the same. */
  gCostTopLv = this.kept(5);
  /** How many free purchases are left. */
  freeTimes = 0;
  /** How many purchases are left, including the free ones. */
  totalTimes = 0;
  awardList: readonly AltarAwardMsgVo[] = [];
  private refreshTime = 0;
  private awards: Table<AltarAwardRow> = this.kept({});
  private costs: Table<AltarCostRow> = this.kept({});

  /**
   * Takes a message about the altar. The first one says which resources there are; later ones only change their
   * numbers.
   */
  updateAlterInfoMsg({ freeNum, totalNum, awardVoArr, refreshTime }: M_ALTAR_INFO): void {
    this.freeTimes = freeNum.value;
    this.totalTimes = totalNum.value;
    this.refreshTime = refreshTime;
    MainCityManager.getInstance().setMapRedBubble(MainCityMapId.ALTAR, this.freeTimes > 0 ? 1 : 0);
    if (!this.awardList.length) this.awardList = awardVoArr;
    for (const { propId, baseNum, buyTimes } of awardVoArr) {
      const known = this.awardList.find((award) => award.propId === propId);
      if (known) Object.assign(known, { baseNum, buyTimes });
    }
  }

  /** When the purchases are available again, in the server's seconds. */
  getRefreshTime(): number {
    return this.refreshTime;
  }

  getIconByPropId(propId: number): string {
    return ICONS[propId] ?? '';
  }

  /** The price of the next purchase of a resource; null while it is free. */
  priceOf({ buyTimes }: AltarAwardMsgVo): MoneyRow | null {
    const next = buyTimes.value + 1;
    return this.freeTimes > 0 ? null : { type: this.getTimesCostType(next), val: this.getTimesCost(next) };
  }

  parseAwardCfg(table: Table<AltarAwardRow>): void {
    this.awards = table;
  }

  parseTimesCostCfg(table: Table<AltarCostRow>): void {
    this.costs = table;
    this.gCostTopLv = Math.max(0, ...Object.keys(table).map(Number));
  }

  /** By the altar's level. */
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
