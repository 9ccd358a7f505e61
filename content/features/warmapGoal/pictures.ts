// The goals' banners, large and small, and their titles.
import type { Draw, Made } from '../../brush/canvas';
import type { Thing } from '../../city/kit/iso';
import { TILES } from '../../city/kit/roof';
import type { Pictures } from '../../features';
import { seal, title } from '../../pictures/marks';
import * as icon from '../../pictures/pictograms';
import { figure, personOf } from '../hero/people/views';
import { palace, ROYAL_SKY, roundButton } from '../royal/windows/pictures';
import { DUSK, NIGHT, vista } from '../sweep/vista';
import { bandits } from '../warmap/art/bandits';
import { walledTown } from '../warmap/art/towns';

/**
 * Found by goal id minus 1, like SKIES and SCENES, so the three lists must keep the same order and
 * length.
 */
const TITLES = ['剿灭流寇', '攻城略地', '讨伐董卓', '天下大定'];
const SKIES = [DUSK, NIGHT, ['#1e0c0a', '#6c1c16', '#e06a30'], ROYAL_SKY];
const BOSS = 4004;
/** The height for which the scenes are drawn. */
const FULL = 230;

/**
 * Scales the pen before drawing and leaves it scaled, so the caller has to restore it if more is
 * to follow.
 */
const scaled =
  (scale: number, what: Thing): Draw =>
  (g) => {
    g.scale(scale, scale);
    what(g);
  };

/**
 * The figure is 250 wide, so the shift by 125 centres it on the origin, which then lies 170 below
 * its top.
 */
const boss: Draw = (g) => {
  g.translate(-125, -170);
  figure(personOf(BOSS))(g, 250, 452);
};

/**
 * One scene for each goal id, drawn around the origin at the size that suits a banner of height
 * FULL.
 */
const SCENES: readonly Draw[] = [
  scaled(1.7, bandits(12)),
  scaled(0.62, walledTown({ tiles: TILES.slate, flag: ['#b8902e', '群'], half: 90, wall: 34, floors: 2 })),
  boss,
  palace(0.32),
];

function banner(w: number, h: number, id: number, x: number): Made {
  // The scene gets zero as width and height, so it can't take its size from them; the scale alone
  // fits it to the banner. A small one of height 74 draws at 74 / 230, about 0.32.
  const scene: Draw = (g) => {
    g.scale(h / FULL, h / FULL);
    SCENES[id - 1](g, 0, 0);
  };
  return vista(w, h, SKIES[id - 1], `goal ${id}`, [[scene, x, h * 0.68, 0]]);
}

/**
 * The addresses ignore case, since the goal table writes names such as worldGoal_miniBanner_1. The
 * digit arrives as text and is turned into a number before it serves as an index; it runs from 1
 * to 4, as far as the lists reach.
 */
export default {
  frames: {
    worldGoal_go: {
      worldGoal_go_title1: [220, 46, title('进驻州城')],
      worldGoal_go_title2: [220, 46, title('入主皇城')],
      worldGoal_go_road: vista(521, 220, ROYAL_SKY, 'road', [[palace(0.38), 260, 135, 0]]),
      worldGoal_double: [120, 64, seal('双倍')],
    },
  },
  addresses: [
    [/worldgoal\/banner\/worldgoal_banner_(\d)$/i, ([, id]) => banner(546, FULL, Number(id), 410)],
    [/worldgoal\/mini\/worldgoal_minibanner_(\d)$/i, ([, id]) => banner(190, 74, Number(id), 154)],
    [/worldgoal\/mini\/worldgoal_minititle_(\d)$/i, ([, id]) => [126, 34, title(TITLES[Number(id) - 1])]],
    [/worldgoal\/title\/worldgoal_title_(\d)$/i, ([, id]) => [220, 46, title(TITLES[Number(id) - 1])]],
    [/worldgoal_tip_qwzc(\d)$/i, ([, n]) => [126, 34, title(n === '1' ? '前往州城' : '前往皇城')]],
    [/worldgoal\/mini\/world_progress_bg$/i, () => roundButton(icon.book('霸'), '霸主手册')],
  ],
} satisfies Pictures;
