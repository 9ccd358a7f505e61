import type { World } from '../World';
import type { Service } from './services';

/** The mini game's platform tells the game of each share. */
export const sharingServices = (world: World): Service[] => [
  {
    address: 'service/shared',
    answer() {
      world.hearShare();
      return { status: 1 };
    },
  },
];
