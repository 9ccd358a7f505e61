/*
 * Draws what lies over the battlefield: the markings of the places, the units' shadow and bars,
 * the speed and skip buttons, and the flakes that drift by. Related pictures come from one maker
 * each and differ only in its arguments. The markings take positions and perspective from
 * FightConst, so a change there moves them too. The names in the clip pattern have to match the
 * keys of the flakes, because the matched word is looked up there.
 */
import { FightConst } from '#fight/data/FightConst';
import { type Draw, dice, type Made, type Pen } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, INK, TONES, type Tone } from '../../brush/colours';
import { disc, fade, glow, goldRim, lacquer, line, polygon, rounded } from '../../brush/shapes';
import type { Effect } from '../../effects';
import type { Pictures } from '../../features';

/** Where on the field the pictures of the markings begin. */
const MARKINGS_Y = 400;

/**
 * The three places of a row, in the field's perspective. They are white, so that the client can tint them for each
 * side.
 */
const places = (from: number): Made => [
  320,
  520,
  (g) => {
    for (const place of FightConst.Attack_Pos.slice(from, from + 3)) {
      const scale = FightConst.getPosScale(place.y);
      // Turns an offset on the ground, measured from the place, into a point of the picture.
      const at = (across: number, down: number) => {
        const y = place.y + down * scale;
        // Dividing by the place's scale undoes the perspective of its row, and multiplying by the
        // scale at y applies that of the point, so the sides converge towards x 320. If the scales
        // were 0.8 and 0.9, a place at 160 with no offset would give 320 - 200 * 0.9 = 140. The
        // picture begins at MARKINGS_Y, which is therefore taken off.
        return [320 + ((place.x - 320) / scale + across) * FightConst.getPosScale(y), y - MARKINGS_Y] as const;
      };
      // Offsets before scaling; the marking is 120 wide and 144 deep, and not quite centred on its
      // place.
      const [left, right, far, near] = [-54, 66, -70, 74];
      polygon(g, at(left, far), at(right, far), at(right, near), at(left, near));
      g.fillStyle = '#ffffff1c';
      g.fill();
      for (const x of [left, right]) {
        for (const y of [far, near]) {
          // Draws a corner bracket. The sign points away from the place, so taking 20 of it off
          // leads inwards: from -54 to -34, and from 66 to 46.
          line(g, '#ffffff99', 2.5, at(x - Math.sign(x) * 20, y), at(x, y), at(x, y - Math.sign(y) * 20));
        }
      }
    }
  },
];

const bar = (h: number, ...colours: string[]): Made => [
  80,
  h,
  (g, w) => {
    g.fillStyle = fade(g, h, colours);
    g.fillRect(0, 0, w, h);
  },
];

const groove: Draw = (g, w, h) => {
  // The line of 1.2 reaches 0.6 beyond its path, so these insets keep it within the picture.
  rounded(g, 1, 0.75, w - 2, h - 1.5, 4);
  g.fillStyle = '#1c1410e8';
  g.fill();
  g.strokeStyle = GOLD;
  g.lineWidth = 1.2;
  g.stroke();
};

const shadow: Draw = (g, w, h) => {
  // Squeezes a round glow into an oval: at 40 by 14 the scale is 0.35, and the disc of radius 20
  // becomes 14 high.
  g.scale(1, h / w);
  disc(g, w / 2, w / 2, w / 2);
  g.fillStyle = glow(g, w / 2, w / 2, w / 2, ['#1c140c80', '#1c140c55', '#1c140c00']);
  g.fill();
};

/** A round knob with arrowheads, over a plate for its word. */
const control = (tone: Tone, arrows: number, stop = false): Made => [
  92,
  92,
  (g, w) => {
    disc(g, w / 2, 38, 36);
    g.fillStyle = INK;
    g.fill();
    disc(g, w / 2, 38, 33);
    g.fillStyle = fade(g, 70, [tone.light, tone.base, tone.dark]);
    g.fill();
    g.strokeStyle = goldRim(g, 76);
    g.lineWidth = 3.5;
    g.stroke();
    // Centres the arrows along with the stop bar. For two arrows and a bar it is 46 - (26 + 8) / 2
    // = 29, and the bar then ends at 65.
    const left = w / 2 - (arrows * 13 + (stop ? 8 : 2)) / 2;
    g.fillStyle = fade(g, 28, [GOLD_LIGHT, GOLD], 'y', 22);
    g.strokeStyle = tone.dark;
    g.lineWidth = 1.5;
    // Goes from right to left, so that each tip lies over the tail of the next arrow.
    for (let i = arrows - 1; i >= 0; i--) {
      polygon(g, [left + i * 13, 22], [left + i * 13 + 19, 35], [left + i * 13, 48]);
      g.fill();
      g.stroke();
    }
    if (stop) g.fillRect(left + arrows * 13 + 5, 23, 5, 24);
    // The shift is not undone, so the plate has to remain the last thing drawn.
    g.translate(4, 62);
    lacquer(g, w - 8, 30, TONES.ink, 6);
  },
];

type Flake = (g: Pen) => void;

const leaf =
  (colour: string, size: number): Flake =>
  (g) => {
    g.beginPath();
    g.ellipse(0, 0, size, size * 0.55, 0, 0, Math.PI * 2);
    g.fillStyle = colour;
    g.fill();
  };

/** Each flake fades in and out, so that the loop has no seam. */
const drift = (name: string, flake: Flake): Effect => ({
  frames: 24,
  w: 150,
  h: 130,
  draw: (phase) => (g) => {
    // Made anew for each frame, so a flake gets the same starting point in all of them; rolls that
    // depended on the phase would make it jump.
    const roll = dice(name);
    for (let i = 0; i < 6; i++) {
      // The six flakes are a sixth of the loop apart. At phase 0.5 the fifth has 0.5 + 4 / 6,
      // which wraps to about 0.17.
      const age = (phase + i / 6) % 1;
      g.save();
      // Full from a sixth to five sixths of a flake's life, and zero at the moment it leaps back
      // to its start.
      g.globalAlpha = Math.min(1, Math.sin(age * Math.PI) * 2);
      g.translate(12 + roll() * 80 + age * 44 + Math.sin(age * 7 + i) * 5, 8 + roll() * 50 + age * 62);
      g.rotate(age * 5 + i);
      flake(g);
      g.restore();
    }
  },
});

const FLAKES: Record<string, Flake> = {
  petals: leaf('#ffd0dc', 4),
  leaves: leaf('#e2602c', 5),
  snow: leaf('#ffffff', 3),
};

export default {
  frames: {
    fightField: {
      places_front: places(0),
      places_back: places(3),
      unit_shadow: [40, 14, shadow],
      unit_groove: [88, 18, groove],
      unit_own: bar(7, '#b6f58a', '#4cc03c', '#2c8a2c'),
      unit_enemy: bar(7, '#ffa488', '#ec402c', '#a81c14'),
      unit_loss: bar(7, '#fffbe8', '#ffe2a0'),
      unit_spare: bar(7, '#e8f6ff', '#8cc4ec'),
      unit_rage: bar(4, '#f0c860', '#c08420'),
      unit_fullRage: bar(4, '#ffffff', '#ffe23c'),
      speed_1: control(TONES.jade, 1),
      speed_2: control(TONES.jade, 2),
      speed_3: control(TONES.jade, 3),
      skip: control(TONES.red, 2, true),
    },
  },
  clips: [[/effect\/fightField\/(petals|leaves|snow)$/, ([, name]) => drift(name, FLAKES[name])]],
} satisfies Pictures;
