// How each kind of animation is drawn. The phase runs from 0 to 1; what loops ends where it begins.
import type { Draw, Pen } from './brush/canvas';
import { CINNABAR, GOLD_LIGHT } from './brush/colours';
import { clear, disc, fade, glow, notched, polygon, write } from './brush/shapes';

export interface Effect {
  readonly frames: number;
  /** Frames a second; 15 when left out. */
  readonly rate?: number;
  readonly w: number;
  readonly h: number;
  /** How far right of the standing point the right edge lies; half the width when left out. */
  readonly right?: number;
  /** How far below the standing point the lower edge lies; half the height when left out. */
  readonly below?: number;
  /** Cuts each frame's empty edges off, for effects that leave much of the frame empty. */
  readonly sparse?: boolean;
  readonly draw: (phase: number, colour: string) => Draw;
}

/**
 * The effect in smaller pictures, which saves memory. Its row in the table `effect` has to scale it up again; soft
 * light still looks good then.
 */
export function coarser(effect: Effect, by: number): Effect {
  const { w, h, right = w / 2, below = h / 2 } = effect;
  return {
    ...effect,
    w: Math.ceil(w / by),
    h: Math.ceil(h / by),
    right: right / by,
    below: below / by,
    draw: (phase, colour) => (g) => {
      g.scale(1 / by, 1 / by);
      effect.draw(phase, colour)(g, w, h);
    },
  };
}

const TURN = Math.PI * 2;
const ease = (p: number) => 1 - (1 - p) ** 3;
/** Rises from 0 to 1 and falls again, once. */
const beat = (p: number) => 0.5 - Math.cos(p * TURN) / 2;

export const pulse: Effect = {
  frames: 12,
  w: 120,
  h: 120,
  draw: (p) => (g, w, h) => {
    const r = w * (0.3 + beat(p) * 0.18);
    disc(g, w / 2, h / 2, r);
    g.fillStyle = glow(g, w / 2, h / 2, r, ['#fff6cf00', '#ffe39a88', '#ffb84a55', '#ffb84a00']);
    g.fill();
  },
};

/** Light that runs around a rim. */
export const gleam: Effect = {
  frames: 14,
  w: 152,
  h: 78,
  draw: (p, colour) => (g, w, h) => {
    const length = (w + h - 40) * 2;
    notched(g, 10, 10, w - 20, h - 20, 9);
    for (const [width, alpha] of [
      [9, 0.25],
      [5, 0.5],
      [2, 1],
    ] as const) {
      g.strokeStyle = clear(colour, alpha);
      g.lineWidth = width;
      g.lineCap = 'round';
      g.setLineDash([length * 0.16, length * 0.34]);
      g.lineDashOffset = -p * length * 0.5;
      g.stroke();
    }
    g.setLineDash([]);
  },
};

function spark(g: Pen, x: number, y: number, size: number): void {
  const thin = size * 0.2;
  polygon(
    g,
    [x, y - size],
    [x + thin, y - thin],
    [x + size, y],
    [x + thin, y + thin],
    [x, y + size],
    [x - thin, y + thin],
    [x - size, y],
    [x - thin, y - thin],
  );
  g.fillStyle = '#fff6cf';
  g.fill();
}

export const sparkle: Effect = {
  frames: 12,
  w: 120,
  h: 120,
  draw: (p) => (g, w, h) => {
    for (let i = 0; i < 6; i++) {
      const size = Math.max(0, Math.sin((p + i / 6) * TURN)) * Math.min(w, h, 200) * (0.09 + (i % 3) * 0.03);
      spark(g, w / 2 + Math.cos(i * 2.4) * w * 0.32, h / 2 + Math.sin(i * 2.4) * h * 0.32, size);
    }
  },
};

/** Rays of light behind something precious. */
export const rays: Effect = {
  frames: 16,
  w: 320,
  h: 320,
  draw: (p) => (g, w, h) => {
    g.translate(w / 2, h / 2);
    g.scale(1, h / w);
    g.rotate((p * Math.PI) / 6);
    for (let i = 0; i < 12; i++) {
      g.rotate(Math.PI / 6);
      polygon(g, [0, 0], [w * 0.48, -w * 0.05], [w * 0.48, w * 0.05]);
      g.fillStyle = glow(g, 0, 0, w * 0.48, ['#fff3c0cc', '#ffd46a55', '#ffd46a00']);
      g.fill();
    }
  },
};

