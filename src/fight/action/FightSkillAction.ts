import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SoundUtil } from '#core/sound/SoundUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Point } from '#engine/display/DisplayObject';
import type { HeroSkillActionConfigVo } from '#hero/config/configs';
import { HeroManager } from '#hero/own/HeroManager';
import { FightHelpActionVo, type FightSkillActionVo } from '../data/actionVos';
import { FightConst } from '../data/FightConst';
import type { FightUnit } from '../data/FightUnit';
import { actionQuestions } from './actionQuestions';
import { BaseFightAction } from './BaseFightAction';
import { type EffectLook, effectFiles, FieldEffect, showFieldEffect } from './effects';
import { bringToFront, marchHome, marchOut, putBackInLine } from './marching';

/**
 * Where a caster walks before his blow: to his target, to the target's column, to the middle of the field, or nowhere.
 */
export type Approach = 'target' | 'column' | 'side' | 'stays';

/** Milliseconds after its blow for which a rage skill makes the next skill wait. */
const GREAT_SKILL_LASTS = 850;
const FLINCH = { colour: 0xffc8b4, duration: 100 };

export const placesOf = (isAttacker: boolean): readonly Point[] =>
  isAttacker ? FightConst.Attack_Pos : FightConst.Def_Pos;

export const actionConfigOf = (skillId: number): HeroSkillActionConfigVo | null =>
  HeroManager.getInstance().getHeroSkillActionConfigVoBySkillId(skillId);

const bannerOf = (skillId: number) => HeroManager.getInstance().getHeroSkillShowConfigVoBySkillId(skillId);

/**
 * The steps from which every skill's animation is put together. It doesn't change any troops; the records after the
 * blow do that.
 */
export class FightSkillAction extends BaseFightAction<FightSkillActionVo> {
  gAttacker: FightUnit | null = null;
  /** The first target. The skill aims at its place, even if a helper stands there. */
  protected gTarget: FightUnit | null = null;
  protected gActionConf: HeroSkillActionConfigVo | null = null;
  /** Whether the squad plays the skill's movement and not that of a plain attack. */
  protected gIsUseAtkSkill = false;
  protected help: FightHelpActionVo | null = null;
  private showsBanner = false;

  static getSkillResList(skillId: number): string[] {
    const config = actionConfigOf(skillId);
    return config ? [...effectFiles(config.effectId), ...effectFiles(config.startEffect), ...bannerFiles(skillId)] : [];
  }

  static getSkillSoundList(skillId: number): number[] {
    const config = actionConfigOf(skillId);
    return config ? [config.soundId] : [];
  }

  get target(): FightUnit | null {
    return this.gTarget;
  }

  get gEffectId(): number {
    return this.gActionConf?.effectId ?? 0;
  }

  get gSoundId(): number {
    return this.gActionConf?.soundId ?? 0;
  }

  get gIsTriggerHelp(): boolean {
    return this.help !== null;
  }

  /** Whether the caster belongs to the attacking side. */
  get isAttacking(): boolean {
    return this.gAttacker?.vo?.isAttacker ?? false;
  }

  /** The units that are hit, in the record's order. Null for a unit that isn't on the field. */
  get struck(): (FightUnit | null)[] {
    const { help } = this;
    return (this.gVo?.targetIdArray ?? []).map((id) => this.unitOf(id === help?.beHelpedId ? help.helperId : id));
  }

  override play(vo: FightSkillActionVo, endCB: () => void, owner?: unknown): void {
    super.play(vo, endCB, owner);
    if (this.canBeStaged()) this.whenFree(() => this.execute());
    else this.giveUp();
  }

  /** The places of the first target's row or column. */
  lineOf(lines: typeof FightConst.Row_Pos_Index): Point[] {
    const vo = this.gTarget?.vo;
    return vo ? (lines[vo.posIndex] ?? []).map((place) => placesOf(vo.isAttacker)[place - 1]) : [];
  }

  changeLayer(): void {
    if (this.gAttacker) bringToFront(this.gAttacker);
  }

  playAttack(then: () => void): void {
    const { gAttacker: caster, gIsUseAtkSkill } = this;
    if (!caster?.vo) {
      this.giveUp();
      return;
    }
    if (gIsUseAtkSkill) showFieldEffect(FieldEffect.RAGE, caster);
    caster.playAttack(this.guarded(then), gIsUseAtkSkill);
  }

