import { rowsOf } from '#content/tables';
import type { OfficeRow } from '#country/nation/configs';
import { M_COUNTRY_OFFICE_TIMES_INFO, M_OFFICIAL_LIST } from '#country/nation/messages';
import type { Game } from '../Game';
import { midnightOf } from '../time';
import { type Member, nationOf } from './Nation';

export const OFFICES = rowsOf('countryOffice') as Record<number, OfficeRow>;

type Right = 'free_war' | 'free_build' | 'call' | 'free_call' | 'abandon_city_num';

class Uses {
  readonly all: { readonly right: Right; readonly time: number }[] = [];
}

/** The office of a member or, without an id, of the player; 0 for none. */
export function officeOf(game: Game, id = game.player.id.toString()): number {
  return [...nationOf(game).holders].find(([, { member }]) => member.id === id)?.[0] ?? 0;
}

/** How often the player has used this right today. */
const usesOf = (game: Game, right: Right): number =>
  game.state(Uses).all.filter((use) => use.right === right && use.time >= midnightOf(game.now())).length;

export const hasRight = (game: Game, right: Right): boolean =>
  usesOf(game, right) < (OFFICES[officeOf(game)]?.[right] ?? 0);

/** Counts one of today's uses and tells the client; false when the player's office has none left. */
export function useRight(game: Game, right: Right): boolean {
  if (!hasRight(game, right)) return false;
  game.state(Uses).all.push({ right, time: game.now() });
  tellUses(game);
  return true;
}

/** A member who takes an office leaves the one that he had. */
export function setHolder(game: Game, offId: number, member: Member | null): void {
  const { holders } = nationOf(game);
  holders.delete(offId);
  if (member) {
    holders.delete(officeOf(game, member.id));
    holders.set(offId, { member, since: game.now() });
  }
  tellOffices(game);
}

export function holderRecord(game: Game, offId: number) {
  const { member, since } = nationOf(game).holders.get(offId) ?? {};
  if (!member) return { offId };
  const { id, name, headPic } = member;
  return { offId, playerId: id, playerName: name, headId: headPic, headFrameId: 1, getTime: since };
}

export function tellOffices(game: Game): void {
  const list = Object.keys(OFFICES)
    .map(Number)
    .map((offId) => ({ ...holderRecord(game, offId), sex: nationOf(game).holders.get(offId)?.member.sex ?? 0 }));
  game.send(M_OFFICIAL_LIST, { list });
  tellUses(game);
}

function tellUses(game: Game): void {
  game.send(M_COUNTRY_OFFICE_TIMES_INFO, {
    cityWarUseTimes: usesOf(game, 'free_war'),
    countryWarUseTimes: usesOf(game, 'free_build'),
    callUseTimes: usesOf(game, 'call'),
    freeCallUseTimes: usesOf(game, 'free_call'),
    officegetTime: nationOf(game).holders.get(officeOf(game))?.since ?? 0,
  });
}
