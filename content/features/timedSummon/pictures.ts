/*
 * Draws the summon event's sky, the clouds that lie before the hero and the buttons. The sky is
 * painted from back to front: heavens, wheels, hills, motes and then the title.
 */
import type { Draw, Made } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, type Tone } from '../../brush/colours';
import { clear, hills } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { hundred } from '../../pictures/goods';
import { heart, helmet, list, type Pictogram, shop } from '../../pictures/pictograms';
import { sign } from '../heroParty/scenes';
import { cloudBank, dusk, gilded, heavens, motes, wheel } from '../heroParty/splendour';

const DAWN: Tone = { light: '#f0a850', base: '#8c2c4a', dark: '#2c1038' };
const MIST: Tone = { light: '#a04468', base: '#5a1e48', dark: '#200c24' };

/** The sky from which the hero comes. */
const sky: Draw = (g, w, h) => {
  // The height 330 is shared with the two wheels, which have one centre; change all three
  // together.
  heavens(g, w, h, 330, DAWN);
  wheel(g, w / 2, 330, 268, clear(GOLD_LIGHT, 0.45));
  wheel(g, w / 2, 330, 190, clear(GOLD, 0.3), 0.2);
  hills(g, w, 640, 210, '#2a0f30', 'summon');
  motes(g, w, 560, 80);
  gilded(g, '名将降世', w / 2, 72, 58);
};

/** Lies before the hero's feet, below the words and buttons. */
const clouds: Draw = (g, w, h) => {
  cloudBank(g, w, 52, h, 44, MIST);
  dusk(g, w, 30, 130, h, '#180a1c');
};

/**
 * The sign is painted 98 high in a picture of 84, so its lowest 14 pixels fall outside.
 */
const button = (emblem: Pictogram): Made => [80, 84, (g) => sign(hundred(emblem), '')(g, 80, 98)];

export default {
  frames: {
    timedSummon: {
      event_clouds: [620, 320, clouds],
      event_odds: button(list),
      event_wish: button(heart),
      event_hero: button(helmet),
      event_store: button(shop),
    },
  },
  addresses: [[/activity\/summonBg$/, () => [620, 848, sky]]],
} satisfies Pictures;
