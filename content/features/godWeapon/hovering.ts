// Things of legend, as they hover in their own light.
import { type Draw, dice, type Pen } from '../../brush/canvas';
import { clear, disc, glow } from '../../brush/shapes';
import type { Effect } from '../../effects';
import type { Pictogram } from '../../pictures/pictograms';
import { thingAt } from '../../pictures/thingAt';

export const TURN = Math.PI * 2;

/**
 * The middle stop has alpha / 2.5, so 0.7 drops to 0.28 and then to nothing at the rim.
 */
export function aura(g: Pen, x: number, y: number, r: number, colour: string, alpha = 0.7): void {
  disc(g, x, y, r);
  g.fillStyle = glow(g, x, y, r, [clear(colour, alpha), clear(colour, alpha / 2.5), clear(colour, 0)]);
  g.fill();
}

export const hovering = (what: Pictogram, colour: string, size = 300): Effect => ({
  frames: 10,
  w: size + 30,
  h: size + 30,
  draw:
    (phase): Draw =>
    (g, w, h) => {
      // The sine is the same at phase 0 and 1, so the clip repeats without a jump.
      const lift = Math.sin(phase * TURN);
      // Made anew in each frame from the same seed, so that a spark keeps its place and only its
      // age moves on.
      const roll = dice(colour);
      aura(g, w / 2, h / 2, w / 2 - 8 + lift * 8, colour);
      thingAt(g, what, w / 2, h / 2 + lift * 6, size);
      for (let i = 0; i < 12; i++) {
        const age = (phase + roll()) % 1;
        const [x, y] = [w * (0.15 + 0.7 * roll()), h * (0.4 + 0.45 * roll() - 0.25 * age)];
        // Brightness is zero at both ends of a spark's age, which hides its leap back to the
        // start.
        aura(g, x, y, 7, '#fff6d0', Math.sin(age * Math.PI));
      }
    },
});
