/*
 * Gives back what was spent on a hero's levels, on his last quality step, or on a raised card in
 * the bag. For each kind a function builds an Undoing: the price, the returns and a carryOut that
 * makes the change when called. The preview reads just the returns, while the undo command also
 * checks, charges, carries out and pays back. Building an Undoing must therefore change nothing.
 */
import { TroopsType } from '#city/camp/messages';
import { PropType } from '#core/const/PropType';
import { MoneyId } from '#core/money/MoneyId';
import { TEXT_HERO_LOCKED } from '#core/text/words';
import {
  AltarKind,
  AltarParam,
  C_HERO_ALTAR_PREVIEW,
  C_HERO_ALTAR_UNDO,
  M_HERO_ALTAR_PREVIEW,
  M_HERO_ALTAR_UNDO,
} from '#hero/altar/messages';
import { heroIdOfItem } from '#hero/config/materials';
import { isLent } from '../artery/Artery';
import { type Amount, PROPS } from '../bag/Bag';
import { addItems, charge, lookUp, sumUp, takeItems } from '../bag/items';
import type { Game } from '../Game';
import { type Hero, makeHero } from '../hero/Heroes';
import { ownHero, tellHero } from '../hero/owning';
import { parameter } from '../parameter';
import { need, Refused } from '../refusal';
import { isAway } from '../warmapArmy/Armies';
import { RAISED_CARD, spentOnLevels, spentOnQuality, spentOnStars } from './returns';

const TEXT_AWAY = 7613044;

/**
 * `hero` is absent for a card, and the checks for a locked or absent hero are then skipped.
 */
interface Undoing {
  readonly gold: number;
  readonly returns: readonly Amount[];
  readonly hero?: Hero;
  readonly carryOut: () => void;
}

const listOf = (returns: readonly Amount[]) => sumUp(returns).map(({ tid, count }) => ({ tId: tid, num: count }));

export default function heroAltar(game: Game): void {
  // The returns are computed here, while the hero still has his level. At level 3 of his own he
  // gets back 82 + 108 = 190 experience.
  const rebirth = (hero: Hero): Undoing => ({
    hero,
    gold: parameter(AltarParam.REBIRTH_GOLD + hero.quality),
    returns: spentOnLevels(hero),
    // A lent hero has his own level reset in srcLevel, and hero.level is left as it stands.
    carryOut() {
      if (isLent(hero)) hero.more = { ...hero.more, srcLevel: 1 };
      else hero.level = 1;
    },
  });

  // The new star is read from makeHero, and the returns and carryOut both use it, so the stars
  // paid back are exactly those lost. slice(1) leaves out the hero's own card, because he stays
  // with the player.
  const heroRollback = (hero: Hero): Undoing => {
    const lowered = makeHero(hero.id, { quality: hero.quality - 1, star: hero.star });
    return {
      hero,
      gold: parameter(AltarParam.ROLLBACK_GOLD),
      returns: [...spentOnQuality(hero.id, hero.quality).slice(1), ...spentOnStars(hero, lowered.star)],
      carryOut() {
        hero.quality = lowered.quality;
        hero.star = lowered.star;
        // Talents are keyed by the star that gave them, so those of lost stars go.
        hero.talents = new Map([...hero.talents].filter(([star]) => star <= hero.star));
        hero.more = { ...hero.more, dyncSkills: [] };
      },
    };
  };

  // Here `id` is that of a bag item, not of a hero. The raised card itself is taken, so all
  // materials are returned, the hero's own card included.
  const cardRollback = (id: number): Undoing => {
    const [{ tid }] = lookUp(game, [{ id, count: 1 }]);
    const { type, color = 0 } = need(PROPS[tid]);
    need(type === PropType.HERO_CARD);
    return {
      gold: parameter(AltarParam.ROLLBACK_GOLD),
      returns: spentOnQuality(heroIdOfItem(tid), color),
      carryOut: () => takeItems(game, [{ id, count: 1 }]),
    };
  };

  const undoingOf = (kind: number, id: number) => {
    if (kind === AltarKind.CARD_ROLLBACK) return cardRollback(id);
    return (kind === AltarKind.REBIRTH ? rebirth : heroRollback)(ownHero(game, id));
  };

  game.onSeed((start) => start === 'late' && addItems(game, [{ tid: RAISED_CARD, count: 1 }]));

  game.on(C_HERO_ALTAR_PREVIEW, ({ kind: { value: kind }, id }) =>
    game.send(M_HERO_ALTAR_PREVIEW, { kind, id, itemList: listOf(undoingOf(kind, id).returns) }),
  );

  game.on(C_HERO_ALTAR_UNDO, ({ kind: { value: kind }, id }) => {
    const { gold, returns, hero, carryOut } = undoingOf(kind, id);
    // Refuses before the charge if there is nothing to give back, as for a hero at level 1.
    need(returns.length, Refused.NOT_MET);
    need(!hero?.isLocked, TEXT_HERO_LOCKED);
    need(!hero || !isAway(game, id, TroopsType.WORLD), TEXT_AWAY);
    // Comes before carryOut, so that a refused payment leaves the hero or card as it was.
    charge(game, [{ tid: MoneyId.GOLD_COIN, count: gold }]);
    carryOut();
    if (hero) tellHero(game, hero);
    addItems(game, returns);
    game.send(M_HERO_ALTAR_UNDO, { kind, itemList: listOf(returns) });
  });
}
