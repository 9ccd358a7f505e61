/** Mixes an object's colours anew. */
export interface ColorMatrix {
  /**
   * Four rows of five, for red, green, blue and alpha: the factors of the old red, green, blue and alpha, and
   * what is added. All channels go from 0 to 1.
   */
  matrix: readonly number[];
}

/** A soft border of light, or a hard one when it is strong. */
export interface Glow {
  color: number;
  /** How far it reaches, in pixels of the stage. */
  blur: number;
  /** Above 1 it is solid for a part of its reach. */
  strength?: number;
  alpha?: number;
}

/** Plain data, so that it may stand among a game's constants. Its numbers may change; the next frame follows. */
export type Filter = ColorMatrix | Glow;
