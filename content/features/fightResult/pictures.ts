/*
 * Paints the banners, titles, buttons and cards that show how a fight ended, along with its
 * statistics. A picture is a width, a height and a painter, and small factories make these from a
 * tone, a colour or a pictogram, so that victory and defeat share their shapes and differ in
 * colour. The exported table finds pictures in two ways: by sheet and frame name, or by a pattern
 * for an image's address. Later strokes cover earlier ones, so the order within a painter matters,
 * and some painters leave the pen moved or dimmed because nothing is drawn after that.
 */
import type { Draw, Made, Pen } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, quality, TONES, type Tone } from '../../brush/colours';
import {
  clear,
  cloud,
  disc,
  fade,
  fret,
  glow,
  goldRim,
  inkPaper,
  lacquer,
  line,
  mirrored,
  notched,
  polygon,
  write,
} from '../../brush/shapes';
import type { Pictures } from '../../features';
import { halberd, tiger } from '../../pictures/items/things';
import { DARK_STAR, GOLD_STAR, star, title } from '../../pictures/marks';
import * as icon from '../../pictures/pictograms';

const SILVER = ['#f4f6f8', '#b8c0c8', '#7c8690'];
const SLATE: Tone = { light: '#66727e', base: '#3e4852', dark: '#1e242c' };

/** Draws a pictogram with its middle there. */
function stamp(g: Pen, what: icon.Pictogram, x: number, y: number, size: number, degrees = 0): void {
  // The saved state keeps the round joins and the shift from reaching whatever the caller draws
  // next.
  g.save();
  g.lineJoin = 'round';
  g.lineCap = 'round';
  // Pictograms lie on a square of 100 units, so its middle, 50/50, is moved onto x/y; a size of
  // 130 then means a scale of 1.3.
  g.translate(x - 50, y - 50);
  icon.put(what, degrees, size / 100)(g);
  g.restore();
}

/**
 * The pictogram takes 90% of the square, which leaves room for its outline: at 92 it is 82.8 wide
 * with 4.6 free on each side.
 */
const alone = (what: icon.Pictogram, size: number): Made => [
  size,
  size,
  (g) => stamp(g, what, size / 2, size / 2, size * 0.9),
];

/** A war flag that grows out of the origin; a beaten army's is in rags. */
function standard(g: Pen, length: number, tone: Tone, trim: string, isTorn: boolean): void {
  g.lineCap = 'round';
  g.lineJoin = 'round';
  // The height of the cloth's upper edge at the pole; y grows downwards, so a length of 250 gives
  // -224.
  const top = 26 - length;
  g.beginPath();
  g.moveTo(0, top);
  g.bezierCurveTo(-30, top - 12, -58, top + 24, -104, top + 16);
  // A flat list of x and y in turn, with y counted from `top`, that leads from the flag's free end
  // back towards the pole. The torn one jumps between deep and shallow points.
  const hem = isTorn
    ? [-70, 30, -92, 48, -52, 50, -66, 80, -34, 66, -26, 96]
    : [-86, 34, -92, 50, -68, 56, -68, 74, -44, 74, -38, 92];
  for (let i = 0; i < hem.length; i += 2) g.lineTo(hem[i], top + hem[i + 1]);
  g.lineTo(0, top + 100);
  g.closePath();
  // The wide dark stroke comes before the fill, which covers its inner half. The thinner trim then
  // lies on the same edge and leaves 2 units of dark outside it.
  g.strokeStyle = '#20120a';
  g.lineWidth = 7;
  g.stroke();
  g.fillStyle = fade(g, 100, [tone.light, tone.base, tone.dark], 'y', top);
  g.fill();
  g.strokeStyle = trim;
  g.lineWidth = 3;
  g.stroke();
  cloud(g, -52, top + 40, 18, clear(trim, 0.7));
  // The pole follows the cloth to hide its straight side; a dark line of 9 under one of 5 gives it
  // an outline of 2.
  line(g, '#20120a', 9, [0, 0], [0, top - 4]);
  line(g, trim, 5, [0, 0], [0, top - 4]);
  // The spearhead's tip is 32 above the cloth's edge, and its lower point overlaps the end of the
  // pole.
  polygon(g, [0, -length - 6], [7, top - 12], [0, top - 2], [-7, top - 12]);
  g.fillStyle = SILVER[1];
  g.fill();
}

