import { HeroColorType } from '#core/color/HeroColorType';
import { NATION_COLOURS } from '#core/color/nationColours';
import { isNormalResPoint, MapType } from '#core/const/MapType';
import { ModelDir } from '#core/model/ModelDir';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { fromColor } from '#engine/text/TextRun';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { nationOfMap } from './questions';

/** The coordinates of a tile, or a place in the map's pixels. */
export interface MapPoint {
  readonly x: number;
  readonly y: number;
}

export const keyOf = (x: number, y: number): string => `${x}_${y}`;
/** A tile's key for maps with thousands of tiles. Looking up a number is several times faster than a text. */
export const tileIdOf = (x: number, y: number): number => x * 10_000 + y;

export const MapState = { NORMAL: 0, RUN_FOR: 1 } as const;
export const MapAreaType = { CITY_JUN: 1, CITY_ZHOU: 2, CITY_HUANG: 3 } as const;
export const EmpireAreaId = { KUSHAN_EMPIRE: 401, PARTHIAN_EMPIRE: 501, ROMAN_EMPIRE: 601 } as const;
export const MiniMapSize = { SIZE_1: 1, SIZE_2: 2 } as const;
const SpecialResourceType = { BUILD: 1, CAR: 2, HOLE: 3, RECRUIT: 4, WAREHOUSE: 5 } as const;
export const MapBattleLogType = { WAR_SITUATION: 1, INVESTIGATE: 2 } as const;
/** The direction in which an army faces, with the same numbers as for models. */
export const Dircetion = ModelDir;

const TEXT_TYPES: Readonly<Record<number, number | undefined>> = {
  [MapType.SPACE]: 59100,
  [MapType.WOOD]: 59101,
  [MapType.FARM]: 59102,
  [MapType.ORE]: 59103,
  [MapType.CITY_RES]: 59104,
  [MapType.ROYAL_RES]: 59105,
  [MapType.MONSTER]: 59106,
  [MapType.PLAYER]: 59107,
  [MapType.VILLAGE]: 59108,
  [MapType.NANBAN]: 32720,
  [MapType.FAMOUS_BOSS]: 7630000,
};
const TEXT_FIELD_BOSSES = [30112, 30113, 30114, 30115, 30116, 30117, 30118, 30119, 30120, 30121];
const TEXT_TOWNS = [53006, 994281, 994282, 994283, 994284, 994285, 994286, 994287, 994288, 994289];
const TEXT_BOXES = [7400001, 7400002, 7400003, 7400004, 7400005, 7400006];
// The texts for each camp, from 0.
const TEXT_CAMP_LEADS = [1000287, 1000284, 1000285, 1000286];
const TEXT_CAMP_TAGS = [1000291, 1000288, 1000289, 1000290];
const TEXT_CAMP_NATIONS = [1000295, 1000292, 1000293, 1000294];
const TEXT_CAMP_WORDS = [5303, 991100, 991102, 991101];
const TEXT_MERGED_NATIONS = [1000474, 1000475, 1000476];
const { WEI, SHU, WU } = HeroColorType;
const CAMP_COLORS = ['#E1C143', ...[WEI, WU, SHU].map((nation) => fromColor(NATION_COLOURS[nation]))];

/** The direction for each sector of the circle, from −180 degrees to 180. */
const SECTORS = [
  ModelDir.DOWN,
  ModelDir.RIGHT_DOWN,
  ModelDir.RIGHT,
  ModelDir.RIGHT_UP,
  ModelDir.UP,
  ModelDir.LEFT_UP,
  ModelDir.LEFT,
  ModelDir.LEFT_DOWN,
  ModelDir.DOWN,
];

const OUTSKIRTS: readonly number[] = [MapType.COUNTY_OUT, MapType.CITY_RES_OUT, MapType.ROYAL_RES_OUT];
const TOP_MONSTER_PICTURE = 8;
const PLAIN_CITY_PICTURE = 25;
/** The pictures of cities, each with the lowest level of city that has it. */
// biome-ignore format: a table
const CITY_PICTURES: readonly (readonly [level: number, picture: number])[] = [
  [100, 29], [90, 28], [85, 53], [81, 52], [77, 51], [72, 43], [68, 42], [64, 41], [59, 33], [55, 32], [51, 31],
];
/** The sheets with the pictures of larger cities, each with the lowest level on it. */
const CITY_SHEETS = [
  [90, 'pointRes_json'],
  [77, 'pointRes4_json'],
  [64, 'pointRes3_json'],
  [51, 'pointRes2_json'],
] as const;

