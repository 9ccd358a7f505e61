/*
 * Paints the tutorial's pointing hand with its ring and light spot, and the scenes of its prelude.
 * A scene has two layers, a sky with a city on the horizon and a host of spearmen. Both take their
 * colours from the same Chapter, which keeps them matched, and a digit in the address picks the
 * chapter. The evening backdrop reuses the sky with colours of its own and lays dusk over it.
 */
import { type Draw, dice, type Pen } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, TONES } from '../../brush/colours';
import { clear, cloud, disc, fade, glow, hills, lacquer, line, mirrored, polygon } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { hundred } from '../../pictures/goods';
import { shape } from '../../pictures/pictograms';
import { dusk, motes, shine, sunburst } from '../heroParty/splendour';

const FINGER =
  'M8 16Q4 8 11 5Q17 3 21 9L38 31Q42 22 51 28Q58 21 65 30Q73 26 78 35L87 54Q90 62 88 68L66 86Q54 84 44 78L20 64Q13 58 18 53Q23 49 30 53L36 56z';
const CUFF = 'M58 86L88 60L98 73L69 98z';

/**
 * The order matters: the finger lines go over the hand, and the cuff comes last to cover the
 * wrist.
 */
const hand: Draw = hundred((g) => {
  shape('paper', FINGER)(g);
  for (const [x, y] of [
    [38, 31],
    [51, 28],
    [65, 30],
  ])
    line(g, '#8a6a4a', 2, [x, y], [x + 8, y + 12]);
  shape('red', CUFF)(g);
});

const ring: Draw = (g, w) => {
  // The wide faint stroke goes first and the narrow bright one over it, which gives a line with a
  // halo. The radius stops 10 short of the edge because the wide stroke reaches 7 beyond it.
  for (const [width, colour] of [
    [14, clear(GOLD, 0.35)],
    [5, GOLD_LIGHT],
  ] as const) {
    disc(g, w / 2, w / 2, w / 2 - 10);
    g.lineWidth = width;
    g.strokeStyle = colour;
    g.stroke();
  }
};

/** The light spot around the tutorial's finger, in the shade that covers the screen. */
const light: Draw = (g, w, h) => {
  // The repeated clear stops keep the middle open and hold the darkening back until near the rim,
  // which is solid black.
  g.fillStyle = glow(g, w / 2, h / 2, w / 2, ['#00000000', '#00000000', '#00000000', '#00000080', '#000000']);
  g.fillRect(0, 0, w, h);
};

const option: Draw = (g, w, h) => {
  lacquer(g, w, h, TONES.red, 16);
  mirrored(g, w, () => cloud(g, 22, h / 2, 44, clear(GOLD, 0.7)));
};

/**
 * The palette of one scene. The sky needs at least three colours, from the top down to the
 * horizon, because the ground is shaded from the third and the second. Silhouettes take ink, and
 * banner is read by host alone.
 */
interface Chapter {
  readonly sky: readonly string[];
  readonly sun: string;
  readonly ink: string;
  readonly banner: string;
}

const CHAPTERS: readonly Chapter[] = [
  { sky: ['#2c2618', '#7a6428', '#d8b050'], sun: '#fff0b0', ink: '#241c10', banner: '#d8a820' },
  { sky: ['#14080c', '#6a1410', '#f07828'], sun: '#ff9a40', ink: '#1a0a08', banner: '#4a1420' },
  { sky: ['#2a4468', '#c88a70', '#ffe0a0'], sun: '#fff6dc', ink: '#20202c', banner: '#b5342a' },
];

/**
 * Stacks storeys upwards from foot, 66 apart, each narrower by 18% of the lowest: a width of 230
 * gives half widths of 115, 94.3 and 73.6. It sets no colour, so the caller must choose the fill
 * first.
 */
function tower(g: Pen, x: number, foot: number, width: number, storeys: number): void {
  for (let storey = 0; storey < storeys; storey++) {
    const half = (width / 2) * (1 - storey * 0.18);
    const eave = foot - 44 - storey * 66;
    g.fillRect(x - half * 0.7, eave, half * 1.4, 46);
    polygon(
      g,
      [x - half - 22, eave - 14],
      [x - half * 0.5, eave - 12],
      [x - half * 0.4, eave - 34],
      [x + half * 0.4, eave - 34],
      [x + half * 0.5, eave - 12],
      [x + half + 22, eave - 14],
      [x + half, eave + 4],
      [x - half, eave + 4],
    );
    g.fill();
  }
}

