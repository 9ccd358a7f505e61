/*
 * Paints the six stage crests and offers `headed`, which puts two lines of text on a `vista`. A
 * crest is layered from back to front: swords, filled shield, gold rim, thin inner line.
 */
import type { Draw, Made } from '../../brush/canvas';
import { GOLD_LIGHT, quality } from '../../brush/colours';
import { clear, fade, goldRim, write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { hundred } from '../../pictures/goods';
import { swords } from '../../pictures/pictograms';
import { type Prop, vista } from '../sweep/vista';

/** A shield in the colour of a grade, before two swords. */
const crest =
  (grade: number): Draw =>
  (g, w, h) => {
    // Whatever the swords change in the canvas state must end before the shield, which is drawn in
    // the frame's own coordinates.
    g.save();
    hundred(swords)(g, w, h);
    g.restore();
    // Crest 1 takes quality 2, and crest 6 takes quality 7.
    const { light, base, dark } = quality(grade + 1);
    // Only lays the path, so a fill or stroke has to follow each call. In a frame 92 wide, inset 0
    // runs from 16 to 76 and inset 5 from 21 to 71.
    const shield = (inset: number) => {
      const [left, right, top] = [16 + inset, w - 16 - inset, 14 + inset];
      g.beginPath();
      g.moveTo(left, top + 4);
      g.quadraticCurveTo(w / 2, top - 8, right, top + 4);
      g.bezierCurveTo(right + 2, h * 0.62, right - 8, h * 0.8, w / 2, h - 4 - inset * 1.4);
      g.bezierCurveTo(left + 8, h * 0.8, left - 2, h * 0.62, left, top + 4);
    };
    shield(0);
    g.fillStyle = fade(g, h, [light, base, dark]);
    g.fill();
    g.strokeStyle = goldRim(g, h);
    g.lineWidth = 3;
    g.stroke();
    shield(5);
    g.strokeStyle = clear(GOLD_LIGHT, 0.35);
    g.lineWidth = 1;
    g.stroke();
  };

/** A painting with a heading and a line below it on its dark side. */
export function headed(
  [w, h]: readonly [number, number],
  sky: readonly string[],
  [heading, line]: readonly [string, string],
  props: readonly Prop[],
): Made {
  // The heading also serves as the seed of the scene.
  const [, , scene] = vista(w, h, sky, heading, props);
  return [
    w,
    h,
    (g) => {
      scene(g, w, h);
      write(g, heading, 28, 56, 52, { edge: '#3a1204', align: 'left' });
      write(g, line, 30, 108, 21, { font: 'Song', fill: '#ede2d1', edge: '#14100d', align: 'left' });
    },
  ];
}

export default {
  frames: {
    stage: Object.fromEntries([1, 2, 3, 4, 5, 6].map((n): [string, Made] => [`stage_crest_${n}`, [92, 92, crest(n)]])),
  },
} satisfies Pictures;
