/** Changes the colours of an object. */
export interface ColorMatrix {
  /**
   * Four rows for the new red, green, blue and alpha. Each row has the factors for the old red, green, blue and alpha,
   * and a number that is added. All values are from 0 to 1.
   */
  matrix: readonly number[];
}

/** Light around an object. If it is strong, it looks like a border. */
export interface Glow {
  color: number;
  /** The width of the light in pixels of the stage. */
  blur: number;
  /** Above 1, the inner part of the light is opaque. */
  strength?: number;
  alpha?: number;
}

/**
 * The data of a filter. It needs no renderer, so it can be a constant. If its numbers change, the next frame shows the
 * change.
 */
export type Filter = ColorMatrix | Glow;
