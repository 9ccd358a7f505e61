import type { DisplayObject, Point } from '#engine/display/DisplayObject';
import { ChatMenu } from './ChatMenu';

/** The same menu for names outside of the chat. It isn't shown for the player's own name. */
export class AddFirendMenu extends ChatMenu {
  override addShowToPos(target: DisplayObject, offset: Point | null = null): void {
    if (!this.isSelf) super.addShowToPos(target, offset);
  }
}
