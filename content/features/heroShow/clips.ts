/*
 * Draws the moving lights of the hero shows, from single rays and flames to the full dawn. Each
 * effect gives its size, its number of frames and a draw function that takes the progress p and
 * returns the painter of that moment. No state passes between frames: random places come from dice
 * seeded afresh each time, so a spark or tongue keeps its own path.
 */
import { dice, type Pen } from '../../brush/canvas';
import { GOLD_LIGHT } from '../../brush/colours';
import { clear, disc, fade, glow, polygon } from '../../brush/shapes';
import type { Effect } from '../../effects';
import { camp } from '../../pictures/goods';
import { gilded, shine, spark, sunburst, TURN, wheel } from '../heroParty/splendour';

/**
 * Rises from 0 to 1 at half way and falls back to 0. Progress outside 0 to 1 is clamped, so it
 * yields 0 rather than a negative size.
 */
const swell = (p: number) => Math.sin(Math.max(0, Math.min(1, p)) * Math.PI);

/** Sparks that fly apart. */
function scatter(g: Pen, x: number, y: number, reach: number, p: number, count: number): void {
  const roll = dice('scatter');
  for (let i = 0; i < count; i++) {
    // The power of 0.6 makes sparks leave fast and slow down. The 1.05 keeps a small size above
    // zero even at p = 1.
    const [angle, far, size] = [roll() * TURN, reach * (0.3 + roll() * 0.7) * p ** 0.6, 4 + roll() * 9];
    spark(g, x + Math.cos(angle) * far, y + Math.sin(angle) * far, size * (1.05 - p));
  }
}

/** A ray that points upwards from the standing point. Eight of them make a circle of rays. */
export const ray = (colour: string): Effect => ({
  frames: 16,
  w: 130,
  h: 240,
  below: 0,
  draw: (p) => (g, w, h) => {
    for (const [at, lean] of [-40, 0, 40].entries()) {
      // The three beams are a third of the cycle apart. Each has faded to nothing when its phase
      // wraps, so the loop shows no jump.
      const life = swell((p + at / 3) % 1);
      g.fillStyle = glow(g, w / 2, h, h, [clear(colour, 0.9 * life), clear(colour, 0.45 * life), clear(colour, 0)]);
      polygon(g, [w / 2, h], [w / 2 + lean - 6 - 14 * life, 0], [w / 2 + lean + 6 + 14 * life, 0]);
      g.fill();
    }
    spark(g, w / 2 + 14 * p, h * 0.55 * (1 - p) + 8, 5 * swell(p));
  },
});

/** Tongues of fire along a line, lower towards its ends. */
export const flames = (w: number, h: number, colours: readonly [string, string], right = w / 2): Effect => ({
  frames: 12,
  w,
  h,
  right,
  below: h - 92,
  // The standing line stays 92 from the top whatever the height, since below takes up the rest.
  draw: (p) => (g) => {
    const roll = dice(`flames${w}`);
    g.globalCompositeOperation = 'lighter';
    for (let i = 0; i < w / 5; i++) {
      const [along, born, sway] = [roll(), roll(), roll() * 24 - 12];
      const life = (p + born) % 1;
      const [x, y] = [20 + along * (w - 40), 84 - life * 26];
      // A tongue in the middle reaches 56, one at the ends 22. The added 1 keeps the height, and
      // with it the length of the gradient, above zero at birth and death.
      const [tall, wide] = [(22 + 34 * swell(along)) * swell(life) + 1, 13 * swell(life)];
      g.beginPath();
      g.moveTo(x - wide, y);
      g.quadraticCurveTo(x - wide - sway / 2, y - tall / 2, x + sway, y - tall);
      g.quadraticCurveTo(x + wide / 2, y - tall / 2, x + wide, y);
      g.fillStyle = fade(
        g,
        tall,
        [clear(colours[1], 0.5), clear(colours[0], 0.55), clear(colours[0], 0)],
        'y',
        y - tall,
      );
      g.fill();
    }
  },
});

export const glitter: Effect = {
  frames: 14,
  w: 440,
  h: 130,
  draw: (p) => (g, w, h) => {
    const roll = dice('glitter');
    for (let i = 0; i < 12; i++)
      spark(g, 24 + roll() * (w - 48), 24 + roll() * (h - 48), 18 * swell((p + roll()) % 1) ** 3);
  },
};

export const reveal: Effect = {
  frames: 9,
  w: 220,
  h: 220,
  draw: (p) => (g, w, h) => {
    shine(g, w / 2, h / 2, w / 2, GOLD_LIGHT, 1 - p);
    // The ring grows from 40 to 102 and so stays inside the half width of 110.
    disc(g, w / 2, h / 2, 40 + 62 * p ** 0.6);
    g.strokeStyle = clear(GOLD_LIGHT, 1 - p);
    g.lineWidth = 8 * (1 - p);
    g.stroke();
    scatter(g, w / 2, h / 2, w * 0.44, p, 14);
  },
};

/** The light behind the gate. At its end all is white gold. */
export const dawn: Effect = {
  frames: 17,
  w: 360,
  h: 640,
  draw: (p) => (g, w, h) => {
    const [x, y] = [w / 2, h / 2];
    g.fillStyle = glow(g, x, y, 300 + 260 * p, ['#fff6cf', '#f5a83a', '#9c2a18', '#240606']);
    g.fillRect(0, 0, w, h);
    sunburst(g, x, y, 520, GOLD_LIGHT, 0.8, p * 0.5);
    wheel(g, x, y, 60 + 150 * p, '#fffaea', -p);
    scatter(g, x, y, 380, p, 60);
    gilded(g, '将', x, y, 70 + 90 * p);
    // The white begins only after p = 0.7 and is painted last, so it washes over the character and
    // all else.
    shine(g, x, y, 900, '#fffaea', Math.max(0, p - 0.7) * 4);
  },
};

/** Light gathers while the token flies in, and bursts into the camp's name. */
export const campBlaze = (number: number): Effect => ({
  frames: 16,
  w: 380,
  h: 380,
  draw: (p) => (g, w, h) => {
    const { name, tone } = camp(number);
    const [x, y] = [w / 2, h / 2];
    // Stays 0 until p = 0.38, then runs to 1 at the end. The wheel shrinks to about 71 by that
    // moment and grows again from 70, so the change of formula is not seen.
    const burst = Math.max(0, (p - 0.38) / 0.62);
    shine(g, x, y, 90 + 100 * p, tone.light, 0.5 + p);
    wheel(g, x, y, burst ? 70 + 100 * burst ** 0.5 : 170 - 260 * p, clear(GOLD_LIGHT, Math.min(1, 0.2 + p * 2)), p * 2);
    if (!burst) return;
    sunburst(g, x, y, w / 2, GOLD_LIGHT, 1, p);
    scatter(g, x, y, 170, burst, 30);
    gilded(g, name, x, y, 80 + 60 * burst ** 0.4, tone.light);
  },
});
