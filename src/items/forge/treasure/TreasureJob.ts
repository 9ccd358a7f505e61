/*
 * Describes the making of one treasure to the general speed-up windows: the time left, the items
 * that help, the request to send and the message that confirms it. The tid is read once, when the
 * job is made, and record compares it with the current making at each call. As soon as another
 * treasure or none is in the making, record is null and both left and total are 0.
 */
import { SpeedUpJob, type SpeedUpTerms } from '#city/queue/SpeedUpJob';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { NoAlertType } from '#core/const/NoAlertType';
import type { Attempt } from '#core/wire/Attempt';
import { CompoundManager } from '../CompoundManager';
import { M_TREASURE_COMPOUND_SPEED } from '../messages';
import type { TreasureCompoundingVo } from '../treasureRecords';

const TERMS: SpeedUpTerms = {
  goldQuestion: NoAlertType.TREASURE_COMPOUND_GOLD_SPEED,
  wasteQuestion: NoAlertType.TREASURE_COMPOUND_ITEM_SPEED_UP_TIME_OVERFLOW,
  wasteTexts: [1000382, 1000383, 1000384],
  textBatch: 1000098,
  textTotal: 1000385,
  textItemUsed: 1000014,
};

const forge = () => CompoundManager.getInstance();

/** The treasure that was in the making when the speed-up window opened. */
export class TreasureJob extends SpeedUpJob {
  readonly tid = forge().treasures.getMakingTreasureId();

  get record(): TreasureCompoundingVo | null {
    const record = forge().getTreasureCompounding();
    return record?.tid === this.tid ? record : null;
  }

  get id(): string {
    return `treasure ${this.tid}`;
  }

  get terms(): SpeedUpTerms {
    return TERMS;
  }

  get left(): number {
    return this.record?.leftTime ?? 0;
  }

  get total(): number {
    const { record } = this;
    // The whole duration, not the rest: 600 for a making from 1000 to 1600, even when 150 are
    // left.
    return record ? record.endTime - record.startTime : 0;
  }

  effectOf(tid: number): number {
    return forge().getSpeedItemSpeedUpTime(tid);
  }

  closeWindow(): void {
    GameDispatcher.send(EventName.CLOSE_TREASURE_COMPOUND_SPEED_UP_PANEL);
  }

  protected itemsFor(seconds: number): readonly number[] {
    return forge().getTreasureCompoundSpeedUpIds(seconds);
  }

  protected send(_way: number, speedTid: number, count: number): void {
    // With a speedTid of 0 the request carries num 1, whatever count says.
    GameDispatcher.send(EventName.REQUSET_TREASURE_COMPOUND_SPEED_UP, {
      tid: this.tid,
      speedTid,
      num: speedTid ? count : 1,
    });
  }

  protected confirmed(request: Attempt<unknown>): Attempt<unknown> {
    return request.until(M_TREASURE_COMPOUND_SPEED);
  }
}
