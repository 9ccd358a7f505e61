import { TONES } from '../../brush/colours';
import type { Pictures } from '../../features';
import { slips } from '../../pictures/items/things';
import * as p from '../../pictures/pictograms';
import { medallion } from '../science/medallion';
import { thing } from '../sweep/vista';

const ICONS = [p.swords, p.helmet, p.hammer, slips, p.medal('爵'), p.gate, p.banner('兵')];

export default {
  frames: { stronger: { question: [80, 80, thing(p.talk('问'))], help_book: [44, 44, thing(slips)] } },
  addresses: [
    [
      /\/strongerIcon\/(\d+)$/,
      ([, n]) => [112, 112, medallion(ICONS[Number(n) - 1] ?? p.rise, Number(n) % 2 ? TONES.red : TONES.jade)],
    ],
  ],
} satisfies Pictures;
