// What stirs in the city and above it: smoke, dust, water, birds, clouds, and what people say.
import { type Draw, dice, type Pen } from '../brush/canvas';
import { CINNABAR, GOLD, GOLD_LIGHT, INK } from '../brush/colours';
import { clear, disc, fade, glow, polygon, write } from '../brush/shapes';
import type { Effect } from '../effects';
import { TOWNSFOLK } from './townsfolk';

const TURN = Math.PI * 2;
/** Rises from 0 to 1 and falls again in the course of a life. */
const swell = (age: number) => Math.sin(age * Math.PI);

/** A clip drawn around its standing point, which lies `below` pixels above the lower edge. */
function around(frames: number, w: number, h: number, below: number, draw: (g: Pen, phase: number) => void): Effect {
  return {
    frames,
    w,
    h,
    below,
    sparse: true,
    // Moves the origin to the standing point, so up is negative y in the clips below: for the
    // forge, 96 by 150 with 16 below, it lies at (48, 134).
    draw: (p) => (g) => {
      g.translate(w / 2, h - below);
      g.lineCap = g.lineJoin = 'round';
      draw(g, p);
    },
  };
}

/** Draws `count` things whose ages are spread evenly. Each gets the same random numbers in every frame. */
function swarm(seed: string, count: number, phase: number, draw: (age: number, roll: () => number) => void): void {
  // At phase 0.35 ten things have the ages 0.35, 0.45 and so on, wrapping past 1 to 0.05, 0.15 and
  // 0.25. Phase 1 gives the same ages as 0, so a clip loops without a jump if things are invisible
  // at both ends of their life. Callers must roll in a fixed order, or the numbers change places
  // between frames.
  for (let i = 0; i < count; i++) draw((phase + i / count) % 1, dice(`${seed}${i * 7919}`));
}

function puff(g: Pen, x: number, y: number, r: number, colour: string, alpha: number): void {
  disc(g, x, y, r);
  g.fillStyle = glow(g, x, y, r, [clear(colour, alpha), clear(colour, alpha * 0.7), clear(colour, 0)]);
  g.fill();
}

function smoke(g: Pen, phase: number, height: number, colour: string): void {
  swarm('smoke', 10, phase, (age, roll) => {
    // The drift grows with the square of the age and the sway with the age, so the column is
    // narrow at its foot. In the forge a puff of age 0.5 is 54 up, 16.5 in radius and at alpha
    // 0.3.
    const x = age * age * 18 + Math.sin(age * 5 + roll() * 3) * 6 * age;
    puff(g, x, -age * height, 7 + age * 19, colour, 0.6 * Math.min(1, age * 8) * (1 - age));
  });
}

function sparks(g: Pen, phase: number, reach: number): void {
  // Doubling the phase runs the sparks twice in a clip; the factor has to be whole for the loop to
  // close. The `age * age` term in the height pulls them back down.
  swarm('spark', 9, (phase * 2) % 1, (age, roll) => {
    disc(g, (roll() - 0.5) * reach * age, -age * reach * (0.7 + roll() * 0.6) + age * age * 14, 1.7 - age);
    g.fillStyle = clear(age < 0.5 ? '#ffe9a0' : '#ff8a30', 1 - age * age);
    g.fill();
  });
}

const forge = around(18, 96, 150, 16, (g, p) => {
  smoke(g, p, 108, '#55504c');
  puff(g, 0, 0, 13 + Math.sin(p * TURN * 3) * 2, '#ff9a3c', 0.6);
  sparks(g, p, 48);
});

const dust = (seed: string) =>
  around(16, 96, 76, 16, (g, p) => {
    swarm(seed, 6, p, (age, roll) => {
      puff(g, (roll() - 0.5) * 50 * age, -age * (14 + roll() * 22), 8 + age * 14, '#e9dfc6', 0.55 * swell(age));
    });
    // The chips fly in the first half: they are highest at p 0.25 and back on the ground at 0.5.
    // Phase 0 is passed because p moves them all together and their ages go unused.
    if (p > 0.5) return;
    swarm(`${seed}chip`, 5, 0, (_, roll) => {
      g.fillStyle = '#5c574e';
      g.fillRect((roll() - 0.5) * 110 * p, -swell(p * 2) * (12 + roll() * 20), 2.5, 2);
    });
  });

