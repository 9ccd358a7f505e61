// What never changes on the world map: its areas, the nations' cities, and what grows on empty land.
import { MapType } from '#core/const/MapType';
import type { MapAreaRow, MapConfig, MapTownRow } from '#warmap/store/configs';

export const MAP_SIDE = 350;
const AREA_SIDE = 70;
const ACROSS = MAP_SIDE / AREA_SIDE;
const [COMMANDERY, PROVINCE, CAPITAL] = [1, 2, 3];

/** The commanderies, row by row, each with its chief city. */
const NAMES = `武威郡:姑臧 安定郡:临泾 太原郡:晋阳 常山郡:真定 涿郡:涿县
  天水郡:冀城 雍州:长安 河内郡:怀县 冀州:邺城 北海郡:剧县
  汉中郡:南郑 弘农郡:弘农 司隶:洛阳 陈留郡:陈留 下邳郡:下邳
  巴郡:江州 益州:成都 南阳郡:宛城 扬州:建业 吴郡:吴县
  永昌郡:不韦 武陵郡:临沅 长沙郡:临湘 豫章郡:南昌 会稽郡:山阴`.split(/\s+/);
const PROVINCES = [7, 9, 17, 19];
export const CAPITAL_AREA = 13;
/** The provinces in which the nations began. */
const HOMELANDS: Readonly<Record<number, number | undefined>> = { 9: 1, 19: 2, 17: 3 };
const PASSES = [
  ['北关', -20, -20],
  ['东关', 20, -20],
  ['南关', 20, 20],
  ['西关', -20, 20],
] as const;

/** From 0 up to 1, and always the same for a tile and a purpose. */
export function lotOf(x: number, y: number, purpose: number): number {
  let bits = Math.imul(x + 1, 0x27d4eb2d) ^ Math.imul(y + 1, 0x165667b1) ^ Math.imul(purpose + 1, 0x9e3779b1);
  bits = Math.imul(bits ^ (bits >>> 15), 0x85ebca6b);
  bits = Math.imul(bits ^ (bits >>> 13), 0xc2b2ae35);
  return ((bits ^ (bits >>> 16)) >>> 0) / 2 ** 32;
}

const cellOf = (id: number) => ({ column: (id - 1) % ACROSS, row: Math.floor((id - 1) / ACROSS) });

function parentOf(id: number): number {
  if (id === CAPITAL_AREA) return 0;
  if (PROVINCES.includes(id)) return CAPITAL_AREA;
  // Each province has one corner of the map, and half of the middle row or column.
  const { column, row } = cellOf(id);
  const [right, down] = [column - 2, row - 2];
  const isRight = right ? right > 0 : down < 0;
  const isDown = down ? down > 0 : right > 0;
  return PROVINCES[Number(isRight) + 2 * Number(isDown)];
}

export const AREAS: readonly MapAreaRow[] = NAMES.map((names, at) => {
  const id = at + 1;
  const { column, row } = cellOf(id);
  const kind = PROVINCES.includes(id) ? PROVINCE : COMMANDERY;
  return {
    id,
    name: names.split(':')[0],
    type: id === CAPITAL_AREA ? CAPITAL : kind,
    center_city: id * 1000,
    x1: column * AREA_SIDE,
    y1: row * AREA_SIDE,
    x2: (column + 1) * AREA_SIDE - 1,
    y2: (row + 1) * AREA_SIDE - 1,
    parent_area: parentOf(id),
    child_area_list: NAMES.map((_, other) => other + 1).filter((other) => parentOf(other) === id),
    show_x: 80 + 120 * column,
    show_y: 400 + 150 * row,
    belong_country: HOMELANDS[id] ?? 0,
    image: '',
  };
});

export function areaAt(x: number, y: number): MapAreaRow | undefined {
  const isOnMap = x >= 0 && y >= 0 && x < MAP_SIDE && y < MAP_SIDE;
  return isOnMap ? AREAS[Math.floor(y / AREA_SIDE) * ACROSS + Math.floor(x / AREA_SIDE)] : undefined;
}

type City = Pick<MapTownRow, 'id' | 'name' | 'type' | 'level' | 'x' | 'y' | 'mini_map_seq'>;

/** How many tiles around a city its picture may cover. */
const OUTSKIRTS = 2;

/** The city's own tile comes first. */
function withOutskirts(city: City, type: number): MapTownRow[] {
  const own = { ...city, next_x: city.x, next_y: city.y };
  const rows = [own];
  for (let x = city.x - OUTSKIRTS; x <= city.x + OUTSKIRTS; x++) {
    for (let y = city.y - OUTSKIRTS; y <= city.y + OUTSKIRTS; y++) {
      if (x !== city.x || y !== city.y) rows.push({ ...own, id: city.id + rows.length, type, x, y, mini_map_seq: 0 });
    }
  }
  return rows;
}

function townsOf({ id, type: kind, center_city, x1, y1 }: MapAreaRow): MapTownRow[] {
  const name = NAMES[id - 1].split(':')[1];
  const isRoyal = kind === CAPITAL;
  const [x, y] = [x1 + AREA_SIDE / 2, y1 + AREA_SIDE / 2];
  const type = isRoyal ? MapType.ROYAL_RES : MapType.CITY_RES;
  const level = isRoyal ? 100 : (kind === PROVINCE ? 77 : 64) + 4 * (id % 3);
  const chief = { id: center_city, name, type, level, x, y, mini_map_seq: 1 };
  return [
    ...withOutskirts(chief, isRoyal ? MapType.ROYAL_RES_OUT : MapType.CITY_RES_OUT),
    ...PASSES.flatMap(([side, right, down], at) => {
      const place = { id: center_city + 100 * (at + 1), x: x + right, y: y + down, mini_map_seq: at + 2 };
      const pass = { ...place, name: name + side, type, level: isRoyal ? 90 : 51 + 4 * ((id + at) % 3) };
      return withOutskirts(pass, isRoyal ? MapType.ROYAL_RES_OUT : MapType.COUNTY_OUT);
    }),
  ];
}

