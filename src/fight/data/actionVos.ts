// The records that the actions are given to play. Participants are named by their fighting ids.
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

/** Where in the fight an action stands. */
export interface FightActionParams {
  readonly round?: number;
  readonly isFirstActionPerRound?: boolean;
  /** Of the skill that has brought it about. */
  readonly attackerId?: number;
  readonly skillId?: number;
}

export class BaseFightActionVo {
  actionId = 0;
  /** The next action is to start although this one hasn't let it. */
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

  /** Takes what the other has of its payload. */
  clone(other: this): this {
    const { fightVo, actionType, params, isTriggerNextActionExcute } = this;
    return Object.assign(this, other, { fightVo, actionType, params, isTriggerNextActionExcute });
  }
}

export class FightSkillActionVo extends BaseFightActionVo {
  /** A unit, a god weapon or a pet. */
  attackerId = 0;
  skillId = 0;
  /** The action that plays it may turn it on other targets. */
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

  /** Tells the fight what has to be loaded before it begins. */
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
  /** Whose attributes change: a unit, or a god weapon. */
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

/** A buff comes, is prolonged or goes. */
export class FightBuffActionVo extends BaseFightActionVo {
  heroId = 0;
  /** This one buff; `buffTId` is its row. */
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

/** What the buff does follows as actions of its own. */
export class FightBuffTriggerActionVo extends BaseFightActionVo {
  heroId = 0;
  buffId = 0;

  override parseVo(payload: FightBuffTriggerMsgVo): void {
    super.parseVo(payload);
    this.heroId = payload.heroId;
    this.buffId = payload.buffId;
  }
}

/** The unit throws damage back; the damage follows as an action of its own. */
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
  /** Who hits it. */
  attackerId = 0;
  oldHp = 0;
  /** What it holds afterwards. */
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

/** The record of each type. */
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
