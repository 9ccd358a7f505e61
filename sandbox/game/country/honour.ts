/*
 * Turns counted deeds into honour points and ranks the player among the members of his nation. The
 * player's points come from his deeds, the other members' from their level, so nothing has to be
 * stored for them.
 */
import { HonourType } from '#country/nation/constants';
import { countDeeds, type Deed } from '../deeds';
import type { Game } from '../Game';
import { isPlayer } from '../player';
import { membersOf, playerAsMember } from './Nation';

/** For each field of honour the deed that counts, and the points for it. */
export const FIELDS: Readonly<Record<number, { readonly deed: Deed['kind']; readonly worth: number }>> = {
  [HonourType.BUILD]: { deed: 'buildNation', worth: 1 },
  [HonourType.COUNTRY_WAR]: { deed: 'nationWar', worth: 1 },
  [HonourType.PRESTIGE]: { deed: 'attackCity', worth: 10 },
};
const DEEDS_FOR_A_BOX = 10;

export const honourOf = (game: Game, type: number): number => FIELDS[type].worth * countDeeds(game, FIELDS[type].deed);

/** The ranking of a field, without those who have done nothing in it. */
export function honourRanking(game: Game, type: number) {
  const { worth } = FIELDS[type];
  // Multiplying after rounding down keeps the points a whole number of deeds, as the player's are.
  const others = membersOf(game).map((member) => ({ member, killNum: worth * Math.floor(member.level / type) }));
  // The player stands first before sorting. The sort is stable, so he wins a tie.
  return [{ member: playerAsMember(game), killNum: honourOf(game, type) }, ...others]
    .filter(({ killNum }) => killNum > 0)
    .sort((a, b) => b.killNum - a.killNum)
    .map(({ member: { id, name }, killNum }, i) => {
      // Points are turned back into deeds for the boxes: 250 points worth 10 each are 25 deeds,
      // which give 2 boxes.
      return {
        playerId: id,
        playerName: name,
        rank: i + 1,
        killNum,
        boxNum: Math.floor(killNum / worth / DEEDS_FOR_A_BOX),
      };
    });
}

/**
 * Undefined while the player has no points in the field, since the ranking leaves him out.
 */
export const ownHonourEntry = (game: Game, type: number) =>
  honourRanking(game, type).find(({ playerId }) => isPlayer(game, playerId));