/** The nations' seats around the royal city, and one more town, which the first of them holds at the start. */
export const INNER_CITIES = [
  { name: '魏都', x: 151, y: 175, level: 85, camp: 1, isCapital: true },
  { name: '吴都', x: 199, y: 175, level: 85, camp: 2, isCapital: true },
  { name: '蜀都', x: 175, y: 199, level: 85, camp: 3, isCapital: true },
  { name: '孟津', x: 175, y: 151, level: 68, camp: 1, isCapital: false },
];

const innerTowns = INNER_CITIES.flatMap(({ name, x, y, level }, at) => {
  const id = CAPITAL_AREA * 1000 + 100 * (PASSES.length + 1 + at);
  return withOutskirts({ id, name, x, y, level, type: MapType.CITY_RES, mini_map_seq: 0 }, MapType.CITY_RES_OUT);
});

export const TOWNS: readonly MapTownRow[] = [...AREAS.flatMap(townsOf), ...innerTowns];
const TOWN_AT = new Map(TOWNS.map((town) => [town.x * MAP_SIDE + town.y, town]));

export const townAt = (x: number, y: number): MapTownRow | undefined => areaAt(x, y) && TOWN_AT.get(x * MAP_SIDE + y);

/** Where every new player's city stands. */
export const HOME = { x: 120, y: 160 };

/**
 * What always stands around the player's city, by the steps from it, so that everything can be tried without a search.
 */
// biome-ignore format: a table
export const NEIGHBOURS: readonly (readonly [right: number, down: number, type: number, level: number])[] = [
  [2, 1, MapType.MONSTER, 1], [-1, 2, MapType.MONSTER, 2], [-3, -2, MapType.MONSTER, 5], [5, 2, MapType.MONSTER, 6],
  [2, 5, MapType.MONSTER, 12], [-1, -2, MapType.FARM, 2], [1, -1, MapType.WOOD, 1], [-2, 0, MapType.ORE, 1],
  [2, 3, MapType.VILLAGE, 1], [-3, -4, MapType.TREASURE_BOX, 2], [5, 5, MapType.FARM, 3],
];
/** The cities of the nearest rivals, by the steps from the player's. */
// biome-ignore format: a table
export const NEIGHBOUR_CITIES = [[4, 3], [-5, -3], [-4, 3], [1, -4], [7, 7], [0, 6]] as const;

const RESERVED = new Set(
  [[0, 0], ...NEIGHBOURS, ...NEIGHBOUR_CITIES].map(([right, down]) => (HOME.x + right) * MAP_SIDE + HOME.y + down),
);

/** The kinds of decoration, with the number of pictures that each has. */
export const DECORATIONS = { pines: 3, grove: 3, blossom: 2, bamboo: 1, hill: 3, rocks: 2, pond: 2, shrubs: 2 };
export type Decoration = keyof typeof DECORATIONS;

/** Changes slowly from tile to tile, so that woods and hills come in stretches. */
function swell(x: number, y: number, purpose: number): number {
  const [u, v] = [x / 5, y / 5];
  const [left, top] = [Math.floor(u), Math.floor(v)];
  const along = (row: number) =>
    lotOf(left, row, purpose) * (left + 1 - u) + lotOf(left + 1, row, purpose) * (u - left);
  return along(top) * (top + 1 - v) + along(top + 1) * (v - top);
}

function kindAt(x: number, y: number): Decoration | undefined {
  const lot = lotOf(x, y, 1);
  if (swell(x, y, 2) > 0.72 && lot < 0.5) return lot < 0.33 ? 'hill' : 'pines';
  if (swell(x, y, 3) > 0.66 && lot < 0.42) return lot < 0.24 ? 'grove' : 'pines';
  const scattered = ['shrubs', 'shrubs', 'rocks', 'grove', 'grove', 'pines', 'blossom', 'pond', 'bamboo'] as const;
  return scattered[Math.floor(lot / 0.014)];
}

/** The frame of what grows or lies on a tile; such a tile never holds anything else. */
export function decorationAt(x: number, y: number): string | undefined {
  const kind = kindAt(x, y);
  const wouldHideHome = Math.hypot(x - HOME.x, y - HOME.y) < 2;
  if (!kind || wouldHideHome || townAt(x, y) || RESERVED.has(x * MAP_SIDE + y)) return undefined;
  return `pointRes_${kind}_${1 + Math.floor(lotOf(x, y, 4) * DECORATIONS[kind])}`;
}

/** A hill in front of the tile would hide what stands on it. */
export const isBehindHill = (x: number, y: number): boolean =>
  [kindAt(x + 1, y), kindAt(x, y + 1), kindAt(x + 1, y + 1)].includes('hill');

export function mapConfig(): MapConfig {
  const byId = <Row extends { id: number }>(rows: readonly Row[]) => Object.fromEntries(rows.map((r) => [r.id, r]));
  const land = { areas: byId(AREAS), towns: byId(TOWNS) };
  const decorations: Record<string, string> = {};
  for (let x = 0; x < MAP_SIDE; x++) {
    for (let y = 0; y < MAP_SIDE; y++) {
      const frame = decorationAt(x, y);
      if (frame) decorations[`${x}_${y}`] = frame;
    }
  }
  return { normal: land, merged: land, decorations };
}
