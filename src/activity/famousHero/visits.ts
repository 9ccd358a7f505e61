/*
 * Lists the taps that lead the test tour to three windows of this offer.
 */
import type { Visit } from '#test/tour/Visit';

const PANEL = 'icon:GET_FAMOUS_HERO';
/**
 * Points on the three cards, 195 apart like the cards themselves.
 */
const CARDS = ['125,866', '320,866', '515,866'];

export default [
  { name: 'GetFamousHeroPanel', start: 'late', steps: [PANEL] },
  {
    name: 'GetFamousHeroResultPanel',
    start: 'late',
    steps: [PANEL, CARDS[0], { wait: 1200 }],
  },
  {
    name: 'GetRewardAndHeroTipsPanel',
    start: 'late',
    gm: ['add gold 1'],
    steps: [PANEL, ...CARDS.flatMap((card) => [card, { wait: 2000 }, '320,60']), 'gBtnTake', '确定'],
  },
] satisfies Visit[];
