// Gives and takes items and currencies.
import { PropType } from '#core/const/PropType';
import { MoneyId } from '#core/money/MoneyId';
import type { MoneyRow } from '#core/money/MoneyTypeVo';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { M_BAG_AWARD, M_BAG_DELETE, M_BAG_UPDATE } from '#items/bag/messages';
import type { PropMsgVo } from '#items/prop/messages';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import type { Values } from '../records';
import { need, Refused, refuse } from '../refusal';
import { sum } from '../sum';
import { type Amount, Bag, PROPS } from './Bag';
import { ItemRules, type Items, type Make, type Use } from './ItemRules';
import { addMoney, fieldOf } from './wallet';

/** A number of items from one stack or piece of the bag. */
export interface Pick {
  readonly id: number;
  readonly count: number;
}

/**
 * Says what using these items does; without a rule they can't be used. They leave the bag afterwards, unless `use`
 * refuses.
 */
export function onUse(game: Game, items: Items, use: Use): void {
  game.rules(ItemRules).use.add(items, use);
}

/**
 * Says what is made from this debris, if it isn't the item that the debris' row names. `count` is how many are made.
 */
export function onCompose(game: Game, items: Items, compose: Use): void {
  game.rules(ItemRules).compose.add(items, compose);
}

/** Says what happens when these items are given, if they don't go into the bag. */
export function onGive(game: Game, items: Items, give: (given: Amount) => void): void {
  game.rules(ItemRules).give.add(items, give);
}

/** Says what the record of each new piece or stack of these items holds. */
export function onMake(game: Game, items: Items, fresh: Make): void {
  game.rules(ItemRules).make.add(items, fresh);
}

/** `{ 110001: 3 }` is three of that item. */
export const itemsOf = (counts: Readonly<Record<number, number>>): Amount[] =>
  Object.entries(counts).map(([tid, count]) => ({ tid: Number(tid), count }));

/** A table's costs, which name currencies by their type. */
export const costsOf = (costs: readonly MoneyRow[] = []): Amount[] =>
  costs.map(({ type, val }) => ({ tid: MoneyUtil.changeTypeToId(type), count: val }));

/** Adds the amounts up by template, and leaves out what is 0. */
export function sumUp(amounts: readonly Amount[]): Amount[] {
  const sums = new Map<number, number>();
  for (const { tid, count } of amounts) if (count) sums.set(tid, (sums.get(tid) ?? 0) + count);
  return [...sums].map(([tid, count]) => ({ tid, count }));
}

export function owned(game: Game, tid: number): number {
  const field = fieldOf(tid);
  if (field) return Number(game.player[field]);
  return sum(game.state(Bag).allOf(tid), ({ count }) => count);
}

/** Gives the player items and currencies, and has the client show them. */
export function giveItems(game: Game, awards: readonly Amount[]): void {
  if (awards.length) game.send(M_BAG_AWARD, addAwards(game, awards));
}

/**
 * Gives the awards without showing them. Returns them as answers list them: each piece of god equipment with its own
 * values.
 */
export function addAwards(game: Game, awards: readonly Amount[]) {
  const isRolled = ({ tid }: Amount) => PROPS[tid]?.type === PropType.GOD_EQUIP;
  const awardList = awards.filter((award) => !isRolled(award));
  addItems(game, awardList);
  const godEquipList = awards
    .filter(isRolled)
    .flatMap((award) => putItems(game, award))
    .map(({ tid, count, fight, godEquipQuality: quality, godEquipRandAttList }) => {
      return { tid, count, fight, quality, arrtList: godEquipRandAttList.map(({ attrData }) => attrData) };
    });
  return { awardList, godEquipList };
}