const sky =
  ({ sky: colours, sun, ink }: Chapter, burns = false): Draw =>
  (g, w, h) => {
    const horizon = h * 0.56;
    g.fillStyle = fade(g, horizon, colours);
    g.fillRect(0, 0, w, h);
    sunburst(g, w * 0.3, h * 0.24, w, sun, 0.14);
    shine(g, w * 0.3, h * 0.24, 280, sun, 0.6);
    disc(g, w * 0.3, h * 0.24, 76);
    g.fillStyle = clear(sun, 0.9);
    g.fill();
    hills(g, w, horizon, 300, clear(ink, 0.3), `far${sun}`, 6);
    if (burns) for (const x of [90, 330, 620]) shine(g, x, horizon - 150, 240, '#ffb030', 0.8);
    // Towers, battlements and wall share this one solid fill and merge into a single silhouette.
    // It has to be set after the sun and the hills, which use fills of their own.
    g.fillStyle = clear(ink, 1);
    tower(g, w * 0.2, horizon - 60, 230, 3);
    tower(g, w * 0.82, horizon - 60, 170, 2);
    // Battlements 22 wide every 36 leave gaps of 14. They reach 4 below the top of the wall, so no
    // seam shows.
    for (let x = 0; x < w; x += 36) g.fillRect(x, horizon - 76, 22, 20);
    g.fillRect(0, horizon - 60, w, 62);
    // The ground turns the sky's colours round, brightest at the horizon and darkening to ink. It
    // also covers the last 2 of the wall, which reaches just below the horizon.
    g.fillStyle = fade(g, h - horizon, [colours[2], colours[1], ink], 'y', horizon);
    g.fillRect(0, horizon, w, h - horizon);
    motes(g, w, h, burns ? 160 : 50, sun);
  };

/** Ranks of spearmen under their banners, against the light. */
const host =
  ({ ink, banner }: Chapter): Draw =>
  (g, w, h) => {
    const roll = dice(banner);
    // The ranks go from back to front, with heads at 170, 240 and 310, so nearer and larger men
    // overlap those behind.
    for (const [rank, size] of [0.7, 1, 1.4].entries()) {
      const top = 170 + rank * 70;
      // Spacing grows with size, from 23.8 at the back to 47.6 in front, plus a random part of up
      // to 10. Each roll moves the dice on, so adding or removing one changes everything drawn
      // after it.
      for (let x = roll() * 20; x < w; x += 34 * size + roll() * 10) {
        const tip = [x + 14 * size + roll() * 14, top - (90 + roll() * 40) * size] as const;
        line(g, ink, 2.5 * size, [x + 12 * size, top + 40], tip);
        // About one spear in five carries a banner. It is drawn before the man, so his body covers
        // what hangs over him, and the ink fill is set again after it.
        if (roll() < 0.2) {
          polygon(
            g,
            tip,
            [tip[0] + 70 * size, tip[1] + 14 * size],
            [tip[0] + 44 * size, tip[1] + 28 * size],
            [tip[0] + 62 * size, tip[1] + 50 * size],
            [tip[0] - 2, tip[1] + 48 * size],
          );
          g.fillStyle = banner;
          g.fill();
        }
        g.fillStyle = ink;
        disc(g, x, top, 10 * size);
        g.fill();
        polygon(
          g,
          [x, top - 20 * size],
          [x + 9 * size, top + 10 * size],
          [x + 19 * size, top + 16 * size],
          [x + 15 * size, top + 90 * size],
          [x - 15 * size, top + 90 * size],
          [x - 19 * size, top + 16 * size],
          [x - 9 * size, top + 10 * size],
        );
        g.fill();
      }
    }
    // Still in the ink of the last man, this closes the gaps between the bodies from 380 down.
    g.fillRect(0, 380, w, h - 380);
  };

/**
 * The sky does not read banner; the field is filled in only because Chapter requires it.
 */
const evening: Draw = (g, w, h) => {
  sky({ sky: ['#241c48', '#8a4a78', '#f0b0a0'], sun: '#ffe8e0', ink: '#2a1830', banner: '' })(g, w, h);
  dusk(g, w, h * 0.5, h * 0.8, h);
};

/**
 * Only sky_2 burns. The digits count from 1 and CHAPTERS has three entries, so the addresses must
 * stay within 1 to 3.
 */
export default {
  frames: {
    guide: {
      guide_hand: [110, 110, hand],
      guide_ring: [140, 140, ring],
      guide_light: [260, 260, light],
      guide_option: [560, 104, option],
      guide_dusk: [16, 210, (g, w, h) => dusk(g, w, 0, h * 0.5, h)],
    },
  },
  addresses: [
    [/guide\/prelude\/sky_(\d)$/, ([, n]) => [760, 1280, sky(CHAPTERS[Number(n) - 1], n === '2')]],
    [/guide\/prelude\/host_(\d)$/, ([, n]) => [840, 660, host(CHAPTERS[Number(n) - 1])]],
    [/guide\/partnerBg$/, () => [640, 1386, evening]],
  ],
} satisfies Pictures;
