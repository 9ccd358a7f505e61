/*
 * Turns each egg's odds into a weighted list and a coloured text for display.
 */
import { EGGS, KINDS } from '../../pet/kinds';

const COLOURS: Readonly<Record<number, string>> = {
  3: '#2aacff',
  4: '#e658f7',
  5: '#ff7f00',
  6: '#ff3636',
  7: '#ffc90d',
};

export default Object.fromEntries(
  EGGS.map(({ tid, hatchTime, odds: byKind }) => {
    const odds = Object.entries(byKind).map(([petId, weight]) => ({ petId: Number(petId), weight }));
    const chances = odds.map(({ petId, weight }) => {
      // Needs KINDS in order of id from 1.
      const { name, quality } = KINDS[petId - 1];
      // The weight is printed as a percentage unchanged, so an egg's weights must total 100.
      return `<font color="${COLOURS[quality]}">${name}</font> ${weight}%`;
    });
    return [tid, { hatchTime, odds, desc: chances.join('　') }];
  }),
);
