/*
 * Shows a skill below which stands its name, or the condition for it in red while the hero's star
 * is too low. `setData` stores the entry and the star first, because `isActivated` is worked out
 * from these two and decides the look.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import type { Label } from '#ui/text/Label';
import { addCaption, addImage } from '../head/heroLooks';
import { SKILL_SIZE, SkillCell, type SkillEntry } from './SkillCell';

const NAME_WIDTH = 150;

/** The icon of a skill, with its name or with what it still needs. It is 96 × 130, and shown at a scale of 0.8. */
export class HeroUpgradeStarSkillItem extends SkillCell {
  private gNameTxt: Label;
  private gEntry: SkillEntry | null = null;
  private gStar = 0;

  protected override configUI(): void {
    super.configUI();
    this.height = 130;
    addImage(this, [-10, 100, 116, 30], 'skin_bg_json.skin_bg_70_png');
    this.gNameTxt = addCaption(this, [(SKILL_SIZE - NAME_WIDTH) / 2, 100, NAME_WIDTH, 30], 22);
    this.scale.set(0.8);
    // An item has nothing to show until `setData` brings an entry, and a call without one hides it
    // again.
    this.visible = false;
  }

  get isActivated(): boolean {
    // Reaching the limit is enough: with a limit of 10, a star value of 10 activates the skill and
    // 9 doesn't.
    return this.gEntry !== null && this.gStar >= this.gEntry.limit;
  }

  getSkillId(): number {
    return this.gEntry?.skillId ?? 0;
  }

  setData(entry: SkillEntry | null | undefined, heroStar: number): void {
    this.gEntry = entry ?? null;
    this.gStar = heroStar;
    this.visible = !!entry;
    if (!entry) return;
    const { isActivated } = this;
    const name = this.showSkill(entry, !isActivated)?.name ?? '';
    this.gNameTxt.textColor = isActivated ? ColorUtil.WHITE_NUM : ColorUtil.RED_NUM;
    // A locked skill without a text for its condition falls back to its name, still in red.
    this.gNameTxt.htmlText = isActivated ? name : entry.limitDesc || name;
  }
}
