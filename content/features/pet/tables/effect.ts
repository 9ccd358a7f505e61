/*
 * Gives beasts and terraces their looping effects; each src must match a clip pattern in the
 * pictures.
 */
import { baseModelOf, KINDS, modelOf, STEPS } from '../kinds';

export default Object.fromEntries([
  ...KINDS.map(({ id }) => [modelOf(id), { src: `pet/beast_${id}`, loop: 1, delay: 100 }]),
  ...STEPS.map((step) => [baseModelOf(step), { src: `pet/terrace_${step}`, loop: 1, delay: 130 }]),
]);
