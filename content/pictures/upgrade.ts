// The windows in which buildings are chosen, looked at and upgraded.
import type { Draw } from '../brush/canvas';
import { GOLD, GOLD_LIGHT } from '../brush/colours';
import { clear, disc, fade, glow, hills, inkPaper, mirrored, notched } from '../brush/shapes';
import * as mark from './marks';
import * as panel from './panels';
import type { Frames } from './shared';

/** Hills in the evening, dark enough for a building and its name to stand out. */
const evening =
  (rim: string, thick: number): Draw =>
  (g, w, h) => {
    // Moved in by half the line's width, so that the rim, which is centred on the outline, is not
    // cut off at the edge of the picture.
    notched(g, thick / 2, thick / 2, w - thick, h - thick, 10);
    g.save();
    g.clip();
    g.fillStyle = fade(g, h, ['#23393c', '#56665a', '#a08c5e', '#4a4630', '#2a241a']);
    g.fillRect(0, 0, w, h);
    hills(g, w, h * 0.62, h * 0.55, '#2f4a48', 'far hills', 6);
    hills(g, w, h * 0.72, h * 0.34, '#1c2e2b', 'near hills', 4);
    // The clipping must end before the rim is drawn, or only the inner half of its line would
    // show.
    g.restore();
    notched(g, thick / 2, thick / 2, w - thick, h - thick, 10);
    g.strokeStyle = rim;
    g.lineWidth = thick;
    g.stroke();
  };

const halo: Draw = (g, w, h) => {
  // Squeezes a circle as wide as the picture into an ellipse that fills it: 260 by 190 gives a
  // factor of about 0.73.
  g.scale(1, h / w);
  disc(g, w / 2, w / 2, w / 2);
  g.fillStyle = glow(g, w / 2, w / 2, w / 2, [clear(GOLD_LIGHT, 0.85), clear(GOLD, 0.4), clear(GOLD, 0)]);
  g.fill();
};

const chosen: Draw = (g, w, h) => {
  evening(GOLD_LIGHT, 5)(g, w, h);
  // The halo covers the heights from 8% to 84%, so the lowest part stays free of it.
  g.translate(0, h * 0.08);
  halo(g, w, h * 0.76);
};

const heading: Draw = (g, w, h) => mirrored(g, w, () => panel.flourish(g, w / 2 - 62, h));

export const topLevel: Draw = (g, w, h) => {
  panel.strip('#7e2018', GOLD)(g, w, h);
  // The title takes 72% of the height with 14% free above and below: about 40 of 56.
  g.translate(0, h * 0.14);
  mark.title('已达最高等级')(g, w, h * 0.72);
};

/**
 * The keys become part of the frame names, such as creatResBuild_1000, so they can't be changed
 * freely.
 */
const KINDS = { 1000: '农田', 2000: '林场', 3000: '矿场', 4000: '校场', 5000: '铜矿' };

export const UPGRADE: Readonly<Record<string, Frames>> = {
  buildUp: {
    buildUp_scenery: [546, 200, evening('#8a6a3c', 2)],
    buildUp_halo: [260, 190, halo],
    buildUp_heading: [440, 20, heading],
    buildUp_topLevel: [440, 56, topLevel],
    buildUp_stripe: [64, 8, panel.solid('#fbeab812')],
    buildUp_foot: [64, 128, (g, w, h) => inkPaper(g, w, h, { corner: 0, lit: true })], // margin 8
  },
  creatResBuild: {
    creatResBuild_bg: [266, 230, evening('#8a6a3c', 2)],
    creatResBuild_selBg: [266, 230, chosen],
    ...Object.fromEntries(
      Object.entries(KINDS).map(([kind, name]) => [`creatResBuild_${kind}`, [84, 38, mark.title(name)] as const]),
    ),
  },
};
