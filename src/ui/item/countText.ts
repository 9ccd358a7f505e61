import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_HUNDRED_MILLION, TEXT_TEN_THOUSAND } from '#core/text/words';

const TEN_THOUSAND = 10_000;
const HUNDRED_MILLION = 100_000_000;

/** The count of an item in a short form that fits into a cell: x10000, x1.2万, x2.5亿. */
export const countText = (count: number): string => (count > 0 ? `x${shortNumber(count)}` : '');

function shortNumber(count: number): string {
  if (count > HUNDRED_MILLION) return inUnits(count, HUNDRED_MILLION, TEXT_HUNDRED_MILLION);
  return count > TEN_THOUSAND ? inUnits(count, TEN_THOUSAND, TEXT_TEN_THOUSAND) : `${count}`;
}

const MARGIN = 4;

/** The approximate width of a text, relative to its font size. A digit is narrower than a Chinese character. */
const widthOf = (text: string): number => [...text].reduce((sum, letter) => sum + (letter > '\u2e80' ? 1 : 0.6), 0);

/** An amount and its limit, in the longest form that fits into the given width: 12500/20000, 1.2万/2万 or 1.2万. */
export function amountsWithin(room: number, size: number, value: number, limit: number): string {
  const short = shortNumber(value);
  const forms = [`${value}/${limit}`, `${short}/${shortNumber(limit)}`];
  return forms.find((text) => widthOf(text) * size <= room - MARGIN) ?? short;
}

function inUnits(count: number, unit: number, text: number): string {
  return `${Math.floor(count / (unit / 10)) / 10}${LanguageUtil.getLanguage(text)}`;
}
