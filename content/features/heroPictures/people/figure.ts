// A person put together and posed.

import { ColorType } from '#core/color/ColorType';
import type { Pen } from '../../../brush/canvas';
import type { Look, Weapon } from '../../heroes/looks';
import { above, arm, below, cloak, collar, fist, girthOf, neck, pauldron } from './body';
import { face } from './face';
import { hairBehind, headdress } from './headdresses';
import { type Curve, lighter, moved, type Point, paint, paired, ribbon } from './ink';
import { WEAPONS } from './weapons';

/**
 * `id` also helps to choose the pose, so a changed id may change how a person stands. `quality`
 * decides the finery: broader ornament of the armour from ORANGE, the floating silk from GOLDEN.
 */
export interface Person {
  readonly id: number;
  readonly look: Look;
  readonly quality: number;
}

/**
 * In the figure's own coordinates, where y grows downwards and negative x lies to the left in the
 * picture; the shoulders are at 116.
 */
type Arm = readonly [elbow: Point, hand: Point];

/**
 * `holds` names the hand at which the weapon is set, so moving that hand moves the weapon with it.
 */
interface Pose {
  readonly left: Arm;
  readonly right: Arm;
  readonly holds: 'left' | 'right';
  /** Of the weapon, in degrees from upright. */
  readonly turn: number;
  /** How far up the weapon the hand takes it. */
  readonly slide?: number;
}

const ON_HIP: Arm = [
  [138, 202],
  [72, 254],
];
const AT_BELT: Arm = [
  [108, 222],
  [36, 246],
];

const POSES = {
  planted: {
    left: [
      [-108, 216],
      [-156, 196],
    ],
    right: ON_HIP,
    holds: 'left',
    turn: -1,
  },
  across: {
    left: [
      [-76, 232],
      [36, 292],
    ],
    right: [
      [140, 222],
      [84, 160],
    ],
    holds: 'right',
    turn: 20,
    slide: 44,
  },
  raised: {
    left: [
      [-98, 222],
      [-146, 236],
    ],
    right: ON_HIP,
    holds: 'left',
    turn: -7,
  },
  lowered: {
    left: [
      [-108, 212],
      [-118, 306],
    ],
    right: ON_HIP,
    holds: 'left',
    turn: -163,
  },
  leaning: {
    left: [
      [-92, 226],
      [-8, 304],
    ],
    right: [
      [100, 222],
      [0, 276],
    ],
    holds: 'left',
    turn: 180,
  },
  atBreast: {
    left: [
      [-112, 232],
      [-52, 222],
    ],
    right: AT_BELT,
    holds: 'left',
    turn: -20,
  },
  offering: {
    left: [
      [-96, 226],
      [-158, 204],
    ],
    right: AT_BELT,
    holds: 'left',
    turn: -4,
  },
} satisfies Record<string, Pose>;

const { planted, across, raised, lowered, leaning, atBreast, offering } = POSES;

/**
 * The order counts, since `poseOf` picks by remainder: adding or moving a pose changes the stance
 * of people who carry that weapon.
 */
const POSES_WITH: Record<Weapon, readonly Pose[]> = {
  spear: [across, planted],
  serpent: [planted],
  glaive: [planted, across],
  halberd: [across, planted],
  trident: [across],
  axe: [planted, across],
  staff: [planted],
  sword: [raised, leaning, lowered],
  sabre: [raised, lowered],
  hammer: [raised],
  bow: [offering],
  crossbow: [raised],
  fan: [atBreast],
  silkFan: [atBreast, offering],
  scroll: [atBreast],
  flute: [atBreast],
  gourd: [offering],
};

function poseOf({ id, look }: Person): Pose {
  const poses = POSES_WITH[look.weapon];
  // The same person thus stands the same way in every picture. With a spear, 2001 leaves 1 and is
  // `planted`; with a sword, 3002 becomes 3004, leaves 1 of three and is `leaning`. An index that
  // finds no pose falls back to `planted`.
  return poses[(id + (look.weapon === 'sword' ? 2 : 0)) % poses.length] ?? planted;
}

