import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { BaseIconContainer } from './BaseIconContainer';

/** A row of icons that grows to the left. Its owner adds the icons. */
export class RightBottomIconBarView extends BaseIconContainer {
  constructor() {
    super();
    this.listen(EventName.ADD_RIGHT_BOTTOM_ICON_BUBBLE, this.onAddIconBubbleHandler);
    this.listen(EventName.REMOVE_RIGHT_BOTTOM_ICON_BUBBLE, this.onRemoveIconBubbleHandler);
  }

  protected override openFunction(id: number): void {
    GameDispatcher.send(EventName.RIGHT_BOTTOM_ICON_CLICK, id);
  }
}