/** Gives items and currencies without showing them, for commands whose answer shows them. */
export function addItems(game: Game, awards: readonly Amount[]): void {
  const changed: PropMsgVo[] = [];
  for (const award of sumUp(awards)) {
    const give = game.rules(ItemRules).give.of(award.tid);
    const field = fieldOf(award.tid);
    if (give) give(award);
    else if (field) addMoney(game, field, award.count);
    else changed.push(...put(game, award));
  }
  tellBag(game, changed);
}

/** Puts items into the bag itself, with values of their own; returns their records. */
export function putItems(game: Game, amount: Amount, values?: Values<PropMsgVo>): PropMsgVo[] {
  const changed = put(game, amount, values);
  tellBag(game, changed);
  return changed;
}

export const canPay = (game: Game, price: readonly Amount[]): boolean => !lackOf(game, price);

/** Takes the whole price, or takes nothing and refuses the command. Call it after the checks and before the changes. */
export function charge(game: Game, price: readonly Amount[]): void {
  const lack = lackOf(game, price);
  if (lack) refuse(lack);
  const picks: Pick[] = [];
  const sums = sumUp(price);
  for (const { tid, count } of sums) {
    const field = fieldOf(tid);
    if (field) addMoney(game, field, -count);
    else picks.push(...pickAny(game, { tid, count }));
  }
  takeItems(game, picks);
  for (const { tid, count } of sums) reportDeed(game, 'spend', { count, of: tid });
}

/** The templates and counts of the picks. Refuses unless the bag has them all. */
export function lookUp(game: Game, picks: readonly Pick[]): Amount[] {
  const { props } = game.state(Bag);
  const wanted = new Map<number, number>();
  return picks.map(({ id, count }) => {
    const prop = need(props.get(id), Refused.NO_ITEMS);
    const total = (wanted.get(id) ?? 0) + count;
    need(count > 0 && total <= prop.count, Refused.NO_ITEMS);
    wanted.set(id, total);
    return { tid: prop.tid, count };
  });
}

/** Takes exactly these picks out of the bag. If one is missing, it takes none and refuses. */
export function takeItems(game: Game, picks: readonly Pick[]): Amount[] {
  const taken = lookUp(game, picks);
  const { props } = game.state(Bag);
  const changed = picks.map(({ id, count }) => {
    const prop = props.get(id)!;
    prop.count -= count;
    if (!prop.count) props.delete(id);
    return prop;
  });
  tellBag(game, changed);
  return taken;
}

/** Tells the client which records have changed. A record without any items left is deleted there. */
export function tellBag(game: Game, changed: readonly PropMsgVo[]): void {
  const props = changed.filter(({ count }) => count);
  const ids = changed.filter(({ count }) => !count).map(({ id }) => id);
  if (props.length) game.send(M_BAG_UPDATE, { props });
  if (ids.length) game.send(M_BAG_DELETE, { ids });
}

function put(game: Game, amount: Amount, values?: Values<PropMsgVo>): PropMsgVo[] {
  const fresh = game.rules(ItemRules).make.of(amount.tid);
  return game.state(Bag).put(amount, () => ({ ...fresh?.(amount.tid, values ?? {}), ...values }));
}

/** The text that says why the price can't be paid; 0 if it can. */
function lackOf(game: Game, price: readonly Amount[]): number {
  // The client sends the counts. A negative price would give the player items.
  if (!price.every(({ count }) => count >= 0)) return Refused.NOT_POSSIBLE;
  const short = sumUp(price).find(({ tid, count }) => owned(game, tid) < count);
  if (!short) return 0;
  if (short.tid === MoneyId.GOLD_COIN) return Refused.NO_GOLD;
  return fieldOf(short.tid) ? Refused.NO_RESOURCES : Refused.NO_ITEMS;
}

function pickAny(game: Game, { tid, count }: Amount): Pick[] {
  let left = count;
  return game
    .state(Bag)
    .allOf(tid)
    .flatMap((prop) => {
      const taken = Math.min(left, prop.count);
      left -= taken;
      return taken ? { id: prop.id, count: taken } : [];
    });
}
