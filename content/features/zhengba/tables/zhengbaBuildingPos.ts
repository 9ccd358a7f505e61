/*
 * Gives the map position of all cities and road bends by id.
 */
import { bendId, CITIES, ROADS } from '../layout';

const BENDS = ROADS.flatMap(({ bends }, road) => bends.map((bend, at) => ({ id: bendId(road, at), ...bend })));

export default Object.fromEntries([...CITIES, ...BENDS].map(({ id, x, y }) => [id, { posX: x, posY: y }]));
