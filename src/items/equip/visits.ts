/*
 * Lists the tour's visits to the equipment window and its tabs, as taps and waits.
 */
import type { Visit } from '#test/tour/Visit';

/**
 * For example, `open('宝石', 2010)` gives `gBtnHero > cell:2010 > gEquip_1 > 培养 > 宝石`.
 */
const open = (tab: string, heroId: number) => `gBtnHero > cell:${heroId} > gEquip_1 > 培养 > ${tab}`;
const settle = { wait: 800 };

export default [
  { name: 'EquipSystemPanel', steps: ['gBtnHero > cell:2010', settle, 'gEquip_1', '培养', settle] },
  { name: 'at the last level', start: 'late', steps: [open('强化', 3010), settle, '一键强化', { wait: 2500 }] },
  { name: 'EquipJewelTabView', start: 'late', steps: [open('宝石', 3010), settle, '镶嵌', 'gBtnInlay', settle] },
  { name: 'JewelSelectPanel', steps: [open('宝石', 2010), settle, '镶嵌'] },
] satisfies Visit[];
