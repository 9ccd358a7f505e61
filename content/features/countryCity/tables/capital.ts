/*
 * Numbers the capitals among INNER_CITIES from 1, in list order.
 */
import { INNER_CITIES } from '../../warmap/land';

export default Object.fromEntries(
  INNER_CITIES.filter(({ isCapital }) => isCapital).map(({ x, y }, i) => [i + 1, { x, y }]),
);
