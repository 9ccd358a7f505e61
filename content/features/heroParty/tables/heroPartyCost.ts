/*
 * Prices every summoning at one token of its kind per draw, with a row for a single draw and one
 * for TEN, keyed by costIdOf.
 */
import { costIdOf, SUMMON_CAMPS, SummonType, TEN } from '#hero/party/summons';
import { COPPER_TOKEN, campToken, GOLD_TOKEN } from '../tokens';

const TOKENS = [
  [SummonType.COPPER, COPPER_TOKEN],
  [SummonType.GOLD, GOLD_TOKEN],
  ...SUMMON_CAMPS.map(({ type, camp }) => [type, campToken(camp)]),
];

export default Object.fromEntries(
  TOKENS.flatMap(([type, itemTId]) =>
    [1, TEN].map((count) => [costIdOf({ type, count }), { itemTId, itemNum: count }]),
  ),
);
