// Where treasures and war horses are raised: the pasture, the treasury, and the sky of their stars.
import { Path2D } from '@napi-rs/canvas';
import { type Draw, dice, type Pen } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, TONES } from '../../brush/colours';
import { clear, cloud, disc, fade, fret, glow, goldRim, hills, line, mirrored, polygon } from '../../brush/shapes';
import type { Effect } from '../../effects';
import type { Pictures } from '../../features';
import { itemIcons } from '../../pictures/items/itemIcons';
import { crystal, falcon, herb, horse, jadeDisc, pouch, signet } from '../../pictures/items/things';
import * as mark from '../../pictures/marks';
import * as icon from '../../pictures/pictograms';
import { topLevel } from '../../pictures/upgrade';
import { framed, light } from '../artery/sanctum';
import { medallion } from '../heroSkill/signs/signs';

const TURN = Math.PI * 2;
/**
 * A string, because it is compared with the text caught from the address.
 */
const HORSE_SLOT = '6';
/** At full gallop, in a box of 200 by 120. */
const GALLOP =
  'M166 6l2 9q10 6 24 24q1 7-7 6l-17-10q-6 10-7 24q1 6-2 11l18 0q5 1 6 5l5 20l-6 3l-7-19l-24 2l10 12l-12 19l-6-3l8-15l-15-11' +
  'q-26 4-48-5q-4 10-18 14l-6 20l3 5l-10 0l5-29l9-10q-14 6-26 4l-20 20l-7-3l23-25l15-8q-4-12 0-20q-10-2-20 8q-14 10-32 2' +
  'q16-2 24-12q14-12 33-4q14-7 32-2q16 4 30-2l-10-5l14-2l-9-7l16 0l-6-8l16 2l-2-7l16 3z';

/**
 * The point (x, y) is the upper left corner of the scaled box: a scale of 0.72 takes up about 144
 * by 86. The transform is undone afterwards, so calls do not add up.
 */
function gallop(g: Pen, x: number, y: number, scale: number, colour: string): void {
  g.save();
  g.translate(x, y);
  g.scale(scale, scale);
  g.fillStyle = colour;
  g.fill(new Path2D(GALLOP));
  g.restore();
}

/** The base on which the piece stands. The piece's name is written on its lower part. */
function dais(g: Pen, w: number, h: number): void {
  light(g, w / 2, 134, 150, GOLD_LIGHT, 0.6);
  // The wide lower step comes first and the narrower one on top of it. Within each step the dark
  // ellipse, 12 lower, is drawn before the red one and so shows as its side.
  for (const [y, reach] of [
    [236, 128],
    [220, 104],
  ]) {
    for (const [drop, fill] of [
      [12, '#3a1410'],
      [0, '#8c2a1c'],
    ] as const) {
      g.beginPath();
      g.ellipse(w / 2, y + drop, reach, reach / 7, 0, 0, TURN);
      g.fillStyle = fill;
      g.fill();
      g.strokeStyle = GOLD;
      g.lineWidth = 2;
      g.stroke();
    }
  }
  // This shade has to follow the steps. At a height of 320 it starts at 256 and swallows the
  // bottom of the lower step, which reaches to about 266.
  g.fillStyle = fade(g, 64, ['#140d0800', '#140d08e8', '#140d08'], 'y', h - 64);
  g.fillRect(0, h - 64, w, 64);
  framed(g, w, h);
}

const pasture: Draw = (g, w, h) => {
  const roll = dice('pasture');
  g.fillStyle = fade(g, h * 0.7, ['#3c3a62', '#b8644a', '#f4c078']);
  g.fillRect(0, 0, w, h);
  light(g, 96, 96, 90, '#fff0c0', 0.9);
  for (const [x, y, size] of [
    [60, 44, 22],
    [470, 52, 28],
  ]) {
    cloud(g, x, y, size, '#ffe2b090');
  }
  hills(g, w, 200, 96, '#86586a', 'far pasture', 6);
  hills(g, w, 215, 48, '#5c5646', 'near pasture', 4);
  // The sky runs over the whole picture and is covered from 196 down. The ground is laid after the
  // hills, so it hides what they have below that line.
  g.fillStyle = fade(g, h - 196, ['#77803e', '#2c3a1e'], 'y', 196);
  g.fillRect(0, 196, w, h);
  for (let i = 0; i < 260; i++) {
    const [x, y] = [roll() * w, 204 + roll() * 90];
    // Blades grow towards the viewer: about 4.4 high at y = 204 and 13.4 at 294.
    line(g, roll() < 0.5 ? '#a8ac5880' : '#26321a90', 1.5, [x, y], [x + 3, y - 4 - (y - 200) / 10]);
  }
  // The paler, smaller horse at 400 is drawn before the one at 446, whose box overlaps its own, so
  // that it appears to run behind.
  gallop(g, 18, 152, 0.72, '#2a1c18');
  gallop(g, 400, 164, 0.42, '#43302a');
  gallop(g, 446, 176, 0.5, '#2a1c18');
  dais(g, w, h);
};