/** One ray that stands on its end. Views turn several of them about a point. */
export const beam: Effect = {
  frames: 12,
  w: 130,
  h: 470,
  below: 0,
  draw: (p) => (g, w, h) => {
    const wide = w * (0.3 + beat(p) * 0.18);
    polygon(g, [w / 2, h], [w / 2 - wide, 0], [w / 2 + wide, 0]);
    g.fillStyle = glow(g, w / 2, h, h, ['#fff3c0aa', '#ffd46a66', '#ffd46a00']);
    g.fill();
  },
};

/** A quarter of a burst of light; the other three are its mirror images. */
export const quarter: Effect = {
  frames: 12,
  w: 300,
  h: 170,
  right: 300,
  below: 170,
  draw: (p) => (g, w, h) => {
    g.scale(1, h / w);
    g.globalAlpha = Math.min(1, p * 5) * (1 - p ** 3);
    const r = w * (0.45 + ease(p) * 0.52);
    disc(g, 0, 0, r);
    g.fillStyle = glow(g, 0, 0, r, ['#fffbe8dd', '#ffdc7c99', '#ff9a2c44', '#ff7a1e00']);
    g.fill();
    for (let i = 0; i < 5; i++) {
      const angle = (0.1 + i * 0.2) * (Math.PI / 2);
      const [c, s] = [Math.cos(angle), Math.sin(angle)];
      const reach = r * (0.82 + (i % 2) * 0.18);
      const wide = reach * 0.05;
      polygon(g, [0, 0], [c * reach - s * wide, s * reach + c * wide], [c * reach + s * wide, s * reach - c * wide]);
      g.fillStyle = glow(g, 0, 0, reach, ['#ffffff', '#ffe9a888', '#ffd46a00']);
      g.fill();
    }
  },
};

export const slash: Effect = {
  frames: 8,
  w: 200,
  h: 200,
  draw: (p) => (g, w, h) => {
    const from = -2.4 + ease(p) * 2.2;
    g.translate(w / 2, h / 2);
    g.scale(1, h / w);
    g.globalAlpha = p < 0.6 ? 1 : 1 - (p - 0.6) / 0.4;
    for (const [r, width, colour] of [
      [0.36, 0.13, '#ffb04a66'],
      [0.37, 0.07, '#ffe9b0cc'],
      [0.38, 0.03, '#ffffff'],
    ] as const) {
      g.beginPath();
      g.arc(0, 0, w * r, from - 0.9, from + 0.8);
      g.strokeStyle = colour;
      g.lineWidth = w * width * (1 - p * 0.5);
      g.lineCap = 'round';
      g.stroke();
    }
  },
};

/** Crossed blades that meet, over places where somebody fights. */
export const blades: Effect = {
  frames: 10,
  w: 110,
  h: 110,
  draw: (p) => (g, w, h) => {
    const apart = beat(p) * 0.35;
    for (const side of [-1, 1]) {
      g.save();
      g.translate(w / 2, h * 0.62);
      g.rotate(side * (0.62 + apart));
      polygon(g, [-4, 26], [-4, -34], [0, -44], [4, -34], [4, 26]);
      g.strokeStyle = '#1a110b';
      g.lineWidth = 3;
      g.stroke();
      g.fillStyle = fade(g, 70, ['#ffffff', '#aab4bd', '#6c2e08'], 'y', -44);
      g.fill();
      g.fillStyle = GOLD_LIGHT;
      g.fillRect(-10, 12, 20, 5);
      g.restore();
    }
    spark(g, w / 2, h * 0.4, Math.max(0, 1 - beat(p) * 3) * 26);
  },
};

export const explosion: Effect = {
  frames: 12,
  w: 240,
  h: 240,
  draw: (p) => (g, w, h) => {
    const r = w * 0.46 * ease(p);
    g.translate(w / 2, h / 2);
    g.scale(1, h / w);
    g.globalAlpha = 1 - p ** 2;
    disc(g, 0, 0, r);
    g.fillStyle = glow(g, 0, 0, r, ['#ffffff', '#ffe27a', '#ff8a2a', '#b3301899', '#5a1a0e00']);
    g.fill();
    for (let i = 0; i < 9; i++) {
      const reach = r * (0.7 + (i % 3) * 0.16);
      const [x, y, size] = [Math.cos(i * 0.7) * reach, Math.sin(i * 0.7) * reach, w * 0.1 * (1 - p)];
      disc(g, x, y, size);
      g.fillStyle = glow(g, x, y, size, i % 2 ? ['#4a3a3099', '#4a3a3000'] : ['#fff3c0', '#ffb04a99', '#ffb04a00']);
      g.fill();
    }
  },
};

