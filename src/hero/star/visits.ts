/*
 * Lists the visits of a tour through the hero windows, each with a name and the steps that lead
 * there. The helpers build the paths and step lists that several visits share. Some visits also
 * ask for the 'late' start.
 */
import type { Step, Visit } from '#test/tour/Visit';

/**
 * starsOf(1002) gives 'gBtnHero > cell:1002 > 升星'; visits to another tab pass its label.
 */
const starsOf = (heroId: number, tab = '升星') => `gBtnHero > cell:${heroId} > ${tab}`;
const fillSlot = ['gImgAdd', 'gBtnOneKey', 'gBtnOk'];
/**
 * The slots are filled between opening the stage window and pressing its button. For two slots
 * this gives nine steps: one to open, three for each slot, the button, and the final `until`.
 */
const fillAndStep = (slots: number): Step[] => [
  'gBtnUpgradeStage',
  ...Array.from({ length: slots }, () => fillSlot).flat(),
  'gBtnStep',
  { until: '点击任意处继续' },
];

export default [
  { name: 'HeroUpgradeStarTabView', steps: [starsOf(1002)] },
  { name: 'a full bar and a material', steps: [starsOf(2006)] },
  { name: 'talents on the page', start: 'late', steps: [starsOf(2003, '飞升')] },
  { name: 'the top star', start: 'late', steps: [starsOf(4001)] },
  { name: 'HeroSkillTips', start: 'late', steps: [starsOf(2003, '飞升'), '568,436'] },
  { name: 'HeroTalentTips', start: 'late', steps: [starsOf(2003, '飞升'), '124,174'] },
  { name: 'HeroSoulSelectPanel', steps: [starsOf(2006), 'gImgAdd', 'gBtnOneKey'] },
  { name: 'GetWayPanel', steps: [starsOf(2006), 'gImgAdd', 'gGroupMore'] },
  { name: 'HeroUpgradeStagePanel', steps: [starsOf(1005), 'gBtnUpgradeStage'] },
  { name: 'HeroAwakenPanel', start: 'late', steps: [starsOf(2003, '飞升'), 'gBtnUpgradeStage'] },
  { name: 'HeroAwakenSelectTalentPanel', steps: [starsOf(2010, '觉醒'), 'gBtnUpgradeStage', 'gBtnTalent'] },
  { name: 'HeroBreakThroughSuccessPanel', steps: [starsOf(3010), 'gBtnUpgrade', { until: '点击任意处继续' }] },
  { name: 'HeroUpgradeStageSuccessPanel2', start: 'late', steps: [starsOf(2002), ...fillAndStep(2)] },
  { name: 'HeroAwakenSuccessPanel', start: 'late', steps: [starsOf(3010, '觉醒'), ...fillAndStep(2)] },
  {
    name: 'HeroChangeTalentPanel',
    start: 'late',
    steps: [starsOf(2010, '觉醒'), 'gBtnChangeTalent'],
  },
  { name: 'a fly-up', start: 'late', steps: [starsOf(2003, '飞升'), ...fillAndStep(3)] },
  { name: 'HeroUpgradeStagePreviewPanel', steps: ['gBtnHero > cell:1002 > gBtnStages'] },
] satisfies Visit[];
