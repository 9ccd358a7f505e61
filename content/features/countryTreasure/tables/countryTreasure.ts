/*
 * Keys each treasure by its id, which also serves as belong.
 */
import { modelOf, RELICS } from '../catalogue';

export default Object.fromEntries(RELICS.map(({ id, name }) => [id, { name, belong: id, modelId: modelOf(id) }]));
