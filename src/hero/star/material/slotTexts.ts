/*
 * Works out the quality, the name and the fill text of a material for the cell and the window that
 * show it. What the numbers in `effect` mean depends on the type, so the functions here must agree
 * on their order.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { PropManager } from '#items/prop/PropManager';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { STEPS_A_STAR } from '../../config/growth';
import { heroIdOfItem, type Material, MaterialType } from '../../config/materials';
import { HeroManager } from '../../own/HeroManager';
import { HeroUtil } from '../../own/HeroUtil';
import type { MaterialSlot } from './MaterialSlot';

const TEXT_HERO = 44039;
const TEXT_OF_STARS = 65540;
const STARS_COLOUR = '#ffc002';

/**
 * A card has its item's id first and takes the colour from the item's config, or 0 without one.
 * With `STAR` the quality comes second, otherwise first.
 */
export function qualityOfMaterial({ type, effect: [first, second] }: Material): number {
  if (type === MaterialType.CARD) return PropManager.getInstance().getPropConfigData(first)?.color ?? 0;
  return type === MaterialType.STAR ? second : first;
}

/** The name of what a slot needs, as markup. */
export function nameOfMaterial(material: Material): string {
  const [first, camp] = material.effect;
  const quality = qualityOfMaterial(material);
  if (material.type === MaterialType.STAR) {
    // The star is counted in steps: with six steps to a star, 24 is named as 4 stars.
    const text = LanguageUtil.getLanguage(
      TEXT_OF_STARS,
      Math.floor(first / STEPS_A_STAR),
      HeroUtil.getQualityName2(quality),
    );
    return HtmlUtil.color(text, STARS_COLOUR);
  }
  // `camp` has this meaning just in the last branch; for `STAR` the same place holds the quality.
  const who =
    material.type === MaterialType.CARD
      ? (HeroManager.getInstance().getHeroConfigData(heroIdOfItem(first))?.name ?? '')
      : HeroUtil.getBelongCampName(camp) + LanguageUtil.getLanguage(TEXT_HERO);
  return HtmlUtil.color(HeroUtil.getQualityName(quality) + who, ColorUtil.getPropColorStr(quality));
}

/** The picked and the needed number, such as "1/3", as markup. */
export function fillOfSlot({ count, need, isFull }: Pick<MaterialSlot, 'count' | 'need' | 'isFull'>): string {
  // The colour covers the picked number alone, not the slash and the need.
  return `${HtmlUtil.color(count, isFull ? ColorUtil.GREEN_STR : ColorUtil.RED_STR)}/${need}`;
}
