/*
 * Gives the test tour its stops on the world map, each of which looks at one tile.
 */
import type { Visit } from '#test/tour/Visit';
import { lookAtTile } from '#test/tour/ways';

export default [
  { name: 'grown city', start: 'late', steps: lookAtTile(120, 160) },
  { name: 'pass', steps: lookAtTile(125, 155) },
  { name: 'provincial capital', steps: lookAtTile(105, 245) },
  { name: 'hills', steps: lookAtTile(133, 168) },
] satisfies Visit[];
