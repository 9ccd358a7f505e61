/*
 * Builds one row of inclusive frame ranges, each action starting right after the one before from
 * frame 1, and shares it between all ids.
 */
import { Arm, ROSTER } from '../../hero/roster';
import { ACTIONS } from '../poses';

let last = 0;
const ranges = ACTIONS.map(([action, frames, delay]) => {
  // `last` carries on from action to action, so the order of `ACTIONS` fixes the frames: lengths 4
  // and 6 would give 1–4 and 5–10.
  last += frames;
  return [action, [last - frames + 1, last, delay]];
});
const row = { ...Object.fromEntries(ranges), show_scale: 100 };

export default Object.fromEntries([...Object.values(Arm), ...ROSTER.map(({ id }) => id)].map((id) => [id, row]));
