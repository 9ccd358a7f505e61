// The things that items are, in a square of 100.
import { MONEY } from '../goods';
import { all, around, box, line, oval, type Paint, type Pictogram, put, rod, shape, sign } from '../pictograms';

/**
 * For strokes and lettering on pale or bright grounds, where white would be lost.
 */
const DARK = '#2a160a';
const SHINE = '#ffffffcc';

/** What the resource bar shows for the currency of that number. */
export const currency =
  (n: number): Pictogram =>
  (g) => {
    // Whatever the drawing does to the origin, the opacity or the colours ends with `restore`;
    // otherwise the parts that follow in a `heap` or a `cart` would inherit it.
    g.save();
    // The number is looked up when the picture is painted, not when `currency` is called, so one
    // that `MONEY` lacks fails only then.
    MONEY[n](g, 100, 100);
    g.restore();
  };

/** Three of the same thing. */
export const heap = (what: Pictogram) =>
  all(put(what, 0, 0.62, 0, -18), put(what, 0, 0.6, -21, 14), put(what, 0, 0.6, 21, 14));
/** A thing with a small seal, which tells it from other items of the same shape. */
export const sealed = (what: Pictogram, text: string, paint: Paint = 'red') =>
  all(put(what, 0, 0.92, 5, 2), shape(paint, oval(20, 22, 16)), sign(text, 20, 22, 25));
/** One piece of several that make the thing. */
export const fragment = (what: Pictogram) =>
  all(shape('paper', 'M10 14l30-8l12 8l30-6l10 30l-8 14l6 30l-30 10l-14-8l-34 6l4-34l-9-16z'), put(what, 0, 0.7));

/**
 * The load comes first so that the side of the cart hides its lower part: the left one reaches
 * down to 62, and the side begins at 46. The wheel goes over both.
 */
export const cart = (load: Pictogram) =>
  all(
    put(load, 0, 0.56, -20, -16),
    put(load, 0, 0.56, 14, -20),
    rod('wood', 'M70 56l26-12', 5),
    shape('wood', 'M6 46h76l-5 22h-66z'),
    shape('wood', oval(42, 72, 19)),
    line('M42 55v34M25 72h34M30 60l24 24M54 60l-24 24', DARK, 2.5),
    shape('gold', oval(42, 72, 4)),
  );
/**
 * Painted from back to front: mast and sail, then the load, then the hull, which covers the load's
 * lower end.
 */
export const boat = (load: Pictogram) =>
  all(
    rod('wood', 'M72 4v56', 3),
    shape('paper', 'M62 8h22q12 20 8 42h-30q6-22 0-42z'),
    line('M65 22h24M66 36h26', '#a06430', 2),
    put(load, 0, 0.62, -16, -12),
    shape('wood', 'M2 50q16 10 30 10h40q14 0 26-10Q92 82 74 84h-48Q8 82 2 50z'),
    line('M12 68q38 6 76 0', DARK, 2),
  );
/**
 * The contents reach down to 63 and 60, below the rim at 48, so the basket has to be painted after
 * them to hold them.
 */
export const basket = (load: Pictogram) =>
  all(
    put(load, 0, 0.58, -15, -16),
    put(load, 0, 0.58, 15, -19),
    shape('orange', 'M14 48h72l-10 42h-52z'),
    line('M18 62h64M22 76h56M34 50l4 40M50 50v40M66 50l-4 40', '#7a3c10', 2.5),
    rod('wood', 'M12 48h76', 6),
  );
export const granary = all(
  shape('paper', 'M18 42h64l-4 46q-28 8-56 0z'),
  shape('gold', 'M50 4L96 44Q50 56 4 44z'),
  line('M50 8L30 46M50 8v42M50 8l20 38', '#b0700f', 2),
  shape('red', 'M50 55l17 17l-17 17l-17-17z'),
  sign('米', 50, 72, 22),
);
/**
 * At 0.46 and moved down by 11, the content takes up 38 to 84, between the cord at 30 and the
 * bottom at 92.
 */
export const pouch = (content: Pictogram, paint: Paint = 'red') =>
  all(
    shape(paint, 'M28 8l12 6l10-8l10 8l12-6l-7 22C102 58 92 92 50 92S-2 58 35 30z'),
    rod('gold', 'M33 30h34', 5),
    put(content, 0, 0.46, 0, 11),
  );
