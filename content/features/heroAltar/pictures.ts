import type { Draw } from '../../brush/canvas';
import type { Pictures } from '../../features';
import * as icon from '../../pictures/pictograms';
import { thingAt } from '../../pictures/thingAt';
import { altar, cauldron, framed, light, night, trigrams } from '../artery/sanctum';

const terrace =
  (sky: readonly [string, string, string], colour: string, flame: icon.Paint): Draw =>
  (g, w, h) => {
    night(g, w, h, sky);
    trigrams(g, w / 2, 214, 192, colour);
    altar(g, w / 2, 410, 290, sky[2]);
    for (const x of [84, w - 84]) {
      light(g, x, 360, 90, colour, 0.6);
      thingAt(g, cauldron(flame), x, 384, 124);
    }
    framed(g, w, h);
  };

const exclamation = icon.shape('gold', `M36 8h28l-7 58h-14z${icon.oval(50, 83, 10)}`);

const beckoning: Draw = (g, w, h) => {
  light(g, w / 2, h / 2, w / 2, '#fff0c0', 0.6);
  thingAt(g, exclamation, w / 2, h / 2, w * 0.8);
};

export default {
  frames: { heroAltar: { mark: [120, 120, beckoning] } },
  addresses: [
    [/\/rebirthBg$/, () => [632, 520, terrace(['#1c0e14', '#54242c', '#c06c3c'], '#ffc060', 'orange')]],
    [/\/rollbackBg$/, () => [632, 520, terrace(['#0c1028', '#28306c', '#6c7cc0'], '#9cc8ff', 'blue')]],
  ],
} satisfies Pictures;
