/*
 * Holds the election of the nation's king. Voting is open for one day and then pauses for some
 * days. Sending the nation's information during an open election hands out the player's votes once
 * and schedules the crowning at the close. The standings are worked out anew each time from
 * office, strength and the player's own votes.
 */
import { CountryParam, KING, VoteResult } from '#country/nation/constants';
import { C_VOTE, C_VOTE_INFO, M_VOTE_INFO, M_VOTE_RESULT } from '#country/nation/messages';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { parameter } from '../parameter';
import { changePlayer } from '../player';
import { DAY, midnightOf } from '../time';
import { campOf, membersOf, nationOf, onNationInfo, playerAsMember, writeLog } from './Nation';
import { officeOf, setHolder } from './offices';

/**
 * The votes are spent one at a time, and each must go to a different candidate.
 */
const VOTES = 3;
const CANDIDATES = 10;

class Ballot {
  /** The start of the election for which the player has been given his votes. */
  startTime = 0;
  readonly chosen = new Set<string>();
}

export default function vote(game: Game): void {
  const ballot = () => game.state(Ballot);

  /** The start of the present or last election; 0 before the first one. */
  function startTime(): number {
    // Elections are counted from the midnight that began the day on which the player was created.
    const first = midnightOf(game.player.createRoleTime) + parameter(CountryParam.FIRST_VOTE_DAY) * DAY;
    const period = (parameter(CountryParam.VOTE_PAUSE_DAYS) + 1) * DAY;
    // Goes back to the start of the current period. With a pause of 2 days a period lasts 3; 4.5
    // days after the first start the remainder is 1.5, so the last election began on day 3 and is
    // closed.
    return game.now() < first ? 0 : game.now() - ((game.now() - first) % period);
  }

  const isOpen = () => game.now() < startTime() + DAY;

  /** The king and his strongest challenger are level, so the player's vote decides. */
  function standings() {
    const isKing = ({ id }: { id: string }) => Number(officeOf(game, id) === KING);
    // The king comes first, then the others by strength, and the top ten stand. The first two get
    // 24 votes each, the next 12, then 8. One vote for the challenger makes it 25 to 24; without
    // it the king stays ahead, since the second sort keeps the order of equals.
    return [playerAsMember(game), ...membersOf(game)]
      .sort((a, b) => isKing(b) - isKing(a) || b.fight - a.fight)
      .slice(0, startTime() ? CANDIDATES : 0)
      .map((member, i) => ({ member, votes: Math.floor(24 / Math.max(1, i)) + Number(ballot().chosen.has(member.id)) }))
      .sort((a, b) => b.votes - a.votes);
  }

  function tellVote(): void {
    const votePlayerList = standings().map(({ member: { id, name, fight }, votes }, i) => {
      return { rankId: i + 1, playerId: id, name, fight, voteCount: votes };
    });
    game.send(M_VOTE_INFO, { startTime: startTime(), votePlayerList });
  }

  function crownWinner(): void {
    // Votes that were not spent lapse with the election.
    changePlayer(game, { campVoteCoin: 0 });
    const winner = standings()[0]?.member;
    // A king who wins again is left alone, since setHolder would restart his time in office.
    if (!winner || nationOf(game).holders.get(KING)?.member.id === winner.id) return;
    setHolder(game, KING, winner);
    writeLog(game, '{0}众望所归，登基为王', winner.name);
  }

  // Judges without spending anything: DONE means that the vote may be cast.
  function judge(id: string): number {
    if (!isOpen()) return VoteResult.CLOSED;
    if (!standings().some(({ member }) => member.id === id)) return VoteResult.UNKNOWN;
    if (ballot().chosen.has(id)) return VoteResult.TWICE;
    if (game.player.mainCityLv.value < parameter(CountryParam.VOTE_LEVEL)) return VoteResult.LOW_LEVEL;
    return game.player.campVoteCoin > 0 ? VoteResult.DONE : VoteResult.NO_VOTES;
  }

  onNationInfo(game, () => {
    // The information can be sent many times during one election. The remembered start makes sure
    // that votes are given and the crowning is scheduled once.
    if (isOpen() && ballot().startTime !== startTime()) {
      ballot().startTime = startTime();
      ballot().chosen.clear();
      changePlayer(game, { campVoteCoin: VOTES });
      // The player may be without a nation when the election closes, and then nobody is crowned.
      game.at(startTime() + DAY, () => campOf(game) && crownWinner());
    }
    tellVote();
  });

  game.on(C_VOTE_INFO, tellVote);
  game.on(C_VOTE, ({ playerId }) => {
    const id = playerId.toString();
    const msgCode = judge(id);
    if (msgCode === VoteResult.DONE) {
      ballot().chosen.add(id);
      changePlayer(game, { campVoteCoin: game.player.campVoteCoin - 1 });
      reportDeed(game, 'vote');
      // The list is sent first, since the client then forgets which votes were the player's.
      tellVote();
    }
    game.send(M_VOTE_RESULT, { msgCode, playerId: id });
  });
}
