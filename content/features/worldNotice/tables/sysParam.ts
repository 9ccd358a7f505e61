/*
 * Turns the camps' 80 seconds into minutes, about 1.33, for parameter 167.
 */
import { CAMPS_STAND_FOR } from '../times';

export default { 167: { num: CAMPS_STAND_FOR / 60, des: '南蛮入侵第一阶段的分钟数' } };
