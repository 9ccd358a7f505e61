/*
 * Draws the four treasures as pictograms and sets them into buttons, halls, name plates and
 * floating clips. LOOKS ties a treasure's id to its pictogram and colour, and the buttons and
 * clips both take their look from there. The buttons are put together while the module loads, so a
 * treasure added to the catalogue without a look stops the load. The backgrounds and clips are
 * functions that wait for their address.
 */
import type { Draw, Made } from '../../brush/canvas';
import { GOLD, GOLD_DARK, GOLD_LIGHT, INK, TONES } from '../../brush/colours';
import { cloud, disc, fade, fret, mirrored, write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { hundred } from '../../pictures/goods';
import { itemIcons } from '../../pictures/items/itemIcons';
import { bars, charm, crystal } from '../../pictures/items/things';
import * as mark from '../../pictures/marks';
import { all, around, box, line, oval, type Pictogram, put, rod, shape, sign, swap } from '../../pictures/pictograms';
import { thingAt } from '../../pictures/thingAt';
import { aura, hovering, TURN } from '../godWeapon/hovering';
import { fine, paired } from '../godWeapon/shapes';
import { medallion } from '../heroSkill/signs/signs';
import { RELICS, RelicItem } from './catalogue';

/**
 * Each turn of the pattern is 18 wide and starts 26 after the last, with (x, y) at its top left.
 * Six of them from 74 end at 74 + 5 * 26 + 18 = 222.
 */
const meander = (x: number, y: number, count: number, colour: string) =>
  line(Array.from({ length: count }, (_, i) => `M${x + 26 * i} ${y + 18}v-18h18v12h-9v-5`).join(''), colour, 3);

/**
 * The curling body is one path given twice, wide in gold and then narrow in a pale tone as its
 * highlight. A change to its course has to be made in both.
 */
const seal = fine(
  shape('jade', 'M56 160l26-24h136l26 24z'),
  shape('jade', box(56, 160, 188, 100)),
  shape('gold', 'M244 260v-42l-42 42z'),
  meander(74, 170, 6, '#1c7040'),
  sign('受命于天', 144, 222, 32, '#12502c'),
  rod('gold', 'M212 128q16-34-12-42t-36 28t-36 16t-8-56', 20),
  line('M212 128q16-34-12-42t-36 28t-36 16t-8-56', '#fff2b0', 4),
  rod('gold', 'M128 52l18-22M118 50l6-24M112 132l-14 14M176 116l4 28', 6),
  shape('gold', 'M134 54q-20-12-40 4l-20 4l2 14l20 0l-14 12l30 0q26-8 22-34z'),
  shape('red', `${oval(106, 62, 3.5)}${oval(58, 92, 11)}`),
);

/**
 * The centre line is x 150: the rim runs from 46 to 254, while the parts passed to paired are
 * given for the left half.
 */
const cauldron = fine(
  shape('bronze', 'M138 200h24l-3 66h-18z'),
  paired(all(rod('bronze', 'M84 84V36h34v48', 11), shape('bronze', 'M76 180l40 20l-16 62l6 16H76l8-20z'))),
  shape('bronze', 'M58 92H242Q250 216 150 220Q50 216 58 92z'),
  shape('gold', box(46, 78, 208, 18)),
  meander(75, 106, 6, '#fff2b0'),
  paired(line('M144 180q-10-36-40-34q-20 8-6 22q12 4 12-8M150 196l-24-6', '#f5c03a', 5)),
  paired(shape('jade', oval(130, 158, 6))),
);

/**
 * The outer circle and the inner one of radius 34 are wound in opposite directions, which leaves
 * the middle open under the nonzero fill rule. The cord is given before the ring and again after
 * it, so that it also crosses the ring's upper part.
 */
const jadeRing = fine(
  rod('red', 'M150 8V112', 4),
  shape('red', 'M142 246h16l12 48h-40z'),
  shape('steel', 'M40 146a110 110 0 1 1 220 0a110 110 0 1 1-220 0zM116 146a34 34 0 1 0 68 0a34 34 0 1 0-68 0z'),
  line(`${oval(150, 146, 98)}${oval(150, 146, 46)}`, '#5aa890', 3),
  (g) => {
    // The shift carries the point (50, 50) to (150, 146), the centre of the ring. Restoring puts
    // the cord that follows back in its own coordinates.
    g.save();
    g.translate(100, 96);
    around(12, line('M50 -22q-10-2-6-10q10-6 14 4q0 16-18 18', '#5aa890', 3))(g);
    g.restore();
  },
  rod('red', 'M150 30V112', 5),
  shape('gold', oval(150, 30, 10)),
);

/**
 * The studs spread outwards row by row to follow the bell's flare: x 104 and 122 in the top row,
 * 99 and 120 in the next, 94 and 118 in the last.
 */
const bell = fine(
  rod('gold', oval(150, 30, 15), 7),
  shape('gold', `${box(138, 44, 24, 34)}M96 76H204Q228 170 238 276Q150 226 62 276Q72 170 96 76z`),
  line('M136 84V196M164 84V196M80 198H220', '#7a4a10', 3),
  paired(
    all(
      ...[102, 136, 170].flatMap((y, row) => [104 - 5 * row, 122 - 2 * row].map((x) => shape('bronze', oval(x, y, 5)))),
    ),
  ),
  meander(102, 210, 4, '#7a4a10'),
);

/**
 * By the treasure's id. The colour serves the medallion as well as the floating clip.
 */
const LOOKS: Readonly<Record<number, readonly [Pictogram, string]>> = {
  1: [seal, '#4a90e0'],
  2: [cauldron, '#48b868'],
  3: [jadeRing, '#e85038'],
  4: [bell, '#b070e8'],
};

/** A temple hall, with an altar at each of these shares of its width. */
const hall =
  (...altars: number[]): Draw =>
  (g, w, h) => {
    // Altars shrink as they share the hall: one gets 170 + 20 = 190, two get 105 each.
    const reach = 170 / altars.length + 20;
    g.fillStyle = fade(g, h, ['#1c0c0a', '#4a2016', '#2a140c']);
    g.fillRect(0, 0, w, h);
    // The floor starts at 76% of the height. Its rectangle runs on past the bottom, where the
    // canvas cuts it off.
    g.fillStyle = fade(g, h * 0.24, ['#1c0e0a', '#3a2418'], 'y', h * 0.76);
    g.fillRect(0, h * 0.76, w, h);
    for (const share of altars) {
      disc(g, w * share, h * 0.52, reach - 26);
      // The last two digits are the alpha, about three quarters, so the wall shows through a
      // little.
      g.fillStyle = '#1a100ec0';
      g.fill();
      g.strokeStyle = GOLD_DARK;
      g.lineWidth = 5;
      g.stroke();
      // The steps go from the lowest up, so that each covers part of the one before. With one
      // altar the top step has a radius of 190 * 0.76, about 144.
      for (const [y, scale, fill] of [
        [0.92, 1, '#3a1410'],
        [0.89, 1, '#8c2a1c'],
        [0.86, 0.76, '#a83c24'],
      ] as const) {
        g.beginPath();
        g.ellipse(w * share, h * y, reach * scale, (reach * scale) / 7, 0, 0, TURN);
        g.fillStyle = fill;
        g.fill();
        g.strokeStyle = GOLD;
        g.lineWidth = 2;
        g.stroke();
      }
    }
    // These coordinates are for the left side, a cloud and a pillar 30 wide.
    mirrored(g, w, () => {
      cloud(g, 110, h * 0.28, 20, '#d9b46c50');
      g.fillStyle = fade(g, 30, ['#4a0e0a', '#a83020', '#4a0e0a'], 'x');
      g.fillRect(0, 0, 30, h);
    });
    // The beam comes after the pillars because it has to cover their tops.
    g.fillStyle = '#3a0e0a';
    g.fillRect(0, 0, w, 22);
    fret(g, 6, 6, w - 12, 10, GOLD);
  };

const named =
  (colour: string, what: Pictogram, text: string): Draw =>
  (g, w, h) => {
    // At a height of 116 the medallion is 100 square and starts 4 from the top. The name, centred
    // at 102, overlaps its lower rim, which is why it is written last and with an ink edge.
    const size = h - 16;
    g.save();
    g.translate((w - size) / 2, 4);
    // The middle is left empty here, since the pictogram goes on after the restore, in the
    // coordinates of the whole picture.
    medallion(colour, () => {})(g, size, size);
    g.restore();
    thingAt(g, what, w / 2, size / 2 + 2, size * 0.7);
    write(g, text, w / 2, h - 14, 21, { font: 'Song', fill: GOLD_LIGHT, edge: INK, edgeWidth: 5 });
  };

const ofRelics = RELICS.flatMap(({ id, name, camp }): [string, Made][] => [
  [`choice_${id}`, [120, 116, named(LOOKS[id][1], LOOKS[id][0], name)]],
  [`att_add_${id}`, [220, 38, mark.badge(`${camp}阵营武将加成`, TONES.red)]],
]);

/**
 * Ids start at 1 and the list at 0, so the name plate's address takes one off. RELICS therefore
 * has to stay in the order of its ids.
 */
export default {
  frames: {
    countryTreasure: {
      step: [80, 36, mark.title('阶数')],
      transfer: [88, 92, named('#2c8c78', swap(put(seal, 0, 1.2)), '转移')],
      swap: [64, 64, hundred(swap(() => {}))],
      chosen: [
        120,
        116,
        (g, w) => {
          // This fits over a choice button of the same size: 54 is the middle of its medallion (4
          // + 100 / 2), and a radius of 51 lies just outside the medallion's 50.
          aura(g, w / 2, 56, 60, GOLD_LIGHT, 1);
          disc(g, w / 2, 54, 51);
          g.strokeStyle = GOLD_LIGHT;
          g.lineWidth = 5;
          g.stroke();
        },
      ],
      ...Object.fromEntries(ofRelics),
    },
  },
  addresses: [
    [/country\/treasureBg$/, () => [628, 456, hall(0.5)]],
    [/country\/transferBg$/, () => [547, 280, hall(0.25, 0.75)]],
    [/\/treasureName\/(\d+)$/, ([, id]) => [240, 52, mark.title(RELICS[Number(id) - 1]?.name ?? '')]],
    ...itemIcons({
      [RelicItem.LEVEL]: crystal('jade'),
      [RelicItem.STEP]: bars('gold'),
      [RelicItem.TRANSFER]: charm('移'),
    }),
  ],
  clips: [[/effect\/countryTreasure\/model(\d+)$/, ([, id]) => hovering(...LOOKS[Number(id)], 280)]],
} satisfies Pictures;
