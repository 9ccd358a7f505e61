// A person put together and posed.

import { ColorType } from '#core/color/ColorType';
import type { Pen } from '../../../brush/canvas';
import type { Face, Look, Weapon } from '../looks';
import {
  above,
  below,
  cloak,
  collar,
  fist,
  forearm,
  girthOf,
  mantle,
  neck,
  pauldron,
  pennants,
  upperArm,
} from './body';
import { face } from './face';
import { hairBehind, headdress } from './headdresses';
import { type Curve, lighter, moved, type Point, paint, paired, ribbon } from './ink';
import { WEAPONS } from './weapons';

export interface Person {
  /**
   * Picks the pose and the tilt of the head, so the same person looks the same in every picture.
   * It should be a whole number from 0 up, as it becomes an index.
   */
  readonly id: number;
  readonly look: Look;
  readonly quality: number;
}

type Arm = readonly [elbow: Point, hand: Point];

interface Pose {
  /**
   * Left and right are those of the picture, with the left arm at negative x.
   */
  readonly left: Arm;
  readonly right: Arm;
  readonly holds: 'left' | 'right';
  /** The weapon's angle, in degrees from upright. */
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

/**
 * `satisfies` checks the poses but keeps their names known to the compiler. Code below compares
 * poses with `===`, so they have to be passed on as these very objects, not as copies.
 */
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
 * The order counts, as the id selects by position. Reordering a list changes how existing people
 * stand.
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
  // A wide sleeve can't hang from an arm that points down.
  const poses = POSES_WITH[look.weapon].filter((pose) => pose !== lowered || look.dress !== 'robe');
  // The remainder is taken after filtering. With a sword, id 7 gives 9 % 3 = 0, raised; in a robe
  // two poses remain and 9 % 2 = 1 gives leaning. An empty list would yield undefined and so fall
  // back to planted.
  return poses[(id + (look.weapon === 'sword' ? 2 : 0)) % poses.length] ?? planted;
}

/**
 * The second curve starts where the first ends, at (120, 250), so the two ribbons read as one.
 */
const STOLE: readonly Curve[] = [
  [0, 30, 130, -10, 200, 120, 120, 250],
  [120, 250, 70, 350, 230, 400, 170, 540],
];

/** The floating silk of dancers and immortals. */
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

const HEAD_WIDTHS: Record<Face, number> = { lady: 1, young: 1, lean: 0.97, square: 1.04, heavy: 1.1 };

/** What hangs and flies behind the body. */
function backdrop(g: Pen, { look, quality }: Person): void {
  const isGreatest = quality >= ColorType.GOLDEN;
  if (look.dress === 'gown' || (isGreatest && look.dress === 'robe')) stole(g, look);
  if (isGreatest && look.dress === 'armour') pennants(g, look);
  // Armour earns a cloak above green and a robe from orange on; gown and bare chest get none.
  const cloaked =
    look.dress === 'armour' ? quality > ColorType.GREEN : look.dress === 'robe' && quality >= ColorType.ORANGE;
  // The cloak narrows for slight people, to 0.82 for a lady, but isn't stretched for broad ones.
  if (cloaked) moved(g, [0, 0], () => cloak(g, look), 0, Math.min(1, girthOf(look) + 0.1), 1);
}

/** The side of the picture on which the weapon rises, -1 or 1; 0 where it stays before the body. */
export function weaponSide(who: Person): number {
  // The same choice as in `drawPerson`, so the side fits the picture.
  const pose = poseOf(who);
  if (pose === across) return 1;
  return pose === planted || pose === raised || pose === offering ? -1 : 0;
}

/** A `bust` leaves out what lies below the breast or beside it, which a head's picture would cut off anyway. */
export function drawPerson(g: Pen, who: Person, extent: 'bust' | 'whole'): void {
  const { look, quality } = who;
  const whole = extent === 'whole';
  const girth = girthOf(look);
  const pose = poseOf(who);
  const ornate = quality >= ColorType.ORANGE;
  // Other faces vary by id: -2, 0 or 2 degrees.
  const tilt = look.face === 'lady' ? 5 : look.eyes === 'fierce' ? -5 : (who.id % 3) * 2 - 2;
  // The shift keeps x = 3 in place at any girth, since 3 - 3 * girth + 3 * girth is 3.
  const built = (draw: () => void) => moved(g, [3 - 3 * girth, 0], draw, 0, girth, 1);
  const tilted = (draw: () => void) => moved(g, [0, 9], draw, tilt, HEAD_WIDTHS[look.face], 1);
  // This pulls in only a lady's arms, to 0.86; for the other builds the factor is 1.
  const slim = ([x, y]: Point): Point => [x * Math.min(1, girth + 0.14), y];
  const arms = [pose.left, pose.right].map(([elbow, hand], at) => {
    const side = at ? 1 : -1;
    // Shoulders spread from the same x = 3, so they stay on the trunk that `built` scales: a
    // lady's lie near -49 and 55.
    return { side, shoulder: [3 + side * 72 * girth, 116] as Point, elbow: slim(elbow), hand: slim(hand) };
  });
  g.lineJoin = 'round';
  g.lineCap = 'round';

  if (whole) backdrop(g, who);
  tilted(() => hairBehind(g, look));
  if (whole) built(() => below(g, look));
  // Upper arms go under the clothes, which hide the shoulder joints. Forearms follow later because
  // they may cross the body.
  for (const { shoulder, elbow } of arms) upperArm(g, look, shoulder, elbow);
  neck(g, look);
  built(() => above(g, look));
  for (const { side, shoulder, elbow, hand } of arms) {
    if (whole) forearm(g, look, elbow, hand);
    if (look.dress === 'armour' || (look.dress === 'bare' && side > 0)) {
      moved(g, [shoulder[0], 106], () => pauldron(g, look, ornate), 0, side * Math.min(1.05, girth + 0.04));
    }
  }
  if (ornate && look.dress === 'robe') built(() => mantle(g, look));
  built(() => collar(g, look));
  tilted(() => {
    face(g, look);
    headdress(g, look);
  });
  // Last, so that weapon and fingers lie over everything else.
  if (whole) hands(g, look, pose, arms[0].hand, arms[1].hand);
}

function hands(g: Pen, look: Look, pose: Pose, left: Point, right: Point): void {
  const held = pose.holds === 'left' ? left : right;
  // The outer call places and turns, and the inner one slides the weapon along its own shaft. A
  // slide of 44 thus moves the grip 44 further up.
  moved(g, held, () => moved(g, [0, pose.slide ?? 0], () => WEAPONS[look.weapon](g, look)), pose.turn);
  const size = Math.min(1.15, girthOf(look) + 0.06);
  // The thumb stays on top when the blade points down.
  const grip = Math.abs(pose.turn) > 90 ? pose.turn + 180 : pose.turn;
  // In these poses the right fist also follows the shaft. Otherwise it rests at 24 degrees.
  const bothHold = pose === across || pose === leaning;
  moved(g, right, () => fist(g, look), bothHold ? grip : 24, size);
  moved(g, left, () => fist(g, look), grip, -size);
}
