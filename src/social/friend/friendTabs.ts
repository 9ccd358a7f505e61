/*
 * Fills the two tabs of the friends' window, one with the friends and one with the private chats.
 * Both read their rows from `FriendManager` and draw them again when an update event arrives. The
 * friends are requested from the server at each opening, while the chats are drawn at once from
 * what the manager holds.
 */
import { EventName } from '#core/bus/EventName';
import { param } from '#core/config/param';
import { SystemItemType } from '#core/config/SystemItemType';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { PopTabView } from '#ui/base/PopTabView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { FriendList } from './FriendList';
import { FriendManager } from './FriendManager';
import { FriendChatItem, FriendContactItem } from './friendItems';

const TEXT_COUNT = 60003;
const TEXT_NO_FRIENDS = 60042;
const TEXT_NO_CONVERSATIONS = 60043;

export class FriendContactTabView extends PopTabView {
  gImgBanner: Image;
  gTxtCount: Label;
  gListPlace: Group;
  gButtons: Group;
  gBtnBlackList: SimpleButton;
  gBtnAdd: SimpleButton;
  gBtnApply: SimpleButton;
  private gList: FriendList;

  constructor() {
    super('skins.friendContactTabView');
  }

  protected override configUI(): void {
    this.gImgBanner.source = UrlManager.getFriendTitleBg();
    this.gList = new FriendList(this.gListPlace, FriendContactItem, TEXT_NO_FRIENDS);
    this.onTap(this.gBtnAdd, () => this.appDispatcher(EventName.OPEN_ADDFRIEND_VIEW));
    this.onTap(this.gBtnBlackList, () => this.appDispatcher(EventName.OPEN_BLACKLIST_VIEW));
    this.onTap(this.gBtnApply, () => {
      // The requests take the place of the list and its buttons. The event that the requests'
      // window sends on closing brings them back.
      this.gButtons.visible = this.gListPlace.visible = false;
      this.appDispatcher(EventName.OPEN_FRIENDAPPLY_VIEW);
    });
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_FRIEND_BUBBLE, this.markRequests);
    this.listen(EventName.UPDATE_FRIEND_CONTACT_VIEW, this.refresh);
    this.listen(EventName.CLOSE_FRIENDAPPLY_VIEW, () => {
      this.restart();
      this.refresh();
    });
    this.markRequests();
    this.restart();
    // Sent last, when the listeners are in place, so the answer finds them. The friends are drawn
    // with the update event, not here.
    this.appDispatcher(EventName.SEND_FRIEND_LIST);
  }

  private restart(): void {
    // Needed at each opening too, since the tab may have been left while the requests hid these
    // parts.
    this.gButtons.visible = this.gListPlace.visible = true;
    this.gList.restart();
  }

  private markRequests(): void {
    const { length } = FriendManager.getInstance().applyList;
    // The bubble shows the number of open requests and goes when the last one is answered.
    if (length) this.gBtnApply.addBubble(length);
    else this.gBtnApply.removeBubble();
  }

  private refresh(): void {
    const { friendList } = FriendManager.getInstance();
    this.gTxtCount.text = LanguageUtil.getLanguage(
      TEXT_COUNT,
      `${friendList.length}/${param(SystemItemType.FRIEND_LIMIT_NUM)}`,
    );
    // Friends are passed on directly, without kept rows, so the next friend moves up when one is
    // removed.
    this.gList.showRows(friendList);
  }
}

export class FriendChatTabView extends PopTabView {
  gImgBanner: Image;
  gListPlace: Group;
  private gList: FriendList;

  constructor() {
    super('skins.friendChatTabView');
  }

  protected override configUI(): void {
    this.gImgBanner.source = UrlManager.getFriendTitleBg();
    this.gList = new FriendList(this.gListPlace, FriendChatItem, TEXT_NO_CONVERSATIONS);
  }

  override active(): void {
    super.active();
    // A row shows both its last line and its count of unread lines, so either event makes it out
    // of date. Both can come together, and listening per frame spares drawing the list for each
    // one.
    for (const change of [EventName.UPDATE_FRIEND_BRIEF_VIEW, EventName.UPDATE_FRIEND_BUBBLE])
      this.listenPerFrame(change, this.refresh);
    this.gList.restart();
    this.refresh();
  }

  private refresh(): void {
    this.gList.showRows(FriendManager.getInstance().briefCacheList);
  }
}
