/**
 * Holds the codes, parameter keys and text ids that the expedition code shares, with one table of
 * texts for each kind of condition value.
 */
export const ExpeditionStatus = { NOT_DISPATCH: 0, DISPATCH: 1, CAN_RECEIVE: 2, HAS_RECEIVED: 3 } as const;
export const ExpeditionCondition = { CAMP: 1, QUALITY: 2, STAR: 3, ARM_TYPE: 4 } as const;

/** An `ExpeditionCondition` followed by its value. */
export type Condition = readonly number[];

export const ExpeditionParam = {
  LOCK_PRICE: 288,
  SPEED_UP_PRICE: 291,
  SPEED_UP_SECONDS: 292,
  BEST_COLOR: 373,
  REFRESH_PRICE: 7618001,
  REFRESH_PRICE_STEP: 7618002,
} as const;

export const REFRESH_TOKEN = 100222;
/**
 * Equal in number to `ExpeditionParam.REFRESH_PRICE` but unrelated to it: this one goes to the
 * help center, that one to `param`.
 */
export const EXPEDITION_HELP = 7618001;

/**
 * A value without an entry gives undefined, so whoever looks up a text must handle its absence.
 */
type TextsByValue = Readonly<Record<number, number | undefined>>;

const CAMP_TEXTS: TextsByValue = { 1: 991100, 2: 991101, 3: 991102, 4: 5303 };
const QUALITY_TEXTS: TextsByValue = { 2: 994119, 3: 994120, 4: 994121, 5: 994122, 6: 994123 };
const COLOR_TEXTS: TextsByValue = { 2: 45013, 3: 45012, 4: 45011, 5: 45010, 6: 45026 };
const STAR_TEXTS: TextsByValue = { 1: 994111, 2: 994112, 3: 994113, 4: 994114, 5: 994115, 6: 994116 };
const ARM_TEXTS: TextsByValue = { 1: 44040, 2: 44041, 3: 44042 };

export const ExpeditionConst = {
  CAMP_LANG_ID: CAMP_TEXTS,
  QUALITY_LANG_ID: QUALITY_TEXTS,
  QUALITY_LANG_ID2: COLOR_TEXTS,
  STAR_LANG_ID: STAR_TEXTS,
  ARM_LANG_ID: ARM_TEXTS,
} as const;
