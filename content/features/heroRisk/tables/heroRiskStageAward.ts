/*
 * Builds five stage awards that grow with the stage and its pass_num, plus one RiskItem, taken in
 * turn.
 */
import { RiskItem } from '#pve/heroRisk/constants';

const ITEMS = Object.values(RiskItem);

export default Object.fromEntries(
  [3, 10, 18, 28, 40].map((pass_num, at) => {
    const award = [
      { tid: 100002, num: 20 * (at + 1) },
      { tid: 100006, num: 10 * pass_num },
      { tid: ITEMS[at % ITEMS.length], num: 1 },
    ];
    return [at + 1, { pass_num, award }];
  }),
);
