// An empty cell shows the silhouette of what belongs there.
import { canvas, type Draw } from '../brush/canvas';
import { GOLD, TONES } from '../brush/colours';
import { knob, plus } from './buttons';
import { hundred } from './goods';
import * as panel from './panels';
import type { Pictogram } from './pictograms';

export const shadow =
  (thing: Draw): Draw =>
  (g, w, h) => {
    const size = Math.round(w * 0.78);
    // A canvas of its own is needed because `source-atop` tints whatever is already painted: on g
    // the cell behind would be tinted too. For w 112 it is 87 square.
    const cutOut = canvas(size, size);
    const pen = cutOut.getContext('2d');
    pen.save();
    thing(pen, size, size);
    // Drops any transform the picture has set, so that the tint covers the whole canvas.
    pen.restore();
    pen.globalCompositeOperation = 'source-atop';
    pen.fillStyle = '#8a7658c0';
    pen.fillRect(0, 0, size, size);
    g.globalAlpha = 0.55;
    g.drawImage(cutOut, (w - size) / 2, (h - size) / 2);
    g.globalAlpha = 1;
  };

export const inviting =
  (thing: Draw): Draw =>
  (g, w, h) => {
    shadow(thing)(g, w, h);
    // Puts a knob of 24 pixels in the lower right corner, 3 pixels from either edge.
    g.translate(w - 27, h - 27);
    knob(TONES.jade, plus)(g, 24, 24);
  };

export const emptyCell =
  (thing: Pictogram): Draw =>
  (g, w, h) => {
    g.save();
    panel.card({ corner: 6, rim: GOLD })(g, w, h);
    g.restore();
    inviting(hundred(thing))(g, w, h);
  };