const FRAMES: Readonly<Record<number, string | undefined>> = {
  [MapType.WOOD]: 'pointRes_wood_1',
  [MapType.FARM]: 'pointRes_farm_1',
  [MapType.ORE]: 'pointRes_ore_1',
  [MapType.VILLAGE]: 'pointRes_city_1',
};

/** For each picture, the point that lies on the tile's middle. */
const OFFSETS: readonly (readonly [frames: RegExp, x: number, y: number])[] = [
  [/^playerCity_1_1$/, 85, 44],
  [/^playerCity_(1_2|[2-8]|1[01])$/, 116, 54],
  [/^playerCity_9$/, 116, 69],
  [/^playerCity_1[2-5]$/, 108, 58],
  [/^pointRes_city_3$/, 122, 64],
  [/^pointRes_city_4$/, 138, 71],
  [/^pointRes_city_0_28$/, 140, 100],
  [/^pointRes_farm_1$/, 78, 58],
  [/^pointRes_ore_1$/, 78, 62],
  [/^pointRes_wood_1$/, 80, 58],
  [/^pointRes_treasureBox_[1-6]$/, 55, 40],
  [/^pointRes_city_[0-3]_29$/, 320, 250],
  [/^pointRes_city_[0-3]_3[12]$/, 255, 250],
  [/^pointRes_city_[0-3]_33$/, 290, 280],
  [/^pointRes_city_[0-3]_4[12]$/, 225, 190],
  [/^pointRes_city_[0-3]_43$/, 280, 250],
  [/^pointRes_city_[0-3]_51$/, 300, 250],
  [/^pointRes_city_[0-3]_52$/, 250, 230],
  [/^pointRes_city_[0-3]_53$/, 320, 230],
];
const offsets = new Map<string, MapPoint | null>();

const SPECIAL_ICONS: Readonly<Record<number, string | undefined>> = {
  [SpecialResourceType.BUILD]: 'special_res_build',
  [SpecialResourceType.CAR]: 'special_res_collect',
  [SpecialResourceType.HOLE]: 'special_res_hole',
  [SpecialResourceType.RECRUIT]: 'special_res_recruit',
  [SpecialResourceType.WAREHOUSE]: 'special_res_warehouse',
};

const YIELDS: Readonly<Record<number, number | undefined>> = {
  [MapType.WOOD]: MoneyId.WOOD,
  [MapType.FARM]: MoneyId.FOOD,
  [MapType.ORE]: MoneyId.STONES,
};

const textOr = (id: number | undefined) => (id ? LanguageUtil.getLanguage(id) : '');

/**
 * The name of a camp. On a merged server the nations choose their names; `merged` gives such a name the same form as
 * the texts have.
 */
function campName(camp: number, texts: readonly number[], merged: (name: string) => string): string {
  if (!texts[camp]) return '';
  const isRenamed = camp > 0 && GameManager.getInstance().isMergeServer;
  return HtmlUtil.color(isRenamed ? merged(nationOfMap.getCampName(camp)) : textOr(texts[camp]), CAMP_COLORS[camp]);
}

/** The world map's grid of diamonds, and the pictures and names of what stands on it. */
export class MapConst {
  /** The size of the box around a tile's diamond. On the screen, x grows to the lower right and y to the lower left. */
  static readonly GRID_WIDTH = 200;
  static readonly GRID_HEIGHT = 100;
  static readonly TOTAL_ROW = 350;
  static readonly TOTAL_COL = 350;
  /** The middle of the design stage. */
  static readonly GRID_TX = 320;
  static readonly GRID_TY = 568;

  static readonly isNormalResPoint = isNormalResPoint;

