/*
 * Lists the items that call a marching army back and sends the recall for the chosen one.
 * `showPanel` opens the panel for the army's queue, and changes of the queues refresh it.
 * `chooseWays` names the items, and `makeRow` builds the row of one item together with its action.
 */
import { QueueJob } from '#city/queue/QueueJob';
import { QueueManager } from '#city/queue/QueueManager';
import { QueueSpeedUpItemView } from '#city/queue/QueueSpeedUpItemView';
import { QueueType } from '#city/queue/QueueType';
import { SpeedUpPanel } from '#city/queue/SpeedUpPanel';
import { EventName } from '#core/bus/EventName';
import { PropShopManager } from '#pay/shop/PropShopManager';
import { RecallType } from '../army/armyRules';
import type { MapEmbattleVo } from '../army/MapEmbattleVo';

const TITLE = 154;

/** Offers the items that turn a march back, as long as it runs. */
export class MapMarchRecallPanel extends SpeedUpPanel<QueueJob, QueueSpeedUpItemView> {
  private embattleId: number;

  constructor() {
    super('skins.mapMarchRecallPanel');
  }

  showPanel({ embattleId, queueId }: MapEmbattleVo): void {
    // The job knows only the queue, but the request needs the army, so its id is kept separately.
    this.embattleId = embattleId;
    this.showFor(new QueueJob(queueId));
  }

  override active(): void {
    super.active();
    for (const type of QueueManager.CHANGES) this.listen(QueueManager.getInstance(), type, this.refresh);
  }

  protected fillHead(): void {
    this.setSubImgTitle(TITLE);
  }

  protected override chooseWays(): readonly number[] {
    return QueueManager.getInstance().getSpeedUpIds(QueueType.RECALL) ?? [];
  }

  protected makeRow(propId: number): QueueSpeedUpItemView {
    const row = new QueueSpeedUpItemView(this.job.queueId);
    // The order of the ids matters: the first is sent as the plain item, any other as the fine
    // one.
    const type = propId === this.chooseWays()[0] ? RecallType.PLAIN_ITEM : RecallType.FINE_ITEM;
    const offer = () =>
      row.updateView(PropShopManager.getInstance().fastBuyOffer(propId) ?? { propId }, () => {
        const recall = { embattleId: this.embattleId, type };
        this.closeIfSent(() => this.appDispatcher(EventName.REQUEST_MAP_MARCH_RECALL, recall));
        // The row forgets the action with each tap. If the order wasn't sent, the player has to tap again.
        if (this.isPop) offer();
      });
    offer();
    return row;
  }
}
