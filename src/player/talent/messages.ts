import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { WireRecord } from '#core/wire/WireRecord';

export class TalentInfoMsgVo extends WireRecord {
  id = 0;
  lv = new Int8();
}

export class TalentTypeMsgVo extends WireRecord {
  /** 1: battle, 2: development, 3: assistance. */
  type = new Int8();
  usedPt = 0;
}

export class TalentGroupMsgVo extends WireRecord {
  groupId = new Int8();
  usedPt = 0;
  talentInfo = [new TalentInfoMsgVo()];
  typeUsedPt = [new TalentTypeMsgVo()];
}

/** An attribute or an effect, with its value. */
export class TalentValueMsgVo extends WireRecord {
  /**
   * In `attData` one of `AttType`. In `effects` 50 for larger meals, or the value of a system parameter: 1302 to 1305
   * for larger stocks of food, wood, copper and iron ore; 1309, 1311 and 1312 for what is added to the losses against
   * barbarians, field bosses and monsters; 1310 for larger tributes of villages; 1313 and 1314 for more soldiers who
   * return after the wars of nations and the battles for royal cities.
   */
  type = 0;
  value = 0;
}

export class TalentLvMsgVo extends WireRecord {
  lv = new Int8();
  data = 0;
  attData = [new TalentValueMsgVo()];
}

export class M_TALENT_UPDATE extends BaseMsg {
  static readonly MSG = 12364;
  groupId = new Int8();
  updateList = [new TalentInfoMsgVo()];
  typeUsedPt = [new TalentTypeMsgVo()];
  usedPt = 0;
}

/** Complete groups: all of them after the login, and a single one after it was reset. */
export class M_TALENT_GROUPS extends BaseMsg {
  static readonly MSG = 37750;
  groups = [new TalentGroupMsgVo()];
}

export class M_TALENT_STATE extends BaseMsg {
  static readonly MSG = 37751;
  /** How many points each group can spend. */
  totalPt = 0;
  useGroupId = new Int8();
  /** How many marches can still be recalled for free. */
  recallCount = 0;
  /** The effects of the current group, in hundredths of a percent. */
  effects = [new TalentValueMsgVo()];
}

export class M_TALENT_LV_CFG extends BaseMsg {
  static readonly MSG = 37752;
  id = 0;
  list = [new TalentLvMsgVo()];
}

export class C_TALENT_UPGRADE extends BaseCmd {
  static readonly CMD = 37753;
  groupId = new Int8();
  id = 0;
  /** 1: one level, 2: as many as the points allow. */
  type = new Int8();
}

export class C_TALENT_RESET extends BaseCmd {
  static readonly CMD = 37754;
  groupId = new Int8();
}

export class C_TALENT_USE extends SteadyCmd {
  static readonly CMD = 37755;
  groupId = new Int8();
}

export class C_TALENT_LV_CFG extends SteadyCmd {
  static readonly CMD = 37756;
  id = 0;
  lvList: number[] = [];
}
