/*
 * Lists the stops of a tour through the trial's windows and special states. Each entry names the
 * state, the GM commands that prepare it and the steps that lead there: members, texts, screen
 * positions or waits.
 */
import type { Visit } from '#test/tour/Visit';

const TRIAL = 'gBtnGameHall > 武将试炼';
const FLOOR = '320,700';
/**
 * Wounded troops let the team and hero windows show heroes who aren't at full strength.
 */
const WORN = { start: 'late', gm: ['wound trial'] } as const;

/**
 * satisfies checks the entries against Visit without widening their types.
 */
export default [
  { name: 'HeroTrialPanel', start: 'late', steps: [TRIAL] },
  { name: 'a floor', start: 'late', steps: [TRIAL, { wait: 600 }, FLOOR] },
  { name: 'HeroTrialFloorAwardPanel', start: 'late', gm: ['set trial 76'], steps: [TRIAL, 'gBtnAward'] },
  { name: 'TrialSelectHeroPanel', ...WORN, steps: [TRIAL, 'gBtnEmbattle', '500,370'] },
  { name: 'TrialEmbattlePanel', ...WORN, steps: [TRIAL, 'gBtnEmbattle', 'gBtnOneKey'] },
  { name: 'HeroTrialSweepPanel', start: 'late', gm: ['set trial 1'], steps: [TRIAL, 'gBtnSweep'] },
  { name: 'TrialBuffSelectPanel', gm: ['offer trial'], steps: [TRIAL] },
  { name: 'the foot', gm: ['set trial 1'], steps: [TRIAL] },
  { name: 'the top', gm: ['set trial 120'], steps: [TRIAL] },
  { name: 'the shop', start: 'late', steps: [TRIAL, 'gBtnShop'] },
  {
    name: 'FightHeroTrialWinView',
    start: 'late',
    gm: ['set trial 2'],
    steps: [
      TRIAL,
      '320,768',
      '布阵',
      '一键上阵',
      '开战',
      { until: '跳过' },
      '跳过',
      { until: '已通过', within: 60000 },
      { wait: 2000 },
    ],
  },
] satisfies Visit[];