const treasury: Draw = (g, w, h) => {
  g.fillStyle = fade(g, h, ['#24100e', '#52261a', '#1c110c']);
  g.fillRect(0, 0, w, h);
  disc(g, w / 2, 130, 112);
  g.fillStyle = fade(g, 240, ['#16323a', '#2f6a60']);
  g.fill();
  g.strokeStyle = goldRim(g, h);
  g.lineWidth = 6;
  g.stroke();
  [icon.cup, signet('jade'), jadeDisc('jade'), icon.ingots].forEach((thing, at) => {
    // The remainder picks the side and the half the row. At a width of 556 the niches start at x =
    // 44 or 416 and y = 44 or 140, so both sides keep a margin of 44.
    const [x, y] = [at % 2 ? w - 140 : 44, 44 + 96 * Math.floor(at / 2)];
    g.fillStyle = '#140a08';
    g.fillRect(x, y, 96, 88);
    g.strokeStyle = '#8a5a2c';
    g.lineWidth = 5;
    g.strokeRect(x, y, 96, 88);
    g.save();
    g.translate(x + 16, y + 18);
    // A motif of 100 becomes 64 wide, which with the shift of 16 centres it in the niche of 96.
    // The restore below also ends the reduced alpha.
    g.scale(0.64, 0.64);
    g.globalAlpha = 0.75;
    thing(g);
    g.restore();
  });
  mirrored(g, w, () => {
    g.fillStyle = fade(g, 28, ['#4a0e0a', '#a83020', '#4a0e0a'], 'x', 4);
    g.fillRect(4, 0, 28, h);
  });
  g.fillStyle = '#3a0e0a';
  g.fillRect(0, 0, w, 22);
  fret(g, 6, 6, w - 12, 10, GOLD);
  dais(g, w, h);
};

const night =
  (figure?: (g: Pen) => void): Draw =>
  (g, w, h) => {
    const roll = dice('stars of the steeds');
    g.fillStyle = fade(g, h, ['#080c20', '#141a3a', '#1e1c3c']);
    g.fillRect(0, 0, w, h);
    light(g, w * 0.25, h * 0.3, 220, '#3a5ac0', 0.22);
    light(g, w * 0.8, h * 0.7, 220, '#8a4cb8', 0.18);
    // Stars follow the area: 132 of them for 556 by 236. The fourth power keeps most near the
    // smallest radius of 0.4.
    for (let i = 0; i < (w * h) / 1000; i++) {
      disc(g, roll() * w, roll() * h, 0.4 + roll() ** 4 * 1.3);
      g.fillStyle = clear(GOLD_LIGHT, 0.2 + roll() * 0.5);
      g.fill();
    }
    // The figure may change the transform and alpha as it likes. Restoring before framed keeps the
    // frame in its place.
    g.save();
    figure?.(g);
    g.restore();
    framed(g, w, h);
  };

/**
 * At 2.5 the horse's box is 500 by 300, which fits the 556 by 384 of the star pages.
 */
const skyHorse = (g: Pen) => gallop(g, 34, 40, 2.5, '#7aa0ff1e');

function skyDisc(g: Pen): void {
  g.strokeStyle = '#7ae0d01a';
  // The numbers are bound to pages of 556 by 384, whose middle is (278, 192). The broad ring
  // covers radii 64 to 160, and the thin ones run 8 clear of it inside and outside. The clouds sit
  // on the middle of the broad ring.
  for (const [radius, width] of [
    [112, 96],
    [170, 4],
    [54, 4],
  ]) {
    disc(g, 278, 192, radius);
    g.lineWidth = width;
    g.stroke();
  }
  for (let at = 0; at < 12; at++) {
    cloud(g, 278 + 112 * Math.cos((at * TURN) / 12), 192 + 112 * Math.sin((at * TURN) / 12), 16, '#7ae0d022');
  }
}

const skillBand: Draw = (g, w, h) => {
  g.fillStyle = fade(g, w, ['#17110d', '#33251a', '#17110d'], 'x');
  g.fillRect(0, 0, w, h);
  line(g, clear(GOLD, 0.35), 2, [84, 50], [w - 84, 50]);
  framed(g, w, h);
};

const node =
  (isLit: boolean): Draw =>
  (g, w) => {
    const middle = w / 2;
    if (isLit) light(g, middle, middle, middle, '#ffc93c', 0.9);
    disc(g, middle, middle, 10);
    // The glow's centre is shifted 3 up and left of the disc, so that the bright spot reads as
    // light falling from there.
    g.fillStyle = glow(g, middle - 3, middle - 3, 14, isLit ? ['#ffffff', '#ffc93c'] : ['#4c587c', '#1c2240']);
    g.fill();
    g.strokeStyle = isLit ? GOLD_LIGHT : '#8c9ac0';
    g.lineWidth = 2;
    g.stroke();
  };

