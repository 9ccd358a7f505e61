/*
 * Draws the parts of the display laid over a fight: the plate with both sides' troop bars, the
 * rage bar, win and lose marks, the combo button and band, the words for bonuses and the icons for
 * buffs. Grooves and fillings are separate pictures, so their sizes must be kept in step by hand.
 * Round things share one disc painter, flat bars one gradient maker and gold-edged words another.
 * Buff icons are looked up by the type in their address, the rest by frame name.
 */
import { AttType } from '#core/const/AttType';
import type { Draw, Made } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, INK, QUALITIES, TONES, type Tone } from '../../brush/colours';
import { cloud, disc, fade, glow, goldRim, lacquer, mirrored, polygon, rounded, write } from '../../brush/shapes';
import { rays } from '../../effects';
import type { Pictures } from '../../features';
import { hundred } from '../../pictures/goods';
import { friends, type Pictogram, put, shape, star, swords } from '../../pictures/pictograms';
import { medallion } from '../heroSkill/signs/signs';

/**
 * Takes only the width into account, so the picture has to be square.
 */
const round =
  (tone: Tone, rim = 2.5): Draw =>
  (g, w) => {
    disc(g, w / 2, w / 2, w / 2);
    g.fillStyle = INK;
    g.fill();
    // Set in by half the rim and one more, which leaves a dark ring one pixel wide outside the
    // gold. With 88 and a rim of 5 the radius is 40.5 and the gold ends at 43.
    disc(g, w / 2, w / 2, w / 2 - rim / 2 - 1);
    g.fillStyle = fade(g, w, [tone.light, tone.base, tone.dark]);
    g.fill();
    g.strokeStyle = goldRim(g, w);
    g.lineWidth = rim;
    g.stroke();
  };

/** Two wings with the grooves of the bars, and the drum of the rounds between them. */
const plate: Draw = (g, w) => {
  mirrored(g, w, () => {
    // Only the left wing is described. Its tip at 300 runs in under the drum, which begins at 276.
    polygon(g, [60, 6], [268, 6], [300, 38], [300, 68], [268, 100], [60, 100]);
    g.fillStyle = fade(g, 100, ['#3c2e26f0', '#1c1410f0', '#241a14f0']);
    g.fill();
    g.strokeStyle = goldRim(g, 106);
    g.lineWidth = 2;
    g.stroke();
    cloud(g, 246, 86, 12, '#d9b46c55');
    // The groove is 172 by 24, so the troop fillings of 168 by 20 fit with 2 to spare on each
    // side.
    rounded(g, 105, 41, 172, 24, 4);
    g.fillStyle = '#080504';
    g.fill();
    g.strokeStyle = GOLD;
    g.lineWidth = 1.2;
    g.stroke();
  });
  // Follows the wings so that the drum covers their tips; the shift is not undone, so nothing may
  // be placed after it by the plate's own coordinates.
  g.translate(w / 2 - 44, 9);
  round(TONES.red, 5)(g, 88, 88);
};

const filling = (w: number, h: number, ...colours: string[]): Made => [
  w,
  h,
  (g) => {
    g.fillStyle = fade(g, h, colours);
    g.fillRect(0, 0, w, h);
  },
];

const verdict = (tone: Tone, text: string, fill: string): Made => [
  32,
  32,
  (g, w, h) => {
    round(tone, 2)(g, w, h);
    write(g, text, w / 2, h / 2, 22, { fill, edge: tone.dark });
  },
];

const comboButton: Draw = (g, w, h) => {
  // The plate has its own offset, which must be gone before the text and the medallion are placed.
  g.save();
  g.translate(10, 4);
  lacquer(g, w - 14, h - 8, TONES.ink, 7);
  g.restore();
  write(g, '组合技', 74, h / 2, 20, { font: 'Song', edge: INK });
  g.translate(2, 0);
  // Comes last to cover the left end of the plate, as a square as high as the button.
  medallion('#c8882c', put(friends, 0, 0.7))(g, h, h);
};

/**
 * Allows 30 for each character and 8 for the dark edge, so a bonus of two characters and a plus is
 * 98 wide. The gradient starts at 9 because letters of 30 centred at 24 span 9 to 39.
 */
const word = (text: string, colours: string[]): Made => [
  text.length * 30 + 8,
  48,
  (g, w, h) => write(g, text, w / 2, h / 2, 30, { fill: fade(g, 30, colours, 'y', 9), edge: '#201006', edgeWidth: 5 }),
];

/**
 * The numeric value of each key becomes the name of a frame. Two types share one label, which is
 * harmless because their frames are named by type.
 */
