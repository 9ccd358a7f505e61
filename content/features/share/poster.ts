import type { Made } from '../../brush/canvas';
import { write } from '../../brush/shapes';
import { title } from '../../pictures/marks';
import { gift, type Pictogram } from '../../pictures/pictograms';
import { stall } from '../recharge/stall';
import { thing } from '../sweep/vista';

/** The painting of a window that asks the player for a favour. The gift shows that he gets something for it. */
export function poster(words: string, slogan: string, sky: readonly string[], heroId: number, sign: Pictogram): Made {
  const [w, h, scene] = stall(556, 300, sky, heroId, [
    [thing(gift('red')), 290, 294, 92],
    [thing(sign), 212, 290, 64],
  ]);
  return [
    w,
    h,
    (g) => {
      scene(g, w, h);
      write(g, slogan, 156, 150, 24, { font: 'Song', fill: '#fff4e0', edge: '#14100d' });
      g.translate(20, 44);
      title(words)(g, 272, 76);
    },
  ];
}