/**
 * The four overlap, being 54 wide but at most 15 apart, and each later one lies on the one before.
 * The factor 0.8 makes them descend along the cord, from (28, 32) to (72, 68).
 */
export const strung = (what: Pictogram) =>
  all(rod('red', 'M8 10Q30 50 92 84', 3), ...[-22, -7, 8, 22].map((at) => put(what, 0, 0.54, at, at * 0.8)));
/**
 * `lock` is shrunk to 0.42 and centred at (50, 48), across the seam of the lid at 46. A
 * replacement should therefore fill the square of 100, as any pictogram does, and not be drawn
 * small.
 */
export const coffer = (paint: Paint, lock: Pictogram = shape('gold', box(30, 24, 40, 52))) =>
  all(
    shape(paint, box(10, 44, 80, 42)),
    shape(paint, 'M8 46Q8 14 30 14h40Q92 14 92 46z'),
    rod('gold', 'M26 17v67M74 17v67M9 46h82', 4),
    put(lock, 0, 0.42, 0, -2),
  );

/**
 * The inner ring is black at a third of its strength, so it shows as a darker shade of whatever
 * paint is given.
 */
export const coin = (text: string, paint: Paint = 'gold') =>
  all(shape(paint, oval(50, 50, 41)), line(oval(50, 50, 33), '#00000055', 3), sign(text, 50, 50, 46, DARK));
/** A tablet of command, with its tassel. */
export const order = (text: string, paint: Paint = 'red') =>
  all(
    rod('red', 'M52 12Q86 4 86 44', 3),
    shape('red', 'M86 42l8 30h-16z'),
    shape('gold', 'M44 3l28 17l-4 72h-48l-4-72z'),
    shape(paint, 'M44 16l18 11l-3 56h-30l-3-56z'),
    sign(text, 44, 50, 33),
  );
/**
 * Paper, strokes and character are joined before they are turned, so the writing leans with the
 * paper.
 */
export const charm = (text: string) =>
  put(
    all(
      shape('gold', 'M28 4h44v90l-22-8l-22 8z'),
      line('M36 14h28M40 21l10 6l10-6M38 72q6-8 12 0t12 0', '#b5241a', 3),
      sign(text, 50, 47, 36, '#b5241a'),
    ),
    12,
  );
/**
 * The arcs bite 10 into both short sides, to 14 and 86, and the printed frame from 22 to 78 stays
 * clear of them.
 */
export const ticket = (text: string, paint: Paint = 'red') =>
  put(
    all(
      shape(paint, 'M4 24h92v16a10 10 0 0 0 0 20v16h-92v-16a10 10 0 0 0 0-20z'),
      line(box(22, 31, 56, 38), '#fff2b0', 2),
      sign(text, 50, 50, 32),
    ),
    -14,
  );
export const playingCard = (text: string, paint: Paint = 'paper') =>
  all(shape(paint, box(22, 10, 56, 80)), line(box(28, 16, 44, 68), '#b5241a', 2), sign(text, 50, 50, 44, '#b5241a'));
export const placard = (text: string) =>
  all(
    rod('red', 'M26 28L50 6l24 22', 3),
    shape('wood', box(8, 26, 84, 56)),
    shape('ink', box(17, 35, 66, 38)),
    sign(text, 50, 54, 30),
  );
/**
 * The slats are 15 wide and 15 apart, so they touch without a gap. Every second one sits 3 lower,
 * which keeps them distinct, and the cords come last to lie across them all.
 */
export const slips = all(
  ...[12, 27, 42, 57, 72].map((x, i) => shape('orange', box(x, 12 + (i % 2) * 3, 15, 72))),
  line('M10 26h80M10 72h80', '#961410', 3),
  line('M20 36v26M35 36v20M50 36v26M65 36v14M80 36v24', DARK, 3),
);
/**
 * The sticks turn about (50, 50), which is inside the cup, so they fan out above it while the cup
 * hides their lower ends.
 */
