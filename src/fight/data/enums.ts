/** The mode that started a fight. */
export enum FightType {
  FIGHT_CITY = 0,
  FIGHT_TRIAL = 2,
  FIGHT_ARENA = 3,
  FIGHT_WARFARE_MAP_PVP = 10,
  FIGHT_WARFARE_MAP_MONSTER = 11,
  FIGHT_WARFARE_MAP_VILLAGE = 12,
  FIGHT_WARFARE_MAP_COUNTRY = 13,
  FIGHT_SELFBOSS = 14,
  FIGHT_TREASURE_BOX = 15,
  FIGHT_WORLDGOAL_BOSS = 16,
  FIGHT_NANBAN = 17,
  FIGHT_WARFARE_MAP_ROYAL = 18,
  FIGHT_WARFARE_MAP_FIELD_BOSS = 19,
  FIGHT_THOUSAND_FLOORS_TOWER = 20,
  FIGHT_DAILY_DUP = 21,
  FIGHT_HEGEMONY = 22,
  FIGHT_TEAM_PK = 23,
  FIGHT_HERO_RISK = 24,
  FIGHT_CAMP_BATTLE = 25,
  FIGHT_TOTAL_WAR = 26,
  CONQUER_BATTLE = 27,
  GOD_HERO_ROAD = 28,
  GUIDE_BATTLE = 29,
  FIGHT_ZHENGBA = 30,
}

/** Stands in place of a `FightType` while there is no fight. */
export const NO_FIGHT = -1;

export const WARFARE_MAP_FIGHTS: readonly FightType[] = [
  FightType.FIGHT_WARFARE_MAP_PVP,
  FightType.FIGHT_WARFARE_MAP_MONSTER,
  FightType.FIGHT_WARFARE_MAP_VILLAGE,
  FightType.FIGHT_WARFARE_MAP_COUNTRY,
  FightType.FIGHT_NANBAN,
  FightType.FIGHT_WARFARE_MAP_ROYAL,
  FightType.FIGHT_WARFARE_MAP_FIELD_BOSS,
];

/** The values of `result`, which always means the attacker's result. */
export const FightResult = { WON: 0, LOST: 1 } as const;

/** The attackers stand on the left. */
export enum FightBelong {
  ATTACK = 0,
  DEFENCE = 1,
}

export enum FightAttackType {
  NORMAL = 1,
  HIT_BACK = 2,
  DOUBLE_HIT = 3,
  KILL = 4,
}

export enum FightActionType {
  BUFF_ADD = 1,
  BUFF_REMOVE = 2,
  BUFF_TRIGGER = 3,
  SKILL = 4,
  ATTR = 5,
  HELP = 6,
  REBOUND = 7,
  TRANSFER = 8,
  SHIELD_ADD = 9,
  SHIELD_REMOVE = 10,
  SHIELD_ATTACK = 11,
  SUBBED_HERO = 12,
  BUFF_UPDATE = 13,
  ATTACK_TEXT = 14,
}

export enum FightActionState {
  /** The next skill waits until the state is `EXECUTE` again. */
  WAIT = 1,
  EXECUTE = 2,
}

export enum FightAttrReason {
  /** A rage skill. */
  XP_SKILL = 1,
  NORMAL_HURT = 2,
  MISS = 3,
  CRIT = 4,
  ADD_HP = 5,
  POISON = 6,
  REBOUND = 7,
  ADD_ANGER = 8,
  REDUCE_ANGER = 9,
  TRANSFER = 10,
  NORMAL_SKILL = 11,
  GOD_WEAPON = 12,
  ROUND_END = 13,
  DAMAGE_APPEND = 14,
}

export enum FightAttrType {
  /** Temporary troops, which count in addition to the real ones. */
  HP_TEMP = 995,
  HP = 996,
  ANGER = 997,
  MAX_ANGER = 998,
}

/** The kind of number that flies above a unit. */
export enum FightHurtType {
  REDUCE_HP = 0,
  MISS = 1,
  CRIT = 2,
  ADD_HP = 3,
  ADD_HP_TEMP = 4,
  REDUCE_HP_TEMP = 5,
  DAMAGE_APPEND = 66,
}

/** The word that flies above a unit. */
export enum FightAttackTextType {
  HIT_BACK = 1,
  DOUBLE_HIT = 2,
  KILL = 3,
  BLOCK = 4,
  PENETRATE = 5,
  REBOUND = 6,
  /** A gain or a loss of rage, by the value's sign. */
  ANGER = 7,
  DISPERSE = 8,
  PURIFICATION = 9,
  SUCK_HURT = 10,
  TRANSFER = 11,
  MISS = 12,
  NOT_YIELD = 13,
  GOD_HURT = 14,
  /** Used only within the client. The server can't send this number, which doesn't fit into its eight bits. */
  HELP = 999,
}

/** Milliseconds of playback time between a plain attack's hit and its end. */
export const NORMAL_SKILL_DELAY = 600;
/** Milliseconds that a rage skill adds to each of its waits. */
export const XP_SKILL_DELAY = 500;
