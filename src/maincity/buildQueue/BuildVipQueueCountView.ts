import { Image } from '#core/picture/Image';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { MainCityManager } from '../city/MainCityManager';
import { BuildVipQueueItem } from './BuildVipQueueItem';

const TITLE = 95;
const ROWS = { x: 7, y: 131, pitch: 160 };

/** The window in which the player hires builders for a second queue, for a shorter or a longer time. */
export class BuildVipQueueCountView extends PopPanel {
  private rows: BuildVipQueueItem[] = [];

  constructor() {
    super('', Frame.DIALOG);
    this.setSize(586, 460);
    this.setSubImgTitle(TITLE);
    this.addChild(new Image('buildQueue_json.buildQueueBg_png')).position.set(2, 55);
  }

  override active(): void {
    super.active();
    this.rows = [1, 2].map((index) => {
      const row = new BuildVipQueueItem(index);
      row.position.set(ROWS.x, ROWS.y + (index - 1) * ROWS.pitch);
      return this.addChild(row);
    });
    this.setCloseBtnTop();
    const city = MainCityManager.getInstance();
    this.listen(city, MainCityManager.BUILD_QUEUE_COUNT_CHANGE, this.close);
    // The window closes when the end of the second queue changes. The number of queues isn't enough, since it stays the
    // same when the player only extends the time.
    this.listen(city, MainCityManager.VIP_BUILD_QUEUE_TIME_CHANGE, this.close);
  }

  override deActive(): void {
    super.deActive();
    for (const row of this.rows.splice(0)) {
      row.removeFromParent();
      row.dispose();
    }
  }
}
