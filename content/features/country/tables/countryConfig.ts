/*
 * Gives each level its help_num: level 5 gets 3 + 3 = 6.
 */
import { LEVELS } from '../../../city/economy';

export default Object.fromEntries(LEVELS.map((level) => [level, { help_num: 3 + Math.ceil(level / 2) }]));
