// Frames of the screens between the page's start and the city.
import { type Draw, dice, type Pen } from '../brush/canvas';
import { CINNABAR, GOLD, GOLD_LIGHT, TONES, type Tone } from '../brush/colours';
import { clear, cloud, disc, fade, glow, goldRim, lacquer, mirrored, notched, rounded, write } from '../brush/shapes';
import { cross, knob } from './buttons';
import { seal } from './goods';
import * as mark from './marks';
import * as panel from './panels';
import type { Frames } from './shared';

const { red, jade, gold, ink } = TONES;

/** The start button, which every player taps first: lacquer with a glow around it. */
const great =
  (text: string): Draw =>
  (g, w, h) => {
    // Room for the glow on all sides: of a frame of 356 by 138, the lacquer takes 320 by 102.
    const margin = 18;
    g.save();
    g.translate(w / 2, h / 2);
    // The squeeze turns the round glow into an ellipse that just fills the frame, and the square
    // below into its full area. It has to be undone before the lettering, which would be flattened
    // too.
    g.scale(1, h / w);
    g.fillStyle = glow(g, 0, 0, w / 2, ['#ffc46bcc', '#ffa24a55', '#ff8a2c00']);
    g.fillRect(-w / 2, -w / 2, w, w);
    g.restore();
    g.translate(margin, margin);
    const [inner, high] = [w - 2 * margin, h - 2 * margin];
    lacquer(g, inner, high, red, 12);
    mirrored(g, inner, () => {
      cloud(g, 16, high * 0.5, high * 0.34, clear(GOLD_LIGHT, 0.75));
    });
    write(g, text, inner / 2, high / 2, high * 0.62, {
      fill: fade(g, high, ['#fff7d8', '#ffe39a', '#f0b04a']),
      edge: '#3a0806',
      within: inner * 0.66,
    });
  };

/** The lamp that shows how full a server is. */
const lamp =
  (light: string, dark: string): Draw =>
  (g, w, h) => {
    const r = Math.min(w, h) / 2;
    // The halo takes the whole radius, the lamp 0.56 of it: 15 and 8.4 pixels in a frame of 30.
    disc(g, w / 2, h / 2, r);
    g.fillStyle = glow(g, w / 2, h / 2, r, [clear(light, 0.7), clear(light, 0)]);
    g.fill();
    disc(g, w / 2, h / 2, r * 0.56);
    g.fillStyle = fade(g, r * 1.1, [light, dark], 'y', h / 2 - r * 0.55);
    g.fill();
    g.strokeStyle = '#1a100a';
    g.lineWidth = 1.5;
    g.stroke();
  };

/** Darkens what lies behind controls at the lower edge. */
const shade: Draw = (g, w, h) => {
  g.fillStyle = fade(g, h, ['#150f0d00', '#150f0d77', '#150f0ddd', '#150f0d']);
  g.fillRect(0, 0, w, h);
};

/** A glow around a chosen seal of 110 pixels. The seal itself stays clear. */
const chosen: Draw = (g, w, h) => {
  // These numbers belong to a frame of 148 around a seal of 110. The outermost ring has radius 71
  // and ends at 72.5, within the 74 available. Only rings are stroked, nothing is filled, so the
  // seal shows through.
  const [x, y, r] = [w / 2, h / 2, 56];
  for (let i = 0; i < 14; i++) {
    disc(g, x, y, r + 2 + i);
    // The strength falls with the square of the distance: 0.34 at first, 0.085 at the eighth ring.
    g.strokeStyle = clear('#ffc46b', 0.34 * (1 - i / 14) ** 2);
    g.lineWidth = 3;
    g.stroke();
  }
  disc(g, x, y, r);
  g.strokeStyle = '#fff0bc';
  g.lineWidth = 4;
  g.stroke();
};

const die: Draw = (g, w, h) => {
  // The painter works around the origin, so the face and its dots are placed by their distance
  // from the middle, as shares of the side `s`.
  knob(jade, (pen, r) => {
    pen.rotate(-0.2);
    const s = r * 0.98;
    rounded(pen, -s / 2, -s / 2, s, s, s * 0.2);
    pen.fillStyle = fade(pen, s, ['#fffaf0', '#e0d2b4'], 'y', -s / 2);
    pen.fill();
    for (const [x, y] of [
      [0, 0],
      [-0.26, -0.26],
      [0.26, 0.26],
      [-0.26, 0.26],
      [0.26, -0.26],
    ] as const) {
      disc(pen, x * s, y * s, s * 0.09);
      // Of the five dots only the middle one has x = 0, and it alone is red.
      pen.fillStyle = x ? '#2a1a12' : CINNABAR;
      pen.fill();
    }
  })(g, w, h);
};

