// The expressions: a little general in his moods, and a few things that one hands over.
import {
  all,
  banner,
  cup,
  drum,
  heart,
  ingots,
  line,
  oval,
  type Paint,
  type Pictogram,
  put,
  shape,
  swords,
} from '../../pictures/pictograms';

/**
 * One dark brown draws the lines of all eyes and mouths, which keeps the faces alike.
 */
const DARK = '#3a1c0c';
const stroke = (outline: string, width = 4.5) => line(outline, DARK, width);
const dot = (x: number, y: number) => line(`M${x} ${y - 2}v4`, DARK, 8);
/**
 * put moves a drawing away from the middle of the square, so 50 is taken off to let callers name
 * the spot itself: drop(82, 40) shifts by 32 and -10.
 */
const drop = (x: number, y: number) =>
  put(shape('blue', 'M50 30C66 54 62 68 50 68S34 54 50 30z'), 0, 0.55, x - 50, y - 50);
/**
 * Takes the spot in the same way as drop, but for any pictogram and scale.
 */
const small = (what: Pictogram, x: number, y: number, scale: number) => put(what, 0, scale, x - 50, y - 50);

/**
 * The eyes sit around x 35 and 65 near y 54, and the mouths around x 50 near y 76, so any pair of
 * them fits together on a face.
 */
const EYES = {
  open: all(dot(35, 54), dot(65, 54)),
  glad: stroke('M27 56q8-11 16 0M57 56q8-11 16 0'),
  shut: stroke('M27 53q8 7 16 0M57 53q8 7 16 0'),
  flat: stroke('M27 54h16M57 54h16'),
  cross: all(stroke('M26 44l17 7M74 44l-17 7'), dot(36, 58), dot(64, 58)),
  sad: all(stroke('M27 50l14-6M73 50l-14-6', 3.5), dot(36, 57), dot(64, 57)),
  wide: all(shape('steel', oval(35, 53, 7)), shape('steel', oval(65, 53, 7)), line('M35 53h.1M65 53h.1', DARK, 6)),
  wink: all(dot(35, 54), stroke('M73 49l-13 5l13 5')),
  tight: stroke('M28 48l13 6l-13 6M72 48l-13 6l13 6'),
  dizzy: stroke('M29 48l12 12M41 48l-12 12M59 48l12 12M71 48l-12 12', 4),
  love: all(small(heart, 34, 54, 0.3), small(heart, 66, 54, 0.3)),
};
const MOUTHS = {
  smile: stroke('M36 71q14 13 28 0'),
  laugh: shape('red', 'M35 68h30q-2 16-15 16t-15-16z'),
  frown: stroke('M38 79q12-11 24 0'),
  wail: shape('red', 'M39 83q1-14 11-14t11 14z'),
  round: shape('red', oval(50, 77, 5, 6)),
  flat: stroke('M40 76h20'),
  smirk: stroke('M38 76q16 5 26-7'),
  wavy: stroke('M35 76q5-6 10 0t10 0t10 0', 4),
  teeth: all(shape('steel', 'M37 72h26v8h-26z'), stroke('M46 72v8M54 72v8', 2)),
};
const blush = line('M21 66h8M71 66h8', '#f0604c', 8);
/**
 * Goes in before the eyes, so that they lie over the top of the streams.
 */
const tears = line('M33 60v24M67 60v24', '#58b8f0', 8);
const tongue = shape('pink', 'M46 78h12q0 11-6 11t-6-11z');
/**
 * Covers the place of the mouth, and so it is used without one.
 */
const beard = shape('ink', 'M50 68q-14-4-24 8q14 2 24-4q10 6 24 4q-10-12-24-8zM44 84h12l-6 12z');
const snore = line('M74 10h16l-16 16h16', '#b8e4ff', 5);

/**
 * Builds a head from the back forwards: topknot, skin, hair, headband and then the parts in the
 * order given. A later part covers an earlier one, which is why the tongue follows the mouth.
 */
const face = (paint: Paint, ...parts: Pictogram[]) =>
  all(
    shape('ink', oval(50, 14, 10, 9)),
    shape(paint, oval(50, 57, 40, 37)),
    shape('ink', 'M16 38Q50 4 84 38Q50 26 16 38z'),
    line('M39 21h22', '#dc3522', 6),
    ...parts,
  );
/**
 * The usual golden skin; the red, jade and blue faces call face directly.
 */
const mood = (...parts: Pictogram[]) => face('gold', ...parts);

/**
 * The order is a contract: chat/pictures.ts serves the entry at index n - 1 as expression number
 * n. Inserting one in the middle would change the meaning of every later number, so new ones
 * belong at the end. Eighteen faces come first, which makes the cup number 19. The first entry
 * also serves for numbers beyond the list.
 */
export const EXPRESSIONS: readonly Pictogram[] = [
  mood(EYES.open, MOUTHS.smile),
  mood(EYES.glad, MOUTHS.laugh),
  mood(EYES.flat, MOUTHS.smirk),
  mood(EYES.wink, MOUTHS.smile, tongue),
  mood(blush, EYES.shut, MOUTHS.smile),
  mood(EYES.love, MOUTHS.laugh),
  mood(EYES.wide, MOUTHS.round),
  mood(EYES.flat, MOUTHS.flat, drop(82, 40)),
  mood(EYES.sad, MOUTHS.frown),
  mood(tears, EYES.tight, MOUTHS.wail),
  face('red', EYES.cross, MOUTHS.teeth),
  face('jade', EYES.dizzy, MOUTHS.wavy),
  mood(EYES.shut, MOUTHS.round, snore),
  mood(EYES.glad, MOUTHS.laugh, drop(17, 64), drop(83, 64)),
  face('blue', EYES.wide, MOUTHS.teeth),
  face('red', EYES.flat, beard),
  mood(EYES.cross, MOUTHS.smirk),
  mood(blush, EYES.tight, MOUTHS.laugh),
  cup,
  swords,
  drum,
  banner('胜'),
  ingots,
  heart,
];
