import type { Made } from '../../brush/canvas';
import { GOLD_LIGHT } from '../../brush/colours';
import { fade, write } from '../../brush/shapes';
import type { Pictogram } from '../../pictures/pictograms';
import { thing } from '../sweep/vista';

export const GOLDEN = [GOLD_LIGHT, '#f2c766', '#c98a2c'];

/** What a report in the mail is about: a sign and a few words, on the coloured band of its row. */
export const rowTitle = (sign: Pictogram, words: string, colours = GOLDEN): Made => [
  190,
  48,
  (g, _w, h) => {
    g.save();
    g.translate(0, 2);
    thing(sign)(g, 44, 44);
    g.restore();
    write(g, words, 52, h / 2, 30, { font: 'Brush', fill: fade(g, h, colours), edge: '#20120a', align: 'left' });
  },
];
