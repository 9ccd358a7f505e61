/*
 * Shows the friends' window with one tab for contacts and one for private chats, and keeps the
 * counts on the tabs in step with `FriendManager`. The private chat and the window of requests are
 * separate windows that belong to one tab each. They are closed by events when the tab changes,
 * and the private chat also when this window goes.
 */
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import type { Point } from '#engine/display/DisplayObject';
import { MainUIController } from '#maincity/hud/MainUIController';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { FriendBubbleType, FriendManager, FriendTabType } from './FriendManager';
import { mayChatInPrivate } from './friendRules';
import { FriendChatTabView, FriendContactTabView } from './friendTabs';

const TAB_TEXTS = [60000, 60001];

const friends = () => FriendManager.getInstance();

export class FriendPanel extends PopTabPanel {
  constructor() {
    super('', Frame.MAIN_RISING);
    this.setImgTitle(14);
  }

  protected override initClasss(): void {
    // The position in this array is the tab's number, so the order has to match `FriendTabType`
    // and `TAB_TEXTS`.
    this.gClass = [FriendContactTabView, FriendChatTabView];
  }

  protected override initTabDatas(): void {
    this.makeTabs(TAB_TEXTS);
  }

  override active(): void {
    super.active();
    // The listener is added before the event at the end of this method is sent, so that event also
    // fills the tabs' counts when the window opens.
    this.listen(EventName.UPDATE_FRIEND_BUBBLE, this.checkTipsIcon);
    this.listen(EventName.OPEN_PRIVATECHAT_VIEW, () => {
      if (friends().isPrivateChatOpen) this.setIndex(FriendTabType.FriendChat);
    });
    // The HUD hides its tip about unread lines while this window is open, and looks again at this event.
    this.appDispatcher(EventName.UPDATE_FRIEND_BUBBLE);
  }

  override deActive(): void {
    super.deActive();
    this.appDispatcher(EventName.CLOSE_PRIVATECHAT_VIEW);
    this.appDispatcher(EventName.UPDATE_FRIEND_BUBBLE);
  }

  override getTabIsOpen(index: number, showMessage = false): boolean {
    if (index !== FriendTabType.FriendChat) return true;
    return showMessage ? mayChatInPrivate() : friends().isPrivateChatOpen;
  }

  protected override onTabChangeHandler(): void {
    // Each tab closes the window that belongs to the other one. The flags avoid events for windows
    // that aren't shown.
    const toChat = this.gTabBtns.index === FriendTabType.FriendChat;
    if (toChat && friends().friendApplyVisible) this.appDispatcher(EventName.CLOSE_FRIENDAPPLY_VIEW);
    if (!toChat && friends().privateChatVisible) this.appDispatcher(EventName.CLOSE_PRIVATECHAT_VIEW);
    super.onTabChangeHandler();
  }

  override checkTipsIcon(): void {
    const { bubbleDic, isPrivateChatOpen } = friends();
    this.showCount(FriendTabType.FriendContact, bubbleDic[FriendBubbleType.FriendApply]);
    // Below the level for private chats the tab shows no count, even if there are unread lines.
    this.showCount(FriendTabType.FriendChat, isPrivateChatOpen ? bubbleDic[FriendBubbleType.FriendChat] : 0);
  }

  override getCloseTargetPos(): Point | null {
    return MainUIController.getInstance().getSceneIconPos(SystemIconID.FRIEND_ICON);
  }

  private showCount(tab: number, count: number): void {
    if (count) this.gTabBtns.showTipIcon(tab, count);
    else this.gTabBtns.hidTipIcon(tab);
  }
}
