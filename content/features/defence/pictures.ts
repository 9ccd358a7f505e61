/*
 * Paints the pictures for city defence: the city gate at dusk, shields with numerals, a button and
 * a title. The gate scene is built once as a group of road, wall pieces, gatehouse and banners,
 * and gateAtDusk places that group at a given share of the width and scale. Wrapping the scene in
 * framed adds rounded corners, a shade and a gold rim. The exported tables pair a frame name or an
 * address pattern with a width, a height and a painter.
 */
import type { Draw, Made } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, INK, TONES } from '../../brush/colours';
import { clear, disc, fade, hills, rounded, write } from '../../brush/shapes';
import { gatehouse } from '../../city/buildings/military';
import { at, flat, group } from '../../city/kit/iso';
import { banner } from '../../city/kit/props';
import { GATE_HALF, PIECE, wallPiece } from '../../city/kit/works';
import type { Pictures } from '../../features';
import { knob } from '../../pictures/buttons';
import { friends, put, shield } from '../../pictures/pictograms';
import { thingAt } from '../../pictures/thingAt';
import { person } from '../countryWar/paintings';
import { NIGHT, vista } from '../sweep/vista';

/**
 * Spreading the string gives one entry for each character, and its place gives the frame number,
 * so 壹 becomes warMap_teamIcon_1 and 拾 becomes warMap_teamIcon_10.
 */
const NUMERALS = [...'壹贰叁肆伍陆柒捌玖拾'];
const PIECES = 7;

/**
 * The half step puts the middle of the first piece half a piece beyond the gate's edge, so the
 * pieces meet without gaps. With side -1 the places come out falling, and the sort makes both
 * wings run in rising order.
 */
const pieces = (side: number) =>
  Array.from({ length: PIECES }, (_, i) => side * (GATE_HALF + PIECE * (i + 0.5)))
    .sort((a, b) => a - b)
    .map((u) => at(u, 0, wallPiece('u')));

const road = flat((g) => {
  g.fillStyle = '#c9b385';
  g.fillRect(-24, 0, 48, 600);
});

/**
 * The two lists combine into four banners, at 80 and 150 along the road and 44 to either side of
 * its middle, which is 20 outside its edge.
 */
const rampart = group(
  road,
  ...pieces(-1),
  gatehouse,
  ...pieces(1),
  ...[80, 150].flatMap((v) => [-44, 44].map((u) => at(u, v, banner('#c23a28', '守', 70)))),
);

/** The city's own gate at dusk. `across` is its place, as a share of the width. */
const gateAtDusk =
  (across: number, scale: number): Draw =>
  (g, w, h) => {
    g.fillStyle = fade(g, h * 0.3, ['#7d5a55', '#dc9c62', '#f3d9a0']);
    g.fillRect(0, 0, w, h);
    disc(g, w * 0.86, h * 0.12, h * 0.07);
    g.fillStyle = '#fbeab8';
    g.fill();
    hills(g, w, h * 0.24, h * 0.16, '#9a7f6c', 'wall far', 7);
    hills(g, w, h * 0.3, h * 0.12, '#6b6a56', 'wall near', 5);
    // The length of 0.72 and the start at 0.28 add up to the full height, so the ground's fade
    // ends just where its rectangle does.
    g.fillStyle = fade(g, h * 0.72, ['#6b6a56', '#7d8a52', '#56653a'], 'y', h * 0.28);
    g.fillRect(0, h * 0.28, w, h);
    // The rampart is drawn around its own origin. Restoring afterwards matters, because the shade
    // below is measured in the picture's own units.
    g.save();
    g.translate(w * across, h * 0.72);
    g.scale(scale, scale);
    rampart(g);
    g.restore();
    g.fillStyle = fade(g, h * 0.3, [clear(INK, 0), clear(INK, 0.85)], 'y', h * 0.7);
    g.fillRect(0, h * 0.7, w, h);
  };

const framed =
  (draw: Draw): Draw =>
  (g, w, h) => {
    // The clip keeps the scene inside the rounded corners. It has to be undone before the rim is
    // stroked, or it would cut off the outer half of the line.
    g.save();
    rounded(g, 1, 1, w - 2, h - 2, 10);
    g.clip();
    draw(g, w, h);
    g.fillStyle = fade(g, w * 0.75, [clear(INK, 0.92), clear(INK, 0.7), clear(INK, 0)], 'x');
    g.fillRect(0, 0, w, h);
    g.restore();
    // The outline is laid again because restoring brings back the clip and the styles but not the
    // path.
    rounded(g, 1, 1, w - 2, h - 2, 10);
    g.strokeStyle = clear(GOLD, 0.8);
    g.lineWidth = 1.5;
    g.stroke();
  };

const alliesButton: Draw = (g, w, h) => {
  g.save();
  // Passing the width twice gives the knob a square of 104, so the name sits near the foot of the
  // 116 high picture.
  knob(TONES.jade, (g, r) => thingAt(g, put(friends, 0, 1, 0, -6), 0, 0, r * 1.4))(g, w, w);
  g.restore();
  write(g, '盟友协防', w / 2, h - 16, 25, { font: 'Song', fill: GOLD_LIGHT, edge: INK, within: w });
};

const defendersTitle: Draw = (g, w, h) => {
  framed(gateAtDusk(0.74, 0.72))(g, w, h);
  thingAt(g, shield('守'), 70, h / 2, 76);
  write(g, '驻守部队', 196, h / 2, 38, { fill: GOLD_LIGHT, edge: INK });
};

const teamIcon = (numeral: string): Made => [52, 52, (g, w, h) => thingAt(g, shield(numeral), w / 2, h / 2, w)];

export default {
  frames: {
    coDefense: {
      friend_coDefense_btn: [104, 116, alliesButton],
      coDefense_rampart: [546, 140, framed(gateAtDusk(0.8, 0.52))],
    },
    warMap: {
      warMap_defendingTeamTitle: [546, 200, defendersTitle],
      ...Object.fromEntries(NUMERALS.map((numeral, i) => [`warMap_teamIcon_${i + 1}`, teamIcon(numeral)])),
    },
  },
  addresses: [
    [/\/wallBanner$/, () => [624, 320, gateAtDusk(0.52, 1.1)]],
    [/\/compensateBg$/, () => vista(640, 344, NIGHT, 'compensation', [person(1001, 120, 342, 270)])],
  ],
} satisfies Pictures;
