import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { BagManager } from './BagManager';

/** Remembers an item that is to be used as soon as the player gets it. */
export class UseRequest {
  private flag = false;
  private tid = 0;
  private count = 0;
  /** How many of the item were in the bag when it last changed. */
  private held = 0;

  constructor(private readonly bag: BagManager) {}

  set(flag: boolean, tid: number, count: number): void {
    this.flag = flag;
    this.tid = tid;
    this.count = count;
    this.held = this.bag.getPropCountByTid(tid);
  }

  /** Call this after each change of the bag. Uses the item once its number has grown. */
  serve(): void {
    const { flag, tid, count } = this;
    if (!flag || count <= 0) return;
    const held = this.bag.getPropCountByTid(tid);
    const hasCome = held > this.held;
    this.held = held;
    if (!hasCome) return;
    this.set(false, 0, 0);
    const prop = this.bag.getPropByTid(tid);
    if (prop) GameDispatcher.send(EventName.USE_PROP_BY_ID, { id: prop.id, count });
  }
}
