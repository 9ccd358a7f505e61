import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { MapCountryWarAttackerMsgVo } from '../war/messages';

/** Asks for everything about the player's nation except its cities. */
export class C_COUNTRY_INFO extends SteadyCmd {
  static readonly CMD = 47100;
}

export class C_COUNTRY_NOTICE extends SteadyCmd {
  static readonly CMD = 47101;
  content = '';
}

export class M_COUNTRY_NOTICE extends BaseMsg {
  static readonly MSG = 47102;
  content = '';
}

export class C_CHANGE_CAMP extends BaseCmd {
  static readonly CMD = 47103;
  /** 1: Wei, 2: Wu, 3: Shu. */
  camp = new Int16();
}

export class M_CHANGE_CAMP extends BaseMsg {
  static readonly MSG = 47104;
  /** 1: Wei, 2: Wu, 3: Shu. */
  camp = new Int16();
}

export class C_CHANGE_CAMP_NAME extends BaseCmd {
  static readonly CMD = 47105;
  name = '';
}

export class MergeCampMsgVo extends BaseMsg {
  /** 1: Wei, 2: Wu, 3: Shu. */
  campId = new Int8();
  name = '';
}

/** The names that the nations of a merged server have chosen. */
export class M_MERGE_CAMP_INFO extends BaseMsg {
  static readonly MSG = 47106;
  campList = [new MergeCampMsgVo()];
}

export class CountryNumMsgVo extends BaseMsg {
  /** 1: Wei, 2: Wu, 3: Shu. */
  countryId = 0;
  countryNum = 0;
}

/** How many members each nation has. */
export class M_COUNTRY_NUM extends BaseMsg {
  static readonly MSG = 47107;
  countryList = [new CountryNumMsgVo()];
}

// Messages about the log.

export class CountryLogAttrMsgVo extends BaseMsg {
  /** What `params` has. 1: a text, 4: nothing, 6: an item as `tid#&count`, 7: a place as `x#&y`. */
  type = 0;
  params = '';
}

export class CountryLogMsgVo extends BaseMsg {
  time = 0;
  /** Markup, in which `{0}` stands for the first entry of `logAttrMsgArray`. */
  content = '';
  logAttrMsgArray = [new CountryLogAttrMsgVo()];
}

export class M_COUNTRY_LOG_LIST extends BaseMsg {
  static readonly MSG = 47110;
  logMsgArray = [new CountryLogMsgVo()];
}

export class M_COUNTRY_LOG_ADD extends BaseMsg {
  static readonly MSG = 47111;
  logMsg = new CountryLogMsgVo();
}

// Messages about building, donations and nobility.

export class C_COUNTRY_BUILD extends BaseCmd {
  static readonly CMD = 47120;
}

export class M_COUNTRY_BUILD_INFO extends BaseMsg {
  static readonly MSG = 22070;
  level = new Int8();
  /** Towards the next level. */
  exp = new Int64();
  buildLeftFreeCount = new Int8();
  buildTodayCount = new Int8();
  /** The player's rank among those who build up the nation; 0 if he isn't ranked. */
  myRank = new Int16();
  protectLvl = 0;
}

export class M_COUNTRY_LEVEL_UPDATE extends BaseMsg {
  static readonly MSG = 22080;
  level = new Int8();
  exp = new Int64();
}

export class C_COUNTRY_DONATE extends BaseCmd {
  static readonly CMD = 47121;
  /** The item id of the resource. */
  resType = 0;
}

export class DonateMsgVo extends BaseMsg {
  /** The item id of the resource. */
  resType = 0;
  /** How often the player has donated it today. */
  count = 0;
}

export class M_COUNTRY_DONATE_INFO extends BaseMsg {
  static readonly MSG = 47122;
  donate_Info = [new DonateMsgVo()];
}

export class C_NOBILITY_UPGRADE extends BaseCmd {
  static readonly CMD = 47123;
}

// Messages about help.

export class CountryHelpMsgVo extends BaseMsg {
  userId = new Int64();
  userName = '';
  /** 1: an upgrade, 2: a research. */
  helpType = new Int8();
  /** One of `MainCityMapId`, or a row of the table `science`. */
  helpId = new Int16();
  helpLv = new Int16();
  helpTimes = new Int8();
  headId = 0;
  /** How many seconds the help has saved. */
  helpReduceTime = 0;
  maxHelpTimes = new Int16();
}

export class M_COUNTRY_HELP_UPDATE extends CountryHelpMsgVo {
  static readonly MSG = 22102;
}

export class C_COUNTRY_HELP_LIST extends SteadyCmd {
  static readonly CMD = 47130;
}

export class M_COUNTRY_HELP_LIST extends BaseMsg {
  static readonly MSG = 47131;
  list = [new CountryHelpMsgVo()];
}

