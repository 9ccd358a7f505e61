/*
 * Draws the pictures for the beauties' pages: badges, signs, frames, and a garden in four
 * colourings. Frames have fixed names, while addresses are matched by pattern, and some of them
 * carry a season or a skill id. The garden is painted from back to front, from the sky to the
 * lanterns and motes, so the order of its steps decides what covers what.
 */
import { type Draw, dice, type Pen } from '../../brush/canvas';
import { GOLD, type Tone } from '../../brush/colours';
import {
  clear,
  disc,
  fade,
  fret,
  goldRim,
  hills,
  inkPaper,
  lacquer,
  line,
  mirrored,
  rounded,
} from '../../brush/shapes';
import type { Pictures } from '../../features';
import { hundred } from '../../pictures/goods';
import { badge } from '../../pictures/marks';
import { book, flower, heart, lantern, lotus, purse } from '../../pictures/pictograms';
import { dusk, inBox, motes, shine, sunburst } from '../heroParty/splendour';

interface Season {
  readonly sky: readonly string[];
  readonly hills: string;
  readonly blossom: string;
}

/**
 * The sky runs from the top down to the shore. The water takes its first two colours in reverse,
 * so garden needs at least two.
 */
const SEASONS: Readonly<Record<string, Season>> = {
  spring: { sky: ['#e89ab0', '#fbd8d0', '#fff0dc'], hills: '#9a6a90', blossom: '#ff7fa4' },
  summer: { sky: ['#5fa8b8', '#b8e0d4', '#f4f4d8'], hills: '#2f7468', blossom: '#fff0f4' },
  autumn: { sky: ['#8a4a6a', '#e8885a', '#fcdca0'], hills: '#6a3038', blossom: '#e8482c' },
  night: { sky: ['#161a44', '#45408a', '#b080b0'], hills: '#1c1a44', blossom: '#ffb8d4' },
};
const ROSE: Tone = { light: '#c8587c', base: '#8a2c50', dark: '#461028' };
const WIDTH = 600;
const SKILL_SIGNS = [purse('财'), book('诗'), lotus];

/**
 * Grows a branching bough from beyond the left edge, with 31 limbs after four forks. The dice are
 * seeded with y, so the same height gives the same bough; an added or moved roll changes
 * everything drawn after it.
 */
function bough(g: Pen, y: number, colour: string): void {
  const roll = dice(`bough${y}`);
  const grow = (x: number, at: number, turn: number, length: number, depth: number): void => {
    const end = [x + Math.cos(turn) * length, at + Math.sin(turn) * length] as const;
    // Thins from 9.8 at the first limb, depth 4, to 1 at the twigs, depth 0.
    line(g, '#3a2018', 1 + depth * 2.2, [x, at], end);
    if (depth) for (const side of [-1, 1]) grow(...end, turn + side * (0.2 + roll() * 0.5), length * 0.72, depth - 1);
    // Blossoms sit on the outer limbs: none at depths 4 and 3, then one, two and, at the twigs,
    // three.
    for (let bloom = 0; bloom < 3 - depth; bloom++) {
      const [cx, cy] = [end[0] + roll() * 34 - 17, end[1] + roll() * 34 - 17];
      g.fillStyle = clear(colour, 0.7 + roll() * 0.3);
      for (let petal = 0; petal < 5; petal++) {
        disc(g, cx + Math.cos(petal * 1.257) * 5, cy + Math.sin(petal * 1.257) * 5, 4.2);
        g.fill();
      }
      disc(g, cx, cy, 2.2);
      g.fillStyle = '#ffe08a';
      g.fill();
    }
  };
  grow(-10, y, 0.1, 76, 4);
}

