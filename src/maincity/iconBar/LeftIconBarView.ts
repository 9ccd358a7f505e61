import { QueueManager } from '#city/queue/QueueManager';
import { QueueType } from '#city/queue/QueueType';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { Timer } from '#core/time/Timer';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import { mayUse } from '#guide/functionOpen/mayUse';
import { BaseContainer } from '#ui/base/BaseContainer';
import { MainCityManager } from '../city/MainCityManager';
import { BuildQueueIcon, BuildQueueStatus } from './BuildQueueIcon';

const PITCH = 102;
/** How far the bar moves to the left to leave the screen. */
const FOLDED = 160;
const SLIDE_TIME = 400;
const CITY_EVENTS = [
  MainCityManager.MAINCITY_LEVEL_DATA,
  MainCityManager.BUILD_QUEUE_COUNT_CHANGE,
  MainCityManager.VIP_BUILD_QUEUE_TIME_CHANGE,
];

/**
 * The two build queues at the left edge, 80 × 197. The bar slides by changing its pivot, so its owner can set its
 * position freely.
 */
export class LeftIconBarView extends BaseContainer {
  icons: readonly BuildQueueIcon[];
  private gIsShow = true;

  protected override configUI(): void {
    // The hammers move in every frame, which must not make the renderer rebuild the rest of the HUD.
    this.isRenderGroup = true;
    this.touchArea = false;
    this.icons = [SystemIconID.BUILD_QUEUE_1, SystemIconID.BUILD_QUEUE_2].map((id, place) => {
      const icon = this.addChild(new BuildQueueIcon(id));
      icon.y = place * PITCH;
      this.onTap(icon, () => this.onIconTap(icon));
      return icon;
    });
  }

  override active(): void {
    super.active();
    for (const type of QueueManager.CHANGES) this.listen(QueueManager.getInstance(), type, this.refresh);
    for (const type of CITY_EVENTS) this.listen(MainCityManager.getInstance(), type, this.refresh);
    this.refresh();
  }

  override deActive(): void {
    super.deActive();
    this.rest();
  }

  /** Slides the bar in or out. */
  goTween(show: boolean): void {
    if (show === this.gIsShow) return;
    this.gIsShow = show;
    this.visible = true;
    if (show) this.refresh();
    else this.rest();
    tween(this.pivot, { replace: true })
      .to({ x: show ? 0 : FOLDED }, SLIDE_TIME, ease.back.inOut)
      .call(() => {
        this.visible = show;
      });
  }

  override dispose(): void {
    this.onHide();
    stopTweens(this.pivot);
    super.dispose();
  }

  private refresh(): void {
    if (!this.gIsShow || !this.gAlreadyShowed) return;
    const { buildQueueCount, vipBuildQueueTime } = MainCityManager.getInstance();
    const queues = QueueManager.getInstance().getQueueArrByType(QueueType.BUILD);
    const hired = buildQueueCount > 1;
    // An upgrade keeps its icon when the other one has ended. If the player has only one builder left, the first icon
    // shows the upgrade.
    const kept = this.icons.map(
      (icon) => (hired && queues.find(({ queueId }) => queueId === icon.queue?.queueId)) || null,
    );
    const others = queues.filter((queue) => !kept.includes(queue));
    const forHire = vipBuildQueueTime > 0 ? BuildQueueStatus.HIRE_OVER : BuildQueueStatus.NOT_HIRED;
    this.icons.forEach((icon, place) => {
      icon.show(kept[place] ?? others.shift() ?? null, place === 0 || hired ? BuildQueueStatus.IDLE : forHire);
    });
    if (queues.length) Timer.add(1, 0, this, this.refresh);
    else Timer.remove(this, this.refresh);
  }

  private rest(): void {
    Timer.remove(this, this.refresh);
    for (const icon of this.icons) icon.rest();
  }

  private onIconTap({ systemId, status, queue }: BuildQueueIcon): void {
    if (!queue && !mayUse(systemId)) return;
    this.appDispatcher(EventName.LEFT_TOP_ICON_CLICK, { systemId, status, queueId: queue?.queueId ?? 0 });
  }
}
