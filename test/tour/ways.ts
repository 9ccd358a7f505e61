import type { Step } from './Visit';

/** From the city to a tile of the world map, whose menu is open then. */
export const toTile = (x: number, y: number): Step[] => [...lookAtTile(x, y), `tile:${x}_${y}`, { wait: 500 }];

/** Moves the map until the tile lies in the middle of the screen. */
export const lookAtTile = (x: number, y: number): Step[] => [
  'gBtnWarMap',
  { wait: 2500 },
  'gBtnGo',
  { type: `${x}`, into: 'gStepperX' },
  { type: `${y}`, into: 'gStepperY' },
  'gBtnGoThere',
  { wait: 2500 },
];
