// Figures in ink and colour. One body, put together from a few heads, beards, robes and arms, so
// that each hero keeps a face of their own wherever they are shown.
import { type Draw, dice, type Pen } from '../brush/canvas';
import { CINNABAR, GOLD, GOLD_LIGHT, TONES, type Tone } from '../brush/colours';
import { clear, disc, fade, glow, notched, polygon, rounded, write } from '../brush/shapes';

/**
 * Split into single characters by person, which draws one of them. A character written twice, such
 * as 黄, comes up twice as often, and a change of length or order gives other surnames to the same
 * keys.
 */
const SURNAMES = '刘关张赵诸葛马黄姜魏曹夏荀郭典许徐张庞司孙周鲁吕陆甘太黄吕貂袁董华蔡左于公颜文高陈贾田沮王';

/**
 * One record carries all that the drawing functions below need. Only scroll writes the name; the
 * portrait and the figure leave it out.
 */
export interface Person {
  readonly name: string;
  readonly woman: boolean;
  readonly head: 'helmet' | 'scarf' | 'crown' | 'bun';
  /**
   * From 0 to 3: 0 is a bare face, 1 a moustache alone, 2 adds a short beard, 3 a long one.
   */
  readonly beard: number;
  readonly robe: Tone;
  readonly armour: boolean;
  /**
   * The fan is painted last, in front of the robe; the other three stand behind the body.
   */
  readonly arm: 'spear' | 'blade' | 'fan' | 'sword';
  readonly skin: string;
}

/**
 * The pool for people without a known robe. The pick goes by position, so a tone added or moved
 * here changes the robes that existing keys get.
 */
export const ROBES: readonly Tone[] = [
  { light: '#b9483a', base: '#7e1f1a', dark: '#3f0b0b' },
  { light: '#5a8fb5', base: '#2a567c', dark: '#10283f' },
  { light: '#6da36a', base: '#33663a', dark: '#14301a' },
  { light: '#d6b160', base: '#946a24', dark: '#4b310c' },
  { light: '#9a7bb8', base: '#573a78', dark: '#28183d' },
  { light: '#c9c4b8', base: '#8a8478', dark: '#46423a' },
];

/** The same person for the same number; a name and a camp, where known, win over chance. */
export function person(key: string, known: { name?: string; woman?: boolean; robe?: Tone } = {}): Person {
  // All choices draw from this one sequence, so their order is part of the result: a roll added,
  // dropped or moved shifts those after it. A known value takes no roll either, so the same key
  // with a known name may get another beard, robe, arm or skin than without it.
  const roll = dice(`person ${key}`);
  // With a roll from 0 up to, but not including, 1 the index stays in range: 0.99 on six robes
  // gives 5. The cast hides that an empty list would give undefined.
  const any = <T>(list: readonly T[]): T => list[Math.floor(roll() * list.length)] as T;
  const woman = known.woman ?? roll() < 0.2;
  // Helmet stands twice in the list, so it gets two chances in five. A man can draw the bun too,
  // which hair then paints smaller and without flowers.
  const head = woman ? 'bun' : any(['helmet', 'helmet', 'scarf', 'crown', 'bun'] as const);
  // The scarf decides the rest of the dress: its wearer gets the fan and no armour, and neither of
  // the two takes a roll.
  const scholar = head === 'scarf';
  // The fields are evaluated from top to bottom, so their order here is also the order of the
  // rolls.
  return {
    name: known.name ?? any([...SURNAMES]),
    woman,
    head,
    beard: woman ? 0 : Math.floor(roll() * 4),
    robe: known.robe ?? any(ROBES),
    armour: !woman && !scholar && roll() < 0.75,
    arm: scholar ? 'fan' : woman ? 'sword' : any(['spear', 'blade', 'sword']),
    skin: any(['#f0d3ae', '#e8c397', '#f3dcbd', '#dcae80']),
  };
}

const EDGE = '#1c120c';

/**
 * Paints the path that is current on the pen. The stroke goes first at twice the width and the
 * fill then hides its inner half: 1.4 is stroked as 2.8 and leaves 1.4 outside the shape. The path
 * stays current afterwards, which armour relies on for its clip.
 */
