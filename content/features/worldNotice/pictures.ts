/*
 * Paints the notices of four events: for each a tall picture with its name and slogan, and a small
 * icon. Both look up the same entry by the digit caught from the address, and the patterns admit
 * only 1 to 4, so an entry is always found. Two smaller stage pictures, the tabs, the badges and
 * two round buttons complete the table. The scenes come from `vista`, which gets a sky, a name and
 * the props to set into it.
 */
import type { Draw, Made } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, TONES, type Tone } from '../../brush/colours';
import { clear, fade, fret, glow, inkPaper, lacquer, write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { coffer, granary } from '../../pictures/items/things';
import * as icon from '../../pictures/pictograms';
import { halfFigure, personOf } from '../hero/people/views';
import { palace, ROYAL_SKY, roundButton } from '../royal/windows/pictures';
import { DUSK, type Prop, thing, vista } from '../sweep/vista';
import { village } from '../warmap/art/places';

const JUNGLE = ['#10241c', '#3c5a30', '#d8a050'];
const MORNING = ['#123038', '#2e7070', '#f0d08c'];
/**
 * These are ids for `personOf`.
 */
const [CAO_CAO, SUN_SHANGXIANG, LU_BU, MENG_HUO, ZHU_RONG] = [1001, 3005, 4001, 4010, 4011];
/** The height of the scene. Only tall phones show its first `MORE` pixels, and the last `MORE` of the paper below. */
const SCENE = 561;
/**
 * The picture is 826 + 2 * 115 = 1056 high. What must be seen on short phones too is placed `MORE`
 * lower than the top.
 */
const MORE = 115;

interface Notice {
  readonly words: readonly [name: string, slogan: string];
  readonly sky: readonly string[];
  readonly icon: icon.Pictogram;
  readonly props: readonly Prop[];
}

/**
 * Sets the figure on the scene's lower edge, where the painting cuts it off.
 */
const person = (id: number, x: number, size: number): Prop => [halfFigure(personOf(id)), x, SCENE, size];

const hamlet: Draw = (g) => {
  g.scale(1.9, 1.9);
  village(g);
};

/** By the notice's type. */
const NOTICES: Readonly<Record<string, Notice>> = {
  1: {
    words: ['名将讨伐', '群雄并起 谁敢一战'],
    sky: DUSK,
    icon: icon.helmet,
    props: [person(LU_BU, 452, 400)],
  },
  2: {
    words: ['南蛮入侵', '蛮兵压境 同心守土'],
    sky: JUNGLE,
    icon: icon.banner('蛮', 'jade'),
    props: [person(ZHU_RONG, 170, 280), person(MENG_HUO, 436, 360)],
  },
  3: {
    words: ['皇城战', '问鼎中原 号令天下'],
    sky: ROYAL_SKY,
    icon: icon.crown,
    props: [[palace(0.62), 210, MORE + 350, 0], person(CAO_CAO, 420, 390)],
  },
  4: {
    words: ['占领村庄', '驻兵安民 按时纳贡'],
    sky: MORNING,
    icon: granary,
    props: [[hamlet, 210, MORE + 340, 0], person(SUN_SHANGXIANG, 450, 390)],
  },
};

const painting = ({ words: [name, slogan], sky, props }: Notice): Made => [
  604,
  826 + 2 * MORE,
  (g, w, h) => {
    // Covers the whole picture first; the scene then hides its upper 561 pixels and leaves 495 of
    // paper.
    inkPaper(g, w, h, { corner: 0 });
    // Only the third part, the painter, is needed, since the size is already known here.
    const [, , scene] = vista(w, SCENE, sky, name, props);
    g.save();
    g.beginPath();
    g.rect(0, 0, w, SCENE);
    // Keeps the figures from running over the paper. It has to be lifted before the frets, which
    // lie at 689, below the scene, and would otherwise not appear.
    g.clip();
    scene(g, w, SCENE);
    g.restore();
    write(g, name, 30, MORE + 52, 54, { edge: '#3a1204', align: 'left' });
    write(g, slogan, 32, MORE + 102, 22, { fill: GOLD_LIGHT, edge: '#24100c', align: 'left' });
    // At a width of 604 the frets start at 40 and 414, and each is 150 wide, so both sides keep a
    // margin of 40.
    for (const x of [40, w - 190]) fret(g, x, MORE + 574, 150, 10, clear(GOLD, 0.5));
  },
];

const stage = (name: string, sky: readonly string[], sign: icon.Pictogram): Made =>
  [
    284,
    116,
    (g, w, h) => {
      // The scene fills this picture, so it needs no clip. The sign stands at the right, clear of
      // the left edge where the name begins.
      const [, , scene] = vista(w, h, sky, name, [[thing(sign), w - 58, h - 10, 92]]);
      scene(g, w, h);
      write(g, name, 18, h / 2, 30, { edge: '#24100c', align: 'left' });
    },
  ] as const;

const tab =
  (tone: Tone | null): Draw =>
  (g, w, h) => {
    // No tone means the tab that is off, which is plain paper.
    if (!tone) {
      inkPaper(g, w, h, { corner: 10 });
      return;
    }
    lacquer(g, w, h, tone, 10);
    // The outer colour is the same yellow with no opacity, so the light fades without changing its
    // tint.
    g.fillStyle = glow(g, w / 2, h * 0.42, 60, ['#fff0c0aa', '#fff0c000']);
    g.fillRect(6, 6, w - 12, h - 12);
  };

const badge =
  (colours: readonly string[]): Draw =>
  (g, w, h) => {
    g.beginPath();
    g.roundRect(1, 1, w - 2, h - 2, 6);
    g.fillStyle = fade(g, h, colours);
    g.fill();
    g.strokeStyle = GOLD_LIGHT;
    g.lineWidth = 1.5;
    g.stroke();
  };

export default {
  frames: {
    gamePlayNotice: {
      tab_on: [148, 128, tab(TONES.red)],
      tab_off: [148, 128, tab(null)],
      state_bg_green: [90, 27, badge(['#6cc04c', '#2c7a24'])],
      state_bg_orange: [90, 27, badge(['#e89a3c', '#a8541c'])],
      royalStore: roundButton(coffer('red'), '商店'),
      nanbanShop: roundButton(icon.shop, '商店'),
    },
  },
  addresses: [
    [/guide\/noticeBg_([1-4])$/, ([, type]) => painting(NOTICES[type])],
    [/guide\/noticeIcon\/([1-4])$/, ([, type]) => [78, 78, thing(NOTICES[type].icon)]],
    [/image\/gamePlayNotice\/nanban\/stage1$/, () => stage('蛮营出没', JUNGLE, icon.swords)],
    [/image\/gamePlayNotice\/nanban\/stage2$/, () => stage('蛮兵攻城', DUSK, icon.gate)],
  ],
} satisfies Pictures;
