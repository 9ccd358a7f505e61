export const ZhengbaCampType = { WEI: 1, SHU: 2, WU: 3, QUN: 4 } as const;

export const ZhengbaCityType = { Capital: 1, TyroCity: 2, WorldGranary: 3, Town: 4, Pass: 5, Metropolis: 6 } as const;

export const ContestCityState = { PEACE: 0, BATTLE: 1 } as const;

/** An army's states. The operations that lead to them have the same numbers. */
export const ZhengbaArmyOpType = {
  FREE: 0,
  MOVE: 1,
  ATTACK: 2,
  DEFEND: 3,
  BATTLE: 4,
  COLLET: 5,
  WORLD_SET_AFK: 6,
} as const;

/** The operation of answering a call for help. There is no state for it. */
export const OP_ANSWER_CALL = 1004;

/** What the text under an army's portrait shows. */
export const StateNameType = { STATE: 0, CITY: 1, TIME: 3 } as const;

export const ZhengbaCityBattleType = { ARMY_BATTLE: 0, SINGLE_PICK: 1 } as const;
export const ZhengbaCityBattleVideoType = { SINGLE_PICK: 1, ARMY_BATTLE: 2 } as const;
export const ZhengbaCityBattleLogType = { BATTLE: 1, CAPTURE: 2 } as const;

export const DispatchResult = { ACCEPTED: 0, NO_ROUTE: 1, CANNOT_MARCH: 2, CLOSED: 3, BESIEGED: 4 } as const;

export const ZhengbaBuildingBtnType = {
  INFO: 0,
  LEVEL_UP: 1,
  FAST_RECRUIT: 2,
  RESEARCH: 3,
  FAST_LEVEL_UP: 4,
  TECHNOLOGY: 5,
  CANCEL_LEVEL_UP: 6,
  CANCEL_RESEARCH: 7,
  ENTER_WAREHOUSE: 8,
  ENTER_TRAINING_FIELD: 9,
  ENTER_ASSETS_INFO: 10,
  MAIN_BUILDING_INFO: 11,
  SOLDIER_TRAIN_CLEAR_CD: 12,
  WORLD_LOOK: 1001,
  ENTER_ARMY_INFO: 2001,
  ENTER_FORMATION: 2002,
  WORLD_WITHDRA_ARMY: 2003,
  WORLD_ASSETS_OBTAIN: 2004,
  WORLD_ARMY_POSITION: 2005,
  WORLD_ARMY_CLEAR_MOVE_CD: 2006,
  WORLD_ARMY_MOVE_ENTER_CITY: 2010,
  WORLD_ARMY_ADD_TROOP: 2011,
  WORLD_CAPITAL_POSITION: 2013,
  WORLD_GRANARY_POSITION: 2014,
  ANCIENT_REGISTER: 3001,
  ANCIENT_CANNEL_REGISTER: 3002,
  STATE_WAR_MOVE: 4001,
  STATE_WAR_LOOK_FINGHT: 4002,
  STATE_WAR_CALLED: 4003,
  STATE_WAR_ENTER: 4004,
  NATIONL_WAR_WITHDRA_ARMY: 4005,
  NATIONL_WAR_ADD_TROOP: 4006,
  NATIONL_WAR_CHALLENGE: 4007,
  CITY_BATTLE_ARMY_INFO: 5001,
  CITY_BATTLE_CALL: 5002,
  CITY_BATTLE_SINGLE_PICK: 5003,
  CITY_BATTLE_DEAD_BATTLE: 5004,
  CITY_BATTLE_INSPIRE: 5005,
} as const;

/** The system parameters of the contest's map. */
export const ContestParam = {
  CALL_ITEM: 1001,
  CALL_PRICE: 1002,
  /** The number of armies that can answer a call. */
  CALL_ANSWERS: 1003,
  PK_ITEM: 1101,
  PK_PRICE: 1102,
  INSPIRE_ITEM: 1159,
  INSPIRE_PRICE: 1160,
  /** How much an inspiration adds, in percent. */
  INSPIRE_ATTACK: 1161,
  INSPIRE_DEFENCE: 1162,
} as const;

export const CONTEST_SCENE = 1002;
export const CONTEST_ARMIES: readonly number[] = [1, 2, 3, 4];
export const MAP_WIDTH = 5000;
export const MAP_HEIGHT = 6395;
