/** The size of the ground's square tiles, in pixels of the scene. */
export const GROUND_TILE = 512;
export const TILE_COLUMNS = 11;
export const TILE_ROWS = 9;

export const GROUND_WIDTH = TILE_COLUMNS * GROUND_TILE;
export const GROUND_HEIGHT = TILE_ROWS * GROUND_TILE;
