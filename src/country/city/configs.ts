export interface ImperialGuardsVo {
  readonly heroId: number;
  readonly quality: number;
  readonly star: number;
  readonly level: number;
}

/** The table's columns, and their names in the client. */
class CityLevelRow {
  level = 0;
  need_progress = 0;
  per_progress = 0;

  /** What completes the level. */
  get needProgress(): number {
    return this.need_progress;
  }

  /** What one build adds. */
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

  /** The gold for the first build that is bought. */
  get priceBegin(): number {
    return this.price_begin;
  }

  /** What each further one costs more. */
  get priceAdd(): number {
    return this.price_add;
  }
}

export class CapitalCfgVo {
  x = 0;
  y = 0;
}

export class FamousCityCfgVo extends CapitalCfgVo {
  /** Its block of ground on the minimap. */
  seq = 0;
  /** What it counts for the nation that holds it. */
  points = 0;
}

export class ManorGuideCfgVo {
  pic = 0;
  explainId = 0;
}