function outline(g: Pen, fill: string | CanvasGradient, width = 1.4) {
  g.lineJoin = 'round';
  g.strokeStyle = EDGE;
  g.lineWidth = width * 2;
  g.stroke();
  g.fillStyle = fill;
  g.fill();
}

/**
 * Starts a path of its own, so a path that still waits for outline is lost if this is called in
 * between. The round caps reach half the width past both ends.
 */
function line(g: Pen, colour: string, width: number, ...points: readonly (readonly [number, number])[]) {
  g.strokeStyle = colour;
  g.lineWidth = width;
  g.lineCap = 'round';
  g.beginPath();
  points.forEach(([x, y], i) => {
    if (i === 0) g.moveTo(x, y);
    else g.lineTo(x, y);
  });
  g.stroke();
}

/**
 * From x, y to tx, ty. The point cx, cy only pulls the curve towards itself; the curve does not
 * pass through it.
 */
function curve(
  g: Pen,
  colour: string,
  width: number,
  x: number,
  y: number,
  cx: number,
  cy: number,
  tx: number,
  ty: number,
) {
  g.strokeStyle = colour;
  g.lineWidth = width;
  g.lineCap = 'round';
  g.beginPath();
  g.moveTo(x, y);
  g.quadraticCurveTo(cx, cy, tx, ty);
  g.stroke();
}

/** The weapon stands behind the figure. */
function weapon(g: Pen, who: Person, foot: number) {
  if (who.arm === 'spear' || who.arm === 'blade') {
    // A dark stroke of 5 under a coloured one of 2.6 leaves a rim of 1.2 on each side. The head of
    // the weapon is painted later and covers the upper end of the shaft.
    line(g, EDGE, 5, [86, foot], [86, -4]);
    line(g, '#6d2a1c', 2.6, [86, foot], [86, -4]);
    // Both branches only leave a path behind; the one outline after them paints either head.
    if (who.arm === 'spear') polygon(g, [86, -34], [91, -12], [86, -2], [81, -12]);
    else {
      g.beginPath();
      g.moveTo(83, 2);
      g.quadraticCurveTo(80, -20, 92, -36);
      g.quadraticCurveTo(104, -18, 90, 2);
      g.closePath();
    }
    outline(g, fade(g, 36, ['#f4f6f8', '#98a4ae'], 'y', -34), 1);
    // Four strands of the tassel start at the shaft and spread below the head, with ends from x 78
    // to 92.4.
    for (const dx of [-5, -2, 1, 4]) curve(g, CINNABAR, 2, 86, 0, 86 + dx, 8, 86 + dx * 1.6, 17);
  } else if (who.arm === 'sword') {
    // The hilt is the origin and the blade points up from it. Turned by 0.5 radians, the tip at
    // (0, -66) lands near (112, 8), to the right of the head. The restore matters, since the body
    // is painted next in upright coordinates.
    g.save();
    g.translate(80, 66);
    g.rotate(0.5);
    polygon(g, [-2.5, 0], [-2, -58], [0, -66], [2, -58], [2.5, 0]);
    outline(g, fade(g, 60, ['#ffffff', '#9aa7b2'], 'y', -62), 1);
    g.beginPath();
    g.rect(-7, 0, 14, 4);
    outline(g, GOLD, 1);
    g.restore();
  }
}

/**
 * The robe is one closed path about the middle line x = 50, and collar, belt and armour are laid
 * over it in that order. A foot above 150 means the whole figure; the callers pass 258 for that
 * and 140 for a figure cut at the belt.
 */
