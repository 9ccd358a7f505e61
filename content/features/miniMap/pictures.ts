// The minimaps, and the marks on them.
import type { Draw, Made } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, INK, TONES } from '../../brush/colours';
import { clear, disc, fade, fret, glow, lacquer, line, polygon } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { arrowHead, button } from '../../pictures/buttons';
import { all, banner, box, oval, type Paint, type Pictogram, shape } from '../../pictures/pictograms';
import { areaChart, backdrop, wholeChart, worldChart } from './charts';

/** By camp. The first is for players without one. */
const CAMPS: readonly (readonly [colour: string, paint: Paint, word: string])[] = [
  ['#e1c143', 'gold', '群'],
  ['#2a9fe0', 'blue', '魏'],
  ['#e03a2a', 'red', '吴'],
  ['#3fbf52', 'jade', '蜀'],
];
/**
 * The place in this list, counted from 1, ends the name of a city's picture. From the third on,
 * the gatehouse has a second roof.
 */
const CITY_SIDES = [42, 48, 54, 66];

/**
 * Stretches a sign of 100 by 100 units over the whole picture. Width and height scale separately,
 * so the pin at 22 by 24 becomes slightly taller.
 */
const fitted =
  (what: Pictogram): Draw =>
  (g, w, h) => {
    g.scale(w / 100, h / 100);
    what(g);
  };

/**
 * The main roof comes after the wooden storey and overlaps its upper part. A low gatehouse spreads
 * an empty list, which adds nothing.
 */
const gatehouse = (roof: Paint, isTall: boolean) =>
  all(
    shape('paper', 'M10 94l5-32h70l5 32z'),
    shape('ink', 'M40 94v-12a10 10 0 0 1 20 0v12z'),
    shape('wood', box(28, 46, 44, 16)),
    shape(roof, 'M6 46q18 0 26-16h36q8 16 26 16q-6 8-16 8h-56q-10 0-16-8z'),
    ...(isTall ? [shape(roof, 'M18 22q14 0 20-15h24q6 15 20 15q-5 8-13 8h-38q-8 0-13-8z')] : []),
  );

const point =
  (colour: string, r: number): Draw =>
  (g, w, h) => {
    disc(g, w / 2, h / 2, r);
    // The highlight is moved up and to the left. The colour is listed twice, so that the white
    // fades out by the middle of the gradient and the rest is even.
    g.fillStyle = glow(g, w / 2 - r / 3, h / 2 - r / 3, r, ['#ffffff', colour, colour]);
    g.fill();
    g.strokeStyle = INK;
    // The outline grows with the point. At radius 3 it is 0.75 wide and reaches 3.375, which still
    // fits the dot's width of 7.
    g.lineWidth = r / 4;
    g.stroke();
  };

const ground = (camp: number): Made => [
  340,
  174,
  (g, w, h) => {
    polygon(g, [w / 2, 2], [w - 4, h / 2], [w / 2, h - 2], [4, h / 2]);
    // Thin enough for the map to show through, while the edge in the same colour stays clear.
    g.fillStyle = clear(CAMPS[camp][0], 0.3);
    g.fill();
    g.strokeStyle = clear(CAMPS[camp][0], 0.8);
    g.lineWidth = 2;
    g.stroke();
  },
];

/** Points at the city from its right, its left, or from below. */
function attackArrow(direction: number, camp: number): Made {
  const arrow: Draw = (g, w, h) => {
    g.translate(w / 2, h / 2);
    // The arrow is drawn pointing right. Direction 0 turns it to the left, for a place right of
    // the city; 1 leaves it as it is; 2 turns it upwards.
    g.rotate([Math.PI, 0, -Math.PI / 2][direction]);
    polygon(g, [-28, -5], [0, -3], [0, -9], [16, 0], [0, 9], [0, 3], [-28, 5], [-23, 0]);
    g.fillStyle = CAMPS[camp][0];
    g.fill();
    g.strokeStyle = INK;
    g.lineWidth = 1.5;
    g.stroke();
  };
  // The upright arrow needs a tall picture. It is 18 across, so its outline just fits the 20.
  return direction === 2 ? [20, 80, arrow] : [60, 20, arrow];
}

const dome: Draw = (g, w, h) => {
  disc(g, w / 2, h / 2 - 2, 33);
  // Clear in the middle and brighter towards the edge, so that the city under it stays visible.
  g.fillStyle = glow(g, w / 2, h / 2, 33, ['#bfe8ff00', '#bfe8ff22', '#d8f4ffbb']);
  g.fill();
  g.strokeStyle = '#ffffffdd';
  g.lineWidth = 1.5;
  g.stroke();
};

