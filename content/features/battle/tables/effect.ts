import {
  BUFF_EFFECTS,
  coarsenessOf,
  ELEMENTS,
  effectOf,
  FIELD_EFFECTS,
  HEAL_EFFECT,
  PLAIN_EFFECTS,
  RALLY_EFFECT,
  SHAPES,
  WIND_UP,
} from '../staging';

/**
 * Milliseconds for each picture of a clip. Clips advance only with the screen's frames, and with a shorter delay they
 * would play twice as fast.
 */
const delay = 68;

const once = (id: number, name: string, scale = 1) => [
  id,
  { src: `skill/${name}`, loop: 0, delay, scaleX: scale, scaleY: scale },
];

export default Object.fromEntries([
  ...ELEMENTS.flatMap((element) =>
    SHAPES.map((shape) => once(effectOf(element, shape), `${element}_${shape}`, coarsenessOf(shape))),
  ),
  ...Object.entries(PLAIN_EFFECTS).map(([name, id]) => once(id, `plain_${name}`)),
  ...Object.entries(FIELD_EFFECTS).map(([name, id]) => once(id, name)),
  ...Object.entries(BUFF_EFFECTS).map(([name, id]) => [id, { src: `skill/${name}`, loop: 1, delay: 90 }]),
  once(WIND_UP, 'windUp'),
  once(HEAL_EFFECT, 'heal'),
  once(RALLY_EFFECT, 'rally'),
]);