function body(g: Pen, who: Person, foot: number) {
  const { light, base, dark } = who.robe;
  // Moves both shoulders and sleeves inwards by 6, so a woman is narrower there while hem and belt
  // stay the same.
  const wide = who.woman ? 6 : 0;
  g.beginPath();
  g.moveTo(40, 62);
  g.quadraticCurveTo(20 + wide, 68, 13 + wide, 84);
  g.quadraticCurveTo(2 + wide, 116, 4, 140);
  // Without this part the path runs straight from (4, 140) to (96, 140). With it, the outline goes
  // in to the waist, down to the hem and up again on the other side.
  if (foot > 150) {
    g.lineTo(20, 146);
    g.quadraticCurveTo(18, foot - 40, 10, foot);
    g.lineTo(90, foot);
    g.quadraticCurveTo(82, foot - 40, 80, 146);
  }
  g.lineTo(96, 140);
  g.quadraticCurveTo(98 - wide, 116, 87 - wide, 84);
  g.quadraticCurveTo(80 - wide, 68, 60, 62);
  g.closePath();
  // The fade starts at 60 and is at least 90 long: with a foot of 140 it ends at 150, with 258 it
  // ends at the hem.
  outline(g, fade(g, Math.max(90, foot - 60), [light, base, dark], 'y', 60));
  // Folds, and sleeves that meet in front.
  for (const [x, lean] of [
    [30, -6],
    [42, -3],
    [58, 3],
    [70, 6],
  ] as const) {
    // The lower end is held above the hem and never goes below 230: a foot of 140 gives 134, a
    // foot of 258 gives 230.
    curve(g, clear(dark, 0.55), 1.8, x, 112, x + lean, 130, x + lean * 1.4, Math.min(foot - 6, 230));
  }
  curve(g, clear(dark, 0.8), 2, 26, 90, 22, 112, 34, 128);
  curve(g, clear(dark, 0.8), 2, 74, 90, 78, 112, 66, 128);
  // Crossed collar, the left side over the right.
  for (const [from, to] of [
    [60, 36],
    [40, 62],
  ] as const) {
    // The order of the two pairs decides which band lies on top: the second, from x 40 to 62, is
    // painted over the first.
    line(g, EDGE, 8.5, [from, 62], [to, 106]);
    line(g, '#f1e7d2', 6, [from, 62], [to, 106]);
    // The gold thread is moved sideways by 1.8 towards the side its band starts from, so the first
    // band has it at 61.8 and the second at 38.2.
    line(g, GOLD, 1.2, [from + (from > to ? 1.8 : -1.8), 63], [to + (from > to ? 1.8 : -1.8), 106]);
  }
  g.beginPath();
  g.rect(24, 110, 52, 9);
  outline(g, fade(g, 9, [GOLD_LIGHT, '#a8792f'], 'y', 110), 1);
  notched(g, 44, 107, 12, 15, 3);
  outline(g, '#5fae8c', 1);
  if (foot > 150) {
    line(g, GOLD, 2, [12, foot - 9], [88, foot - 9]);
    line(g, '#f1e7d2', 3, [50, 120], [50, foot - 14]);
  }
  if (who.armour) armour(g);
}

/**
 * One shoulder plate is described to the right of x = 50 and painted twice, the first time
 * mirrored by the scale of -1. Its x from 17 to 44 becomes 33 to 6 on the left and 67 to 94 on the
 * right. The round plate on the chest comes last.
 */
function armour(g: Pen) {
  for (const side of [-1, 1]) {
    g.save();
    g.translate(50, 0);
    g.scale(side, 1);
    g.beginPath();
    g.moveTo(17, 66);
    g.quadraticCurveTo(40, 66, 44, 98);
    g.quadraticCurveTo(32, 102, 22, 96);
    g.closePath();
    outline(g, fade(g, 36, ['#f0d58e', '#a8772c', '#5a3a10'], 'y', 66), 1.2);
    // The outline has left the plate's path current, so the clip takes its shape. The inner save
    // ends that clip before the other side is painted.
    g.save();
    g.clip();
    for (let row = 0; row < 5; row++) {
      for (let i = 0; i < 6; i++) {
        g.beginPath();
        // Lower half circles, 6 apart, with odd rows moved by 3 so that the scales interlock. The
        // rows run past the plate and the clip trims them.
        g.arc(14 + i * 6 + (row % 2) * 3, 68 + row * 7, 4, 0, Math.PI);
        g.strokeStyle = '#3d2408';
        g.lineWidth = 1;
        g.stroke();
      }
    }
    g.restore();
    g.restore();
  }
  disc(g, 50, 91, 9);
  outline(g, glow(g, 47, 87, 12, ['#ffffff', '#e6c778', '#8c6020']), 1.2);
}

