/*
 * Rewards time spent in two ways: a chain of four awards, each with its own wait, and four rewards
 * for the seconds passed since the day's state was made. Both start afresh with the state from
 * perDay. The tick compares a short summary of states with the one last sent and calls tell when
 * they differ; claims call tell themselves.
 */
import {
  C_ACTIVITY_ONLINE_AWARD_GET,
  C_ONLINE_REWARD_GET,
  M_ACTIVITY_ONLINE_AWARD_INFO_NEW,
  M_ONLINE_REWARD_LIST,
  OnlineAwardState,
} from '#activity/onlineTime/messages';
import { CampaignType } from '#core/const/CampaignType';
import { HallType } from '#core/const/HallType';
import { MoneyId } from '#core/money/MoneyId';
import { giveItems } from '../bag/items';
import { hallEvent } from '../events/schedule';
import { Tiers } from '../events/tiers';
import type { Game } from '../Game';
import { need, Refused } from '../refusal';

const { GOLD_COIN, COPPER_COIN, WOOD, FOOD, GENERALS_EXP } = MoneyId;

/** The wait for each reward begins when the one before is taken. */
const CHAIN = [
  { wait: 300, tid: COPPER_COIN, count: 3000 },
  { wait: 600, tid: WOOD, count: 5000 },
  { wait: 1200, tid: GENERALS_EXP, count: 8000 },
  { wait: 1800, tid: GOLD_COIN, count: 30 },
];
/**
 * The third entry has 90 minutes: it needs 5400 seconds and gives 30 GOLD_COIN, 18000 FOOD and
 * 9000 COPPER_COIN.
 */
const REWARDS = [10, 30, 90, 120].map((minutes, i) => ({
  id: i + 1,
  need: minutes * 60,
  awards: [
    { tid: GOLD_COIN, count: 10 * (i + 1) },
    { tid: FOOD, count: minutes * 200 },
    { tid: COPPER_COIN, count: minutes * 100 },
  ],
}));

export default function onlineTime(game: Game): void {
  const event = hallEvent(game, {
    id: CampaignType.ONLINETIMEREWARD,
    hall: HallType.WELFARE,
    sort: 40,
    // Wrapped in a function because the const tell is set further down and can't be read yet.
    tell: () => tell(),
  });
  // Time away counts too, so that a game master can skip the wait.
  const today = event.perDay(() => ({ since: game.now(), link: 0, linkSince: game.now(), told: '' }));
  const seconds = (): number => game.now() - today().since;
  const tiers = new Tiers(game, event, { rows: REWARDS, daily: true, progress: seconds });

  const awardState = (): number => {
    const award = CHAIN[today().link];
    if (!award) return OnlineAwardState.NONE_LEFT;
    return game.now() >= today().linkSince + award.wait ? OnlineAwardState.READY : OnlineAwardState.COUNTING;
  };
  // Holds states but no seconds, so the running clock alone doesn't cause a message on each tick.
  const states = (): string => [awardState(), ...REWARDS.map((row) => tiers.stateOf(row))].join();
  const tell = (): void => {
    const { link, linkSince } = today();
    // After the fourth award CHAIN has no entry, and the message carries zeros with a start equal
    // to its end.
    const { wait = 0, tid = 0, count = 0 } = CHAIN[link] ?? {};
    today().told = states();
    game.send(M_ACTIVITY_ONLINE_AWARD_INFO_NEW, {
      awardId: link + 1,
      startTime: linkSince,
      endTime: linkSince + wait,
      propId: tid,
      propCount: count,
      state: awardState(),
    });
    game.send(M_ONLINE_REWARD_LIST, {
      onlineTime: seconds(),
      list: tiers.list().map(({ id, need, awards, state }) => ({
        receiveId: id,
        receiveState: state,
        cumulativeTime: need,
        props: awards,
      })),
    });
  };

  game.onTick(() => states() !== today().told && tell());
  event.on(C_ACTIVITY_ONLINE_AWARD_GET, () => {
    need(awardState() === OnlineAwardState.READY, Refused.NOT_MET);
    // Reads the current award and then moves on. If it is taken 400 seconds into the day, the next
    // wait of 600 ends at 1000.
    const { tid, count } = CHAIN[today().link++];
    today().linkSince = game.now();
    giveItems(game, [{ tid, count }]);
    tell();
  });
  event.on(C_ONLINE_REWARD_GET, ({ receiveId }) => {
    tiers.claim(receiveId.value);
    tell();
  });
}
