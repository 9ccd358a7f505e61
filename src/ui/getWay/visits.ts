/*
 * Lists the taps that lead a tour to two windows.
 */
import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'GoodsGetWay', steps: ['gGroupPortrait > gBtn_all > 武将经验'] },
  { name: 'ItemNotEnoughShowPanel', steps: ['gBtnHero > 未拥有 > cell:4002 > gBtnGetWay'] },
] satisfies Visit[];
