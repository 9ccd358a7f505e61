/*
 * Holds one attribute change of a battle action and answers what it does to the unit and which
 * number it shows. parseData fills the fields from a server record, and applyTo writes the new
 * value to a unit. The getters work everything out from the type, the reason and the two values on
 * each call, so they stay right after parseData or clone has changed the fields.
 */
import { HeroManager } from '#hero/own/HeroManager';
import { FightAttrReason, FightAttrType, FightHurtType } from './enums';
import type { LivethingVo } from './LivethingVo';
import type { FightAttrMsgVo } from './roundMessages';

/** One attribute that an action changes. */
export class FightAttrVo {
  attrType = FightAttrType.HP;
  attrVal = 0;
  attrOldVal = 0;
  reason = FightAttrReason.NORMAL_HURT;

  parseData(entry: FightAttrMsgVo, reason: FightAttrReason): this {
    this.reason = reason;
    this.attrType = entry.key.value;
    this.attrVal = entry.curValue;
    this.attrOldVal = entry.oldValue;
    return this;
  }

  clone(other: FightAttrVo): this {
    return Object.assign(this, other);
  }

  /** Sets the new value and doesn't add a difference. So the changes of one unit have to be applied in their order. */
  applyTo(unit: LivethingVo): void {
    // Attribute types other than these four leave the unit unchanged.
    if (this.isHpType) unit.hp = this.attrVal;
    else if (this.isHpTempType) unit.hpTemp = this.attrVal;
    else if (this.attrType === FightAttrType.ANGER) unit.angerValue = this.attrVal;
    else if (this.attrType === FightAttrType.MAX_ANGER) unit.maxAngerValue = this.attrVal;
  }

  /** The times of the hits, for a skill that hits several times. */
  getHurtDelayTimeArray(skillId: number | null): readonly number[] | null {
    // A skill id of 0 counts as no skill, just like null. A skill without an action config gives
    // null as well.
    if (!skillId) return null;
    return HeroManager.getInstance().getHeroSkillActionConfigVoBySkillId(skillId)?.hurtTimeArr ?? null;
  }

  get attrChangeVal(): number {
    // Negative for a loss: from 100 to 80 gives -20. At 0 the change is neither a reduction nor an
    // addition.
    return this.attrVal - this.attrOldVal;
  }

  get isHpType(): boolean {
    return this.attrType === FightAttrType.HP;
  }

  get isHpTempType(): boolean {
    return this.attrType === FightAttrType.HP_TEMP;
  }

  get isAngerType(): boolean {
    return this.attrType === FightAttrType.ANGER || this.attrType === FightAttrType.MAX_ANGER;
  }

  get isReduceAngerType(): boolean {
    return this.isAngerType && this.attrChangeVal < 0;
  }

  get isReduceHpType(): boolean {
    return this.isHpType && this.attrChangeVal < 0;
  }

  get isAddHpType(): boolean {
    return this.isHpType && this.attrChangeVal > 0;
  }

  get isReduceHpTempType(): boolean {
    return this.isHpTempType && this.attrChangeVal < 0;
  }

  get isAddHpTempType(): boolean {
    return this.isHpTempType && this.attrChangeVal > 0;
  }

  get isMissType(): boolean {
    return this.reason === FightAttrReason.MISS;
  }

  get isCritType(): boolean {
    return this.reason === FightAttrReason.CRIT;
  }

  get isDamageAppEndType(): boolean {
    return this.reason === FightAttrReason.DAMAGE_APPEND;
  }

  get isReboundType(): boolean {
    return this.reason === FightAttrReason.REBOUND;
  }

  get isHurtType(): boolean {
    return this.isMissType || this.isCritType || this.isReduceHpType || this.isAddHpType || this.isHpTempType;
  }

  /** The kind of number that is shown; null for none. */
  get hurtType(): FightHurtType | null {
    // The order matters, since the cases overlap. A critical hit from 100 to 60 is also a
    // reduction of HP, but has to show as CRIT, so the reasons are asked before the direction. A
    // rebound has no case of its own and shows by its direction.
    if (this.isMissType) return FightHurtType.MISS;
    if (this.isDamageAppEndType) return FightHurtType.DAMAGE_APPEND;
    if (this.isCritType) return FightHurtType.CRIT;
    if (this.isReduceHpType) return FightHurtType.REDUCE_HP;
    if (this.isAddHpType) return FightHurtType.ADD_HP;
    if (this.isAddHpTempType) return FightHurtType.ADD_HP_TEMP;
    return this.isReduceHpTempType ? FightHurtType.REDUCE_HP_TEMP : null;
  }
}
