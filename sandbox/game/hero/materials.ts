import { PropType } from '#core/const/PropType';
import { countOfMaterial, heroIdOfItem, type Material, MaterialType } from '#hero/config/materials';
import { HeroUpgradeSoulListMsgVo } from '#hero/own/records';
import { type Amount, Bag, PROPS } from '../bag/Bag';
import { charge, type Pick, takeItems } from '../bag/items';
import type { Game } from '../Game';
import { need, Refused } from '../refusal';
import type { Hero } from './Heroes';
import { ownHero, removeHero } from './owning';
import { HEROES } from './tables';

const TEXT_LOCKED = 7101001;

/** What the player has put into the slots of an upgrade. */
interface Picked {
  readonly soulItemIdList: readonly HeroUpgradeSoulListMsgVo[];
  readonly heroIdList: readonly HeroUpgradeSoulListMsgVo[];
}

/** Records are decoded by their class, so only a class can say what the list holds. */
class ReadSlot extends HeroUpgradeSoulListMsgVo {
  override soulItemList = [0];
}

/** The models for `game.on` of a command that has picks. */
export const PICKED = { soulItemIdList: [new ReadSlot()], heroIdList: [new ReadSlot()] };

const isOfCamp = (heroId: number, camp: number) => !camp || HEROES[heroId]?.belongCamp === camp;

function cardFits(tid: number, { type, effect: [first, camp] }: Material): boolean {
  if (type === MaterialType.CARD) return tid === first;
  const row = PROPS[tid];
  const isCard = type !== MaterialType.STAR && row?.type === PropType.HERO_CARD;
  return isCard && row.color === first && isOfCamp(heroIdOfItem(tid), camp);
}

function heroFits({ id, quality, star }: Hero, { type, effect: [first, second] }: Material): boolean {
  if (type === MaterialType.CARD) return id === heroIdOfItem(first) && quality === PROPS[first]?.color;
  return type === MaterialType.STAR ? star === first && quality === second : quality === first && isOfCamp(id, second);
}

/**
 * Takes the price and the picked materials for a hero's upgrade. If anything is missing, it takes nothing and refuses.
 * A slot takes no more than it needs, and cards before heroes.
 */
export function consumePicked(
  game: Game,
  raised: Hero,
  materials: readonly Material[],
  picked: Picked,
  price: readonly Amount[] = [],
): void {
  const items: Pick[] = [];
  const heroes: Hero[] = [];
  for (const [at, material] of materials.entries()) {
    let left = countOfMaterial(material);
    for (const id of picked.soulItemIdList[at]?.soulItemList ?? []) {
      const stack = need(game.state(Bag).props.get(id), Refused.NO_ITEMS);
      need(cardFits(stack.tid, material) && !items.some((item) => item.id === id));
      const count = Math.min(left, stack.count);
      if (count) items.push({ id, count });
      left -= count;
    }
    for (const id of (picked.heroIdList[at]?.soulItemList ?? []).slice(0, left)) {
      const hero = ownHero(game, id);
      need(hero !== raised && heroFits(hero, material) && !heroes.includes(hero));
      need(!hero.isLocked, TEXT_LOCKED);
      heroes.push(hero);
      left--;
    }
    need(!left, Refused.NO_ITEMS);
  }
  charge(game, price);
  takeItems(game, items);
  for (const hero of heroes) removeHero(game, hero);
}
