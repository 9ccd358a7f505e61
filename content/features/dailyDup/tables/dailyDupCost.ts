/*
 * Gives each kind the same counts and prices, keyed from 1.
 */
import { KINDS } from '../kinds';

export default Object.fromEntries(
  KINDS.map(({ openid }, kind) => [kind + 1, { free_count: 2, vip_add_count: 1, buy_cost: [20, 40, 80, 120], openid }]),
);
