import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

export class RoyalBattleAttackMsgVo extends BaseMsg {
  campId = new Int8();
  totalHp = 0;
}

export class RoyalBattleScoreMsgVo extends BaseMsg {
  campId = new Int8();
  score = 0;
}

export class RoyalBattleCityMsgVo extends BaseMsg {
  /** 1 to 3: the city of the nation with this number, 4: the royal city. */
  id = 0;
  cityName = '';
  attackHp = 0;
  defendHp = 0;
  fightTime = 0;
  selfHp = 0;
  myCountryHp = 0;
  /** The nation that holds it. 0: none, 1: Wei, 2: Wu, 3: Shu. */
  defendCamp = new Int8();
  attackList = [new RoyalBattleAttackMsgVo()];
  embattleIds = [0];
  campScores = [new RoyalBattleScoreMsgVo()];
}

export class RoyalRankMsgVo extends BaseMsg {
  rank = new Int16();
  userId = new Int64();
  name = '';
  campId = new Int8();
  /** The player's kills. */
  score = 0;
  /** How many treasure chips the place gives. */
  awardNum = 0;
  headId = 0;
  level = new Int16();
}

export class RoyalStoreMsgVo extends BaseMsg {
  index = 0;
  tid = 0;
  /** In treasure chips. */
  price = 0;
  leftCount = 0;
}

export class RoyalDayAwardMsgVo extends BaseMsg {
  id = 0;
  /** 1 if the award has been claimed. */
  state = new Int8();
  awards = [new PropBaseMsgVo()];
}

export class RoyalAwardStateMsgVo extends BaseMsg {
  id = new Int16();
  /** 0: not earned, 1: claimable, 2: claimed. */
  state = new Int8();
}

export class RoyalAwardTakeMsgVo extends RoyalAwardStateMsgVo {
  awardList = [new PropBaseMsgVo()];
}

export class C_ROYAL_LIST extends SteadyCmd {
  static readonly CMD = 42610;
}

export class M_ROYAL_LIST extends BaseMsg {
  static readonly MSG = 42610;
  list = [new RoyalBattleCityMsgVo()];
}

export class C_ROYAL_DATA extends SteadyCmd {
  static readonly CMD = 42611;
  id = 0;
}

export class M_ROYAL_DATA extends BaseMsg {
  static readonly MSG = 25053;
  id = 0;
  cityName = '';
  selfHp = 0;
  /** The nation that holds it. 0: none, 1: Wei, 2: Wu, 3: Shu. */
  defendCamp = new Int8();
  attackList = [new RoyalBattleAttackMsgVo()];
  embattleIds = [0];
  posX = new Int16();
  posY = new Int16();
}

export class M_ROYAL_UP_CITY_INFO extends BaseMsg {
  static readonly MSG = 42612;
  id = 0;
  /** The nation that holds it. 0: none, 1: Wei, 2: Wu, 3: Shu. */
  defendCamp = new Int8();
  attackList = [new RoyalBattleAttackMsgVo()];
}

export class M_ROYAL_CAMP_RANK_LIST extends BaseMsg {
  static readonly MSG = 42613;
  list = [new RoyalBattleScoreMsgVo()];
}

export class M_ROYAL_NEXT_BATTLE_TIME extends BaseMsg {
  static readonly MSG = 42614;
  /** The time left, in seconds. */
  leftTime = 0;
}

export class C_ROYAL_RANK extends SteadyCmd {
  static readonly CMD = 42615;
}

export class M_ROYAL_RANK extends BaseMsg {
  static readonly MSG = 42615;
  list = [new RoyalRankMsgVo()];
  /** The player's rank; 0 if he has none. */
  myRank = 0;
  myKills = 0;
  myAwardNum = 0;
}

export class C_ROYAL_KING extends SteadyCmd {
  static readonly CMD = 42616;
}

export class M_ROYAL_KING extends BaseMsg {
  static readonly MSG = 42616;
  /** 0 while there is no king. */
  userId = new Int64();
  campId = new Int8();
  name = '';
}

export class M_ROYAL_AWARD_LIST extends BaseMsg {
  static readonly MSG = 42617;
  normal = new RoyalDayAwardMsgVo();
  king = new RoyalDayAwardMsgVo();
}

/** Claims the daily award. The server answers with `M_ROYAL_AWARD_LIST`. */
export class C_ROYAL_DAY_AWARD extends SteadyCmd {
  static readonly CMD = 42618;
  id = 0;
}

export class M_ROYAL_COUNTRY_AWARD extends BaseMsg {
  static readonly MSG = 42619;
  score = 0;
  /** The ids are rows of the table `royalCountryAward`. */
  awardMsgList = [new RoyalAwardStateMsgVo()];
}

export class C_ROYAL_COUNTRY_AWARD_TAKE extends SteadyCmd {
  static readonly CMD = 42620;
  id = new Int16();
}

export class M_ROYAL_COUNTRY_AWARD_TAKE extends RoyalAwardTakeMsgVo {
  static readonly MSG = 42620;
}

export class M_ROYAL_PERSON_AWARD extends BaseMsg {
  static readonly MSG = 42621;
  /** How often the player has fought. */
  joinTime = 0;
  /** The ids are rows of the table `royalPersonAward`. */
  awardMsgList = [new RoyalAwardStateMsgVo()];
}

export class C_ROYAL_PERSON_AWARD_TAKE extends SteadyCmd {
  static readonly CMD = 42622;
  id = new Int16();
}

export class M_ROYAL_PERSON_AWARD_TAKE extends RoyalAwardTakeMsgVo {
  static readonly MSG = 42622;
}

export class C_CAPITAL_TREASURY_INFO extends SteadyCmd {
  static readonly CMD = 42623;
}

export class M_CAPITAL_TREASURY_INFO extends BaseMsg {
  static readonly MSG = 42623;
  list = [new RoyalStoreMsgVo()];
}

export class C_CAPITAL_TREASURY_BUY extends BaseCmd {
  static readonly CMD = 42624;
  index = 0;
  num = 0;
}

export class M_CAPITAL_TREASURY_UPDATE extends BaseMsg {
  static readonly MSG = 42624;
  list = [new RoyalStoreMsgVo()];
}
