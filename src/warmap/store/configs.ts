import { type AmountCell, amountsOf } from '#items/prop/amounts';
import { type MapAwardVo, toMapAward } from '../tile/MapCheckVo';

type Table<Row> = Readonly<Record<string, Row | undefined>>;

/** An area is a rectangle of tiles from (x1, y1) to (x2, y2), both included. */
export interface MapAreaRow {
  readonly id: number;
  readonly name: string;
  /** One of `MapAreaType`. */
  readonly type: number;
  /** The id of the town in the area's middle; 0 for none. */
  readonly center_city: number;
  readonly x1: number;
  readonly y1: number;
  readonly x2: number;
  readonly y2: number;
  readonly parent_area: number;
  readonly child_area_list: readonly number[];
  // These fields are used by the overview of the world.
  readonly show_x: number;
  readonly show_y: number;
  readonly belong_country: number;
  readonly image: string;
}

/** A tile of a nation's city or of its outskirts. */
export interface MapTownRow {
  readonly id: number;
  readonly name: string;
  /** One of `MapType`. */
  readonly type: number;
  readonly level: number;
  readonly x: number;
  readonly y: number;
  /** The city to which the tile belongs. */
  readonly next_x: number;
  readonly next_y: number;
  readonly mini_map_seq: number;
}

/** The areas and towns of ordinary or of merged servers. */
export interface MapLandRows {
  readonly areas: Table<MapAreaRow>;
  readonly towns: Table<MapTownRow>;
}

/** The content of the resource "map_xx". */
export interface MapConfig {
  readonly normal: MapLandRows;
  readonly merged: MapLandRows;
  /** The frames of the decorations on empty tiles, by the tiles' keys. */
  readonly decorations: Table<string>;
}

export interface ManorRow {
  /** The `MapType` that the row describes. */
  readonly define: number;
  readonly lvl: number;
  /** The level that players see, if it differs from the tile's level. */
  readonly real_lvl?: number;
  /** The main-city level that the player needs to attack the monster. */
  readonly city_lvl?: number;
  readonly deploy_fight: number;
  readonly model_id: number;
  readonly first_award: readonly AmountCell[];
  readonly normal_award: readonly AmountCell[];
}

const awardsOf = (rows: ManorRow['first_award']) => amountsOf(rows).map(toMapAward);

/** A monster, or another target of the map, at one of its levels. */
export class ManorDataVo {
  readonly define: number;
  readonly lvl: number;
  readonly realLvl: number;
  readonly cityLvl: number;
  readonly deployFight: number;
  readonly modelId: number;
  readonly firstAwardList: readonly MapAwardVo[];
  readonly normalAwardList: readonly MapAwardVo[];

  constructor(
    readonly id: number,
    row: ManorRow,
  ) {
    this.define = row.define;
    this.lvl = row.lvl;
    this.realLvl = row.real_lvl ?? row.lvl;
    this.cityLvl = row.city_lvl ?? 0;
    this.deployFight = row.deploy_fight;
    this.modelId = row.model_id;
    this.firstAwardList = awardsOf(row.first_award);
    this.normalAwardList = awardsOf(row.normal_award);
  }
}
