// Frame animations. A clip is asked for by an address without ending: a description and a sheet.
import type { Draw, Picture } from './brush/canvas';
import { CINNABAR, GOLD_LIGHT, quality } from './brush/colours';
import { clear, disc, fade, glow, notched, polygon, write } from './brush/shapes';
import { textOf, wordsOf } from './pictures/naming';
import { type Action, PUZZLE_FIGURE, soldier, trooper } from './pictures/soldiers';
import { arrange } from './sheets';

/** Frames lie on a canvas whose point (190, 190) is where the clip stands. */
const STAND = 190;

interface Clip {
  readonly frames: number;
  readonly w: number;
  readonly h: number;
  /** How far below the standing point the lower edge lies; half the height when left out. */
  readonly below?: number;
  readonly draw: (phase: number) => Draw;
}

const ease = (p: number) => 1 - (1 - p) ** 3;

const pulse: Clip = {
  frames: 12,
  w: 120,
  h: 120,
  draw: (p) => (g, w, h) => {
    const beat = 0.5 - Math.cos(p * Math.PI * 2) / 2;
    disc(g, w / 2, h / 2, w * (0.3 + beat * 0.18));
    g.fillStyle = glow(g, w / 2, h / 2, w * (0.3 + beat * 0.18), ['#fff6cf00', '#ffe39a88', '#ffb84a55', '#ffb84a00']);
    g.fill();
  },
};

