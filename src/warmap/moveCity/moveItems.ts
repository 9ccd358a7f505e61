/** The items that move a city, by where they take it. */
export const MoveItem = { ANYWHERE: 110201, WITHIN_AREA: 110202, BY_LOT: 110203 } as const;
