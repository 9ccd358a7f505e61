import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';

export class HousekeeperSettingMsgVo extends BaseCmd {
  /** A kind of building, a science or a barracks. */
  id = new Int16();
  /** 1: upgrades only the highest building of the kind, 2: all of them. */
  manner = new Int8();
}

export class HousekeeperSettingBackMsgVo extends BaseMsg {
  /** A kind of building, a science or a barracks. */
  id = new Int16();
  /** 1: upgrades only the highest building of the kind, 2: all of them. */
  manner = new Int8();
}

export class HousekeeperMsgVo extends BaseMsg {
  /** The kind of work. 1: building, 2: research, 3: recruiting. */
  type = new Int8();
  /** 0: paused, 1: running. */
  states = new Int8();
  /** How many actions the player has left. */
  remianTimes = new Int16();
  /** How many further purchases of actions he can make today. */
  remianBuyTimes = new Int16();
  settingList = [new HousekeeperSettingBackMsgVo()];
}

export class C_AUTO_CHAMBERLAIN_STATES_CHANG extends SteadyCmd {
  static readonly CMD = 39203;
  /** The kind of work. 1: building, 2: research, 3: recruiting. */
  type = new Int8();
  /** 0: paused, 1: running. */
  states = new Int8();
}

export class C_AUTO_CHAMBERLAIN_SETTING extends SteadyCmd {
  static readonly CMD = 39204;
  /** The kind of work. 1: building, 2: research, 3: recruiting. */
  type = new Int8();
  list: HousekeeperSettingMsgVo[] = [];
}

export class C_AUTO_CHAMBERLAIN_BUY_TIMES extends BaseCmd {
  static readonly CMD = 39205;
  /** The kind of work. 1: building, 2: research, 3: recruiting. */
  type = new Int8();
  /** The number of purchases. Each purchase gives several actions. */
  times = new Int16();
}

/** The server sends this at the start and on each new day, without being asked. */
export class M_AUTO_CHAMBERLAIN_TYPE_LIST extends BaseMsg {
  static readonly MSG = 39201;
  list = [new HousekeeperMsgVo()];
}

export class M_AUTO_CHAMBERLAIN_STATES_UPDATE extends BaseMsg {
  static readonly MSG = 39202;
  /** The kind of work. 1: building, 2: research, 3: recruiting. */
  type = new Int8();
  /** 0: paused, 1: running. */
  states = new Int8();
  remianTimes = new Int16();
}

export class M_AUTO_CHAMBERLAIN_STATES_CHANG extends BaseMsg {
  static readonly MSG = 39203;
  /** The same as in the command. */
  type = new Int8();
  /** 0: paused, 1: running. */
  states = new Int8();
}

export class M_AUTO_CHAMBERLAIN_SETTING extends BaseMsg {
  static readonly MSG = 39204;
  /** The same as in the command. */
  type = new Int8();
  list = [new HousekeeperSettingBackMsgVo()];
}

export class M_AUTO_CHAMBERLAIN_BUY_TIMES extends BaseMsg {
  static readonly MSG = 39205;
  /** The same as in the command. */
  type = new Int8();
  remianTimes = new Int16();
  remianBuyTimes = new Int16();
}
