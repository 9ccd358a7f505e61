/*
 * Shows the card of another player, whose data must first come from the server. showPanel opens
 * the window with a waiting text and sends the request; the answer goes through show, which fills
 * or hides the parts, to refreshView, which also works out the window's height. gPlayerId names
 * the player who is wanted, and gPlayer holds the answer once it is there. Answers about somebody
 * else are therefore dropped, and the buttons do nothing before the data has arrived.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { attemptFreely } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { FriendManager } from '#social/friend/FriendManager';
import { askToBlackList, mayChatInPrivate } from '#social/friend/friendRules';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { TitleView } from '../looks/TitleView';
import { RoleManager } from '../role/RoleManager';
import { OtherPlayerHeroItem } from './OtherPlayerHeroItem';
import type { OtherPlayerInfoVo } from './OtherPlayerInfoVo';
import { RoleMesController } from './RoleMesController';

const TEXT_BLACK_LIST = 32414;
const TEXT_COPIED = 61008;
const TEXT_ADD_FRIEND = 66031;
const TEXT_UNLIST = 1000249;
const TEXT_DELETE_FRIEND = 1000250;
const TEXT_NO_TITLE = 7606002;
const WIDTH = 588;
const PER_ROW = 3;
const ROW_HEIGHT = 251;
const BUTTONS_HEIGHT = 84;
const FOOT = 24;
const VIP_HIDDEN = 100;

/** The window with another player's card. */
export class OtherPlayerInfoPanel extends PopPanel {
  gFacts: Group;
  gImgHead: Image;
  gImgFrame: Image;
  gImgCamp: Image;
  gImgVip: Image;
  gImgRank: Image;
  gTitlePlace: Group;
  gTxtName: Label;
  gTxtLevel: Label;
  gTxtFight: Label;
  gTxtNoTitle: Label;
  gTxtWait: Label;
  gHeroPlace: Group;
  gBottom: Group;
  gBtnCopy: SimpleButton;
  gBtnFriend: SimpleButton;
  gBtnBlack: SimpleButton;
  gBtnChat: SimpleButton;
  private gTitle: TitleView;
  private gHeroes: LumScroller;
  private gPlayerId: string;
  /** Null until the server has answered. */
  private gPlayer: OtherPlayerInfoVo | null;

  constructor() {
    super('skins.otherPlayerInfoPanel', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(106);
  }

  protected override configUI(): void {
    this.gTitle = this.gTitlePlace.addChild(new TitleView());
    this.gHeroes = this.gHeroPlace.addChild(new LumScroller(OtherPlayerHeroItem, 540, ROW_HEIGHT, 12, 9));
    this.gHeroes.setOrientation('rows', PER_ROW);
    // Wraps a button's action so that gPlayer is read at the time of the tap, not when the button
    // is set up. Without a player the tap is ignored. The methods are passed unbound, so call
    // supplies the panel as `this`.
    const withPlayer = (act: (player: OtherPlayerInfoVo) => void) => () => this.gPlayer && act.call(this, this.gPlayer);
    this.onTap(this.gBtnCopy, withPlayer(this.copyName));
    this.onTap(this.gBtnFriend, withPlayer(this.toggleFriend));
    this.onTap(this.gBtnBlack, withPlayer(this.toggleBlack));
    this.onTap(this.gBtnChat, withPlayer(this.chat));
  }

  showPanel(playerId: string | number): void {
    // Answers carry the id as a string and are compared with ===, so a number such as 123 has to
    // become '123' first.
    const id = `${playerId}`;
    this.gPlayerId = id;
    // Clears the card before it opens, so that the previous player is not seen while the answer is
    // on its way.
    this.show(null);
    this.open();
    attemptFreely(EventName.REQUEST_OTHER_PLAYER_DATA, id)
      .until(EventName.UPDATE_OTHER_PLAYER_INFO, ({ data }) => data.playerId === id)
      // The server's refusal is shown as a message, so an empty card would only confuse the player.
      .failed(() => {
        // By now the window may be closed, already filled, or waiting for a different player. It
        // is closed only if it is still open, empty and meant for this id.
        if (this.isPop && !this.gPlayer && this.gPlayerId === id) this.close();
      });
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.UPDATE_OTHER_PLAYER_INFO, ({ data }) => {
      if (data.playerId === this.gPlayerId) this.show(data);
    });
    this.listen(EventName.UPDATE_BLACKLIST_VIEW, this.labelButtons);
    this.listen(EventName.UPDATE_FRIEND_CONTACT_VIEW, this.labelButtons);
  }

  override deActive(): void {
    super.deActive();
    this.gPlayer = null;
  }

