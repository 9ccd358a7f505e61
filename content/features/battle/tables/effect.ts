import { ELEMENTS, effectOf, HEAL_EFFECT, PLAIN_EFFECTS, RALLY_EFFECT, SHAPES } from '../staging';

const once = (id: number, name: string) => [id, { src: `skill/${name}`, loop: 0, delay: 60 }];

export default Object.fromEntries([
  ...ELEMENTS.flatMap((element) => SHAPES.map((shape) => once(effectOf(element, shape), `${element}_${shape}`))),
  ...Object.entries(PLAIN_EFFECTS).map(([name, id]) => once(id, `plain_${name}`)),
  once(HEAL_EFFECT, 'heal'),
  once(RALLY_EFFECT, 'rally'),
]);
