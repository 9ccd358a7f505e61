// An army on the world map: a rider, and behind him four men with their banner.
import type { Pen } from '../../../brush/canvas';
import type { Effect } from '../../../effects';
import { soldier } from '../../fightModel/fighters';
import { type Fighter, sheetOf } from '../../fightModel/figure';
import { at, darker, EDGE, lighter, oval, patch, rod, solid, thread } from '../../fightModel/ink';
import { FRAMES } from '../../fightModel/poses';
import { Arm } from '../../hero/roster';

/**
 * These names match fields of a fighter's look, so that `dressed` can spread a livery over it. A
 * field renamed here alone would leave the soldier's own colour in place.
 */
interface Livery {
  readonly main: string;
  readonly accent: string;
  readonly metal: string;
}

/** By the kind of the march's line: the player's own, an enemy's, a friend's. */
export const LIVERIES: readonly Livery[] = [
  { main: '#2f9a4e', accent: '#f5c03a', metal: '#dfc27a' },
  { main: '#cf3328', accent: '#ff6a3c', metal: '#c9964a' },
  { main: '#2f74d0', accent: '#8fd0ff', metal: '#c4d0de' },
];

/**
 * Length of one cycle. It is the effect's frame count, the modulus of each man's step and the
 * divisor for the sines in `endOn` and `banner`, so these stay in time with each other.
 */
const STEPS = 6;
/**
 * With BELOW left under the ground point, the squad's middle stands at 95, 116 on the canvas.
 */
const [WIDTH, HEIGHT, BELOW] = [190, 160, 44];
const BOOT = '#3a2a26';
/** The places of the rider and his men: how far ahead of the middle, and how far to the right of it. */
const PLACES = [
  [34, 0],
  [-8, -19],
  [-8, 19],
  [-40, -19],
  [-40, 19],
] as const;

/**
 * The livery is spread after the soldier's look and so overrides its colours. The rider differs
 * from the others by his arm, his larger size and his cloak.
 */
function dressed(isRider: boolean, livery: Livery): Fighter {
  const who = soldier(isRider ? Arm.HORSE : 1, true);
  const look = { ...who.look, ...livery, weapon: 'spear' } as const;
  return { ...who, look, light: livery.accent, size: isRider ? 0.9 : 0.74, cloak: isRider };
}

/**
 * Borrows a frame of the battle sheet. The draw function takes a share of the whole sheet, so the
 * frame's index is divided by the number of frames. The shift beforehand puts the sheet's point
 * `right` from its right edge and `below` from its bottom edge on the current origin, where `army`
 * wants the feet.
 */
function fromSide(g: Pen, who: Fighter, fights: boolean, step: number) {
  const { w, h, right = 0, below = 0, draw } = sheetOf(who);
  const index = FRAMES.findIndex(({ action, frame }) => action === (fights ? 'attack' : 'run') && frame === step);
  g.translate(right - w, below - h);
  draw(index / FRAMES.length, who.light)(g, w, h);
}

/**
 * The figures of the battles are only drawn from the side. A squad that comes towards the viewer or goes away is drawn
 * here.
 */
function endOn(g: Pen, { look, horse, size }: Fighter, fights: boolean, step: number, isComing: boolean) {
  // `beat` is 0 at steps 0 and 3, about 0.87 at 1 and 2, and about -0.87 at 4 and 5. Its size
  // lifts the body twice in a cycle, while its sign picks the leg that is raised.
  const { main, accent, metal, skin } = look;
  const beat = Math.sin((step / STEPS) * Math.PI * 2);
  g.scale(size, size);
  g.translate(0, -Math.abs(beat) * 1.6);
  for (const side of [-1, 1]) {
    // At step 1 the foot of side 1 rises from -2 to about -6.3 and the other stays down; at step 4
    // they swap.
    const y = -2 - Math.max(0, beat * side) * 5;
    const x = side * (horse ? 5 : 3.4);
    rod(g, `M${x} -13V${y}`, horse?.coat ?? darker(main, 0.45), 3.8);
    solid(g, oval(x, y + 0.5, 2.5, 1.8), BOOT);
  }
  // Seen from behind, the horse's neck lies beyond its body and is painted first. When it comes
  // closer, the head is painted last instead, over the rider.
  if (horse) {
    if (!isComing) solid(g, oval(0, -30, 5.5, 9), horse.coat);
    solid(g, oval(0, -21, 12, 8), accent);
    solid(g, oval(0, -17, 9.5, 9), horse.coat);
    for (const side of [-1, 1]) rod(g, `M${side * 7} -26L${side * 12.5} -20V-14`, BOOT, 3.4);
  }
  // A mounted man is the same figure as one on foot, lifted by 16 to sit on the horse.
  at(g, 0, horse ? -16 : 0, 0, () => {
    // In a fight the spear swings round -20, from about -55 to 15; on the march it sways by less
    // than 4 to either side.
    at(g, 11, -16, fights ? -20 - beat * 40 : beat * 4, () => {
      rod(g, 'M0 10V-28', '#8a4e2a', 1.5);
      solid(g, 'M0 -39L2.8 -30L0 -27L-2.8 -30Z', '#e6edf4');
      patch(g, oval(0, -25.5, 2.4, 1.8), '#d8362c');
    });
    for (const side of [-1, 1]) rod(g, `M${side * 6} -22L${side * 11} -16`, main, 3.6);
    solid(g, 'M-6.5 -25H6.5L8.4 -7Q0 -4.5 -8.4 -7Z', main);
    rod(g, 'M-6.5 -13.4H6.5', accent, 1.6);
    // The front shows a breastplate, the rider's back his cloak, whose hem shifts with the beat. A
    // man on foot seen from behind has neither.
    if (isComing) solid(g, oval(0, -19, 3.4, 3.1), metal);
    else if (horse) solid(g, `M-6 -25H6L${9 + beat} -8Q0 -5 ${-9 + beat} -8Z`, accent);
    if (!horse) solid(g, oval(-10, -15, 4.6, 7), metal);
    solid(g, oval(0, -31, 11.5, 8.5), darker(main, 0.1));
    if (isComing) solid(g, oval(0, -31.5, 8.6, 8.4), skin);
    if (isComing) for (const x of [-3.6, 3.6]) patch(g, oval(x, -31, 1.3, 1.9), EDGE);
    solid(g, 'M-11.4 -35C-12 -50 12 -50 11.4 -35Q0 -38 -11.4 -35Z', metal);
    thread(g, 'M-6 -41Q-4 -44 0 -44.4', '#ffffffb0', 1.3);
    solid(g, oval(beat, -50, 3.4, 4.2), accent);
  });
  if (horse && isComing) {
    solid(g, 'M-5 -29L-5.5 -35L-1.5 -31H1.5L5.5 -35L5 -29Q7 -22 4 -12Q0 -9 -4 -12Q-7 -22 -5 -29Z', horse.coat);
    patch(g, oval(0, -13.5, 3.4, 2.6), lighter(horse.coat, 0.45));
    patch(g, oval(0, -29, 2.6, 3.2), horse.mane);
    for (const x of [-3.6, 3.6]) patch(g, oval(x, -23, 1.1, 1.5), EDGE);
  } else if (horse) solid(g, `M0 -22Q6 -14 ${beat * 4} -4Q-6 -14 0 -22Z`, horse.mane);
}

