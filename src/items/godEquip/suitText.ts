import { LanguageUtil } from '#core/text/LanguageUtil';
import type { GodEquipSuitInfoVo, HeroVo } from '#hero/own/HeroVo';
import { GodEquipManager } from './GodEquipManager';

const TEXT_NO_SUIT = 994733;
const TEXT_SUIT_LINE = 994740;

/** A line for each suit bonus that a hero has. `more` gives text that is added to the line. */
export function suitText(hero: HeroVo, more: (suit: GodEquipSuitInfoVo) => string = () => ''): string {
  const lines = hero.godEquipSuitInfo.map((suit) => {
    const name = GodEquipManager.getInstance().getSuitName(suit.suitId);
    return name + LanguageUtil.getLanguage(TEXT_SUIT_LINE, suit.star, suit.count) + more(suit);
  });
  return lines.join('\n') || LanguageUtil.getLanguage(TEXT_NO_SUIT);
}
