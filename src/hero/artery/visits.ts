/*
 * Lists the ways to the artery's windows and to the increase as steps for a tour. Each visit
 * starts at the artery's icon, and its steps run in order; putIn supplies the shared steps that
 * place a named hero.
 */
import type { Visit } from '#test/tour/Visit';

const OPEN = 'icon:DRAGON_ARTERY';
const start = 'late';
const putIn = (hero: string) => [OPEN, 'gImgAdd', hero, 'gBtnSelect', { wait: 1200 }];

export default [
  { name: 'DragonArteryPanel', start, steps: [OPEN] },
  { name: 'DragonArterySelectHeroPanel', start, steps: [OPEN, 'gImgAdd', '司马懿'] },
  { name: 'DragonArteryLevelUpPanel', start, steps: putIn('司马懿') },
  { name: 'DragonArteryUnloadHeroPanel', start, steps: [...putIn('曹操'), '320,-136', '曹操'] },
  { name: 'the increase', start, steps: [OPEN, 'gBtnBreak', { wait: 2500 }, '增幅'] },
  { name: 'DragonArteryEliteBuyPanel', start, steps: [OPEN, 'gBtnEssence', 'gBtnBuy'] },
  {
    name: 'DragonArteryElitePanel',
    start,
    steps: [OPEN, 'gBtnEssence'],
  },
] satisfies Visit[];
