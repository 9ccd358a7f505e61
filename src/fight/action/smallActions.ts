// Actions that only show that something happens. Its consequences follow as records of their own.
import type {
  FightBuffActionVo,
  FightBuffTriggerActionVo,
  FightReboundActionVo,
  FightShieldActionVo,
  FightSubbedHeroActionVo,
} from '../data/actionVos';
import { FightActionType } from '../data/enums';
import { FightManager } from '../data/FightManager';
import { BaseFightAction } from './BaseFightAction';
import { FieldEffect, showFieldEffect } from './effects';
import { SideShield } from './SideShield';

const STIRRED = { colour: 0xffb060, duration: 200 };
const SUBSTITUTE_FORMS_UP = 450;

export class FightBuffAction extends BaseFightAction<FightBuffActionVo> {
  override play(vo: FightBuffActionVo, endCB: () => void, owner?: unknown): void {
    super.play(vo, endCB, owner);
    const unit = this.unitOf(vo.heroId);
    const config = FightManager.getInstance().getFightBuffConfig(vo.buffTId);
    if (unit && config) {
      if (vo.actionType === FightActionType.BUFF_ADD) unit.addBuff(vo.buffId, config);
      else if (vo.actionType === FightActionType.BUFF_REMOVE) unit.removeBuff(vo.buffId, config);
      else unit.updateBuff(vo.buffId, config);
    }
    this.playEnd();
  }
}

/** A buff takes effect. This usually begins a unit's turn, so like a skill it waits until the last blow is over. */
export class FightBuffTriggerAction extends BaseFightAction<FightBuffTriggerActionVo> {
  override play(vo: FightBuffTriggerActionVo, endCB: () => void, owner?: unknown): void {
    super.play(vo, endCB, owner);
    const stir = () => {
      this.unitOf(vo.heroId)?.flash(STIRRED.colour, STIRRED.duration);
      this.playEnd();
    };
    // A buff that was triggered by a skill is part of that skill's blow, so it doesn't wait.
    if (vo.params.skillId) stir();
    else this.whenFree(stir);
  }
}

/** Shows that damage is thrown back, or passed on to another unit of the same side. */
export class FightReboundAction extends BaseFightAction<FightReboundActionVo> {
  override play(vo: FightReboundActionVo, endCB: () => void, owner?: unknown): void {
    super.play(vo, endCB, owner);
    const unit = this.unitOf(vo.heroId);
    const effect = vo.actionType === FightActionType.REBOUND ? FieldEffect.REBOUND : FieldEffect.TRANSFER;
    if (unit) showFieldEffect(effect, unit, { scaleX: unit.vo?.isAttacker ? 1 : -1 });
    this.playEnd();
  }
}

export class FightShieldAction extends BaseFightAction<FightShieldActionVo> {
  override play(vo: FightShieldActionVo, endCB: () => void, owner?: unknown): void {
    super.play(vo, endCB, owner);
    const shield = SideShield.of(vo.belongId);
    if (vo.actionType === FightActionType.SHIELD_ADD) shield.raise(vo.curHp);
    else if (vo.actionType === FightActionType.SHIELD_ATTACK) shield.takeBlow(vo.oldHp, vo.curHp);
    else shield.shatter();
    this.playEnd();
  }
}

/** A substitute takes the place of a hero who has fallen. */
export class FightSubbedHeroAction extends BaseFightAction<FightSubbedHeroActionVo> {
  override play(vo: FightSubbedHeroActionVo, endCB: () => void, owner?: unknown): void {
    super.play(vo, endCB, owner);
    this.whenFree(() => {
      FightManager.getInstance().addSubbedHero(vo, vo.fightVo);
      const unit = this.unitOf(vo.heroId);
      if (unit) showFieldEffect(FieldEffect.ENTRANCE, unit);
      this.after(unit ? SUBSTITUTE_FORMS_UP : 0, () => this.playEnd());
    });
  }
}
