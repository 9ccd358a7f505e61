/** What kind of item belongs into an empty cell. The frame shows this. */
export const PropGridType = { ITEM: 0, EQUIP: 1, TREASURE: 2 } as const;
