/*
 * Paints the alarm's round button and the red band that goes with it.
 */
import type { Draw } from '../../brush/canvas';
import { TONES } from '../../brush/colours';
import { clear } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { knob } from '../../pictures/buttons';
import { swords } from '../../pictures/pictograms';
import { thingAt } from '../../pictures/thingAt';

const band: Draw = (g, w, h) => {
  // The red rises from clear to 0.9 within the first 8 percent, about 11 of 140, then thins out
  // slowly and is gone at the right edge.
  const wash = g.createLinearGradient(0, 0, w, 0);
  for (const [at, alpha] of [
    [0, 0],
    [0.08, 0.9],
    [0.6, 0.6],
    [1, 0],
  ])
    wash.addColorStop(at, clear('#8e2018', alpha));
  g.fillStyle = wash;
  g.fillRect(0, 0, w, h);
};

export default {
  frames: {
    warMap: {
      warMap_alarm: [34, 34, knob(TONES.red, (g) => thingAt(g, swords, 0, 0, 24))],
      warMap_alarmBand: [140, 16, band],
    },
  },
} satisfies Pictures;
