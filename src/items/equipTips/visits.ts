import type { Visit } from '#test/tour/Visit';

const rival = '@VIEW_OTHER_HERO={"playerId":"4295057297","heroId":2003}';

export default [
  { name: 'EquipTips', start: 'late', steps: ['@SHOW_HERO_PANEL=[0,2003]', { wait: 600 }, 'gEquip_1'] },
  { name: 'in the bag', steps: ['@OPEN_BAG_VIEW', '装备', '+30'] },
  { name: 'a horse in the bag', steps: ['@OPEN_BAG_VIEW', '装备', '80,240', { until: '战马' }] },
  { name: 'a template', steps: ['@TIPS_SHOW_GOODS_TIPS_BY_TID=115603'] },
  { name: 'OtherEquipTips', steps: [rival, 'gEquip_1'] },
] satisfies Visit[];
