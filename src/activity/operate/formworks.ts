import { SystemIconID } from '#core/const/SystemIconID';

/**
 * The groups into which activities are sorted. Each group has an icon, whose name it bears here, and a title for the
 * window.
 */
export const LIMITED_TIMEEXCHANGE_FORMWORK = {
  OPERATE_ACTIVITY: 1,
  HAPPY_NEW_YEAR: 2,
  SPRING_BLOOM: 3,
  FAMILY: 4,
  DRAGON_BOAT_FESTIVAL: 5,
  SUMMER_WIND: 6,
  ROMANTIC_QIXI_FESTIVAL: 7,
  MID_AUTUMN: 8,
  NATIONAL_DAY: 9,
  HALLOWEEN: 10,
  WINTER_DAY: 11,
  MERRY_CHRISTMAS: 12,
  YUAN_DAN: 13,
  XIAO_NIAN_XI_LE: 14,
  LANTERN_FESTIVAL: 15,
  ANNIVERSARY_CELEBRATION: 16,
  HARD_WORKING_RICH: 17,
  QI_LE_RONG_RONG: 18,
  GOD_HERO_COMING: 30,
  JUE_SHI_SHEN_BING: 31,
} as const;

type Name = keyof typeof LIMITED_TIMEEXCHANGE_FORMWORK;

export const GENERAL_FORMWORK = LIMITED_TIMEEXCHANGE_FORMWORK.OPERATE_ACTIVITY;

/** The `SystemIconID` of each formwork. */
export const FORMWORK_ICONS: ReadonlyMap<number, number> = new Map(
  Object.entries(LIMITED_TIMEEXCHANGE_FORMWORK).map(([name, formwork]) => [formwork, SystemIconID[name as Name]]),
);

// biome-ignore format: a table
const TITLES: Readonly<Record<number, number>> = {
  1: 273, 2: 390, 3: 399, 4: 405, 5: 428, 6: 432, 7: 438, 8: 443, 9: 446, 10: 470, 11: 473, 12: 475, 13: 474,
  14: 476, 15: 477, 16: 478, 17: 479, 18: 480, 19: 481, 20: 482, 21: 483, 22: 472, 23: 484, 30: 468, 31: 485,
};

export const titleOfFormwork = (formwork: number): number => TITLES[formwork] ?? TITLES[GENERAL_FORMWORK];
