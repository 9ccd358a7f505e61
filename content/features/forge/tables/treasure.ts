/*
 * Gives each treasure two hero attributes and one other, growing with rank and suit.
 */
import { TREASURES } from '../catalogue';

export default Object.fromEntries(
  TREASURES.map(({ tid, suit, subtype, rank }) => {
    const worth = (rank + 1) * (suit + 1);
    // Types cycle through 4 to 6: subtype 2 gives 6, then 4.
    const heroAtts = [0, 1].map((i) => ({ type: 4 + ((subtype + i) % 3), value: (30 - 10 * i) * worth }));
    return [tid, { heroAtts, otherAtts: [{ type: subtype, value: 50 * worth }] }];
  }),
);
