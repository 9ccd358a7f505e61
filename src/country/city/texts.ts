/**
 * Keeps two text ids where several modules can import them.
 */
export const TEXT_REBUILD = 32509;
export const TEXT_OVER = 32522;
