// The nation's wars.
import type { Made } from '../../brush/canvas';
import { GOLD } from '../../brush/colours';
import { fade, inkPaper, write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { seal } from '../../pictures/marks';
import * as icon from '../../pictures/pictograms';
import { medallion } from '../contest/paintings';
import { DUSK, NIGHT, vista } from '../sweep/vista';
import { captioned, three } from './paintings';

/** By the server's camp. */
const FLAGS = [
  ['守', '#6c6458', '#38322c'],
  ['魏', '#3c78c0', '#1c3868'],
  ['吴', '#c8402c', '#701c14'],
  ['蜀', '#489848', '#1e5428'],
];

/**
 * A hanging flag of 96 by 120 with its camp's word on it. The look is a word, the colour at the
 * top and the colour at the bottom.
 */
const flag = ([word, light, dark]: string[]): Made => [
  96,
  120,
  (g, w, h) => {
    g.beginPath();
    // The sides stop at h - 26 = 94 and meet in a point at 116. No moveTo is needed, since the
    // first lineTo on an empty path only sets the starting point.
    for (const [x, y] of [
      [12, 10],
      [w - 12, 10],
      [w - 12, h - 26],
      [w / 2, h - 4],
      [12, h - 26],
    ])
      g.lineTo(x, y);
    // Without this the gold stroke would leave the left side open, though the fill would look the
    // same.
    g.closePath();
    g.fillStyle = fade(g, h, [light, dark]);
    g.fill();
    g.strokeStyle = GOLD;
    g.lineWidth = 3;
    g.stroke();
    g.fillStyle = GOLD;
    // The rod is drawn after the cloth and spans y 5 to 12, so it hides the cloth's upper edge at
    // 10.
    g.fillRect(2, 5, w - 4, 7);
    write(g, word, w / 2, h * 0.47, 54, { edge: '#1e120c' });
  },
];

/**
 * A flag's frame is named by its place in FLAGS, so nationWar_flag_2 is 吴, and reordering that
 * list would swap the camps' flags. The frames are put together as the module loads, the addresses
 * when they are asked for.
 */
export default {
  frames: {
    nationWar: {
      nationWar_ground: vista(176, 172, NIGHT, 'city row', []),
      nationWar_board: [96, 96, (g, w, h) => inkPaper(g, w, h, { rim: GOLD })],
      nationWar_first: [116, 60, seal('待首占')],
      nationWar_ours: [56, 32, (g, w, h) => write(g, '本国', w / 2, h / 2, 26, { edge: '#701c14' })],
      nationWar_firstRank: medallion(72, icon.cup, '榜首'),
      nationWar_rank: medallion(72, icon.ranks, '排行'),
      nationWar_award: medallion(72, icon.gift('red'), '奖励'),
      nationWar_preview: medallion(72, icon.swords, '国战'),
      ...Object.fromEntries(FLAGS.map((look, camp) => [`nationWar_flag_${camp}`, flag(look)])),
    },
  },
  addresses: [
    [/image\/nationWar\/siegeBg$/, () => vista(546, 270, DUSK, 'siege', [])],
    [/image\/nationWar\/warBg$/, () => vista(600, 284, DUSK, 'war', [])],
    [
      /country\/previewBg$/,
      () => captioned(three(560, 380, DUSK, [icon.banner('战'), icon.gate, icon.drum]), '国战预告', 280, 70, 64),
    ],
  ],
} satisfies Pictures;