  /** The top left corner of the tile's box. */
  static getPixelByGridPos(x: number, y: number): MapPoint {
    return { x: ((x - y + MapConst.TOTAL_ROW - 1) * MapConst.GRID_WIDTH) / 2, y: ((x + y) * MapConst.GRID_HEIGHT) / 2 };
  }

  /** The tile's top vertex, which is the tile's middle in a layer that lies half a tile lower than the map. */
  static vertexOf(x: number, y: number): MapPoint {
    const corner = MapConst.getPixelByGridPos(x, y);
    return { x: corner.x + MapConst.GRID_WIDTH / 2, y: corner.y };
  }

  static getCentreByGridPos(x: number, y: number): MapPoint {
    const corner = MapConst.getPixelByGridPos(x, y);
    return { x: corner.x + MapConst.GRID_WIDTH / 2, y: corner.y + MapConst.GRID_HEIGHT / 2 };
  }

  /** The tile at a pixel of the map. Pixels outside the map give coordinates outside the grid. */
  static getGridPosByPixel(px: number, py: number): MapPoint {
    const across = px / MapConst.GRID_WIDTH - MapConst.TOTAL_ROW / 2;
    const down = py / MapConst.GRID_HEIGHT;
    return { x: Math.floor(across + down), y: Math.floor(down - across) };
  }

  /** The direction for an angle in degrees. 0 is up, and positive angles turn to the left. */
  static getDirection(angle: number): ModelDir | null {
    return Math.abs(angle) <= 180 ? SECTORS[Math.ceil((angle - 22.5) / 45) + 4] : null;
  }

  /** The frame of a tile's picture, without "_png"; empty for tiles without one. */
  static getPointResName(type: number, level: number, camp = 0): string {
    if (type === MapType.CITY_RES || type === MapType.ROYAL_RES) {
      const picture = MapConst.getCityResIdByLevel(level) ?? PLAIN_CITY_PICTURE;
      return `pointRes_city_${type === MapType.CITY_RES ? camp : 0}_${picture}`;
    }
    if (type === MapType.MONSTER || type === MapType.NANBAN) {
      return `pointRes_monster_${Math.min(level, TOP_MONSTER_PICTURE)}`;
    }
    return type === MapType.TREASURE_BOX ? `pointRes_treasureBox_${level}` : (FRAMES[type] ?? '');
  }

  /** The sheet and the frame of a tile's picture, also for a player's city. Null for tiles without one. */
  static getTilePicture(type: number, level: number, camp = 0, skin = 0): { frame: string; source: string } | null {
    const isPlayer = type === MapType.PLAYER;
    const frame = isPlayer ? MapConst.getPlayerCitySkin(level, skin) : MapConst.getPointResName(type, level, camp);
    const citySheet = type === MapType.CITY_RES && CITY_SHEETS.find(([from]) => level >= from)?.[1];
    const sheet = isPlayer ? 'playerCity_json' : citySheet || 'pointRes_json';
    return frame ? { frame, source: `${sheet}.${frame}_png` } : null;
  }

  static getCityResIdByLevel(level: number): number | null {
    return CITY_PICTURES.find(([from]) => level >= from)?.[1] ?? null;
  }

  /** The picture of a player's city. With the default skin it changes with the city's level. */
  static getPlayerCitySkin(level: number, mainCitySkin: number): string {
    if (mainCitySkin > 1) return `playerCity_${mainCitySkin}`;
    return level < 15 ? 'playerCity_1_1' : 'playerCity_1_2';
  }

  static getPointResOffset(frame: string): MapPoint | null {
    if (!offsets.has(frame)) {
      const [, x, y] = OFFSETS.find(([frames]) => frames.test(frame)) ?? [];
      offsets.set(frame, x === undefined || y === undefined ? null : { x, y });
    }
    return offsets.get(frame) ?? null;
  }

  /** The scale at which a picture fits into a window. Large cities have to be made smaller. */
  static getPointResScale(frame: string, adjustment = 0): number {
    const halfWidth = MapConst.getPointResOffset(frame)?.x ?? 0;
    return (1 + adjustment) * Math.min(1, 100 / halfWidth);
  }

