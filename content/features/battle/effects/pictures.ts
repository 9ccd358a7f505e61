/*
 * Turns the painters of the battle into clips, each with a number of frames, a size and an offset,
 * and finds them by address. An address that names an element and a shape goes through `skill`,
 * which takes one landing, a flight or a `barrage` of landings; other names are looked up in
 * `SIGNS`. Both ways end in `clip`, which moves the pen so that painters can draw around an origin
 * of their own.
 */
import { dice } from '../../../brush/canvas';
import type { Effect } from '../../../effects';
import type { Pictures } from '../../../features';
import type { Element } from '../../hero/roster';
import { coarsenessOf, ELEMENTS, SHAPES, type Shape } from '../staging';
import { arrowRain, flight, HUES, LANDINGS } from './elements';
import * as signs from './signs';
import { at, during, halo, type Painter, swell } from './strokes';

/** How far a drawing reaches from its origin. */
type Box = readonly [left: number, top: number, right: number, bottom: number];
type Spot = readonly [x: number, y: number];

/**
 * A box has to hold all that its painters draw, as it sets the size of the frame. The clouds of
 * the thunder reach up to -258, hence the -262.
 */
const SQUAD: Box = [-104, -262, 104, 82];
const LOW: Box = [-104, -190, 104, 82];
const FLIGHT: Box = [-170, -110, 130, 110];
const BLOW: Box = [0, -104, 260, 104];

interface Placing {
  /** Where the drawing's origin lies, counted from the clip's standing point. */
  readonly shift?: Spot;
  /**
   * How many units of the drawing go into one pixel. A larger value gives smaller frames; 1 is the
   * default.
   */
  readonly coarseness?: number;
  readonly loops?: boolean;
}

function clip(
  paint: Painter,
  frames: number,
  box: Box,
  { shift = [0, 0], coarseness = 1, loops }: Placing = {},
): Effect {
  // The edges are scaled before the size is taken from them. At a coarseness of 1, `SQUAD` gives
  // 208 by 344, with the origin at 104, 262.
  const [left, top, right, bottom] = box.map((edge) => Math.round(edge / coarseness));
  return {
    frames,
    w: right - left,
    h: bottom - top,
    right: right + Math.round(shift[0] / coarseness),
    below: bottom + Math.round(shift[1] / coarseness),
    sparse: true,
    // The dice are made anew for each frame, so a painter gets the same numbers every time and its
    // arrows keep their places.
    draw: (phase) => (g) => {
      // A clip that plays once is drawn half a frame late, or its first frame would be empty.
      at(g, -left, -top, () => paint(g, loops ? phase : phase + 0.5 / frames, dice('battle')), 0, 1 / coarseness);
    },
  };
}

/** The element lands on each spot, one shortly after the other. */
function barrage(element: Element, spots: readonly Spot[], frames: number, placing: Placing): Effect {
  const [xs, ys] = [spots.map(([x]) => x), spots.map(([, y]) => y)];
  const box: Box = [
    Math.min(...xs) + SQUAD[0],
    Math.min(...ys) + SQUAD[1],
    Math.max(...xs) + SQUAD[2],
    Math.max(...ys) + SQUAD[3],
  ];
  // Each landing takes 11 frames, and the rest is spread over the starts. With three spots in 14
  // frames they begin at 0, 0.11 and 0.21, and the last ends at 1. This needs at least 11 frames
  // and two spots, as the starts are divided by the number of spots less one.
  const lasts = 11 / frames;
  const paint: Painter = (g, p) => {
    if (spots.length > 3) halo(g, 165, HUES[element][2], 0.4 * swell(p), 1.5);
    spots.forEach(([x, y], i) => {
      const from = ((1 - lasts) * i) / (spots.length - 1);
      during(g, p, from, from + lasts, (q) => at(g, x, y, () => LANDINGS[element](g, q, dice(`spot ${i}`))));
    });
  };
  return clip(paint, frames, box, placing);
}

const SIDE = [-170, 0, 180].flatMap((y): Spot[] => [
  [-62, y],
  [62, y],
]);
const ROW: readonly Spot[] = [
  [0, 0],
  [0, 170],
  [0, 350],
];
const COLUMN: readonly Spot[] = [
  [-60, 0],
  [60, 0],
];

function skill(element: Element, shape: Shape): Effect {
  const coarseness = coarsenessOf(shape);
  if (shape === 'hit') return clip(LANDINGS[element], 12, SQUAD);
  if (shape === 'sweep') return clip(flight(element), 11, FLIGHT, { shift: [100, 40] });
  if (shape === 'burst') return clip(flight(element), 11, FLIGHT);
  if (shape === 'rank') return barrage(element, ROW, 14, { coarseness });
  if (shape === 'file') return barrage(element, COLUMN, 13, { shift: [0, 38] });
  // A storm hangs a little differently over the two sides. This is the middle between them.
  const height = Number(shape.slice('storm'.length));
  // Any shape not handled above must be `storm` followed by a number. A height of 25 gives no
  // shift, and 125 moves the clip down by 93.
  return barrage(element, SIDE, 18, { coarseness, shift: [76, (height - 25) * 0.93] });
}

/**
 * The keys also build the pattern for the addresses below, so a new entry can be found without
 * further changes.
 */
const SIGNS: Readonly<Record<string, Effect>> = {
  plain_slash: clip(signs.slash, 9, BLOW),
  plain_thrust: clip(signs.thrust, 9, BLOW),
  plain_arrows: clip(arrowRain(7, 0), 11, [-90, -230, 90, 76]),
  windUp: clip(signs.windUp, 6, [-10, -110, 66, -6]),
  heal: clip(signs.heal, 12, LOW),
  rally: clip(signs.rally, 12, LOW),
  rage: clip(signs.rage, 9, LOW),
  rebound: clip(signs.rebound, 8, [0, -110, 120, 62]),
  transfer: clip(signs.transfer, 10, [-104, -112, 104, 30]),
  entrance: clip(signs.entrance, 10, SQUAD),
  rallied: clip(signs.rallied, 12, [-64, -104, 64, 54], { loops: true }),
  burning: clip(signs.burning, 8, [-56, -70, 44, 68], { loops: true }),
};

export default {
  clips: [
    [
      new RegExp(`effect/skill/(${ELEMENTS.join('|')})_(${SHAPES.join('|')})$`),
      ([, element, shape]) => skill(element as Element, shape as Shape),
    ],
    [new RegExp(`effect/skill/(${Object.keys(SIGNS).join('|')})$`), ([, name]) => SIGNS[name]],
  ],
} satisfies Pictures;
