import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { BaseItemRenderer } from './BaseItemRenderer';

/** A row of a list that can change at any time, for example because other players attack. */
export abstract class LiveRow<Row> extends BaseItemRenderer<Row> {
  /**
   * The record that the row showed when the player's finger touched it. What a tap does must be about this one, since
   * `data` may be another one by the time he lifts the finger.
   */
  protected touched: Row;

  constructor(skinName?: string) {
    super(skinName);
    const remember = () => {
      this.touched = this.data;
    };
    // A button may stop the event, so this listens in the capture phase.
    this.addEventListener(EngineTouchEvent.TOUCH_BEGIN, remember, this, true);
  }
}
