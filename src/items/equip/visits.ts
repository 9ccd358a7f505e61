import type { Visit } from '#test/tour/Visit';

const open = (tab: number, heroId: number) => `@OPEN_EQUIP_SYSTEM=[${tab},${heroId}]`;
const settle = { wait: 800 };

export default [
  { name: 'EquipSystemPanel', steps: ['@SHOW_HERO_PANEL=[0,2010]', settle, 'gEquip_1', '培养', settle] },
  { name: 'at the last level', start: 'late', steps: [open(0, 3010), settle, '一键强化', { wait: 2500 }] },
  { name: 'a hero who wears nothing', steps: [open(0, 4013), settle] },
  { name: 'EquipJewelTabView', start: 'late', steps: [open(1, 3010), settle, '镶嵌', 'gBtnInlay', settle] },
  { name: 'JewelSelectPanel', steps: [open(1, 2010), settle, '镶嵌'] },
] satisfies Visit[];
