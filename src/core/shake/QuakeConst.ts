/** The data of a shake: pixels, seconds, and the number of frames between two steps. */
export interface QuakeData {
  readonly intensity: number;
  readonly time: number;
  readonly speed?: number;
  /** The pixels for each axis, if `intensity` is 0. */
  readonly tx?: number;
  readonly ty?: number;
}

const jitter = (reach: number, time: number): QuakeData => ({ intensity: 0, tx: reach, ty: reach, time });

/** The shakes of the game. Those with a direction are for `QuakeUtil.dirquake`. */
export const QuakeConst = {
  QUAKE_DATA_1: jitter(24, 0.2),
  QUAKE_DATA_2: jitter(24, 0.6),
  QUAKE_DATA_3: jitter(6, 1),
  QUAKE_DATA_4: jitter(12, 0.6),
  DIR_QUAKE_DATA_1: { intensity: 6, time: 0.2, speed: 1 },
  DIR_QUAKE_DATA_2: { intensity: 24, time: 0.2, speed: 3 },
  DIR_QUAKE_DATA_3: { intensity: 6, time: 0.6, speed: 1 },
  DIR_QUAKE_DATA_4: { intensity: 12, time: 0.6, speed: 1 },
} as const satisfies Record<string, QuakeData>;
