import { FilterDirtyUtil } from '#core/filter/FilterDirtyUtil';
import { escapeMarkup } from '#engine/text/markup';

export const EXPRESSION_COUNT = 24;
const SIZE_IN_LINE = 34;
const CODE = /(&\d{3})/;
const CODE_OR_PLACEHOLDER = /(&\d{3}|\{\d+\})/;

/** The code for an expression in a text: "&001" for the first one. */
export const expressionCode = (index: number): string => `&${`${index + 1}`.padStart(3, '0')}`;

export const expressionPicture = (code: string): string => `expression2_json.f${code.slice(1)}_png`;

/**
 * Converts a text that a player has typed into markup. Forbidden words become stars, expressions become pictures, and
 * everything else is escaped. Set `keepsPlaceholders` if the server has added placeholders such as "{0}".
 */
export function playerLineMarkup(typed: string, { size = SIZE_IN_LINE, keepsPlaceholders = false } = {}): string {
  // The text is split before it is escaped. Afterwards, an escaped "&" or brace would look like a part of a code.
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
