// The dragon over the mountains, and its refinery.
import { Path2D } from '@napi-rs/canvas';
import type { Draw, Pen } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, TONES } from '../../brush/colours';
import { cloud, disc, fade, glow, goldRim, line, notched, polygon } from '../../brush/shapes';
import type { Pictures } from '../../features';
import * as mark from '../../pictures/marks';
import * as icon from '../../pictures/pictograms';
import { thingAt } from '../../pictures/thingAt';
import { altar, cauldron, framed, light, night } from './sanctum';

const EDGE = '#5a2c0c';
const MANE = '#e0502c';

/** From the tail (0) to the neck (1). */
const spine = (t: number) => [48 + 372 * t + 34 * Math.sin(t * 25.2), 240 - 40 * t - 64 * Math.sin(t * 12.6 + 1.2)];
/**
 * The radius of the body: 3 at the tail, about 20 shortly before the middle, then slowly down to
 * 18 at the neck.
 */
const girth = (t: number) => 3 + 19 * Math.min(1, t * 2.2) - 4 * t;

/**
 * Fills an outline given as SVG path data and then edges it. It leaves the line width at 2, which
 * the whiskers in `dragonHead` rely on.
 */
function part(g: Pen, outline: string, fill: string | CanvasGradient): void {
  const path = new Path2D(outline);
  g.fillStyle = fill;
  g.fill(path);
  g.strokeStyle = EDGE;
  g.lineWidth = 2;
  g.stroke(path);
}

/**
 * Lets `draw` work in coordinates that follow the body: the origin lies on the spine, x points
 * towards the head and negative y towards the back.
 */
function atSpine(g: Pen, t: number, draw: (r: number) => void): void {
  // A second point slightly further on gives the direction. It also works at the neck, since
  // `spine` goes on beyond 1.
  const [[x, y], [nextX, nextY]] = [spine(t), spine(t + 0.001)];
  g.save();
  g.translate(x, y);
  g.rotate(Math.atan2(nextY - y, nextX - x));
  draw(girth(t));
  g.restore();
}

/**
 * Painted around the neck with the face towards positive x. The mane and horns come first, then
 * the mouth, lower jaw and teeth, so that the snout closes over them.
 */
function dragonHead(g: Pen): void {
  part(g, 'M0-20L-44-34L-26-14L-54-8L-28 4L-48 24L-18 18L-24 42L8 22z', MANE);
  part(g, 'M8-22Q-4-48-34-62Q-16-46-14-40L-34-42Q-10-32-4-18zM22-24Q18-54-4-74Q8-54 7-46L-8-52Q8-38 10-22z', '#fff4d8');
  part(g, 'M14 6L62 4L54 26L14 20z', '#7a1410');
  part(g, 'M-4 12Q24 14 58 24Q58 34 44 32L36 46L30 32L18 42L14 28Q-4 26-4 12z', '#e8b040');
  part(g, 'M56 5l-3 12l-5-12zM42 6l-3 8l-4-8zM50 22l-3-7l-3 6z', '#ffffff');
  const snout = 'M-14-6Q-8-30 20-26Q34-28 38-16L56-16Q62-28 72-18Q78-4 66 5L22 7Q14 20-2 18Q-16 12-14-6z';
  part(g, snout, fade(g, 46, ['#fff0b0', '#e0a030'], 'y', -28));
  part(g, 'M16-14Q26-20 34-10Q24-6 16-14z', '#ffffff');
  part(g, `${icon.oval(27, -12, 2)}${icon.oval(66, -12, 2)}`, MANE);
  part(g, 'M36-16L14-18L4-32Q24-28 36-16z', MANE);
  g.strokeStyle = GOLD_LIGHT;
  g.stroke(new Path2D('M62-18Q70-52 96-44T124-58M64 2Q84 14 76 40T96 70'));
}

/**
 * Paints from back to front. The legs, tail and mane come before the body, which hides their
 * roots; the scales and the head lie on top.
 */
