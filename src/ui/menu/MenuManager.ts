import { single } from '#engine/base/single';
import type { DisplayObject, Point } from '#engine/display/DisplayObject';
import type { BaseMenu } from '../window/BaseMenu';
import { AddFirendMenu } from './AddFirendMenu';
import { ChatMenu } from './ChatMenu';
import { FriendContactMenu, type MenuCallback } from './FriendContactMenu';

class Open {
  menu: BaseMenu | null = null;
}

/** Opens menus with actions for other players. Only one menu is open at a time. */
export class MenuManager {
  static showChatMenu(userId: string, name: string, target: DisplayObject, offset?: Point | null, level = 0): void {
    MenuManager.change(new ChatMenu()).show(userId, name, target, offset, level);
  }

  static showAddFriendMenu(
    userId: string,
    name: string,
    target: DisplayObject,
    offset?: Point | null,
    level = 0,
  ): void {
    MenuManager.change(new AddFirendMenu()).show(userId, name, target, offset, level);
  }

  /** Shows a menu with these labels. The callback gets the id of the chosen button. */
  static showFriendContactMenu(
    target: DisplayObject,
    labels: readonly string[],
    ids: readonly number[],
    callback: MenuCallback,
    offset?: Point | null,
  ): FriendContactMenu {
    const menu = MenuManager.change(new FriendContactMenu());
    menu.show(target, labels, ids, callback, offset);
    return menu;
  }

  private static change<Menu extends BaseMenu>(menu: Menu): Menu {
    const open = single(Open);
    open.menu?.dispose();
    open.menu = menu;
    return menu;
  }
}