  static getSpecialResourceUrl(type: number): string {
    return SPECIAL_ICONS[type] ? `${SPECIAL_ICONS[type]}_png` : '';
  }

  static getTreasureBoxNameByLv(level: number): string {
    return textOr(TEXT_BOXES[level - 1]);
  }

  /** The currency that a resource point yields; 0 for other tiles. */
  static getResIdByType(type: number): number {
    return YIELDS[type] ?? 0;
  }

  /** The frame of the icon of the currency that a resource point yields. */
  static getResIconByType(type: number): string {
    return MoneyUtil.getMoneyIconUrlByTid(MapConst.getResIdByType(type)).replace(/^.*\./, '');
  }

  /** The target's name in a report; without one, the name of its kind. */
  static getBattleReportNameByMapType(name: string, type: number): string {
    return name || MapConst.getMapTypeName(type);
  }

  static getMapTypeName(type: number): string {
    return textOr(TEXT_TYPES[type] ?? TEXT_FIELD_BOSSES[type - MapType.FIELD_BOSS_1]);
  }

  /** A city's marker on the minimaps, by its size from 1 to 3 or by its `MapType`. */
  static getCityResName(camp: number, sizeOrType: number): string {
    const grade = sizeOrType === MapType.ROYAL_RES ? 4 : Math.max(1, Math.min(sizeOrType, 3));
    return `miniMap_json.miniMap_city_${camp}_${grade}_png`;
  }

  /** The picture of a player's point on the radar, which is larger for a higher city. */
  static getMiniMapPlayerPointInfo(camp: number, cityLv: number): { picId: string } {
    return { picId: `miniMap_player_${camp}_${Math.min(1 + Math.floor(cityLv / 15), 3)}` };
  }

  /** The width of the minimap that shows the whole world. */
  static getMiniMapWidth(size: number): number {
    return size === MiniMapSize.SIZE_1 ? 200 : 620;
  }

  static getMiniMapHeight(size: number): number {
    return size === MiniMapSize.SIZE_1 ? 200 : 460;
  }

  static getCampColor(camp: number): string {
    return CAMP_COLORS[camp] ?? CAMP_COLORS[0];
  }

  /** "魏：" */
  static getCampColorName(camp: number): string {
    return campName(camp, TEXT_CAMP_LEADS, (name) => `${name}：`);
  }

  /** "[魏]" */
  static getCampColorName2(camp: number): string {
    return campName(camp, TEXT_CAMP_TAGS, (name) => `[${name}]`);
  }

  /** "魏国" */
  static getCampColorName3(camp: number): string {
    const merged = GameManager.getInstance().isMergeServer && TEXT_MERGED_NATIONS[camp - 1];
    if (merged) return LanguageUtil.getLanguage(merged, nationOfMap.getCampName(camp));
    return campName(camp, TEXT_CAMP_NATIONS, String);
  }

  /** "魏" */
  static getCampColorName4(camp: number): string {
    return campName(camp, TEXT_CAMP_WORDS, String);
  }

  /** "魏：12万" */
  static getCampHpStr(camp: number, totalHp: number): string {
    return MapConst.getCampColorName(camp) + MoneyUtil.formatMoney(totalHp);
  }

  static getTownNameById(id: number): string {
    return textOr(TEXT_TOWNS[id]);
  }

  static isOutskirts(type: number): boolean {
    return OUTSKIRTS.includes(type);
  }

  static isFieldBoss(type: number): boolean {
    return type >= MapType.FIELD_BOSS_1 && type <= MapType.FIELD_BOSS_10;
  }

  static isCanAttackPoint(tile: { readonly isHostile: boolean }): boolean {
    return tile.isHostile;
  }

  static isCityDefendTeam(armyId: number): boolean {
    return armyId >= 101 && armyId <= 119;
  }

  static isRoyalBattleTeam(armyId: number): boolean {
    return armyId >= 121 && armyId <= 132;
  }

  /** The kind of logs in a tab of the mail. The last tab has the scouts' reports. */
  static getLogTypeByTabIndex(tabIndex: number): number {
    return tabIndex === 4 ? MapBattleLogType.INVESTIGATE : MapBattleLogType.WAR_SITUATION;
  }
}
