/** The distance from a squad's origin, in pixels. */
export type Offset = readonly [x: number, y: number];
/** The figures' places, from the back to the front, which is the order of drawing. */
export type SquadLayout = readonly Offset[];

/** The kind of soldiers in a squad, with the same numbers as a hero's type of troops. */
export const Body = { FOOT: 1, HORSE: 2, BOW: 3 } as const;

type Row = readonly [y: number, ...xs: number[]];

const rows = (...all: Row[]): SquadLayout => all.flatMap(([y, ...xs]) => xs.map((x): Offset => [x, y]));
const turned = (layout: SquadLayout): SquadLayout => layout.map(([x, y]) => [-x, y]);
/** The layout for the other side, with each row sorted from left to right again. */
const mirrored = (layout: SquadLayout): SquadLayout => [...turned(layout)].sort((a, b) => a[1] - b[1] || a[0] - b[0]);

/** The rows leave a gap in the middle, where the hero stands. */
const BATTLE_ROWS = [-54, -30, 30, 58];
const BATTLE_6 = rows(...BATTLE_ROWS.map((y): Row => [y, -20, 14]));
const BATTLE_9 = rows(...BATTLE_ROWS.map((y): Row => [y, -30, -5, 20]));
const ROW_6_LEFT = rows([-70, -32, 14], [-35, -44, -2], [35, -64, -8], [75, -78, -16]);
const ROW_9 = rows([-70, -40, -9, 22], [-35, -52, -16, 10], [35, -72, -36, 0], [75, -86, -47, -8]);
const FORMATION_6 = rows([-42, -170, -90], [50, 50, -90, -16, -170]);
const FORMATION_9 = rows([-42, -100, -45], [30, 70, -45, 14, -100]);

/**
 * The places of a squad's figures. Lists with a 6 in their names are for riders, and those with `_2` for the defending
 * side.
 */
export const ModelConst = {
  TEST_MODEL_6_POS: BATTLE_6,
  TEST_MODEL_6_POS_2: turned(BATTLE_6),
  TEST_MODEL_9_POS: BATTLE_9,
  TEST_MODEL_9_POS_2: turned(BATTLE_9),

  MODEL_6_ROW_ONE_POS: rows([-70, -32, 14], [-35, -44, 2], [35, -64, -8], [75, -78, -16]),
  MODEL_6_ROW_ONE_LEFT_POS: ROW_6_LEFT,
  MODEL_6_ROW_ONE_RIGHT_POS: mirrored(ROW_6_LEFT),
  MODEL_9_ROW_ONE_POS: ROW_9,
  MODEL_9_ROW_ONE_LEFT_POS: ROW_9,
  MODEL_9_ROW_ONE_RIGHT_POS: mirrored(ROW_9),

  NEW_MODEL_6_ROW_ONE_POS: FORMATION_6,
  NEW_MODEL_6_ROW_ONE_LEFT_POS: FORMATION_6,
  NEW_MODEL_6_ROW_ONE_RIGHT_POS: rows([-90, -160, -100], [10, -160, -100, -30, 30]),
  NEW_MODEL_9_ROW_ONE_POS: FORMATION_9,
  NEW_MODEL_9_ROW_ONE_LEFT_POS: FORMATION_9,
  NEW_MODEL_9_ROW_ONE_RIGHT_POS: rows([-90, -100, -50], [-20, 50, 0, -50, -100]),

  MODEL_6_HERO_POS: [52, 0],
  MODEL_9_HERO_POS: [52, 0],
  MODEL_6_HERO_POS_2: [-52, 0],
  MODEL_9_HERO_POS_2: [-52, 0],
  NEW_MODEL_6_HERO_POS: [52, -52],
  NEW_MODEL_9_HERO_POS: [52, -52],
  NEW_MODEL_6_HERO_POS_2: [52, -104],
  NEW_MODEL_9_HERO_POS_2: [52, -104],

  /** How many soldiers are drawn behind the hero. */
  MODEL_6_HERO_INDEX: 4,
  MODEL_6_HERO_INDEX_2: 4,
  MODEL_9_HERO_INDEX: 6,
  MODEL_9_HERO_INDEX_2: 6,
} as const;
