/*
 * Runs the season pass: a ladder of levels reached with feats, beside weekly tasks and tasks for
 * the whole season. Its times follow from the hour of the merge and the number of the season, and
 * two events read them, one for the season and one for the week. When a new week is noticed, the
 * handler of changes resets what belongs to an old season, notes the new starts and tells the
 * client. Claims and bought levels then work on the ladder or task list of the current span.
 */
import type { PassTaskRow } from '#content/features/pass/rows';
import { rowsOf } from '#content/tables';
import { MoneyId } from '#core/money/MoneyId';
import type { LevelRow } from '#pay/pass/ladderTables';
import { rechargeType } from '#pay/recharge/rechargeType';
import * as wire from '#pay/seasonOrder/messages';
import { itemsOf, owned } from '../bag/items';
import { MergeSeason, SEASON_LENGTH } from '../countrySeason/season.answers';
import { Event, type Run, ServerDates } from '../events/Event';
import type { Tiers } from '../events/tiers';
import type { Game } from '../Game';
import { parameter } from '../parameter';
import { Ladder } from '../pass/ladder';
import { followTasks, levelTiers, payForLevels, type TaskTier, taskList, taskTiers } from '../pass/tasks';
import { changePlayer } from '../player';
import { GOLD_FOR_MONEY } from '../recharge/payments';
import { need, Refused } from '../refusal';
import { DAY } from '../time';

const PARAM_DAYS = 847;
const WEEK = 7 * DAY;
/**
 * The seasons take turns between this many ladders, told apart by the cycle of their rows.
 */
const CYCLES = 2;
const PRICE = 128;
const LEVELS = levelTiers(rowsOf<LevelRow>('seasonOrder'));
const SUCCESS = 0;

/** A season begins at the hour of the merge, and so do its weeks. */
class SeasonTime extends Event {
  constructor(
    game: Game,
    tell: () => void,
    private readonly span: () => Run | null,
  ) {
    super(game, { tell });
  }

  /**
   * Worked out at each reading, so the run moves on with the clock and nothing has to be stored or
   * renewed.
   */
  override get run(): Run | null {
    return this.span();
  }
}

/**
 * Zero stands for nothing told yet, so the first running season that is met counts as a new one.
 */
class SeasonOrder {
  /** The starts of the season and the week that the client was last told of. */
  season = 0;
  week = 0;
}

const statuses = (tasks: Tiers<TaskTier>) =>
  tasks.list().map(({ id, state, progress }) => ({ id, count: progress, state }));

