/*
 * Shows a hero's group skills as tappable icons, with the tips of one of them embedded in the same
 * window. `setHeroId` is the way in: it builds the icons, selects the first skill and then opens
 * the window. Each selection fills the shared tips, and their height decides where the lower row
 * stands and how high the window is. Closing the window drops the icons and the selection, so the
 * next hero starts from nothing.
 */
import { EventName } from '#core/bus/EventName';
import { single } from '#engine/base/single';
import { Message } from '#ui/message/Message';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { HeroManager } from '../own/HeroManager';
import { HeroCombinationIcon } from './HeroCombinationIcon';
import { HeroGroupSkillTips } from './HeroGroupSkillTips';

const TEXT_NO_COMBINATION = 1000166;
const WIDTH = 588;
const PER_ROW = 4;
const PITCH = 140;
const UPPER_ROW = 76;
const TIPS_Y = 250;
/** Where the lower row begins, unless the tips are higher than usual. */
const LOWER_ROW = 521;
const ROW_HEIGHT = 214;
const NONE = -1;

/** The window of a hero's group skills. Its icons stand in two rows, and the tips of the chosen skill between them. */
export class HeroCombination extends PopPanel {
  private readonly gIcons = new Map<number, HeroCombinationIcon>();
  private gSelectedId = NONE;

  constructor() {
    super('', Frame.DIALOG_NO_STRIP);
    this.setSize(WIDTH, LOWER_ROW + ROW_HEIGHT);
    this.setImgTitle(97);
  }

  static getInstance(): HeroCombination {
    return single(HeroCombination);
  }

  setHeroId(heroId: number): void {
    const skills = HeroManager.getInstance().getHeroGroupSkillVoList(heroId);
    if (!skills.length) {
      Message.say(TEXT_NO_COMBINATION);
      return;
    }
    // The window may still be open for another hero. The check for an empty list comes first, so a
    // hero without group skills leaves that content untouched.
    this.clearIcons();
    const abreast = Math.min(PER_ROW, skills.length);
    skills.forEach((skill, at) => {
      const icon = this.addChild(new HeroCombinationIcon());
      // Centres the upper row. With three skills and icons 118 wide, the first stands at (588 -
      // 280 - 118) / 2 = 95 and the others at 235 and 375. With four, the row starts at 25.
      const left = (WIDTH - PITCH * (abreast - 1) - icon.width) / 2;
      icon.setData(skill);
      icon.iconSite = Math.floor(at / PER_ROW);
      icon.position.set(left + PITCH * (at % PER_ROW), UPPER_ROW);
      this.onTap(icon, () => this.select(skill.groupId));
      this.gIcons.set(skill.groupId, icon);
    });
    this.select(skills[0].groupId);
    this.open();
  }

  override deActive(): void {
    super.deActive();
    this.clearIcons();
    // The tips are shared, and another window may be showing them by now.
    const tips = HeroGroupSkillTips.getInstance();
    if (tips.parent === this) tips.hide();
  }

  protected override registerGlobalEventHandler(): void {
    // A tap on a head in the embedded tips sends this event too, so the window makes way for the
    // hero's details.
    this.listen(EventName.SHOW_HERODETAILS_PANEL, this.close);
  }

  private select(groupId: number): void {
    // `clearIcons` sets the selection back to `NONE`. Without that, a hero whose first skill was
    // the last one selected would get no tips here.
    if (groupId === this.gSelectedId) return;
    this.gSelectedId = groupId;
    for (const [id, icon] of this.gIcons) icon.selected = id === groupId;
    const tips = HeroGroupSkillTips.getInstance();
    tips.show(groupId, this, 12, TIPS_Y, false);
    // The tips must be filled before their height is read. Up to a height of 254 the lower row
    // stays at 521; at 300 it moves to 250 + 300 + 17 = 567, and the window becomes 781 high.
    const below = Math.max(LOWER_ROW, TIPS_Y + tips.height + 17);
    // A map keeps the order of insertion, so these are the icons from the fifth skill on.
    const lower = [...this.gIcons.values()].slice(PER_ROW);
    for (const icon of lower) icon.y = below;
    this.setSize(WIDTH, lower.length ? below + ROW_HEIGHT : below);
  }

  private clearIcons(): void {
    for (const icon of this.gIcons.values()) {
      icon.reset();
      icon.removeFromParent();
    }
    this.gIcons.clear();
    this.gSelectedId = NONE;
  }
}
