/*
 * Registers with a game the answers to the client's hero commands, along with the seed, the daily
 * reset of shares and the heroes' part of the player's power. Handlers look up the `Heroes` state
 * when they run, and leave giving a hero and telling the client of him to the functions of
 * `owning`. Recruiting, debris, cards and the GM command all end in `giveHero`, which pays out a
 * card for a hero already owned, so handlers that mustn't do that check ownership first.
 */
import { PropType } from '#core/const/PropType';
import { HeroSource } from '#hero/own/HeroSource';
import {
  C_HERO_DETAIL,
  C_HERO_LIST,
  C_HERO_LOCK,
  C_HERO_RECRUIT,
  C_HERO_SHARE_COUNT,
  C_VIEW_OTHER_HERO,
  M_HERO_DETAIL,
  M_HERO_HISTORY,
  M_HERO_LIST,
  M_HERO_RECRUIT,
  M_HERO_SHARE_COUNT,
  M_VIEW_OTHER_HERO,
} from '#hero/own/messages';
import { PROPS } from '../bag/Bag';
import { addItems, charge, onCompose, onUse } from '../bag/items';
import { outfitOf } from '../equip/outfit';
import type { Game } from '../Game';
import { isPlayer } from '../player';
import { addPower } from '../power';
import { need, Refused } from '../refusal';
import { rivalOf } from '../rivals';
import { sum } from '../sum';
import { listOf, worthOf } from './attributes';
import { seedHeroes } from './firstHeroes';
import { Heroes } from './Heroes';
import { cardOfHero, giveHero, ownHero, recordOf, tellHero, tellTeams } from './owning';
import { HEROES, isHero } from './tables';
import { heroOfLevel } from './teams';

/** The effect of a hero's debris and cards. */
const GIVES_HERO = 10;
const TEXT_OWNED = 7101002;

export default function heroes(game: Game): void {
  const state = () => game.state(Heroes);
  const all = () => [...state().owned.values()];

  game.onSeed((start) => seedHeroes(game, start));
  game.onNewDay(() => (state().sharedToday = 0));
  // Sums `fight`, not the `sentFight` of the records, so the total includes the shares that the
  // client adds to a hero by itself.
  addPower(game, 'heroFightingPower', () => sum(all(), (hero) => worthOf(game, hero).fight));

  game.on(C_HERO_LIST, () => {
    game.send(M_HERO_HISTORY, { heroIds: [...state().history] });
    game.send(M_HERO_LIST, { heroList: all().map((hero) => recordOf(game, hero)) });
    tellTeams(game);
  });
  game.on(C_HERO_LOCK, ({ heroId, isLock }) => {
    const hero = ownHero(game, heroId);
    hero.isLocked = isLock.value === 1;
    tellHero(game, hero);
  });
  game.on(C_HERO_DETAIL, ({ heroId }) => {
    const { attributes, base } = worthOf(game, ownHero(game, heroId));
    const totalAttr = listOf(attributes);
    // What the hero has beyond level and stars: with 130 attack in all and 100 of it base, 30. A
    // type that the base lacks is listed with its whole value.
    const appendAttr = totalAttr.map(({ type, value }) => ({ type, value: value - (base[type] ?? 0) }));
    game.send(M_HERO_DETAIL, { heroId, totalAttr, baseAttr: listOf(base), appendAttr });
  });
  game.on(C_HERO_SHARE_COUNT, () => game.send(M_HERO_SHARE_COUNT, { count: state().sharedToday }));

  /** A rival has every hero that the client asks for, at the level of those in his team. */
  const heroOfRival = (playerId: string, heroId: number) => {
    const rival = rivalOf(game, playerId);
    // `need` lets only a known hero of an existing rival through, and then returns the rival for
    // his level.
    const hero = heroOfLevel(heroId, need(isHero(heroId) && rival, Refused.GONE).level);
    return { ...hero, equips: outfitOf(game, hero.level) };
  };
  game.on(C_VIEW_OTHER_HERO, ({ playerId, heroId }) => {
    const id = playerId.toString();
    const hero = isPlayer(game, id) ? ownHero(game, heroId) : heroOfRival(id, heroId);
    game.send(M_VIEW_OTHER_HERO, { hero: recordOf(game, hero) });
  });

  game.on(C_HERO_RECRUIT, ({ heroId }) => {
    const { itemId = 0, recruitNeedItemCount = 0 } = need(isHero(heroId) && HEROES[heroId]);
    // Has to come before the charge: `giveHero` wouldn't refuse, and the player would pay for a
    // mere card.
    need(!state().owned.has(heroId), TEXT_OWNED);
    charge(game, [{ tid: itemId, count: recruitNeedItemCount }]);
    giveHero(game, heroId, HeroSource.RECRUIT);
    game.send(M_HERO_RECRUIT, { heroId });
  });
  onCompose(game, { effect: GIVES_HERO }, ({ count }, [heroId]) => {
    // Has to be read before `giveHero`, which makes the hero owned.
    const isNew = !state().owned.has(heroId);
    if (isNew) giveHero(game, heroId, HeroSource.RECRUIT);
    // The hero himself uses up one of the count: composing 3 gives a new hero and 2 cards, or 3
    // cards if he was owned.
    const cards = count - Number(isNew);
    return cards ? [{ tid: cardOfHero(heroId), count: cards }] : [];
  });
  onUse(game, { type: PropType.HERO_CARD }, ({ tid, count }, [heroId]) => {
    need(isHero(heroId), Refused.UNUSABLE);
    need(!state().owned.has(heroId), TEXT_OWNED);
    // The card's colour sets the quality, in place of the one that `makeHero` would look up by id.
    giveHero(game, heroId, HeroSource.CARD, { quality: PROPS[tid]?.color });
    // Using items takes all of them out of the bag. Here one is enough, so the others are given back.
    addItems(game, [{ tid, count: count - 1 }]);
  });

  game.onGm({ module: '武将', desc: '获得武将', cmd: 'add hero 武将编号', example: 'add hero 2002' }, (id) => {
    giveHero(game, id, HeroSource.GM);
  });
}
