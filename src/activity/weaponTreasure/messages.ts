import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int16 } from '#core/wire/Int16';
import { Kv32_32MsgVo } from '#core/wire/messages';
import { PropBaseMsgVo } from '#items/prop/messages';

export class GodWeaponTreasureAwardCfgMsgVo extends BaseMsg {
  id = 0;
  tid = 0;
  num = 0;
  /** How often the award can be drawn; 0 for no limit. */
  maxAppearNum = 0;
}

class GodWeaponTreasureLotteryMsgVo extends BaseMsg {
  id = 0;
  lotteryNum = 0;
}

export class M_GODWEAPON_TREASURE_CFG extends BaseMsg {
  static readonly MSG = 24770;
  solidList = [new GodWeaponTreasureAwardCfgMsgVo()];
  selectList = [new GodWeaponTreasureAwardCfgMsgVo()];
  costTid = 0;
  /** The price of each reset in gold, by the reset's number. */
  resetCostCfgList = [new Kv32_32MsgVo()];
  /** The form of a god weapon that the page shows. */
  changeId = new Int16();
  maxLottery = 0;
}

export class M_GODWEAPON_TREASURE_INFO extends BaseMsg {
  static readonly MSG = 58520;
  /** 0 if no award is chosen. */
  selectId = 0;
  lotteryNum = 0;
  resetNum = 0;
  lotteryList = [new GodWeaponTreasureLotteryMsgVo()];
}

export class C_GODWEAPON_TREASURE_LOTTERY extends BaseCmd {
  static readonly CMD = 58521;
}

export class M_GODWEAPON_TREASURE_LOTTERY extends BaseMsg {
  static readonly MSG = 58521;
  /** 0 for success, else the id of the text that says why not. The same goes for the answers below. */
  errorCode = 0;
  awards = [new PropBaseMsgVo()];
}

export class C_GODWEAPON_TREASURE_RESET extends BaseCmd {
  static readonly CMD = 58522;
}

export class M_GODWEAPON_TREASURE_RESET extends BaseMsg {
  static readonly MSG = 58522;
  errorCode = 0;
}

export class C_GODWEAPON_TREASURE_SELECT extends BaseCmd {
  static readonly CMD = 58523;
  selectId = 0;
}

export class M_GODWEAPON_TREASURE_SELECT extends BaseMsg {
  static readonly MSG = 58523;
  errorCode = 0;
}
