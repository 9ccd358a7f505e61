/*
 * Lists the roads, numbered from 1, while bendId counts them from 0.
 */
import { bendId, ROADS } from '../layout';

export default Object.fromEntries(
  ROADS.map(({ from, to, bends }, road) => [
    road + 1,
    { from: from.id, to: to.id, posIds: bends.map((_, at) => bendId(road, at)) },
  ]),
);
