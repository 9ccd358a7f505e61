/*
 * Numbers the plots within their land: the second plot of land 3 is 302.
 */
import { LANDS, PLOT, toScene } from '../city/layout';

const plots = LANDS.flatMap(({ plots }, land) =>
  plots
    .map(toScene)
    .map(([x, y], i) => [(land + 1) * 100 + i + 1, { landId: land + 1, pos: [x - PLOT.x, Math.round(y - PLOT.y)] }]),
);

export default Object.fromEntries(plots);
