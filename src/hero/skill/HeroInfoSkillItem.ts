import { Pool } from '#core/pool/Pool';
import { resetLooks } from '#core/pool/resetLooks';
import { SkillCell, type SkillEntry, setGrey } from './SkillCell';

/** One of a hero's four positions: the skill that he has there, or else the one that he will have. */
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

  /** Gives the item back; its holder takes it off, and his listeners off it. */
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
