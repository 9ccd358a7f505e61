import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { BagManager } from './BagManager';

/** Remembers an item that is to be used as soon as the player gets it. */
export class UseRequest {
  private flag = false;
  private tid = 0;
  private count = 0;

  constructor(private readonly bag: BagManager) {}

  set(flag: boolean, tid: number, count: number): void {
    this.flag = flag;
    this.tid = tid;
    this.count = count;
  }

  /** Uses the item if the bag has it by now, and forgets the request in any case. */
  serve(): void {
    const { flag, tid, count } = this;
    this.set(false, 0, 0);
    const prop = flag && count > 0 ? this.bag.getPropByTid(tid) : null;
    if (prop) GameDispatcher.send(EventName.USE_PROP_BY_ID, { id: prop.id, count });
  }
}
