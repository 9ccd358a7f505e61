import type { Visit } from '#test/tour/Visit';

const OPEN = '@OPEN_DRAGON_ARTERY_PANEL';
const start = 'late';
const putIn = (slot: string) => [OPEN, slot, '110,420', 'gBtnSelect', { wait: 1200 }];

export default [
  { name: 'the envoys', gm: ['set level 12'], steps: ['领取奖励', { wait: 2500 }, OPEN] },
  { name: 'DragonArteryPanel', start, steps: [OPEN] },
  { name: 'DragonArterySelectHeroPanel', start, steps: [OPEN, '320,820', '110,420'] },
  { name: 'DragonArteryLevelUpPanel', start, steps: putIn('80,820') },
  { name: 'DragonArteryUnloadHeroPanel', start, steps: [...putIn('200,820'), '320,1000', '200,820'] },
  { name: 'the increase', start, steps: [OPEN, 'gBtnBreak', { wait: 2500 }, '增幅'] },
  { name: 'DragonArteryEliteBuyPanel', start, steps: [OPEN, 'gBtnEssence', '@OPEN_ELITE_ADD_HERO_EXP_PANEL'] },
  {
    name: 'DragonArteryElitePanel',
    start,
    steps: [OPEN, 'gBtnEssence', '@REQUEST_DRAGON_ARTERY_ELITE_ADD_HERO_EXP={"exp":3000}', { wait: 4000 }],
  },
] satisfies Visit[];
