/*
 * Lists named stops for the test tour, each of which goes to one tile by its grid position.
 */
import type { Visit } from '#test/tour/Visit';
import { toTile } from '#test/tour/ways';

export default [
  { name: 'MapGridMenuView', steps: toTile(120, 160) },
  { name: 'village', steps: toTile(122, 163) },
  { name: 'rival', steps: toTile(115, 157) },
  { name: 'nation city', steps: toTile(105, 175) },
  { name: 'empty land', steps: toTile(121, 161) },
] satisfies Visit[];
