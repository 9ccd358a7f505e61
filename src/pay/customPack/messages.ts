import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

/** A pack whose contents the player chooses: one award for each of its slots. */
export class CustomPayVo extends BaseMsg {
  /** The same as the `innerId` of the good that buys the pack. */
  innerId = 0;
  /** 0 if there is no limit. */
  buyLimit = 0;
}

export class CustomItemVo extends BaseMsg {
  innerId = 0;
  /** The slot, from 1. */
  gridId = 0;
  id = 0;
  tid = 0;
  count = 0;
}

export class CustomGridMsgVo extends BaseMsg {
  gridId = 0;
  /** Only the first entry counts; it is the chosen award. */
  awardList = [new PropBaseMsgVo()];
}

/** How often the player has bought a pack, and what he has chosen for it. */
export class CustomPayInfoVo extends BaseMsg {
  innerId = 0;
  buyTimes = 0;
  gridInfoList = [new CustomGridMsgVo()];
}

export class CustomSelectCmd extends BaseCmd {
  gridId = new Int8();
  /** The id of the chosen award. */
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
  /** 0 for success. */
  succ = 0;
}

export class CustomAwardMsg extends BaseMsg {
  awardList = [new PropBaseMsgVo()];
}

/** Replaces everything that was chosen for the pack. */
export class CustomSelectCommand extends SteadyCmd {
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
