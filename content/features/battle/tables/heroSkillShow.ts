import { ROSTER } from '../../hero/roster';
import { ELEMENTS } from '../staging';

/** A banner has the colours of its element, counted from 1, and the name of the hero's skill. */
export default Object.fromEntries(
  ROSTER.map(({ id, element }) => [id, { bgResId: ELEMENTS.indexOf(element) + 1, nameResId: id }]),
);