/**
 * The second curve starts at 120, 250, where the first ends, so the two make one length of silk.
 */
const STOLE: readonly Curve[] = [
  [0, 30, 130, -10, 200, 120, 120, 250],
  [120, 250, 70, 350, 230, 400, 170, 540],
];

/** The floating silk of dancers and of the greatest. */
function stole(g: Pen, { accent }: Look): void {
  paired(
    g,
    0,
    () => {
      for (const curve of STOLE) paint(g, ribbon(curve, 22), lighter(accent, 0.3), { depth: 4, edge: 1.5 });
    },
    0.94,
  );
}

/** A `bust` leaves out what lies below the breast or beside it, which a head's picture would cut off anyway. */
export function drawPerson(g: Pen, who: Person, extent: 'bust' | 'whole'): void {
  // Painted from back to front, so the order of the calls below is the order of depth. Arms belong
  // to a bust too, which is why the pose is needed for both extents.
  const { look, quality } = who;
  const whole = extent === 'whole';
  const girth = girthOf(look);
  const pose = poseOf(who);
  // Widens or narrows the body about the line x = 3, which stays in place: at a girth of 1.2 the
  // shift is -0.6, and 3 * 1.2 - 0.6 is 3 again.
  const built = (draw: () => void) => moved(g, [3 - 3 * girth, 0], draw, 0, girth, 1);
  const tilted = (draw: () => void) =>
    moved(g, [0, 3], draw, look.face === 'lady' ? 5 : look.eyes === 'fierce' ? -4 : 0);
  // Draws elbows and hands inwards on a slight body but never pushes them out on a broad one. At a
  // girth of 0.8 a hand at -156 comes to about -147.
  const slim = ([x, y]: Point): Point => [x * Math.min(1, girth + 0.14), y];
  g.lineJoin = 'round';
  g.lineCap = 'round';

  if (whole && (look.dress === 'gown' || quality >= ColorType.GOLDEN)) stole(g, look);
  if (whole && (look.dress === 'armour' || look.marks.includes('fur')))
    moved(g, [0, 0], () => cloak(g, look), 0, Math.min(1, girth + 0.1), 1);
  tilted(() => hairBehind(g, look));
  if (whole) built(() => below(g, look));
  neck(g, look);
  built(() => above(g, look));
  for (const [side, [elbow, hand]] of [
    [-1, pose.left],
    [1, pose.right],
  ] as const) {
    // Follows the girth, so the arm stays joined to the body: at 1 the shoulders lie at -69 and
    // 75.
    const shoulder: Point = [3 + side * 72 * girth, 116];
    arm(g, look, shoulder, slim(elbow), slim(hand));
    if (look.dress !== 'armour') continue;
    // The negative scale on the left side mirrors the one drawing of the shoulder piece.
    moved(
      g,
      [shoulder[0], 106],
      () => pauldron(g, look, quality >= ColorType.ORANGE),
      0,
      side * Math.min(1.05, girth + 0.04),
    );
  }
  built(() => collar(g, look));
  tilted(() => {
    face(g, look);
    headdress(g, look);
  });
  if (!whole) return;

  // Narrowed just as the fist is further down, or the weapon would slip out of the hand.
  const held = slim(pose[pose.holds][1]);
  // The slide is applied inside the turn, so it runs along the weapon's own length however it is
  // tilted.
  moved(g, held, () => moved(g, [0, pose.slide ?? 0], () => WEAPONS[look.weapon](g, look)), pose.turn);
  // After the weapon, so that the fingers close over it.
  for (const side of ['right', 'left'] as const) {
    // The holding fist follows the weapon, and in `across` both do; a free hand keeps a fixed 40.
    // Beyond 90 it is turned by another half so that it does not stand on its head: -163 becomes
    // 17.
    const turn = side === pose.holds || pose === across ? pose.turn % 180 : 40;
    const size = Math.min(1.15, girth + 0.1);
    moved(
      g,
      slim(pose[side][1]),
      () => fist(g, look),
      Math.abs(turn) > 90 ? turn + 180 : turn,
      side === 'left' ? -size : size,
    );
  }
}