/**
 * The near and far parts of the cloth get `wave` with opposite signs, so that it ripples instead
 * of moving as a whole. The inner patch follows the same curve and leaves a border of the accent
 * colour.
 */
function banner(g: Pen, { main, accent }: Livery, step: number) {
  const wave = Math.sin((step / STEPS) * Math.PI * 2) * 3;
  rod(g, 'M0 -14V-84', '#8a4e2a', 2);
  solid(g, `M-1 -82Q-16 ${-86 + wave} -40 ${-76 - wave}L-30 -68L-38 ${-57 - wave}Q-16 ${-60 + wave} -1 -54Z`, accent);
  patch(g, `M-2 -79Q-15 ${-82 + wave} -32 ${-75 - wave}L-25 -68L-31 ${-61 - wave}Q-15 ${-63 + wave} -2 -58Z`, main);
  patch(g, oval(-13, -70 + wave / 3, 4.6), '#fbeab8');
  solid(g, 'M0 -93L3 -86L0 -83L-3 -86Z', '#f5c03a');
}

/** Directions go clockwise from 1, the right; those to the left are shown mirrored. */
export function army(livery: Livery, fights: boolean, direction: number): Effect {
  // The canvas has y pointing down, so growing angles turn clockwise: direction 3 gives a sine of
  // 1 and comes towards the viewer, 7 gives -1 and goes away.
  const angle = ((direction - 1) * Math.PI) / 4;
  const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
  // A cosine of 90 degrees comes out as a tiny number and not as 0, hence the margin.
  const isEndOn = Math.abs(cos) < 0.1;
  // Turns a place by the direction and flattens its height. Marching sideways, two men abreast
  // would share one x, so they are shifted by 0.3 of their distance: for direction 1 the place -8,
  // -19 becomes about -13.7, -10.5.
  const spot = (ahead: number, aside: number) => ({
    x: ahead * cos - aside * sin + (Math.abs(sin) < 0.1 ? aside * 0.3 : 0),
    y: (ahead * sin + aside * cos) * (isEndOn ? 0.7 : 0.55),
  });
  // Sorted by y, so that nearer men cover those behind. The rank is stored first, since the order
  // no longer tells who is the rider.
  const men = PLACES.map(([ahead, aside], rank) => ({ ...spot(ahead, aside), rank })).sort((a, b) => a.y - b.y);
  return {
    frames: STEPS,
    w: WIDTH,
    h: HEIGHT,
    below: BELOW,
    draw: (phase) => (g) => {
      g.translate(WIDTH / 2, HEIGHT - BELOW);
      g.lineCap = 'round';
      g.lineJoin = 'round';
      // The shadows have a loop of their own, or a later one would darken a man already painted.
      // Only the rider seen from the side has the long shadow of a horse.
      for (const { x, y, rank } of men) patch(g, oval(x, y, rank || isEndOn ? 12 : 21, 5), '#00000048');
      for (const { x, y, rank } of men) {
        // Each rank is two steps ahead of the one before, so the squad doesn't move as one. At
        // phase 0.5 rank 4 is at (3 + 8) % 6 = 5. The remainder also brings a phase of 1 back to
        // step 0.
        const step = (Math.round(phase * STEPS) + rank * 2) % STEPS;
        const who = dressed(rank === 0, livery);
        // Painted before its bearer, who then stands in front of the pole.
        if (rank === 1) at(g, x - 6, y, 0, () => banner(g, livery, step));
        at(g, x, y, 0, () => (isEndOn ? endOn(g, who, fights, step, sin > 0) : fromSide(g, who, fights, step)));
      }
    },
  };
}