/**
 * The flags come first and the drum or shield last, so that the emblem hides the place where the
 * poles meet.
 */
const crest = (isWin: boolean): Made => [
  626,
  230,
  (g, w, h) => {
    mirrored(g, w, () => {
      // Lists one side only, as `mirrored` repeats it on the other: six flags for a win, four for
      // a defeat. The outermost comes first, so those nearer the middle overlap it.
      for (const [degrees, length] of isWin
        ? [
            [-52, 250],
            [-31, 240],
            [-11, 232],
          ]
        : [
            [-58, 230],
            [-30, 205],
          ]) {
        g.save();
        // The foot of each pole lies 8 below the picture's lower edge, where its blunt end is cut
        // off.
        g.translate(w / 2 - 24, h + 8);
        // The canvas wants radians; negative degrees lean the flag to the left.
        g.rotate((degrees * Math.PI) / 180);
        standard(g, length, isWin ? TONES.red : SLATE, isWin ? GOLD : '#8c949c', !isWin);
        g.restore();
      }
    });
    if (isWin) stamp(g, icon.drum, w / 2, 130, 150);
    else
      stamp(
        g,
        icon.shape('iron', 'M50 4Q68 16 88 16C90 60 76 84 50 96C24 84 10 60 12 16Q32 16 50 4z'),
        w / 2,
        132,
        130,
        10,
      );
    // The crack has to follow the shield to be seen on it. It is given in the picture's own
    // coordinates and so doesn't share the shield's tilt of 10 degrees.
    if (!isWin) line(g, '#20120a', 4, [w / 2 + 12, 76], [w / 2 - 6, 108], [w / 2 + 12, 126], [w / 2 - 8, 170]);
  },
];

/** Silk with folded, forked ends. */
const ribbon = (tone: Tone, trim: string): Made => [
  640,
  134,
  (g, w) => {
    g.lineJoin = 'round';
    g.strokeStyle = trim;
    g.lineWidth = 2.5;
    mirrored(g, w, () => {
      // The tails reach in to x 110 although the front band begins at 62, so the band, painted
      // later, overlaps them.
      polygon(g, [3, 40], [110, 34], [110, 128], [3, 131], [34, 86]);
      g.fillStyle = fade(g, 130, [tone.base, tone.base, tone.dark]);
      g.fill();
      g.stroke();
      // The dark underside of the fold, of which only the part below the band's lower edge stays
      // visible.
      polygon(g, [62, 114], [110, 108], [110, 128]);
      g.fillStyle = '#140a08';
      g.fill();
    });
    g.beginPath();
    g.moveTo(62, 16);
    // A curve goes only halfway to its control point: from 16 towards -6, the upper edge peaks at
    // y 5 and stays inside the picture. The lower edge likewise rises from 116 to 111.
    g.quadraticCurveTo(w / 2, -6, w - 62, 16);
    g.lineTo(w - 62, 116);
    g.quadraticCurveTo(w / 2, 106, 62, 116);
    g.closePath();
    g.fillStyle = fade(g, 120, [tone.light, tone.base, tone.base, tone.dark]);
    g.fill();
    g.lineWidth = 4;
    g.stroke();
    mirrored(g, w, () => cloud(g, 84, 66, 30, clear(trim, 0.6)));
  },
];

