/*
 * Paints the scenes of the summoning pages: the three famous heroes, the tavern, the altar, the
 * camp banners, the gate and the hall of results. Each painter works from back to front, so the
 * order of its calls decides what covers what: backdrop first, then hills, figures and clouds, and
 * words last. `caption`, `campBanner`, `resultHall` and `sign` take their words or number first
 * and return the painter. Many positions are fixed numbers chosen for one picture size, so a new
 * size needs them changed too.
 */
import type { Draw, Pen } from '../../brush/canvas';
import { GOLD, GOLD_DARK, GOLD_LIGHT, TONES, type Tone } from '../../brush/colours';
import { clear, disc, fade, fret, glow, goldRim, hills, line, notched, polygon, write } from '../../brush/shapes';
import { camp, hundred } from '../../pictures/goods';
import { wine } from '../../pictures/items/things';
import { lantern } from '../../pictures/pictograms';
import { figure, personOf } from '../hero/people/views';
import { cloudBank, dusk, gilded, heavens, inBox, motes, shine, sunburst, TURN, wheel } from './splendour';

const EMBER: Tone = { light: '#e8873a', base: '#9c2a18', dark: '#43100e' };
const RED_CLOUDS: Tone = { light: '#a8402a', base: '#5e1812', dark: '#230b0a' };
const NIGHT: Tone = { light: '#4f78a8', base: '#233a66', dark: '#111a36' };
const NIGHT_CLOUDS: Tone = { light: '#3d5686', base: '#1f2c52', dark: '#0e1226' };

/** Draws a hero. `x` is the middle of his figure, `y` its top. */
export function stand(g: Pen, heroId: number, x: number, y: number, size: number): void {
  // The figure's box is 420 by 760 before scaling. At `x` 125 and size 0.74 it is about 311 wide
  // and begins near -30, so part of it may lie beyond the picture's edge.
  inBox(g, figure(personOf(heroId)), x - 210 * size, y, 420 * size, 760 * size);
}

function hang(g: Pen, text: string, x: number, y: number, size: number): void {
  line(g, GOLD_DARK, 2, [x, 0], [x, y]);
  // The light goes under the lantern and is centred on its middle, not on the end of the cord: for
  // `y` 8 and size 50 that is at 33.
  shine(g, x, y + size / 2, size * 1.3, '#ffb050', 0.55);
  inBox(g, hundred(lantern(text)), x - size / 2, y, size, size);
}

/** Writing has pictures of its own, since tall phones cut off the sides of the paintings. */
export const caption =
  (words: string, size: number, glint?: string): Draw =>
  (g, w, h) =>
    gilded(g, words, w / 2, h / 2, size, glint);

export const famousThree: Draw = (g, w, h) => {
  heavens(g, w, h, 250, EMBER);
  wheel(g, w / 2, 260, 215, clear(GOLD_LIGHT, 0.4));
  hills(g, w, 430, 190, '#3a0d0c', 'famous');
  stand(g, 2002, 125, 84, 0.74);
  stand(g, 2004, 510, 84, 0.74);
  // Drawn after his neighbours, whose boxes his own overlaps, so that he stands in front.
  stand(g, 4001, 318, 40, 0.9);
  motes(g, w, 400, 46);
  // The figures' boxes run past the lower edge, and the clouds drawn over them from about 424 down
  // hide the legs.
  cloudBank(g, w, 424, h, 42, RED_CLOUDS);
  dusk(g, w, 360, 480, h);
  g.fillStyle = GOLD;
  g.fillRect(0, h - 2, w, 2);
};

/** Where the host's counter begins, on which the prices stand. */
const COUNTER = 206;

