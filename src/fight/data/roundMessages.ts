// The messages for what happens in a round. All ids of participants are fighting ids, which are valid only within one
// fight.
import { BaseMsg } from '#core/wire/BaseMsg';
import { Int8 } from '#core/wire/Int8';
import { Int16 } from '#core/wire/Int16';
import { FightActionType } from './enums';

/** The data of an action. Its id is unique only among the round's actions of the same type. */
export class FightPayloadMsgVo extends BaseMsg {
  gActionId = new Int16();

  get actionId(): number {
    return this.gActionId.value;
  }
}

/** Refers to an action by type and id. Its data stands in the round's list for that type. */
export class FightActionMsgVo extends FightPayloadMsgVo {
  /** One of `FightActionType`. */
  gActionType = new Int8();

  get actionType(): FightActionType {
    return this.gActionType.value;
  }
}

export class FightSkillMsgVo extends FightPayloadMsgVo {
  attackerId = 0;
  skillId = 0;
  targetIdArray = [0];
  /** The skill's consequences. */
  actionVoArray = [new FightActionMsgVo()];
}

export class FightAttrMsgVo extends BaseMsg {
  /** One of `FightAttrType`. */
  key = new Int16();
  oldValue = 0;
  curValue = 0;
}

export class FightAttrActionMsgVo extends FightPayloadMsgVo {
  actorId = 0;
  heroId = 0;
  /** One of `FightAttrReason`. */
  reason = new Int8();
  attrVoArray = [new FightAttrMsgVo()];
}

export class FightBuffRemoveMsgVo extends FightPayloadMsgVo {
  heroId = 0;
  /** The id of this buff in the fight; `buffTId` is the id of its row. */
  buffId = 0;
  buffTId = 0;
}

export class FightBuffAddMsgVo extends FightBuffRemoveMsgVo {
  gRemoveRoundId = new Int8();

  get removeRoundId(): number {
    return this.gRemoveRoundId.value;
  }
}

/** The end of an existing buff has changed. */
class FightBuffUpdateMsgVo extends FightBuffAddMsgVo {}

export class FightBuffTriggerMsgVo extends FightPayloadMsgVo {
  heroId = 0;
  buffId = 0;
  actionVoArray = [new FightActionMsgVo()];
}

export class FightHelpMsgVo extends FightPayloadMsgVo {
  helperId = 0;
  beHelpedId = 0;
}

export class FightReboundMsgVo extends FightPayloadMsgVo {
  heroId = 0;
  actionVoArray = [new FightActionMsgVo()];
}

/** The unit passes damage on to others of its side. */
class FightTransferMsgVo extends FightReboundMsgVo {}

export class FightShieldRemoveMsgVo extends FightPayloadMsgVo {
  /** The side, one of `FightBelong`. */
  belongId = new Int8();
}

export class FightShieldAddMsgVo extends FightShieldRemoveMsgVo {
  hp = 0;
}

export class FightShieldAttackMsgVo extends FightPayloadMsgVo {
  attackerId = 0;
  /** The side, one of `FightBelong`. */
  belongId = new Int8();
  oldHp = 0;
  curHp = 0;
}

export class FightSubbedHeroMsgVo extends FightPayloadMsgVo {
  heroId = 0;
  /** The side, one of `FightBelong`. */
  belongId = new Int8();
  posIndex = new Int8();
}

export class AttackTextMsgVo extends FightPayloadMsgVo {
  heroId = 0;
  /** One of `FightAttackTextType`. */
  attackType = new Int8();
  value = 0;
}

export class FightRoundMsgVo extends BaseMsg {
  gRound = new Int8();
  /** The actions in playing order, without those that are consequences of others. */
  allActionVoArray = [new FightActionMsgVo()];
  buffAddVoArray = [new FightBuffAddMsgVo()];
  buffUpdateVoArray = [new FightBuffUpdateMsgVo()];
  buffRemoveVoArray = [new FightBuffRemoveMsgVo()];
  buffTriggerVoArray = [new FightBuffTriggerMsgVo()];
  skillVoArray = [new FightSkillMsgVo()];
  attrActionVoArray = [new FightAttrActionMsgVo()];
  helpVoArray = [new FightHelpMsgVo()];
  reboundVoArray = [new FightReboundMsgVo()];
  transferVoArray = [new FightTransferMsgVo()];
  shieldAddVoArray = [new FightShieldAddMsgVo()];
  shieldRemoveVoArray = [new FightShieldRemoveMsgVo()];
  shieldAttackVoArray = [new FightShieldAttackMsgVo()];
  subbedHeroVoArray = [new FightSubbedHeroMsgVo()];
  attackTextVoArray = [new AttackTextMsgVo()];

  get round(): number {
    return this.gRound.value;
  }
}

/** The field of the round's message that holds the data for each type of action. */
export const PAYLOAD_LISTS = {
  [FightActionType.BUFF_ADD]: 'buffAddVoArray',
  [FightActionType.BUFF_REMOVE]: 'buffRemoveVoArray',
  [FightActionType.BUFF_TRIGGER]: 'buffTriggerVoArray',
  [FightActionType.SKILL]: 'skillVoArray',
  [FightActionType.ATTR]: 'attrActionVoArray',
  [FightActionType.HELP]: 'helpVoArray',
  [FightActionType.REBOUND]: 'reboundVoArray',
  [FightActionType.TRANSFER]: 'transferVoArray',
  [FightActionType.SHIELD_ADD]: 'shieldAddVoArray',
  [FightActionType.SHIELD_REMOVE]: 'shieldRemoveVoArray',
  [FightActionType.SHIELD_ATTACK]: 'shieldAttackVoArray',
  [FightActionType.SUBBED_HERO]: 'subbedHeroVoArray',
  [FightActionType.BUFF_UPDATE]: 'buffUpdateVoArray',
  [FightActionType.ATTACK_TEXT]: 'attackTextVoArray',
} as const;

export type PayloadOf<Type extends FightActionType> = FightRoundMsgVo[(typeof PAYLOAD_LISTS)[Type]][number];

class FightHurtMsgVo extends BaseMsg {
  hitId = 0;
  value = 0;
}

class FightAttackAttrMsgVo extends BaseMsg {
  spellcasterId = 0;
  hitId = 0;
  attrType = new Int8();
  attrValue = 0;
}

/**
 * A short form of one attack. The server's protocol has this record, but no message that the client plays contains it.
 */
export class FightProcessMsgVo extends BaseMsg {
  attackerId = 0;
  skillId = new Int16();
  round = new Int8();
  hurtList = [new FightHurtMsgVo()];
  attackType = new Int8();
  attackAttrList = [new FightAttackAttrMsgVo()];
}
