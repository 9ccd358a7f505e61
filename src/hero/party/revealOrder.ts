import { MoneyId } from '#core/money/MoneyId';
import type { PropVo } from '#items/prop/PropVo';
import type { SoulFromHeroVo } from './records';

/** A hero, an item, or both: a hero and what he has turned into. */
export interface Drawn {
  /** 0: an item. */
  readonly heroId: number;
  readonly items: readonly PropVo[];
}

/** By chance; but a hero comes before his second self, and the jade that goes with a summon comes last. */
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
