/*
 * Lays out a skill's icon beside its description, with an optional line below to part it from the
 * next row. The row sets its own width from the text, and FightComboSkillList reads it to find the
 * widest row. Rows are pooled, and each keeps its icon through all uses.
 */
import { Image } from '#core/picture/Image';
import { Pool } from '#core/pool/Pool';
import { Container } from '#engine/display/Container';
import type { HeroGroupSkillConfigVo } from '#hero/config/configs';
import { Label } from '#ui/text/Label';
import { FightComboSkillIcon } from './FightComboSkillIcon';

const TEXT_X = 96;
const LONGEST_LINE = 395;
const ROOM = 5;

/** A combo skill in the list. Its width depends on its text. */
export class FightComboSkillListItem extends Container {
  private static readonly pool = new Pool(() => new FightComboSkillListItem());

  private readonly icon = this.addChild(new FightComboSkillIcon());
  private readonly description = this.addChild(new Label());
  private readonly line = this.addChild(new Image('skin_line_json.skin_line_7_png'));

  constructor() {
    super();
    const { icon, description, line } = this;
    icon.position.set(40, 29);
    icon.showName();
    description.x = TEXT_X;
    description.size = 20;
    description.lineSpacing = 10;
    description.textColor = 0xede2d1;
    line.position.set(8, 92);
    line.visible = false;
  }

  static getItem(): FightComboSkillListItem {
    return FightComboSkillListItem.pool.take();
  }

  setData(skill: HeroGroupSkillConfigVo): void {
    const { description } = this;
    this.icon.setData(skill);
    // Lifts the width fixed for the previous skill, so that the width read below is that of the
    // new text.
    description.width = Number.NaN;
    description.htmlText = skill.skillDes;
    // A text 500 wide is cut to 395 and gets 400 with the spare room; the row is then 496 wide.
    // Longer texts wrap, so the height must be read after this.
    description.width = Math.min(description.width, LONGEST_LINE) + ROOM;
    // Centres the text in a height of 80: one 50 high starts at 15.
    description.y = Math.floor((80 - description.height) / 2);
    this.width = TEXT_X + description.width;
  }

  showLine(width: number): void {
    this.line.width = width;
    this.line.visible = true;
  }

  reset(): void {
    this.removeFromParent();
    // The icon stays a child of this row, so it must not go to its own pool.
    this.icon.reset(false);
    this.line.visible = false;
    FightComboSkillListItem.pool.giveBack(this);
  }
}