function face(g: Pen, who: Person) {
  g.beginPath();
  g.rect(43, 50, 14, 17);
  outline(g, who.skin, 1);
  g.beginPath();
  g.moveTo(33, 34);
  g.bezierCurveTo(32, 54, 42, 62, 50, 62);
  g.bezierCurveTo(58, 62, 68, 54, 67, 34);
  g.bezierCurveTo(66, 16, 34, 16, 33, 34);
  g.closePath();
  outline(g, fade(g, 44, ['#fff1dc', who.skin, who.skin], 'y', 20));
  const brow = who.woman ? 1.4 : 2.8;
  for (const side of [-1, 1]) {
    // Mirrors a distance from the middle of the face: at(4) is 46 on the left and 54 on the right.
    const at = (x: number) => 50 + side * x;
    // A man's brow is thicker and drops from 31.5 outside to 36.5 near the nose, which makes him
    // look stern; a woman's stays almost level.
    curve(g, EDGE, brow, at(4), who.woman ? 35 : 36.5, at(9), 31, at(14), who.woman ? 34 : 31.5);
    curve(g, EDGE, 2, at(4.5), 40.5, at(8.5), 37.6, at(12.5), 40);
    disc(g, at(8.5), 40.3, 1.5);
    g.fillStyle = EDGE;
    g.fill();
    if (who.woman) {
      disc(g, at(11), 47, 4);
      // The last two digits are the opacity, 40 in hex or about a quarter, so the skin shows
      // through the blush.
      g.fillStyle = '#ec7a6640';
      g.fill();
    }
  }
  curve(g, '#a06a44', 1.3, 50, 41, 47.6, 48, 50.6, 48.6);
  curve(g, who.woman ? '#c2382c' : '#8a3a2a', who.woman ? 2.6 : 1.8, 46.5, 54, 50, who.woman ? 56 : 55, 53.5, 54);
  if (who.woman) {
    disc(g, 50, 28, 1.3);
    g.fillStyle = '#c2382c';
    g.fill();
  }
}

function beard(g: Pen, style: number) {
  // Zero leaves the chin bare. Style 1 returns after the moustache, and any other number but 2 is
  // painted as the long beard.
  if (!style) return;
  const hair = '#221812';
  for (const side of [-1, 1]) curve(g, hair, 2, 50 + side, 51.5, 50 + side * 6, 51, 50 + side * 9, 57);
  if (style === 1) return;
  const long = style === 2 ? 12 : 30;
  const reach = style === 2 ? 4 : 11;
  // Strands grow shorter and start higher towards the sides, and all bend to the middle, so the
  // beard ends in a point. In the long one, the strand at -11 starts at (39, 54.5) and ends at
  // (46.7, 73.5).
  for (let i = -reach; i <= reach; i += 1.5) {
    const root = 60 - Math.abs(i) * 0.5;
    curve(g, hair, 2, 50 + i, root, 50 + i * 0.95, root + long * 0.6, 50 + i * 0.3, root + long - Math.abs(i));
  }
}

/**
 * Needs the face under it: the black cap covers the top of the forehead, and the headgear then
 * goes over the cap. The last branch takes every head that is not helmet, scarf or crown, so the
 * bun.
 */
