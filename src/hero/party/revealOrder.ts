import { MoneyId } from '#core/money/MoneyId';
import type { PropVo } from '#items/prop/PropVo';
import type { SoulFromHeroVo } from './records';

/** A result of a summon: a hero, an item, or a hero and the items that the player gets instead of him. */
export interface Drawn {
  /** 0 for an item. */
  readonly heroId: number;
  readonly items: readonly PropVo[];
}

/**
 * Mixes the results at random. But a new hero comes before the same hero's second copy, and the jade that every summon
 * gives comes last.
 */
export function revealOrder(
  heroIds: readonly number[],
  items: readonly PropVo[],
  turned: readonly SoulFromHeroVo[],
): Drawn[] {
  const isJade = ({ tid }: PropVo) => tid === MoneyId.EXCHANGE_JADE;
  const ofItem = (item: PropVo): Drawn => ({ heroId: 0, items: [item] });
  const order: Drawn[] = [];
  for (const drawn of [
    ...heroIds.map((heroId) => ({ heroId, items: [] })),
    ...items.filter((item) => !isJade(item)).map(ofItem),
    ...turned.map(({ virtaulHeroID, rewardPropVoArr }) => ({ heroId: virtaulHeroID, items: rewardPropVoArr })),
  ]) {
    order.splice(Math.floor(Math.random() * (order.length + 1)), 0, drawn);
  }
  for (const [at, { heroId, items: turnedInto }] of order.entries()) {
    const first = turnedInto.length ? at : order.findIndex((other) => other.heroId === heroId);
    [order[first], order[at]] = [order[at], order[first]];
  }
  return [...order, ...items.filter(isJade).map(ofItem)];
}