export class C_COUNTRY_HELP_ASK extends SteadyCmd {
  static readonly CMD = 47132;
  /** 1: an upgrade, 2: a research. */
  helpType = new Int8();
  helpId = new Int16();
}

/** If all fields are 0, everybody is helped at once. */
export class C_COUNTRY_HELP extends SteadyCmd {
  static readonly CMD = 47133;
  userId = new Int64();
  helpId = new Int16();
  /** 1: an upgrade, 2: a research. */
  helpType = new Int8();
}

// Messages about gifts.

export class CountryAwardMsgVo extends BaseMsg {
  tid = 0;
  count = 0;
}

export class CountryGiftItemMsgVo extends BaseMsg {
  giftId = new Int64();
  /** The item that gives the gift its name and, until it is opened, its picture. */
  giftItemId = 0;
  endTime = 0;
}

export class CountryGiftReceiveMsgVo extends BaseMsg {
  giftId = new Int64();
  awardList = [new CountryAwardMsgVo()];
}

export class M_COUNTRY_GIFT_LIST extends BaseMsg {
  static readonly MSG = 22081;
  /** The gifts that the player has opened. */
  receiveGiftList = [new CountryGiftReceiveMsgVo()];
  /** Gifts in `giftAllList` that the player has deleted. */
  deleteIdList = [new Int64()];
  giftAllList = [new CountryGiftItemMsgVo()];
  /** How many gifts the player has opened today. */
  receiveCount = new Int16();
}

export class M_COUNTRY_GIFT_ADD extends BaseMsg {
  static readonly MSG = 47140;
  list = [new CountryGiftItemMsgVo()];
}

export class C_COUNTRY_GIFT_GET extends SteadyCmd {
  static readonly CMD = 47141;
  idList: Int64[] = [];
}

export class M_COUNTRY_GIFT_GET extends BaseMsg {
  static readonly MSG = 47142;
  list = [new CountryGiftReceiveMsgVo()];
  receiveCount = new Int16();
}

export class C_COUNTRY_GIFT_DELETE extends SteadyCmd {
  static readonly CMD = 47143;
  idList: Int64[] = [];
}

export class M_COUNTRY_GIFT_DELETE extends BaseMsg {
  static readonly MSG = 47144;
  idList = [new Int64()];
}

// Messages about honour.

export class CountryAwardStatesMsgVo extends BaseMsg {
  /** A row of the table `countryHonourStep`. */
  id = 0;
  /** 1: running, 2: claimable, 3: claimed. */
  states = 0;
}

export class HonourStepsMsgVo extends BaseMsg {
  buildTimes = 0;
  cityWarTimes = 0;
  countryWarTimes = 0;
  statesList = [new CountryAwardStatesMsgVo()];
  prestige = 0;
}

/** The states of all steps. */
export class M_COUNTRY_HONOR_STEP_AWARD extends HonourStepsMsgVo {
  static readonly MSG = 22077;
}

/** The states that have changed. Steps that are left out keep theirs. */
export class M_COUNTRY_HONOR_STEP_AWARD_UPDATE extends HonourStepsMsgVo {
  static readonly MSG = 22078;
}

export class C_COUNTRY_HONOR_STEP_AWARD extends SteadyCmd {
  static readonly CMD = 47150;
  id = 0;
}

export class C_COUNTRY_HONOR_RANK extends SteadyCmd {
  static readonly CMD = 47151;
  /** 1: building, 3: nations' wars, 4: prestige. */
  type = 0;
}

export class HonourRankMsgVo extends BaseMsg {
  playerId = new Int64();
  playerName = '';
  rank = 0;
  /** The number by which the ranking sorts. */
  killNum = 0;
  boxNum = 0;
}

export class M_COUNTRY_HONOR_RANK extends BaseMsg {
  static readonly MSG = 47152;
  /** 1: building, 3: nations' wars, 4: prestige. */
  type = 0;
  list = [new HonourRankMsgVo()];
}

// Messages about offices, calls and the election.

export class OfficalInfoMsgVo extends BaseMsg {
  /** A row of the table `countryOffice`; 1 is the king. */
  offId = new Int16();
  playerName = '';
  playerId = new Int64();
  headId = 0;
  headFrameId = new Int16();
  sex = new Int16();
  getTime = 0;
}

/** If nobody holds an office, its name is empty. */
export class M_OFFICIAL_LIST extends BaseMsg {
  static readonly MSG = 47160;
  list = [new OfficalInfoMsgVo()];
}

export class C_ORDER_OFFICIAL extends BaseCmd {
  static readonly CMD = 47161;
  /** With 1, the king hands over his throne. */
  offId = new Int16();
  playerName = '';
}

export class M_ORDER_OFFICIAL extends BaseMsg {
  static readonly MSG = 12059;
  offId = new Int16();
  playerName = '';
  playerId = new Int64();
  /** One of `OrderState`. */
  state = new Int16();
  headId = 0;
  headFrameId = new Int16();
  getTime = 0;
}

