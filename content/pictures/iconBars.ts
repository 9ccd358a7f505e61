// The icons of the main screen's bars: a thing on a lacquer medallion, with the function's name across its foot.

import type { Draw, Pen } from '../brush/canvas';
import { GOLD, GOLD_DARK, GOLD_LIGHT, TONES, type Tone } from '../brush/colours';
import { clear, disc, fade, glow, notched, rounded, write } from '../brush/shapes';
import classes from '../tables/activityClassify.json';
import functions from '../tables/functionOpen.json';
import * as mark from './marks';
import * as p from './pictograms';
import type { Frames } from './shared';
import { thingAt } from './thingAt';

const { red, grey } = TONES;
/**
 * `medallion` spends a tone's three shades from the lit spot outwards, so each tone has to run
 * from light to dark.
 */
const teal: Tone = { light: '#4f9c8c', base: '#22605a', dark: '#0e2c2c' };
const blue: Tone = { light: '#5590c8', base: '#24507e', dark: '#0e2240' };
const plum: Tone = { light: '#a468b8', base: '#5e2c78', dark: '#2a1040' };
const amber: Tone = { light: '#f0b050', base: '#a8621c', dark: '#502808' };
/**
 * Its single shades also colour `mainUI_queue_fill` and `mainUI_queue_offer`, so a change here
 * reaches more than the medallions.
 */
const green: Tone = { light: '#8fd860', base: '#3a8c28', dark: '#14400e' };

/**
 * Two functions may share a look, as 718 and 719 do; then only the caption tells their icons
 * apart.
 */
type Look = readonly [thing: p.Pictogram, tone: Tone];

const NUMERALS = [...'壹贰叁肆伍陆柒捌玖拾'];
/**
 * The ids have to follow one another in the order of the numerals: `series(675, …)` gives 壹 to 675
 * and 拾 to 684, and the tallies take up 685 to 694.
 */
const series = (first: number, look: (numeral: string) => Look) =>
  Object.fromEntries(NUMERALS.map((numeral, i) => [first + i, look(numeral)]));

/** By function id. */
const LOOKS: Readonly<Record<number, Look>> = {
  301: [p.gate, red],
  302: [p.banner('蛮', 'jade'), amber],
  303: [p.helmet, red],
  304: [p.helmet, plum],
  630: [p.rise, red],
  631: [p.book('问'), amber],
  632: [p.friends, teal],
  633: [p.shop, blue],
  634: [p.list, teal],
  635: [p.dragon, blue],
  636: [p.stamp, red],
  637: [p.formation, teal],
  638: [p.medal('爵'), plum],
  ...series(675, (numeral) => [p.banner(numeral), blue]),
  ...series(685, (numeral) => [p.tally(numeral), teal]),
  700: [p.drum, amber],
  701: [p.purse('福'), teal],
  702: [p.medal('贵'), red],
  703: [p.talk('客'), plum],
  704: [p.list, blue],
  705: [p.ranks, red],
  706: [p.share, teal],
  707: [p.hourglass, plum],
  708: [p.envelope, amber],
  709: [p.calendar('七'), blue],
  710: [p.star, teal],
  711: [p.crown, red],
  712: [p.swap(p.banner('')), blue],
  713: [p.banner('合'), teal],
  714: [p.swords, red],
  715: [p.gate, plum],
  716: [p.shield('军'), blue],
  717: [p.crown, plum],
  718: [p.gate, red],
  719: [p.gate, red],
  720: [p.scroll('告'), teal],
  721: [p.helmet, amber],
  722: [p.scroll('赏'), red],
  723: [p.swap(p.helmet), teal],
  724: [p.swap(p.helmet), plum],
  726: [p.ingot, red],
  727: [p.gift('orange'), plum],
  728: [p.tally('霸'), plum],
  729: [p.gift('red'), blue],
  730: [p.ranks, teal],
  731: [p.scroll('悬'), plum],
  732: [p.fireworks, red],
  733: [p.lantern('庆'), plum],
  734: [p.cup, blue],
  735: [p.ingots, teal],
  736: [p.gift('jade'), red],
  737: [p.stamp, plum],
  738: [p.fireworks, blue],
  739: [p.helmet, blue],
  740: [p.sword, plum],
  741: [p.lucky('春'), amber],
  742: [p.flower, teal],
  743: [p.friends, amber],
  744: [p.dumpling, amber],
  745: [p.lotus, blue],
  746: [p.heart, plum],
  747: [p.moon, blue],
  748: [p.banner('庆'), amber],
  749: [p.pumpkin, plum],
  750: [p.snow, blue],
  751: [p.fir, red],
  752: [p.calendar('元'), teal],
  753: [p.lucky('喜'), teal],
  754: [p.bowl, red],
  755: [p.medal('庆'), blue],
  756: [p.ingots, red],
  757: [p.lantern('乐'), teal],
  758: [p.scroll('贤'), green],
};

