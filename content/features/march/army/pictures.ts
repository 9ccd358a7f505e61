/*
 * Turns clip addresses into `army` effects: kinds 1 to 3 pick the livery, and idle gets the same
 * frames as run.
 */
import type { Pictures } from '../../../features';
import { army, LIVERIES } from './squad';

export default {
  clips: [
    [
      /model\/810([123])\/(idle|run|attack)-(\d)$/,
      ([, kind, action, direction]) => army(LIVERIES[Number(kind) - 1], action === 'attack', Number(direction)),
    ],
  ],
} satisfies Pictures;
