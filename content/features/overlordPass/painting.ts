import type { Draw, Made } from '../../brush/canvas';
import { title } from '../../pictures/marks';
import { keeper } from '../recharge/stall';
import { type Prop, vista } from '../sweep/vista';

interface Lordship {
  readonly words: string;
  readonly heroId: number;
  readonly sky: readonly string[];
  /** The picture above the next level's rewards. */
  readonly sign: Draw;
  /** What else stands in the landscape. */
  readonly props?: readonly Prop[];
}

/** The lord of a pass, with room on the left for its name and the next level. */
export function lordlyPainting({ words, heroId, sky, sign, props = [] }: Lordship): Made {
  // The figure ends behind the plate that the window has at the lower edge.
  const [w, h, scene] = vista(640, 372, sky, words, [...props, [keeper(heroId), 496, 362, 340], [sign, 330, 128, 96]]);
  return [
    w,
    h,
    (g) => {
      scene(g, w, h);
      g.translate(20, 16);
      title(words)(g, 270, 96);
    },
  ];
}
