/** What the city produces. The id of a building, divided by 1000, is one of these. */
export const PRODUCE_TYPE = { FOOD: 1, WOOD: 2, STONE: 3, TRAIN: 4, COPPER: 5 } as const;
