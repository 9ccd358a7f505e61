/** What an empty cell is meant for, which its frame shows. */
export const PropGridType = { ITEM: 0, EQUIP: 1, TREASURE: 2 } as const;
