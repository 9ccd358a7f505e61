import { listOf } from '#core/config/listOf';
import { amountsOf } from '#items/prop/amounts';
import { ComPropNumVo } from '#items/prop/ComPropNumVo';
import { HonourType } from './constants';

interface AwardRow {
  readonly tid: number;
  readonly num: number;
}

/** A column with several entries. Some tables have a list there, others a record with keys. */
type Column<Row> = Readonly<Record<string, Row>> | readonly Row[];

export const itemsOf = (column: Column<AwardRow>): ComPropNumVo[] =>
  amountsOf(column).map(({ tid, count }) => new ComPropNumVo(tid, count));

/** What a level of the main city allows. */
export class CountryConfigVo {
  help_num = 0;
}

export interface CountryLevelRow {
  readonly country_exp: number;
  readonly build_max_times: number;
  readonly build_free_times: number;
  readonly gift_store_max: number;
  readonly gift_get_max: number;
  readonly capacity?: Column<AwardRow>;
}

/** A level of the nation. */
export class CountryBuildCfgVo {
  /** How much experience the level takes. */
  readonly countryExp: number;
  readonly buildMaxTimes: number;
  readonly buildFreeTimes: number;
  readonly giftStoreMax: number;
  readonly giftGetMax: number;
  readonly capacity: ComPropNumVo[];

  constructor(
    readonly level: number,
    row: CountryLevelRow,
  ) {
    this.countryExp = row.country_exp;
    this.buildMaxTimes = row.build_max_times;
    this.buildFreeTimes = row.build_free_times;
    this.giftStoreMax = row.gift_store_max;
    this.giftGetMax = row.gift_get_max;
    this.capacity = itemsOf(row.capacity ?? []);
  }
}

export class HonourReachGloryAwardCfgVo {
  static readonly TYPE_BUILD = HonourType.BUILD;
  static readonly TYPE_COUNTRYWAR = HonourType.COUNTRY_WAR;
  static readonly TYPE_PRESTIGE = HonourType.PRESTIGE;
  static readonly TYPE_CITYWAR = HonourType.PRESTIGE;

  id = 0;
  type = 0;
  need = 0;
  award: Column<AwardRow> = [];

  get awardList(): ComPropNumVo[] {
    return itemsOf(this.award);
  }
}

/** The awards for the ranks from `first` to `last` in a ranking of honour. */
export class HonourRankAwardCfgVo {
  type = 0;
  first = 0;
  last = 0;
  award = new ComPropNumVo();
}

interface CountryTaskAwardRow extends AwardRow {
  readonly city_lvl_low: number;
  readonly city_lvl_high: number;
}

interface CountryTaskAwardCfgVo extends AwardRow {
  readonly lowMainCityLv: number;
  readonly highMainCityLv: number;
}

export interface CountryTaskRow {
  readonly dec: string;
  readonly funID: number;
  readonly client_str: string;
  readonly normal_award: Column<CountryTaskAwardRow>;
  readonly super_award: Column<CountryTaskAwardRow>;
}

const taskAwards = (column: Column<CountryTaskAwardRow>): CountryTaskAwardCfgVo[] =>
  listOf(column).map(({ tid, num, city_lvl_low, city_lvl_high }) => ({
    tid,
    num,
    lowMainCityLv: city_lvl_low,
    highMainCityLv: city_lvl_high,
  }));

export class CountryTaskCfgVo {
  readonly dec: string;
  readonly funId: number;
  readonly params: readonly string[];
  readonly award: readonly CountryTaskAwardCfgVo[];
  /** The awards for players with an office, in place of the usual ones. */
  readonly superAward: readonly CountryTaskAwardCfgVo[];

  constructor(row: CountryTaskRow) {
    this.dec = row.dec;
    this.funId = row.funID;
    this.params = row.client_str ? row.client_str.split(',') : [];
    this.award = taskAwards(row.normal_award);
    this.superAward = taskAwards(row.super_award);
  }

  getAwardList(mainCityLv: number, offId: number): CountryTaskAwardCfgVo[] {
    return (offId > 0 ? this.superAward : this.award).filter(
      ({ lowMainCityLv, highMainCityLv }) => lowMainCityLv <= mainCityLv && mainCityLv <= highMainCityLv,
    );
  }
}

export interface OfficeRow {
  readonly name: string;
  readonly type: number;
  readonly notice: number;
  readonly show: number;
  readonly abandon_city_num: number;
  readonly free_build: number;
  readonly free_war: number;
  readonly call: number;
  readonly free_call: number;
  readonly need_rank: number;
  readonly can_del_order: number;
}

export interface NobilityRow {
  readonly name: string;
  /** How much experience the promotion to this level takes. */
  readonly exp: number;
}

export interface NobilityBonusRow {
  readonly lvl: number;
  /** The bonus for each resource, in percent. */
  readonly award: Column<AwardRow>;
}

/** The price and the effect of a donation. `num` counts the player's donations of the day, from 1. */
export interface DonateCfgVo {
  readonly type: number;
  readonly num: number;
  /** An amount of gold for building, else an amount of the donated resource. */
  readonly cost: number;
  readonly country_exp: number;
  readonly nobility_exp: number;
}
