/*
 * Lists scripted tours through the weapon screens as plain data: each entry has a name, an
 * optional starting state and the steps that lead to the screen. The steps are built from shared
 * path prefixes, so a moved button is corrected in one place.
 */
import type { Visit } from '#test/tour/Visit';

const ARMED = { start: 'late', gm: ['add weapon 1 12', 'add weapon 3 5'] } as const;
const LIST = 'gBtnHero > 神兵';
const TEAM = 'building:WALL > gBtnOther > gBtnEmbattle';
/**
 * Extends the list's path by a tap and a tab: main('升级') gives 'gBtnHero > 神兵 > 320,285 > 升级'.
 */
const main = (tab: string) => `${LIST} > 320,285 > ${tab}`;

/**
 * The satisfies at the end checks each entry against Visit without widening the literals.
 */
export default [
  { name: 'GodWeaponTabView', ...ARMED, steps: [LIST] },
  { name: 'GodWeaponPreviewView', ...ARMED, steps: [LIST, { wait: 500 }, '320,750'] },
  { name: 'GodWeaponLevelUpTabView', ...ARMED, steps: [main('升级')] },
  { name: 'GodWeaponSkillTabView', ...ARMED, steps: [main('技能'), 'gBtnRight'] },
  { name: 'GodWeaponRefineTabView', ...ARMED, steps: [main('精炼'), 'gBtnRaise'] },
  { name: 'GodWeaponCastingTabView', ...ARMED, steps: [main('铸魂')] },
  { name: 'an active weapon in detail', ...ARMED, steps: [main('升级'), 'gBtnDetail'] },
  { name: 'GodWeaponSignetPanel', ...ARMED, steps: [main('升级'), 'gBtnSignet', 'gBtnUse'] },
  { name: 'GodWeaponRebirthPrePanel', ...ARMED, steps: [main('升级'), 'gBtnRebirth', 'gTickArea'] },
  { name: 'GodWeaponChangePanel', ...ARMED, steps: [main('升级'), 'gBtnChange'] },
  { name: 'an active form', ...ARMED, steps: [main('升级'), 'gBtnChange', '玄冰龙枪', 'gBtnRaise', { wait: 1500 }] },
  { name: 'GodWeaponChangeTaskItem', ...ARMED, steps: [main('升级'), 'gBtnChange', '九霄雷锤'] },
  { name: 'a team without a weapon', steps: [TEAM, { wait: 1000 }] },
  { name: 'GodWeaponSelectView', ...ARMED, steps: [TEAM, '神兵', { wait: 500 }, '320,300'] },
  { name: 'GodWeaponSelectIcon', ...ARMED, steps: [TEAM] },
] satisfies Visit[];
