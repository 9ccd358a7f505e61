import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { CityCmdVo } from '../city/messages';

class NationAwardMsgVo extends BaseMsg {
  tid = 0;
  count = 0;
}

export class NationGoalTaskMsgVo extends BaseMsg {
  /** A row of the table `countryWarTask`. */
  id = 0;
  /** 1: running, 2: claimable, 3: claimed. */
  status = new Int8();
  count = 0;
  need_count = 0;
}

/** A nation's city that is under attack. */
export class NationQunInfoMsgVo extends BaseMsg {
  pos_x = new Int16();
  pos_y = new Int16();
  type = new Int8();
  lvl = new Int16();
  mapName = '';
  fire_finish_time = 0;
  /** The attacking nation. 1: Wei, 2: Wu, 3: Shu. */
  fire_camp = new Int8();
  fire_player_id = new Int64();
  fire_player_name = '';
}

export class NationQunRankMsgVo extends BaseMsg {
  rank_id = new Int8();
  player_id = new Int64();
  player_name = '';
  player_avatar = 0;
  player_lvl = new Int16();
  player_vip = new Int16();
  /** 1: Wei, 2: Wu, 3: Shu. */
  player_camp = new Int16();
  hurt = new Int64();
  award_list = [new NationAwardMsgVo()];
}

class NationPreviewMsgVo extends BaseMsg {
  id = 0;
  /** 1: running, 2: claimable, 3: claimed. */
  state = new Int8();
  awardList = [new NationAwardMsgVo()];
}

export class M_NATION_TASK_LIST extends BaseMsg {
  static readonly MSG = 47410;
  task_list = [new NationGoalTaskMsgVo()];
}

export class C_NATION_TASK_AWARD extends SteadyCmd {
  static readonly CMD = 47411;
  taskId = 0;
}

export class M_NATION_TASK_UPDATE extends BaseMsg {
  static readonly MSG = 47411;
  update_list = [new NationGoalTaskMsgVo()];
}

export class C_NATION_QUN_RANK extends SteadyCmd {
  static readonly CMD = 47412;
  /** The group of cities: a `city` of the table `countryWarTask`. */
  lvl = new Int16();
}

export class M_NATION_QUN_RANK extends BaseMsg {
  static readonly MSG = 47412;
  /** The group of cities: a `city` of the table `countryWarTask`. */
  lvl = new Int16();
  rank_list = [new NationQunRankMsgVo()];
  myRank = new NationQunRankMsgVo();
}

/** Asks for the best players in the war for one city. */
export class C_NATION_FIRST_RANK extends SteadyCmd {
  static readonly CMD = 47413;
  posX = new Int16();
  posY = new Int16();
}

export class M_NATION_FIRST_RANK extends BaseMsg {
  static readonly MSG = 47413;
  rank_list = [new NationQunRankMsgVo()];
}

export class M_NATION_QUN_INFO extends BaseMsg {
  static readonly MSG = 47414;
  list = [new NationQunInfoMsgVo()];
}

export class M_NATION_QUN_UPDATE extends BaseMsg {
  static readonly MSG = 47415;
  list = new NationQunInfoMsgVo();
}

export class C_NATION_PREVIEW_AWARD extends SteadyCmd {
  static readonly CMD = 47416;
  id = 0;
}

export class M_NATION_PREVIEW extends BaseMsg {
  static readonly MSG = 47416;
  list = [new NationPreviewMsgVo()];
}

export class MapCountryWarAttackerMsgVo extends BaseMsg {
  /** When the war ends. */
  fightTime = 0;
  attackHp = 0;
  /** 1: Wei, 2: Wu, 3: Shu. */
  campId = new Int8();
  attackerId = new Int64();
}

export class M_MAP_NATION_DATA extends BaseMsg {
  static readonly MSG = 47400;
  attackerVoArray = [new MapCountryWarAttackerMsgVo()];
  defendHp = 0;
}

/** The result of a declaration of war. */
export class M_MAP_MSG extends BaseMsg {
  static readonly MSG = 47401;
  /** 0: war is declared, 1: too many wars on nations, 2: too many wars on neutral cities. */
  result = new Int8();
  posX = new Int16();
  posY = new Int16();
}

export class C_MAP_DECLARE_WAR extends CityCmdVo {
  static readonly CMD = 47401;
}

export class C_MAP_NATION_DATA extends CityCmdVo {
  static readonly CMD = 47400;
}
