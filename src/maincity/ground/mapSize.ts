/** The ground is cut into square tiles of so many pixels of the scene. */
export const TILE_SIZE = 512;
export const TILE_COLUMNS = 11;
export const TILE_ROWS = 9;

export const MAP_WIDTH = TILE_COLUMNS * TILE_SIZE;
export const MAP_HEIGHT = TILE_ROWS * TILE_SIZE;
