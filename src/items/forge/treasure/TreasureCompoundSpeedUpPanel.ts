/*
 * Shows the speed-up window for the treasure in the making. Each call of showPanel makes a new
 * job, and the head, the offered items and the rows all read from that one job.
 */
import { SpeedUpPanel } from '#city/queue/SpeedUpPanel';
import { EventName } from '#core/bus/EventName';
import type { PropGrid } from '#ui/item/PropGrid';
import type { Label } from '#ui/text/Label';
import { TreasureCompoundSpeedUpItemView } from './TreasureCompoundSpeedUpItemView';
import { TreasureJob } from './TreasureJob';

const TITLE = 7303001;

export class TreasureCompoundSpeedUpPanel extends SpeedUpPanel<TreasureJob, TreasureCompoundSpeedUpItemView> {
  gProduct: PropGrid;
  gTxtName: Label;

  constructor() {
    super('skins.treasureCompoundSpeedUpPanel');
    this.setSubImgTitle(TITLE);
  }

  showPanel(): void {
    this.showFor(new TreasureJob());
  }

  override active(): void {
    super.active();
    this.listen(EventName.TREASURE_COMPOUNDING_UPDATE, this.refresh);
  }

  protected fillHead(): void {
    // The grid has to be filled first, because propVo on the next line is read from it.
    this.gProduct.setData(this.job.tid);
    this.gTxtName.htmlText = this.gProduct.propVo?.colorName ?? '';
  }

  protected override chooseWays(): readonly number[] {
    const { record, ways } = this.job;
    // The record gets the offered ids as well. Without a record they are still returned, so the
    // window can be filled.
    if (record) record.speedIds = ways;
    return ways;
  }

  protected makeRow(tid: number): TreasureCompoundSpeedUpItemView {
    const row = new TreasureCompoundSpeedUpItemView(this.job);
    row.updateView(tid);
    return row;
  }
}
