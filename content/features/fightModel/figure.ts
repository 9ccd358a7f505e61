// Soldiers and heroes of the field: one puppet, dressed by a look and moved by a pose.
import type { Pen } from '../../brush/canvas';
import { clear, disc, glow } from '../../brush/shapes';
import type { Effect } from '../../effects';
import type { Look } from '../hero/looks';
import { head, longHair } from './heads';
import { type Horse, horse, SADDLE } from './horse';
import { at, darker, lighter, oval, patch, rod, solid, thread } from './ink';
import { FRAMES, type Pose, poseOf } from './poses';
import { WEAPONS } from './weapons';

export interface Fighter {
  readonly look: Look;
  /**
   * Scales the drawing and the room around it alike, so a larger figure still fits its sheet.
   */
  readonly size: number;
  /** The colour of his blows and of his rage. */
  readonly light: string;
  /**
   * Its presence makes the figure ride: one leg in the saddle, a higher hem, a horse beneath and a
   * taller sheet.
   */
  readonly horse?: Horse;
  readonly cloak?: boolean;
  readonly shield?: boolean;
}

const BOOT = '#3a2a26';
/**
 * Pivot of the lean and top of the legs. Feet stand at y 0 and up is negative.
 */
const HIPS = -10;

/**
 * The sign of `side` sets the legs against each other. Running at beat 0, one foot is raised by 4
 * and the other stays down. Otherwise a lunge spreads them: 6 moves each foot 3.6 outwards, to 6.8
 * from the middle.
 */
function legs(g: Pen, { main }: Look, { running, beat, lunge, jump }: Pose) {
  for (const side of [1, -1]) {
    const swing = running ? Math.sin(beat) * side * 7 : side * Math.abs(lunge) * 0.6;
    const raised = running ? Math.max(0, Math.cos(beat) * side) * 4 : jump * 0.2;
    const [x, y] = [side * 3.2 + swing, -2 - raised];
    rod(g, `M${side * 2.6} ${HIPS}L${x} ${y}`, darker(main, 0.45), 3.8);
    rod(g, `M${x - 0.4} ${y + 0.4}h2.4`, BOOT, 3.2);
  }
}

function trunk(g: Pen, look: Look, sway: number, seated: boolean) {
  const { dress, main, accent, metal, skin, marks } = look;
  g.save();
  // Changes the width alone, so the trunk still meets the head and hips, which are drawn outside
  // this save.
  g.scale(look.face === 'heavy' ? 1.22 : look.face === 'lady' ? 0.9 : 1, 1);
  if (dress === 'robe' || dress === 'gown') {
    const [hem, wide] = [seated ? -7 : -2, dress === 'gown' ? 11 : 9];
    solid(g, `M-5.5 -25H5.500L6 -15L${wide + sway / 2} ${hem}Q0 ${hem + 2.5} ${-wide - 1 + sway} ${hem}L-6 -15Z`, main);
    thread(g, `M${wide - 1 + sway / 2} ${hem - 0.8}Q0 ${hem + 1.4} ${-wide + sway} ${hem - 0.8}`, accent, 1.5);
    thread(g, 'M-3 -24L2 -17L5 -24', lighter(accent), 1.5);
    rod(g, `M-5.5 -15H5.500M2 -15L${2.5 + sway / 2} -8`, accent, 1.6);
  } else {
    // The skirt goes first, so that the chest covers its upper edge.
    solid(g, 'M-6 -15H6L8.4 -6.500Q0 -4.5 -8.4 -6.500Z', main);
    thread(g, 'M-7.4 -7.400Q0 -5.6 7.4 -7.4', metal, 1.2);
    solid(g, 'M-6.5 -25H6.500Q8 -19 6 -13H-6Q-8 -19 -6.5 -25Z', dress === 'bare' ? skin : main);
    if (dress === 'bare') rod(g, 'M-5 -23L5 -15', main, 1.6);
    else solid(g, oval(2, -18.6, 3.4, 3.1), metal);
    rod(g, 'M-6 -13.400H6', accent, 1.6);
    patch(g, oval(2, -13.4, 1.6), metal);
  }
  if (marks.includes('fur')) rod(g, 'M-7.5 -24Q0 -20.5 7 -24', '#f4efe4', 3.2);
  if (marks.includes('bells')) for (const x of [-5, 5]) solid(g, oval(x, -10.5, 1.6), metal);
  g.restore();
}

/**
 * Called with shoulder 5 before the trunk and -5 after it, which puts one arm behind the body and
 * the other in front.
 */
