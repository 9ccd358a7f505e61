// Frames that belong to a single screen, in the size in which it shows them.
import type { Draw } from '../brush/canvas';
import { CINNABAR, GOLD, GOLD_LIGHT, QUALITIES, TONES } from '../brush/colours';
import { disc, fade, glow, notched, write } from '../brush/shapes';
import { PLOT_FRAMES } from '../city/pictures';
import { BUILDING_MARKS, PLATES } from './buildingMarks';
import { chest, emptyChest, seal } from './goods';
import { HUD } from './hud';
import { ICON_BARS } from './iconBars';
import * as mark from './marks';
import * as puzzle from './miniGame';
import { OPENING } from './openingFrames';
import * as panel from './panels';
import { QUEUES } from './queues';
import { REWARDS } from './rewards';
import type { Frames } from './shared';
import { TIPS } from './tips';
import { UPGRADE } from './upgrade';

const { red, jade, gold, ink } = TONES;

const landLock: Draw = (g, w, h) => {
  mark.ring('#ffe08a')(g, w, h);
  // Centres a lock of half the width and 0.6 of the height: w / 4 and h / 5 are what remains on
  // each side, 23 and 18.4 in a frame of 92.
  g.translate(w / 4, h / 5);
  mark.lock(g, w / 2, h * 0.6);
};

/**
 * Outer keys name a group and inner keys a frame in it. Spreading is shallow: a group written out
 * below replaces one of the same name from the five spread tables whole, without merging. Within
 * `mainUI`, `ICON_BARS` wins over `HUD`, and the frames listed after them win over both; in
 * `mapItem`, `BUILDING_MARKS` comes last and wins. The numbers in `heroEmbattle` count from 0 in
 * the order of `QUALITIES`, so reordering that list recolours the frames.
 */
export const FEATURES: Readonly<Record<string, Frames>> = {
  ...OPENING,
  ...QUEUES,
  ...REWARDS,
  ...TIPS,
  ...UPGRADE,
  miniGame: {
    arrow: [27, 40, mark.chevron],
    control: [252, 252, puzzle.pad],
    box: [98, 100, puzzle.crate],
    firebox: [98, 100, puzzle.fireCrate],
    front: [104, 112, puzzle.hero(3, 'idle')],
    back: [104, 112, puzzle.hero(7, 'idle')],
    side: [104, 112, puzzle.hero(1, 'idle')],
    next_arrow: [90, 60, mark.arrow(red, 'right')],
    replay: [84, 84, seal('重', jade, '重来')],
    skip: [84, 84, seal('跳', ink, '跳过')],
  },
  common: {
    ylq: [110, 62, mark.seal('已领取')],
    ylq_skew: [110, 80, mark.seal('已领取', CINNABAR, -0.45)],
  },
  signIn: { skin_signInBgShadow: [81, 78, (g, w, h) => mark.dark(g, w, h, 0.6)] },
  chat: { chat_headTitleBg: [96, 22, panel.strip('#7e2018', GOLD)], chat_line: [560, 4, panel.line('#8a6a3c', false)] },
  mail: {
    mail_giftIcon_1: [64, 64, chest(red)],
    mail_giftIcon_2: [64, 64, emptyChest(red)],
    mail_got: [90, 52, mark.seal('已领取')],
  },
  mainUI: {
    ...HUD,
    ...ICON_BARS,
    mainUI_redTips: [22, 22, mark.redDot],
    mainUI_itemBg_1: [60, 40, panel.cell(ink, 'item', true)],
    mainUI_icon23: [88, 96, seal('战', red, '国战')],
    mainUI_country_war: [88, 96, seal('战', red, '国战')],
    mainUI_btn_manor_guide: [88, 96, seal('引', jade, '指引')],
    mainUI_vip_v: [52, 24, mark.badge('贵', gold)],
  },
  mainCityMap: {
    ...PLATES,
    mainCityMap_LBg: [168, 32, panel.strip('#120d0a', '#8a6a3c')],
  },
  splitBuild: PLOT_FRAMES,
  mapItem: {
    mainCity_langlock: [92, 92, landLock],
    ...BUILDING_MARKS,
  },
  hero: {
    hero_selectBg: [112, 112, panel.rim(gold)],
    hero_combination_iconCir: [96, 96, panel.rim(gold, true)],
    hero_head_fight_bg: [112, 24, panel.strip('#120d0a', '#8a6a3c')],
  },
  heroEmbattle: {
    ...Object.fromEntries(
      QUALITIES.map((tone, i) => [`quality_circle_${i}`, [110, 110, panel.rim(tone, true)] as const]),
    ),
    ...Object.fromEntries(
      QUALITIES.map((tone, i) => {
        const draw: Draw = (g, w, h) => {
          // A radius of 51 in a frame of 110 leaves 4 pixels free all round. The light part of the
          // glow sits above the middle, at 0.4 h, so the disc looks lit from above.
          disc(g, w / 2, h / 2, w / 2 - 4);
          g.fillStyle = glow(g, w / 2, h * 0.4, w / 2, [tone.light, tone.base, tone.dark]);
          g.fill();
        };
        // Without `as const` the pair would widen to an array of mixed values, and the link
        // between name and frame would be lost to the types.
        return [`quality_circle_bg_${i}`, [110, 110, draw] as const];
      }),
    ),
    green_arrow: [22, 26, mark.arrow({ light: '#b4f07a', base: '#3f9a20', dark: '#12400a' }, 'up')],
    red_arrow: [22, 26, mark.arrow({ light: '#ff9a80', base: '#c42314', dark: '#4a0805' }, 'down')],
    little_icon_1: [24, 24, seal('战', red)],
  },
  resourceGet: { resourceGet_recommend: [64, 28, mark.badge('推荐', red)] },
  skin_vip: { vip_new: [44, 24, mark.badge('新', red)] },
  deep_sea_treasure: { img_advanced_title: [56, 26, mark.badge('高级', gold)] },
  heroUpgradeQuality: { not_get: [92, 52, mark.seal('未获得', '#a89a84')] },
};

export const vip =
  (level: number): Draw =>
  (g, w, h) => {
    notched(g, 1, 1, w - 2, h - 2, 5);
    // Level 9 is still red; gold begins at 10.
    g.fillStyle = fade(g, h, level > 9 ? ['#f3d48b', '#b8741c'] : ['#c2412f', '#5a0f0c']);
    g.fill();
    g.strokeStyle = GOLD_LIGHT;
    g.lineWidth = 1.5;
    g.stroke();
    // A second digit makes the label longer, so `within` holds it to 0.86 of the width: in a frame
    // of 52 by 24 that is about 44.7 pixels for type of about 17.3.
    write(g, `贵${level}`, w / 2, h / 2, h * 0.72, { edge: '#2a0c08', within: w * 0.86 });
  };
