import { ROSTER } from '../roster';
import { MOTTO_TEXTS_FROM } from '../sayings';

/**
 * How many characters fit on a line of the speech bubble. A longer text is broken at its comma, or its last word would
 * stand alone on the second line.
 */
const A_LINE = 11;
const inLines = (words: string): string => (words.length > A_LINE ? words.replace('，', '，\n') : words);

export default Object.fromEntries(ROSTER.map(({ id, motto }) => [MOTTO_TEXTS_FROM + id, inLines(motto)]));
