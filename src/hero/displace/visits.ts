/*
 * Lists the paths of taps by which a tour reaches the page for displacing and the page and windows
 * for transfers, with transferOf building the shared part up to the choice of a target.
 */
import type { Visit } from '#test/tour/Visit';

const OPEN = 'building:UPGRADE_QUALITY_SCHOOL > 置换';
const transferOf = (camp: string, name: string) => [OPEN, '武将传承', camp, name, 'gGroupMaterial'];

export default [
  { name: 'HeroDisplaceTabView', start: 'late', steps: [OPEN, '86,790', 'gBtnDisplace', { until: '保存' }] },
  { name: 'HeroTransferSelectPanel', start: 'late', steps: [...transferOf('蜀', '关羽'), '陆逊'] },
  { name: 'HeroTransferTabView', start: 'late', steps: [...transferOf('魏', '典韦'), '董卓', 'gBtnOk'] },
  {
    name: 'HeroTransferGetPropPanel',
    start: 'late',
    steps: [...transferOf('魏', '张辽'), '董卓', 'gBtnOk', 'gBtnTransfer', '确定'],
  },
] satisfies Visit[];
