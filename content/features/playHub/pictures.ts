/*
 * Draws the pictures of the play guide: a wide scene for each play and a narrow heading for each
 * of two tabs. The captured id picks a row of settings, and vista builds the scene from its sky
 * and a list of placed things. The heading then wraps that scene to write words over it.
 */
import type { Made } from '../../brush/canvas';
import { write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { cart, coffer, halberd, horse, tiger } from '../../pictures/items/things';
import { banner, crown, drum, gate, hourglass, ingots, type Pictogram, swords } from '../../pictures/pictograms';
import { keeper, PINE, PLUM } from '../recharge/stall';
import { DUSK, NIGHT, thing, vista } from '../sweep/vista';

const AMBER = ['#3e1c08', '#a85c16', '#ffdc86'];
const CRIMSON = ['#3c0a10', '#9a2018', '#f0a04a'];

/**
 * Keys are the ids caught in the address, so they need not be consecutive.
 */
const PLAYS: Record<string, readonly [sky: readonly string[], heroId: number, sign: Pictogram]> = {
  1: [AMBER, 3001, cart(ingots)],
  2: [NIGHT, 2010, coffer('purple')],
  3: [DUSK, 1001, banner('征')],
  4: [PINE, 2004, horse('red')],
  5: [PLUM, 4001, halberd],
  6: [CRIMSON, 2001, crown],
  7: [PINE, 2005, tiger],
  46: [NIGHT, 2002, swords],
  47: [CRIMSON, 4004, drum],
  30: [DUSK, 4008, halberd],
  20: [CRIMSON, 1005, banner('阵')],
};

const TABS: Record<string, readonly [words: string, sky: readonly string[], first: Pictogram, second: Pictogram]> = {
  1: ['过关斩将 扬名天下', DUSK, gate, swords],
  2: ['烽火有时 群雄共赴', NIGHT, drum, hourglass],
};

function play(id: string): Made {
  // An id without a row is shown with the sky, hero and sign of play 1.
  const [sky, heroId, sign] = PLAYS[id] ?? PLAYS[1];
  return vista(608, 250, sky, `play ${id}`, [
    [keeper(heroId), 486, 248, 244],
    [thing(sign), 360, 236, 112],
  ]);
}

function head(tab: string): Made {
  // There is no fallback here: the address pattern lets through just 1 and 2, so a new tab needs
  // both a row and a wider pattern.
  const [words, sky, first, second] = TABS[tab];
  const [w, h, scene] = vista(608, 86, sky, words, [
    [thing(first), 470, 84, 78],
    [thing(second), 548, 80, 64],
  ]);
  return [
    w,
    h,
    (g) => {
      // The scene is painted first, or it would cover the words.
      scene(g, w, h);
      write(g, words, 204, 44, 38, { edge: '#3a1204' });
    },
  ];
}

export default {
  addresses: [
    [/guide\/playPic_(\d+)$/, ([, id]) => play(id)],
    [/guide\/playBg_([12])$/, ([, tab]) => head(tab)],
  ],
} satisfies Pictures;
