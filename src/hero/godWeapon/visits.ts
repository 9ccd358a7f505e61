import type { Visit } from '#test/tour/Visit';

const ARMED = { start: 'late', gm: ['add weapon 1 12', 'add weapon 3 5'] } as const;
const LIST = '@SHOW_HERO_ENTER_PANEL=2';
const TEAM = '@OPEN_HERO_BATTLE_PANEL={"embattleId":1}';
const main = (index: number) => `@OPEN_GOD_WEAPON_MAINVIEW={"weaponId":1,"index":${index}}`;

export default [
  { name: 'GodWeaponTabView', ...ARMED, steps: [LIST] },
  { name: 'GodWeaponPreviewView', ...ARMED, steps: [LIST, { wait: 500 }, '320,750'] },
  { name: 'GodWeaponLevelUpTabView', ...ARMED, steps: [main(0)] },
  { name: 'GodWeaponSkillTabView', ...ARMED, steps: [main(1), 'gBtnRight'] },
  { name: 'GodWeaponRefineTabView', ...ARMED, steps: [main(2), 'gBtnRaise'] },
  { name: 'GodWeaponCastingTabView', ...ARMED, steps: [main(3)] },
  { name: 'an active weapon in detail', ...ARMED, steps: [main(0), 'gBtnDetail'] },
  { name: 'GodWeaponSignetPanel', ...ARMED, steps: [main(0), 'gBtnSignet', 'gBtnUse'] },
  { name: 'GodWeaponRebirthPrePanel', ...ARMED, steps: [main(0), 'gBtnRebirth', 'gTickArea'] },
  { name: 'GodWeaponChangePanel', ...ARMED, steps: [main(0), 'gBtnChange'] },
  { name: 'an active form', ...ARMED, steps: [main(0), 'gBtnChange', '玄冰龙枪', 'gBtnRaise', { wait: 1500 }] },
  { name: 'GodWeaponChangeTaskItem', ...ARMED, steps: [main(0), 'gBtnChange', '九霄雷锤'] },
  { name: 'a team without a weapon', steps: [TEAM, { wait: 1000 }] },
  { name: 'GodWeaponSelectView', ...ARMED, steps: [TEAM, '神兵', { wait: 500 }, '320,300'] },
  { name: 'GodWeaponSelectIcon', ...ARMED, steps: ['@OPEN_MAP_EMBATTLE_PANEL=1', '@UPDATE_GODWEAPON_SELECT={"id":3}'] },
] satisfies Visit[];
