/*
 * Runs four contests in which the player is ranked against rivals by fight, city level, heroes or
 * campaign progress. Each contest has its own event and race; the list, the states and the claims
 * are all served from the same array. A contest closes 26 hours before its run ends. Until then
 * the ranking is worked out anew on each request, and afterwards it is kept, so that prizes can be
 * claimed for a fixed place. The kept ranking and the mark for a claimed prize belong to one run.
 */
import {
  C_CAMPAIGN_TIME_RANK_AWARD,
  C_CAMPAIGN_TIME_RANK_LIST,
  C_CAMPAIGN_TIME_RANK_STATE,
  M_CAMPAIGN_TIME_RANK_LIST,
  M_CAMPAIGN_TIME_RANK_PRIZE_CFG,
  M_CAMPAIGN_TIME_RANK_STATE,
} from '#activity/timedRank/messages';
import { PrizeState } from '#activity/timedRank/records';
import { HallType } from '#core/const/HallType';
import { MoneyId } from '#core/money/MoneyId';
import { addItems } from '../bag/items';
import { Campaign, ROAD } from '../campaign/Campaign';
import { lookOf, type Ranked, shareOf } from '../chart/ranking';
import { Race } from '../events/race';
import { hallEvent } from '../events/schedule';
import type { Game } from '../Game';
import { Heroes } from '../hero/Heroes';
import { need, Refused } from '../refusal';
import type { Rival } from '../rivals';
import { HOUR } from '../time';

/** How long a contest is still shown after its end, for claiming. */
const FOR_CLAIMING = 26 * HOUR;
/**
 * Goes into the event's record and into each row of prizes, and must be the same in both.
 */
const TYPE = 1;
/**
 * The figure from which a rival's number of heroes is worked out, as the length of ROAD is for the
 * campaign.
 */
const MOST_HEROES = 30;

/**
 * Each row covers the places from min to max, both included, so place 51 has no prize. Copper is
 * 100 times the gold: the first place gets 1500 gold and 150000 copper. The item is the one part
 * that differs between contests.
 */
const prizes = (item: number) =>
  [
    [1, 1, 1500, 110057, 20],
    [2, 2, 1000, 110055, 15],
    [3, 3, 800, 110055, 12],
    [4, 10, 500, 110054, 8],
    [11, 30, 200, 110053, 5],
    [31, 50, 80, 110052, 2],
  ].map(([min, max, gold, chest, count]) => ({
    min,
    max,
    awards: [
      { tid: MoneyId.GOLD_COIN, count: gold },
      { tid: chest, count: 1 },
      { tid: item, count },
      { tid: MoneyId.COPPER_COIN, count: 100 * gold },
    ],
  }));

interface Contest {
  readonly id: number;
  readonly subType: number;
  readonly days: readonly [number, number];
  readonly awards: ReturnType<typeof prizes>;
  /**
   * The player's value. It must be on the same scale as the value that of gives for a rival, since
   * the two are ranked together.
   */
  readonly own: (game: Game) => number;
  readonly of: (game: Game, rival: Rival) => number;
  /** The number that the list shows in place of the ranked value. */
  readonly said?: (value: number) => number;
}

const CONTESTS: readonly Contest[] = [
  {
    id: 10020,
    subType: 1,
    days: [1, 4],
    awards: prizes(110401),
    own: ({ player }) => Number(player.fight),
    of: (_, { fight }) => fight,
  },
  {
    id: 10021,
    subType: 2,
    days: [1, 6],
    awards: prizes(111103),
    own: ({ player }) => player.mainCityLv.value,
    of: (_, { level }) => level,
  },
  {
    id: 10022,
    subType: 3,
    days: [1, 7],
    awards: prizes(110401),
    own: (game) => game.state(Heroes).owned.size,
    of: (game, rival) => shareOf(game, rival, MOST_HEROES),
  },
  {
    id: 10028,
    subType: 4,
    days: [1, 8],
    awards: prizes(111025),
    own: (game) => game.state(Campaign).taken.size,
    of: (game, rival) => shareOf(game, rival, ROAD.length),
    // Turns a count into the entry of ROAD reached last: 3 taken shows ROAD[2]. With none taken
    // the index is -1, which finds nothing, so 0 is shown.
    said: (taken) => ROAD[taken - 1] ?? 0,
  },
];