/** A terrace over a lake. It is drawn for one width, and scaled to that of the picture. */
const garden =
  ({ sky, hills: far, blossom }: Season): Draw =>
  (g, width, height) => {
    // Everything below counts in units of a picture 600 wide. A 640 by 1395 picture becomes 600 by
    // about 1308, scaled by 1.067.
    const [w, h] = [WIDTH, (height * WIDTH) / width];
    const [shore, rail, terrace] = [h * 0.56, h * 0.74 - 80, h * 0.74];
    g.save();
    g.scale(width / w, width / w);
    g.fillStyle = fade(g, shore, sky);
    g.fillRect(0, 0, w, h);
    shine(g, 470, h * 0.2, 170, '#fff6dc', 0.6);
    disc(g, 470, h * 0.2, 54);
    g.fillStyle = '#fff8e4';
    g.fill();
    hills(g, w, shore, 190, clear(far, 0.45), 'far garden');
    hills(g, w, shore, 100, far, 'garden');
    g.fillStyle = fade(g, terrace - shore, [sky[1], sky[0]], 'y', shore);
    // Reaches past the lower edge, and the terrace then covers its lower part.
    g.fillRect(0, shore, w, h);
    g.fillStyle = fade(g, h - terrace, ['#8a6a58', '#3e2a26'], 'y', terrace);
    g.fillRect(0, terrace, w, h);
    // Seams of the floor: each ends 2.2 times as far from the middle as it starts, which gives
    // depth.
    for (let x = -300; x <= 300; x += 75) line(g, '#00000026', 2, [w / 2 + x, terrace], [w / 2 + x * 2.2, h]);
    for (const y of [rail + 12, rail + 34, terrace - 8]) line(g, '#8f211a', 8, [0, y], [w, y]);
    fret(g, 0, rail + 44, w, 20, '#8f211a');
    for (let x = 30; x < w; x += 108) {
      line(g, '#a82c20', 13, [x, rail], [x, terrace]);
      disc(g, x, rail - 4, 9);
      g.fillStyle = GOLD;
      g.fill();
    }
    bough(g, h * 0.14, blossom);
    mirrored(g, w, () => {
      shine(g, 30, rail - 50, 90, '#ffb060', 0.55);
      inBox(g, hundred(lantern('')), -10, rail - 92, 80, 80);
    });
    motes(g, w, h, 36, blossom);
    g.restore();
  };

const cardRim: Draw = (g, w, h) => {
  dusk(g, w, h - 76, h - 40, h);
  // Inset by half the line's width, so that the stroke isn't cut at the picture's edge.
  rounded(g, 2, 2, w - 4, h - 4, 4);
  g.strokeStyle = goldRim(g, h);
  g.lineWidth = 4;
  g.stroke();
};

const foot: Draw = (g, w, h) => {
  g.fillStyle = fade(g, h, ['#3a1a24', '#1a0e10']);
  g.fillRect(0, 0, w, h);
  line(g, GOLD, 2, [0, 1], [w, 1]);
  fret(g, 6, h - 14, w - 12, 9, clear(GOLD, 0.25));
};

/**
 * Ids count from 1 and the three signs repeat: 4 shows the purse again.
 */
const skillSign =
  (id: number): Draw =>
  (g, w, h) => {
    lacquer(g, w, h, ROSE, 16);
    inBox(g, hundred(SKILL_SIGNS[(id - 1) % SKILL_SIGNS.length]), 14, 14, w - 28, h - 28);
  };

const radiance: Draw = (g, w, h) => {
  shine(g, w / 2, h * 0.42, w * 0.58, '#e0705a', 0.9);
  sunburst(g, w / 2, h * 0.42, w * 0.58, '#ffe8b0', 0.7);
  motes(g, w, h * 0.8, 40);
};

/**
 * A season that SEASONS doesn't know gets the spring garden.
 */
export default {
  frames: {
    beautyHome: {
      had_2: [94, 38, badge('被俘', { light: '#c2412f', base: '#8f211a', dark: '#4f0d0c' })],
      had_3: [94, 38, badge('休养', { light: '#5f7490', base: '#36465e', dark: '#171f2e' })],
      heart: [34, 34, hundred(heart)],
      lore: [34, 34, hundred(book(''))],
      charm: [34, 34, hundred(flower)],
      card_rim: [296, 382, cardRim],
      foot: [626, 125, foot],
      words: [580, 146, (g, w, h) => inkPaper(g, w, h, { corner: 14, rim: GOLD })],
    },
  },
  addresses: [
    [/prison\/beautyItemBg\/(\w+)$/, ([, name]) => [572, 738, garden(SEASONS[name] ?? SEASONS.spring)]],
    [/prison\/screen\/gameBg$/, () => [640, 1395, garden(SEASONS.night)]],
    [/prison\/loveBg$/, () => [610, 573, garden(SEASONS.spring)]],
    [/prison\/beautySkill\/(\d+)$/, ([, id]) => [100, 100, skillSign(Number(id))]],
    [/common\/successbg1$/, () => [640, 900, radiance]],
  ],
} satisfies Pictures;
