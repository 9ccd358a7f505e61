/*
 * Shows a row of labelled buttons as a child of the object it belongs to, and reports the tapped
 * button's id to the caller's callback. `show` builds the buttons first and then sets their look
 * and places. A tap runs the callback and closes the menu.
 */
import type { DisplayObject, Point } from '#engine/display/DisplayObject';
import type { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { BaseMenu } from '../window/BaseMenu';

const FIRST_X = 45;
const PITCH = 145;
const BUTTON_Y = 28;

export type MenuCallback = (id: number) => void;

/** A row of buttons over a friend in the list. The caller sets their labels. The first button has the id 1. */
export class FriendContactMenu extends BaseMenu {
  private owner: DisplayObject;
  private callback: MenuCallback;

  show(
    owner: DisplayObject,
    labels: readonly string[],
    ids: readonly number[],
    callback: MenuCallback,
    point: Point | null = null,
  ): void {
    this.owner = owner;
    this.callback = callback;
    this.initView(labels, ids);
    this.gBg.source = 'skin_bg_json.skin_bg_52_png';
    this.gBg.scale9Grid = { x: 42, y: 3, width: 4, height: 1 };
    this.gBg.width = 486;
    this.gBg.height = 106;
    for (const [id, button] of this.gBtns) {
      button.source = 'skin_button_json.skin_button_4_png';
      button.labelSize = 22;
      // The place depends on the id and not on the order of the labels: id 1 is at x 45, id 2 at
      // 190 and id 3 at 335. Ids with a gap leave a gap in the row.
      button.x = FIRST_X + PITCH * (id - 1);
      button.y = BUTTON_Y;
    }
    this.x = (point?.x ?? 0) + 10;
    this.y = point?.y ?? 0;
    owner.addChild(this);
  }

  protected override onBtnTouchHandler(event: EngineTouchEvent): void {
    const id = this.idOf(event);
    // The callback runs with the owner as `this`, which an arrow function ignores.
    if (id !== null) this.callback.call(this.owner, id);
    this.dispose();
  }
}
