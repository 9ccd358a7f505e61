/*
 * Draws the attributes and star skills of one equipment template as a column of labels and icons.
 * `show` clears the old content, writes a heading and a row per base attribute, then leaves the
 * skills to `addSkills`. A running y goes from part to part and comes back as the height. Labels
 * are taken anew for each piece and listed in `labels` so that `clear` can dispose of them, while
 * the icons are kept and only taken off the view.
 */
import { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Container } from '#engine/display/Container';
import { AttConst } from '#hero/att/AttConst';
import { PropManager } from '#items/prop/PropManager';
import { HtmlUtil } from '../text/HtmlUtil';
import { Label } from '../text/Label';
import { type StarSkill, tipQuestions } from './tipQuestions';

const TEXT_BASE_ATTRIBUTES = 30007;
const TEXT_STAR_SKILLS = 1000799;
const TEXT_UNLOCKED_BY = 14594;
const NAME_COLOR = '#9d8b71';
const HEADING_COLOR = 0xd6cead;
const X = 32;
const HEADING_HEIGHT = 40;
const ATTRIBUTE_PITCH = 47;
const SKILL_PITCH = 110;
const SKILL_X = 130;
const MOST_SKILLS = 4;

/** Shows a treasure or a war horse that can be made of fragments: its attributes, and the skills of its first stars. */
export class FinishedPieceView extends Container {
  private readonly labels: Label[] = [];
  private readonly icons = Array.from({ length: MOST_SKILLS }, () => new Image());

  /** Shows a piece and returns the height that it needs. */
  show(tid: number, fuseLv: number): number {
    this.clear();
    const heading = `【${LanguageUtil.getLanguage(TEXT_BASE_ATTRIBUTES)}】${fuseLv > 0 ? `+${fuseLv}` : ''}`;
    let y = this.addHeading(heading, 0);
    // With three attributes, y goes from 40 to 181. Two skills then put their heading at 191 and
    // themselves at 231 and 341, and the result is 451.
    for (const { type, value } of PropManager.getInstance().getEquipPropConfigData(tid)?.baseAtts ?? []) {
      const name = HtmlUtil.color(`${AttConst.getAttTipsName(type)}：`, NAME_COLOR);
      this.addLabel(24, X, y, 380).htmlText = name + AttConst.getAttValue(type, value, '#FFFFFF', 0, '');
      y += ATTRIBUTE_PITCH;
    }
    return this.addSkills(tid, y);
  }

  /** Adds the skills and returns the y at which they end. */
  addSkills(tid: number, top: number): number {
    let y = top;
    // The cut to four keeps `index` within `icons`, which holds one image per possible skill.
    const skills = tipQuestions.starSkillsOf(tid).slice(0, MOST_SKILLS);
    if (skills.length) y = this.addHeading(LanguageUtil.getLanguage(TEXT_STAR_SKILLS), y + 10);
    for (const [index, skill] of skills.entries()) {
      this.addSkill(skill, this.icons[index], y);
      y += SKILL_PITCH;
    }
    return y;
  }

  clear(): void {
    // `splice(0)` empties the list as it hands out the labels, so a second `clear` can't dispose
    // of them again.
    for (const label of this.labels.splice(0)) {
      label.removeFromParent();
      label.dispose();
    }
    for (const icon of this.icons) icon.removeFromParent();
  }

  private addHeading(text: string, y: number): number {
    const heading = this.addLabel(24, X - 12, y, 400);
    heading.textColor = HEADING_COLOR;
    heading.text = text;
    return y + HEADING_HEIGHT;
  }

  private addSkill({ iconId, name, unlockStar, skillDes }: StarSkill, icon: Image, y: number): void {
    icon.source = `highGradeEquip_json.highGradeEquip_${iconId}_png`;
    this.addChild(icon).position.set(X, y);
    const unlocked = LanguageUtil.getLanguage(TEXT_UNLOCKED_BY, unlockStar);
    this.addLabel(20, SKILL_X, y + 18, 320).htmlText = `${HtmlUtil.color(name, '#d6cead')}          ${unlocked}`;
    const description = this.addLabel(20, SKILL_X, y + 47, 300);
    description.lineSpacing = 4;
    description.htmlText = HtmlUtil.color(skillDes, NAME_COLOR);
  }

  /**
   * Labels of this view must be made here, since `clear` finds only those in `labels`.
   */
  private addLabel(size: number, x: number, y: number, width: number): Label {
    const label = this.addChild(Label.getLabel());
    label.size = size;
    label.position.set(x, y);
    label.width = width;
    this.labels.push(label);
    return label;
  }
}
