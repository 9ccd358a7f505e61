// The records that the actions play. All ids of participants are fighting ids, which are valid only within one fight.
import { SoundManager } from '#core/sound/SoundManager';
import { FightActionType, FightAttackTextType, FightAttrReason, FightBelong } from './enums';
import { FightAttrVo } from './FightAttrVo';
import type { FightVo } from './FightVo';
import { fightQuestions } from './fightQuestions';
import type {
  AttackTextMsgVo,
  FightAttrActionMsgVo,
  FightBuffAddMsgVo,
  FightBuffRemoveMsgVo,
  FightBuffTriggerMsgVo,
  FightHelpMsgVo,
  FightPayloadMsgVo,
  FightReboundMsgVo,
  FightShieldAddMsgVo,
  FightShieldAttackMsgVo,
  FightShieldRemoveMsgVo,
  FightSkillMsgVo,
  FightSubbedHeroMsgVo,
} from './roundMessages';

/** The round to which an action belongs, and the skill that caused it. */
export interface FightActionParams {
  readonly round?: number;
  readonly isFirstActionPerRound?: boolean;
  /** The caster and the id of the skill that caused the action. */
  readonly attackerId?: number;
  readonly skillId?: number;
}

export class BaseFightActionVo {
  actionId = 0;
  /** If set, the next action starts without waiting for this one. */
  isTriggerNextActionExcute = false;

  constructor(
    readonly fightVo: FightVo,
    readonly actionType: FightActionType,
    readonly params: FightActionParams = {},
  ) {}

  get round(): number {
    return this.params.round ?? 0;
  }

  get isFirstActionPerRound(): boolean {
    return this.params.isFirstActionPerRound ?? false;
  }

  get isSkillActionType(): boolean {
    return this.actionType === FightActionType.SKILL;
  }

  get isAttackTextActionType(): boolean {
    return this.actionType === FightActionType.ATTACK_TEXT;
  }

  parseVo(payload: FightPayloadMsgVo): void {
    this.actionId = payload.actionId;
  }

  /** Copies the other record's data, but keeps this record's place in the fight. */
  clone(other: this): this {
    const { fightVo, actionType, params, isTriggerNextActionExcute } = this;
    return Object.assign(this, other, { fightVo, actionType, params, isTriggerNextActionExcute });
  }
}

export class FightSkillActionVo extends BaseFightActionVo {
  /** The caster: a unit, a god weapon or a pet. */
  attackerId = 0;
  skillId = 0;
  /** The ids of the targets. The action that plays the record may change them. */
  targetIdArray: number[] = [];

  override parseVo(payload: FightSkillMsgVo): void {
    super.parseVo(payload);
    this.attackerId = payload.attackerId;
    this.skillId = payload.skillId;
    this.targetIdArray = payload.targetIdArray;
    this.addSkillRes();
  }

  override clone(other: this): this {
    super.clone(other).targetIdArray = [...other.targetIdArray];
    return this;
  }

  /** Adds the skill's files to those that the fight loads before it begins. */
  addSkillRes(): void {
    const { skillResList, skillSoundList } = this.fightVo;
    for (const url of fightQuestions.getSkillResList(this.skillId)) {
      if (!skillResList.includes(url)) skillResList.push(url);
    }
    for (const soundId of fightQuestions.getSkillSoundList(this.skillId)) {
      const url = SoundManager.getInstance().getSoundConfigData(soundId)?.resUrl;
      if (url && !skillSoundList.includes(url)) skillSoundList.push(url);
    }
  }
}

export class FightAttrActionVo extends BaseFightActionVo {
  /** The unit or god weapon whose attributes change. */
  heroId = 0;
  actorId = 0;
  reason = FightAttrReason.NORMAL_HURT;
  attrVoArray: FightAttrVo[] = [];

  get attackerId(): number | null {
    return this.params.attackerId ?? null;
  }

  get skillId(): number | null {
    return this.params.skillId ?? null;
  }

  get isUseXPSkillType(): boolean {
    return this.reason === FightAttrReason.XP_SKILL && this.attrVoArray.some((attr) => attr.isReduceAngerType);
  }

  get isReboundType(): boolean {
    return this.reason === FightAttrReason.REBOUND;
  }

  get isTransferType(): boolean {
    return this.reason === FightAttrReason.TRANSFER;
  }

  get isDelayTrigger(): boolean {
    return this.isReboundType || this.isTransferType;
  }

  override parseVo(payload: FightAttrActionMsgVo): void {
    super.parseVo(payload);
    this.heroId = payload.heroId;
    this.actorId = payload.actorId;
    this.reason = payload.reason.value;
    this.attrVoArray = payload.attrVoArray.map((entry) => new FightAttrVo().parseData(entry, this.reason));
  }

  apply(): void {
    const unit = this.fightVo.getLivethingVo(this.heroId);
    if (unit) for (const attr of this.attrVoArray) attr.applyTo(unit);
  }

