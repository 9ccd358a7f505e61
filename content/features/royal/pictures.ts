/*
 * Draws one upward arrow in three tones, a frame for each state: barred, held and open.
 */
import type { Made } from '../../brush/canvas';
import { INK, TONES, type Tone } from '../../brush/colours';
import { fade, polygon } from '../../brush/shapes';
import type { Pictures } from '../../features';

/** An arrow that points up. */
const arrow = (tone: Tone): Made => [
  56,
  90,
  (g, w, h) => {
    // The outline mirrors about w / 2 = 28, so paired x values add up to 56, as 38 and 18 or 44
    // and 12 do.
    polygon(g, [w / 2, 2], [w - 2, 38], [38, 32], [44, h - 2], [w / 2, h - 14], [12, h - 2], [18, 32], [2, 38]);
    g.fillStyle = fade(g, h, [tone.light, tone.base, tone.dark]);
    g.fill();
    g.strokeStyle = INK;
    g.lineWidth = 2;
    g.stroke();
  },
];

export default {
  frames: {
    royalBattle: {
      royalBattle_arrow_barred: arrow(TONES.grey),
      royalBattle_arrow_held: arrow(TONES.jade),
      royalBattle_arrow_open: arrow(TONES.red),
    },
  },
} satisfies Pictures;