  /** Shows the effect on each soldier of the caster who still stands. */
  playAttackEffect(effectId: number, lift = 0): void {
    if (!this.gAttacker) return;
    const { x, y, scaleY: scale, modelListByHP } = this.gAttacker;
    const look = { scaleX: this.isAttacking ? 1 : -1 };
    for (const soldier of modelListByHP) {
      showFieldEffect(effectId, { x: x + soldier.x * scale, y: y + (soldier.y - lift) * scale }, look);
    }
  }

  showEffect(point: Point, look?: EffectLook): void {
    showFieldEffect(this.gEffectId, point, look);
  }

  playSound(): void {
    if (this.gSoundId) SoundUtil.playEffectSound(this.gSoundId);
  }

  quake(): void {
    GameDispatcher.send(EventName.FIGHT_MAP_QUAKE);
  }

  blow(): void {
    this.beakBack();
    this.playNextFightAction();
  }

  override playNextFightAction(): void {
    if (this.gIsUseAtkSkill) this.holdSkills(GREAT_SKILL_LASTS);
    // This is sent before the next record starts. If that is a skill with a helper, the helper would otherwise take
    // this event for the blow of that skill.
    GameDispatcher.send(EventName.SKILL_ACTION_ATTACK_END);
    super.playNextFightAction();
  }

  moveBack(then?: () => void): void {
    if (this.gAttacker) marchHome(this, this.gAttacker, then);
    else then?.();
  }

  endIn(delay: number): void {
    this.after(delay, () => this.playEnd());
  }

  protected override initData(vo: FightSkillActionVo): void {
    super.initData(vo);
    const next = vo.fightVo.nextProcessActionVo;
    this.help = next instanceof FightHelpActionVo ? next : null;
    this.gAttacker = this.unitOf(vo.attackerId);
    this.gTarget = this.unitOf(vo.targetIdArray[0]);
    this.gActionConf = actionConfigOf(vo.skillId);
    this.gIsUseAtkSkill = bannerOf(vo.skillId) !== null;
  }

  protected canBeStaged(): boolean {
    return Boolean(this.gAttacker && this.gActionConf);
  }

  /** Ends the skill without a blow. If a helper is waiting for the blow, this event makes him go back. */
  protected giveUp(): void {
    GameDispatcher.send(EventName.SKILL_ACTION_ATTACK_END);
    this.playEnd();
  }

  protected moveToAttackPos(approach: Approach, then: () => void): void {
    const { gAttacker: caster } = this;
    const to = this.attackPos(approach);
    if (caster && to) {
      marchOut(this, caster, to, then);
      this.changeLayer();
    } else then();
  }

  /** Shows the skill's banner, then calls `then`. Without a banner `then` runs at once. */
  protected showSkillName(then: () => void): void {
    const banner = bannerOf(this.gVo?.skillId ?? 0);
    const caster = this.gAttacker?.vo;
    if (!banner || !caster) {
      then();
      return;
    }
    const onGone = () => {
      this.showsBanner = false;
      then();
    };
    this.showsBanner = true;
    actionQuestions.showSkillBanner(banner, this.getHeadId(caster.id), caster.isAttacker, this.guarded(onGone));
  }

  protected getHeadId(attackerId: number): number {
    return HeroManager.getInstance().getHeroConfigData(this.unitOf(attackerId)?.vo?.tid ?? 0)?.headpic ?? 0;
  }

  protected override reset(): void {
    if (this.showsBanner) actionQuestions.hideSkillBanner();
    if (this.gAttacker) putBackInLine(this.gAttacker);
    this.showsBanner = false;
    this.gAttacker = null;
    this.gTarget = null;
    this.gActionConf = null;
    this.help = null;
    super.reset();
  }

  /** Only enemies flinch. A skill may also hit its own side, to heal or strengthen it. */
  private beakBack(): void {
    for (const unit of this.struck) {
      if (unit?.vo?.isAttacker === !this.isAttacking) unit.flash(FLINCH.colour, FLINCH.duration);
    }
  }

  private attackPos(approach: Approach): Point | undefined {
    const target = this.gTarget?.vo;
    if (!target || approach === 'stays') return undefined;
    const { isAttacker, posIndex } = target;
    if (approach === 'side') return isAttacker ? FightConst.Attack_Skill_Pos : FightConst.Def_Skill_Pos;
    const place = approach === 'column' ? FightConst.Column_Pos_Index[posIndex]?.[0] : posIndex;
    return (isAttacker ? FightConst.Attack_Hit_Pos : FightConst.Def_Hit_Pos)[place - 1];
  }
}

export function bannerFiles(skillId: number): string[] {
  const banner = bannerOf(skillId);
  return banner ? [UrlManager.getFightSkillBg(banner.bgResId), UrlManager.getFightSkillName(banner.nameResId)] : [];
}
