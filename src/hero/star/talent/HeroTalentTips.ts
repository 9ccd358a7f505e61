/*
 * Shows a pop-up with the name, level and description of a talent's skill, at a point the caller
 * gives. A call to show() opens the shared panel, fills it, fits its height to the text and then
 * turns on the stage watch, whose callback hides the panel again. Deactivation turns the watch off
 * and empties the name and description.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { single } from '#engine/base/single';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { HeroTalentConfigVo } from '../../config/configs';
import { bottomOf } from '../../skill/SkillTipsPanel';
import { StageTouchWatch } from '../../skill/StageTouchWatch';
import { skillOfTalent } from '../starRules';
import { HeroTalentIcon } from './HeroTalentIcon';

const TEXT_TYPE = 994183;
const TEXT_TALENT = 65539;
const WIDTH = 464;

export class HeroTalentTips extends PopPanel {
  gTipsBg: Image;
  gNameTxt: Label;
  gLevelTxt: Label;
  gTypeTxt: Label;
  gDescTxt: Label;
  private gIcon: HeroTalentIcon;
  private readonly gWatch = new StageTouchWatch(this, () => this.hide());

  constructor() {
    super('skins.heroTalentTips', Frame.BARE);
  }

  static getInstance(): HeroTalentTips {
    return single(HeroTalentTips);
  }

  protected override configUI(): void {
    const { getLanguage } = LanguageUtil;
    this.gIcon = this.addChild(HeroTalentIcon.getIcon());
    this.gIcon.position.set(26, 24);
    // This line is the same for all talents, so it is set once here and not in show().
    this.gTypeTxt.htmlText = getLanguage(TEXT_TYPE, HtmlUtil.color(getLanguage(TEXT_TALENT), ColorUtil.GREEN_STR));
  }

  /** `x` and `y` are in the coordinates of `parent`. */
  show(talent: HeroTalentConfigVo, parent: DisplayObject, x = 0, y = 0): void {
    // A talent without a skill returns before anything is touched, so a closed panel stays closed
    // and an open one keeps its content.
    const skill = skillOfTalent(talent);
    if (!skill) return;
    this.open();
    this.gIcon.data = talent;
    this.gNameTxt.text = skill.name;
    this.gLevelTxt.text = `Lv.${skill.level}`;
    // The level follows the name, so the name must be set first: a name at x 100 that is 80 wide
    // puts the level at 202.
    this.gLevelTxt.x = this.gNameTxt.x + this.gNameTxt.textWidth + 22;
    this.gDescTxt.htmlText = skill.skillDes;
    this.setSize(WIDTH, bottomOf(this.gDescTxt) + 20);
    const onStage = parent.toGlobal({ x, y });
    this.position.set(onStage.x, onStage.y);
    this.dreawMask();
    this.gWatch.watching = true;
  }

  hide(): void {
    this.close();
  }

  override deActive(): void {
    // The clean-up is here and not in hide(), so it doesn't depend on hide() being the way out.
    super.deActive();
    this.gWatch.watching = false;
    this.gNameTxt.text = '';
    this.gDescTxt.text = '';
  }
}