const wholeStar =
  (isLit: boolean): Draw =>
  (g, w, h) => {
    light(g, w / 2, h / 2, w / 2, isLit ? '#ffc93c' : '#7aa0ff', isLit ? 0.9 : 0.5);
    // The star is 24 smaller than the picture and stands a little high, with 10 above and 14
    // below, inside the light around it.
    g.translate(12, 10);
    mark.star(isLit ? mark.GOLD_STAR : ['#9aa8d0', '#56628c', '#2c3458'], isLit ? '#fff4c0' : GOLD)(g, w - 24, h - 24);
  };

const ray =
  (colour: string): Draw =>
  (g, w, h) => {
    // Colour changes only across the height and is constant along x, so the strip can be stretched
    // lengthwise without a visible seam.
    g.fillStyle = fade(g, h, [clear(colour, 0), clear(colour, 0.15), colour, clear(colour, 0.15), clear(colour, 0)]);
    g.fillRect(0, 0, w, h);
  };

const nextStep: Effect = {
  frames: 12,
  w: 48,
  h: 96,
  draw: (phase) => (g, w, h) => {
    // The ring widens from 11 to 22 while its colour fades to nothing, so its return to the small
    // size is not seen. At its widest it still fits the 48 of the clip.
    disc(g, w / 2, h / 2, 11 + 11 * phase);
    g.strokeStyle = clear(GOLD_LIGHT, 1 - phase);
    g.lineWidth = 2;
    g.stroke();
    // The arrow sways 4 up and down around y = 6. The sine is equal at both ends of the loop, so
    // it does not jerk.
    g.translate(12, 6 + 4 * Math.sin(phase * TURN));
    mark.arrow(TONES.gold, 'down')(g, 24, 26);
  },
};

const turningStar: Effect = {
  frames: 16,
  w: 128,
  h: 128,
  draw: (phase) => (g, w, h) => {
    g.translate(w / 2, h / 2);
    g.save();
    // Ten equal rays look the same after a tenth of a turn, so the loop needs to turn only that
    // far to join its own beginning.
    g.rotate((phase * TURN) / 10);
    g.fillStyle = glow(g, 0, 0, 62, [GOLD_LIGHT, clear(GOLD, 0.6), clear(GOLD, 0)]);
    for (let at = 0; at < 10; at++) {
      g.rotate(TURN / 10);
      polygon(g, [0, 0], [-7, -62], [7, -62]);
      g.fill();
    }
    // Drops both the slow turn and the ten steps of the rays, so the star in front stands still
    // and upright.
    g.restore();
    g.translate(-30, -32);
    mark.star(mark.GOLD_STAR, '#fff4c0')(g, 60, 60);
  },
};

/**
 * The nails are strokes only 0.1 long, which at a width of 6 show as dots.
 */
const horseshoe = icon.all(
  icon.shape('steel', 'M30 92C-4 50 14 8 50 8S104 50 70 92L58 84C80 52 72 28 50 28S20 52 42 84z'),
  icon.line('M50 18h.1M27 30h.1M73 30h.1M22 56h.1M78 56h.1', '#343e4a', 6),
);

// biome-ignore format: a horse's four, a treasure's four
const SIGNS: readonly (readonly [colour: string, motif: icon.Pictogram])[] = [
  ['#c0402c', icon.snow], ['#3470c0', horseshoe], ['#3c9450', horse('paper')], ['#8a4cb8', falcon],
  ['#c0402c', icon.sword], ['#3470c0', signet('gold')], ['#3c9450', icon.banner('心')], ['#8a4cb8', icon.dragon],
];

export default {
  frames: {
    highGrade: {
      node_0: [44, 44, node(false)],
      node_1: [44, 44, node(true)],
      star_0: [84, 84, wholeStar(false)],
      star_1: [84, 84, wholeStar(true)],
      ray_0: [16, 8, ray('#4c587c')],
      ray_1: [16, 8, ray('#ffd766')],
      topLevel: [440, 56, topLevel],
      nightBand: [556, 236, night()],
    },
  },
  families: [
    [
      /^highGradeEquip\.highGradeEquip_(\d+)$/,
      ([, n]) => {
        // Icons count from 1, so 1 takes the first sign and 8 the last, and 9 starts again. Adding
        // the length first keeps the index from going negative at 0. The order of SIGNS has to
        // match that of KNACKS in the ladders, where the icon numbers come from.
        const [colour, motif] = SIGNS[(Number(n) + SIGNS.length - 1) % SIGNS.length];
        return [84, 84, medallion(colour, icon.put(motif, 0, 0.68))];
      },
    ],
  ],
  addresses: [
    [/\/equip\/zhanMaBg$/, () => [556, 320, pasture]],
    [/\/equip\/baoWuBg$/, () => [556, 320, treasury]],
    [/\/equip\/starsPage_(\d+)$/, ([, slot]) => [556, 384, night(slot === HORSE_SLOT ? skyHorse : skyDisc)]],
    [/\/equip\/upStarPanel$/, () => [556, 132, skillBand]],
    ...itemIcons({ 120061: herb, 120062: crystal('jade'), 120063: pouch(icon.star, 'purple') }),
  ],
  clips: [
    [/effect\/highGrade\/nextStep$/, () => nextStep],
    [/effect\/highGrade\/turningStar$/, () => turningStar],
  ],
} satisfies Pictures;
