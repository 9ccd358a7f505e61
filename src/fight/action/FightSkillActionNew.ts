/*
 * Stages a skill from its config row. `attackType` selects a reach, and the reach decides where
 * the caster walks, which places get an effect and when the blow and the end come. Control passes
 * through callbacks: `execute` chains the walk, the banner, the attack movement and an optional
 * start effect, and then `showSkillEffectByType` schedules the effects and lands the blow.
 * Subclasses adapt the staging by overriding getters such as `isMirrored` and `blowDelay`, or by
 * entering directly at `showSkillEffectByType`.
 */
import type { Point } from '#engine/display/DisplayObject';
import type { HeroSkillActionConfigVo } from '#hero/config/configs';
import { XP_SKILL_DELAY } from '../data/enums';
import { FightConst } from '../data/FightConst';
import { type Approach, FightSkillAction, placesOf } from './FightSkillAction';

type Reach = 'targets' | 'side' | 'column' | 'row' | 'none';

/** What each `attack_type` hits. With `STAYS` added, it hits the same, but the caster stays in his place. */
const REACHES: Readonly<Record<number, Reach | undefined>> = { 1: 'targets', 2: 'side', 3: 'column', 4: 'row' };
const STAYS = 10;

/** In milliseconds. `blow` counts from the first effect, and `end` from the blow. */
const TIMING: Readonly<Record<Reach, { approach: Approach; blow: number; end: number }>> = {
  targets: { approach: 'target', blow: 400, end: 500 + XP_SKILL_DELAY },
  side: { approach: 'side', blow: 0, end: 1000 + XP_SKILL_DELAY },
  column: { approach: 'column', blow: 0, end: 700 + XP_SKILL_DELAY },
  row: { approach: 'side', blow: 0, end: 1000 + XP_SKILL_DELAY },
  none: { approach: 'stays', blow: 0, end: XP_SKILL_DELAY },
};
const START_EFFECT_LASTS = 300;
const ANCHOR_STEP = 50;
const REPEATS = { most: 3, leastGap: 100, worthFrom: 200 };

/** The place and the scale for an effect. */
interface Anchor extends Point {
  readonly scaleX: number;
  readonly scaleY: number;
  readonly isAttacker: boolean;
}

/** Plays any skill as its row in the table describes it. */
export class FightSkillActionNew extends FightSkillAction {
  /**
   * Set anew by `execute`. In a subclass whose own `execute` doesn't set it, it stays false and
   * `land` sends nobody home.
   */
  private gIsMoveBack = false;

  protected get reach(): Reach {
    // Type 12 has no entry of its own, so 12 - 10 = 2 is looked up and gives 'side'. Type 7 fails
    // both lookups and becomes 'none': no effects, but still a blow.
    const type = this.gActionConf?.attackType ?? 0;
    return REACHES[type] ?? REACHES[type - STAYS] ?? 'none';
  }

  /** Whether effects that have a direction are mirrored. */
  protected get isMirrored(): boolean {
    return !this.isAttacking;
  }

  protected get blowDelay(): number {
    return TIMING[this.reach].blow;
  }

  /**
   * Without a first target on the field, `play` gives the skill up, which still lets the fight go
   * on.
   */
  protected override canBeStaged(): boolean {
    return super.canBeStaged() && Boolean(this.gTarget?.vo);
  }

  protected override execute(): void {
    this.gIsMoveBack = REACHES[this.gActionConf?.attackType ?? 0] !== undefined;
    this.moveToAttackPos(this.gIsMoveBack ? TIMING[this.reach].approach : 'stays', () => {
      this.showSkillName(() => this.playAttack(() => this.playAttackEnd()));
    });
  }

  protected showSkillEffectByType(): void {
    const { gActionConf: config, reach, blowDelay } = this;
    if (!config) return;
    this.anchors().forEach((anchor, index) => {
      if (!anchor) return;
      // For effects with a direction the offset is turned round on attackers' places: an `offsetX`
      // of 10 moves the effect 10 to the left there, times the scale of the place.
      const across = config.isVector && anchor.isAttacker ? -config.offsetX : config.offsetX;
      const point = { x: anchor.x + across * anchor.scaleX, y: anchor.y + config.offsetY * anchor.scaleY };
      for (const repeat of repeatsOf(config)) {
        // The index also counts targets that are missing, so the effect for the third one comes
        // after 150 ms even if the second isn't on the field.
        this.after(ANCHOR_STEP * (index + 1) + repeat, () => this.showMainEffect(point, config));
      }
    });
    const land = () => {
      // The squad turns back before the next record starts, since that may send the same squad out again.
      if (this.gIsMoveBack) this.moveBack();
      this.endIn(TIMING[reach].end);
      this.blow();
    };
    // Without a delay the blow lands right here, before the first effect, which appears 50 ms
    // later.
    if (blowDelay) this.after(blowDelay, land);
    else land();
    if (reach === 'side') this.quake();
    if (config.isShake) this.quake();
  }

  private playAttackEnd(): void {
    const startEffect = this.gActionConf?.startEffect;
    if (startEffect) {
      this.playAttackEffect(startEffect);
      this.after(START_EFFECT_LASTS, () => this.showSkillEffectByType());
    } else this.showSkillEffectByType();
  }

  private anchors(): (Anchor | null)[] {
    const onPlaces = (places: readonly Point[], isAttacker = false) =>
      places.map(({ x, y }) => {
        const scale = FightConst.getPosScale(y);
        return { x, y, scaleX: scale, scaleY: scale, isAttacker };
      });
    switch (this.reach) {
      case 'targets':
        return this.struck.map((unit) => {
          if (!unit?.vo) return null;
          return { x: unit.x, y: unit.y, scaleX: unit.scaleX, scaleY: unit.scaleY, isAttacker: unit.vo.isAttacker };
        });
      case 'side':
        return onPlaces(placesOf(!this.isAttacking), !this.isAttacking);
      case 'column':
        return onPlaces(this.lineOf(FightConst.Column_Pos_Index), this.gTarget?.vo?.isAttacker);
      case 'row':
        return onPlaces(this.lineOf(FightConst.Row_Pos_Index), this.gTarget?.vo?.isAttacker);
      default:
        return [];
    }
  }

  private showMainEffect(point: Point, { isVector, rotation }: HeroSkillActionConfigVo): void {
    const side = isVector && this.isMirrored ? -1 : 1;
    this.playSound();
    this.showEffect(point, { scaleX: side, angle: side * rotation });
  }
}

/** The times at which an effect is repeated, counted from its first showing. */
function repeatsOf({ hurtTimeArr: hits }: HeroSkillActionConfigVo): number[] {
  const moments = [0];
  // Hits at 0, 100, 150 and 400 give 0, 100 and 200: the gap of 50 is widened to 100, and the
  // fourth hit is dropped. Hits at 0 and 100 end too early to be worth repeating and give just 0.
  if (!hits || hits[hits.length - 1] <= REPEATS.worthFrom) return moments;
  for (let hit = 1; hit < Math.min(hits.length, REPEATS.most); hit++) {
    moments.push(moments[hit - 1] + Math.max(REPEATS.leastGap, hits[hit] - hits[hit - 1]));
  }
  return moments;
}
