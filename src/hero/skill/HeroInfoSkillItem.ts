import { Pool } from '#core/pool/Pool';
import { resetLooks } from '#core/pool/resetLooks';
import { SkillCell, type SkillEntry, setGrey } from './SkillCell';

/** The skill at one of a hero's four positions. If he doesn't have it yet, it is grey. */
export class HeroInfoSkillItem extends SkillCell {
  private static readonly items = new Pool(() => new HeroInfoSkillItem());

  private gSkill: SkillEntry | null = null;
  private gNextSkill: SkillEntry | null = null;

  static getItem(): HeroInfoSkillItem {
    return HeroInfoSkillItem.items.take();
  }

  get skill(): SkillEntry | null {
    return this.gSkill;
  }

  get nextSkill(): SkillEntry | null {
    return this.gNextSkill;
  }

  get isActivated(): boolean {
    return this.gSkill !== null;
  }

  setData(current?: SkillEntry | null, next?: SkillEntry | null, greyWhenLocked = true): void {
    this.gSkill = current ?? null;
    this.gNextSkill = next ?? null;
    const shown = current ?? next;
    if (shown) this.showSkill(shown, !current && greyWhenLocked);
  }

  /** Returns the item to the pool. The caller removes it from its parent, and removes his own listeners. */
  override dispose(): void {
    this.setData(null, null);
    this.gIcon.reset();
    setGrey(this.gIcon, false);
    resetLooks(this);
    this.touchEnabled = true;
    this.touchChildren = false;
    this.showLv = true;
    HeroInfoSkillItem.items.giveBack(this);
  }
}
