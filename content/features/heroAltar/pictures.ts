/*
 * Paints the altar's two backgrounds and the figure shown before a choice. Both backgrounds come
 * from terrace, which differs by sky, light and flame; beckoning recolours a person's figure on a
 * canvas of its own. The export ties them to a frame name and to address patterns.
 */
import { canvas, type Draw } from '../../brush/canvas';
import { fade } from '../../brush/shapes';
import type { Pictures } from '../../features';
import type { Paint } from '../../pictures/pictograms';
import { thingAt } from '../../pictures/thingAt';
import { altar, cauldron, framed, light, night, trigrams } from '../artery/sanctum';
import { figure, personOf } from '../hero/people/views';

const terrace =
  (sky: readonly [string, string, string], colour: string, flame: Paint): Draw =>
  (g, w, h) => {
    night(g, w, h, sky);
    trigrams(g, w / 2, 214, 192, colour);
    // The last colour of the sky also tints the altar, so the two change together.
    altar(g, w / 2, 410, 290, sky[2]);
    // Tall phones leave out what stands nearer to the sides.
    for (const x of [160, w - 160]) {
      light(g, x, 374, 80, colour, 0.6);
      thingAt(g, cauldron(flame), x, 396, 108);
    }
    framed(g, w, h);
  };

const NOBODY = 2010;

/** The silhouette that stands here until the player has chosen a hero. */
const beckoning: Draw = (g, w, h) => {
  // The figure needs its own canvas because source-atop colours whatever is already painted. Used
  // on g, the fill would also tint the ground behind the figure.
  const shade = canvas(w, h);
  const pen = shade.getContext('2d');
  // The pair of save and restore keeps the figure's transforms and styles away from the fill that
  // follows.
  pen.save();
  figure(personOf(NOBODY))(pen, w, h);
  pen.restore();
  pen.globalCompositeOperation = 'source-atop';
  pen.fillStyle = fade(pen, h, ['#fff0c0', '#e8a850', '#7a3c24']);
  pen.fillRect(0, 0, w, h);
  light(g, w / 2, h * 0.45, w / 2, '#fff0c0', 0.7);
  g.globalAlpha = 0.75;
  g.drawImage(shade, 0, 0);
};

export default {
  frames: { heroAltar: { mark: [104, 188, beckoning] } },
  addresses: [
    [/\/rebirthBg$/, () => [632, 520, terrace(['#1c0e14', '#54242c', '#c06c3c'], '#ffc060', 'orange')]],
    [/\/rollbackBg$/, () => [632, 520, terrace(['#0c1028', '#28306c', '#6c7cc0'], '#9cc8ff', 'blue')]],
  ],
} satisfies Pictures;
