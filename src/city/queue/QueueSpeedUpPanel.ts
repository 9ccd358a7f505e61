/*
 * Fills the shared countdown window with a title, item ids and rows that follow from the job's
 * kind. The ids come from `QueueManager` without regard to the remaining time, and a kind without
 * a list gives no rows.
 */
import { PropShopManager } from '#pay/shop/PropShopManager';
import type { Label } from '#ui/text/Label';
import { QueueConst } from './QueueConst';
import { QueueCountdownPanel } from './QueueCountdownPanel';
import { QueueManager } from './QueueManager';
import { QueueSpeedUpItemView } from './QueueSpeedUpItemView';

const TITLE = 59;

/** The window that speeds up a march. */
export class QueueSpeedUpPanel extends QueueCountdownPanel<QueueSpeedUpItemView> {
  gTxtName: Label;

  constructor() {
    super('skins.QueueSpeedUpPanel');
    this.setSubImgTitle(TITLE);
  }

  protected fillHead(): void {
    this.gTxtName.text = QueueConst.getSpeedUpTitle(this.job.kind);
  }

  protected override chooseWays(): readonly number[] {
    return QueueManager.getInstance().getSpeedUpIds(this.job.kind) ?? [];
  }

  /** Items that the shop doesn't sell also get a row, as the player may have some. */
  protected makeRow(propId: number): QueueSpeedUpItemView {
    const { job } = this;
    const row = new QueueSpeedUpItemView(job.queueId);
    // These getters look the queue up at each read, so a row still sees current counts after the
    // server has replaced the record.
    const uses = {
      get battleType() {
        return job.queue?.battleType ?? 0;
      },
      get useSpeedPropList() {
        return job.queue?.useSpeedPropList ?? {};
      },
    };
    row.updateView(PropShopManager.getInstance().fastBuyOffer(propId) ?? { propId }, null, uses);
    return row;
  }
}
