/*
 * Runs as a chain of two timed steps: the item can be read for 1000 ms, then flies for another
 * 1000 ms, and then the window closes. Both steps share one timer field, so at most one of them is
 * pending.
 */
import { Clock } from '#engine/time/Clock';
import type { PropGrid } from '#ui/item/PropGrid';
import { MoveMotionUtil } from '#ui/motion/MoveMotionUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';

const READING_TIME = 1000;
const FLIGHT_TIME = 1000;

/** Shows an item for a moment, lets it fly to the bag and closes by itself. */
export class ConquerSelectTip extends PopPanel {
  gGrid: PropGrid;
  gTxtName: Label;
  private gTimer = 0;

  constructor() {
    super('skins.conquerTipSkins', Frame.BARE);
  }

  override open(tid: number): void {
    this.show(tid);
  }

  show(tid: number): void {
    super.open();
    this.gGrid.setData(tid, 1);
    this.gTxtName.htmlText = this.gGrid.propVo?.colorName ?? '';
    this.after(READING_TIME, this.sendToBag);
  }

  override deActive(): void {
    super.deActive();
    Clock.getInstance().clearTimeout(this.gTimer);
  }

  private sendToBag(): void {
    MoveMotionUtil.moveToBag(this.gGrid);
    this.after(FLIGHT_TIME, this.close);
  }

  private after(delay: number, step: () => void): void {
    const clock = Clock.getInstance();
    // A new item shown during the reading time or the flight cancels the step that was due, so the
    // old close can't cut the new item short.
    clock.clearTimeout(this.gTimer);
    this.gTimer = clock.setTimeout(step, this, delay);
  }
}
