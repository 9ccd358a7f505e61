// The reports of the world map: their rows in the mail, and their details.
import type { Draw, Made } from '../../brush/canvas';
import { GOLD, quality, TONES, type Tone } from '../../brush/colours';
import { clear, cloud, disc, fade, glow, goldRim, hills, inkPaper, mirrored } from '../../brush/shapes';
import type { Pictures } from '../../features';
import * as mark from '../../pictures/marks';
import * as panel from '../../pictures/panels';
import * as icon from '../../pictures/pictograms';
import { thing } from '../sweep/vista';
import { GOLDEN, rowTitle } from './rowTitle';

/**
 * Light, middle and dark, in the same order as GOLDEN, so that rowTitle and mark.title can take
 * either. The ribbon of a defeat uses the middle one alone as its trim.
 */
const SILVER = ['#f4f6f8', '#b8c0c8', '#8c96a0'];
const SLATE: Tone = { light: '#66727e', base: '#3e4852', dark: '#1e242c' };
const BLUE = quality(3);

/**
 * Moves the origin to x, y, so that the draw works from its own corner at the size fixed here. The
 * size that the caller passes in is ignored.
 */
const at =
  (x: number, y: number, w: number, h: number, draw: Draw): Draw =>
  (g) => {
    g.save();
    g.translate(x, y);
    draw(g, w, h);
    g.restore();
  };

/**
 * Paints the parts one over another, the first at the bottom. Each goes through at() with no
 * shift, just for its save and restore: a fill, line width or translation left by one part can't
 * reach the next.
 */
const layers =
  (...parts: Draw[]): Draw =>
  (g, w, h) => {
    for (const part of parts) at(0, 0, w, h, part)(g, w, h);
  };

/** Colour that runs out to the right. */
const wash =
  ({ base }: Tone): Draw =>
  (g, w, h) => {
    g.fillStyle = fade(g, w, [base, clear(base, 0.55), clear(base, 0.08)], 'x');
    g.fillRect(0, 0, w, h);
  };

/**
 * The wash is inset by 3 on every side (264 = 270 - 6, 94 = 100 - 6), which leaves the card's
 * outer 3 pixels uncovered.
 */
const playerPlate = (tone: Tone): Made => [270, 100, layers(panel.card({ corner: 6 }), at(3, 3, 264, 94, wash(tone)))];

const roundButton = (size: number, tone: Tone, what: icon.Pictogram): Made => [
  size,
  size,
  (g, w, h) => {
    // For size 60 the radius is 28, and the rim of width 3 reaches 29.5, just inside the picture.
    // The stroke reuses the path that was filled.
    disc(g, w / 2, h / 2, w / 2 - 2);
    g.fillStyle = glow(g, w / 2, h * 0.35, w * 0.65, [tone.light, tone.base, tone.dark]);
    g.fill();
    g.strokeStyle = goldRim(g, h);
    g.lineWidth = 3;
    g.stroke();
    thing(icon.put(what, 0, 0.66))(g, w, h);
  },
];

/**
 * The corners lie at x 28, 88 and 28, which average 48: the triangle is shifted to the right so
 * that its weight, not its outline, sits near the middle at 50.
 */
const play = icon.shape('gold', 'M28 12L88 50L28 88z');
const bin = icon.all(
  icon.shape('steel', 'M24 32h52l-6 60h-40z'),
  icon.shape('steel', 'M16 18h22v-8h24v8h22v10h-68z'),
  icon.line('M40 44l1 36M60 44l-1 36', '#4a5560', 5),
);
const world = icon.all(
  icon.shape('blue', icon.oval(50, 50, 44)),
  icon.shape('jade', 'M22 34q14-20 32-14q-2 14-12 18q4 14-8 18q-14-6-12-22zM58 50q16-10 26 0q-4 24-22 30q-8-14-4-30z'),
);

const ribbon =
  (tone: Tone, trim: string): Draw =>
  (g, w, h) => {
    panel.strip(tone.base, trim)(g, w, h);
    mirrored(g, w, () => cloud(g, w * 0.17, h * 0.55, h * 0.26, clear(trim, 0.45)));
  };
/**
 * Victory is red with gold, defeat slate with silver. The ribbon carries no words; verdict
 * supplies them, and the two are either separate pictures or laid together for the log banner.
 */
const verdictRibbon = (isWin: boolean) => (isWin ? ribbon(TONES.red, GOLD) : ribbon(SLATE, SILVER[1]));
const verdict = (deed: string, isWin: boolean) => mark.title(deed + (isWin ? '胜利' : '失败'), isWin ? GOLDEN : SILVER);

const dusk: Draw = (g, w, h) => {
  g.fillStyle = fade(g, h, ['#2c1618', '#8c3a26', '#d08a48', '#4c3c22', '#2e2414']);
  g.fillRect(0, 0, w, h);
  // The far hills go first, since the near ones, lower and darker, must overlap them.
  hills(g, w, h * 0.58, h * 0.36, '#6a2c22', 'far front', 7);
  hills(g, w, h * 0.7, h * 0.2, '#33241a', 'near front', 5);
  g.strokeStyle = '#8a6a3c';
  g.lineWidth = 4;
  g.strokeRect(0, 0, w, h);
};

