// The star page, the windows of its steps, and talents.
import { type Draw, dice, type Pen } from '../../brush/canvas';
import { GOLD, GOLD_DARK, GOLD_LIGHT, TONES } from '../../brush/colours';
import { clear, cloud, disc, fade, glow, goldRim, hills, line, mirrored, polygon, rounded } from '../../brush/shapes';
import type { Effect } from '../../effects';
import type { Pictures } from '../../features';
import * as mark from '../../pictures/marks';
import * as panel from '../../pictures/panels';

const TURN = Math.PI * 2;
const BAR_COLOURS = ['#ffd45a', '#ff7a4a', '#c98cff'];
/** The middles of the skills on the page. */
// biome-ignore format: an arc
const SKILLS = [[50, 48], [142, 90], [154, 202], [142, 314]] as const;

/**
 * Works on whatever path is current, so a shape has to be laid down first. The fill comes before
 * the edge, so the inner half of the edge stays visible. The path survives the call, and fullBar
 * relies on that for its clip.
 */
function paint(g: Pen, fill: Pen['fillStyle'] | null, edge?: Pen['strokeStyle'], width = 2): void {
  if (fill) {
    g.fillStyle = fill;
    g.fill();
  }
  if (!edge) return;
  g.strokeStyle = edge;
  g.lineWidth = width;
  g.stroke();
}

/**
 * Only lays the path; paint has to follow. The sizes are half extents, so across = 5 gives a
 * diamond 10 wide, and as high unless down is given.
 */
function diamond(g: Pen, x: number, y: number, across: number, down = across): void {
  polygon(g, [x, y - down], [x + across, y], [x, y + down], [x - across, y]);
}

const nightSky: Draw = (g, w, h) => {
  const roll = dice('night sky');
  g.fillStyle = fade(g, h, ['#101733', '#272c55', '#5c4262', '#8a5a48']);
  g.fillRect(0, 0, w, h);
  // The number of stars follows the area: a picture of 568 by 230 gets 146 of them.
  for (let i = 0; i < (w * h) / 900; i++) {
    // The powers bend the rolls towards zero. A roll of 0.5 puts a star at about 0.28 of the
    // height instead of 0.4, and gives it a radius of about 0.59, so the stars crowd near the top
    // and large ones are rare.
    disc(g, roll() * w, roll() ** 1.5 * h * 0.8, 0.4 + roll() ** 3 * 1.5);
    paint(g, clear(GOLD_LIGHT, 0.35 + roll() * 0.6));
  }
  disc(g, w / 2, h * 0.55, h * 0.7);
  paint(g, glow(g, w / 2, h * 0.55, h * 0.7, [clear(GOLD_LIGHT, 0.3), clear(GOLD, 0)]));
  // The far ridge must come first, because the near one is painted over its foot.
  hills(g, w, h, h * 0.5, '#2a2540', 'far ridge', 7);
  hills(g, w, h, h * 0.26, '#181420', 'near ridge', 5);
  g.fillStyle = fade(g, h * 0.25, ['#2a201a00', '#2a201a'], 'y', h * 0.75);
  g.fillRect(0, h * 0.75, w, h * 0.25);
};

const ribbon =
  (words: string, cloth: readonly [light: string, dark: string]): Draw =>
  (g, w, h) => {
    // The tails go first, since they reach in to x = 90 while the board starts at 56 and has to
    // cover their inner ends. At a width of 520 the board runs from 56 to 464.
    mirrored(g, w, () => {
      polygon(g, [4, 36], [90, 36], [90, h - 8], [4, h - 8], [26, (h + 28) / 2]);
      paint(g, cloth[1], GOLD_DARK);
    });
    rounded(g, 56, 16, w - 112, h - 36, 8);
    paint(g, fade(g, h, cloth), goldRim(g, h), 4);
    mirrored(g, w, () => cloud(g, 92, h / 2 - 2, 18, GOLD));
    // This shift is not undone, so the title has to be the last thing drawn. The 110 on the left
    // and the w - 220 of width leave 110 on the right as well.
    g.translate(110, 18);
    mark.title(words)(g, w - 220, h - 40);
  };

const onward: Draw = (g, w, h) => {
  for (const [x, alpha] of [
    [2, 0.35],
    [w * 0.27, 0.65],
    [w * 0.54, 1],
  ]) {
    // A chevron is thick + reach = 0.43 of the width across. The last one starts at 0.54, so its
    // tip ends at 0.97 and its edge still fits in the picture.
    const reach = w * 0.26;
    const thick = w * 0.17;
    g.globalAlpha = alpha;
    // biome-ignore format: a chevron
    polygon(g, [x, 3], [x + thick, 3], [x + thick + reach, h / 2], [x + thick, h - 3], [x, h - 3], [x + reach, h / 2]);
    paint(g, fade(g, h, [GOLD_LIGHT, GOLD, '#b9812f']), '#3a1d06', 1.5);
  }
};

