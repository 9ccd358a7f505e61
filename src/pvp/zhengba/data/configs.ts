// The rows of the tables that describe the contest's map. The columns are in snake case, and the records' fields in
// camel case.
import { likeDefault } from '#core/config/likeDefault';

type Snake<Name extends string> = Name extends `${infer First}${infer Rest}`
  ? `${First extends Lowercase<First> ? First : `_${Lowercase<First>}`}${Snake<Rest>}`
  : '';

/** The columns of a record's table, derived from the names of its fields. */
export type RowOf<Vo> = { readonly [Name in Exclude<keyof Vo, 'setData'> & string as Snake<Name>]?: Vo[Name] };

function fill<Vo extends object>(record: Vo, row: object): Vo {
  const columns = row as Record<string, unknown>;
  const fields = record as Record<string, unknown>;
  for (const name of Object.keys(record)) {
    const cell = columns[name.replace(/[A-Z]/g, (capital) => `_${capital.toLowerCase()}`)];
    fields[name] = likeDefault(cell ?? fields[name], fields[name]);
  }
  return record;
}

/** A point of the scene: a city's, or a bend of a road. */
export class BuildingPos {
  posX = 0;
  posY = 0;
}

export class ArmyStateCfg {
  /** The operations that this state allows. */
  nextIds: readonly number[] = [];
  /** The text that says why other operations aren't possible. */
  tips = '';
  icon = '';
  name = '';
  /** A `StateNameType`. */
  nameType = 0;
}

export class BuildButtonCfg {
  id = 0;
  icon = '';
  name = '';
}

/** The road between two neighbours. */
export class CityPathCfg {
  from = 0;
  to = 0;
  /** The ids of the road's bends, on the way from `from` to `to`. */
  posIds: readonly number[] = [];
}

/** An effect, and its offset from its city. */
export interface ZhengbaSceneEffectCfgVo {
  readonly effectId: number;
  readonly posX: number;
  readonly posY: number;
}

export type ZhengbaCityRow = Omit<RowOf<ZhengbaCityCfgVo>, 'open_day'> & { readonly openday?: number };

export class ZhengbaCityCfgVo {
  cityId = 0;
  name = '';
  initCamp = 0;
  type = 0;
  neighborCitys: readonly number[] = [];
  cityPos = 0;
  neutralRes = 0;
  weiRes = 0;
  shuRes = 0;
  wuRes = 0;
  skinName = '';
  skinX = 0;
  skinY = 0;
  ftName = '';
  /** The kind of garrison, and its number of armies. */
  monster = 0;
  monsterNum = 0;
  isCityAward = 0;
  isWorldTask = 0;
  scene = 0;
  /** The direction in which the defenders face, a `ModelDir`. */
  face = 0;
  solo = 0;
  isStateMark = 0;
  /** The first day of the competition on which enemies may attack the city. */
  openDay = 0;
  /** The hours of the day between which they may attack. */
  battleTime: readonly (readonly number[])[] = [];
  taxGold = 0;
  taxCopper = 0;
  taxFood = 0;

  setData(cityId: number, row: ZhengbaCityRow): this {
    return fill(this, { ...row, city_id: cityId, open_day: row.openday });
  }
}

export class ZhengbaBuildingResCfgVo {
  type_id = 0;
  resName = '';
  /** The picture's point that lies on the city's point. */
  posX = 0;
  posY = 0;
  zoom = 1;
  namePosy = 0;
  buttonPosy = 0;
  topPosy = 0;
  button: readonly number[] = [];
  type = 0;
  titeName = '';
  buildingBattleEffect: readonly ZhengbaSceneEffectCfgVo[] = [];
  buildingEffect: readonly ZhengbaSceneEffectCfgVo[] = [];
  sceneName = '';
  sceneNamePos: readonly number[] = [];
  armyPos: readonly number[] = [];
  jzzEffect = 0;
  guozhanEffect = 0;
  xinshouEffect = 0;
  kongxianEffect = 0;

  setData(typeId: number, row: RowOf<ZhengbaBuildingResCfgVo>): this {
    return fill(this, {
      ...row,
      type_id: typeId,
      building_battle_effect: Object.values(row.building_battle_effect ?? {}),
    });
  }
}

export interface ZhengbaFormationVo {
  readonly x: number;
  readonly y: number;
  readonly modelId: number;
}

type FormationColumn = Readonly<Record<number, { x: number; y: number; model_id: number }>>;

export type BattlePosRow = Omit<RowOf<ZhengbaBattlePosCfgVo>, 'attack_formation' | 'guard_formation'> & {
  readonly attack_formation?: FormationColumn;
  readonly guard_formation?: FormationColumn;
};

const formationOf = (column: FormationColumn = {}): ZhengbaFormationVo[] =>
  Object.values(column).map(({ x, y, model_id }) => ({ x, y, modelId: model_id }));

/** The places of the troops in a city's battle. */
export class ZhengbaBattlePosCfgVo {
  id = 0;
  attackFormation: readonly ZhengbaFormationVo[] = [];
  guardFormation: readonly ZhengbaFormationVo[] = [];
  attackPos: readonly (readonly number[])[] = [];
  guardPos: readonly (readonly number[])[] = [];
  /** This field and the next three have two points each: the start [x, y] and the place of the fight [x, y]. */
  singleAttackPos1: readonly (readonly number[])[] = [];
  singleGuardPos1: readonly (readonly number[])[] = [];
  singleAttackPos2: readonly (readonly number[])[] = [];
  singleGuardPos2: readonly (readonly number[])[] = [];

  setData(id: number, row: BattlePosRow): this {
    return fill(this, {
      ...row,
      id,
      attack_formation: formationOf(row.attack_formation),
      guard_formation: formationOf(row.guard_formation),
    });
  }
}

export class ZhengbaSceneMapCfgVo {
  id = 0;
  type = 0;
  width = 0;
  height = 0;
  fov = 1;
  maxFov = 1;
  minFov = 1;
  music = 0;
  mapResId = 0;
  resName = '';
  defX = 0;
  defY = 0;
  /** The speed of a march, in scene pixels per second. */
  speed = -1;
  useSpeedUp = 0;
  cityIds: readonly number[] = [];
  name = '';
  sceneEffect: readonly ZhengbaSceneEffectCfgVo[] = [];
  sceneModel: readonly number[] = [];
  granaryRate = 0;
  campRate = 0;
  isDrag = 0;
  enterNext = 0;
  isMinmap = 0;
  cityPosList: readonly { readonly id: number; readonly x: number; readonly y: number }[] = [];

  setData(id: number, row: RowOf<ZhengbaSceneMapCfgVo>, pointOf: (cityId: number) => BuildingPos | null): this {
    fill(this, { ...row, id });
    this.cityPosList = this.cityIds.flatMap((cityId) => {
      const point = pointOf(cityId);
      return point ? { id: cityId, x: point.posX, y: point.posY } : [];
    });
    return this;
  }
}
