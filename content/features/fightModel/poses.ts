// What a figure does in each frame of its sheet. The model table and the pictures both follow from here.
import type { FigureAction } from '#fight/model/ModelFrameConfigVo';

/** In the order of the sheet. */
export const ACTIONS: readonly (readonly [action: FigureAction, frames: number, delay: number])[] = [
  ['stand', 6, 150],
  ['run', 6, 70],
  ['attack', 6, 70],
  ['skill', 8, 70],
  ['die', 6, 70],
];

export type Style = 'thrust' | 'swing' | 'shoot' | 'cast';

export interface Pose {
  /** The place of the hand that holds the weapon, counted from the feet. */
  readonly hand: readonly [x: number, y: number];
  /** The weapon's angle: degrees from upright, forwards. */
  readonly angle: number;
  readonly lunge: number;
  /** Degrees by which the body leans forwards. */
  readonly lean: number;
  readonly jump: number;
  /** How hard the blow is in this frame, 0 to 1; for a bow, how far it is drawn. */
  readonly force: number;
  /** How far a repeated movement is, in radians. Cloth and legs follow it. */
  readonly beat: number;
  readonly running: boolean;
  readonly aura: number;
  /** How far the figure has fallen, 0 to 1. */
  readonly fall: number;
}

type Key = readonly [x: number, y: number, angle: number, lunge: number, lean: number, force: number];

const REST: Record<Style, Key> = {
  thrust: [12, -15, 10, 0, 0, 0],
  swing: [12, -15, 18, 0, 0, 0],
  shoot: [13, -16, 14, 0, 0, 0],
  cast: [12, -16, 16, 0, 0, 0],
};

const CHARGE: Record<Style, number> = { thrust: 66, swing: 42, shoot: 34, cast: 34 };

/** The five moments of a blow: wind up, hold, strike, follow through, recover. */
const BLOWS: Record<Style, readonly Key[]> = {
  thrust: [
    [6, -16, 58, -1, -4, 0],
    [-1, -16, 84, -3, -10, 0],
    [15, -17, 92, 6, 12, 1],
    [16, -17, 92, 7, 14, 0.5],
    [11, -16, 62, 3, 5, 0],
  ],
  swing: [
    [13, -23, -8, -1, -5, 0],
    [12, -29, -32, -2, -11, 0],
    [15, -20, 78, 5, 11, 1],
    [13, -14, 100, 6, 14, 0.5],
    [12, -15, 58, 2, 5, 0],
  ],
  shoot: [
    [14, -20, 0, 0, -2, 0.3],
    [16, -22, -10, -1, -6, 0.8],
    [16, -22, -12, -1, -8, 1],
    [17, -22, -8, 1, 3, 0],
    [15, -19, 4, 0, 1, 0],
  ],
  cast: [
    [12, -21, -4, -1, -4, 0],
    [13, -28, -10, -2, -8, 0.4],
    [17, -23, 52, 3, 9, 1],
    [17, -20, 68, 4, 10, 0.6],
    [14, -17, 36, 1, 3, 0],
  ],
};

/** A skill is the same blow with a leap, over more frames: which moment, how high the leap, how bright the light. */
const SKILL = [
  [0, 0, 0.35],
  [1, 4, 0.7],
  [1, 9, 1],
  [1, 10, 1],
  [2, 3, 0.9],
  [3, 0, 0.6],
  [4, 0, 0.3],
] as const;

const FALL = [0.08, 0.25, 0.6, 1, 0.93, 1];

function posed([x, y, angle, lunge, lean, force]: Key, beat: number, rest: Partial<Pose> = {}): Pose {
  return { hand: [x, y], angle, lunge, lean, force, beat, jump: 0, running: false, aura: 0, fall: 0, ...rest };
}

export function poseOf(style: Style, action: FigureAction, frame: number, frames: number): Pose {
  const beat = (frame / frames) * Math.PI * 2;
  const rest = REST[style];
  const [x, y, angle] = rest;
  switch (action) {
    case 'stand':
      return posed([x, y + Math.sin(beat) * 0.7, angle + Math.cos(beat) * 2, 0, 0, 0], beat);
    case 'run':
      return posed([x + Math.sin(beat) * 1.5, y - 1, CHARGE[style], 0, 9, 0], beat, {
        running: true,
        jump: Math.abs(Math.cos(beat)) * 2.4,
      });
    case 'attack':
      return posed(BLOWS[style][frame] ?? rest, beat);
    case 'skill': {
      const [key, jump, aura] = SKILL[frame] ?? [-1, 0, 0];
      return posed(BLOWS[style][key] ?? rest, beat, { jump, aura });
    }
    case 'die': {
      const fall = FALL[frame];
      return posed([x - fall * 3, y - 5 + fall * 6, angle + 20 - fall * 32, 0, 0, 0], 0, { fall });
    }
  }
}

export const FRAMES = ACTIONS.flatMap(([action, frames]) =>
  Array.from({ length: frames }, (_, frame) => ({ action, frame, frames })),
);
