// What a building gives at its level, and what the next one adds, as markup.
import { AltarManager } from '#city/altar/AltarManager';
import { CampManager } from '#city/camp/CampManager';
import { ProduceManager } from '#city/produce/ProduceManager';
import { WareHouseResType } from '#city/storehouse/WareHouseProtectVo';
import { wareHouseManager } from '#city/storehouse/wareHouseManager';
import { ColorUtil } from '#core/color/ColorUtil';
import { CAMP_BUILDING_ID_ARRAY, MainCityMapId as Id } from '#core/const/MainCityMapId';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { StringUtil } from '#core/text/StringUtil';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { isResBuild } from '../city/buildingIds';
import { MainCityManager } from '../city/MainCityManager';

/**
 * An empty string means that there is nothing to tell about this building or level.
 */
type LevelText = (level: number, maxLevel: number, buildId: number) => string;

const TEXT_PER_HOUR = 1000576;
/** 100 percent. Rates are in hundredths of a percent. */
export const FULL_RATE = 10_000;

/**
 * Asked for at each use, so that loading this module doesn't need the manager yet.
 */
const city = () => MainCityManager.getInstance();
const white = (text: string | number) => HtmlUtil.color(text, ColorUtil.WHITE_STR);

export const gainText = (gain: string | number): string => HtmlUtil.color(`+${gain}`, ColorUtil.GREEN_STR);

/** Writes the value of a placeholder. `gain` is what the next level adds, or null if there is none. */
type Write = (value: number, gain: number | null) => string;

/**
 * Zero is a gain like any other and gives "+0". Null leaves the gain out.
 */
const gained = (gain: number | null) => (gain === null ? '' : gainText(gain));
const usual: Write = (value, gain) => white(value) + gained(gain);
const plain: Write = (value, gain) => value + gained(gain);
/**
 * Treats a gain of zero as none. Soldiers of level 1 that stay at level 1 are shown as "1", not
 * "1+0".
 */
const ifRising: Write = (value, gain) => usual(value, gain !== null && gain > 0 ? gain : null);
/**
 * The unit belongs to the white value, and the gain goes without it: 2400/小时+600.
 */
const hourly: Write = (value, gain) => white(value + LanguageUtil.getLanguage(TEXT_PER_HOUR)) + gained(gain);
const spaced: Write = (value, gain) => white(`${value} `) + gained(gain);

/**
 * Makes a function that fills a level's description with its values. The text is empty if the tables don't have the
 * level.
 */
function filled(
  valuesAt: (level: number, buildId: number) => readonly number[] | null,
  writers: readonly Write[],
): LevelText {
  // Values, writers and the placeholders of the description go together by position, so all three
  // must keep the same order.
  return (level, maxLevel, buildId) => {
    const now = valuesAt(level, buildId);
    if (!now) return '';
    // Null at the highest level, which makes every gain null below.
    const next = level < maxLevel ? valuesAt(level + 1, buildId) : null;
    const values = writers.map((write, i) => write(now[i], next && next[i] - now[i]));
    return StringUtil.substituteArr(description(level, maxLevel, buildId), values);
  };
}

export const description: LevelText = (level, _maxLevel, buildId) =>
  city().getDescInBuildLvlConfigByIdAndLv(buildId, level);

export function production(level: number, maxLevel: number, buildId: number, capacityRate = FULL_RATE): string {
  const valuesAt = (at: number) => {
    // The thousands of the id are the type of the resource building: 1001 gives 1.
    const row = ProduceManager.getInstance().getLvVoByTypeAndLevel(Math.floor(buildId / 1000), at);
    const capacity = row?.capacityArr[0]?.count ?? 0;
    // Each level is rounded down before the gain is taken, so the gain is the exact difference
    // between the two capacities as shown. With a rate of 10,500, a capacity of 19,200 becomes
    // 20,160.
    return row && [row.awardArr[0]?.count ?? 0, Math.floor((capacity * capacityRate) / FULL_RATE)];
  };
  return filled(valuesAt, [hourly, spaced])(level, maxLevel, buildId);
}

export const barracks = filled(
  (level, buildId) => {
    const row = CampManager.getInstance().getCampLvConfig(buildId, level);
    // A level without a row passes on an empty result, for which `filled` returns an empty text.
    return row && [row.capacity, row.recruit_num, row.soldier_lvl];
  },
  [usual, usual, ifRising],
);

export const wall = filled(
  (level, buildId) => {
    const defence = city().getDataInBuildLvlConfigByIdAndLv(buildId, level);
    // A defence of zero counts as a missing level too.
    return defence ? [defence, city().getData2InBuildLvlConfigByIdAndLv(buildId, level)] : null;
  },
  [plain, plain],
);

/**
 * Not made with `filled`, since the gain comes after the whole description and not inside the
 * placeholder. The values are hundredths of a percent: 1250 now and 1500 next give 12.5% and
 * +2.5%.
 */
export const forge: LevelText = (level, maxLevel, buildId) => {
  const [now, next] = [level, level + 1].map((at) => city().getDataInBuildLvlConfigByIdAndLv(buildId, at));
  const text = StringUtil.substituteArr(description(level, maxLevel, buildId), [white(`${now / 100}%`)]);
  return next && level < maxLevel ? text + gainText(`${(next - now) / 100}%`) : text;
};

export const storehouse = filled(
  (level) => {
    const row = wareHouseManager.getInstance().getWareHouseDataByLv(level);
    const { WOOD, FOOD, STONE } = WareHouseResType;
    // Wood, food, stone is the order of the placeholders in the description.
    return row && [WOOD, FOOD, STONE].map((type) => row.protectedOf(type));
  },
  [usual, usual, usual],
);

export const altar = filled(
  (level) => {
    const row = AltarManager.getInstance().getAwardConfByLv(level);
    return row && [row.free_times, row.total_times];
  },
  [usual, usual],
);

/**
 * Resource buildings aren't listed here, because `anyBuilding` recognises them by their id. The
 * main city and the science building show their description as it is, without values to fill in.
 */
const BY_BUILDING: Readonly<Record<number, LevelText | undefined>> = {
  [Id.MAINCITY]: description,
  [Id.SCIENCE]: description,
  [Id.WALL]: wall,
  [Id.FORGE]: forge,
  [Id.STORE]: storehouse,
  [Id.ALTAR]: altar,
  [Id.PRODUCE_TRAINING]: production,
  ...Object.fromEntries(CAMP_BUILDING_ID_ARRAY.map((id) => [id, barracks])),
};

/**
 * Passes no capacity rate, so `production` uses the full rate here. A building without an entry
 * gives an empty text.
 */
export const anyBuilding: LevelText = (level, maxLevel, buildId) =>
  (isResBuild(buildId) ? production : BY_BUILDING[buildId])?.(level, maxLevel, buildId) ?? '';