/** Icons of the activity classes, by the number that the table `activityClassify` gives for them. */
const CLASS_LOOKS: Readonly<Record<number, Look>> = {
  901: [p.lantern('节'), amber],
  902: [p.banner('季'), teal],
  903: [p.gift('red'), plum],
  904: [p.cup, red],
};

/**
 * Works from the outside in, and `r` is the outermost edge. With r = 30 the dark disc has radius
 * 30 and the coloured one 27.5; the gold stroke, 3 wide, covers 26 to 29, so a dark line of 1
 * stays visible around it.
 */
function medallion(g: Pen, x: number, y: number, r: number, tone: Tone): void {
  disc(g, x, y, r);
  g.fillStyle = '#130d09';
  g.fill();
  disc(g, x, y, r - 2.5);
  // The light sits a fifth of the radius above the middle. With r = 30 the foot of the coloured
  // disc is 33.5 away from it, just inside the gradient's 34.5, so the darkest shade falls at the
  // foot.
  g.fillStyle = glow(g, x, y - r * 0.2, r * 1.15, [tone.light, tone.base, tone.dark]);
  g.fill();
  g.strokeStyle = fade(g, r * 2, [GOLD_LIGHT, GOLD, GOLD_DARK, GOLD], 'y', y - r);
  g.lineWidth = 3;
  g.stroke();
  disc(g, x, y, r - 6);
  g.strokeStyle = clear(GOLD, 0.35);
  g.lineWidth = 1;
  g.stroke();
}

/**
 * `y` is the middle of both the band and the text. The band has the same dark colour at its ends
 * but no opacity there, so it melts into the picture at both sides.
 */
function caption(g: Pen, name: string, w: number, y: number, size: number): void {
  g.fillStyle = fade(g, w, ['#120a0600', '#120a06d0', '#120a06d0', '#120a06d0', '#120a0600'], 'x');
  g.fillRect(0, y - size / 2, w, size);
  write(g, name, w / 2, y, size, { font: 'Song', fill: '#fff4d0', edge: '#1a0d06', edgeWidth: 3.5, within: w - 3 });
}

const icon =
  ([thing, tone]: Look, name: string): Draw =>
  (g, w) => {
    medallion(g, w / 2, 30, 30, tone);
    // At size 42 around 27 the thing ends at 48, and the caption's band begins at 47.5, so the
    // name hides next to nothing of it.
    thingAt(g, thing, w / 2, 27, 42);
    caption(g, name, w, 56, 17);
  };

/** Shown smaller than it is drawn. The arrow says that there is more to its left. */
const classIcon =
  ([thing, tone]: Look, name: string): Draw =>
  (g, w) => {
    medallion(g, w / 2, 33, 33, tone);
    thingAt(g, thing, w / 2, 29, 46);
    caption(g, name, w, 60, 20);
    g.beginPath();
    g.moveTo(11, 22);
    g.lineTo(2, 31);
    g.lineTo(11, 40);
    g.closePath();
    // Round joins keep the outline inside the frame: the tip at x = 2 reaches 0.5, while a mitred
    // corner would stick out past 0.
    g.lineJoin = 'round';
    g.strokeStyle = '#1a0d06';
    g.lineWidth = 3;
    // Stroked before it is filled, so the gold covers the inner half of the dark line and 1.5 of
    // it remains as an edge.
    g.stroke();
    g.fillStyle = GOLD_LIGHT;
    g.fill();
  };

/** The first purchase's icon. It stands alone beside the column, so it shines. */
export const firstPay: Draw = (g, w) => {
  // The medallion has radius 31 and hides the middle of this light; what shows is the ring from
  // there to 38, where the colour has faded to nothing.
  g.fillStyle = glow(g, w / 2, 36, 38, ['#ffe08a', '#ffe08a', '#ffe08acc', '#ffe08a00']);
  g.fillRect(0, 0, w, 76);
  medallion(g, w / 2, 36, 31, red);
  thingAt(g, p.ingots, w / 2, 32, 50);
  write(g, '首充', w / 2, 63, 27, {
    fill: fade(g, 24, ['#fffbe0', '#ffc93c'], 'y', 51),
    edge: '#4a0805',
    edgeWidth: 5,
  });
};

