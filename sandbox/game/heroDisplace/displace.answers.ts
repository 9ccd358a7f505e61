/*
 * Offers two ways of turning one hero into another. Displacing takes payment, draws a random hero
 * of the same base quality and keeps him in the Displace state as an open offer, which the player
 * then saves or drops; saving uses up the source and gives the new hero its training. A transfer
 * happens in one step: two owned heroes swap their training, cards of the receiving hero pay for
 * the copies, and what is left over comes back as cards.
 */
import { cardOf, ROSTER } from '#content/features/hero/roster';
import { rowsOf } from '#content/tables';
import { PropType } from '#core/const/PropType';
import { MoneyId } from '#core/money/MoneyId';
import { TEXT_HERO_LOCKED } from '#core/text/words';
import { heroIdOfItem } from '#hero/config/materials';
import {
  C_HERO_DISPALCE,
  C_HERO_DISPALCE_OP,
  C_HERO_TRANSFER,
  M_HERO_DISPALCE_OP,
  M_HERO_DISPLACE_INFO,
  M_HERO_TRANSFER,
} from '#hero/displace/messages';
import {
  copiesIn,
  DisplaceOp,
  DisplaceParam,
  PRICE_PARAMS,
  SourceType,
  type StarMapRow,
  transferCostOf,
} from '#hero/displace/rules';
import { TEXT_PENDING, TEXT_TOO_FEW_COPIES, TEXT_TOO_MANY_STARS } from '#hero/displace/texts';
import { HeroSource } from '#hero/own/HeroSource';
import { Bag, PROPS } from '../bag/Bag';
import { addItems, charge, lookUp, takeItems } from '../bag/items';
import type { Game } from '../Game';
import { type Hero, makeHero } from '../hero/Heroes';
import { cardOfHero, giveHero, ownHero, removeHero, tellHero } from '../hero/owning';
import { HEROES, isHero } from '../hero/tables';
import { parameter } from '../parameter';
import { need, Refused } from '../refusal';
import { sum } from '../sum';

const STAR_MAP = Object.values(rowsOf<StarMapRow>('heroStarMap')) as StarMapRow[];

class Displace {
  /**
   * The one open offer, or null. It keeps the source's id and not the hero himself, so the source
   * is looked up again when the offer is saved.
   */
  waiting: { fromType: number; fromId: number; toHeroId: number; toHeroQuality: number } | null = null;
}

/** A card counts as its hero without any training. */
function sourceOf(game: Game, type: number, id: number): Hero {
  if (type === SourceType.HERO) {
    const hero = ownHero(game, id);
    need(!hero.isLocked, TEXT_HERO_LOCKED);
    need(hero.star <= parameter(DisplaceParam.HIGHEST_STAR), TEXT_TOO_MANY_STARS);
    return hero;
  }
  // For a card, the id is that of an entry in the bag; the entry's tid then tells which hero the
  // card belongs to.
  const { tid } = need(game.state(Bag).props.get(id), Refused.NO_ITEMS);
  need(PROPS[tid]?.type === PropType.HERO_CARD && isHero(heroIdOfItem(tid)));
  return makeHero(heroIdOfItem(tid), { quality: PROPS[tid]?.color });
}

const trainingOf = ({ level, star, talents }: Hero) => ({ level, star, talents });