const blaze = around(12, 110, 170, 22, (g, p) => {
  g.translate(0, -24);
  smoke(g, p, 98, '#2c2622');
  g.translate(0, 24);
  puff(g, 0, -16, 36, '#ff7a20', 0.45);
  for (const [size, colour] of [
    [1, '#cf3a18'],
    [0.72, '#f58a24'],
    [0.42, '#ffe38a'],
  ] as const) {
    g.fillStyle = colour;
    // Five tongues per colour, the later colours smaller and closer together. At size 1 the middle
    // one is 56 high, give or take 8, and the outermost 30; the shift of i * 2.4 keeps them from
    // flickering in step.
    for (let i = -2; i <= 2; i++) {
      const [x, w] = [i * 11 * (0.5 + size / 2), 10 * size];
      const flicker = Math.sin(p * TURN * 2 + i * 2.4);
      const h = (56 - Math.abs(i) * 13 + flicker * 8) * size;
      g.beginPath();
      g.moveTo(x, 4);
      g.bezierCurveTo(x - w * 2, 0, x - flicker * 5, -h * 0.6, x + Math.cos(p * TURN + i) * 6, -h);
      g.bezierCurveTo(x + w * 0.4, -h * 0.5, x + w * 2, 0, x, 4);
      g.fill();
    }
  }
  sparks(g, p, 84);
});

const banner = around(12, 104, 116, 14, (g, p) => {
  g.save();
  g.scale(1, 0.4);
  puff(g, 0, 0, 30, '#ffd97a', 0.45 + Math.sin(p * TURN) * 0.15);
  g.restore();
  // t runs from 0 at the pole to 1 at the free end. The swing is multiplied by t, so the cloth
  // stays fixed to the pole.
  const wave = (t: number) => Math.sin(t * 5 - p * TURN) * 4 * t;
  const edge = (y: number) => Array.from({ length: 11 }, (_, i) => [i * 4.2, y + wave(i / 10) + i * 0.5] as const);
  // Upper edge outwards, the notch between the two tails, then the lower edge back: without
  // `reverse` the outline would cross itself.
  polygon(g, ...edge(-88), [36, -68 + wave(0.9)], ...edge(-56).reverse());
  g.fillStyle = fade(g, 42, [CINNABAR, p < 0.5 ? '#d24a36' : '#c43f2f', '#8f211a'], 'x');
  g.fill();
  g.strokeStyle = GOLD;
  g.lineWidth = 1.5;
  g.stroke();
  write(g, '征', 18, -70 + wave(0.45), 22);
  g.fillStyle = '#4a321e';
  g.fillRect(-1.5, -92, 3, 92);
  polygon(g, [0, -101], [3, -93], [0, -90], [-3, -93]);
  g.fillStyle = GOLD;
  g.fill();
  swarm('mote', 7, p, (age, roll) => puff(g, (roll() - 0.5) * 56, -age * 46, 3, GOLD_LIGHT, swell(age)));
});

const ripples = around(20, 150, 76, 38, (g, p) => {
  for (const [x, y, reach, late] of [
    [-18, 4, 54, 0],
    [42, -16, 28, 0.4],
  ]) {
    swarm('ring', 2, (p + late) % 1, (age) => {
      g.beginPath();
      g.ellipse(x, y, 3 + age * reach, 1.5 + (age * reach) / 2.2, 0, 0, TURN);
      g.strokeStyle = clear('#f2fbf6', 0.75 * Math.min(1, age * 6) * (1 - age));
      g.lineWidth = 1.8;
      g.stroke();
    });
  }
});

const petals = around(30, 130, 130, 65, (g, p) => {
  swarm('petal', 13, p, (age, roll) => {
    const x = (roll() - 0.65) * 84 + age * 26 + Math.sin(age * 8 + roll() * 6) * 5;
    g.beginPath();
    g.ellipse(
      x,
      roll() * 44 - 58 + age * 70,
      3.6,
      0.8 + Math.abs(Math.sin(age * 9)) * 1.6,
      age * 7 + roll() * 3,
      0,
      TURN,
    );
    // Full from about age 0.13 to 0.87 and gone at both ends, where a petal jumps back to its
    // start.
    g.fillStyle = clear(roll() < 0.5 ? '#f29ab0' : '#ffe0e6', Math.min(1, swell(age) * 2.5));
    g.fill();
  });
});

