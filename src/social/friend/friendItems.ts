/*
 * Draws the rows of the friends' windows: friends, requests, blocked players and private chats. A
 * common base shows the portrait and the name, and each kind of row adds its own state and
 * buttons. Rows take their player from the list and look up in `FriendManager` what can change
 * meanwhile. A tap sends an event or opens a menu, and the row itself changes when the list draws
 * it again.
 */
import { EventName } from '#core/bus/EventName';
import { SystemItemType } from '#core/config/SystemItemType';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { HeadGrid } from '#ui/head/HeadGrid';
import type { FriendContactMenu } from '#ui/menu/FriendContactMenu';
import { MenuManager } from '#ui/menu/MenuManager';
import type { Label } from '#ui/text/Label';
import { playerLineMarkup } from '../chat/expressions';
import type { FriendBriefCacheVo } from './FriendChatCacheVo';
import { FriendManager } from './FriendManager';
import type { FriendApplyVo, FriendBaseVo, FriendBlackVo, FriendVo } from './FriendVo';
import { askToBlackList, hasRoom, mayChatInPrivate } from './friendRules';
import { FriendReply } from './messages';

/**
 * In the order of `Choice`, since the menu gets labels and ids as two parallel lists. An entry
 * added to one needs its partner at the same position in the other.
 */
const MENU_TEXTS = [60006, 60007, 60008];
const TEXT_AWAY_FOR = 60037;
const TEXT_JUST_LEFT = 60038;
const TEXT_ONLINE = 60039;
const TEXT_OFFLINE = 1000551;
const Choice = { CHAT: 1, DELETE: 2, BLACK_LIST: 3 } as const;
const MENU_AT = { x: 108, y: 13 };
/** The space at the right end of a row that the name can't use, as buttons, a lantern or a time are there. */
const RIGHT_END = 150;
const ANSWERED_ALPHA = 0.5;
/**
 * Serves both as the shortest absence that is shown and as the smallest unit.
 */
const LEAST_AWAY = 60;
const HOUR = 3600;
const MOST_AWAY = 3 * TimeUtil.DAY_SECOND;
const TWO_UNITS = 5;
/** The start of a line that fits into a chat's row. An expression counts as one character. */
const BRIEF_START = /^(?:&\d{3}|.){0,15}/u;

/** The base for rows with a player's portrait and name. */
abstract class PlayerItem<Row> extends BaseItemRenderer<Row> {
  gHeadPlace: Group;
  gTxtName: Label;
  gFight?: Label;
  private gHead: HeadGrid;

  protected override configUI(): void {
    this.gHead = this.gHeadPlace.addChild(new HeadGrid());
  }

  protected override drawRow(row: Row): void {
    this.draw(row);
  }

  /**
   * A row can be given another player at any time. So an implementation has to set each state both
   * ways, as in showing and hiding a button, or the last player's state stays.
   */
  protected abstract draw(row: Row): void;

  protected showPlayer({ playerName, lvl, headId, vipLvl, campId, headFrameId, fight }: FriendBaseVo): void {
    this.gHead.setData(headId, vipLvl, campId, headFrameId);
    const name = this.gTxtName;
    name.text = `${playerName} Lv.${lvl}`;
    // Shrinks a long name to the free space but never enlarges a short one. In a row 500 wide with
    // the name at 110, 240 are free: a text of 300 is scaled to 0.8, one of 200 stays at 1. The
    // text must be set first, as its width is measured here.
    name.scale.set(Math.min(1, (this.width - RIGHT_END - name.x) / name.textWidth));
    if (this.gFight) this.gFight.text = `${fight}`;
  }
}

/**
 * Turns the time of going offline into a text such as "away for 2 days". An absence of 30 seconds
 * is shown as 60, one of 5000 as 3600, and one of ten days as three days. An unknown time gives
 * the plain offline text.
 */
function awayText(since: number): string {
  if (since <= 0) return LanguageUtil.getLanguage(TEXT_OFFLINE);
  const elapsed = GameManager.getInstance().serverSec - since;
  // The client's idea of the server's time can lie at or before `since`, which would give an
  // absence of zero or less.
  if (elapsed <= 0) return LanguageUtil.getLanguage(TEXT_JUST_LEFT);
  const shown = Math.min(MOST_AWAY, Math.max(LEAST_AWAY, elapsed));
  // The row only has room for one unit of time.
  const unit = [TimeUtil.DAY_SECOND, HOUR].find((seconds) => shown >= seconds) ?? LEAST_AWAY;
  return LanguageUtil.getLanguage(TEXT_AWAY_FOR, TimeUtil.getFormatTime(shown - (shown % unit), TWO_UNITS));
}

export class FriendContactItem extends PlayerItem<FriendVo> {
  gRow: Group;
  gShadow: DisplayObject;
  gImgState: Image;
  gTxtOnline: Label;
  gTxtOffline: Label;
  private gMenu?: FriendContactMenu;
  private gPlayerId?: string;

  constructor() {
    super('skins.friendContactItem');
    this.onTap(this.gRow, this.showMenu);
  }

