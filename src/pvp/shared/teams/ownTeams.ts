// Copying, saving and restoring the player's teams, for modes with several teams.
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { attempt } from '#core/wire/Attempt';
import type { TeamToSave } from '#hero/own/events';
import type { HeroBattleInfoVo } from '#hero/own/HeroBattleInfoVo';
import { HeroManager } from '#hero/own/HeroManager';
import { M_BATTLE_DEPLOY_MULTI } from '#hero/own/messages';
import { Message } from '#ui/message/Message';

const TEXT_SAVED = 58092;

/** A hero in his place in any player's team. */
export interface TeamHero {
  /** The hero's id; 0 for an empty place. */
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

/** Writes teams into their records in the client, without telling the server. */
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

/**
 * Saves changed teams. `before` has copies of them from before the change. If the server agrees, the player is told; if
 * not, the copies are restored.
 */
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

/** The team's heroes by place, with the same power as in the formation window. */
export function heroesOfTeam(id: number): (TeamHero | null)[] {
  const heroes = HeroManager.getInstance();
  return heroes.getBattleHeroIds(id).map((heroId) => {
    const hero = heroes.getOneHeroInfoMsg(heroId);
    return (
      hero && { heroId, level: hero.level, quality: hero.quality, star: hero.star, fight: heroes.getShownFight(hero) }
    );
  });
}