/** White herons that wheel about one place. */
const birds = around(48, 150, 84, 42, (g, p) => {
  for (const [late, radius, height] of [
    [0, 56, -4],
    [0.14, 44, 8],
    [0.55, 50, -8],
  ]) {
    // One round a clip with eight wing beats, both whole numbers, so the last frame leads into the
    // first. A negative turn needs no wrapping, since sine and cosine repeat.
    const turn = (p - late) * TURN;
    const beat = Math.sin(turn * 8) * 5;
    g.save();
    g.translate(Math.cos(turn) * radius, Math.sin(turn) * radius * 0.36 + height);
    g.rotate(Math.cos(turn) * 0.3);
    g.beginPath();
    for (const side of [-1, 1]) {
      g.moveTo(0, -1);
      g.quadraticCurveTo(side * 6, -6 - beat / 2, side * 13, -1 - beat);
      g.quadraticCurveTo(side * 6, -beat / 2, 0, 3);
    }
    g.strokeStyle = clear(INK, 0.7);
    g.lineWidth = 1.4;
    g.stroke();
    g.fillStyle = '#fbf8ee';
    g.fill();
    g.restore();
  }
});

/**
 * The spread comes first, so a clip listed here wins over one of the townsfolk with the same name.
 */
const CLIPS: Readonly<Record<string, Effect>> = {
  ...TOWNSFOLK,
  forge,
  dust_1: dust('dust'),
  dust_2: dust('grit'),
  blaze,
  banner,
  ripples,
  petals,
  birds,
};

/** The clip at an address such as "…/cityLife/forge". */
export const cityClip = (address: string): Effect | undefined => CLIPS[address.split('/cityLife/')[1] ?? ''];

/** A cloud, dense in the middle and thin at both ends, without hard edges. */
export const cityCloud =
  (seed: string): Draw =>
  (g, w, h) => {
    const roll = dice(seed);
    const wisp = (x: number, y: number, r: number, flat: number, colour: string, alpha: number) => {
      g.save();
      g.translate(x, y);
      g.scale(1, flat);
      // The radius is capped by the distance to the nearer side, so no wisp is cut off there: at x
      // 0.2 w a grey one shrinks from 0.24 w to 0.2 w.
      puff(g, 0, 0, Math.min(r, x, w - x), colour, alpha);
      g.restore();
    };
    for (let i = 0; i < 9; i++) {
      wisp(w * (0.2 + roll() * 0.6), h * (0.56 + roll() * 0.2), w * 0.24, 0.26, '#d5dbd8', 0.3);
    }
    for (let i = 0; i < 34; i++) {
      // `heap` is 1 in the middle of the cloud and 0 at its ends, so the wisps in the middle are
      // larger and can rise higher.
      const along = roll();
      const heap = swell(along);
      const r = w * (0.05 + heap * 0.07 + roll() * 0.03);
      wisp(w * (0.12 + along * 0.76), h * (0.6 - heap * roll() * 0.32), r, 0.66, '#fffdf6', 0.34);
    }
  };

/**
 * The speech bubble of the townsfolk. It is stretched, except for 48 pixels on the left with the tail, 16 at the top
 * and 36 at the bottom.
 */
export const talkBubble: Draw = (g, wide, high) => {
  // Works in units in which the bubble is 80 wide, with the same scale both ways so that the
  // corners stay round: 160 by 200 becomes 80 by 100 at scale 2.
  const [w, h] = [80, (80 * high) / wide];
  g.scale(wide / w, wide / w);
  const [left, top, right, bottom] = [2, 2, w - 2, h - 26];
  g.beginPath();
  g.moveTo(30, bottom);
  g.arcTo(left, bottom, left, top, 10);
  g.arcTo(left, top, right, top, 10);
  g.arcTo(right, top, right, bottom, 10);
  g.arcTo(right, bottom, left, bottom, 10);
  g.lineTo(45, bottom);
  g.quadraticCurveTo(38, h - 14, 28, h - 10);
  g.quadraticCurveTo(32, h - 18, 30, bottom);
  g.fillStyle = '#241c17e6';
  g.fill();
  g.lineJoin = 'round';
  g.strokeStyle = GOLD;
  g.lineWidth = 1.5;
  g.stroke();
};
