// The player's teams of a mode that fields several, which are saved and put back together.
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { attempt } from '#core/wire/Attempt';
import type { TeamToSave } from '#hero/own/events';
import type { HeroBattleInfoVo } from '#hero/own/HeroBattleInfoVo';
import { HeroManager } from '#hero/own/HeroManager';
import { M_BATTLE_DEPLOY_MULTI } from '#hero/own/messages';
import { Message } from '#ui/message/Message';

const TEXT_SAVED = 58092;

/** A hero on his place in anybody's team. */
export interface TeamHero {
  /** 0: the place is empty. */
  readonly heroId: number;
  readonly level: number;
  readonly quality: number;
  readonly star: number;
  readonly fight?: number;
}

export const copyOfTeam = ({ battleId, heroList, godWeaponId, petList }: HeroBattleInfoVo): TeamToSave => [
  battleId,
  heroList.map(({ heroId }) => heroId),
  godWeaponId,
  [...petList],
];

export const copyTeams = (ids: readonly number[]): TeamToSave[] =>
  ids.map((id) => copyOfTeam(HeroManager.getInstance().getBattleInfoVo(id)));

/** Writes teams into their records; the server hears nothing of it. */
export function putTeams(teams: readonly TeamToSave[]): void {
  const heroes = HeroManager.getInstance();
  for (const [id, heroIds, godWeaponId, pets] of teams) {
    heroes.initEmbattleHeroIds(id, heroIds);
    Object.assign(heroes.getBattleInfoVo(id), { godWeaponId, petList: [...(pets ?? [])] });
  }
  heroes.updateBattleHeroIdsDic();
}

export function sendTeams(ids: readonly number[]): void {
  GameDispatcher.send(EventName.HERO_MULTI_BATTLE_LIST_SEND, copyTeams(ids));
}

/** Saves the teams of which `before` is the earlier copy. Says so once the server agrees, and else puts them back. */
export function saveTeams(before: readonly TeamToSave[], onSaved?: () => void): void {
  attempt(() => sendTeams(before.map(([id]) => id)))
    .until(M_BATTLE_DEPLOY_MULTI, ({ result }) => result === 0)
    .unless(M_BATTLE_DEPLOY_MULTI, ({ result }) => result !== 0)
    .done(() => {
      Message.say(TEXT_SAVED);
      onSaved?.();
    })
    .failed(() => putTeams(before));
}

/** By place, with the power that the formation window shows. */
export function heroesOfTeam(id: number): (TeamHero | null)[] {
  const heroes = HeroManager.getInstance();
  return heroes.getBattleHeroIds(id).map((heroId) => {
    const hero = heroes.getOneHeroInfoMsg(heroId);
    return (
      hero && { heroId, level: hero.level, quality: hero.quality, star: hero.star, fight: heroes.getShownFight(hero) }
    );
  });
}
