/*
 * Makes two effect rows for each weapon and form, one for its model and one for its waking.
 */
import { FORMS, modelOf, WEAPONS, wakingOf } from '../catalogue';

export default Object.fromEntries(
  [...WEAPONS, ...FORMS].flatMap(({ id }) => [
    [modelOf(id), { src: `godWeapon/model${id}`, loop: 1, delay: 130 }],
    [wakingOf(id), { src: `godWeapon/waking${id}`, loop: 0, delay: 70, scaleX: 1.4, scaleY: 1.4 }],
  ]),
);
