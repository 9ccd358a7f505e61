// Gives, changes and removes the player's heroes.
import { AttType } from '#core/const/AttType';
import { HeroSource } from '#hero/own/HeroSource';
import {
  M_BATTLE_DEPLOY_LIST,
  M_HERO_ADD,
  M_HERO_DELETE,
  M_HERO_HISTORY_Info,
  M_HERO_UPDATE,
} from '#hero/own/messages';
import type { HeroInfoMsgVo } from '#hero/own/records';
import type { PropMsgVo } from '#items/prop/messages';
import { type Amount, Bag } from '../bag/Bag';
import { addItems, tellBag } from '../bag/items';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import type { Values } from '../records';
import { need, Refused } from '../refusal';
import { listOf, worthOf } from './attributes';
import { type Hero, Heroes, makeHero } from './Heroes';
import { expOfLevel, HEROES, isHero, qualityOf } from './tables';

declare module '../deeds' {
  interface DeedKinds {
    gainHero: 'heroes won that the player did not have, of their quality';
  }
}

/** One of the player's heroes. Refuses if the player doesn't have him. */
export const ownHero = (game: Game, id: number): Hero => need(game.state(Heroes).owned.get(id), Refused.GONE);

/** A hero's record, as messages carry it. */
export function recordOf(game: Game, hero: Hero): Values<HeroInfoMsgVo> {
  const { attributes, sentFight } = worthOf(game, hero);
  const { id, level, stage, star, quality } = hero;
  const troops = attributes[AttType.DAI_BING_SHU];
  return {
    heroId: id,
    level,
    srcLevel: level,
    maxExp: expOfLevel(level),
    stage,
    star,
    quality,
    armType: HEROES[id]?.armType ?? 0,
    propertys: listOf(attributes),
    fight: sentFight,
    equipList: hero.equips,
    leftBingli: troops,
    zhengbaHp: troops,
    talentList: [...hero.talents].map(([key, value]) => ({ key, value })),
    isLock: Number(hero.isLocked),
    ...hero.more,
  };
}

export function tellHero(game: Game, hero: Hero): void {
  game.send(M_HERO_UPDATE, { hero: recordOf(game, hero) });
}

/** Sends all heroes, after a change that affects each of them. */
export function tellHeroes(game: Game): void {
  for (const hero of game.state(Heroes).owned.values()) tellHero(game, hero);
}

export function tellTeams(game: Game): void {
  const list = [...game.state(Heroes).teams].map(([battleId, { heroIds, godWeaponId, pets }]) => {
    const heroList = heroIds.map((heroId, at) => ({ place: at + 1, heroId }));
    return { battleId, godWeaponId, heroList, petPosList: pets };
  });
  game.send(M_BATTLE_DEPLOY_LIST, { list });
}

/**
 * Gives the player a hero. `source` decides whether the client shows him. If the player has the hero already, he gets
 * the hero's card.
 */
export function giveHero(
  game: Game,
  id: number,
  source: number = HeroSource.REWARD,
  values: Parameters<typeof makeHero>[1] = {},
): Amount[] {
  need(isHero(id));
  const heroes = game.state(Heroes);
  const hero = makeHero(id, values);
  const cards = heroes.owned.has(id) ? [{ tid: cardOfHero(id, hero.quality), count: 1 }] : [];
  addItems(game, cards);
  if (!cards.length) {
    if (!heroes.history.has(id)) game.send(M_HERO_HISTORY_Info, { heroId: id });
    tellHero(game, heroes.add(hero));
    reportDeed(game, 'gainHero', { of: hero.quality });
  }
  game.send(M_HERO_ADD, { virtualHero: recordOf(game, hero), source, tranformProp: cards });
  return cards;
}

export const cardOfHero = (id: number, quality = qualityOf(id)): number => HEROES[id]?.cards?.[quality] ?? 0;

/** The hero leaves his teams, and what he wears goes back into the bag. */
export function removeHero(game: Game, hero: Hero): void {
  const { owned, teams } = game.state(Heroes);
  const { godEquipList = [], dragonSoulList = [] } = hero.more;
  takeOff(game, hero, [...hero.equips, ...godEquipList, ...dragonSoulList] as PropMsgVo[]);
  owned.delete(hero.id);
  const left = [...teams.values()].filter(({ heroIds }) => heroIds.includes(hero.id));
  for (const team of left) team.heroIds = team.heroIds.map((id) => (id === hero.id ? 0 : id));
  game.send(M_HERO_DELETE, { heroId: hero.id });
  if (left.length) tellTeams(game);
}

/** The pieces keep their ids and all that has been done to them. */
export function takeOff(game: Game, hero: Hero, pieces: readonly PropMsgVo[]): void {
  hero.equips = hero.equips.filter((piece) => !pieces.includes(piece));
  for (const piece of pieces) game.state(Bag).props.set(piece.id, piece);
  tellBag(game, pieces);
}
