import { param } from '#core/config/param';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { cityLevel } from '#maincity/level/cityLevel';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { WarfareMapManager } from '../store/WarfareMapManager';

const TEXT_CITY_TOO_LOW = 33103;
const TEXT_BEAT_FIRST = 32301;
const PARAM_BASE = 1150;
const PARAM_ABOVE = 1151;
const PARAM_BELOW = 1152;

export interface LevelWindow {
  readonly lowest: number;
  readonly highest: number;
}

const store = () => WarfareMapManager.getInstance();
const stressed = (text: number, level: number) => LanguageUtil.getLanguage(text, HtmlUtil.color(level, '#e0e088'));

/** The levels that can be searched for move up with the main city. */
export function monsterWindow(): LevelWindow {
  const middle = cityLevel() - param(PARAM_BASE);
  const top = store().getManorMaxLvl();
  return {
    lowest: Math.min(Math.max(1, middle + param(PARAM_BELOW)), top),
    highest: Math.min(Math.max(1, middle + param(PARAM_ABOVE)), top),
  };
}

/** The strongest monster that the player may attack. */
export function monsterLimit(): number {
  const next = store().monsterMaxLv + 1;
  for (let level = next; level > 0; level--) {
    const need = store().getMonsterNeedLvByLv(level);
    if (need > 0 && need <= cityLevel()) return level;
  }
  return next;
}

/**
 * Why the player may not attack the monster, as markup; empty if he may. `next` is the level that he has to beat first.
 */
export function whyTooStrong(tileLevel: number, realLevel: number, next = store().monsterMaxLv + 1): string {
  const need = store().getMonsterNeedLvByLv(tileLevel);
  if (need > cityLevel()) return stressed(TEXT_CITY_TOO_LOW, need);
  return realLevel > next ? stressed(TEXT_BEAT_FIRST, Math.min(next, store().getManorMaxLvl())) : '';
}
