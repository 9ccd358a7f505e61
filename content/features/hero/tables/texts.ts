import { ROSTER } from '../roster';
import { MOTTO_TEXTS_FROM } from '../sayings';

/** What fits a line of the bubble. A longer one would otherwise leave its last word alone on the second line. */
const A_LINE = 11;
const inLines = (words: string): string => (words.length > A_LINE ? words.replace('，', '，\n') : words);

export default Object.fromEntries(ROSTER.map(({ id, motto }) => [MOTTO_TEXTS_FROM + id, inLines(motto)]));