  protected draw(friend: FriendVo): void {
    // The menu belongs to the player who was shown before. His row may have moved.
    if (friend.playerId !== this.gPlayerId) this.gMenu?.dispose();
    // Set after the comparison above. Drawing the same player again therefore leaves his menu
    // open.
    this.gPlayerId = friend.playerId;
    this.showPlayer(friend);
    this.gShadow.visible = !friend.isOnline;
    this.gImgState.source = friend.isOnline ? 'friend_json.lantern_lit_png' : 'friend_json.lantern_out_png';
    this.gTxtOnline.text = friend.isOnline ? LanguageUtil.getLanguage(TEXT_ONLINE) : '';
    this.gTxtOffline.text = friend.isOnline ? '' : awayText(friend.time);
  }

  private showMenu(): void {
    // Held for the menu, so that a choice applies to the player it was opened for, even if the row
    // gets other data meanwhile.
    const friend = this.data;
    const labels = MENU_TEXTS.map((text) => LanguageUtil.getLanguage(text));
    const choose = (id: number) => this.choose(id, friend);
    this.gMenu = MenuManager.showFriendContactMenu(this, labels, Object.values(Choice), choose, MENU_AT);
  }

  private choose(id: number, { playerId, playerName }: FriendVo): void {
    if (id === Choice.DELETE) this.appDispatcher(EventName.SEND_FRIEND_DEL, playerId);
    else if (id === Choice.BLACK_LIST) askToBlackList(playerId);
    else if (mayChatInPrivate())
      this.appDispatcher(EventName.OPEN_PRIVATECHAT_VIEW, { playerId, playerName, needAnmation: true });
  }
}

export class FriendApplyItem extends PlayerItem<FriendApplyVo> {
  gBtnAccept: SimpleButton;
  gBtnRefuse: SimpleButton;

  constructor() {
    super('skins.friendApplyItem');
    // Accepting needs a free place among the friends; refusing doesn't, so it is sent without that
    // check.
    this.onTap(this.gBtnAccept, () => {
      if (hasRoom(FriendManager.getInstance().friendList, SystemItemType.FRIEND_LIMIT_NUM))
        this.reply(FriendReply.ACCEPT);
    });
    this.onTap(this.gBtnRefuse, () => this.reply(FriendReply.REFUSE));
  }

  protected draw(player: FriendApplyVo): void {
    // Compares the objects themselves, not ids. A request that has been answered is no longer in
    // the manager's list, but its row can still be shown. It then fades and loses its buttons, so
    // another tap at that place does nothing.
    const isOpen = FriendManager.getInstance().applyList.includes(player);
    this.showPlayer(player);
    this.gBtnAccept.visible = this.gBtnRefuse.visible = isOpen;
    this.alpha = isOpen ? 1 : ANSWERED_ALPHA;
  }

  private reply(reply: number): void {
    this.appDispatcher(EventName.REPLY_FRIENDAPPLY_DATA, { playerId: this.data.playerId, reply });
  }
}

export class FriendBlackListItem extends PlayerItem<FriendBlackVo> {
  gBtnRemove: SimpleButton;

  constructor() {
    super('skins.friendBlackListItem');
    this.onTap(this.gBtnRemove, () => this.appDispatcher(EventName.SEND_BLACKLIST_DEL, this.data.playerId));
  }

  protected draw(player: FriendBlackVo): void {
    // As with requests, a player who was unblocked can keep his row, faded and without the button.
    const isBlocked = FriendManager.getInstance().blackList.includes(player);
    this.showPlayer(player);
    this.gBtnRemove.visible = isBlocked;
    this.alpha = isBlocked ? 1 : ANSWERED_ALPHA;
  }
}

/** The row of a private chat, with the beginning of its last line. */
export class FriendChatItem extends PlayerItem<FriendBriefCacheVo> {
  gTxtLine: Label;
  gTxtTime: Label;
  gBtnOpen: SimpleButton;

  constructor() {
    super('skins.friendChatItem');
    this.onTap(this, () =>
      this.appDispatcher(EventName.OPEN_PRIVATECHAT_VIEW, {
        playerId: this.data.playerId,
        playerName: '',
        needAnmation: true,
      }),
    );
  }

  protected draw({ playerId, content, sendTime }: FriendBriefCacheVo): void {
    const friends = FriendManager.getInstance();
    const player = friends.getPlayerDataDic(playerId);
    if (player) this.showPlayer(player);
    // Cuts the raw line before it becomes markup, so neither a tag nor a code such as `&001` is
    // split. Twenty letters become the first 15 and an ellipsis. `&001` with 14 letters after it
    // counts as 15 and is shown whole. The match also ends at a line break.
    const start = BRIEF_START.exec(content)?.[0] ?? '';
    this.gTxtLine.htmlText = playerLineMarkup(start === content ? content : `${start}…`, { size: 24 });
    this.gTxtTime.text = TimeUtil.getTimeStrBySeconds9(sendTime);
    const unread = friends.gBubbleDicByPlayerId.get(playerId);
    // No entry and a count of 0 both remove the bubble, which may be left from another chat shown
    // in this row.
    if (unread) this.gBtnOpen.addBubble(unread);
    else this.gBtnOpen.removeBubble();
  }
}
