import type { FightSkillActionVo } from '../data/actionVos';
import { companionOf, playPreAttack } from './companions';
import { FightSkillActionNew } from './FightSkillActionNew';

const BLOW_ON_A_SIDE = 200;

/** The skill of a god weapon or a pet. They don't stand on the field, so their part of the HUD shows them casting. */
export class SkillAction_6001 extends FightSkillActionNew {
  override get isAttacking(): boolean {
    return this.companion?.isAttacker ?? false;
  }

  /** These effects are drawn for the defending side, so the attackers' are mirrored. */
  protected override get isMirrored(): boolean {
    return this.isAttacking;
  }

  protected override get blowDelay(): number {
    return this.reach === 'side' ? BLOW_ON_A_SIDE : super.blowDelay;
  }

  private get companion() {
    return this.gVo && companionOf(this.gVo);
  }

  protected override initData(vo: FightSkillActionVo): void {
    super.initData(vo);
    this.gIsUseAtkSkill = true;
  }

  protected override canBeStaged(): boolean {
    return Boolean(this.gActionConf && this.companion);
  }

  protected override execute(): void {
    const { companion } = this;
    const excuteNext = this.guarded(() => this.showSkillEffectByType());
    if (companion) playPreAttack(companion, excuteNext);
  }
}