const BONUSES = {
  [AttType.GONG_JI]: '攻击',
  [AttType.FANG_YU]: '防御',
  [AttType.DAI_BING_SHU]: '兵力',
  [AttType.MING_ZHONG]: '命中',
  [AttType.SHAN_BI]: '闪避',
  [AttType.BAO_JI]: '暴击',
  [AttType.KANG_BAO]: '抗暴',
  [AttType.SHANG_HAI_ZENG_JIA]: '增伤',
  [AttType.SHANG_HAI_JIAN_MIAN]: '减伤',
  [AttType.BING_LI_JIA_CHENG_2]: '兵力',
  [AttType.SOLDIER_STRONG]: '强兵',
};

const FLAME = shape('orange', 'M50 94C8 90 10 52 28 34Q30 50 40 52C32 30 44 16 58 4C52 28 92 40 86 66Q82 92 50 94z');
/**
 * Points down; the first buff turns the same sign by 180 degrees to point up.
 */
const DOWN = shape('paper', 'M34 8h32v42h22L50 94L12 50h22z');
const CRACKED = shape('steel', 'M12 12h36l-10 26l12 14l-8 40Q10 74 12 12zM62 12h26Q90 74 56 92l8-42l-12-14z');
/** By buff type. */
const BUFFS: Record<string, readonly [Tone, Pictogram]> = {
  1: [QUALITIES[2], put(DOWN, 180)],
  2: [QUALITIES[6], FLAME],
  3: [QUALITIES[4], DOWN],
  4: [QUALITIES[5], CRACKED],
};

/**
 * Drawn in a box of 100 and shrunk to 36, so the border of 7 ends up about 2.5 pixels wide. The
 * sign is reduced to 0.82 to leave room for it.
 */
const buff = ([tone, sign]: readonly [Tone, Pictogram]): Draw =>
  hundred((g) => {
    rounded(g, 4, 4, 92, 92, 16);
    g.fillStyle = fade(g, 100, [tone.base, tone.dark]);
    g.fill();
    g.strokeStyle = GOLD_LIGHT;
    g.lineWidth = 7;
    g.stroke();
    put(sign, 0, 0.82)(g);
  });

const band: Draw = (g, w, h) => {
  g.fillStyle = fade(g, w, ['#14100d00', '#14100dd8', '#14100de8', '#14100dd8', '#14100d00'], 'x');
  g.fillRect(0, 0, w, h);
  g.fillStyle = fade(g, w, ['#d9b46c00', GOLD_LIGHT, '#d9b46c00'], 'x');
  // One line along the top and one along the bottom, fading out at both ends like the band itself.
  for (const y of [0, h - 2]) g.fillRect(0, y, w, 2);
};

const halo: Draw = (g, w, h) => {
  g.fillStyle = glow(g, w / 2, h / 2, w / 2, ['#fff6cf', '#ffd46a99', '#ffb84a00']);
  // The corners lie beyond the glow's radius and take its last colour, which is fully clear, so no
  // square shows.
  g.fillRect(0, 0, w, h);
  rays.draw(0, GOLD)(g, w, h);
};

/**
 * The rage filling of 89 by 8 leaves 3 on each side in its groove of 95 by 14. A buff type without
 * an entry gets a star.
 */
export default {
  frames: {
    fightHud: {
      shade: filling(8, 64, '#0c0806cc', '#0c080688', '#0c080600'),
      plate: [640, 106, plate],
      troops_own: filling(168, 20, '#a8dcff', '#3c94e4', '#2464b8', '#1c4c94'),
      troops_enemy: filling(168, 20, '#ffa488', '#ec402c', '#c02418', '#901410'),
      power: [26, 26, hundred(swords)],
      slot: [32, 32, round(TONES.ink, 2)],
      weapon_place: [92, 92, medallion('#4c48a8', () => {})],
      rage_groove: [95, 14, (g, w, h) => lacquer(g, w, h, TONES.ink, 2)],
      rage: filling(89, 8, '#fff6c0', '#ffc83c', '#e0801c'),
      pet_halo: [216, 216, halo],
      combo_band: [440, 104, band],
    },
    fight_new: {
      win: verdict(TONES.red, '胜', '#ffe98a'),
      lose: verdict(TONES.grey, '败', '#e4e0d8'),
      comboSkillEnterBtn: [114, 42, comboButton],
      fight_skillBg_type: [
        64,
        26,
        (g, w, h) => {
          lacquer(g, w, h, TONES.red, 5);
          write(g, '军师技', w / 2, h / 2, 17, { font: 'Song', edge: TONES.red.dark });
        },
      ],
    },
    front_fightAtt: {
      title: word('组合激活', ['#fffbe0', '#ffd766', '#e89a2c']),
      ...Object.fromEntries(
        Object.entries(BONUSES).map(([type, name]) => [type, word(`${name}+`, ['#f0ffd8', '#8ce85a', '#4cb02c'])]),
      ),
    },
  },
  addresses: [[/image\/fight\/buffIcon\/(\d+)$/, ([, type]) => [36, 36, buff(BUFFS[type] ?? [QUALITIES[3], star])]]],
} satisfies Pictures;
