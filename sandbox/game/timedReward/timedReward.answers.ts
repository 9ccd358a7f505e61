/*
 * Shows boards of goals whose progress counts from the start of the event, and pays out their
 * rewards. The goals are flattened into one list of tiers with the board's details attached. The
 * full list is sent by tell; after that, changes are sent for just the entries that differ from
 * what was last reported. Both ways share the record in Reported.
 */
import {
  C_LIMITED_TIME_REWARD_RECEIVE,
  M_LIMITED_TIME_REWARD_LIST,
  M_LIMITED_TIME_REWARD_UPDATE,
} from '#activity/timedReward/messages';
import { BOARDS } from '#content/features/timedReward/boards';
import { HallType } from '#core/const/HallType';
import { hallEvent } from '../events/schedule';
import { Tiers } from '../events/tiers';
import type { Game } from '../Game';
import { progressOf, Told } from '../task/goals';

const ID = 7731;
/**
 * The id joins the board's type and the place of the goal: the second goal of type 3 gets 302. Ids
 * stay distinct as long as types differ and a board has no more than 100 goals.
 */
const ENTRIES = BOARDS.flatMap(({ type, name, goals }) =>
  goals.map(([{ des, jump, params, goal }, awards], at) => ({
    id: 100 * type + at + 1,
    need: goal.count,
    awards,
    goal,
    record: {
      entryType: type,
      index: at + 1,
      title: name,
      bannerId: type,
      desc: des,
      handlerId: params ? `${jump},${params}` : `${jump}`,
    },
  })),
);

class Reported {
  readonly told = new Told();
}

export default function timedReward(game: Game): void {
  const event = hallEvent(game, {
    id: ID,
    hall: HallType.LIMITED_TIME_REWARD,
    days: [1, 7],
    every: 14,
    // The result of isNews is ignored on purpose. The call notes what is being sent, so that the
    // next change doesn't report the same entry again.
    tell() {
      const entryMsgVoArray = tiers.list().map(({ record, awards, ...entry }) => {
        isNews(entry);
        return { ...record, ...stateOf(entry), actId: ID, awardList: awards };
      });
      game.send(M_LIMITED_TIME_REWARD_LIST, { activityMsgVoArray: [{ entryMsgVoArray }] });
    },
  });
  const tiers = new Tiers(game, event, {
    rows: ENTRIES,
    progress: ({ goal }): number => progressOf(game, goal, event.run?.start),
  });
  type Entry = Pick<ReturnType<typeof tiers.list>[number], 'id' | 'need' | 'progress' | 'state'>;
  // Progress and state are compared together, so a claim is news even though the progress stays
  // the same.
  const isNews = ({ id, progress, state }: Entry) => game.state(Reported).told.isNews(id, `${progress} ${state}`);
  const stateOf = ({ id, need, progress, state }: Entry) => {
    return { entryId: id, curValue: progress, totalValue: need, state };
  };

  game.onChange(() => {
    if (!event.isRunning) return;
    const news = tiers.list().filter(isNews);
    const entryMsgVoArray = news.map((entry) => ({ ...stateOf(entry), entryType: entry.record.entryType }));
    if (news.length) game.send(M_LIMITED_TIME_REWARD_UPDATE, { activityMsgVoArray: [{ entryMsgVoArray }] });
  });
  event.on(C_LIMITED_TIME_REWARD_RECEIVE, ({ entryId }) => void tiers.claim(entryId));
}
