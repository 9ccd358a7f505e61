// What the contests' windows are painted with.
import type { Draw, Made } from '../../brush/canvas';
import { GOLD, GOLD_DARK, GOLD_LIGHT } from '../../brush/colours';
import { clear, disc, fade, glow, hills, polygon, write } from '../../brush/shapes';
import type { Pictogram } from '../../pictures/pictograms';
import { thing } from '../sweep/vista';

/** A pictogram on a gilded disc. */
export const medallion = (size: number, what: Pictogram, caption = ''): Made => [
  size,
  size + (caption ? 8 : 0),
  (g, w, h) => {
    // Centred on w / 2 in both directions, because a caption makes the picture 8 taller than wide.
    // The path laid here serves both the fill and the stroke below.
    disc(g, w / 2, w / 2, w / 2 - 3);
    g.fillStyle = glow(g, w / 2, w / 2, w / 2, ['#b8502c', '#2a1a12']);
    g.fill();
    g.strokeStyle = GOLD;
    g.lineWidth = 3;
    g.stroke();
    g.save();
    // The pictogram takes 0.7 of the width, so 0.15 on either side centres it; 0.13 from the top
    // lifts it slightly.
    g.translate(w * 0.15, w * 0.13);
    thing(what)(g, w * 0.7, w * 0.7);
    g.restore();
    if (caption) write(g, caption, w / 2, h - 12, 20, { font: 'Song', edge: '#1e120c', within: w });
  },
];

/** The podium's steps by their middle and top: for the second, the third and, in front, the first. */
const STEPS = [
  [110, 166],
  [490, 166],
  [300, 130],
] as const;
/**
 * The middles in STEPS are 190 apart, so a width of 186 leaves a gap of 4 between the bodies.
 */
const STEP = { width: 186, foot: 248 };
const RAYS = 18;
const CREST = 250;

/** The ground of a podium, 600 × 288, with the sky's colours from top to bottom and a crest behind the first. */
export const podium = (sky: readonly [string, string, string], crest: Pictogram, seed: string): Made => [
  600,
  288,
  (g, w, h) => {
    g.fillStyle = fade(g, h * 0.8, sky);
    g.fillRect(0, 0, w, h);
    g.fillStyle = clear('#fff0c0', 0.1);
    for (let i = 0; i < RAYS; i++) {
      // Each ray fills half of its 20 degrees: the first runs from 0 to 10, and the next starts at
      // 20.
      const [from, to] = [i, i + 0.5].map((turn) => (turn * 2 * Math.PI) / RAYS);
      polygon(
        g,
        [w / 2, 90],
        [w / 2 + w * Math.cos(from), 90 + w * Math.sin(from)],
        [w / 2 + w * Math.cos(to), 90 + w * Math.sin(to)],
      );
      g.fill();
    }
    // The last colour has no alpha, so filling the whole ground leaves the sky beyond the glow as
    // it was.
    g.fillStyle = glow(g, w / 2, 84, 170, ['#fff0c0d0', '#ffd88a55', '#ffd88a00']);
    g.fillRect(0, 0, w, h);
    hills(g, w, 210, 90, sky[1], `${seed} far`, 7);
    hills(g, w, 250, 70, sky[0], `${seed} near`, 5);
    g.save();
    g.globalAlpha = 0.3;
    // Moves the origin so that the crest's middle lies at (300, 70), above the first step's top at
    // 130.
    g.translate(w / 2 - CREST / 2, 70 - CREST / 2);
    thing(crest)(g, CREST, CREST);
    g.restore();
    for (const [x, top] of STEPS) {
      const left = x - STEP.width / 2;
      // The fade starts at the step's own top, so each step shows all three colours whatever its
      // height: 82 at the sides, 118 in the middle.
      g.fillStyle = fade(g, STEP.foot - top, ['#8c2a20', '#4a1612', '#2a100c'], 'y', top);
      g.fillRect(left, top, STEP.width, STEP.foot - top);
      g.fillStyle = fade(g, 7, [GOLD_LIGHT, GOLD, GOLD_DARK], 'y', top - 3);
      g.fillRect(left - 5, top - 3, STEP.width + 10, 7);
    }
    g.fillStyle = fade(g, h - STEP.foot, ['#6a3420', '#38190f'], 'y', STEP.foot);
    g.fillRect(0, STEP.foot, w, h - STEP.foot);
    g.fillStyle = GOLD_DARK;
    g.fillRect(0, STEP.foot, w, 2);
    g.strokeStyle = GOLD;
    g.lineWidth = 2;
    // A line of width 2 straddles its path, so an inset of 1 keeps all of it inside the picture.
    g.strokeRect(1, 1, w - 2, h - 2);
  },
];

/** An empty place on the podium. */
export const vacant: Draw = (g, w, h) => {
  disc(g, w / 2, h / 2, w / 2 - 2);
  g.fillStyle = '#2a1a12d0';
  g.fill();
  g.strokeStyle = GOLD_DARK;
  g.lineWidth = 3;
  g.stroke();
  g.save();
  // The disc's path is still current here, so it becomes the clip; without it the shoulders below
  // would reach down to 1.24 of the height.
  g.clip();
  g.fillStyle = '#8f847288';
  disc(g, w / 2, h * 0.4, w * 0.17);
  g.fill();
  // Starts a fresh path, since ellipse adds to the current one and the translucent head would be
  // filled a second time.
  g.beginPath();
  g.ellipse(w / 2, h * 0.92, w * 0.34, h * 0.32, 0, 0, Math.PI * 2);
  g.fill();
  g.restore();
};
