/*
 * Turns suit bonuses into text and shows the skill among them with icon and description.
 * `bonusText` serves lists where each bonus takes one line, while `SuitSkillView` shows a single
 * bonus in full and hides itself when that isn't a skill.
 */
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Scroller } from '#engine/list/Scroller';
import { AttConst } from '#hero/att/AttConst';
import { HeroManager } from '#hero/own/HeroManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import type { SuitBonus } from './configs';
import { BonusType } from './GodEquipConst';

const TEXT_SKILL = 994705;

/**
 * Looks up the first entry of `skillList` alone; further ones are not shown.
 */
const skillOf = ({ skillList }: SuitBonus) => HeroManager.getInstance().getHeroSkillConfigVo(skillList[0]);

/** A suit bonus as one line of text. */
export function bonusText(bonus: SuitBonus): string {
  const { mainType, type, value } = bonus;
  if (mainType === BonusType.SKILL) return LanguageUtil.getLanguage(TEXT_SKILL, skillOf(bonus)?.name ?? '');
  return `${AttConst.getAttTipsName(type)}：${AttConst.getAttValue(type, value, null, 22, '')}`;
}

/** The skill that a complete suit gives. */
export class SuitSkillView extends BaseContainer {
  gImgIcon: Image;
  gScroller: Scroller;
  gTxtDesc: Label;

  constructor() {
    super('skins.godEquipSuitSkillView');
  }

  set bonus(bonus: SuitBonus | undefined) {
    // A missing bonus, one of another type and a skill without a config all end as a falsy value
    // and hide the view.
    const skill = bonus?.mainType === BonusType.SKILL ? skillOf(bonus) : null;
    this.visible = !!skill;
    if (!skill) return;
    this.gImgIcon.loadByURL(UrlManager.getHeroSkillIcon(skill.iconId));
    this.gTxtDesc.htmlText = skill.skillDes;
    // A scroll still running would carry the new text away from its start, so it is stopped before
    // the position is reset.
    this.gScroller.stopAnimation();
    this.gScroller.scrollV = 0;
  }
}
