/*
 * Fills the common speed-up window with what is special to recruitment: the head with the troops
 * and their number, and the rows for the items. showPanel turns the queue into a CampJob, on which
 * the head and the rows then work.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Label } from '#ui/text/Label';
import { QueueConst } from '../queue/QueueConst';
import { SpeedUpPanel } from '../queue/SpeedUpPanel';
import { ARMS } from './arms';
import { CampAddSpeedItemNew } from './CampAddSpeedItemNew';
import { CampJob } from './CampJob';
import type { CampQueueVo } from './CampQueueVo';

const TEXT_ORDER = 7300001;
const TITLE = 7300;

/** The window that speeds up a recruitment. */
export class CampAddSpeedViewNew extends SpeedUpPanel<CampJob, CampAddSpeedItemNew> {
  gImgIcon: Image;
  gTxtName: Label;

  constructor() {
    super('skins.CampAddSpeedViewNew');
    this.setSubImgTitle(TITLE);
  }

  showPanel(queue: CampQueueVo): void {
    // A new job for each opening ties the window to the order that is in the queue now.
    this.showFor(new CampJob(queue));
  }

  override active(): void {
    super.active();
    // Not filtered by building, so an update of another barracks refreshes the window too.
    this.listen(EventName.CAMP_DATA_UPDATE, this.refresh);
  }

  protected fillHead(): void {
    const { buildId, recruitCount } = this.job.queue;
    const { type, queueType } = ARMS[buildId];
    this.gImgIcon.source = `camp_json.camp_bust_${type}_png`;
    this.gTxtName.text = LanguageUtil.getLanguage(TEXT_ORDER, QueueConst.getSpeedUpTitle(queueType), recruitCount);
  }

  protected makeRow(tid: number): CampAddSpeedItemNew {
    const row = new CampAddSpeedItemNew(this.job);
    row.updateView(tid);
    return row;
  }
}