interface Standing {
  /**
   * Null until the ranking is first asked for after the closing.
   */
  final: { rows: Ranked[]; ownPlace: number } | null;
  isTaken: boolean;
}

export default function timedRank(game: Game): void {
  const tell = () => {
    game.send(M_CAMPAIGN_TIME_RANK_STATE, { list: running().map(({ id, state }) => ({ id, state: state() })) });
  };
  const tellAll = () => {
    game.send(M_CAMPAIGN_TIME_RANK_PRIZE_CFG, {
      list: CONTESTS.flatMap(({ subType, awards }) =>
        awards.map(({ min, max, awards }) => ({ type: TYPE, subType, min, max, prize: awards })),
      ),
    });
    tell();
  };
  const contests = CONTESTS.map(({ id, subType, days, awards, own, of, said = (value) => value }) => {
    // Reads event, which is declared just below. That works because closing is called later, when
    // the event exists.
    const closing = () => (event.run?.end ?? 0) - FOR_CLAIMING;
    const event = hallEvent(game, {
      id,
      hall: HallType.LIMITED_TIME_RANK,
      days,
      every: 14,
      record: { serverType: TYPE, subType },
      tell: tellAll,
      // The states change at the closing without the player doing anything, so the client has to
      // be told then.
      begin: () => game.at(closing(), tell),
      end: tell,
    });
    const race = new Race(game, event, { awards, own: () => own(game), of: (rival) => of(game, rival) });
    const standing = event.perRun((): Standing => ({ final: null, isTaken: false }));
    const isClosed = () => game.now() >= closing();
    // The first call after the closing stores the result, and later calls return it even if the
    // values go on changing. Since tell asks for the states, and these for the prize, the message
    // sent at the closing already fixes the ranking.
    const rank = () => {
      if (!isClosed()) return race.rank();
      standing().final ??= race.rank();
      return standing().final ?? race.rank();
    };
    const prize = () => race.awardsOf(rank().ownPlace);
    // NONE stands for two cases: the contest is still open, or it has closed and the player's
    // place has no prize.
    const state = () => {
      if (standing().isTaken) return PrizeState.TAKEN;
      return isClosed() && prize().length ? PrizeState.READY : PrizeState.NONE;
    };
    return { id, event, rank, prize, state, standing, said, own: () => own(game) };
  });
  const running = () => contests.filter(({ event }) => event.run);
  // A closed contest is still found here, because its run goes on through the hours for claiming.
  const contestOf = (id: number) => need(running().find((contest) => contest.id === id));

  game.on(C_CAMPAIGN_TIME_RANK_STATE, tell);
  game.on(C_CAMPAIGN_TIME_RANK_LIST, ({ rankId }) => {
    const { rank, own, said } = contestOf(rankId.value);
    const { rows, ownPlace } = rank();
    // Ranking uses the raw values; said is applied just to the numbers that are sent.
    game.send(M_CAMPAIGN_TIME_RANK_LIST, {
      rankId: rankId.value,
      selfRanking: ownPlace,
      selfValue: said(own()),
      rankMsg: rows.map((row) => ({
        playerId: row.id,
        playerRank: row.place,
        playerValue: said(row.value),
        playerName: row.name,
        playerHeard: row.headPic,
        vipLvl: row.vipLevel,
        camp: row.camp,
        headFrame: lookOf(game, row, 'headFrame'),
      })),
    });
  });
  // TAKEN is checked first so that a second claim is refused as claimed and not as unmet. The mark
  // is set before the items are given, and prize doesn't depend on it.
  game.on(C_CAMPAIGN_TIME_RANK_AWARD, ({ rankId }) => {
    const { state, standing, prize } = contestOf(rankId.value);
    need(state() !== PrizeState.TAKEN, Refused.CLAIMED);
    need(state() === PrizeState.READY, Refused.NOT_MET);
    standing().isTaken = true;
    addItems(game, prize());
    tell();
  });
}