/** Light that runs around a rim. */
const gleam = (w: number, h: number, colour: string): Clip => ({
  frames: 14,
  w,
  h,
  draw: (p) => (g, w, h) => {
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
});

const sparkle: Clip = {
  frames: 12,
  w: 120,
  h: 120,
  draw: (p) => (g, w, h) => {
    for (let i = 0; i < 6; i++) {
      const size = Math.max(0, Math.sin((p + i / 6) * Math.PI * 2)) * w * (0.09 + (i % 3) * 0.03);
      const x = w / 2 + Math.cos(i * 2.4) * w * 0.32;
      const y = h / 2 + Math.sin(i * 2.4) * h * 0.32;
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
  },
};

const rays: Clip = {
  frames: 16,
  w: 320,
  h: 320,
  draw: (p) => (g, w, h) => {
    g.translate(w / 2, h / 2);
    g.rotate((p * Math.PI) / 6);
    for (let i = 0; i < 12; i++) {
      g.rotate(Math.PI / 6);
      polygon(g, [0, 0], [w * 0.48, -w * 0.05], [w * 0.48, w * 0.05]);
      g.fillStyle = glow(g, 0, 0, w * 0.48, ['#fff3c0cc', '#ffd46a55', '#ffd46a00']);
      g.fill();
    }
  },
};

const slash: Clip = {
  frames: 8,
  w: 200,
  h: 200,
  draw: (p) => (g, w, h) => {
    const from = -2.4 + ease(p) * 2.2;
    g.translate(w / 2, h / 2);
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

const explosion: Clip = {
  frames: 12,
  w: 240,
  h: 240,
  draw: (p) => (g, w, h) => {
    const r = w * 0.46 * ease(p);
    g.globalAlpha = 1 - p ** 2;
    disc(g, w / 2, h / 2, r);
    g.fillStyle = glow(g, w / 2, h / 2, r, ['#ffffff', '#ffe27a', '#ff8a2a', '#b3301899', '#5a1a0e00']);
    g.fill();
    for (let i = 0; i < 9; i++) {
      const reach = r * (0.7 + (i % 3) * 0.16);
      disc(g, w / 2 + Math.cos(i * 0.7) * reach, h / 2 + Math.sin(i * 0.7) * reach, w * 0.07 * (1 - p));
      g.fillStyle = i % 2 ? '#4a3a30aa' : '#ffb04acc';
      g.fill();
    }
  },
};

/** A brush ring that closes: what is chosen, what has been reached. */
const ring: Clip = {
  frames: 12,
  w: 160,
  h: 160,
  draw: (p) => (g, w, h) => {
    g.lineCap = 'round';
    for (let i = 0; i < 24; i++) {
      g.strokeStyle = clear(GOLD_LIGHT, (i / 24) * 0.9);
      g.lineWidth = 1 + (i / 24) * 7;
      g.beginPath();
      g.arc(w / 2, h / 2, w * 0.4, p * Math.PI * 2 + i * 0.2, p * Math.PI * 2 + (i + 1.1) * 0.2);
      g.stroke();
    }
  },
};

/** Points down at what is to be tapped. */
const pointer: Clip = {
  frames: 12,
  w: 70,
  h: 100,
  below: 0,
  draw: (p) => (g, w, h) => {
    const dip = Math.sin(p * Math.PI * 2) * 8;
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

const fire: Clip = {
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
      const sway = Math.sin((p + size) * Math.PI * 2) * 8 * size;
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

/** A word that drops onto the screen like a seal. */
const stamp = (text: string): Clip => ({
  frames: 14,
  w: 360,
  h: 130,
  draw: (p) => (g, w, h) => {
    const size = p < 0.25 ? 1.7 - p * 2.8 : 1;
    g.globalAlpha = Math.min(1, p * 6) * (p > 0.85 ? (1 - p) / 0.15 : 1);
    g.translate(w / 2, h / 2);
    g.scale(size, size);
    write(g, text, 0, 0, 84, {
      fill: fade(g, 84, ['#fff6cf', '#ffd05a', '#d07a1c'], 'y', -42),
      edge: '#5a120a',
      edgeWidth: 12,
      within: w * 0.56,
    });
  },
});

const dots: Clip = {
  frames: 12,
  w: 60,
  h: 60,
  draw: (p) => (g, w, h) => {
    disc(g, w / 2, h / 2, w * 0.46);
    g.fillStyle = glow(g, w / 2, h / 2, w * 0.46, [
      '#ffffff',
      clear('#ffe08a', 0.6 + Math.sin(p * Math.PI * 2) * 0.3),
      '#ff9a2c00',
    ]);
    g.fill();
  },
};

const KINDS: readonly (readonly [words: readonly string[], clip: Clip])[] = [
  [['gleam', 'button'], gleam(152, 78, GOLD_LIGHT)],
  [['slash', 'cut', 'skill', 'attack', 'fight'], slash],
  [['explosion', 'explode', 'boom', 'burst', 'hit'], explosion],
  [['rays', 'light'], rays],
  [['ring', 'select', 'border', 'circle'], ring],
  [['guide', 'pointer', 'arrow', 'finger'], pointer],
  [['fire', 'smoke', 'flame'], fire],
  [['sparkle', 'star', 'gain', 'coins', 'box'], sparkle],
  [['loading', 'progress'], dots],
];

const ACTIONS: Record<string, Action> = {
  idle: 'idle',
  run: 'run',
  attack: 'attack',
  skill: 'skill',
  hit: 'hit',
  die: 'die',
};

/** "…/run-3" is an action and a direction; anything else goes by its words. */
function clipOf(base: string): Clip {
  const [, owner = '', action = '', direction] = /([^/]*)\/([a-z]+)\d*-(\d)$/.exec(base) ?? [];
  if (direction && ACTIONS[action]) {
    const who = soldier(owner);
    const doing = ACTIONS[action];
    return {
      frames: doing === 'idle' ? 6 : 8,
      w: 120,
      h: 130,
      below: 16,
      draw: (p) => trooper(who, Number(direction), doing, p),
    };
  }
  const walker = /role_(front|side|back)$/.exec(base)?.[1];
  if (walker) return walking({ side: 1, front: 3, back: 7 }[walker as 'side' | 'front' | 'back']);
  const grade = /\/quality_(\d)$/.exec(base)?.[1];
  if (grade) return gleam(106, 106, quality(Number(grade)).light);
  const words = wordsOf(base);
  if (words.includes('success') || words.includes('text')) return stamp(textOf(base.split('/').at(-1) ?? ''));
  if (words.includes('body') || words.includes('model')) {
    const who = soldier(base);
    return { frames: 8, w: 120, h: 130, below: 16, draw: (p) => trooper(who, 1, 'idle', p) };
  }
  // The file's own words say more than its folder's.
  for (const word of words.reverse()) {
    const clip = KINDS.find(([signs]) => signs.includes(word))?.[1];
    if (clip) return clip;
  }
  return pulse;
}

/** The puzzle's figure is placed by its corner, not by its feet. */
const walking = (direction: number): Clip => ({
  frames: 8,
  w: 104,
  h: 112,
  below: Number.NaN,
  draw: (p) => trooper(PUZZLE_FIGURE, direction, 'run', p),
});

export function clipSheet(base: string) {
  const clip = clipOf(base);
  const pictures = Array.from({ length: clip.frames }, (_, i): readonly [string, Picture] => [
    `f${i + 1}`,
    { w: clip.w, h: clip.h, draw: clip.draw(i / clip.frames) },
  ]);
  const sheet = arrange(pictures);
  const below = clip.below ?? clip.h / 2;
  const corner = Number.isNaN(below);
  const [x, y] = corner ? [0, 0] : [STAND - clip.w / 2, STAND + below - clip.h];
  return {
    sheet,
    description: {
      mc: { clip: { frameRate: 15, frames: pictures.map(([res]) => ({ res, x, y })) } },
      res: Object.fromEntries(sheet.places.map((spot) => [spot.name, { x: spot.x, y: spot.y, w: clip.w, h: clip.h }])),
    },
  };
}