/** A shade that lets the scene through; it stretches between 20 from the top and 20 from the foot. */
const column: Draw = (g, w, h) => {
  // The shape ends at h + 21, so its lower corners and bottom line fall outside the frame and the
  // sides run straight down. The upper corners end at 19, within the 20 that don't stretch.
  rounded(g, 11, 1, w - 22, h + 20, 18);
  // The column fades out at the foot, since the last icon's text hangs below it.
  g.fillStyle = fade(g, 18, ['#14100d80', '#14100d00'], 'y', h - 18);
  g.fill();
  // Fades over the same 18 as the fill, or the gold sides would outlast the shade.
  g.strokeStyle = fade(g, 18, [clear(GOLD, 0.4), clear(GOLD, 0)], 'y', h - 18);
  g.lineWidth = 1;
  g.stroke();
};

const tray: Draw = (g, w, h) => {
  // The path lies 1 inside the frame, so a stroke of 1.5 isn't cut off. The notches end at 6,
  // within the smallest stretch margin given for a tray, 7.
  notched(g, 1, 1, w - 2, h - 2, 5);
  g.fillStyle = '#2a2019f0';
  g.fill();
  g.strokeStyle = GOLD;
  g.lineWidth = 1.5;
  g.stroke();
};

/**
 * Measures by the width alone, so it needs a square frame: 72 gives a centre of 36 and a radius of
 * 36.
 */
const builder =
  (tone: Tone): Draw =>
  (g, w) =>
    medallion(g, w / 2, w / 2, w / 2, tone);

const builderForHire: Draw = (g, w, h) => {
  builder(grey)(g, w, h);
  g.globalAlpha = 0.5;
  thingAt(g, p.hammer, w / 2 - 6, 30, 42);
  // Without this the lock would be half transparent like the hammer behind it.
  g.globalAlpha = 1;
  // The origin stays moved, so a drawing step added after the lock would be shifted by 38 and 20
  // as well.
  g.translate(38, 20);
  mark.lock(g, 24, 30);
};

/** Leans to the right, with the end of its handle at (12, 42). */
const hammer: Draw = (g) => {
  // Moving comes before turning, so that the hammer swings about the end of its handle; the other
  // way round, the turn would carry that point away from (12, 42).
  g.translate(12, 42);
  g.rotate(0.5);
  thingAt(g, p.hammer, 0, -20, 44);
};

const pill =
  (colours: readonly string[], rim?: string): Draw =>
  (g, w, h) => {
    // Leaves room for the outer half of the rim's stroke. Without a rim the shape fills the frame,
    // and its corners of 4 fit the margins of `mainUI_queue_fill`.
    const inset = rim ? 1 : 0;
    rounded(g, inset, inset, w - 2 * inset, h - 2 * inset, rim ? 6 : 4);
    g.fillStyle = fade(g, h, colours);
    g.fill();
    if (!rim) return;
    g.strokeStyle = rim;
    g.lineWidth = 1.5;
    g.stroke();
  };

const newcomerShield: Draw = (g, w) => {
  medallion(g, w / 2, w / 2, w / 2, teal);
  thingAt(g, p.shield('护'), w / 2, w / 2 + 2, w * 0.68);
};

/**
 * Rows without a look are left out, because `icon` takes its look apart as soon as it is called,
 * and a missing one would throw while the module loads.
 */
const named = Object.values(functions).filter(({ fun_id }) => fun_id in LOOKS);

/** The frames for the icon bars on the sheet `mainUI`. */
export const ICON_BARS: Frames = {
  ...Object.fromEntries(named.map(({ fun_id, name }) => [`mainUI_icon${fun_id}`, [76, 67, icon(LOOKS[fun_id], name)]])),
  ...Object.fromEntries(
    Object.values(classes).map(({ icon, name }) => [
      `mainUI_icon${icon}`,
      [80, 80, classIcon(CLASS_LOOKS[icon], name)],
    ]),
  ),
  mainUI_btn_scale: [32, 20, tray], // margins 14, 8
  mainUI_imgIconBg: [106, 45, column], // margins 21, 20
  mianUI_btnBarBg1: [56, 114, tray], // margins 7, 56
  mainUI_queue_idle: [72, 72, builder(amber)],
  mainUI_queue_busy: [72, 72, builder(blue)],
  mainUI_queue_free: [72, 72, builder(green)],
  mainUI_queue_locked: [72, 72, builderForHire],
  mainUI_queue_hammer: [48, 48, hammer],
  mainUI_queue_plate: [80, 22, pill(['#14100de8', '#2c231de8'], GOLD)],
  mainUI_queue_fill: [16, 16, pill([green.base, green.base, green.dark])], // margins 4, 4
  mainUI_queue_offer: [48, 24, pill([green.light, green.base, green.base], GOLD_LIGHT)],
  mainUI_newcomer_shield: [88, 88, newcomerShield],
};
