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
const HEIGHT = { oneRow: 520, twoRows: 735 };
const PER_ROW = 4;
const PITCH = { x: 140, y: 445 };
const NONE = -1;

/** The window of a hero's group skills. Its icons stand in two rows, and the tips of the chosen skill between them. */
export class HeroCombination extends PopPanel {
  private readonly gIcons = new Map<number, HeroCombinationIcon>();
  private gSelectedId = NONE;

  constructor() {
    super('', Frame.DIALOG_NO_STRIP);
    this.setSize(WIDTH, HEIGHT.twoRows);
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
    this.clearIcons();
    this.setSize(WIDTH, skills.length > PER_ROW ? HEIGHT.twoRows : HEIGHT.oneRow);
    const abreast = Math.min(PER_ROW, skills.length);
    skills.forEach((skill, at) => {
      const icon = this.addChild(new HeroCombinationIcon());
      const row = Math.floor(at / PER_ROW);
      const left = (WIDTH - PITCH.x * (abreast - 1) - icon.width) / 2;
      icon.setData(skill);
      icon.iconSite = row;
      icon.position.set(left + PITCH.x * (at % PER_ROW), 76 + PITCH.y * row);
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
    this.listen(EventName.SHOW_HERODETAILS_PANEL, this.close);
  }

  private select(groupId: number): void {
    if (groupId === this.gSelectedId) return;
    this.gSelectedId = groupId;
    for (const [id, icon] of this.gIcons) icon.selected = id === groupId;
    HeroGroupSkillTips.getInstance().show(groupId, this, 12, 250, false);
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