/** A brush ring that closes around what is chosen or has been reached. */
export const ring: Effect = {
  frames: 12,
  w: 160,
  h: 160,
  draw: (p, colour) => (g, w, h) => {
    g.lineCap = 'round';
    for (let i = 0; i < 24; i++) {
      g.strokeStyle = clear(colour, (i / 24) * 0.9);
      g.lineWidth = (1 + (i / 24) * 7) * Math.min(1, w / 120);
      g.beginPath();
      g.arc(w / 2, h / 2, w * 0.44, p * TURN + i * 0.2, p * TURN + (i + 1.1) * 0.2);
      g.stroke();
    }
  },
};

/** Points down at what is to be tapped. */
export const pointer: Effect = {
  frames: 12,
  w: 70,
  h: 100,
  below: 0,
  draw: (p) => (g, w, h) => {
    const dip = Math.sin(p * TURN) * 8;
    polygon(
      g,
      [w * 0.5, h - 12 + dip],
      [w * 0.12, h * 0.5 + dip],
      [w * 0.36, h * 0.5 + dip],
      [w * 0.36, 14 + dip],
      [w * 0.64, 14 + dip],
      [w * 0.64, h * 0.5 + dip],
      [w * 0.88, h * 0.5 + dip],
    );
    g.lineJoin = 'round';
    g.strokeStyle = '#3c0c08';
    g.lineWidth = 5;
    g.stroke();
    g.fillStyle = fade(g, h, [GOLD_LIGHT, '#ff9a3c', CINNABAR]);
    g.fill();
  },
};

export const fire: Effect = {
  frames: 10,
  w: 90,
  h: 110,
  below: 6,
  draw: (p) => (g, w, h) => {
    for (const [size, colour] of [
      [1, '#d8401ecc'],
      [0.7, '#ff9a2ccc'],
      [0.4, '#fff0a0'],
    ] as const) {
      const sway = Math.sin((p + size) * TURN) * 8 * size;
      g.beginPath();
      g.moveTo(w / 2, h - 4);
      g.bezierCurveTo(
        w / 2 - w * 0.5 * size,
        h - 4,
        w / 2 - w * 0.36 * size,
        h - h * 0.5 * size,
        w / 2 + sway,
        h - h * 0.94 * size,
      );
      g.bezierCurveTo(w / 2 + w * 0.3 * size, h - h * 0.5 * size, w / 2 + w * 0.5 * size, h - 4, w / 2, h - 4);
      g.fillStyle = colour;
      g.fill();
    }
  },
};

/** Blossoms on the wind. */
export const petals: Effect = {
  frames: 16,
  w: 300,
  h: 420,
  draw: (p) => (g, w, h) => {
    for (let i = 0; i < 14; i++) {
      const fall = (p + i / 14) % 1;
      g.save();
      g.globalAlpha = Math.sin(fall * Math.PI);
      g.translate(((i * 0.37) % 1) * w * 0.8 + w * 0.1 + Math.sin(fall * TURN + i) * 14, fall * h);
      g.rotate(i + fall * TURN);
      g.beginPath();
      g.ellipse(0, 0, 9, 5 - (i % 3), 0, 0, TURN);
      g.fillStyle = i % 3 ? '#f6a9b8' : '#ffe1e6';
      g.fill();
      g.restore();
    }
  },
};

/** A word that drops onto the screen like a seal. */
export const stamp = (text: string): Effect => ({
  frames: 14,
  w: 360,
  h: 130,
  draw: (p) => (g, w, h) => {
    const size = (p < 0.25 ? 1.28 - p * 1.12 : 1) * (w / 360);
    g.globalAlpha = Math.min(1, p * 6) * (p > 0.85 ? (1 - p) / 0.15 : 1);
    g.translate(w / 2, h / 2);
    g.scale(size, size);
    write(g, text, 0, 0, 84, {
      fill: fade(g, 84, ['#fff6cf', '#ffd05a', '#d07a1c'], 'y', -42),
      edge: '#5a120a',
      edgeWidth: 12,
      within: 270,
    });
  },
});

export const dots: Effect = {
  frames: 12,
  w: 60,
  h: 60,
  draw: (p) => (g, w, h) => {
    disc(g, w / 2, h / 2, w * 0.46);
    g.fillStyle = glow(g, w / 2, h / 2, w * 0.46, [
      '#ffffff',
      clear('#ffe08a', 0.6 + Math.sin(p * TURN) * 0.3),
      '#ff9a2c00',
    ]);
    g.fill();
  },
};
