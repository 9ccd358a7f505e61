/*
 * Works out the player's place in the season and sends it with his opponent and likes. The rank
 * comes from the ladder, and the zone from the rank.
 */
import { M_TOTAL_WAR_DATA } from '#pvp/totalWar/data/messages';
import { TotalWarStage } from '#pvp/totalWar/data/rules';
import type { Game } from '../Game';
import { zoneOfRank } from './Bracket';
import { cardOf, playerEntrant, powerOf, Season, seasonRankOf, seasonStageOf } from './Season';

/**
 * 0 while his score is 0, as he is not on the ladder then.
 */
export const ownRank = (game: Game): number => seasonRankOf(game, game.player.id.toString());

export const ownZone = (game: Game): number =>
  seasonStageOf(game) >= TotalWarStage.KNOCKOUT ? zoneOfRank(ownRank(game)) : 0;

export function opponentOf(game: Game) {
  const { cd, opponent, isSecret } = game.state(Season);
  // A count of 0 hides a secret opponent's teams; undefined shows as many as his score unlocks.
  const playerList = opponent ? [cardOf(game, opponent, isSecret ? 0 : undefined)] : [];
  return { cd, secretPlayer: Number(isSecret), playerList };
}

export function tellStanding(game: Game): void {
  const { seasonId, beginTime, attackCount, score, likedToday } = game.state(Season);
  game.send(M_TOTAL_WAR_DATA, {
    ...opponentOf(game),
    seasonId,
    beginTime,
    attackCount,
    myScore: score,
    myRank: ownRank(game),
    myFight: powerOf(game, playerEntrant(game)),
    zoneId: ownZone(game),
    likeCount: likedToday.length,
    likePlayerIdList: likedToday,
  });
}