export const tavern: Draw = (g, w, h) => {
  g.fillStyle = fade(g, h, ['#2b1a10', '#4a2c16', '#1a100a']);
  g.fillRect(0, 0, w, h);
  // Confines the view outside to the round window. Without the matching restore, all that follows
  // would be cut to the same circle.
  g.save();
  disc(g, 330, 130, 112);
  g.clip();
  g.fillStyle = fade(g, 240, ['#16304a', '#3f7480', '#9cc0a8']);
  g.fillRect(200, 0, 260, 250);
  shine(g, 385, 70, 70, '#fff6cf');
  hills(g, w, 260, 130, '#12282c', 'tavern');
  g.restore();
  // The dark frame, 12 wide about 116, covers 110 to 122. The gold lines come after it, since they
  // lie on its two edges.
  for (const [r, colour, width] of [
    [116, '#1c100a', 12],
    [110, GOLD, 2],
    [123, GOLD_DARK, 2],
  ] as const) {
    disc(g, 330, 130, r);
    g.strokeStyle = colour;
    g.lineWidth = width;
    g.stroke();
  }
  for (const x of [186, 462]) {
    // The shading starts at the pillar's own left edge, so both pillars look equally round.
    g.fillStyle = fade(g, 20, ['#4f0d0c', '#a82c1e', '#4f0d0c'], 'x', x - 4);
    g.fillRect(x - 4, 0, 20, h);
  }
  hang(g, '贤', 262, 8, 50);
  hang(g, '酒', 398, 8, 50);
  stand(g, 3011, 330, 0, 0.56);
  for (const [x, y, size] of [
    [6, 100, 112],
    [84, 122, 90],
  ])
    inBox(g, hundred(wine('bronze')), x, y, size, size);
  // Must follow the host: his box is about 426 tall and begins at the top, so the counter from 206
  // down hides his lower half.
  g.fillStyle = fade(g, 150, ['#8a5528', '#3a2212', '#170b09'], 'y', COUNTER);
  g.fillRect(0, COUNTER, w, h);
  line(g, GOLD, 2, [0, COUNTER], [w, COUNTER]);
  dusk(g, w, COUNTER - 6, COUNTER + 34, h);
};

export const altar: Draw = (g, w, h) => {
  heavens(g, w, h, 380, NIGHT, '#bcd8ff');
  wheel(g, w / 2, 380, 290, clear(GOLD, 0.35));
  motes(g, w, 600, 90, '#dfeaff');
  hills(g, w, 680, 230, '#0c1428', 'altar');
  cloudBank(g, w, 620, h, 50, NIGHT_CLOUDS);
  // From the lowest and widest step to the top one, so that each covers the back of the step
  // beneath it.
  for (const [y, r] of [
    [690, 290],
    [664, 240],
    [640, 190],
  ]) {
    // The dark ellipse 24 lower comes first and the lit one over it, which leaves a rim showing in
    // front as the step's thickness.
    for (const depth of [24, 0]) {
      g.beginPath();
      g.ellipse(w / 2, y + depth, r, r * 0.2, 0, 0, TURN);
      g.fillStyle = depth ? '#141426' : glow(g, w / 2, y, r, ['#c9a868', '#5c5468', '#33334c']);
      g.fill();
      g.strokeStyle = depth ? GOLD_DARK : GOLD;
      g.lineWidth = 2;
      g.stroke();
    }
  }
  dusk(g, w, 700, 800, h, '#0b0c1a');
};

/**
 * Indexed by the camp's number, from 1, so the first entry is a filler; MOTTOS is built the same
 * way.
 */
const LEADERS = [0, 1001, 2001, 3002, 4001];
const MOTTOS = ['', '魏武挥鞭', '汉室中兴', '虎踞江东', '群雄逐鹿'];

export const campBanner =
  (number: number): Draw =>
  (g, w, h) => {
    const { name, tone } = camp(number);
    const outline = () => polygon(g, [12, 12], [w - 12, 12], [w - 12, h - 40], [w / 2, h - 4], [12, h - 40]);
    g.save();
    outline();
    g.clip();
    heavens(g, w, h, 140, tone);
    stand(g, LEADERS[number], w / 2 + 12, 8, 0.62);
    dusk(g, w, 220, 300, h, tone.dark);
    g.restore();
    // Traced again because the painting in between began paths of its own, and restore brings back
    // the clip but not the path.
    outline();
    g.strokeStyle = goldRim(g, h);
    g.lineWidth = 5;
    g.stroke();
    g.fillStyle = fade(g, 14, [GOLD_LIGHT, GOLD, GOLD_DARK], 'y', 4);
    g.fillRect(6, 5, w - 12, 12);
    // The knobs at the bar's ends are filled with the bar's gradient, and the round badge below is
    // stroked with the banner's gold rim; both are still set on the pen.
    for (const x of [9, w - 9]) {
      disc(g, x, 11, 9);
      g.fill();
    }
    disc(g, 52, 58, 31);
    g.fillStyle = tone.dark;
    g.fill();
    g.lineWidth = 3;
    g.stroke();
    gilded(g, name, 52, 58, 44);
    gilded(g, MOTTOS[number], w / 2, h - 68, 44);
  };

