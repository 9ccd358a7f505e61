import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { PropBaseMsgVo } from '#items/prop/messages';

/** A pack that the player fills himself: of each of its grids he picks one candidate. */
export class CustomPayVo extends BaseMsg {
  /** The good that buys it has the same. */
  innerId = 0;
  /** 0 is no limit. */
  buyLimit = 0;
}

export class CustomItemVo extends BaseMsg {
  innerId = 0;
  /** From 1. */
  gridId = 0;
  id = 0;
  tid = 0;
  count = 0;
}

export class CustomGridMsgVo extends BaseMsg {
  gridId = 0;
  /** The first is the pick. */
  awardList = [new PropBaseMsgVo()];
}

/** What the player has of a pack. */
export class CustomPayInfoVo extends BaseMsg {
  innerId = 0;
  buyTimes = 0;
  gridInfoList = [new CustomGridMsgVo()];
}

export class CustomSelectCmd extends BaseCmd {
  gridId = new Int8();
  /** Of the candidate. */
  id = 0;
}

export class CustomConfigMsg extends BaseMsg {
  payList = [new CustomPayVo()];
  customList = [new CustomItemVo()];
}

export class CustomInfoMsg extends BaseMsg {
  infoList = [new CustomPayInfoVo()];
}

export class CustomSelectMsg extends BaseMsg {
  /** 0 is success. */
  succ = 0;
}

export class CustomAwardMsg extends BaseMsg {
  awardList = [new PropBaseMsgVo()];
}

/** Takes the place of all that was picked for the pack. */
export class CustomSelectCommand extends BaseCmd {
  innerId = 0;
  selectList: CustomSelectCmd[] = [];
}

export class M_AA_GODHERO_CUSTOM_CFG extends CustomConfigMsg {
  static readonly MSG = 55400;
}

export class M_AA_GODHERO_CUSTOM_INFO extends CustomInfoMsg {
  static readonly MSG = 55401;
}

export class M_AA_GODHERO_CUSTOM_SELECT extends CustomSelectMsg {
  static readonly MSG = 55402;
}

export class M_AA_GODHERO_CUSTOM_AWARD extends CustomAwardMsg {
  static readonly MSG = 55403;
}

export class C_AA_GODHERO_CUSTOM_SELECT extends CustomSelectCommand {
  static readonly CMD = 55402;
}

export class M_AA_NEWYEAR_CUSTOM_CFG extends CustomConfigMsg {
  static readonly MSG = 55410;
}

export class M_AA_NEWYEAR_CUSTOM_INFO extends CustomInfoMsg {
  static readonly MSG = 55411;
}

export class M_AA_NEWYEAR_CUSTOM_SELECT extends CustomSelectMsg {
  static readonly MSG = 55412;
}

export class M_AA_NEWYEAR_CUSTOM_AWARD extends CustomAwardMsg {
  static readonly MSG = 55413;
}

export class C_AA_NEWYEAR_CUSTOM_SELECT extends CustomSelectCommand {
  static readonly CMD = 55412;
}
