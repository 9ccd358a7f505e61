import { BaseMsg } from '#core/wire/BaseMsg';
import { Int16 } from '#core/wire/Int16';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { ComPropNumMsgVo } from '#items/prop/messages';

export class GodWeaponMusicStageCfgVo extends BaseMsg {
  id = 0;
  /** The score that opens the box. */
  num = 0;
  awards = [new ComPropNumMsgVo()];
}

export class M_GODWEAPON_MUSIC_CFG extends BaseMsg {
  static readonly MSG = 58500;
  /** The form of a god weapon that the event presents. */
  changeId = new Int16();
  /** The item with which this form is activated. */
  chipItemId = 0;
  /** How many points a chip gives. */
  score = 0;
  stageList = [new GodWeaponMusicStageCfgVo()];
}

export class M_GODWEAPON_MUSIC_INFO extends BaseMsg {
  static readonly MSG = 58501;
  totalScore = 0;
  gotStageList = [new Int16()];
}

export class M_GODWEAPON_MUSIC_TOTAL_SCORE extends BaseMsg {
  static readonly MSG = 58502;
  totalScore = 0;
}

export class C_GODWEAPON_MUSIC_GET_AWARD extends SteadyCmd {
  static readonly CMD = 58503;
  id = new Int16();
}

export class M_GODWEAPON_MUSIC_GET_AWARD extends BaseMsg {
  static readonly MSG = 58503;
  /** 0 for success, else the id of the text that says why not. */
  errorCode = 0;
  id = new Int16();
  awards = [new ComPropNumMsgVo()];
}