function hair(g: Pen, who: Person) {
  const black = '#1f1712';
  g.beginPath();
  g.moveTo(32, 40);
  g.bezierCurveTo(28, 8, 72, 8, 68, 40);
  g.bezierCurveTo(66, 26, 58, 22, 50, 23);
  g.bezierCurveTo(42, 22, 34, 26, 32, 40);
  g.closePath();
  g.fillStyle = black;
  g.fill();
  if (who.head === 'helmet') {
    g.beginPath();
    g.moveTo(29, 33);
    g.bezierCurveTo(28, 4, 72, 4, 71, 33);
    g.quadraticCurveTo(50, 22, 29, 33);
    g.closePath();
    outline(g, fade(g, 28, ['#fbe9b4', '#c8963e', '#6b4412'], 'y', 6));
    for (const side of [-1, 1]) {
      polygon(g, [50 + side * 19, 29], [50 + side * 23, 34], [50 + side * 21, 54], [50 + side * 16.5, 46]);
      outline(g, '#8a5c22', 1.1);
    }
    polygon(g, [47, 10], [50, -7], [53, 10]);
    outline(g, GOLD_LIGHT, 1);
    // For negative odd numbers the remainder is -1, which still counts as true, so the two reds
    // alternate on both sides of the plume.
    for (let i = -4; i <= 4; i++)
      curve(g, i % 2 ? '#e2503c' : CINNABAR, 2.4, 50, -5, 50 + i * 2.4, -16, 50 + i * 4.6, -6 + Math.abs(i));
    disc(g, 50, 20, 3.2);
    outline(g, '#d23a2a', 0.9);
  } else if (who.head === 'scarf') {
    g.beginPath();
    g.moveTo(31, 30);
    g.lineTo(35, 2);
    g.quadraticCurveTo(50, -5, 65, 2);
    g.lineTo(69, 30);
    g.quadraticCurveTo(50, 21, 31, 30);
    g.closePath();
    outline(g, fade(g, 30, ['#53707a', '#24363e'], 'y', -2));
    line(g, '#9fc0c4', 1.4, [41, 0], [40, 24]);
    line(g, '#9fc0c4', 1.4, [59, 0], [60, 24]);
    g.beginPath();
    g.rect(46, 14, 8, 7);
    outline(g, '#9fe0c0', 0.9);
  } else if (who.head === 'crown') {
    polygon(g, [30, 28], [36, 8], [64, 8], [70, 28], [50, 21]);
    outline(g, fade(g, 22, ['#fff0b8', '#d79f35', '#7c4d0c'], 'y', 6));
    polygon(g, [22, 9], [78, 9], [74, 2], [26, 2]);
    outline(g, '#2a1a12');
    // Seven strings of beads from x 26 to 74, by turns 8 and 10 long.
    for (let i = 0; i < 7; i++) line(g, GOLD_LIGHT, 1, [26 + i * 8, 9], [26 + i * 8, 17 + (i % 2) * 2]);
    disc(g, 50, 15, 2.8);
    outline(g, '#d23a2a', 0.8);
  } else {
    disc(g, 50, who.woman ? 9 : 12, who.woman ? 10 : 7.5);
    g.fillStyle = black;
    g.fill();
    line(g, GOLD, 2.4, [36, who.woman ? 7 : 11], [64, who.woman ? 13 : 13]);
    if (who.woman) {
      for (const side of [-1, 1]) {
        disc(g, 50 + side * 15, 12, 3.4);
        outline(g, '#ef8a94', 0.8);
        // The side locks reach down to 66 and lie over the robe, because the hair is painted after
        // the body.
        curve(g, black, 4, 50 + side * 16.5, 34, 50 + side * 19, 50, 50 + side * 15, 66);
        line(g, GOLD_LIGHT, 1, [50 + side * 19, 16], [50 + side * 19.5, 27]);
      }
    }
  }
}

/**
 * Seven feathers turned about the hand at (30, 122), from -0.97 to 0.47 radians, each over the one
 * before. The handle comes last and covers their roots.
 */
function fan(g: Pen) {
  for (let i = -3; i <= 3; i++) {
    g.save();
    g.translate(30, 122);
    g.rotate(i * 0.24 - 0.25);
    g.beginPath();
    g.ellipse(0, -24, 4.5, 20, 0, 0, Math.PI * 2);
    outline(g, '#f6f1e4', 0.8);
    line(g, '#8a8272', 0.8, [0, -42], [0, -6]);
    g.restore();
  }
  line(g, EDGE, 4, [30, 118], [31, 134]);
  line(g, GOLD, 2, [30, 118], [31, 134]);
}

/**
 * Works from back to front, and the order is what hides the seams: the body covers the shaft, the
 * head covers the neck, the fan lies over the sleeve.
 */