export class C_FIRE_OFFICIAL extends BaseCmd {
  static readonly CMD = 47162;
  offId = new Int16();
}

/** How often the player has used the rights of his office today. */
export class M_COUNTRY_OFFICE_TIMES_INFO extends BaseMsg {
  static readonly MSG = 22120;
  /** The free attacks on players' cities. */
  cityWarUseTimes = new Int8();
  /** The free rebuilds of cities, despite the field's name. */
  countryWarUseTimes = new Int8();
  callUseTimes = new Int8();
  freeCallUseTimes = new Int8();
  /** When he took the office. While this is 0, his free attacks and rebuilds don't apply. */
  officegetTime = 0;
}

export class C_COUNTRY_OFFICE_CALL extends BaseCmd {
  static readonly CMD = 47163;
  /** The level that a countryman's main city needs. */
  needPlayerLv = new Int16();
}

export class C_COUNTRY_OFFICE_CALL_BACK extends SteadyCmd {
  static readonly CMD = 47164;
  callId = new Int64();
}

export class M_COUNTRY_OFFICE_CALL_BACK_UPDATE extends BaseMsg {
  static readonly MSG = 22111;
  callId = new Int64();
  playerId = new Int64();
  playerName = '';
  posX = new Int16();
  posY = new Int16();
  /** How many players can still answer the call. */
  leftTimes = new Int8();
  totalTimes = new Int8();
  endTime = 0;
  needPlayerLv = new Int16();
}

export class C_VOTE_INFO extends SteadyCmd {
  static readonly CMD = 47170;
}

export class VotePlayerMsgVo extends BaseMsg {
  rankId = 0;
  playerId = new Int64();
  name = '';
  fight = 0;
  voteCount = 0;
}

export class M_VOTE_INFO extends BaseMsg {
  static readonly MSG = 47171;
  /** The election lasts a day from here on. 0 if there has been none. */
  startTime = 0;
  votePlayerList = [new VotePlayerMsgVo()];
}

export class C_VOTE extends BaseCmd {
  static readonly CMD = 47172;
  playerId = new Int64();
}

export class M_VOTE_RESULT extends BaseMsg {
  static readonly MSG = 47173;
  msgCode = 0;
  playerId = new Int64();
}

// Messages about tasks.

export class CountryTaskMsgVo extends BaseMsg {
  taskId = new Int16();
  /** 1: running, 2: claimable, 3: claimed. */
  state = new Int16();
  curCount = new Int16();
  maxCount = new Int16();
  /** The level that the main city had when the task was given. It decides the awards. */
  mainCityLv = new Int8();
}

export class M_COUNTRY_TASK_LIST extends BaseMsg {
  static readonly MSG = 47180;
  list = [new CountryTaskMsgVo()];
}

export class C_COUNTRY_TASK_AWARD extends SteadyCmd {
  static readonly CMD = 47181;
  taskId = new Int16();
}

export class M_COUNTRY_TASK_AWARD extends BaseMsg {
  static readonly MSG = 47182;
  taskId = new Int16();
}

// Messages about cities.

export class CountryCityMsgVo extends BaseMsg {
  cityX = new Int16();
  cityY = new Int16();
  /** One of `MapType`. */
  cityType = new Int8();
  cityLV = new Int16();
  capitalLv = new Int16();
  capitalExp = 0;
  famousCityLv = new Int16();
  famousCityExp = 0;
  famousCityType = new Int8();
  /** The player who governs the city; 0 if nobody does. */
  masterId = new Int64();
  cityHost = '';
  /** 0: neutral, 1: Wei, 2: Wu, 3: Shu. */
  campId = new Int8();
  cityName = '';
  /** 1 while players can apply to govern the city, else 0. */
  cityState = new Int8();
  defense_CampId = new Int8();
  defenseSoldierNum = 0;
  defenseSoldierPlayerNum = 0;
  cityId = 0;
  maxDefenseSoldierNum = 0;
  countryWarDefense = 0;
  maxCountryWarDefense = 0;
  soldierFight = 0;
  attackerVoArray = [new MapCountryWarAttackerMsgVo()];
  truceEndTime = 0;
  countryWarFightEndTime = 0;
  countryWarAttackCampId = new Int8();
  countryWarOpenTime = 0;
}

export class C_COUNTRY_CITY_INFO extends SteadyCmd {
  static readonly CMD = 47190;
}

export class M_COUNTRY_CITY_INFO extends BaseMsg {
  static readonly MSG = 47191;
  /** 0 if the list is for the whole map. */
  areaId = 0;
  /** With `areaId` 0 and more than 120 cities, the client forgets all others. Any other list only updates cities. */
  cityList = [new CountryCityMsgVo()];
}
