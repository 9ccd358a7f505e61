import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_HUNDRED_MILLION, TEXT_TEN_THOUSAND } from '#core/text/words';

const TEN_THOUSAND = 10_000;
const HUNDRED_MILLION = 100_000_000;

/** How many there are of an item, as short as a cell needs it: x10000, x1.2万, x2.5亿. */
export const countText = (count: number): string => (count > 0 ? `x${shortNumber(count)}` : '');

export function shortNumber(count: number): string {
  if (count > HUNDRED_MILLION) return inUnits(count, HUNDRED_MILLION, TEXT_HUNDRED_MILLION);
  return count > TEN_THOUSAND ? inUnits(count, TEN_THOUSAND, TEXT_TEN_THOUSAND) : `${count}`;
}

function inUnits(count: number, unit: number, text: number): string {
  return `${Math.floor(count / (unit / 10)) / 10}${LanguageUtil.getLanguage(text)}`;
}
