/*
 * Names the sound resource for each element's id: 4101 stands for skill_blade.
 */
import { ELEMENTS, soundOf } from '../staging';

export default Object.fromEntries(
  ELEMENTS.map((element) => [soundOf(element), { res: `skill_${element}`, playtimes: 1, addabled: 1 }]),
);
