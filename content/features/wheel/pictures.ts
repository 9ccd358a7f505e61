/*
 * Lists the wheel's small frames with their sizes: two lights and the seal for a prize won.
 */
import type { Pictures } from '../../features';
import { seal } from '../../pictures/marks';
import { lampLight, prizeLight } from './art';

export default {
  frames: {
    wheel: {
      wheel_lamp: [40, 40, lampLight],
      wheel_light: [230, 230, prizeLight],
      wheel_won: [84, 48, seal('已得', '#ff6a4c')],
    },
  },
} satisfies Pictures;
