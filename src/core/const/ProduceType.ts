/** What the city produces. A building's kind is its id in thousands. */
export const PRODUCE_TYPE = { FOOD: 1, WOOD: 2, STONE: 3, TRAIN: 4, COPPER: 5 } as const;
