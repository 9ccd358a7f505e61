import type { Step, Visit } from '#test/tour/Visit';

const starsOf = (heroId: number) => `@SHOW_HERO_PANEL=[2,${heroId}]`;
const fillSlot = ['gImgAdd', 'gBtnOneKey', 'gBtnOk'];
const fillAndStep = (slots: number): Step[] => [
  'gBtnUpgradeStage',
  ...Array.from({ length: slots }, () => fillSlot).flat(),
  'gBtnStep',
  { until: '点击任意处继续' },
];

export default [
  { name: 'HeroUpgradeStarTabView', steps: [starsOf(1002)] },
  { name: 'a full bar and a material', steps: [starsOf(2006)] },
  { name: 'talents on the page', start: 'late', steps: [starsOf(2003)] },
  { name: 'the top star', start: 'late', steps: [starsOf(4001)] },
  { name: 'HeroTalentTips', start: 'late', steps: [starsOf(2003), '124,174'] },
  { name: 'HeroSoulSelectPanel', steps: [starsOf(2006), 'gImgAdd', 'gBtnOneKey'] },
  { name: 'HeroUpgradeStagePanel', steps: [starsOf(1005), 'gBtnUpgradeStage'] },
  { name: 'HeroAwakenPanel', start: 'late', steps: [starsOf(2003), 'gBtnUpgradeStage'] },
  { name: 'HeroAwakenSelectTalentPanel', steps: [starsOf(2010), 'gBtnUpgradeStage', 'gBtnTalent'] },
  { name: 'HeroBreakThroughSuccessPanel', steps: [starsOf(3010), 'gBtnUpgrade', { until: '点击任意处继续' }] },
  { name: 'HeroUpgradeStageSuccessPanel2', start: 'late', steps: [starsOf(2002), ...fillAndStep(2)] },
  { name: 'HeroAwakenSuccessPanel', start: 'late', steps: [starsOf(3010), ...fillAndStep(2)] },
  {
    name: 'HeroChangeTalentPanel',
    start: 'late',
    steps: [starsOf(2010), 'gBtnChangeTalent'],
  },
  { name: 'a fly-up', start: 'late', steps: [starsOf(2003), ...fillAndStep(3)] },
  { name: 'HeroUpgradeStagePreviewPanel', steps: ['@OPEN_HERO_STAGE_UPGRADE_PREVIEW_PANEL=1002'] },
] satisfies Visit[];