export default function heroDisplace(game: Game): void {
  const state = () => game.state(Displace);
  const tell = () => game.send(M_HERO_DISPLACE_INFO, state().waiting ?? {});

  game.onSeed((start) => start === 'late' && addItems(game, [{ tid: cardOf(3003), count: 2 }]));
  game.onEnter(tell);

  game.on(C_HERO_DISPALCE, ({ fromType, fromId }) => {
    // A second draw would overwrite an offer that has already been paid for.
    need(!state().waiting, TEXT_PENDING);
    const { id, quality } = sourceOf(game, fromType.value, fromId);
    charge(game, [{ tid: MoneyId.EXCHANGE_JADE, count: parameter(need(PRICE_PARAMS[quality])) }]);
    // The candidates share the hero's base quality from the table, whereas the price and the new
    // hero's quality follow the quality he has now. The weight of 1 makes them equally likely.
    const peers = ROSTER.filter((other) => other.id !== id && other.quality === HEROES[id]?.quality);
    state().waiting = {
      fromType: fromType.value,
      fromId,
      toHeroId: game.chance.draw(peers, () => 1).id,
      toHeroQuality: quality,
    };
    tell();
  });

  const save = () => {
    const { fromType, fromId, toHeroId, toHeroQuality: quality } = need(state().waiting, Refused.GONE);
    // Looking the source up again repeats the checks, so a hero who was locked since the draw is
    // refused. The offer then stays open, because it is cleared after save has returned.
    const source = sourceOf(game, fromType, fromId);
    if (fromType === SourceType.HERO) removeHero(game, source);
    else takeItems(game, [{ id: fromId, count: 1 }]);
    const values = { ...trainingOf(source), quality, more: { dyncSkills: source.more.dyncSkills ?? [] } };
    return { heroId: toHeroId, itemList: giveHero(game, toHeroId, HeroSource.DISPLACE, values) };
  };

  game.on(C_HERO_DISPALCE_OP, ({ op }) => {
    // Saving has to come before the offer is cleared, since save reads it. An operation other than
    // SAVE just drops the offer, and the price isn't paid back.
    const outcome = op.value === DisplaceOp.SAVE ? save() : {};
    state().waiting = null;
    tell();
    game.send(M_HERO_DISPALCE_OP, { op: op.value, ...outcome });
  });

  game.on(
    C_HERO_TRANSFER,
    ({ fromId, toHeroId, itemIdList }) => {
      const [from, to] = [ownHero(game, fromId), ownHero(game, toHeroId)];
      const origin = need(HEROES[fromId]).quality;
      const lowestStar = parameter(DisplaceParam.TRANSFER_STAR);
      need(from.quality >= parameter(DisplaceParam.TRANSFER_QUALITY) && from.star >= lowestStar);
      // The receiver must be below the star that the giver has to reach, which also rules out
      // naming the same hero twice.
      need(HEROES[toHeroId]?.quality === origin && to.quality <= from.quality && to.star < lowestStar);
      need(!from.isLocked && !to.isLocked, TEXT_HERO_LOCKED);
      const picks = itemIdList.map((id) => ({ id, count: 1 }));
      const cards = lookUp(game, picks).map(({ tid }) => {
        need(PROPS[tid]?.type === PropType.HERO_CARD && heroIdOfItem(tid) === toHeroId);
        return PROPS[tid]?.color ?? 0;
      });
      // Both sides are counted in copies of a hero: what the receiver and the cards bring must
      // cover what the giver's quality and star are worth.
      const brought = sum([to.quality, ...cards], (color) => copiesIn(STAR_MAP, origin, color));
      const copies = copiesIn(STAR_MAP, origin, from.quality, from.star);
      need(brought >= copies, TEXT_TOO_FEW_COPIES);
      charge(game, [{ tid: parameter(DisplaceParam.TRANSFER_ITEM), count: transferCostOf(from.star) }]);
      takeItems(game, picks);

      // The two heroes swap their training, so nothing of it is lost.
      const lesser = trainingOf(to);
      Object.assign(to, trainingOf(from), { quality: from.quality });
      Object.assign(from, lesser, { quality: origin });
      // The chosen skills move along with the training. This must run before the giver's own list
      // is emptied.
      to.more = { ...to.more, dyncSkills: from.more.dyncSkills ?? [] };
      from.more = { ...from.more, dyncSkills: [] };
      // The giver keeps one copy as the hero himself and the rest returns as cards. If he was
      // worth 6 copies and 8 were brought, 5 of his cards and 2 of the receiver's come back.
      const awardList = [
        { tid: cardOfHero(fromId), count: copies - 1 },
        { tid: cardOfHero(toHeroId), count: brought - copies },
      ].filter(({ count }) => count > 0);
      addItems(game, awardList);
      for (const hero of [from, to]) tellHero(game, hero);
      game.send(M_HERO_TRANSFER, { fromId, awardList });
    },
    { itemIdList: [0] },
  );
}
