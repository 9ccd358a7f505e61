import type { Visit } from '#test/tour/Visit';

const OPEN = '@OPEN_HERO_UPGRADE_QUALITY_PANEL={"tabIndex":2}';
const SOURCE = [OPEN, '武将传承', '蜀', '关羽', 'gGroupMaterial'];

export default [
  { name: 'HeroDisplaceTabView', start: 'late', steps: [OPEN, '86,790', 'gBtnDisplace', { until: '保存' }] },
  { name: 'HeroTransferSelectPanel', start: 'late', steps: [OPEN, '武将传承', '魏', '曹操', 'gGroupMaterial'] },
  { name: 'HeroTransferTabView', start: 'late', steps: [...SOURCE, '陆逊', 'gBtnOk'] },
  {
    name: 'HeroTransferGetPropPanel',
    start: 'late',
    gm: ['add prop 110940 1'],
    steps: [OPEN, '武将传承', '魏', '曹操', 'gGroupMaterial', '陆逊', 'gBtnOneKey', 'gBtnOk', 'gBtnTransfer', '确定'],
  },
] satisfies Visit[];
