/*
 * Paints the pictures for captives: status badges, action buttons, small panels, item icons and a
 * large view of a camp at night. Each frame is a width, a height and a painter, and the painters
 * draw strictly from back to front. The camp hangs on HORIZON, where the sky ends and the ground,
 * road and fence begin. Its left half is given by hand and the right half comes from mirrored.
 */
import type { Draw, Made, Pen } from '../../brush/canvas';
import { GOLD, GOLD_DARK, GOLD_LIGHT, TONES, type Tone } from '../../brush/colours';
import {
  clear,
  cloud,
  disc,
  fade,
  fret,
  hills,
  inkPaper,
  lacquer,
  line,
  mirrored,
  polygon,
  rounded,
} from '../../brush/shapes';
import type { Pictures } from '../../features';
import { hundred } from '../../pictures/goods';
import { itemIcons } from '../../pictures/items/itemIcons';
import { wine } from '../../pictures/items/things';
import { badge } from '../../pictures/marks';
import { all, banner, helmet, rod, scroll, shape } from '../../pictures/pictograms';
import { sign } from '../heroParty/scenes';
import { dusk, inBox, motes, ribbon, shine } from '../heroParty/splendour';

const IRON: Tone = { light: '#5f7490', base: '#36465e', dark: '#171f2e' };
const HORIZON = 440;

const brazier = all(
  rod('iron', 'M38 62L26 96M62 62L74 96M50 62V92', 4),
  shape('orange', 'M28 48C16 30 38 26 36 10C46 16 46 20 48 24C52 16 52 10 56 2C74 20 84 34 72 48z'),
  shape('gold', 'M40 48C34 38 48 34 50 26C60 34 66 40 60 48z'),
  shape('bronze', 'M18 46H82C78 70 22 70 18 46z'),
);

/**
 * Draws a tent whose foot is centred on (x, y). Its own units are 124 wide and 100 high, with y
 * running up to -100 at the peak, so size 0.8 makes it about 99 by 80 pixels. The save and restore
 * keep the scale from reaching the next drawing.
 */
function tent(g: Pen, x: number, y: number, size: number): void {
  g.save();
  g.translate(x, y);
  g.scale(size, size);
  g.fillStyle = fade(g, 100, ['#8a7660', '#46362c'], 'y', -100);
  polygon(g, [-62, 0], [-58, -48], [0, -100], [58, -48], [62, 0]);
  g.fill();
  // The red band covers the bend between roof and wall, and the seams stop at -50, just above its
  // middle.
  line(g, TONES.red.base, 7, [-62, -46], [62, -46]);
  for (const across of [-30, 0, 30]) line(g, '#00000033', 1.5, [0, -100], [across, -50]);
  g.fillStyle = '#f0a848';
  polygon(g, [-15, 0], [0, -40], [15, 0]);
  g.fill();
  g.restore();
}

/** The camp by night, as the commander sees it from his tent. */
const camp: Draw = (g, w, h) => {
  g.fillStyle = fade(g, HORIZON, ['#0c1226', '#233a66', '#7a5560']);
  g.fillRect(0, 0, w, h);
  motes(g, w, 320, 50, '#dfeaff');
  shine(g, 130, 220, 110, '#dfeaff', 0.5);
  disc(g, 130, 220, 32);
  g.fillStyle = '#fff6dc';
  g.fill();
  hills(g, w, HORIZON, 190, '#141a30', 'captives');
  // The step of 15 is odd, so x % 2 alternates and neighbouring stakes differ in colour. x % 4
  // runs 0, 3, 2, 1, which makes the stakes 46, 55, 52 and 49 high in turn. Each is 14 wide and
  // leaves a gap of one pixel.
  for (let x = 0; x < w; x += 15) {
    const top = HORIZON - 46 - (x % 4) * 3;
    g.fillStyle = x % 2 ? '#33241c' : '#281b16';
    polygon(g, [x, HORIZON], [x, top + 10], [x + 7, top], [x + 14, top + 10], [x + 14, HORIZON]);
    g.fill();
  }
  g.fillStyle = fade(g, 300, ['#3a2a22', '#5a3a24', '#24160f'], 'y', HORIZON);
  g.fillRect(0, HORIZON, w, h);
  g.fillStyle = fade(g, 280, [TONES.red.dark, TONES.red.base], 'y', HORIZON);
  // The carpet widens from 100 pixels at the horizon to 400 at y 760, which gives the depth.
  polygon(g, [w / 2 - 50, HORIZON], [w / 2 + 50, HORIZON], [w / 2 + 200, 760], [w / 2 - 200, 760]);
  g.fill();
  // Everything in here is placed by its left-hand x only. The far tent comes before the near one,
  // so the larger one overlaps it, and the glow goes down before the brazier that it belongs to.
  mirrored(g, w, () => {
    line(g, GOLD_DARK, 3, [w / 2 - 44, HORIZON], [w / 2 - 186, 760]);
    tent(g, 176, HORIZON + 12, 0.8);
    tent(g, 56, HORIZON + 40, 1.3);
    shine(g, 92, 530, 150, '#ff9a3c', 0.55);
    inBox(g, hundred(brazier), 27, 490, 130, 130);
  });
  // A button lies on the right side, so nothing stands there.
  line(g, GOLD_DARK, 4, [87, 340], [87, HORIZON]);
  inBox(g, hundred(banner('帅')), 74, 300, 84, 84);
  dusk(g, w, 610, 740, h);
  // A dark veil over the top 170 pixels comes after the sky and moon, so that it dims them too.
  g.fillStyle = fade(g, 170, ['#170b09f2', '#170b09cc', '#170b0900']);
  g.fillRect(0, 0, w, 170);
  fret(g, 10, h - 18, w - 20, 12, clear(GOLD, 0.3));
};

const action = (tone: Tone): Made => [
  176,
  72,
  (g, w, h) => {
    lacquer(g, w, h, tone, 12);
    mirrored(g, w, () => cloud(g, 14, h / 2, 26, clear(GOLD, 0.8)));
  },
];

/**
 * The plate keeps 8 pixels from the edge so that the blur has room to spread.
 */
const chosen: Draw = (g, w, h) => {
  g.shadowColor = '#ffc93c';
  g.shadowBlur = 10;
  g.fillStyle = GOLD_LIGHT;
  rounded(g, 8, 8, w - 16, h - 16, 10);
  g.fill();
};

export default {
  frames: {
    capitalate: {
      icon_1: [94, 34, badge('已关押', IRON)],
      icon_2: [94, 34, badge('已释放', TONES.jade)],
      icon_3: [94, 34, badge('已归顺', TONES.red)],
      action_iron: action(IRON),
      action_jade: action(TONES.jade),
      action_red: action(TONES.red),
      action_dim: action(TONES.grey),
      chosen: [118, 118, chosen],
      look: [96, 98, sign(hundred(helmet), '查看')],
      name_band: [520, 56, ribbon('#1a0806', 1)],
      wine_card: [584, 146, (g, w, h) => inkPaper(g, w, h, { corner: 10, rim: clear(GOLD, 0.7) })],
      marker: [18, 38, (g, w, h) => lacquer(g, w, h, TONES.red, 4)],
    },
  },
  addresses: [
    [/image\/hero\/.*cityBg$/, () => [624, 980, camp]],
    ...itemIcons({ 110311: wine('bronze'), 110312: wine('jade'), 110313: scroll('劝') }),
  ],
} satisfies Pictures;
