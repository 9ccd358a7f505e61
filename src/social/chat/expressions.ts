import { FilterDirtyUtil } from '#core/filter/FilterDirtyUtil';
import { escapeMarkup } from '#engine/text/markup';

export const EXPRESSION_COUNT = 24;
const SIZE_IN_LINE = 34;
const CODE = /(&\d{3})/;
const CODE_OR_PLACEHOLDER = /(&\d{3}|\{\d+\})/;

/** What stands for the picture in a text: "&001" for the first. */
export const expressionCode = (index: number): string => `&${`${index + 1}`.padStart(3, '0')}`;

export const expressionPicture = (code: string): string => `expression2_json.f${code.slice(1)}_png`;

/**
 * What a player has typed, as markup: forbidden words are stars, expressions are pictures, and nothing else has a
 * meaning. `keepsPlaceholders` is for a line into which the server has written "{0}".
 */
export function playerLineMarkup(typed: string, { size = SIZE_IN_LINE, keepsPlaceholders = false } = {}): string {
  // Cut first: once the text is inert, its "&" and braces can't be told from those of the codes.
  return FilterDirtyUtil.filterDirty(typed)
    .split(keepsPlaceholders ? CODE_OR_PLACEHOLDER : CODE)
    .map((piece, at) => {
      if (at % 2 && piece.startsWith('{')) return piece;
      const number = at % 2 ? Number(piece.slice(1)) : 0;
      if (number < 1 || number > EXPRESSION_COUNT) return escapeMarkup(piece);
      return `<img src='${expressionPicture(piece)}' width='${size}' height='${size}' hspace='1'>`;
    })
    .join('');
}