export const lots = all(
  ...[-22, 0, 22].map((lean) => put(all(shape('paper', box(45, 4, 10, 60)), shape('red', box(45, 4, 10, 12))), lean)),
  shape('wood', 'M28 44h44v44q-22 8-44 0z'),
  rod('gold', 'M28 46h44M28 80h44', 3),
);
export const inkStick = put(
  all(shape('ink', box(32, 6, 36, 88)), line(box(38, 13, 24, 74), '#f5c03a', 2), sign('墨', 50, 50, 22)),
  30,
);
/**
 * Only the knob and the block take the paint; the strip at the foot stays red.
 */
export const signet = (paint: Paint) =>
  all(
    shape(paint, 'M32 52C14 20 38 4 54 10C78 6 82 30 68 52z'),
    line('M42 36c-6-14 16-18 18-6c0 6-8 8-9 2', '#00000088'),
    shape(paint, box(16, 50, 68, 28)),
    shape('red', box(14, 76, 72, 10)),
  );

/**
 * The dish comes first, since the pill reaches down to 73 and has to lie in front of the dish's
 * edge at 64.
 */
export const pill = (paint: Paint) =>
  all(
    shape('jade', 'M10 64h80Q84 88 50 88T10 64z'),
    shape(paint, oval(50, 44, 29)),
    line('M36 50q6-14 16-6t14-4', '#fff2b0', 3),
    line('M34 32q5-8 14-9', SHINE, 4),
  );
/**
 * The facets are half-transparent white, so they work on every paint.
 */
export const crystal = (paint: Paint) =>
  all(
    shape(paint, 'M8 44l20 4l16 38h-20zM92 38l-20 8l-14 40h20z'),
    shape(paint, 'M50 4l20 24l-6 60h-28l-6-60z'),
    line('M50 8v76M32 28l18 8l18-8', '#ffffff88', 2.5),
  );
const bar = (paint: Paint) =>
  all(shape(paint, 'M4 70l10-26l24-14h48l10 26l-26 14z'), line('M14 44h46l10 26M60 44l26-14', '#ffffff88', 3));
/**
 * The lower bar is painted first, and the smaller one then rests on top of it.
 */
export const bars = (paint: Paint) => all(put(bar(paint), 0, 0.92, 0, 16), put(bar(paint), 0, 0.82, 0, -12));
/**
 * The hole is a dark disc and not an opening, so the ground behind the picture doesn't show
 * through. The curl is drawn once at the top, and `around` repeats it ten times about the middle.
 */
export const jadeDisc = (paint: Paint) =>
  all(
    shape(paint, oval(50, 50, 41)),
    around(10, line('M46 24a4 4 0 1 1 6 3', '#ffffffaa', 2.5)),
    shape('ink', oval(50, 50, 10)),
  );
/**
 * The flame is painted in the item's colour, while the thing inside keeps its own.
 */
export const spirit = (what: Pictogram, paint: Paint) =>
  all(
    shape(paint, 'M50 94C8 94 4 54 22 30q2 12 9 14C28 24 40 10 56 3q-4 18 10 28q6-4 8-13C100 50 94 94 50 94z'),
    put(what, 0, 0.56, 0, 11),
  );
export const wine = (paint: Paint) =>
  all(
    rod(paint, 'M38 62L26 92M62 62l12 30M50 64v24M70 36q20 6 2 22M42 22V8M58 22V8', 5),
    shape(paint, 'M4 16Q40 28 92 18Q72 28 70 40v16Q50 76 30 56V40Q26 28 4 16z'),
    line('M32 42h36M32 51h36', '#00000066', 2.5),
  );
export const shell = (paint: Paint) =>
  all(
    shape(paint, 'M34 88l4-12C-14 50 8 10 50 10S114 50 62 76l4 12z'),
    line('M50 78V14M46 76L26 20M54 76l20-56M42 74L12 40M58 74l30-34', '#00000055', 2.5),
  );
export const conch = (paint: Paint) =>
  all(
    shape(paint, 'M90 8Q92 40 80 56Q60 90 8 92Q22 76 18 58Q20 28 50 24Q66 10 90 8z'),
    line('M50 25Q74 32 80 55M66 15Q82 20 87 36', '#00000077', 3),
    shape('pink', 'M20 82Q28 46 58 50Q60 76 20 82z'),
  );
/**
 * The loops are shrunk to 0.9 and raised by 8 to share the centre of the diamond, (50, 42). The
 * diamond then covers their inner ends.
 */
