import { type Guard, guardsOf } from './guards';

/** The middle of the front. */
const LEADER_AT = 1;

/** Guards around a hero, in the order of their places and without a gap, for the lists that name no places. */
export function guardsLedBy(heroId: number, level: number, { count = 6, strength = 1 } = {}): Guard[] {
  const ids = guardsOf(heroId + level, level)
    .map((guard) => guard.heroId)
    .filter((id) => id !== heroId);
  ids.splice(LEADER_AT, 0, heroId);
  return ids.slice(0, count).map((id, at) => ({ heroId: id, level, place: at + 1, strength }));
}
