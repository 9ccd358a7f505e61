/*
 * Stands in for the whole task bar with a single icon that opens the task window when tapped. Its
 * dot follows the same check as the bar's, through the events in DOT_EVENTS.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { DOT_EVENTS, taskWindowWaits } from './taskDots';

/** The icon that replaces the task bar at higher levels. */
export class SecondMainTaskView extends BaseContainer {
  gImgDot: Image;

  constructor() {
    super('skins.SecondMainTaskView');
    this.x = 14;
  }

  protected override configUI(): void {
    this.onTap(this, () => this.appDispatcher(EventName.OPEN_TASK_PANEL));
  }

  override active(): void {
    super.active();
    for (const event of DOT_EVENTS) this.listenPerFrame(event, this.checkBubble);
    // The events only report later changes, so the first state is read here.
    this.checkBubble();
  }

  checkBubble(): void {
    this.gImgDot.visible = taskWindowWaits();
  }
}