/** Paper between two gold rods, for a name. */
const nameSlip: Draw = (g, w, h) => {
  rounded(g, 1, 5, w - 2, h - 10, 8);
  g.fillStyle = fade(g, h, ['#1a120e', '#2a1e17', '#1d1510']);
  g.fill();
  g.strokeStyle = fade(g, w, [clear(GOLD, 0.3), GOLD_LIGHT, clear(GOLD, 0.3)], 'x');
  g.lineWidth = 2;
  g.stroke();
};

/** A window with an edge of its own, since nothing else lies around it. */
const sheet: Draw = (g, w, h) => {
  g.save();
  notched(g, 2, 2, w - 4, h - 4, 14);
  g.clip();
  panel.windowPaper(52)(g, w, h);
  // The clip must go before the edge is drawn, or the outer half of the line would be cut off. The
  // paper may have laid paths of its own, so the outline is laid again.
  g.restore();
  notched(g, 2, 2, w - 4, h - 4, 14);
  g.strokeStyle = '#0c0806';
  g.lineWidth = 5;
  g.stroke();
  // The same path once more: gold 2.5 wide on dark 5 leaves a dark line of 1.25 on either side.
  g.strokeStyle = GOLD;
  g.lineWidth = 2.5;
  g.stroke();
  notched(g, 8, 8, w - 16, h - 16, 12);
  g.strokeStyle = clear(GOLD, 0.35);
  g.lineWidth = 1;
  g.stroke();
};

/** The groove in which the bar runs, and the bar. */
const groove: Draw = (g, w, h) => {
  const high = 24;
  const y = (h - high) / 2;
  // In a frame of 640 by 51 the groove is 612 by 24. The bar of 602 by 18, placed in its middle,
  // keeps 5 pixels free at the ends and 3 above and below.
  rounded(g, 14, y, w - 28, high, high / 2);
  g.fillStyle = fade(g, high, ['#0b0705e6', '#241811e6'], 'y', y);
  g.fill();
  g.strokeStyle = goldRim(g, h);
  g.lineWidth = 2;
  g.stroke();
  mirrored(g, w, () => {
    disc(g, 15, h / 2, 9);
    g.fillStyle = fade(g, 18, [GOLD_LIGHT, GOLD, '#7a5522'], 'y', h / 2 - 9);
    g.fill();
    disc(g, 15, h / 2, 4);
    g.fillStyle = CINNABAR;
    g.fill();
  });
};

const bar: Draw = (g, w, h) => {
  rounded(g, 0, 0, w, h, h / 2);
  g.fillStyle = fade(g, w, ['#8f3a18', '#e08a2c', '#ffdf8a'], 'x');
  g.fill();
  g.save();
  // Filling does not use up the path, so this clips to the rounded bar, and the strip of light
  // cannot stick out at its ends.
  g.clip();
  g.fillStyle = '#ffffff40';
  g.fillRect(0, 1, w, h * 0.36);
  g.restore();
};

/**
 * Character, then its middle as shares of width and height. The logo and its light both read this
 * table and the size below, so that one lies exactly over the other.
 */
const TITLE = [
  ['天', 0.27, 0.44],
  ['下', 0.69, 0.52],
] as const;
const TITLE_SIZE = 0.76;

/** Only the golden characters of the logo, for the light that runs over them. */
export const logoLight: Draw = (g, w, h) => {
  for (const [text, x, y] of TITLE) write(g, text, w * x, h * y, h * TITLE_SIZE, { fill: '#ffe9b0' });
};

/** The logo: two characters written with a brush, and the writer's seal. */
export const logo: Draw = (g, w, h) => {
  const size = h * TITLE_SIZE;
  for (const [text, across, down] of TITLE) {
    const [x, y] = [w * across, h * down];
    g.save();
    g.shadowColor = '#000000cc';
    g.shadowBlur = 22;
    g.shadowOffsetY = 8;
    // Written twice: this pass casts the shadow, the next one paints the gold over it. `restore`
    // in between ends the shadow, which the second pass would otherwise cast again.
    write(g, text, x, y, size, { edge: '#3a0d08', edgeWidth: size / 8 });
    g.restore();
    write(g, text, x, y, size, {
      fill: fade(g, size, ['#fffbe2', '#ffe08a', '#e9a03a', '#b8651c'], 'y', y - size / 2),
      edge: '#3a0d08',
      edgeWidth: size / 8,
    });
  }
  const s = h * 0.17;
  // Nothing undoes this shift and turn, so the seal has to remain the last thing drawn.
  g.translate(w * 0.86, h * 0.76);
  g.rotate(0.06);
  rounded(g, 0, 0, s, s, 5);
  g.fillStyle = CINNABAR;
  g.fill();
  g.strokeStyle = '#5a0f0a';
  g.lineWidth = 2;
  g.stroke();
  write(g, '印', s / 2, s / 2, s * 0.8, { fill: '#ffe9c8' });
};

