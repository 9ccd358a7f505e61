import type { Image } from '#core/picture/Image';
import { Pool } from '#core/pool/Pool';
import { resetLooks } from '#core/pool/resetLooks';
import { BaseContainer } from '#ui/base/BaseContainer';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import { addImage } from '../head/heroLooks';
import { HeroManager } from '../own/HeroManager';

const ACTIVE_EFFECT = 9001;
const SIZE = 60;
const BORDER = 8;
/** Rings as wide as the effect's own would be cut off by the row of icons. */
const EFFECT_SCALE = 0.8;
const LIT = 0xffffff;
/**
 * A tint instead of a grey filter: many of these icons stand beside moving squads, and each filter takes a pass in
 * every frame.
 */
const DIM = 0x585858;

/**
 * The icon of an adviser skill. It is lit while the team has the skill. It is 60 × 60, with a border of 8 around that.
 */
export class HeroAdviserSkillIcon extends BaseContainer {
  static readonly ICON_LIST = new Pool(() => new HeroAdviserSkillIcon());

  private gIcon: Image;
  private gEffect: LoopingEffect;
  private gAdviserSkillId = 0;
  private gIsActive = false;

  static getSkillIcon(): HeroAdviserSkillIcon {
    return HeroAdviserSkillIcon.ICON_LIST.take();
  }

  protected override configUI(): void {
    this.width = SIZE;
    this.height = SIZE;
    this.touchEnabled = true;
    this.touchChildren = false;
    const outer = SIZE + 2 * BORDER;
    addImage(this, [-BORDER, -BORDER, outer, outer], 'heroEmbattle_json.adviser_skill_border_png');
    this.gIcon = addImage(this, [0, 0, SIZE, SIZE]);
    this.gEffect = new LoopingEffect(ACTIVE_EFFECT, (effect) => {
      effect.isFrameAnimation = true;
      effect.scale.set(EFFECT_SCALE);
      effect.showEffect(SIZE / 2, SIZE / 2, this);
    });
  }

  get adviserSkillId(): number {
    return this.gAdviserSkillId;
  }

  set adviserSkillId(id: number) {
    this.gAdviserSkillId = id;
    const skill = HeroManager.getInstance().getArmyAdviserSkillConfig(id);
    if (skill?.iconId) this.gIcon.loadByURL(skill.iconUrl);
    else this.gIcon.reset();
  }

  set isActive(value: boolean) {
    this.gIsActive = value;
    this.gIcon.tint = value ? LIT : DIM;
    this.gEffect.shown = value;
  }

  override active(): void {
    super.active();
    this.gEffect.shown = this.gIsActive;
  }

  override deActive(): void {
    super.deActive();
    this.gEffect.shown = false;
  }

  /** Removes the icon from its parent, and returns it to the pool. */
  reset(): void {
    this.removeFromParent();
    this.isActive = false;
    this.gIcon.tint = LIT;
    this.gAdviserSkillId = 0;
    this.gIcon.reset();
    resetLooks(this);
    this.touchEnabled = true;
    this.touchChildren = false;
    HeroAdviserSkillIcon.ICON_LIST.giveBack(this);
  }
}
