// What the places of cultivation are painted with: a night over mountains, a round altar, rings of light, a cauldron.
import { dice, type Pen } from '../../brush/canvas';
import { GOLD, GOLD_DARK, GOLD_LIGHT } from '../../brush/colours';
import { clear, cloud, disc, fade, glow, hills, line } from '../../brush/shapes';
import * as icon from '../../pictures/pictograms';

const TURN = Math.PI * 2;

/**
 * Both stops have the same colour and the outer one is fully clear, so the light ends without a
 * visible rim.
 */
export function light(g: Pen, x: number, y: number, r: number, colour: string, alpha: number): void {
  disc(g, x, y, r);
  g.fillStyle = glow(g, x, y, r, [clear(colour, alpha), clear(colour, 0)]);
  g.fill();
}

/** `sky` runs from the top to the horizon. */
export function night(g: Pen, w: number, h: number, sky: readonly [string, string, string]): void {
  // The dice are given the joined sky colours, and the hills below take names made from them too,
  // so a change of colour can also change stars and ridges.
  const roll = dice(sky.join());
  g.fillStyle = fade(g, h * 0.8, sky);
  g.fillRect(0, 0, w, h);
  for (let i = 0; i < 130; i++) {
    // The fourth power keeps most stars small: a roll of 0.5 gives a radius of about 0.49, while
    // the largest come near 1.8. The rolls are used in the order x, y, radius, brightness, so one
    // more roll would rearrange the stars after it.
    disc(g, roll() * w, roll() * h * 0.6, 0.4 + roll() ** 4 * 1.4);
    g.fillStyle = clear(GOLD_LIGHT, 0.2 + roll() * 0.6);
    g.fill();
  }
  // The far hills take the middle sky colour and the near ones the top colour. The clouds are
  // painted between them, so that the near hills can cover them.
  hills(g, w, h * 0.8, h * 0.32, sky[1], `far ${sky[0]}`, 6);
  for (const share of [0.1, 0.88]) cloud(g, w * share, h * (0.58 + share / 20), 26, '#ffffff30');
  hills(g, w, h * 0.9, h * 0.22, sky[0], `near ${sky[0]}`, 5);
  // The ground starts as a clear form of the top sky colour, so that the darkening begins without
  // an edge at 0.7 of the height.
  g.fillStyle = fade(g, h * 0.3, [clear(sky[0], 0), sky[0], '#100b0a'], 'y', h * 0.7);
  g.fillRect(0, h * 0.7, w, h * 0.3);
}

export function framed(g: Pen, w: number, h: number): void {
  g.strokeStyle = GOLD_DARK;
  g.lineWidth = 3;
  g.strokeRect(1.5, 1.5, w - 3, h - 3);
}

/** Three round steps of stone; `y` is the middle of the highest. */
export function altar(g: Pen, x: number, y: number, reach: number, colour: string): void {
  // From the lowest and widest step up, so that each higher one covers the middle of the one
  // below. With a reach of 290 the radii are 290, 237.8 and 185.6.
  for (const step of [2, 1, 0]) {
    const r = reach * (1 - 0.18 * (2 - step));
    // The dark ellipse 14 lower comes first and shows below the lit one as the thickness of the
    // stone.
    for (const drop of [14, 0]) {
      g.beginPath();
      g.ellipse(x, y + step * 18 + drop, r, r / 6, 0, 0, TURN);
      g.fillStyle = drop ? '#1c1a22' : glow(g, x, y, r, [colour, '#4a4652', '#34303c']);
      g.fill();
      g.strokeStyle = drop ? GOLD_DARK : GOLD;
      g.lineWidth = 2;
      g.stroke();
    }
  }
}

/** A wheel of the eight trigrams. */
export function trigrams(g: Pen, x: number, y: number, r: number, colour: string): void {
  light(g, x, y, r * 1.35, colour, 0.45);
  g.save();
  g.translate(x, y);
  g.strokeStyle = clear(colour, 0.7);
  g.lineWidth = 2;
  for (const share of [1, 0.96, 0.68]) {
    disc(g, 0, 0, r * share);
    g.stroke();
  }
  const [half, ink] = [r * 0.14, clear(colour, 0.75)];
  for (let sign = 0; sign < 8; sign++) {
    // The turns add up: eight of them make a full circle, and each sign is painted upright in its
    // own turned coordinates.
    g.rotate(TURN / 8);
    for (let bar = 0; bar < 3; bar++) {
      const at = r * (0.75 + bar * 0.07);
      // Each bit of `sign` decides one bar, from the inside out: 1 breaks it and 0 leaves it
      // whole. Sign 5, binary 101, has its first and third bars broken.
      const gap = (sign >> bar) & 1 ? half / 4 : 0;
      for (const side of [-1, 1]) line(g, ink, r / 32, [side * gap, at], [side * half, at]);
    }
  }
  g.restore();
}

/** Draws a pictogram around a point. */
export const cauldron = (flame: icon.Paint): icon.Pictogram =>
  icon.all(
    icon.shape(flame, 'M32 44Q22 26 36 14Q36 24 43 25Q40 10 54 2Q51 16 61 22Q65 18 64 12Q80 28 68 44z'),
    icon.shape('paper', 'M43 44Q38 32 50 22Q51 31 57 34Q60 39 57 44z'),
    icon.shape(
      'bronze',
      'M24 72l-5 24h8l11-20zM76 72l5 24h-8l-11-20zM45 78l2 18h6l2-18zM14 28h11v18h-11zM75 28h11v18h-11z',
    ),
    icon.shape('bronze', 'M17 48Q12 84 50 84T83 48z'),
    icon.shape('gold', icon.box(12, 42, 76, 8)),
    icon.line('M24 66v-8h9v5h-4M76 66v-8h-9v5h4M30 73q20 9 40 0', '#f5c03a', 2),
    icon.shape('jade', icon.oval(50, 63, 7)),
  );
