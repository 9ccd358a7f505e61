import type { DisplayObject, Point } from '#engine/display/DisplayObject';
import { ChatMenu } from './ChatMenu';

/** The same next to any other name; one's own has none. */
export class AddFirendMenu extends ChatMenu {
  override addShowToPos(target: DisplayObject, offset: Point | null = null): void {
    if (!this.isSelf) super.addShowToPos(target, offset);
  }
}