function dragon(g: Pen): void {
  for (const t of [0.25, 0.36, 0.74, 0.86]) {
    atSpine(g, t, () => part(g, 'M-10 8L-16 38L4 50L-2 64L10 55L18 66L18 52L32 52L16 42L0 33L12 8z', '#d89a30'));
  }
  atSpine(g, 0, () => part(g, 'M14 0Q-10-24-36-14L-20-5L-44 2L-20 7L-32 20Q-4 20 14 0z', MANE));
  for (let t = 0.02; t < 1; t += 0.016) {
    atSpine(g, t, (r) => {
      // The tip leans 9 towards the tail and rises 11 above the back. The base sits 3 inside the
      // body, so that no gap shows.
      polygon(g, [7, 3 - r], [-9, -r - 11], [-7, 3 - r]);
      g.fillStyle = MANE;
      g.fill();
    });
  }
  // Each colour runs along the whole body before the next begins, or the dark edge of one disc
  // would cover the light parts of its neighbour. With a radius of 20 the edge is 22, and the
  // third disc spans from -20 to 12, which leaves a pale belly 8 wide.
  for (const [fill, share, lift] of [
    [EDGE, 1.1, 0],
    ['#fff0c8', 1, 0],
    ['#e0a030', 0.8, 0.2],
    ['#f8d060', 0.45, 0.35],
  ] as const) {
    g.fillStyle = fill;
    // The steps are so fine that neighbouring discs lie at most about 1.5 pixels apart and merge
    // into a smooth tube.
    for (let t = 0; t <= 1; t += 0.001) {
      atSpine(g, t, (r) => {
        disc(g, 0, -r * lift, r * share);
        g.fill();
      });
    }
  }
  g.strokeStyle = '#8a4c10a0';
  g.lineWidth = 1.2;
  for (let t = 0.04; t < 1; t += 0.009) {
    atSpine(g, t, (r) => {
      for (const across of [-0.65, -0.2, 0.25]) {
        // Without a new path for each scale, the arcs would be joined by lines and stroked again
        // and again.
        g.beginPath();
        g.arc(0, r * across, r * 0.26, Math.PI / 2, Math.PI * 1.5);
        g.stroke();
      }
    });
  }
  g.save();
  const [x, y] = spine(1);
  g.translate(x + 8, y);
  // The head has its own slight tilt instead of the slope of the spine, and sits 8 ahead of the
  // neck to overlap the body's end.
  g.rotate(0.2);
  dragonHead(g);
  g.restore();
}

/** Short phones cut off this much at the top and at the bottom. */
const VEIN_EDGE = 63;

const vein: Draw = (g, w, h) => {
  night(g, w, h, ['#0a1428', '#1c3c5c', '#4c8c94']);
  // The night has already filled the full height. From here on, y counts from the first row that
  // short phones show.
  g.translate(0, VEIN_EDGE);
  light(g, w / 2, 210, 280, '#ffd873', 0.36);
  altar(g, w / 2, 420, 290, '#7ab8c8');
  dragon(g);
  light(g, 562, 214, 54, '#b8f0ff', 0.9);
  disc(g, 562, 214, 16);
  // The light's centre lies 5 left of and above the pearl's own, which makes the disc look round.
  g.fillStyle = glow(g, 557, 209, 22, ['#ffffff', '#6ac0e8']);
  g.fill();
  for (const [x, y] of [
    [150, 310],
    [330, 300],
    [480, 296],
  ]) {
    cloud(g, x, y, 24, '#e8f4ff90');
  }
};

const refinery: Draw = (g, w, h) => {
  night(g, w, h, ['#1c0e10', '#48201c', '#a8542c']);
  light(g, 420, 170, 190, '#ffb050', 0.6);
  altar(g, 420, 272, 126, '#e09858');
  thingAt(g, cauldron('orange'), 420, 176, 210);
  // The shade fades out completely at 340, where its rectangle ends, so no edge shows on that
  // side.
  g.fillStyle = fade(g, 340, ['#100b0ae8', '#100b0ac0', '#100b0a00'], 'x');
  g.fillRect(0, 116, 340, 160);
  framed(g, w, h);
};

const seat: Draw = (g, w, h) => {
  notched(g, 2, 2, w - 4, h - 4, 10);
  g.fillStyle = glow(g, w / 2, h / 2, w * 0.7, ['#24485c', '#0e1826']);
  g.fill();
  g.strokeStyle = goldRim(g, h);
  g.lineWidth = 2;
  g.stroke();
  g.globalAlpha = 0.16;
  thingAt(g, icon.dragon, w / 2, h / 2, w * 0.8);
  // `order` goes on painting with the same pen after `seat`. Without this its cross would be as
  // faint as the dragon.
  g.globalAlpha = 1;
};

const order: Draw = (g, w, h) => {
  seat(g, w, h);
  line(g, GOLD, 8, [w * 0.28, h / 2], [w * 0.72, h / 2]);
  line(g, GOLD, 8, [w / 2, h * 0.28], [w / 2, h * 0.72]);
};

const refineryButton: Draw = (g, w, h) => {
  mark.badge('', TONES.ink)(g, w, h);
  thingAt(g, cauldron('orange'), w / 2, h / 2 - 2, w * 0.78);
};

const chosen: Draw = (g, w, h) => {
  notched(g, 3, 3, w - 6, h - 6, 8);
  g.fillStyle = '#00000060';
  g.fill();
  g.strokeStyle = GOLD_LIGHT;
  g.lineWidth = 4;
  g.stroke();
  // Half of the tick's 60 by 52, so that it stands in the middle.
  g.translate(w / 2 - 30, h / 2 - 26);
  mark.tick()(g, 60, 52);
};

export default {
  frames: {
    dragonArtery: {
      seat: [104, 104, seat],
      order: [96, 96, order],
      refinery: [84, 84, refineryButton],
      select_pic: [130, 130, chosen],
      entered: [300, 70, mark.title('入驻龙脉')],
    },
  },
  addresses: [
    [/\/dragonArteryBg$/, () => [632, 524 + 2 * VEIN_EDGE, vein]],
    [/\/eliteBg$/, () => [554, 340, refinery]],
  ],
} satisfies Pictures;
