import type { Visit } from '#test/tour/Visit';
import { toTile } from '#test/tour/ways';

// Far enough from the city that no random find can lie on this tile.
const OPEN = [...toTile(125, 160), '迁城'];

export default [
  { name: 'MapMoveCityView', steps: OPEN },
  {
    name: 'moved',
    gm: ['add prop 110201 1'],
    steps: [{ clear: true }, ...OPEN, '使用', '确定', { until: '迁城成功' }, { wait: 600 }],
  },
] satisfies Visit[];