const cursor: Draw = (g, w) => {
  g.translate(w / 2, w / 2);
  // The wide dark pass comes first and leaves an edge round the golden one. Four quarter turns
  // make a full one, so the second pass starts at the same angle and meets the first.
  for (const [colour, width] of [
    [INK, 5],
    [GOLD_LIGHT, 2.5],
  ] as const) {
    for (let side = 0; side < 4; side++) {
      g.rotate(Math.PI / 2);
      line(g, colour, width, [6, 0], [18, 0]);
    }
    // The ring crosses the middle of the ticks, which run from 6 to 18. It sets no style here and
    // depends on the colour and width that `line` used just before.
    disc(g, 0, 0, 12);
    g.stroke();
  }
};

const header: Draw = (g, w, h) => {
  // The shade covers the full height and fades to nothing at the bottom; the red bar is then
  // painted over its first 68.
  g.fillStyle = fade(g, h, [clear(INK, 0.85), clear(INK, 0.8), clear(INK, 0.6), clear(INK, 0)]);
  g.fillRect(0, 0, w, h);
  g.fillStyle = fade(g, 68, [TONES.red.dark, '#2c1210']);
  g.fillRect(0, 0, w, 68);
  // At a width of 640 the frets run from 80 to 190 and from 450 to 560, equally far from both
  // ends.
  for (const x of [80, w - 190]) fret(g, x, 28, 110, 12, clear(GOLD, 0.35));
  line(g, GOLD, 2, [0, 68], [w, 68]);
};

const tab = (turn: number): Made => [
  24,
  64,
  (g, w, h) => {
    lacquer(g, w, h, TONES.red, 5);
    // The arrowhead is drawn round the origin, so that comes to the middle after the lacquer is
    // done.
    g.translate(w / 2, h / 2);
    arrowHead(turn)(g, 17);
  },
];

const pin = all(
  shape('gold', 'M50 96C26 66 14 54 14 38a36 34 0 0 1 72 0c0 16-12 28-36 58z'),
  shape('red', oval(50, 38, 14)),
);

/**
 * The word defaults to the camp's own; the merged flags pass another and keep the camp's colour.
 */
const flag = (camp: number, word = CAMPS[camp][2]): Made => [54, 54, fitted(banner(word, CAMPS[camp][1]))];

/**
 * Collects the pairs of all four camps in one object. A repeated name would replace the earlier
 * picture, so the names made here contain the camp's number.
 */
const byCamp = (make: (camp: number) => (readonly [name: string, picture: Made])[]) =>
  Object.fromEntries(CAMPS.flatMap((_, camp) => make(camp)));

/**
 * The indices become parts of names: camp 1 with the third side gives `miniMap_city_1_3`, 54 wide
 * and with two roofs. The player points have radii of 5.5, 7 and 8.5 in pictures of one size, so
 * their middles stay in place.
 */
export default {
  frames: {
    miniMap: {
      ground_blue: ground(1),
      ground_red: ground(2),
      ground_green: ground(3),
      miniMap_cursor: [39, 39, cursor],
      miniMap_shield: [72, 72, dome],
      miniMap_header: [640, 150, header],
      miniMap_button: [200, 68, button(TONES.jade)],
      ...byCamp((camp) => [[`miniMap_dot${camp}`, [7, 8, point(CAMPS[camp][0], 3)]]]),
      ...byCamp((camp) =>
        [1, 2, 3].map((n) => [`miniMap_player_${camp}_${n}`, [36, 36, point(CAMPS[camp][0], 4 + 1.5 * n)]]),
      ),
      ...byCamp((camp) => [0, 1, 2].map((n) => [`miniMap_AtkArr_${n}_${camp}`, attackArrow(n, camp)])),
      ...byCamp((camp) =>
        CITY_SIDES.map((side, n) => [
          `miniMap_city_${camp}_${n + 1}`,
          [side, side, fitted(gatehouse(CAMPS[camp][1], n > 1))],
        ]),
      ),
    },
    warMap: {
      warMap_miniMap_mineIcon: [22, 24, fitted(pin)],
      warMap_scaleIcon_1: tab(0),
      warMap_scaleIcon_2: tab(Math.PI),
    },
    mainUI: byCamp((camp) => [
      [`mainUI_camp${camp}`, flag(camp)],
      [`mainUI_merge_camp${camp}`, flag(camp, '盟')],
    ]),
    campIcon1: byCamp((camp) => [
      [`flag_${camp}`, flag(camp)],
      [`merge_flag_${camp}`, flag(camp, '盟')],
    ]),
  },
  addresses: [
    [/image\/map\/miniMap_map_1$/, () => [1190, 610, areaChart(1)]],
    [/image\/map\/miniMap_2$/, () => [200, 200, areaChart(0.4)]],
    [/image\/map\/miniMap$/, () => [620, 460, wholeChart]],
    [/image\/map\/miniWorldMap$/, () => [640, 1385, worldChart]],
    [/image\/map\/screen\/gameBg$/, () => [640, 1386, backdrop]],
  ],
} satisfies Pictures;
