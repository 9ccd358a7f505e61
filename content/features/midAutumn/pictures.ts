/*
 * Paints a festival under the full moon: a large night scene, a row of moon phases, bands and a
 * stall with cakes. `moon` serves both the scene and the phases, and `cake` both the stall and an
 * item's icon. The night is built from back to front, so the order of its calls decides what
 * covers what. Scattered details take their places from seeded dice, whose rolls are used in
 * sequence.
 */
import { type Draw, dice, type Pen } from '../../brush/canvas';
import { GOLD_LIGHT, type Tone } from '../../brush/colours';
import { clear, disc, fade, glow, goldRim, hills, rounded, write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { itemIcons } from '../../pictures/items/itemIcons';
import { all, around, line, oval, put, shape, sign } from '../../pictures/pictograms';
import { cloudBank, dusk, motes, shine, spark } from '../heroParty/splendour';
import { Keeper, stall } from '../recharge/stall';
import { thing } from '../sweep/vista';

const SKY = ['#070b24', '#182a5e', '#3d5a94'] as const;
const MIST: Tone = { light: '#7d92c4', base: '#34487e', dark: '#111a3c' };
/**
 * Read with the same index as SHADOWS, so the two lists must keep the same order and length.
 */
const PHASES = ['新月', '弦月', '盈月', '满月'];
/** Phases of the moon: where the shadow ends, in radii from the middle. */
const SHADOWS = [0.5, 0, -0.5, -1];

/**
 * The twelve small discs have their centres 37 from the middle and reach out to 46. The body of
 * radius 38 covers their inner halves, which leaves a scalloped edge.
 */
const cake = all(
  ...[around(12, shape('orange', oval(50, 13, 9)))],
  shape('orange', oval(50, 50, 38)),
  line(oval(50, 50, 28), '#8a3c0c', 3),
  sign('月', 50, 50, 34, '#7a2c08'),
);

function moon(g: Pen, x: number, y: number, r: number): void {
  // The halo goes first, under the disc. The highlight sits up and to the left; the far edge of
  // the disc is about 1.42 radii from it, so a gradient of 1.5 still covers it.
  shine(g, x, y, r * 2.1, '#ffe9a8', 0.75);
  disc(g, x, y, r);
  g.fillStyle = glow(g, x - r * 0.3, y - r * 0.3, r * 1.5, ['#fffdf0', '#ffefb8', '#f2c766']);
  g.fill();
}

/** Seas of the moon, where they don't come in the way of words. */
function seas(g: Pen, x: number, y: number, r: number): void {
  // Places and sizes are shares of the radius, so they grow with the moon; each spot stays inside
  // the disc.
  for (const [dx, dy, size] of [
    [-0.5, -0.35, 0.2],
    [-0.25, -0.62, 0.13],
    [0.5, -0.5, 0.16],
    [-0.68, 0.05, 0.11],
  ]) {
    disc(g, x + dx * r, y + dy * r, size * r);
    g.fillStyle = clear('#d9a23c', 0.28);
    g.fill();
  }
}

/** The jade rabbit with its mortar. */
function rabbit(g: Pen, x: number, foot: number, size: number, colour: string): void {
  g.save();
  g.translate(x, foot);
  // The shapes below are drawn for a height of about 100, with the feet near y = 0 and up being
  // negative. Each is filled by itself, so where they overlap a translucent colour becomes denser.
  g.scale(size / 100, size / 100);
  g.fillStyle = colour;
  const blob = (cx: number, cy: number, rx: number, ry: number, turn = 0) => {
    g.beginPath();
    g.ellipse(cx, cy, rx, ry, turn, 0, Math.PI * 2);
    g.fill();
  };
  blob(-18, -26, 23, 27, 0.2);
  blob(2, -62, 16, 14, 0.1);
  blob(-12, -88, 5, 19, -0.35);
  blob(1, -90, 5, 19, -0.05);
  blob(-42, -14, 8, 8);
  blob(-6, -4, 22, 6);
  blob(14, -42, 15, 4.5, -0.25);
  g.fillRect(26, -82, 5, 50);
  blob(28.5, -82, 9, 5);
  g.beginPath();
  g.moveTo(8, -32);
  g.lineTo(50, -32);
  g.quadraticCurveTo(48, -8, 38, -6);
  g.lineTo(44, 2);
  g.lineTo(14, 2);
  g.lineTo(20, -6);
  g.quadraticCurveTo(10, -8, 8, -32);
  g.fill();
  g.restore();
}

/** A twig of osmanthus in bloom, from the edge into the picture. */
function osmanthus(g: Pen, x: number, y: number, length: number, side: number): void {
  // The seed contains x, so twigs at different places get different leaves.
  const roll = dice(`osmanthus${x}`);
  const at = (t: number) => [x + side * length * t, y + Math.sin(t * 2.6) * length * 0.28] as const;
  g.beginPath();
  g.moveTo(...at(0));
  // Adding 0.1 ten times gives slightly less than 1, so the loop still reaches the tip.
  for (let t = 0; t <= 1; t += 0.1) g.lineTo(...at(t));
  g.strokeStyle = '#1c120e';
  g.lineWidth = 5;
  g.stroke();
  for (let i = 0; i < 34; i++) {
    // Leaves may go a little past the tip, up to 1.03, and hide the bare end of the twig.
    const [px, py] = at(0.08 + roll() * 0.95);
    const turn = roll() * 6.3;
    g.beginPath();
    // The centre is moved by 13 in the direction of the leaf, whose half length is 15, so its
    // inner end just crosses the twig.
    g.ellipse(px + Math.cos(turn) * 13, py + Math.sin(turn) * 13, 15, 5.5, turn, 0, Math.PI * 2);
    g.fillStyle = fade(g, 26, ['#3c6a4c', '#0f2a24'], 'y', py - 13);
    g.fill();
  }
  for (let i = 0; i < 60; i++) {
    const [px, py] = at(0.1 + roll() * 0.9);
    disc(g, px + (roll() - 0.5) * 30, py + (roll() - 0.5) * 30, 2 + roll() * 2.4);
    g.fillStyle = roll() < 0.5 ? '#ffd45c' : '#f59a24';
    g.fill();
  }
}

const night: Draw = (g, w, h) => {
  const roll = dice('mid-autumn');
  g.fillStyle = fade(g, 420, SKY);
  g.fillRect(0, 0, w, h);
  // Each star takes four rolls. One more or less would move all later stars and the sparks as
  // well.
  for (let i = 0; i < 90; i++) shine(g, roll() * w, roll() * 260, 1 + roll() * 2.4, '#e6ecff', 0.4 + roll() * 0.6);
  for (let i = 0; i < 6; i++) spark(g, roll() * w, roll() * 200, 4 + roll() * 5, '#f4f0ff');
  const [x, y, r] = [412, 132, 96];
  // Moon, seas, rabbit: each lies on the one before. The rabbit's feet are at 198 and its ears
  // near 98, well within a disc that spans 36 to 228. Clouds and hills follow and may cover them.
  moon(g, x, y, r);
  seas(g, x, y, r);
  rabbit(g, x - 2, y + 66, 92, clear('#a86c1c', 0.75));
  osmanthus(g, w + 6, 30, 190, -1);
  cloudBank(g, w, 236, 330, 34, MIST);
  hills(g, w, 330, 70, '#0d1736', 'mid-autumn');
  // From clear at 262 to solid at 352, so that the hills sink into one dark ground below.
  g.fillStyle = fade(g, 90, [clear('#0a1026', 0), '#0a1026'], 'y', 262);
  g.fillRect(0, 262, w, h - 262);
  dusk(g, w, 600, 700, h, '#060a1a');
  motes(g, w, h, 60, '#ffe08a');
};

/** A rounded band with a thin bright edge. */
const band =
  (colours: readonly string[], rim?: string): Draw =>
  (g, w, h) => {
    rounded(g, 3, 3, w - 6, h - 6, 16);
    g.fillStyle = fade(g, h, colours);
    g.fill();
    // A given rim is a thin line; without one the band gets a gold rim twice as wide.
    g.strokeStyle = rim ?? goldRim(g, h);
    g.lineWidth = rim ? 1.5 : 3;
    g.stroke();
  };

const phase =
  (at: number): Draw =>
  (g, w) => {
    const [x, y, r] = [w / 2, 37, 29];
    moon(g, x, y, r);
    // The shadow is the left half of the disc, closed by half an ellipse. For 0.5 the ellipse
    // bulges right and the shadow ends 14.5 right of the middle; for 0 it is a straight line; for
    // -0.5 it bulges left and takes away part of the half. At -1 both curves coincide and nothing
    // is dark.
    g.beginPath();
    g.arc(x, y, r, -Math.PI / 2, Math.PI / 2, true);
    g.ellipse(x, y, Math.abs(SHADOWS[at]) * r, r, 0, Math.PI / 2, -Math.PI / 2, SHADOWS[at] > 0);
    g.fillStyle = '#1d2b58';
    g.fill();
    // The path of the shadow has replaced that of the disc, so the circle is made again for its
    // outline.
    disc(g, x, y, r);
    g.strokeStyle = GOLD_LIGHT;
    g.lineWidth = 1.5;
    g.stroke();
    write(g, PHASES[at], x, 78, 23, { font: 'Song', fill: '#fff0c4', edge: '#0a1024', edgeWidth: 5 });
  };

export default {
  frames: {
    midAutumn: {
      ...Object.fromEntries(PHASES.map((_, at) => [`img_${at + 1}`, [104, 92, phase(at)]])),
      line_bg: [608, 104, band([clear('#1a2a5c', 0.86), clear('#0a1230', 0.92)], clear('#8ea4dc', 0.5))],
      fair: stall(626, 200, ['#0a1030', '#2a3c7c', '#e0b060'], Keeper.DIAO_CHAN, [
        [thing(cake), 428, 190, 96],
        [thing(put(cake, 12)), 358, 192, 68],
      ]),
    },
  },
  addresses: [
    [/activity\/operateBg\/midAutumn$/, () => [620, 846, night]],
    [/activity\/midAutumn\/rightBg$/, () => [608, 104, band([clear('#f0b848', 0.55), clear('#8a4c14', 0.55)])]],
    ...itemIcons({ 110524: cake }),
  ],
} satisfies Pictures;