/** The left leaf; the right one is its mirror image. */
export const gateLeaf: Draw = (g, w, h) => {
  // Centred on the right edge, where this leaf meets its mirror image, so the light runs on across
  // the gap.
  g.fillStyle = glow(g, w, h / 2, 820, ['#c2412f', '#8f211a', '#4f0d0c', '#240606']);
  g.fillRect(0, 0, w, h);
  for (let x = 0; x < w; x += 64) line(g, '#00000038', 2, [x, 0], [x, h]);
  for (let y = 63; y < h; y += 105) {
    for (let x = 46; x < w - 30; x += 72) {
      // Leaves out the studs around the knocker, whose `x` is also 226. At a height of 1386 the
      // row at 693 keeps its stud at 46, which is 180 away, and drops the one at 118, which is 108
      // away.
      if (Math.hypot(x - 226, y - h / 2) < 135) continue;
      shine(g, x + 3, y + 6, 26, '#000000', 0.8);
      disc(g, x, y, 15);
      g.fillStyle = glow(g, x - 5, y - 5, 22, ['#fff6cf', GOLD, GOLD_DARK]);
      g.fill();
    }
  }
  for (const y of [h / 2 - 395, h / 2 + 340]) {
    g.fillStyle = fade(g, 54, [GOLD, GOLD_DARK], 'y', y);
    g.fillRect(0, y, w, 54);
    fret(g, 4, y + 12, w - 8, 30, '#40220a');
  }
  g.fillStyle = fade(g, 12, [GOLD_DARK, GOLD_LIGHT, '#240606'], 'x', w - 12);
  g.fillRect(w - 12, 0, 12, h);
  const [x, y] = [226, h / 2 - 20];
  shine(g, x, y + 10, 110, '#000000');
  // Set once for the petals and the disc in their middle, so the shading runs through them as one
  // piece.
  g.fillStyle = glow(g, x, y, 74, [GOLD_LIGHT, GOLD_LIGHT, GOLD, GOLD_DARK]);
  for (let petal = 0; petal < 12; petal++) {
    disc(g, x + Math.cos((petal / 12) * TURN) * 54, y + Math.sin((petal / 12) * TURN) * 54, 17);
    g.fill();
  }
  disc(g, x, y, 54);
  g.fill();
  wheel(g, x, y, 50, GOLD_DARK);
  // Three ever thinner strokes on one circle make the ring look round: dark edge, gold body,
  // bright ridge.
  for (const [colour, width] of [
    ['#40220a', 17],
    [GOLD, 12],
    [GOLD_LIGHT, 3],
  ] as const) {
    disc(g, x, y + 56, 50);
    g.strokeStyle = colour;
    g.lineWidth = width;
    g.stroke();
  }
  // Last, because it covers the top of the ring and so seems to hold it.
  disc(g, x, y + 2, 18);
  g.fillStyle = glow(g, x - 5, y - 4, 26, ['#fff6cf', GOLD, '#40220a']);
  g.fill();
};

export const resultHall =
  (lanternWord: string, heading: string): Draw =>
  (g, w, h) => {
    heavens(g, w, h, 300, { light: '#b8502a', base: '#5e1812', dark: '#2a0c0b' });
    wheel(g, w / 2, 660, 400, clear(GOLD, 0.2));
    cloudBank(g, w, 1000, h, 56, RED_CLOUDS);
    dusk(g, w, 930, 1100, h);
    // The dim panel reaches from 372 to 962. The dust comes after it and so floats in front.
    notched(g, 18, 372, w - 36, 590, 20);
    g.fillStyle = '#12080799';
    g.fill();
    g.strokeStyle = clear(GOLD, 0.7);
    g.lineWidth = 2;
    g.stroke();
    motes(g, w, h, 120);
    sunburst(g, w / 2, 272, 260, GOLD_LIGHT, 0.5);
    for (const x of [62, w - 62]) hang(g, lanternWord, x, 190, 92);
    gilded(g, heading, w / 2, 272, 96);
  };

/** A round sign with its word below. */
export const sign =
  (emblem: Draw, word: string): Draw =>
  (g, w, h) => {
    // Measured from the top whatever the height, while the word is measured from the foot. At a
    // height of 98 the word is centred at 82 and lies over the disc's lower rim, so it must come
    // last.
    disc(g, w / 2, 42, 39);
    g.fillStyle = glow(g, w / 2, 30, 54, [TONES.red.light, TONES.red.base, TONES.red.dark]);
    g.fill();
    g.strokeStyle = goldRim(g, 82);
    g.lineWidth = 3;
    g.stroke();
    inBox(g, emblem, w / 2 - 29, 10, 58, 58);
    write(g, word, w / 2, h - 16, 25, { font: 'Song', edge: '#1a0a06', edgeWidth: 6, within: w - 4 });
  };
