// Why the housekeeper can't upgrade a building that he should upgrade.
import { MoneyUtil } from '#core/money/MoneyUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { cityLevel } from '#maincity/level/cityLevel';

const TEXT_NEEDS_BUILDING = 7302150;
const TEXT_NEEDS_CITY = 7302151;
const TEXT_SHORT = 14328;

/** A short text about the first thing that is missing for the building's next level; empty if it can be upgraded. */
export function missingFor(buildId: number): string {
  const { getLanguage } = LanguageUtil;
  const city = MainCityManager.getInstance();
  const next = city.levelOf(buildId) + 1;
  const required = city.getBuildLvInConfigByIdAndLv(buildId, next) ?? [];
  const low = required.find((other) => city.getBuildingMaxLevel(other.buildId) < other.lv);
  if (low) return getLanguage(TEXT_NEEDS_BUILDING, city.getMainCityMapConfigVoById(low.buildId)?.name, low.lv);
  const level = city.tables.getMainLvlInBuildLvlConfigByIdAndLv(buildId, next);
  if (cityLevel() < level) return getLanguage(TEXT_NEEDS_CITY, level);
  const costs = city.tables.getCostInBuildLvlConfigByIdAndLv(buildId, next) ?? [];
  const short = costs.find(({ type, count }) => MoneyUtil.getMoneyCountByType(type) < count);
  return short ? getLanguage(TEXT_SHORT, MoneyUtil.getMoneyNameByType(short.type)) : '';
}
