/*
 * Compares the player's office and city level with configured limits before a window acts. The
 * checks return a finished text that callers can show directly, while `freeRebuilds` returns a
 * number. Nothing is stored, so the result holds only for the moment of the call.
 */
import { listParam, param } from '#core/config/param';
import { SystemItemType } from '#core/config/SystemItemType';
import { TimeUtil } from '#core/date/TimeUtil';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { cityLevel } from '#maincity/level/cityLevel';
import { CountryManager } from '../nation/CountryManager';

const TEXT_NO_OFFICE = 30494;
const TEXT_CLOSED_HOURS = 1000874;
const TEXT_USED_UP = 1000875;
const TEXT_CAPITAL_LEVEL = 32478;
const TEXT_FAMOUS_LEVEL = 30474;
const TEXT_WAR_LEVEL = 7609020;
const PARAM = { FAMOUS_LEVEL: 647, CAPITAL_LEVEL: 691, CLOSED_HOURS: 1178 };

const { getLanguage } = LanguageUtil;
/**
 * Each `whyNot…` function returns the reason why the player may not give up a city, build it or join its war; null if
 * he may.
 */
export function whyNotGiveUp(): string | null {
  const office = CountryManager.getInstance().getSelfOfficeConfigVo();
  if (!office) return getLanguage(TEXT_NO_OFFICE);
  const hours = listParam<number[]>(PARAM.CLOSED_HOURS);
  // Turns each pair of hour and minute into seconds on today's clock: [22, 30] adds 79200 + 1800 =
  // 81000 to midnight. Two pairs are needed, the earlier one first, since both count from the same
  // midnight.
  const [from, to] = hours.map(([hour, minute]) => TimeUtil.getZeroTimeToday() + 3600 * hour + 60 * minute);
  const now = GameManager.getInstance().serverSec;
  // Both ends belong to the closed hours.
  if (from <= now && now <= to) return getLanguage(TEXT_CLOSED_HOURS);
  const { canAbandonNum, hadAbandonNum, offName } = office;
  // A `canAbandonNum` of 0 means that there is no limit. With a limit of 3, the player is refused
  // once `hadAbandonNum` reaches 3.
  return canAbandonNum && hadAbandonNum >= canAbandonNum ? getLanguage(TEXT_USED_UP, offName, canAbandonNum) : null;
}

export function whyNotBuild(isCapital: boolean): string | null {
  // Reaching the limit is enough: with a limit of 10, level 9 is refused and level 10 passes.
  const level = param(isCapital ? PARAM.CAPITAL_LEVEL : PARAM.FAMOUS_LEVEL);
  return cityLevel() < level ? getLanguage(isCapital ? TEXT_CAPITAL_LEVEL : TEXT_FAMOUS_LEVEL, level) : null;
}

export function whyNotJoinWar(): string | null {
  const level = param(SystemItemType.COUNTRY_WAR_JOIN_IN_lEVEL);
  return cityLevel() < level ? getLanguage(TEXT_WAR_LEVEL, level) : null;
}

/** How many free rebuilds the player's office still allows today. */
export function freeRebuilds(): number {
  const country = CountryManager.getInstance();
  // Without an office, or while `getOfficeHasFreeTimes` is false, nothing is granted. The result
  // never falls below 0: 2 granted and 3 used give 0, which callers treat as none left.
  const granted = country.getOfficeHasFreeTimes() ? (country.getSelfOfficeConfigVo()?.freeBuildTimes ?? 0) : 0;
  return Math.max(0, granted - country.getOfficeCountryWarUseTimes());
}
