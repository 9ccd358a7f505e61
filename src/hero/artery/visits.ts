import type { Visit } from '#test/tour/Visit';

const OPEN = 'icon:DRAGON_ARTERY';
const start = 'late';
const putIn = (hero: string, slot: string) => [OPEN, slot, hero, 'gBtnSelect', { wait: 1200 }];

export default [
  { name: 'DragonArteryPanel', start, steps: [OPEN] },
  { name: 'DragonArterySelectHeroPanel', start, steps: [OPEN, '320,820', '司马懿'] },
  { name: 'DragonArteryLevelUpPanel', start, steps: putIn('司马懿', '80,820') },
  { name: 'DragonArteryUnloadHeroPanel', start, steps: [...putIn('曹操', '200,820'), '320,1000', '200,820'] },
  { name: 'the increase', start, steps: [OPEN, 'gBtnBreak', { wait: 2500 }, '增幅'] },
  { name: 'DragonArteryEliteBuyPanel', start, steps: [OPEN, 'gBtnEssence', 'gBtnBuy'] },
  {
    name: 'DragonArteryElitePanel',
    start,
    steps: [OPEN, 'gBtnEssence'],
  },
] satisfies Visit[];
