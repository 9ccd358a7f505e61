import { ColorUtil } from '#core/color/ColorUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { HeroHeadStarView } from '../head/HeroHeadStarView';
import type { HeroVo } from '../own/HeroVo';

const TEXT_LEVEL = 57002;

/** Adds a head that takes no touches, so that its holder gets them. */
export function addHead(holder: DisplayObject): HeroHeadStarView {
  const head = holder.addChild(new HeroHeadStarView());
  head.shownAt = holder.scaleX;
  head.touchEnabled = false;
  head.touchChildren = false;
  return head;
}

/** Shows a hero. This is needed each time, since a head loses its settings when it leaves the stage. */
export function showHero(head: HeroHeadStarView, heroId: number): void {
  head.heroId = heroId;
  head.isActive = true;
  head.isShowLv = true;
  head.isShowType = false;
  head.isShowEmbattle = false;
}

/** Shows a hero twice: with his own level, and with the level that the artery gives him. */
export function showLevels(hero: HeroVo, own: HeroHeadStarView, lent: HeroHeadStarView): void {
  const write = (level: number, colour: string) =>
    HtmlUtil.color(`${level}\n${LanguageUtil.getLanguage(TEXT_LEVEL)}`, colour);
  showHero(own, hero.heroId);
  showHero(lent, hero.heroId);
  own.updateLevelText(write(hero.srcLevel, ColorUtil.WHITE_STR));
  lent.updateLevelText(write(hero.level, ColorUtil.DRAGON_ATERTY_LV_STR));
}
