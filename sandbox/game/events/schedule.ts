// Gives each event its place, in a hall or in the operate window, and its time.
import type { CampaignHallMsgVo } from '#activity/hall/messages';
import { GENERAL_FORMWORK } from '#activity/operate/formworks';
import type { OperateActivitySocketVo } from '#activity/operate/messages';
import type { ViewParames } from '#activity/operate/OperateActivityVo';
import { rowsOf } from '#content/tables';
import { HallType } from '#core/const/HallType';
import type { Game } from '../Game';
import type { Values } from '../records';
import { DAY } from '../time';
import { Event, openServerTime, type Plan, type Run } from './Event';

interface HallPlan extends Plan {
  /** The id of the event's row in the table `campaignHall`. Usually it is the `CampaignType` too. */
  readonly id: number;
  readonly hall: number;
  /** The entries with the lowest numbers are on the left. */
  readonly sort?: number;
  /** Further fields of the entry's record: `isInHall`, `serverType`, `subType`. */
  readonly record?: Values<CampaignHallMsgVo>;
}

interface OperatePlan extends Plan {
  /**
   * The event's `OPERATE_ACTIVITY_TYPE`. It is also the event's id, and that of its row in the table `operateActivity`.
   */
  readonly type: number;
  /** View parameters that depend on the run. They are added to those of the row. */
  readonly parames?: (run: Run) => ViewParames;
}

/** The client never reads this table: the server sends what it says. */
interface OperateRow extends ViewParames {
  readonly name: string;
}

const OPERATE_ROWS = rowsOf<OperateRow>('operateActivity');
const OperateState = { RUNNING: 1, OVER: 2 };

export class Schedule {
  readonly hall = new Map<Event, HallPlan>();
  readonly operate = new Map<Event, OperatePlan>();
  readonly other = new Set<Event>();
}

/**
 * The halls that a new player has from his first day on, since their events help him. All other events wait for his
 * second day.
 */
const HALLS_OF_FIRST_DAY: readonly number[] = [
  HallType.CAMPAIGN,
  HallType.WELFARE,
  HallType.OPEN_SERVER_ACTIVITY,
  HallType.FUND_ACTIVITY,
];

/** An event with an icon of its own, which is neither in a hall nor in the operate window. */
export function ownEvent(game: Game, plan: Plan): Event {
  const event = new Event(game, { sparesFirstDay: true, ...plan });
  game.rules(Schedule).other.add(event);
  return event;
}

export function hallEvent(game: Game, plan: HallPlan): Event {
  const event = new Event(game, { sparesFirstDay: !HALLS_OF_FIRST_DAY.includes(plan.hall), ...plan });
  game.rules(Schedule).hall.set(event, plan);
  return event;
}

export function operateEvent(game: Game, plan: OperatePlan): Event {
  if (!OPERATE_ROWS[plan.type]) throw new Error(`the table operateActivity has no row ${plan.type}`);
  const event = new Event(game, { sparesFirstDay: true, ...plan });
  game.rules(Schedule).operate.set(event, plan);
  return event;
}

export function hallRecord(game: Game, plan: HallPlan, { start, showEnd }: Run): Values<CampaignHallMsgVo> {
  const daysUntil = (time: number) => Math.floor((time - openServerTime(game)) / DAY);
  return {
    id: plan.id,
    hallType: plan.hall,
    timeType: plan.days && !plan.every && !plan.since ? 0 : 1,
    startOPenSeverDay: daysUntil(start) + 1,
    endOPenSeverDay: daysUntil(showEnd),
    startTime: start,
    endTime: showEnd,
    isInHall: 1,
    sortID: plan.sort ?? 50,
    ...plan.record,
  };
}

export function operateRecord(game: Game, { type, parames }: OperatePlan, run: Run): Values<OperateActivitySocketVo> {
  const { name, ...row } = OPERATE_ROWS[type] as OperateRow;
  return {
    id: type,
    activityType: type,
    name,
    state: game.now() < run.end ? OperateState.RUNNING : OperateState.OVER,
    startTime: run.start,
    endTime: run.end,
    showStartTime: run.start,
    showEndTime: run.showEnd,
    viewParames: JSON.stringify({ formwork: GENERAL_FORMWORK, backgroundImage: `${type}`, ...row, ...parames?.(run) }),
  };
}