export const knot = all(
  rod('red', 'M50 4v70M44 74l-4 20M56 74l4 20', 4),
  put(around(4, rod('red', oval(50, 20, 10), 5)), 0, 0.9, 0, -8),
  shape('red', 'M50 16l26 26l-26 26l-26-26z'),
  line('M41 25l26 26M33 34l26 26M59 25L33 51M67 34L41 60', '#ffd766', 2),
);
/**
 * Goes from the lowest turn to the highest, so that each one lies on the turn below it.
 */
export const rope = all(
  ...[62, 50, 38].map((y) => rod('gold', oval(46, y, 32, 17), 7)),
  rod('gold', 'M76 44Q94 60 84 88', 7),
  shape('red', oval(84, 88, 6)),
);
/**
 * Drawn upright and turned at the end. The gold ring from 40 to 47 hides the joint at 42, where
 * blade and handle meet.
 */
export const awl = put(
  all(
    shape('steel', 'M44 42h12L50 100z'),
    shape('wood', 'M38 42C30 -10 70 -10 62 42z'),
    shape('gold', box(37, 40, 26, 7)),
  ),
  38,
);
/**
 * All five stalks start at (50, 88), so the red tie at 72 crosses them where they are still close
 * together.
 */
export const herb = all(
  rod('jade', 'M50 88Q46 40 16 20M50 88Q40 56 10 50M50 88V8M50 88Q54 40 84 20M50 88Q60 56 90 50', 5),
  shape('gold', `${oval(50, 10, 5)}${oval(16, 20, 5)}${oval(84, 20, 5)}`),
  rod('red', 'M40 72h20', 5),
);
export const skyLantern = all(
  shape('orange', 'M32 82C2 24 24 6 50 6S98 24 68 82z'),
  line('M42 80Q28 30 50 8Q72 30 58 80', '#b8500c', 2),
  shape('wood', oval(50, 83, 18, 5)),
  shape('paper', 'M50 58q14 22 0 24q-14-2 0-24z'),
);
export const lamp = all(
  shape('bronze', 'M14 44h72Q80 62 56 62v14l18 8v6h-48v-6l18-8v-14Q20 62 14 44z'),
  shape('orange', 'M50 4Q78 42 50 44Q22 42 50 4z'),
  shape('gold', 'M22 24q13 18 0 18t0-18zM78 24q13 18 0 18t0-18z'),
);
/**
 * Every tooth starts with its own move, so the pieces can be joined without a separator. The back
 * is painted over their upper ends.
 */
export const comb = all(
  rod('jade', [16, 27, 38, 50, 62, 73, 84].map((x) => `M${x} 50v28`).join(''), 4),
  shape('jade', 'M8 54C12 6 88 6 92 54z'),
  line('M30 42q20-20 40 0', '#fff2b0', 3),
);
/**
 * The blossom is five ovals about the middle of the square, shrunk and moved by 19 and -24; that
 * puts its centre at (69, 26), where the first red bead sits.
 */
export const hairpin = all(
  rod('gold', 'M8 92L66 30M70 34v32M84 30v24', 4),
  put(around(5, shape('gold', oval(50, 24, 20))), 0, 0.48, 19, -24),
  shape('red', `${oval(69, 26, 6)}${oval(70, 70, 5, 7)}${oval(84, 58, 5, 7)}`),
);

/**
 * The upright drawing runs past the square, from -8 to 107. Turned by 40 degrees it fits: the end
 * of the pommel, 57 below the middle, comes to about 44 below it. Less of a turn could cut off the
 * tip.
 */
export const sabre = put(
  all(
    shape('steel', 'M44 66V-8Q64 14 58 66z'),
    shape('red', box(46, 70, 9, 22)),
    shape('gold', box(37, 65, 28, 7)),
    rod('gold', oval(50, 100, 7), 3),
  ),
  40,
);
export const glaive = put(
  all(
    rod('red', 'M48 50v58', 5),
    shape('steel', 'M44 50V30l-8-6l9-4Q46 4 40 -10Q76 14 58 50z'),
    shape('jade', box(40, 48, 19, 9)),
  ),
  40,
);
/**
 * Fits only because it is turned, like the sabre: upright, it goes from -10 to 108.
 */
