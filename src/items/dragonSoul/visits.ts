/*
 * Lists the dragon soul screens that a test tour visits, each with a start state, commands to
 * prepare it and the steps that lead there. The routes go either through the hero's page or
 * through the forge.
 */
import type { Visit } from '#test/tour/Visit';

const late = { start: 'late', gm: ['wear soul 2003'] } as const;
const page = ['gBtnHero > cell:2003 > 龙魂', { wait: 600 }];
/**
 * Continues from `page`, so a change to that route also moves the visits built on `tips`.
 */
const tips = [...page, '160,-276', { wait: 400 }];
const compose = 'building:FORGE > gBtnOther > 龙魂';

/**
 * `satisfies` checks the entries against Visit but keeps their own narrower types.
 */
export default [
  { name: 'DragonSoulTabView', ...late, steps: page },
  { name: 'DragonSoulTips', ...late, steps: tips },
  { name: 'DragonSoulWearPanel', ...late, steps: [...tips, '更换'] },
  { name: 'DragonSoulSkillViewPanel', ...late, steps: [compose, '技能一览'] },
  { name: 'DragonSoulSkillTips', ...late, steps: [compose, '技能一览', '飞龙在天'] },
  { name: 'DragonSoulComposeTabView', ...late, steps: [compose, 'gBtnPlus', '一键放入'] },
  { name: 'DragonSoulSelectSoulPanel', ...late, steps: [compose, '一键放入', '320,280'] },
  { name: 'DragonSoulComposeAwardPanel', ...late, steps: [compose, 'gProgress'] },
  { name: 'DragonSoulQuenchPanel', ...late, steps: [...tips, '淬炼'] },
  {
    name: 'DragonSoulQuenchViewPanel',
    start: 'late',
    gm: ['wear soul 2003 125005'],
    steps: [...tips, '淬炼', 'gBtnQuench', '淬炼一览'],
  },
  { name: 'DragonSoulRebuildPanel', ...late, steps: [...tips, '重铸', '幸运重铸'] },
  { name: 'a result waits', start: 'late', gm: ['wear soul 2003 125006'], steps: [...tips, '重铸', 'gBtnRebuild'] },
] satisfies Visit[];