/** Stretched between its corners, so that only its ends have ornaments. */
const paper = (light: string, rim: string): Made => [
  586,
  252,
  (g, w, h) => {
    inkPaper(g, w, h, { corner: 14, rim });
    // The wash reaches zero at y 118, just where the rectangle that starts at 4 and is 114 high
    // ends, so no edge shows.
    g.fillStyle = fade(g, 118, [clear(light, 0.5), clear(light, 0)]);
    g.fillRect(4, 4, w - 8, 114);
    notched(g, 8, 8, w - 16, h - 16, 12);
    g.strokeStyle = clear(rim, 0.4);
    g.lineWidth = 1;
    g.stroke();
    // The fret stays 30 away from both sides, clear of the corners.
    fret(g, 30, h - 24, w - 60, 10, clear(rim, 0.28));
  },
];

/**
 * Each line grows from nothing to full gold at a diamond. In a width of 480 the diamonds end at
 * 124 and 356, which leaves 232 between them for the words.
 */
const heading: Draw = (g, w, h) =>
  mirrored(g, w, () => {
    g.fillStyle = fade(g, 110, [clear(GOLD, 0), GOLD], 'x');
    g.fillRect(0, h / 2 - 1, 110, 2);
    polygon(g, [110, h / 2], [117, h / 2 - 6], [124, h / 2], [117, h / 2 + 6]);
    g.fillStyle = GOLD;
    g.fill();
  });

function roundel(g: Pen, x: number, y: number, r: number, tone: Tone): void {
  disc(g, x, y, r);
  // The glow's centre is a third of the radius above the middle, which makes the disc look lit
  // from above and domed.
  g.fillStyle = glow(g, x, y - r / 3, r * 1.3, [tone.light, tone.base, tone.dark]);
  g.fill();
  g.strokeStyle = goldRim(g, y + r);
  // The rim grows with the disc but is at least 2 wide: a radius of 27 still gives 2, one of 51
  // about 3.6.
  g.lineWidth = Math.max(2, r / 14);
  g.stroke();
}

/** A round button over a plate for its word. */
const knob = (what: icon.Pictogram, w: number, r: number, plate: number): Made => [
  w,
  2 * r + plate,
  (g, _, h) => {
    // The disc sits 2 lower than the pictogram and reaches 2 into the plate, which is painted over
    // it so that no gap opens.
    roundel(g, w / 2, r + 2, r, TONES.jade);
    stamp(g, what, w / 2, r, r * 1.45);
    // The shift isn't undone because the plate is the last thing drawn. With a radius of 27 and a
    // plate of 26, the picture is 80 high and the plate starts at 54.
    g.translate(0, h - plate);
    lacquer(g, w, plate, TONES.ink, 6);
  },
];

const verdict = (text: string, tone: Tone, fill: string): Made => [
  52,
  52,
  (g) => {
    roundel(g, 26, 26, 23, tone);
    write(g, text, 26, 26, 32, { fill, edge: tone.dark });
  },
];

const bestDps: Draw = (g, w) => {
  // The ribbon's tails come first, so that the disc covers their upper end.
  stamp(g, icon.shape('red', 'M28 50h44v48l-22-14l-22 14z'), w / 2, 30, 52);
  roundel(g, w / 2, 23, 21, TONES.red);
  write(g, '首功', w / 2, 23, 19, { edge: TONES.red.dark });
};

const emptyPlace: Draw = (g, w, h) => {
  g.globalAlpha = 0.75;
  inkPaper(g, w, h, { corner: 8, rim: '#5c4830' });
  // Replaces the paper's 0.75 instead of multiplying it. The filter too is set only now, so it
  // greys the helmet and leaves the paper brown.
  g.globalAlpha = 0.16;
  g.filter = 'grayscale(1)';
  stamp(g, icon.helmet, w / 2, h / 2, 70);
};

/**
 * Returns a painter, so that it can be a picture of its own or, as in `card`, a layer over paper.
 * The margin of 2 keeps the rim beneath it visible.
 */
const wash =
  (colour: string, from: number, to: number): Draw =>
  (g, w, h) => {
    g.fillStyle = fade(g, w, [clear(colour, from), clear(colour, to)], 'x');
    g.fillRect(2, 2, w - 4, h - 4);
  };