export const halberd = put(
  all(
    rod('red', 'M50 20v88M32 30h36', 5),
    shape('steel', 'M50 -10l7 22l-7 10l-7-10zM22 10Q44 30 22 50Q30 30 22 10zM78 10Q56 30 78 50Q70 30 78 10z'),
  ),
  40,
);
export const kerchief = all(
  shape('blue', 'M74 62l20 20l-14 6l-14-22zM32 34C26 0 74 0 68 34z'),
  shape('blue', 'M14 72C10 16 90 16 86 72Q50 58 14 72z'),
  rod('paper', 'M16 66Q50 52 84 66M38 30h24', 5),
);

/**
 * `coat` colours the head and neck alone; the mane behind them stays dark and the bridle gold.
 */
export const horse = (coat: Paint) =>
  all(
    shape('ink', 'M52 10C84 10 98 50 94 84L72 60z'),
    shape(coat, 'M34 92Q46 70 42 54L24 66Q10 70 6 54L32 22l2-17l13 12C76 18 84 56 82 92z'),
    line('M16 44l14 16M22 52L48 34l-6-14', '#ffd766', 3),
    shape('ink', oval(35, 33, 0.8)),
  );
/**
 * The three level strokes and the upright between 25 and 39 write 王 on the brow.
 */
export const tiger = all(
  shape('steel', `${oval(22, 22, 12)}${oval(78, 22, 12)}`),
  shape('steel', oval(50, 54, 41, 36)),
  line(
    'M41 25h18M43 32h14M40 39h20M50 25v14M10 50l14 4M12 64l12-1M90 50l-14 4M88 64l-12-1M38 74q8 6 12-4q4 10 12 4',
    DARK,
    3.5,
  ),
  shape('gold', `${oval(34, 50, 3)}${oval(66, 50, 3)}`),
  shape('pink', 'M45 62h10l-5 6z'),
);
/**
 * Head and legs come first so that the shell covers where they join it. The eye is a line only 1
 * long, which its width of 4 turns into a dot.
 */
export const turtle = all(
  shape('jade', `${oval(85, 46, 11, 9)}${box(22, 62, 12, 16)}${box(56, 62, 12, 16)}`),
  shape('iron', 'M6 66C10 10 76 10 80 66z'),
  line('M32 38h22l7 14l-7 13M32 38l-7 14l7 13M25 52H12M61 52h14M32 38l-4-8M54 38l4-8', '#ffd766', 2.5),
  line('M88 44h1', DARK, 4),
);
export const falcon = all(
  shape('steel', 'M18 92C14 50 22 10 52 10Q76 10 78 32L66 48Q74 70 84 92l-18-8l-8 10l-12-10l-12 10l-8-8z'),
  shape('gold', 'M68 26Q98 26 90 54Q82 42 64 46z'),
  line('M46 24l18 6M34 56l5 7l5-7M48 64l5 7l5-7', DARK, 3),
  shape('gold', oval(56, 32, 2.5)),
);

export const bracer = (gem: Paint) =>
  all(
    shape('steel', 'M14 10q36 10 72 0L74 90q-24 6-48 0z'),
    rod('gold', 'M14 12q36 10 72 0M26 88q24 6 48 0', 9),
    shape(gem, 'M50 32l17 20l-17 20l-17-20z'),
  );
export const necklace = (gem: Paint) =>
  all(rod('gold', 'M14 8C4 66 96 66 86 8', 9), shape(gem, 'M50 46l22 22l-22 28l-22-28z'));
/**
 * The second earring is the first one shifted, not mirrored, so both hooks open to the same side.
 */
export const earrings = (gem: Paint) =>
  all(
    ...[-24, 24].map((dx) =>
      put(all(rod('gold', 'M50 44V26a10 10 0 1 0-10-10', 7), shape(gem, 'M50 38C88 96 12 96 50 38z')), 0, 1.05, dx),
    ),
  );
/**
 * The gems sit on the ring itself, whose top is at 21 and whose foot is at 87.
 */
export const bangle = (gem: Paint) =>
  all(rod('gold', oval(50, 54, 37, 33), 14), shape(gem, `${oval(50, 20, 15)}${oval(50, 87, 8)}`));