/** One head of an auspicious cloud: rings around its lower middle. */
function cloudHead(g: Pen, x: number, y: number, r: number, tone: Tone) {
  disc(g, x, y, r);
  g.fillStyle = glow(g, x, y + r * 0.3, r * 1.25, [tone.dark, tone.base, tone.light]);
  g.fill();
  for (const [share, strength] of [
    [1, 0.95],
    [0.76, 0.5],
    [0.52, 0.4],
    [0.28, 0.55],
  ] as const) {
    // Smaller rings sink towards the lower edge, so they lie closer together there. With r = 100
    // the ring of share 0.52 has radius 52 and its middle 19 lower.
    disc(g, x, y + (1 - share) * r * 0.4, r * share);
    g.strokeStyle = clear(GOLD, strength);
    g.lineWidth = share === 1 ? 3 : 1.6;
    g.stroke();
  }
}

/** A bank of clouds that reaches in from the left; its heads lap over each other like tiles. */
export const clouds =
  (tones: readonly Tone[], r: number, seed: string): Draw =>
  (g, w, h) => {
    const roll = dice(seed);
    // Rows go downwards, 0.62 r apart, so lower heads cover the feet of those above. They start
    // above the picture and go on below it, so that no gap opens at either edge.
    for (let row = 0, y = -r * 0.3; y < h + r * 1.6; row++, y += r * 0.62) {
      // The rightmost head of a row stands 1.1 to 2 r from the right edge, half an r more in odd
      // rows. The largest has radius 1.08 r, so its circle ends before the edge and the bank keeps
      // a round outline.
      const reach = w - r * (1.1 + roll() * 0.9) - (row % 2) * r * 0.5;
      for (let x = reach; x > -r; x -= r * 1.35) {
        // Row and rounded column add up to the tone: row 1 at x = 270 with r = 100 gives 1 + 3 =
        // 4, the first of two tones. An empty list falls back to ink.
        cloudHead(g, x, y, r * (0.92 + roll() * 0.16), tones[(row + Math.round(x / r)) % tones.length] ?? ink);
      }
    }
  };

export const NIGHT_CLOUDS: readonly Tone[] = [
  { light: '#38545c', base: '#213840', dark: '#14242b' },
  { light: '#2f4a54', base: '#1c313a', dark: '#101e25' },
];
export const MISTY_CLOUDS: readonly Tone[] = [
  { light: '#8fa9a4', base: '#64827f', dark: '#43605f' },
  { light: '#7f9b97', base: '#587572', dark: '#3a5554' },
];

/**
 * Screen, then frame name, then width, height and the Draw for it. Calls such as `great(...)` run
 * once when the module loads and only build the Draw; painting comes later. Sizes written into a
 * Draw, as in `chosen` and `groove`, have to fit the numbers given here.
 */
export const OPENING: Readonly<Record<string, Frames>> = {
  login: {
    skin_top: [588, 120, sheet], // margins 60, 70
    skin_button: [61, 62, knob(red, cross)],
    item: [492, 68, panel.card({ corner: 8, lit: true })],
    xinTab: [44, 44, mark.badge('新', red)],
    status_0: [30, 30, lamp('#a8a29a', '#5a554e')],
    status_1: [30, 30, lamp('#a6f07a', '#3f9a20')],
    status_2: [30, 30, lamp('#ffd06a', '#d9861c')],
    status_3: [30, 30, lamp('#ff8a6a', '#c42314')],
    server: [440, 64, panel.strip('#140d0a', GOLD)],
    start: [356, 138, great('开始游戏')],
    shade: [640, 400, shade],
    spark: [
      12,
      12,
      (g, w, h) => {
        // The last colour is clear at half the width, so the square that is filled shows no
        // corners.
        g.fillStyle = glow(g, w / 2, h / 2, w / 2, ['#fff3c8', '#ffb04acc', '#ff8a2c00']);
        g.fillRect(0, 0, w, h);
      },
    ],
    btn_bulletin: [76, 88, seal('告', red, '公告')],
    btn_suit: [76, 88, seal('16+', jade, '适龄')],
    btn_account: [76, 88, seal('换', gold, '账号')],
    btn_repair: [76, 88, seal('修', ink, '修复')],
    notice_title: [200, 40, mark.title('公告')],
    suit_tips: [200, 40, mark.title('适龄提示')],
    server_title: [200, 40, mark.title('选择服务器')],
    protocol_title: [200, 40, mark.title('用户须知')],
    agreement_title_1: [200, 40, mark.title('用户协议')],
    agreement_title_2: [200, 40, mark.title('隐私政策')],
  },
  loading: { barBg: [640, 51, groove], bar: [602, 18, bar] },
  createRole: {
    bottom: [432, 330, shade],
    btn: [356, 138, great('进入天下')],
    icon_1: [110, 110, seal('男', { light: '#5fa8e0', base: '#23639c', dark: '#0e3054' })],
    icon_2: [110, 110, seal('女', { light: '#ef8a94', base: '#b0384c', dark: '#5c0c1b' })],
    sexSelect: [148, 148, chosen],
    roll: [64, 64, die],
    name: [330, 62, nameSlip],
    title: [300, 70, mark.title('创建角色')],
  },
};
