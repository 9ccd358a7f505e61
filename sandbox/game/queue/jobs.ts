// What takes time and can be made to take less: upgrades, research, orders, marches.
import { type GoldSpeedBand, goldPrice } from '#city/produce/goldPrice';
import { M_QUEUE_DELETE, M_QUEUE_UPDATE, type QueueMsgVo } from '#city/queue/messages';
import { QueueConst } from '#city/queue/QueueConst';
import { AddSpeedType, QueueType, type SpeedUpRequest } from '#city/queue/QueueType';
import { rowsOf } from '#content/tables';
import { MoneyId } from '#core/money/MoneyId';
import { type Amount, PROPS } from '../bag/Bag';
import { charge } from '../bag/items';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import type { Values } from '../records';
import { need, Refused } from '../refusal';
import { SLACK } from '../time';

declare module '../deeds' {
  interface DeedKinds {
    speedUp: 'speed-ups that were paid for, of the `QueueType`';
  }
}

interface JobOrder {
  /**
   * One of `QueueType`. Without it the client gets no record of a queue. The feature then tells it of the job in
   * messages of its own.
   */
  readonly queue?: number;
  readonly seconds: number;
  /** How many seconds at the job's end the player can skip for free. */
  readonly freeSeconds?: number;
  /** The items that shorten the job. Building, research and barracks needn't name theirs. */
  readonly items?: readonly number[];
  /** Further fields of the queue's record. */
  readonly record?: Values<QueueMsgVo>;
  /** Runs when the job's end has moved. Like `onEnd`, it runs after the queue's message. */
  onShortened?(job: Job): void;
  onEnd(job: Job): void;
}

export interface Job extends JobOrder {
  readonly queueId: number;
  readonly startTime: number;
  endTime: number;
  readonly callOff: () => void;
}

/** The player's running jobs. */
export class Jobs {
  readonly byId = new Map<number, Job>();
  lastId = 0;
}

const BANDS = Object.values(rowsOf('goldSpeed')) as GoldSpeedBand[];
/** Items of this effect save a percentage of the time that is left; the others, seconds. */
const PERCENT = 5;
const ITEMS: Readonly<Record<number, readonly number[] | undefined>> = {
  [QueueType.BUILD]: QueueConst.BUILD_SPEED_UP_ITEM,
  [QueueType.RESEARCH]: QueueConst.RESEARCH_SPEED_UP_ITEM,
  [QueueType.CAMP]: QueueConst.CAMP_SPEED_UP_ITEM,
  [QueueType.INFANTRY_CAMP]: QueueConst.CAMP_SPEED_UP_ITEM,
  [QueueType.CAVALRY_CAMP]: QueueConst.CAMP_SPEED_UP_ITEM,
};

/** The price of saving this many seconds. */
export const goldFor = (seconds: number): Amount => ({ tid: MoneyId.GOLD_COIN, count: goldPrice(BANDS, seconds) });

export function queueOf({ queueId, queue, startTime, endTime, record }: Job): Values<QueueMsgVo> {
  return { queueId, state: queue, startTime, endTime, ...record };
}

export function startJob(game: Game, order: JobOrder): Job {
  const jobs = game.state(Jobs);
  const job: Job = {
    items: order.queue === undefined ? [] : ITEMS[order.queue],
    ...order,
    queueId: ++jobs.lastId,
    startTime: game.now(),
    endTime: game.now() + order.seconds,
    callOff: game.at(
      () => job.endTime,
      () => endJob(game, job),
    ),
  };
  jobs.byId.set(job.queueId, job);
  tell(game, job);
  return job;
}

/** Ends a job without its result. */
export function cancelJob(game: Game, job: Job): void {
  job.callOff();
  game.state(Jobs).byId.delete(job.queueId);
  if (job.queue !== undefined) game.send(M_QUEUE_DELETE, { queueId: job.queueId });
}

function endJob(game: Game, job: Job): void {
  cancelJob(game, job);
  job.onEnd(job);
}

/** Shortens a job free of charge, as an ally's help does. */
export function shortenJob(game: Game, job: Job, seconds: number): void {
  job.endTime -= seconds;
  if (job.endTime <= game.now()) {
    endJob(game, job);
    return;
  }
  tell(game, job);
  job.onShortened?.(job);
}

/** Charges a speed-up by gold or items, or checks that a free one is due, and carries it out. */
export function speedUp(game: Game, { queueId, addSpeedType, propId, propCount }: SpeedUpRequest): void {
  const job = need(game.state(Jobs).byId.get(queueId), Refused.GONE);
  const left = job.endTime - game.now();
  const toPay = left - (job.freeSeconds ?? 0);
  if (addSpeedType === AddSpeedType.FREE) {
    need(toPay <= SLACK, Refused.TOO_EARLY);
    endJob(game, job);
    return;
  }
  const byItem = addSpeedType === AddSpeedType.ITEM;
  need(!byItem || (propCount > 0 && job.items?.includes(propId)), Refused.UNUSABLE);
  charge(game, [byItem ? { tid: propId, count: propCount } : goldFor(toPay)]);
  shortenJob(game, job, byItem ? savedBy({ tid: propId, count: propCount }, left) : left);
  reportDeed(game, 'speedUp', { of: job.queue });
}

function savedBy({ tid, count }: Amount, left: number): number {
  const { effect, effectParam: [amount = 0] = [] } = PROPS[tid] ?? {};
  return effect === PERCENT ? Math.ceil(left * (1 - (1 - amount / 100) ** count)) : amount * count;
}

function tell(game: Game, job: Job): void {
  if (job.queue !== undefined) game.send(M_QUEUE_UPDATE, { queueVo: queueOf(job) });
}