const card = (colour: string, rim: string): Made => [
  280,
  92,
  (g, w, h) => {
    inkPaper(g, w, h, { rim });
    wash(colour, 0.6, 0.1)(g, w, h);
  },
];

const fill = (w: number, h: number, colours: readonly string[], along: 'x' | 'y' = 'y'): Made => [
  w,
  h,
  (g) => {
    // The gradient's length has to match its direction, or the colours would end too early or be
    // cut off.
    g.fillStyle = fade(g, along === 'x' ? w : h, colours, along);
    g.fillRect(0, 0, w, h);
  },
];

/**
 * The base colour appears twice to make a flat band between the light top and the dark bottom.
 */
const bar = ({ light, base, dark }: Tone) => fill(168, 18, [light, base, base, dark]);
const verdictTitle = (text: string, colours?: readonly string[]): Made => [340, 110, title(text, colours)];
const VICTORY = ['#fffbe0', GOLD_LIGHT, '#f0b040'];

/**
 * All three columns stand on y 86: 52 + 34, 14 + 72 and 36 + 50.
 */
const chart = icon.all(
  icon.shape('blue', icon.box(10, 52, 22, 34)),
  icon.shape('gold', icon.box(39, 14, 22, 72)),
  icon.shape('red', icon.box(68, 36, 22, 50)),
);

export default {
  frames: {
    fight_result: {
      fightResult_win: verdictTitle('胜利', VICTORY),
      fightResult_win_1: verdictTitle('大获全胜', VICTORY),
      fightResult_win_2: verdictTitle('旗开得胜', VICTORY),
      fightResult_win_3: verdictTitle('浴血险胜', VICTORY),
      fightResult_fail_1: verdictTitle('一败涂地', SILVER),
      fightResult_fail_2: verdictTitle('铩羽而归', SILVER),
      fightResult_fail_3: verdictTitle('功亏一篑', SILVER),
      winTitle: crest(true),
      failTitle: crest(false),
      star: [110, 110, star(GOLD_STAR)],
      star_grey: [110, 110, star(DARK_STAR)],
      heading: [480, 32, heading],
      headBg: [112, 112, emptyPlace],
      best_dps: [48, 58, bestDps],
      mark_win: verdict('胜', TONES.red, GOLD_LIGHT),
      mark_lose: verdict('败', SLATE, SILVER[0]),
      versus: alone(icon.swords, 92),
      yield_strip: [470, 38, wash('#0d0a08', 0.6, 0.05)],
      statistics: knob(chart, 68, 27, 26),
      way_heroes: knob(icon.helmet, 140, 51, 38),
      way_team: knob(icon.formation, 140, 51, 38),
      way_recruit: knob(icon.banner('募'), 140, 51, 38),
    },
    fightStatistics: {
      item_bg_red: card(TONES.red.base, '#a8783c'),
      item_bg_grey: card(SLATE.base, '#5c646c'),
      bar_1: bar(quality(5)),
      bar_2: bar(quality(2)),
      bar_3: bar(quality(3)),
      unknown_pet: alone(tiger, 80),
      unknown_weapon: alone(halberd, 80),
    },
    fightData: {
      board: [
        388,
        148,
        (g, w, h) => {
          // Lets what lies behind the board show through.
          g.globalAlpha = 0.78;
          inkPaper(g, w, h, { corner: 8 });
        },
      ],
      item_bg_blue: fill(186, 36, ['#1e4468', '#16283c'], 'x'),
      item_bg_red: fill(186, 36, ['#6a1e18', '#381614'], 'x'),
    },
  },
  addresses: [
    [/image\/fight\/resultBanner(_1)?$/, () => ribbon(TONES.red, GOLD)],
    [/image\/fight\/resultBanner_2$/, () => ribbon(SLATE, '#a4acb4')],
    [/image\/fight\/(resultBg|areaBg2?)$/, () => paper(TONES.red.base, GOLD)],
    [/image\/fight\/resultBg3$/, () => paper(SLATE.base, '#8c949c')],
  ],
} satisfies Pictures;
