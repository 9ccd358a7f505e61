/*
 * Shows a skill's level, description and cost and, on request, a second block for the level that
 * follows. `show` fills the upper block first, since the lower one is placed by the height of the
 * description above it. The panel is opened at the end, when the lowest visible text is known. One
 * instance is shared, so each call must set everything an earlier skill may have changed,
 * including what is hidden.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { single } from '#engine/base/single';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { type HeroSkillConfigVo, HeroSkillType } from '../config/configs';
import { HeroManager } from '../own/HeroManager';
import { bottomOf, colourOfSkill, SkillTipsPanel } from './SkillTipsPanel';

const TEXT_COST = 994186;

/**
 * Centres the level on the height of the description. With a description at y = 60 that is 90 high
 * and a level 24 high, the level goes to 60 + 33 = 93. Call it after both texts are set.
 */
function centreBeside(level: Label, description: Label): void {
  level.y = Math.round(description.y + (description.height - level.height) / 2);
}

/** The tips of a skill with its cost. They can also show its next level. */
export class HeroSkillTips extends SkillTipsPanel {
  gCostTxt: Label;
  gNextLine: Image;
  gNextLevelTxt: Label;
  gNextDescTxt: Label;

  constructor() {
    super('skins.heroSkillTips');
  }

  static getInstance(): HeroSkillTips {
    return single(HeroSkillTips);
  }

  /** If `heroId` is given, the tips also say when the hero gets the next level. */
  show(skillId: number, parent: DisplayObject, _x = 0, y = 0, heroId = 0, isActive = true, showNext = false): void {
    const heroes = HeroManager.getInstance();
    const skill = heroes.getHeroSkillConfigVo(skillId);
    if (!skill) return;
    this.fillHead(skill);
    // Skills of other types hide the cost; its text is set all the same, but isn't seen.
    this.gCostTxt.visible = skill.type === HeroSkillType.ACTIVE;
    this.gCostTxt.htmlText = LanguageUtil.getLanguage(TEXT_COST, Number(skill.cost));
    this.gLevelTxt.textColor = colourOfSkill(isActive);
    this.gDescTxt.textColor = colourOfSkill(isActive);
    this.gDescTxt.htmlText = skill.skillDes_sim;
    centreBeside(this.gLevelTxt, this.gDescTxt);

    // A skill that isn't active gets no preview, even if the caller asks for one.
    const next = isActive && showNext ? heroes.getHeroSkillConfigVo(skill.nextSkillId) : null;
    for (const part of [this.gNextLine, this.gNextLevelTxt, this.gNextDescTxt]) part.visible = next !== null;
    if (next) this.fillNext(next, heroId);
    // The tips end 18 below the last text in use. The hidden next description may still have the
    // position of an earlier skill, so it mustn't be measured.
    this.openAt(parent, y, bottomOf(next ? this.gNextDescTxt : this.gDescTxt) + 18);
  }

  private fillNext({ id, level, skillDes_sim }: HeroSkillConfigVo, heroId: number): void {
    const entries = HeroManager.getInstance().getHeroConfigData(heroId)?.skillList;
    // The condition belongs to the hero and not to the skill, so it is looked up in his own list.
    // Without such a hero or entry there is no condition, and the description stands alone.
    const limit = entries?.find(({ skillId }) => skillId === id)?.limitDesc;
    // Each part hangs on the one above. If the description ends at 150, the line is at 166 and the
    // next description at 177.
    this.gNextLine.y = bottomOf(this.gDescTxt) + 16;
    this.gNextDescTxt.y = this.gNextLine.y + 11;
    this.gNextDescTxt.htmlText = skillDes_sim + (limit ? HtmlUtil.color(`(${limit})`, ColorUtil.RED_STR) : '');
    this.gNextLevelTxt.text = `Lv.${level}`;
    centreBeside(this.gNextLevelTxt, this.gNextDescTxt);
  }
}
