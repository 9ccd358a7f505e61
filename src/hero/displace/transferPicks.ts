// The rules for choosing a transfer's target and cards. Like `objectionTo`, each function returns why a choice isn't
// possible.
import { LanguageUtil } from '#core/text/LanguageUtil';
import { type MaterialPick, PickType } from '../config/materials';
import { isSamePick, objectionTo } from '../star/material/MaterialSlot';
import { HeroDisplaceManager } from './HeroDisplaceManager';

const TEXT_CARDS_FIRST = 14098;
const TEXT_ENOUGH = 14099;
const TEXT_CARDS_OF_ANOTHER = 14121;
const TEXT_FULL = 14122;

const { getLanguage } = LanguageUtil;
const manager = () => HeroDisplaceManager.getInstance();
const needed = () => manager().getCountFromHeroId(manager().transferFromId);
const isFull = () => manager().getSelectSoulListCount() >= needed();

export const isPicked = (entry: MaterialPick): boolean =>
  manager()
    .getSelectSoulList()
    .some((pick) => isSamePick(pick, entry));

/**
 * The cards depend on the target: while none is chosen the list is empty, so the window offers
 * heroes first.
 */
export const cardsOfTarget = (): MaterialPick[] =>
  manager().transferToId
    ? manager()
        .getAllSoulListFromHeroId(manager().transferToId)
        .map(({ id }) => ({ type: PickType.ITEM, id }))
    : [];

export function togglePick(entry: MaterialPick): string | null {
  return entry.type === PickType.HERO ? toggleTarget(entry) : toggleCard(entry);
}

/**
 * Replaces the picks instead of adding to them: the target comes first, then usable cards until
 * the need is met. If the cards run out, the shorter list is kept and the result is still null.
 */
export function fillPicks(): string | null {
  if (isFull()) return getLanguage(TEXT_FULL);
  const target = { type: PickType.HERO, id: manager().transferToId };
  const picks: MaterialPick[] = [];
  let missing = needed();
  for (const entry of [target, ...cardsOfTarget().filter((card) => objectionTo(card) === null)]) {
    if (missing <= 0) break;
    picks.push(entry);
    // With a need of 3, a target who equals 1 copy and two cards of 1 copy leave 3 - 1 - 1 - 1 =
    // 0, and the loop stops before the next card.
    missing -= manager().copiesOfPick(entry);
  }
  manager().updateSelectSoulList(picks);
  return null;
}

function toggleTarget(hero: MaterialPick): string | null {
  // The target himself is the first pick, so a list of one holds no card yet.
  const hasCards = manager().getSelectSoulList().length > 1;
  const leaves = isPicked(hero);
  const objection = leaves ? null : objectionTo(hero);
  if (objection !== null) return objection;
  // The picked cards belong to the present target, so he can't be dropped or replaced until they
  // are taken out.
  if (hasCards) return getLanguage(leaves ? TEXT_CARDS_FIRST : TEXT_CARDS_OF_ANOTHER);
  // While no card is picked, a tap on another hero replaces the target directly.
  manager().updateSelectSoulList(leaves ? [] : [hero]);
  manager().transferToId = leaves ? 0 : hero.id;
  return null;
}

function toggleCard(card: MaterialPick): string | null {
  const others = manager()
    .getSelectSoulList()
    .filter((pick) => !isSamePick(pick, card));
  const leaves = isPicked(card);
  // A card can be taken out even when the need is met; putting one in is refused then, before
  // objectionTo is asked.
  const objection = leaves ? null : isFull() ? getLanguage(TEXT_ENOUGH) : objectionTo(card);
  if (objection === null) manager().updateSelectSoulList(leaves ? others : [...others, card]);
  return objection;
}
