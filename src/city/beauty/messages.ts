import { BaseCmd } from '#core/wire/BaseCmd';
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { Int64 } from '#core/wire/Int64';
import { SteadyCmd } from '#core/wire/SteadyCmd';
import { PropBaseMsgVo } from '#items/prop/messages';

export class BeautySkillInfoMsgVo extends BaseMsg {
  id = 0;
  /** 0 if the skill is locked. */
  lvl = new Int16();
}

export class BeautyInfoSocketVo extends BaseMsg {
  /** The beauty's id as a hero. */
  beautyId = new Int16();
  intimacy = 0;
  charm = 0;
  beautyExp = 0;
  caughtPlayerId = new Int64();
  caughtTime = 0;
  /** 1: at home, 2: held by another player, 3: back, but not yet comforted. */
  state = new Int8();
  loyalty = 0;
  lookNum = 0;
  skillList = [new BeautySkillInfoMsgVo()];
  caughtX = new Int16();
  caughtY = new Int16();
}

export class ArrestBeautyInfoMsgVo extends BaseMsg {
  /** The beauty's owner. */
  playerId = new Int64();
  name = '';
  beautyInfo = new BeautyInfoSocketVo();
  posX = new Int16();
  posY = new Int16();
}

export class M_BEAUTY_HOME_INFO extends BaseMsg {
  static readonly MSG = 15145;
  beautyInfoList = [new BeautyInfoSocketVo()];
  energy = new Int16();
  maxEnergy = new Int16();
  /** When the next energy is restored; 0 if none is missing. */
  nextRefTime = 0;
  arrestList = [new ArrestBeautyInfoMsgVo()];
}

export class C_BEAUTY_RAND_SUMMON extends BaseCmd {
  static readonly CMD = 39700;
}

export class M_BEAUTY_RAND_SUMMON extends BaseMsg {
  static readonly MSG = 15147;
  beautyId = new Int16();
  awardList = [new PropBaseMsgVo()];
  energy = new Int16();
  nextRefTime = 0;
  /** How much experience the beauty has gained. */
  beautyExp = 0;
}

/** Sent when energy has been restored. */
export class M_BEAUTY_HOME_INFO_UPDATE extends BaseMsg {
  static readonly MSG = 39700;
  energy = new Int16();
  maxEnergy = new Int16();
  nextRefTime = 0;
}

export class M_BEAUTY_HOME_ADD extends BaseMsg {
  static readonly MSG = 39701;
  beaytyInfo = new BeautyInfoSocketVo();
}

export class M_BEAUTY_HOME_UPDATE extends BaseMsg {
  static readonly MSG = 39702;
  beautyInfo = new BeautyInfoSocketVo();
}

export class M_BEAUTY_HOME_ARREST_UPDATE extends BaseMsg {
  static readonly MSG = 39703;
  arrestBeautyInfo = new ArrestBeautyInfoMsgVo();
}

export class M_BEAUTY_HOME_DEL_ARREST extends BaseMsg {
  static readonly MSG = 39704;
  playerId = new Int64();
  beautyId = new Int16();
}

/** The common answer to commands that have no answer of their own. */
export class M_BEAUTY_HOME_PROTO_RETURN extends BaseMsg {
  static readonly MSG = 39705;
  cmdId = 0;
}

export class C_BEAUTY_ADD_INTIMACY extends BaseCmd {
  static readonly CMD = 39701;
  beautyId = 0;
  tid = 0;
  count = 0;
}

export class C_BEAUTY_SKILL_UPGRADE extends BaseCmd {
  static readonly CMD = 39702;
  beautyId = 0;
  skillId = 0;
}

class HeldBeautyCmd extends BaseCmd {
  playerId = new Int64();
  beautyId = 0;
}

export class C_BEAUTY_RELEASE extends HeldBeautyCmd {
  static readonly CMD = 39704;
}

export class C_BEAUTY_HOME_LOOK extends SteadyCmd {
  static readonly CMD = 39706;
  beautyId = 0;
}

export class M_BEAUTY_HOME_LOOK extends BaseMsg {
  static readonly MSG = 39706;
  beautyId = 0;
  /** How much loyalty the beauty has regained. */
  loyalty = 0;
}

export class C_BEAUTY_HOME_QUESTION extends HeldBeautyCmd {
  static readonly CMD = 39707;
}

export class M_BEAUTY_HOME_QUESTION extends BaseMsg {
  static readonly MSG = 39707;
  awardList = [new PropBaseMsgVo()];
}

export class C_BEAUTY_HOME_INVITE extends HeldBeautyCmd {
  static readonly CMD = 39708;
}

export class M_BEAUTY_HOME_INVITE extends BaseMsg {
  static readonly MSG = 39708;
  beautyId = 0;
  awardList = [new PropBaseMsgVo()];
}

/** Asks who holds one of the player's beauties, as her record only has that player's id. */
export class C_BEAUTY_HOLDER extends SteadyCmd {
  static readonly CMD = 39709;
  beautyId = 0;
}

export class M_BEAUTY_HOLDER extends BaseMsg {
  static readonly MSG = 39709;
  beautyId = 0;
  name = '';
}
