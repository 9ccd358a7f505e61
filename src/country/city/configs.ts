export interface ImperialGuardsVo {
  readonly heroId: number;
  readonly quality: number;
  readonly star: number;
  readonly level: number;
}

/** The columns of the table. The getters give them the names that the client uses. */
class CityLevelRow {
  level = 0;
  need_progress = 0;
  per_progress = 0;

  /** How much progress the level takes. */
  get needProgress(): number {
    return this.need_progress;
  }

  /** How much progress one build adds. */
  get perProgress(): number {
    return this.per_progress;
  }
}

export class CapitalLvlUpCfgVo extends CityLevelRow {
  imperial_guards: Readonly<Record<string, ImperialGuardsVo>> = {};

  get imperialGuards(): ImperialGuardsVo[] {
    return Object.values(this.imperial_guards);
  }
}

export class FamousCityLvlUpCfgVo extends CityLevelRow {
  type = 0;
  price_begin = 0;
  price_add = 0;

  /** The price in gold of the first build that isn't free. */
  get priceBegin(): number {
    return this.price_begin;
  }

  /** By how much each further build costs more. */
  get priceAdd(): number {
    return this.price_add;
  }
}

export class CapitalCfgVo {
  x = 0;
  y = 0;
}

export class FamousCityCfgVo extends CapitalCfgVo {
  /** The number of the city's area on the minimap. */
  seq = 0;
  /** How many points the city gives to the nation that holds it. */
  points = 0;
}

export class ManorGuideCfgVo {
  pic = 0;
  explainId = 0;
}
