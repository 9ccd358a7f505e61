import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { FightAttrActionVo } from '../data/actionVos';
import { FightAttrReason, FightHurtType } from '../data/enums';
import { FightAttrVo } from '../data/FightAttrVo';
import type { LivethingVo } from '../data/LivethingVo';
import { FightLayerManager } from '../field/FightLayerManager';
import { FightClock } from '../time/FightClock';
import { BaseFightAction } from './BaseFightAction';
import { FlyTextUtil } from './FlyTextUtil';

/** Milliseconds between two numbers over one unit. */
const GAP = 260;
/** Damage that is thrown back or passed on is shown this much later than the blow that caused it. */
const ECHO_DELAY = 300;
const NUMBER_HEIGHT = 52;
/** The numbers of further hits stand left and right of the first. */
const SIDESTEPS = [0, -26, 26];
const FLASH = { hurt: 0xff7a66, healed: 0xa8ffb0, duration: 140 };
/** Losses for these reasons come from a skill's own blow, and are spread over its hits. */
const SPREAD = [
  FightAttrReason.XP_SKILL,
  FightAttrReason.NORMAL_SKILL,
  FightAttrReason.NORMAL_HURT,
  FightAttrReason.CRIT,
  FightAttrReason.GOD_WEAPON,
];

/**
 * The time on the fight's clock from which each unit can show its next change. A change sets the new value and not the
 * difference, so the order must be kept.
 */
const freeFrom = new WeakMap<LivethingVo, number>();

/**
 * Changes a unit's rage at once, and its troops hit by hit, with a number for each. The next record doesn't wait for
 * this.
 */
export class FightAttrAction extends BaseFightAction<FightAttrActionVo> {
  private unit: LivethingVo | null = null;
  /** The hits that haven't landed yet. */
  private hits: FightAttrVo[] = [];

  override play(vo: FightAttrActionVo, endCB: () => void, owner?: unknown): void {
    super.play(vo, endCB, owner);
    const { attGodWeapon, defGodWeapon } = vo.fightVo;
    const unit = vo.fightVo.getLivethingVo(vo.heroId);
    this.unit = unit;
    if (unit) for (const attr of vo.attrVoArray) if (attr.isAngerType) attr.applyTo(unit);
    if (vo.heroId === attGodWeapon.id || vo.heroId === defGodWeapon.id) {
      GameDispatcher.send(EventName.FIGHT_UPDATE_GOD_WEAPON_ATT, vo);
    }
    const changes = vo.attrVoArray.filter((attr) => !attr.isAngerType && attr.isHurtType);
    if (unit && changes.length) this.lineUp(vo, unit, changes);
    else this.playEnd();
  }

  /** Applies the remaining hits at once, so that the unit ends with the right troops after an abort. */
  protected override reset(): void {
    for (const hit of this.hits.splice(0)) if (this.unit) hit.applyTo(this.unit);
    this.unit = null;
    super.reset();
  }

  private lineUp(vo: FightAttrActionVo, unit: LivethingVo, changes: readonly FightAttrVo[]): void {
    const now = FightClock.getInstance().ran;
    let free = Math.max((freeFrom.get(unit) ?? 0) - now, vo.isDelayTrigger ? ECHO_DELAY : 0);
    for (const change of changes) {
      const start = free;
      hitsOf(change, vo.skillId).forEach(([moment, hit], index) => {
        this.hits.push(hit);
        this.after(start + moment, () => this.land(index));
        free = Math.max(free, start + moment + GAP);
      });
    }
    freeFrom.set(unit, now + free);
    this.holdSkills(free);
    this.after(free, () => this.playEnd());
    this.playNextFightAction();
  }

  private land(index: number): void {
    const hit = this.hits.shift();
    if (!hit || !this.unit) return;
    hit.applyTo(this.unit);
    const squad = this.unitOf(this.unit.id);
    const { hurtType, attrChangeVal } = hit;
    if (!squad || hurtType === null || (!attrChangeVal && hurtType !== FightHurtType.MISS)) return;
    const point = { x: squad.x + SIDESTEPS[index % SIDESTEPS.length], y: squad.y - NUMBER_HEIGHT };
    FlyTextUtil.flyHurt(FightLayerManager.flyTextLayer, point, hurtType, attrChangeVal);
    if (attrChangeVal) squad.flash(attrChangeVal < 0 ? FLASH.hurt : FLASH.healed, FLASH.duration);
  }
}

/**
 * Divides a loss of troops among the skill's hits. After the last hit, the unit has the troops that the server has
 * sent.
 */
function hitsOf(change: FightAttrVo, skillId: number | null): (readonly [moment: number, hit: FightAttrVo])[] {
  const isSpread = change.isReduceHpType && SPREAD.includes(change.reason);
  const moments = isSpread ? change.getHurtDelayTimeArray(skillId) : null;
  if (!moments?.length || moments.length > -change.attrChangeVal) return [[0, change]];
  const leftAfter = (count: number) => change.attrOldVal + Math.round((change.attrChangeVal * count) / moments.length);
  return moments.map((moment, index) => {
    const hit = new FightAttrVo().clone(change);
    return [moment, Object.assign(hit, { attrOldVal: leftAfter(index), attrVal: leftAfter(index + 1) })];
  });
}