/** A field boss is an army in battle order: its commander's helmet between its flags, over the drum. */
const battleOrder = (paint: icon.Paint): Draw =>
  layers(
    (g, w, h) => {
      // The glow fades to nothing at a radius of w / 2, so the corners of the square stay clear.
      g.fillStyle = glow(g, w / 2, h / 2, w / 2, [clear('#e09a50', 0.9), clear('#8c3a26', 0.6), clear('#8c3a26', 0)]);
      g.fillRect(0, 0, w, h);
      mirrored(g, w, () => layers(thing(icon.put(icon.banner('', paint), 18, 0.5, 20, -12)))(g, w, h));
    },
    thing(icon.all(icon.put(icon.drum, 0, 0.52, 0, 22), icon.put(icon.helmet, 0, 0.46, 0, -14))),
  );
/** The type of the first field boss on the map. Their frames are named by these types. */
const FIRST_BOSS = 16;
/**
 * The order matters: the list is gone through twice and its position is added to FIRST_BOSS. That
 * gives boss_16 to boss_25, with red for 16 and again for 21. Another colour here would add two
 * frames and shift the second round.
 */
const BOSS_FLAGS: readonly icon.Paint[] = ['red', 'blue', 'jade', 'purple', 'gold'];

/**
 * In the addresses the match's first item, the whole text, is skipped and the groups are used. A
 * final 1 means victory and 2 defeat, so fight_atkResultTxt_1 reads 进攻胜利 and fight_defResultTxt_2
 * reads 防守失败. On the log banner the words are centred: 48 + 210 + 48 = 306 across and 12 + 56 + 12
 * = 80 down.
 */
export default {
  frames: {
    warMap: {
      warMap_fightTitleBg: [598, 44, wash(TONES.red)],
      warMap_fightTitleBg4: [598, 44, wash(SLATE)],
      warMap_fightResult_0: rowTitle(icon.swords, '战斗胜利'),
      warMap_fightResult_1: rowTitle(icon.swords, '战斗失败', SILVER),
      warMap_fightResult_2: rowTitle(icon.hourglass, '无功而返', SILVER),
      warMap_fightResult_3: rowTitle(icon.sword, '讨伐胜利'),
      warMap_fightResult_4: rowTitle(icon.sword, '讨伐失败', SILVER),
      warMap_fightResult_5: rowTitle(icon.drum, '破阵成功'),
      warMap_fightResult_6: rowTitle(icon.drum, '破阵失败', SILVER),
      warMap_fightResult_7: rowTitle(icon.helmet, '力克名将'),
      warMap_collectResult: rowTitle(icon.purse('丰'), '采集完成'),
    },
    boss: Object.fromEntries(
      [...BOSS_FLAGS, ...BOSS_FLAGS].map((paint, n): [string, Made] => [
        `boss_${FIRST_BOSS + n}`,
        [180, 180, battleOrder(paint)],
      ]),
    ),
    fightReport: {
      fightReport_row: [604, 128, panel.card({ corner: 6 })],
      fightReport_side: [270, 156, panel.card({ corner: 6 })],
      fightReport_atkPlayerBg: playerPlate(TONES.red),
      fightReport_defPlayerBg: playerPlate(BLUE),
      fightReport_unitBg: [270, 74, wash(TONES.ink)],
      fightReport_fold: [24, 20, mark.arrow(TONES.gold, 'down')],
      fightReport_loss: [16, 18, mark.arrow(TONES.red, 'down')],
      fightReport_replay: roundButton(60, TONES.red, play),
      fightReport_share: roundButton(60, TONES.jade, icon.share),
      fightReport_delete: roundButton(60, TONES.ink, bin),
      fightReport_shareBg: [520, 325, (g, w, h) => inkPaper(g, w, h, { corner: 12, rim: GOLD })],
      fightReport_world: roundButton(100, TONES.ink, world),
      fightReport_area: roundButton(100, TONES.jade, icon.gate),
      fightReport_nation: roundButton(100, TONES.red, icon.banner('国', 'gold')),
    },
  },
  addresses: [
    [/image\/fight\/result\/fight_resultBg2_([12])$/, ([, n]) => [546, 80, verdictRibbon(n === '1')]],
    [
      /image\/fight\/result\/fight_(atk|def)ResultTxt_([12])$/,
      ([, side, n]) => [240, 62, verdict(side === 'atk' ? '进攻' : '防守', n === '1')],
    ],
    [
      /image\/fight\/logBanner_([12])$/,
      ([, n]) => [306, 80, layers(verdictRibbon(n === '1'), at(48, 12, 210, 56, verdict('国战', n === '1')))],
    ],
    [/image\/fight\/detailBg$/, () => [546, 170, dusk]],
    [/image\/fight\/reportBg$/, () => [546, 122, panel.card({ corner: 0 })]],
  ],
} satisfies Pictures;