  private show(player: OtherPlayerInfoVo | null): void {
    this.gPlayer = player;
    this.gFacts.visible = !!player;
    this.gTxtWait.visible = !player;
    this.gHeroes.dataProvider = player?.heroList ?? [];
    // The title must be set before refreshView runs, because that asks gTitle.isEmpty to decide
    // about the text for a missing title.
    this.gTitle.titleId = player?.titleId ?? 0;
    // The buttons appear only for somebody else on the same server. This too must come before
    // refreshView, which reserves their height only if they are visible.
    this.gBottom.visible =
      !!player &&
      player.playerId !== RoleManager.selfPlayerVo.userId &&
      RoleManager.getInstance().checkIsSameServerByPlayerId(player.playerId);
    if (player) this.refreshView(player);
  }

  private refreshView(player: OtherPlayerInfoVo): void {
    const merge = GameManager.getInstance().isMergeServer ? 'merge_' : '';
    this.gTxtName.text = player.playerName;
    this.gTxtLevel.text = `${player.level}`;
    this.gTxtFight.text = `${player.fight}`;
    this.gTxtNoTitle.text = this.gTitle.isEmpty ? LanguageUtil.getLanguage(TEXT_NO_TITLE) : '';
    this.gImgRank.source = UrlManager.getMilitaryByLv(player.militaryLv);
    this.gImgHead.source = UrlManager.getRoleRectHeadUrl(player.headId);
    // Frame ids below 1 are shown as frame 1, so a player with headFrameId 0 still gets a frame.
    this.gImgFrame.source = UrlManager.getHeadFrameUrl(Math.max(1, player.headFrameId));
    this.gImgVip.load(
      'mainUI_json',
      player.vipLv >= VIP_HIDDEN ? 'mainUI_vip_v_png' : `mainUI_vip_${player.vipLv}_png`,
    );
    this.gImgCamp.visible = player.campId !== 0;
    if (player.campId) this.gImgCamp.load('roleMessage_json', `roleMessage_${merge}${player.campId}_png`);
    this.labelButtons();

    // Up to three heroes, or none, take one row of 251. From four on the list is two rows or 502
    // high, however many heroes follow.
    this.gHeroes.height = ROW_HEIGHT * (player.heroList.length > PER_ROW ? 2 : 1);
    this.gBottom.y = this.gHeroPlace.y + this.gHeroes.height;
    // The window ends below the buttons, or below the heroes if there are none. With gHeroPlace at
    // y = 300 and one row, gBottom lies at 551, which gives 551 + 84 + 24 = 659 with buttons and
    // 575 without.
    this.setSize(WIDTH, this.gBottom.y + (this.gBottom.visible ? BUTTONS_HEIGHT : 0) + FOOT);
  }

  private labelButtons(): void {
    const friends = FriendManager.getInstance();
    // Uses the wanted id and not gPlayer, as the lists can also change while gPlayer is still
    // null.
    const id = this.gPlayerId;
    this.gBtnBlack.label = LanguageUtil.getLanguage(friends.isInBlackList(id) ? TEXT_UNLIST : TEXT_BLACK_LIST);
    this.gBtnFriend.label = LanguageUtil.getLanguage(friends.isFriend(id) ? TEXT_DELETE_FRIEND : TEXT_ADD_FRIEND);
  }

  private copyName({ playerName }: OtherPlayerInfoVo): void {
    // The name is kept in RoleMesController, where the paste bubble of the text inputs picks it
    // up.
    RoleMesController.getInstance().otherName = playerName;
    this.appDispatcher(EventName.COPY_OTHER_PLAYER_NAME);
    Message.say(TEXT_COPIED);
  }

  private toggleFriend({ playerId, playerName }: OtherPlayerInfoVo): void {
    // The two events take different data: a friend is deleted by id but added by name.
    if (FriendManager.getInstance().isFriend(playerId)) this.appDispatcher(EventName.SEND_FRIEND_DEL, playerId);
    else this.appDispatcher(EventName.SEND_FRIEND_ADD, playerName);
  }

  private toggleBlack({ playerId }: OtherPlayerInfoVo): void {
    // Taking a player off the list is sent at once, while putting one on it goes through
    // askToBlackList.
    if (FriendManager.getInstance().isInBlackList(playerId)) this.appDispatcher(EventName.SEND_BLACKLIST_DEL, playerId);
    else askToBlackList(playerId);
  }

  private chat({ playerId, playerName }: OtherPlayerInfoVo): void {
    // If private chat is not allowed the card stays open; otherwise it closes before the chat view
    // is asked for.
    if (!mayChatInPrivate()) return;
    this.close();
    this.appDispatcher(EventName.OPEN_PRIVATECHAT_VIEW, { playerId, playerName, needAnmation: false });
  }
}
