import type { Visit } from '#test/tour/Visit';

const CALLED = { start: 'late', gm: ['boss mass', 'boss awards'] } as const;
const TO_BOSS = ['@ENTER_WARFARE_MAP={"pos":{"x":122,"y":156},"showMenu":true}', { wait: 3500 }] as const;

export default [
  { name: 'on the map', ...CALLED, steps: [...TO_BOSS] },
  { name: 'FieldBossMassPanel', start: 'late', steps: [...TO_BOSS, '介绍', 'gBtnAttack'] },
  { name: 'FieldBossWarPanel', ...CALLED, steps: ['@OPEN_FIELD_BOSS_WAR_PANEL'] },
  { name: 'FieldBossWarDetailPanel', ...CALLED, steps: ['@OPEN_FIELD_BOSS_WAR_PANEL', 'gBtnDetail'] },
  { name: 'FieldBossMainPanel', ...CALLED, steps: ['@OPEN_FIELD_BOSS_MAIN_PANEL'] },
  { name: 'FieldBossPropBuyPanel', ...CALLED, steps: ['@OPEN_FIELD_BOSS_MAIN_PANEL', 'gBtnBuy'] },
] satisfies Visit[];
