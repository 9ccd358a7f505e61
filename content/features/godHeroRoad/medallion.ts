/*
 * Composes a round button of 84 by 84 from a lit disc, a sign and a word, in that order, so that
 * the word stays readable over the sign.
 */
import type { Made } from '../../brush/canvas';
import { TONES, type Tone } from '../../brush/colours';
import { disc, glow, goldRim, write } from '../../brush/shapes';
import type { Pictogram } from '../../pictures/pictograms';
import { thing } from '../sweep/vista';

/** A round button of the adventures, with its word across the foot. */
export const medallion = (sign: Pictogram, word: string, tone: Tone = TONES.jade): Made => [
  84,
  84,
  (g, w, h) => {
    disc(g, w / 2, 37, 34);
    // The glow's centre lies 11 above the disc's, so the light seems to fall from above.
    g.fillStyle = glow(g, w / 2, 26, 48, [tone.light, tone.base, tone.dark]);
    g.fill();
    g.strokeStyle = goldRim(g, h);
    g.lineWidth = 3;
    g.stroke();
    g.save();
    // A sign of 54 in a width of 84 leaves 15 on either side.
    g.translate(15, 8);
    thing(sign)(g, 54, 54);
    g.restore();
    write(g, word, w / 2, 71, 20, { font: 'Song', edge: '#140d08', edgeWidth: 5, within: w - 4 });
  },
];
