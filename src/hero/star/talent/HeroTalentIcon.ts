/*
 * Draws a talent as a skill picture with a frame, a level and marks for locked, grey and selected.
 * Icons come from a shared pool through `getIcon` and go back through `dispose`, which takes off
 * the marks so that the next user starts without them. A new user still has to set `data`.
 */
import type { Image } from '#core/picture/Image';
import { Pool } from '#core/pool/Pool';
import { resetLooks } from '#core/pool/resetLooks';
import { UrlManager } from '#core/url/UrlManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import type { HeroTalentConfigVo } from '../../config/configs';
import { addCaption, addImage } from '../../head/heroLooks';
import { skillOfTalent } from '../starRules';

export const TALENT_SIZE = 84;

/** The icon of a talent with its level. */
export class HeroTalentIcon extends BaseContainer {
  private static readonly icons = new Pool(() => new HeroTalentIcon());

  private gIcon: Image;
  private gCover: Image;
  private gLock: Image;
  private gSelect: Image;
  private gLevelTxt: Label;
  private gTalent: HeroTalentConfigVo | null = null;

  static getIcon(): HeroTalentIcon {
    return HeroTalentIcon.icons.take();
  }

  protected override configUI(): void {
    this.width = TALENT_SIZE;
    this.height = TALENT_SIZE;
    this.touchEnabled = true;
    // The icon takes the taps as a whole, so a handler on it works no matter which picture is hit.
    this.touchChildren = false;
    this.touchArea = true;
    this.gIcon = addImage(this, [0, 0, TALENT_SIZE, TALENT_SIZE]);
    addImage(this, [-3, -3], 'hero_json.hero_talent_border_png');
    addImage(this, [-6, -6], 'hero_json.hero_talent_border2_png');
    // Later children lie above earlier ones: the grey cover hides the talent picture but stays
    // below the lock, the selection and the level.
    this.gCover = addImage(this, [-3, -3], 'hero_json.hero_talent_bg_png');
    this.gLock = addImage(this, [27, 23, 30, 38], 'skin_icon_json.skin_icon_88_png');
    this.gSelect = addImage(this, [-14, -14], 'hero_json.hero_talent_select_png');
    addImage(this, [-6, -6], 'hero_json.hero_talent_skill_level_bg_png');
    this.gLevelTxt = addCaption(this, [-6, -6, 30, 30], 24);
    this.clearMarks();
  }

  get data(): HeroTalentConfigVo | null {
    return this.gTalent;
  }

  set data(talent: HeroTalentConfigVo | null) {
    this.gTalent = talent;
    const skill = skillOfTalent(talent);
    // Without a skill the old picture and level remain, so whoever sets null has to hide the icon,
    // as the panels do through its group.
    if (!skill) return;
    this.gIcon.loadByURL(UrlManager.getHeroSkillIcon(skill.iconId));
    this.gLevelTxt.text = `${skill.level}`;
  }

  set select(value: boolean) {
    this.gSelect.visible = value;
  }

  set locked(value: boolean) {
    this.gLock.visible = value;
  }

  set grey(value: boolean) {
    this.gCover.visible = value;
  }

  override dispose(): void {
    // The icon must leave its parent before it is returned, or the next user would take one that
    // is still on display.
    this.removeFromParent();
    resetLooks(this);
    this.clearMarks();
    // The pool hands out plain talent icons, so an instance of a subclass is not put into it.
    if (this.constructor === HeroTalentIcon) HeroTalentIcon.icons.giveBack(this);
  }

  private clearMarks(): void {
    this.select = false;
    this.locked = false;
    this.grey = false;
  }
}