  override clone(other: this): this {
    super.clone(other).attrVoArray = other.attrVoArray.map((attr) => new FightAttrVo().clone(attr));
    return this;
  }
}

export class FightAttackTextActionVo extends BaseFightActionVo {
  heroId = 0;
  attackType = FightAttackTextType.HIT_BACK;
  value = 0;

  get isAngerAdd(): boolean {
    return this.attackType === FightAttackTextType.ANGER && this.value > 0;
  }

  get isAngerReduce(): boolean {
    return this.attackType === FightAttackTextType.ANGER && this.value < 0;
  }

  get isRebound(): boolean {
    return this.attackType === FightAttackTextType.REBOUND;
  }

  get isPenetrate(): boolean {
    return this.attackType === FightAttackTextType.PENETRATE;
  }

  override parseVo(payload: AttackTextMsgVo): void {
    super.parseVo(payload);
    this.heroId = payload.heroId;
    this.attackType = payload.attackType.value;
    this.value = payload.value;
  }
}

export class FightHelpActionVo extends BaseFightActionVo {
  helperId = 0;
  beHelpedId = 0;

  override parseVo(payload: FightHelpMsgVo): void {
    super.parseVo(payload);
    this.helperId = payload.helperId;
    this.beHelpedId = payload.beHelpedId;
  }
}

/** A buff is added, prolonged or removed. */
export class FightBuffActionVo extends BaseFightActionVo {
  heroId = 0;
  /** The id of this buff in the fight; `buffTId` is the id of its row. */
  buffId = 0;
  buffTId = 0;
  removeRoundId = 0;

  override parseVo(payload: FightBuffAddMsgVo | FightBuffRemoveMsgVo): void {
    super.parseVo(payload);
    this.heroId = payload.heroId;
    this.buffId = payload.buffId;
    this.buffTId = payload.buffTId;
    if ('removeRoundId' in payload) this.removeRoundId = payload.removeRoundId;
  }
}

/** A buff takes effect. The consequences follow as separate actions. */
export class FightBuffTriggerActionVo extends BaseFightActionVo {
  heroId = 0;
  buffId = 0;

  override parseVo(payload: FightBuffTriggerMsgVo): void {
    super.parseVo(payload);
    this.heroId = payload.heroId;
    this.buffId = payload.buffId;
  }
}

/** The unit throws damage back. The damage itself follows as a separate action. */
export class FightReboundActionVo extends BaseFightActionVo {
  heroId = 0;

  override parseVo(payload: FightReboundMsgVo): void {
    super.parseVo(payload);
    this.heroId = payload.heroId;
  }
}

/** The unit passes damage on to its own side. */
class FightTransferActionVo extends FightReboundActionVo {}

/** A side's shield is raised, hit or gone. */
export class FightShieldActionVo extends BaseFightActionVo {
  belongId = FightBelong.ATTACK;
  /** The unit that hits the shield. */
  attackerId = 0;
  oldHp = 0;
  /** The damage that the shield can still take afterwards. */
  curHp = 0;

  override parseVo(payload: FightShieldAddMsgVo | FightShieldAttackMsgVo | FightShieldRemoveMsgVo): void {
    super.parseVo(payload);
    this.belongId = payload.belongId.value;
    if ('hp' in payload) this.curHp = payload.hp;
    if (!('curHp' in payload)) return;
    this.attackerId = payload.attackerId;
    this.oldHp = payload.oldHp;
    this.curHp = payload.curHp;
  }
}

export class FightSubbedHeroActionVo extends BaseFightActionVo {
  heroId = 0;
  belongId = FightBelong.ATTACK;
  posIndex = 0;

  override parseVo(payload: FightSubbedHeroMsgVo): void {
    super.parseVo(payload);
    this.heroId = payload.heroId;
    this.belongId = payload.belongId.value;
    this.posIndex = payload.posIndex.value;
  }
}

/** The class of record for each type of action. */
export const ACTION_VOS = {
  [FightActionType.BUFF_ADD]: FightBuffActionVo,
  [FightActionType.BUFF_UPDATE]: FightBuffActionVo,
  [FightActionType.BUFF_REMOVE]: FightBuffActionVo,
  [FightActionType.BUFF_TRIGGER]: FightBuffTriggerActionVo,
  [FightActionType.SKILL]: FightSkillActionVo,
  [FightActionType.ATTR]: FightAttrActionVo,
  [FightActionType.HELP]: FightHelpActionVo,
  [FightActionType.REBOUND]: FightReboundActionVo,
  [FightActionType.TRANSFER]: FightTransferActionVo,
  [FightActionType.SHIELD_ADD]: FightShieldActionVo,
  [FightActionType.SHIELD_ATTACK]: FightShieldActionVo,
  [FightActionType.SHIELD_REMOVE]: FightShieldActionVo,
  [FightActionType.SUBBED_HERO]: FightSubbedHeroActionVo,
  [FightActionType.ATTACK_TEXT]: FightAttackTextActionVo,
} as const;
