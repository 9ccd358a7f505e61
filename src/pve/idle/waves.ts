import { laneOf } from '#hero/team/place/field';

export const ALL_LANES = [1, 2, 3];

/**
 * Chooses the enemies of the next wave: an id for each lane. No enemy comes twice, and lanes without a hero stay empty.
 */
export function drawWave(
  places: readonly number[],
  enemyIds: readonly number[],
  random: () => number = Math.random,
): [lane: number, heroId: number][] {
  const lanes = ALL_LANES.filter((lane) => places.some((place) => laneOf(place) === lane));
  for (const count of [3, 2]) {
    if (lanes.length === count && random() < 0.5) lanes.splice(random() < 0.5 ? -1 : 0, 1);
  }
  const left = [...enemyIds];
  return lanes.slice(0, left.length).map((lane) => [lane, left.splice(Math.floor(random() * left.length), 1)[0]]);
}
