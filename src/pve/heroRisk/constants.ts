export const RiskStatus = { CLOSED: 0, DISPATCH: 1, EXPLORING: 2 } as const;
export const HeroRiskGridType = { NONE: 0, BOSS: 1, GUARD: 2, BUFF: 3, BOX: 4, SHOP: 5 } as const;
export const GridStatus = { COVERED: 1, OPEN: 2, DONE: 3 } as const;
export const HeroStatus = { DEAD: 1, ALIVE: 2 } as const;
export const RiskItem = { RECOVERY: 100225, KILL_GUARD: 100226, SHOP_TOKEN: 100227 } as const;

export const BOARD_SIDE = 5;
export const PARTY_SIZE = 5;
export const RISK_HELP = 7622;
/** The system parameter with the floor that a player must have passed for the quick battle. */
export const PARAM_QUICK_BATTLE = 1269;

export const guardIdOf = (floor: number, gridId: number): number => floor * 100 + gridId;