function draw(g: Pen, who: Person, foot: number) {
  weapon(g, who, foot);
  body(g, who, foot);
  face(g, who);
  beard(g, who.beard);
  hair(g, who);
  if (who.arm === 'fan') fan(g);
}

/** Head and shoulders on a washed ground, for cells and lists. */
export const portrait =
  (who: Person, round = false): Draw =>
  (g, w, h) => {
    if (round) {
      disc(g, w / 2, h / 2, Math.min(w, h) / 2);
      g.clip();
    }
    g.fillStyle = glow(g, w / 2, h * 0.4, w * 0.8, ['#f2e6c9', '#cdb88d', who.robe.dark]);
    g.fillRect(0, 0, w, h);
    // The width alone sets the scale, at 82 units across, and the point (50, 38) in the face lands
    // in the middle of the cell. With a width of 164 the scale is 2 and x 50 falls on 82.
    const size = w / 82;
    g.translate(w / 2 - 50 * size, h / 2 - 38 * size);
    g.scale(size, size);
    // Everyone carries the sword here, whatever their own arm. The spread makes a copy, so the
    // person passed in keeps theirs.
    draw(g, { ...who, arm: 'sword' }, 140);
  };

/** The whole figure, or down to the belt, on nothing. */
export const figure =
  (who: Person, whole: boolean): Draw =>
  (g, w, h) => {
    const foot = whole ? 262 : 140;
    // The figure needs 112 units across and 42 above its zero line for plumes and blades; the
    // tighter side decides. At 224 by 608 the whole figure gets a scale of 2, its foot line lies
    // on the lower edge and -42 on the upper one.
    const size = Math.min(w / 112, h / (foot + 42));
    g.translate(w / 2 - 50 * size, h - foot * size);
    g.scale(size, size);
    if (whole) {
      // A circle of 52 flattened to 0.12 is the shadow on the ground. It has to come before the
      // figure, whose hem ends 4 units above the foot line.
      g.save();
      g.translate(50, foot - 3);
      g.scale(1, 0.12);
      disc(g, 0, 0, 52);
      g.fillStyle = glow(g, 0, 0, 52, ['#000000aa', '#00000000']);
      g.fill();
      g.restore();
    }
    draw(g, who, whole ? foot - 4 : foot);
  };

/** A hanging scroll with the figure and its name: lists of heroes, summons, stories. */
export const scroll =
  (who: Person, tone: Tone = TONES.ink): Draw =>
  (g, w, h) => {
    g.fillStyle = fade(g, h, [tone.base, tone.dark]);
    g.fillRect(0, 0, w, h);
    g.fillStyle = glow(g, w / 2, h * 0.35, h * 0.75, ['#f7edd4', '#dcc99d', '#8d7650']);
    g.fillRect(w * 0.03, h * 0.03, w * 0.94, h * 0.94);
    g.save();
    // The large name is only a faint trace on the paper; the restore brings full opacity back for
    // the figure.
    g.globalAlpha = 0.1;
    write(g, who.name, w * 0.5, h * 0.3, w * 0.9, { fill: '#1c120c' });
    g.restore();
    // figure moves and scales the pen without undoing it, so this save also protects the seal and
    // frame below. The clip keeps weapons and plumes off the border.
    g.save();
    g.beginPath();
    g.rect(w * 0.03, h * 0.03, w * 0.94, h * 0.94);
    g.clip();
    g.translate(0, h * 0.06);
    // The foot line falls on the lower edge of the scroll, and the clip cuts the last 3 percent.
    // Only tall scrolls show the whole figure: 100 by 200 does, 100 by 150 stops at the belt.
    figure(who, h > w * 1.9)(g, w, h * 0.94);
    g.restore();
    const s = w * 0.15;
    rounded(g, w * 0.07, h * 0.06, s, s, 3);
    g.fillStyle = CINNABAR;
    g.fill();
    write(g, who.name, w * 0.07 + s / 2, h * 0.06 + s / 2, s * 0.8, { fill: '#fbeedd', within: s * 0.86 });
    g.strokeStyle = GOLD;
    g.lineWidth = 2;
    g.strokeRect(w * 0.03, h * 0.03, w * 0.94, h * 0.94);
  };
