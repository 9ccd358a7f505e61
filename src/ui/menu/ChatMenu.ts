/*
 * Builds a menu with one button that asks for a player to be added as a friend. `show` stores the
 * player, fills the menu and places it at the target. A tap sends the player's name over the event
 * bus and then closes the menu.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { DisplayObject, Point } from '#engine/display/DisplayObject';
import type { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { RoleManager } from '#player/role/RoleManager';
import { BaseMenu } from '../window/BaseMenu';

const TEXT_ADD_FRIEND = 60016;
const ADD_FRIEND = 1;

/** The menu for a player who has written in the chat. For the player's own name it is empty. */
export class ChatMenu extends BaseMenu {
  private gUserId: string;
  private gUserName: string;
  private gLevel: number;

  get userId(): string {
    return this.gUserId;
  }

  get level(): number {
    return this.gLevel;
  }

  show(userId: string, name: string, target: DisplayObject, offset: Point | null = null, level = 0): void {
    this.gUserId = userId;
    this.gUserName = name;
    this.gLevel = level;
    // The user id must be stored before this, since `isSelf` compares it. `AddFirendMenu` checks
    // it again in `addShowToPos`.
    if (this.isSelf) this.initView([], []);
    else this.initView([LanguageUtil.getLanguage(TEXT_ADD_FRIEND)], [ADD_FRIEND]);
    this.addShowToPos(target, offset);
  }

  protected get isSelf(): boolean {
    return this.gUserId === RoleManager.selfPlayerVo.userId;
  }

  protected override onBtnTouchHandler(event: EngineTouchEvent): void {
    // The event carries the name and not the user id. A tap that gives another id only closes the
    // menu.
    if (this.idOf(event) === ADD_FRIEND) this.appDispatcher(EventName.SEND_FRIEND_ADD, this.gUserName);
    this.dispose();
  }
}