const notches: Draw = (g, w, h) => {
  // Four marks part the bar into five. At a width of 374 they stand at 76, 150, 224 and 298,
  // measured along the 370 of the filling with 2 left at each end.
  for (let step = 1; step < 5; step++) {
    diamond(g, 2 + ((w - 4) * step) / 5, h / 2, 5, h / 2 - 1);
    paint(g, goldRim(g, h), '#2a1706', 1.5);
  }
};

function plus(g: Pen, x: number, y: number, arm: number, colour: string): void {
  g.lineCap = 'round';
  // Both dark strokes are drawn before both coloured ones. Finishing one arm at a time would lay
  // the dark border of the second across the colour of the first. The widths 11 and 6 leave a
  // border of 2.5.
  for (const [ink, width] of [
    ['#140d08', 11],
    [colour, 6],
  ] as const) {
    line(g, ink, width, [x - arm, y], [x + arm, y]);
    line(g, ink, width, [x, y - arm], [x, y + arm]);
  }
}

const unfilled: Draw = (g, w, h) => {
  g.fillStyle = '#00000070';
  g.fillRect(0, 0, w, h);
  plus(g, w / 2, h / 2 + 2, 13, '#8be04a');
};

const more: Draw = (g, w, h) => {
  rounded(g, 2, 2, w - 4, h - 4, 8);
  g.setLineDash([9, 6]);
  paint(g, '#17110d', GOLD_DARK, 3);
  // The dashes are for the frame alone. Without this reset the strokes of the plus would be dashed
  // too.
  g.setLineDash([]);
  plus(g, w / 2, h / 2, 20, GOLD);
};

const picked: Draw = (g, w, h) => {
  rounded(g, 3, 3, w - 6, h - 6, 8);
  paint(g, '#00000066', GOLD_LIGHT, 4);
  // The tick's box takes 0.56 of the width with 0.22 on either side. It sits slightly high, with
  // 0.24 of the height above it and 0.28 below.
  g.translate(w * 0.22, h * 0.24);
  mark.tick()(g, w * 0.56, h * 0.48);
};

const medal: Draw = (g, w, h) => {
  diamond(g, w / 2, h / 2, w / 2 - 2);
  paint(g, fade(g, h, [TONES.red.light, TONES.red.dark]), goldRim(g, h), 3);
  // The inner line follows the outer diamond at 8 less on each half extent: 26 against 34 in a
  // medal of 72.
  diamond(g, w / 2, h / 2, w / 2 - 10);
  paint(g, null, clear(GOLD, 0.5), 1);
};

const topStar: Draw = (g, w, h) => {
  panel.strip('#7e2018', GOLD)(g, w, h);
  // The strip is drawn before the shift and fills the whole picture; the title then gets the
  // middle 0.72 of the height, with 0.14 above and below.
  g.translate(0, h * 0.14);
  mark.title('已达最高星级')(g, w, h * 0.72);
};

const constellation =
  (count: number): Draw =>
  (g) => {
    // A count above four still gives the four places there are. The links are drawn before the
    // glows, so that the glows lie over their ends.
    const places = SKILLS.slice(0, count);
    line(g, clear(GOLD, 0.25), 8, ...places);
    line(g, GOLD, 2, ...places);
    for (const [x, y] of places) {
      disc(g, x, y, 48);
      paint(g, glow(g, x, y, 48, [GOLD, clear(GOLD, 0.7), clear(GOLD, 0)]));
    }
  };

const round =
  (fill: string | null, edge?: string, width = 3): Draw =>
  (g, w, h) => {
    // The radius gives up half the stroke and another 0.5, so the edge is not cut by the picture.
    // With w = 90 and width 4 it is 42.5, and the stroke ends at 44.5. The width counts even when
    // there is no edge.
    disc(g, w / 2, h / 2, w / 2 - width / 2 - 0.5);
    paint(g, fill, edge, width);
  };

const talentStuds: Draw = (g, w, h) => {
  for (let at = 0; at < 4; at++) {
    // The quarter turns give right, bottom, left and top, in that order. The middles lie 6 inside
    // the border and the studs reach out 5, which leaves room for their edge.
    diamond(g, w / 2 + Math.cos((at * TURN) / 4) * (w / 2 - 6), h / 2 + Math.sin((at * TURN) / 4) * (h / 2 - 6), 5);
    paint(g, '#7fd6c0', '#142a2a', 1.5);
  }
};

