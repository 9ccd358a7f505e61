/*
 * Shows a QueueJob and refreshes it at each change that QueueManager dispatches.
 */
import { QueueJob } from './QueueJob';
import { QueueManager } from './QueueManager';
import { SpeedUpPanel, type SpeedUpWay } from './SpeedUpPanel';

/** The base for windows that speed up one of the server's queues. */
export abstract class QueueCountdownPanel<Way extends SpeedUpWay> extends SpeedUpPanel<QueueJob, Way> {
  showPanel(queueId: number, kind?: number): void {
    this.showFor(new QueueJob(queueId, kind));
  }

  override active(): void {
    super.active();
    for (const type of QueueManager.CHANGES) this.listen(QueueManager.getInstance(), type, this.refresh);
  }

  protected override refresh(): void {
    // The record is looked up at each refresh, because a list message replaces all records. Once
    // the queue is deleted this is null, and no ids are stored.
    const { queue } = this.job;
    if (queue) queue.speedIds = this.chooseWays();
    super.refresh();
  }
}
