/*
 * Tells a short tap on a pet from a finger that rests on it. A press notes the time and starts a
 * timer for the tips; the end of the touch stops the timer, and the click is judged by the time
 * since the press. The mark of a chosen pet is read from its record, both when the cell gets data
 * and when the arrangement announces a change.
 */
import { Clock } from '#engine/time/Clock';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { DIMMED, PetHeadItem } from '../cells/PetHeadItem';
import { PetTips } from '../info/PetTips';
import { PetSelVo } from './PetSelVo';

const TAP_TIME = 200;
const HOLD_TIME = 1000;

/**
 * A pet in the list below the arrangement. A tap puts it into a place or removes it. A finger that rests on it opens
 * its tips.
 */
export class PetEmbattleHeadItem extends PetHeadItem {
  static readonly UPDATE_ITEM_SELECT_EVENT = 'pet_Em_UPDATE_ITEM_SELECT_EVENT';
  static readonly ITEM_CLICK_EVENT = 'pet_Em_ITEM_CLICK_EVENT';

  private readonly clock = Clock.getInstance();
  private touchedAt = 0;
  private timer = 0;

  constructor() {
    super();
    this.addEventListener(EngineTouchEvent.TOUCH_BEGIN, this.press, this);
    // A touch can end in any of these ways, and each has to stop the timer, or the tips would open
    // after the finger is gone.
    for (const end of [
      EngineTouchEvent.TOUCH_END,
      EngineTouchEvent.TOUCH_CANCEL,
      EngineTouchEvent.TOUCH_RELEASE_OUTSIDE,
    ])
      this.addEventListener(end, this.letGo, this);
  }

  set isSelect(value: boolean) {
    this.gGroupHead.tint = value ? DIMMED : 0xffffff;
    this.gImgChosen.visible = value;
  }

  override active(): void {
    super.active();
    this.listen(PetEmbattleHeadItem.UPDATE_ITEM_SELECT_EVENT, this.updateMark);
  }

  override deActive(): void {
    super.deActive();
    // A timer still running would open the tips for a cell that is no longer active.
    this.letGo();
  }

  protected override get mayHaveDot(): boolean {
    return false;
  }

  protected override updateView(): void {
    super.updateView();
    this.updateMark();
  }

  protected override onClick(): void {
    // A release after 150 sends the click. One after 500 does nothing: it is too late for a tap
    // and too early for the tips.
    if (this.data instanceof PetSelVo && this.clock.now - this.touchedAt < TAP_TIME)
      this.appDispatcher(PetEmbattleHeadItem.ITEM_CLICK_EVENT, this.data);
  }

  private updateMark(): void {
    this.isSelect = this.data instanceof PetSelVo && this.data.isSelect;
  }

  private press(): void {
    // An older timer is stopped first, because its handle is about to be overwritten and could not
    // be cleared later.
    this.letGo();
    this.touchedAt = this.clock.now;
    this.timer = this.clock.setTimeout(this.showTips, this, HOLD_TIME);
  }

  private letGo(): void {
    this.clock.clearTimeout(this.timer);
  }

  private showTips(): void {
    if (!this.data) return;
    PetTips.getInstance().show(this.data, 115, 300);
    PetTips.getInstance().bottom = 600;
  }
}
