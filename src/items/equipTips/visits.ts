import type { Visit } from '#test/tour/Visit';

/** The hero is shared in the chat first, since his equipment is shown from there. */
const shared = ['gBtnHero > cell:2010 > gBtnShare > 确定', { clear: true }, 'gImgChatPlate > 赵云】'] as const;

export default [
  { name: 'EquipTips', start: 'late', steps: ['gBtnHero > cell:2003', { wait: 600 }, 'gEquip_1'] },
  { name: 'in the bag', steps: ['gBtnBag', '装备', '+30'] },
  { name: 'a horse in the bag', steps: ['gBtnBag', '装备', '80,240', { until: '战马' }] },
  { name: 'OtherEquipTips', steps: [...shared, 'gEquip_1'] },
] satisfies Visit[];
