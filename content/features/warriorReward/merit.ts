/** The points of the pass, as an item. */
export const MERIT = 7731102;
