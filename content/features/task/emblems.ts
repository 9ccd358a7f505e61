// Things on lacquer, for the icons of tasks and of what they unlock.
import type { Draw } from '../../brush/canvas';
import { GOLD, INK, quality, TONES, type Tone } from '../../brush/colours';
import { clear, disc, fade, glow, goldRim, notched, write } from '../../brush/shapes';
import type { Pictogram } from '../../pictures/pictograms';
import { thingAt } from '../../pictures/thingAt';

export const { red: RED, jade: JADE } = TONES;
export const BLUE = quality(3);
export const PLUM = quality(4);
export const AMBER = quality(5);

export const tablet =
  (thing: Pictogram, tone: Tone): Draw =>
  (g, w, h) => {
    g.fillStyle = INK;
    g.fillRect(0, 0, w, h);
    notched(g, 2, 2, w - 4, h - 4, 8);
    g.fillStyle = glow(g, w / 2, h * 0.4, w * 0.75, [tone.light, tone.base, tone.dark]);
    g.fill();
    g.strokeStyle = goldRim(g, h);
    g.lineWidth = 3;
    g.stroke();
    thingAt(g, thing, w / 2, h / 2, w * 0.72);
  };

/** A thing on a round plate. If there is a `name`, it stands at the lower edge. */
export const medallion =
  (thing: Pictogram, tone: Tone, name = ''): Draw =>
  (g, w, h) => {
    const r = w / 2;
    disc(g, r, r, r);
    g.fillStyle = INK;
    g.fill();
    disc(g, r, r, r - 2.5);
    g.fillStyle = glow(g, r, r * 0.8, r * 1.15, [tone.light, tone.base, tone.dark]);
    g.fill();
    g.strokeStyle = goldRim(g, w);
    g.lineWidth = w / 24;
    g.stroke();
    thingAt(g, thing, r, name ? r * 0.88 : r, w * 0.66);
    if (name) write(g, name, r, h - 11, 19, { font: 'Song', fill: '#fff4d0', edge: '#1a0d06', edgeWidth: 5 });
  };

/** A dark plate through which one sees what lies behind it. */
export const veil =
  (alpha: number, corner: number): Draw =>
  (g, w, h) => {
    notched(g, 1, 1, w - 2, h - 2, corner);
    g.fillStyle = fade(g, h, [clear('#2c1c14', alpha), clear(INK, alpha)]);
    g.fill();
    g.strokeStyle = clear(GOLD, 0.8);
    g.lineWidth = 1.5;
    g.stroke();
  };
