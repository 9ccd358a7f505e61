/*
 * Draws the boss pages: frames and name plates for the three types of area, round buttons, and
 * landscapes with signs set in them. Frames and plates are generated from one list, while the
 * landscapes are built when their address is asked for.
 */
import type { Made } from '../../brush/canvas';
import { GOLD, TONES } from '../../brush/colours';
import { goldRim, lacquer } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { coffer } from '../../pictures/items/things';
import * as icon from '../../pictures/pictograms';
import { roundButton } from '../royal/windows/pictures';
import { DUSK, NIGHT, thing, vista } from '../sweep/vista';

/** By the type of area. */
const KINDS = [
  [TONES.ink, '#a9784a'],
  [TONES.jade, '#c8ccd0'],
  [TONES.red, GOLD],
] as const;

const frame = (metal: string): Made => [
  122,
  122,
  (g, w, h) => {
    g.lineWidth = 7;
    // Gold gets a shaded rim and the other metals stay flat. The test compares colour strings, so
    // the list has to use GOLD itself.
    g.strokeStyle = metal === GOLD ? goldRim(g, h) : metal;
    g.strokeRect(4, 4, w - 8, h - 8);
    // The metal covers 0.5 to 7.5 from the edge, and this dark line follows at its inner side.
    g.lineWidth = 1.5;
    g.strokeStyle = '#24100c';
    g.strokeRect(8, 8, w - 16, h - 16);
  },
];

/**
 * Numbers come from the position in KINDS plus one, so frame 3 is gold and name plate 3 red.
 */
export default {
  frames: {
    mainUI: { mainUI_famous_boss_list: roundButton(icon.swords, '战绩') },
    famousBoss: {
      ...Object.fromEntries(
        KINDS.flatMap(([tone, metal], at): [string, Made][] => [
          [`famousBoss_frame_${at + 1}`, frame(metal)],
          [`famousBoss_name_${at + 1}`, [106, 32, (g, w, h) => lacquer(g, w, h, tone)]],
        ]),
      ),
      famousBoss_field: vista(546, 160, DUSK, 'duel', []),
      famousBoss_rule: roundButton(icon.scroll('规'), '规则'),
      famousBoss_introduce: roundButton(icon.helmet, '介绍'),
      famousBoss_award: roundButton(icon.gift('red'), '奖励'),
    },
  },
  addresses: [
    [/arena\/famousBg$/, () => vista(604, 400, DUSK, 'hunt', [])],
    [
      /\/famousBoss_1$/,
      () =>
        vista(540, 200, DUSK, 'challenge', [
          [thing(icon.banner('将')), 150, 186, 150],
          [thing(icon.helmet), 280, 186, 150],
          [thing(icon.swords), 410, 186, 120],
        ]),
    ],
    [
      /\/famousBoss_2$/,
      () =>
        vista(540, 200, NIGHT, 'bounty', [
          [thing(icon.swords), 140, 186, 120],
          [thing(coffer('gold')), 275, 190, 160],
          [thing(icon.ingots), 410, 186, 110],
        ]),
    ],
  ],
} satisfies Pictures;