const talentChosen: Draw = (g, w, h) => {
  g.shadowColor = '#ffc93c';
  g.shadowBlur = 8;
  // The stroke ends 5.5 short of the border, which leaves space for the glow that the shadow
  // settings add around it.
  disc(g, w / 2, h / 2, w / 2 - 8);
  paint(g, null, '#fff4c0', 5);
};

const fullBar = (colour: string): Effect => ({
  frames: 14,
  w: 404,
  h: 54,
  draw: (phase) => (g, w, h) => {
    g.shadowColor = colour;
    // The glow swings between 5 and 13 and has the same value at phase 0 and 1, so the loop closes
    // without a jump.
    g.shadowBlur = 9 + 4 * Math.sin(phase * TURN);
    rounded(g, 15, 15, w - 30, h - 30, 10);
    paint(g, null, colour, 3);
    // Clips to the rounded shape that paint has just stroked, which is still the current path. No
    // other path may be laid between the two calls.
    g.clip();
    // The gleam is 120 wide and travels from x = -120 to x = w, so it is out of sight at both ends
    // of the loop. Halfway, with w = 404, it stands at 142.
    const x = phase * (w + 120) - 120;
    g.fillStyle = fade(g, 120, ['#ffffff00', '#ffffffc0', '#ffffff00'], 'x', x);
    g.fillRect(x, 0, 120, h);
  },
});

const twinkle: Effect = {
  frames: 18,
  w: 48,
  h: 48,
  draw: (phase) => (g) => {
    // Only the first half of the cycle sparkles: the size climbs from 1 to 13 at a quarter and
    // falls back. In the second half the sine is negative, so max holds it at 1.
    const size = 1 + 12 * Math.max(0, Math.sin(phase * TURN));
    diamond(g, 33, 14, size, size / 6);
    paint(g, '#fffbe6');
    diamond(g, 33, 14, size / 6, size);
    paint(g, '#fffbe6');
  },
};

/**
 * An entry gives width, height and drawing. Digits caught by the patterns become arguments: skill3
 * links the first three places, and fullBar1 takes the first bar colour because those digits count
 * from 1.
 */
export default {
  frames: {
    heroStar: {
      heroStar_place: [48, 48, mark.star(mark.DARK_STAR, '#a08650')],
      heroStar_groove: [374, 24, panel.groove],
      heroStar_filling: [370, 20, panel.filling(TONES.gold)],
      heroStar_notches: [374, 32, notches],
      heroStar_top: [440, 56, topStar],
      heroStar_onward: [80, 52, onward],
      heroStar_unfilled: [80, 58, unfilled],
      heroStar_more: [97, 97, more],
      heroStar_picked: [105, 105, picked],
      heroStar_tier: [72, 72, medal],
    },
    hero: {
      hero_talent_bg: [90, 90, round('#0c0907b0')],
      hero_talent_border: [90, 90, round(null, GOLD, 4)],
      hero_talent_border2: [96, 96, talentStuds],
      hero_talent_select: [112, 112, talentChosen],
      hero_talent_skill_level_bg: [30, 30, round(TONES.jade.dark, GOLD, 2)],
    },
    upgrade: {
      hero_break_success: [520, 108, ribbon('突破成功', ['#c2412f', '#5f100d'])],
      hero_stage_success: [520, 108, ribbon('进阶成功', ['#3f8a7a', '#143230'])],
      hero_awaken_success: [520, 108, ribbon('觉醒成功', ['#8a4cb8', '#331652'])],
      hero_upgrade_bg: [520, 108, ribbon('飞升成功', ['#3f74c4', '#14254f'])],
    },
  },
  families: [[/^HeroUpgradeStarSkillBg\.HeroUpgradeStar_skill(\d)$/, ([, n]) => [204, 366, constellation(Number(n))]]],
  addresses: [
    [/image\/hero\/heroUpgradeStageBg$/, () => [568, 230, nightSky]],
    [/image\/fight\/log\/fightLogBoBg$/, () => [568, 140, nightSky]],
  ],
  clips: [
    [/effect\/heroStar\/fullBar(\d)$/, ([, n]) => fullBar(BAR_COLOURS[Number(n) - 1])],
    [/effect\/heroStar\/twinkle$/, () => twinkle],
  ],
} satisfies Pictures;
