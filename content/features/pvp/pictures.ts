/*
 * Paints the entrance hall, its four mode banners, and the arrows, seals and cards of the ranked
 * modes. Small marks are frames with a fixed size, while the hall and the banners are made when
 * their address is asked for. A banner's address ends in a number, which entry() uses to pick the
 * mode's sky, name, emblem and two keepers.
 */
import { MoneyId } from '#core/money/MoneyId';
// The entrance, and the marks that all ranked modes share.
import type { Draw, Made } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, INK, TONES } from '../../brush/colours';
import { cloud, disc, fade, glow, goldRim, inkPaper, lacquer, polygon, write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { COINS } from '../../pictures/items/coins';
import * as icon from '../../pictures/pictograms';
import { keeper, PINE, PLUM } from '../recharge/stall';
import { headed } from '../stage/pictures';
import { DUSK, NIGHT, thing, vista } from '../sweep/vista';
import { lost, won } from './verdicts';

/**
 * The order is that of the banner numbers 1 to 4. The last number in a row is the keeper in front,
 * drawn last and larger, and the one before it stands behind.
 */
const MODES = [
  [DUSK, '竞技场', icon.drum, 2002, 4001],
  [NIGHT, '群雄争霸', icon.crown, 3001, 1001],
  [PINE, '组队争锋', icon.banner('盟', 'jade'), 2003, 2001],
  [PLUM, '全面战争', icon.cup, 3005, 2004],
] as const;

function entry(pic: number): Made {
  // The address pattern lets through 1 to 4 only, so the index stays within MODES.
  const [sky, name, emblem, second, first] = MODES[pic - 1];
  return headed(
    [608, 236],
    sky,
    [name, ''],
    [
      [thing(emblem), 340, 228, 92],
      [keeper(second), 420, 234, 176],
      [keeper(first), 516, 234, 196],
    ],
  );
}

const hall: Draw = (g, w, h) => {
  // A vista comes as width, height and drawing. Only the drawing, at index 2, is needed here.
  vista(w, h, ['#1a1014', '#34201e', '#5a3424'], 'lists', [])[2](g, w, h);
  // Set before the loop, so each restore comes back to half strength and all three emblems stay
  // faint.
  g.globalAlpha = 0.5;
  for (const [x, pictogram] of [
    [78, icon.banner('演')],
    [237, icon.drum],
    [396, icon.banner('武')],
  ] as const) {
    g.save();
    g.translate(x, h - 186);
    thing(pictogram)(g, 150, 150);
    g.restore();
  }
};

const arrow = (w: number, h: number, isUp: boolean): Made => [
  w,
  h,
  (g) => {
    // Points are fractions of the size, and the down arrow mirrors them. At a height of 30 the tip
    // lies at 1.2 or at 28.8. The gradient is not mirrored, so each direction names its colours in
    // its own order, with the bright one at the tip.
    const at = (x: number, y: number) => [x * w, (isUp ? y : 1 - y) * h] as const;
    polygon(g, at(0.5, 0.04), at(0.96, 0.5), at(0.7, 0.5), at(0.7, 0.96), at(0.3, 0.96), at(0.3, 0.5), at(0.04, 0.5));
    g.fillStyle = fade(g, h, isUp ? ['#b4ff8c', '#22a122'] : ['#a81c10', '#ff7a5a']);
    g.fill();
    g.strokeStyle = INK;
    g.stroke();
  },
];

const cardBack: Draw = (g, w, h) => {
  lacquer(g, w, h, TONES.red, 14);
  g.strokeStyle = goldRim(g, h);
  g.lineWidth = 2;
  g.strokeRect(14, 14, w - 28, h - 28);
  cloud(g, 30, 44, 46, `${GOLD}99`);
  cloud(g, w - 84, h - 44, 46, `${GOLD}99`);
  disc(g, w / 2, h / 2, 58);
  g.fillStyle = glow(g, w / 2, h / 2, 58, ['#7a2a1a', '#2a0e0a']);
  g.fill();
  g.stroke();
  // Half of 88 on each side centres the cup. The origin may stay moved, as nothing is drawn after
  // it.
  g.translate(w / 2 - 44, h / 2 - 44);
  thing(icon.cup)(g, 88, 88);
};

const drawGround: Draw = (g, w, h) => {
  g.fillStyle = glow(g, w / 2, h / 2, w / 2, ['#e0802caa', '#a0381c55', '#a0381c00']);
  g.fillRect(0, 0, w, h);
  for (const x of [70, w - 150]) cloud(g, x, 104, 80, GOLD);
  write(g, '得胜翻牌', w / 2, 96, 68, { fill: GOLD_LIGHT, edge: '#3a1204' });
};

export default {
  frames: {
    arena: {
      arena_up_arrow: arrow(26, 30, true),
      arena_down_arrow: arrow(26, 30, false),
      arena_log_up_arrow: arrow(18, 22, true),
      arena_log_down_arrow: arrow(18, 22, false),
      arena_win: [64, 64, won],
      arena_lose: [64, 64, lost],
      arena_versus: [96, 96, thing(icon.swords)],
      arena_times_prop_mini: [30, 30, thing(COINS[MoneyId.ARENA_COIN])],
      arena_card_back: [176, 250, cardBack],
      arena_card_face: [176, 250, (g, w, h) => inkPaper(g, w, h, { corner: 14, lit: true, rim: GOLD })],
      arena_draw_ground: [640, 640, drawGround],
    },
  },
  addresses: [
    [/image\/arena\/mainBg$/, () => [624, 996, hall]],
    [/image\/arena\/entranceBanner\/([1-4])$/, ([, pic]) => entry(Number(pic))],
  ],
} satisfies Pictures;
