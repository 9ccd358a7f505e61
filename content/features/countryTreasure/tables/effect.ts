/*
 * Gives each treasure's model id the clip that bears its number.
 */
import { modelOf, RELICS } from '../catalogue';

export default Object.fromEntries(
  RELICS.map(({ id }) => [modelOf(id), { src: `countryTreasure/model${id}`, loop: 1, delay: 140 }]),
);
