/*
 * Keys each talent by star and seq, so that 3 and 2 give 32, which stays unique while seq is below
 * 10.
 */
import { TALENTS } from '../skills';

export default Object.fromEntries(
  TALENTS.map(({ star, seq, step, skillId }) => [star * 10 + seq, { star, seq, step, skillId: [skillId] }]),
);
