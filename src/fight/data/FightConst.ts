import type { Point } from '#engine/display/DisplayObject';

const MIDDLE = 320;
/** The y of the field's far edge, and the scale of things there. */
const FAR_Y = 300;
const FAR_SCALE = 0.8;
/** The y of each lane, from far to near. Figures in the nearest lane have their full size. */
const LANES = [480, 650, 830] as const;
/** The distances from the middle of the field to the front row and to the back row. */
const ROWS = [110, 245] as const;
/** The distance between an attacking squad and its target. */
const REACH = 170;
const LEFT = -1;
const RIGHT = 1;

const scaleAtDepth = (depth: number) => FAR_SCALE + ((1 - FAR_SCALE) * depth) / (LANES[2] - FAR_Y);
const getPosScale = (y: number): number => scaleAtDepth(y - FAR_Y);
const pointAt = (across: number, y: number): Point => ({ x: Math.round(MIDDLE + across * getPosScale(y)), y });

function places(side: number, forward = 0): readonly Point[] {
  return ROWS.flatMap((row) => LANES.map((y) => pointAt(side * (row - forward), y)));
}

type PlacesByPlace = Readonly<Record<number, readonly number[]>>;
const FRONT = [1, 2, 3];
const BACK = [4, 5, 6];

/**
 * The field, as it lies on a screen of 640 × 1136. Places 1 to 3 are a side's front row, from the far lane to the
 * near one, and p + 3 stands behind p. Lists of points are indexed by `posIndex` − 1.
 */
export const FightConst = {
  Attack_Pos: places(LEFT),
  Def_Pos: places(RIGHT),
  /**
   * For each place of the attackers, the point from which an enemy strikes it. `Def_Hit_Pos` is the same for the
   * defenders.
   */
  Attack_Hit_Pos: places(LEFT, REACH),
  Def_Hit_Pos: places(RIGHT, REACH),
  /** The point from which an enemy strikes the whole side. */
  Attack_Skill_Pos: pointAt(RIGHT * 30, LANES[1]),
  Def_Skill_Pos: pointAt(LEFT * 30, LANES[1]),
  /** The places in a unit's row, and those in its column. Unlike in the lists above, the keys are `posIndex`. */
  Row_Pos_Index: { 1: FRONT, 2: FRONT, 3: FRONT, 4: BACK, 5: BACK, 6: BACK } as PlacesByPlace,
  Column_Pos_Index: { 1: [1, 4], 2: [2, 5], 3: [3, 6], 4: [1, 4], 5: [2, 5], 6: [3, 6] } as PlacesByPlace,
  /** The places of the campaign's idle battle. */
  City_Attack_Pos: places(LEFT),
  City_Def_Pos: places(RIGHT),

  /** Pixels in a second of playback time. */
  MOVE_SPEED: 700,
  BACK_SPEED: 900,
  BUFF_ICON_COUNT: 5,

  getPosScale,
  /** The field's own coordinates begin in the middle of its far edge. */
  scenePosToFightPos: (x: number, y: number): Point => ({ x: x - MIDDLE, y: y - FAR_Y }),
  fightPosToScenePos: (x: number, y: number): Point => ({ x: x + MIDDLE, y: y + FAR_Y }),
  /**
   * Converts an x between the field as it is seen, which gets narrower towards its far edge, and a flat field without
   * perspective.
   */
  posXTriangleToRect: (x: number, y: number): number => x / scaleAtDepth(y),
  posXRectToTriangle: (x: number, y: number): number => x * scaleAtDepth(y),

  /** The unit's place on the field; undefined for a place that doesn't exist. */
  placeOf({ isAttacker, posIndex }: { readonly isAttacker: boolean; readonly posIndex: number }): Point | undefined {
    return (isAttacker ? FightConst.Attack_Pos : FightConst.Def_Pos)[posIndex - 1];
  },
} as const;