function arm(g: Pen, look: Look, shoulder: number, [x, y]: readonly [number, number]) {
  const { dress, main, skin, metal, accent } = look;
  if (dress === 'robe' || dress === 'gown') {
    solid(g, `M${shoulder - 2} -23L${x} ${y - 2}L${x - 1} ${y + 6}L${shoulder - 3} -16Z`, main);
    thread(g, `M${x - 0.6} ${y - 1}L${x - 1.4} ${y + 5}`, accent, 1.2);
  } else rod(g, `M${shoulder} -21L${x} ${y}`, dress === 'bare' ? skin : main, 3.6);
  if (dress === 'armour') solid(g, oval(shoulder, -21.5, 3.6, 2.9), metal);
}

/** The trace of light behind a moving weapon, in the weapon's own coordinates. */
function trail(g: Pen, { look, light }: Fighter, { force }: Pose) {
  const { style, reach } = WEAPONS[look.weapon];
  // For a bow, force tells how far the string is drawn, not a blow, so it leaves no trace.
  if (!force || style === 'shoot') return;
  g.save();
  g.globalAlpha = force * 0.9;
  if (style === 'cast') {
    disc(g, 0, -reach, 12);
    g.fillStyle = glow(g, 0, -reach, 12, ['#ffffff', clear(light, 0.8), clear(light, 0)]);
    g.fill();
  } else if (style === 'thrust') {
    patch(g, `M0 ${-reach - 5}L6 ${-reach + 17}L0 ${-reach + 6}L-6 ${-reach + 17}Z`, lighter(light, 0.5));
  } else {
    const r = reach + 2;
    // The outer edge follows a circle round the grip, from the weapon's tip back through about 76
    // degrees. `depth` is the thickness at the tip: white, 5 deep, goes over colour, 13 deep,
    // which stays visible as a rim.
    const sweep = (depth: number) =>
      `M0 ${-r}A${r} ${r} 0 0 0 ${-r * 0.97} ${-r * 0.24}Q${-r * 0.68} ${-r * 0.8} 0 ${-r + depth}Z`;
    patch(g, sweep(13), clear(light, 0.75));
    patch(g, sweep(5), '#ffffff');
  }
  g.restore();
}

/**
 * Paints from back to front, since order alone decides what hides what: cloak, long hair and far
 * arm, then legs, then trunk, head, weapon, near arm and shield.
 */
function person(g: Pen, who: Fighter, pose: Pose) {
  const { look } = who;
  const { hand, angle, force, beat, running, fall } = pose;
  const { style, reach, draw } = WEAPONS[look.weapon];
  const sway = Math.sin(beat + 1) * (running ? 2 : 1);
  const breath = Math.sin(beat) * 0.6;
  // Turns about the hips while `what` still counts from the feet: the second shift takes back the
  // first. Legs are drawn outside it, so a lean does not move them.
  const upright = (what: () => void) => at(g, 0, HIPS, pose.lean, () => at(g, 0, -HIPS, 0, what));
  upright(() => {
    // The wind-up has a negative lunge; the floor of 0 keeps it from blowing the cloak forwards.
    const wind = running || pose.aura ? 7 : Math.max(0, pose.lunge);
    const [x, y] = [-14 - wind + sway, -4 - wind + sway];
    if (who.cloak) solid(g, `M-4 -25Q${-12 - wind / 2} -22 ${x} ${y}Q${x + 6} ${y - 1 - sway} 0 -6Z`, look.accent);
    if (look.dress === 'gown') rod(g, `M-4 -20C-18 -32 -12 ${-8 + sway} ${x - 6} ${y - 8}`, look.accent, 1.8);
    if (look.weapon === 'bow') {
      rod(g, 'M-9 -22L-14 -30M-8 -23L-11.5 -32', '#fbf8ef', 1.2);
      rod(g, 'M-5 -13L-10 -23', '#8a4e2a', 4);
    }
    at(g, 1, -33 + breath, 0, () => longHair(g, look, sway));
    arm(g, look, 5, hand);
  });
  if (who.horse) rod(g, `M0 ${HIPS}L3.5 -5L2 -0.500h2`, BOOT, 3.6);
  else legs(g, look, pose);
  upright(() => {
    trunk(g, look, sway, !!who.horse);
    const mood = fall ? 'out' : force > 0.45 || pose.aura > 0.5 ? 'shouting' : 'calm';
    // The head takes back 0.4 of the lean: at 14 degrees it tilts by only 8.4.
    at(g, 1, -33 + breath, -pose.lean * 0.4, () => head(g, look, sway, mood));
    // `upright` has already turned the pen by the lean, so it is subtracted here. A spear at 92
    // with a lean of 14 is turned by 78, and the sum is 92 again. The trace comes first and lies
    // under the weapon.
    at(g, hand[0], hand[1], angle - pose.lean, () => {
      trail(g, who, pose);
      draw(g, look, force);
    });
    solid(g, oval(hand[0], hand[1], 2.1), look.skin);
    const turn = ((angle - pose.lean) * Math.PI) / 180;
    // The free hand hangs at the side unless it has work. On a drawn bow it pulls back with the
    // force: hand x 16 at force 1 gives 3. On a long weapon tilted beyond 40 degrees it grips the
    // shaft 9 units behind the other hand.
    let free: readonly [number, number] = [-7 - (running ? Math.sin(beat) * 3 : 0), -14];
    if (style === 'shoot' && force) free = [hand[0] - 5 - force * 8, hand[1] + 2];
    else if (reach > 30 && angle > 40) free = [hand[0] - Math.sin(turn) * 9, hand[1] + Math.cos(turn) * 9];
    arm(g, look, -5, free);
    solid(g, oval(free[0], free[1], 2.1), look.skin);
    if (!who.shield) return;
    solid(g, oval(-3, -14.5 + breath, 6.4, 7.2), look.metal);
    solid(g, oval(-2.8, -14.5 + breath, 4.4, 5.2), look.main);
    patch(g, oval(-2.4, -14.5 + breath, 1.7), '#f6d77c');
  });
}