export default function seasonOrder(game: Game): void {
  const state = () => game.state(SeasonOrder);
  // A span that is over gives null; the start isn't checked.
  const spanOf = (start: number, end: number): Run | null => (game.now() < end ? { start, end, showEnd: end } : null);
  const seasonRun = () => {
    const { season } = game.state(MergeSeason);
    // Seasons count from 1, so the third starts two season lengths after the merge. Season 0 means
    // that none has begun and gives null.
    const start = game.state(ServerDates).merged + (season - 1) * SEASON_LENGTH;
    return season ? spanOf(start, start + parameter(PARAM_DAYS) * DAY) : null;
  };
  const weekRun = () => {
    const { start } = seasonRun() ?? {};
    if (start === undefined) return null;
    // Whole weeks are counted from the start of the season, not from a calendar day. Ten days in,
    // floor(10 / 7) = 1, so the week runs from day 7 to day 14.
    const begin = start + Math.floor((game.now() - start) / WEEK) * WEEK;
    return spanOf(begin, begin + WEEK);
  };
  // Uses the task lists, the ladder and the cycle, which are declared below, so it may be called
  // only after the setup has passed them.
  const tell = () => {
    const [weekTaskList, seasonTaskList] = [weekly, lasting].map(statuses);
    const isBuy = Number(ladder.isAdvanced);
    game.send(wire.M_SEASON_ORDER_INFO, { isBuy, cycle: cycle(), seasonTaskList, weekTaskList, drawList: claims() });
  };

  const season = new SeasonTime(game, tell, seasonRun);
  const week = new SeasonTime(game, tell, weekRun);
  const weekly = taskList(game, week, taskTiers(rowsOf<PassTaskRow>('seasonOrderWeeklyTask')));
  const lasting = taskList(game, season, taskTiers(rowsOf<PassTaskRow>('seasonOrderTask')));
  // Seasons 1, 2 and 3 give the cycles 1, 2 and 1.
  const cycle = () => ((game.state(MergeSeason).season - 1) % CYCLES) + 1;
  const levels = () => LEVELS.filter((level) => level.cycle === cycle());
  // Feats are an item that the player owns, so the ladder's points are read afresh each time.
  const feats = () => owned(game, MoneyId.SEASON_ORDER_FEATS);
  const claims = () => levels().map(({ id }) => ({ type: id, value: ladder.claimedOf(id) }));
  const ladder = new Ladder(game, season, {
    rows: LEVELS,
    points: feats,
    type: rechargeType.SEASON_OREDER,
    good: { innerId: 1, name: '进阶赛季令', price: PRICE, gold: PRICE * GOLD_FOR_MONEY },
    extra: itemsOf({ 110401: 10 }),
  });

  game.onEnter(() => season.tell());
  game.onChange(() => {
    const [begun, current] = [season.run, week.run];
    // Changes are frequent, so the handler stops here unless a week has begun that the client
    // wasn't told of.
    if (!begun || !current || state().week === current.start) return;
    // A new season takes away the levels bought in the old one; a new week within the same season
    // leaves them.
    if (state().season !== begun.start) changePlayer(game, { seasonOrder: 0 });
    Object.assign(state(), { season: begun.start, week: current.start });
    // The callback is empty because the step into the next week is made by this handler of
    // changes, not by the appointment.
    game.at(current.end, () => {});
    tell();
  });
  // Each of the two followers fills only its own list and leaves the other empty.
  followTasks(game, 'season order, week', weekly, week, () =>
    game.send(wire.M_SEASON_ORDER_TASK_UPDATE, { taskUpdateList: [], weeklyTaskUpdateList: statuses(weekly) }),
  );
  followTasks(game, 'season order', lasting, season, () =>
    game.send(wire.M_SEASON_ORDER_TASK_UPDATE, { taskUpdateList: statuses(lasting), weeklyTaskUpdateList: [] }),
  );

  season.on(wire.C_SEASON_ORDER_STAGE_DRAW, ({ id: { value: id } }) => {
    // LEVELS holds the rows of all cycles, so a level of another cycle's ladder has to be refused
    // before the claim.
    need(
      levels().some((level) => level.id === id),
      Refused.GONE,
    );
    ladder.claim(id);
    game.send(wire.M_SEASON_ORDER_STAGE_DRAW, { succ: SUCCESS, id });
    // Only the claimed level is sent, with its value read after the claim.
    game.send(wire.M_SEASON_ORDER_STAGE_UPDATE, { stageAwardList: [{ type: id, value: ladder.claimedOf(id) }] });
  });
  season.on(wire.C_SEASON_ORDER_TASK_DRAW, ({ taskId }) => {
    lasting.claim(taskId);
    game.send(wire.M_SEASON_ORDER_TASK_DRAW, { succ: SUCCESS, taskId });
  });
  season.on(wire.C_SEASON_ORDER_WEEKLY_TASK_DRAW, ({ taskId }) => {
    weekly.claim(taskId);
    game.send(wire.M_SEASON_ORDER_WEEKLY_TASK_DRAW, { succ: SUCCESS, taskId });
  });
  season.on(wire.C_SEASON_ORDER_BUY_LEVEL, ({ count }) => {
    // payForLevels gets the levels of this cycle, the current feats and the wanted count; what it
    // returns becomes the player's seasonOrder before success is sent.
    changePlayer(game, { seasonOrder: payForLevels(game, levels(), feats(), count.value) });
    game.send(wire.M_SEASON_ORDER_BUY_LEVEL, { succ: SUCCESS });
  });
}
