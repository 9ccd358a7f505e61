/*
 * Connects a row of the treasure's speed-up window to the batch window, handing over just the
 * row's tid.
 */
import { SpeedUpRow } from '#city/queue/SpeedUpRow';
import { TreasureCompoundSpeedItemBatchUseView } from './TreasureCompoundSpeedItemBatchUseView';

export class TreasureCompoundSpeedUpItemView extends SpeedUpRow {
  protected openBatch(tid: number): void {
    TreasureCompoundSpeedItemBatchUseView.getInstance().show(tid);
  }
}