function fighter(g: Pen, who: Fighter, pose: Pose) {
  const { fall, jump, lunge, aura, running, beat } = pose;
  const { look, light } = who;
  if (aura) {
    const y = who.horse ? -32 : -27;
    disc(g, 0, y, 32);
    g.fillStyle = glow(g, 0, y, 32, [clear(lighter(light), aura * 0.9), clear(light, aura * 0.55), clear(light, 0)]);
    g.fill();
    thread(g, oval(0, -1, 10 + aura * 12, 3 + aura * 2.5), clear(lighter(light), aura), 1.5);
  }
  const mount = who.horse;
  if (!mount) {
    // At fall 1 he lies on his back, turned by 88 degrees. The 5 units upwards keep that back from
    // sinking into the ground.
    at(g, lunge + fall * 12, -jump - fall * 5, -fall * 88, () => person(g, who, pose));
    return;
  }
  // A horse rears where a man leaps, and sinks down while its rider goes over backwards.
  const pitch = running ? Math.sin(beat) * 4 : -jump * 2.2;
  // The pivot lies 10 behind the middle, where the hind legs stand, so the horse rears on them: a
  // jump of 10 pitches it by -22 degrees. The horse itself is then drawn 10 forwards again.
  at(g, lunge * 0.6 - 10, running ? -jump : fall * 8, pitch, () => {
    at(g, 10, 0, 0, () =>
      horse(g, mount, look.dress === 'armour' && who.cloak ? look.accent : look.main, look.metal, pose),
    );
    // The rider makes up for 0.6 of the pitch: -22 adds 13.2 to his lean, so he tips back far less
    // than the horse.
    const seated = { ...pose, lean: pose.lean * 0.7 - pitch * 0.6 };
    at(g, 8 + fall * 10, -SADDLE - fall * 2, -fall * 84, () => person(g, who, seated));
  });
}

/** The room that the puppet needs around its feet. */
const ROOM = { left: 44, right: 66, above: 80, below: 9 };

export function sheetOf(who: Fighter): Effect {
  const { size } = who;
  const { style, reach } = WEAPONS[who.look.weapon];
  // `ROOM.right` fits a reach of 35. A longer weapon widens the sheet by the difference; one of 20
  // or less narrows it to 51. The spread makes a copy, so the saddle's height added below does not
  // pile up in `ROOM`.
  const room = { ...ROOM, right: ROOM.right - 35 + Math.max(reach, 20) };
  if (who.horse) room.above += SADDLE;
  const [left, right, above, below] = [room.left, room.right, room.above, room.below].map((n) => Math.ceil(n * size));
  return {
    frames: FRAMES.length,
    w: left + right,
    h: above + below,
    right,
    below,
    draw: (phase) => (g) => {
      // `phase` must be a frame's index divided by the 32 frames; 1 would point past the end.
      // Rounding absorbs the error of the division. 7/32 gives the second frame of the run.
      const { action, frame, frames } = FRAMES[Math.round(phase * FRAMES.length)];
      // Shifts before scaling, because `left` and `above` already include the size. From here on
      // the feet are the origin.
      g.translate(left, above);
      g.scale(size, size);
      g.lineCap = 'round';
      g.lineJoin = 'round';
      fighter(g, who, poseOf(style, action, frame, frames));
    },
  };
}
