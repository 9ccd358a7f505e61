/*
 * Numbers each stop's guards from position1; an empty place stays falsy.
 */
import { ROAD } from '../road';

export default Object.fromEntries(
  ROAD.map(({ id, guards, level, strength }) => [
    id,
    Object.fromEntries(guards.map((hero, at) => [`position${at + 1}`, hero && [hero, level, strength]])),
  ]),
);
