/** The items that move a city: to any tile, within its area, or to a random tile. */
export const MoveItem = { ANYWHERE: 110201, WITHIN_AREA: 110202, BY_LOT: 110203 } as const;
