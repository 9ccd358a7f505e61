/*
 * Shows the dialogs for asking a player by name to become a friend, for the black list and for the
 * open requests. The two lists share a base that restarts the list and draws it at each opening.
 * They read their players from `FriendManager` and draw again when an update event arrives.
 * Nothing is changed here directly: wishes go out as events, from the name field or from the rows'
 * own buttons.
 */
import { EventName } from '#core/bus/EventName';
import { param } from '#core/config/param';
import { SystemItemType } from '#core/config/SystemItemType';
import { ChannelType } from '#core/const/ChannelType';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import type { CellSource } from '#engine/list/List';
import type { TextInput } from '#engine/text/TextInput';
import { RoleManager } from '#player/role/RoleManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { KeptRows } from '#ui/list/KeptRows';
import { Message } from '#ui/message/Message';
import { addInput } from '#ui/text/addInput';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { FriendList } from './FriendList';
import { FriendManager } from './FriendManager';
import type { FriendBaseVo } from './FriendVo';
import { FriendApplyItem, FriendBlackListItem } from './friendItems';

const TEXT_BLACK_COUNT = 60004;
const TEXT_ENTER_NAME = 60009;
const TEXT_ONLY_SIGNS = 1000057;
const TEXT_OWN_NAME = 1000235;
const TEXT_NOBODY_LISTED = 1000762;
const TEXT_NO_REQUESTS = 7606106;
const TEXT_REQUEST_COUNT = 7606107;
const NAME_LENGTH = 10;

export class FriendAddPanel extends PopPanel {
  gField: Group;
  gBtnOk: SimpleButton;
  private gInput: TextInput;

  constructor() {
    super('skins.friendAddView', Frame.DIALOG);
    this.setSubImgTitle(31);
  }

  protected override configUI(): void {
    const prompt = LanguageUtil.getLanguage(TEXT_ENTER_NAME);
    this.gInput = addInput(this.gField, { maxChars: NAME_LENGTH, prompt, textAlign: 'center' });
    this.onTap(this.gBtnOk, this.ask);
  }

  /**
   * Sends the name without the signs that `isLegal` rejects. If it rejects `*`, for example, `a*b`
   * is sent as `ab`, and `**` leaves nothing and brings a message instead. The text is split by
   * code points, so a character made of two code units isn't torn apart. The dialog stays open
   * after sending.
   */
  private ask(): void {
    const { text, prompt } = this.gInput;
    const name = [...text].filter(ChannelType.isLegal).join('');
    // The field's text can be the prompt itself, which counts as no input.
    if (!text || text === prompt) Message.show(prompt);
    else if (text === RoleManager.selfPlayerVo.name) Message.say(TEXT_OWN_NAME);
    else if (!name) Message.say(TEXT_ONLY_SIGNS);
    else this.appDispatcher(EventName.SEND_FRIEND_ADD, name);
  }
}

abstract class ListDialog extends PopPanel {
  gListPlace: Group;
  gTxtCount: Label;
  protected gList: FriendList;
  /**
   * Lets a player who has left the list keep his row while the dialog is open, so the rows below
   * don't move under the finger. Rows are matched by the player's id.
   */
  protected readonly rows = new KeptRows<FriendBaseVo>(({ playerId }) => playerId);

  constructor(titleId: number, cell: CellSource, emptyTextId: number) {
    super('skins.friendListView', Frame.DIALOG);
    this.setSubImgTitle(titleId);
    this.gList = new FriendList(this.gListPlace, cell, emptyTextId);
    this.fitTo(this.gList);
  }

  override active(): void {
    super.active();
    this.gList.restart();
    this.refresh();
  }

  override deActive(): void {
    super.deActive();
    // Forgets the rows that were already dealt with, so that the next opening starts with the
    // current list alone.
    this.rows.clear();
  }

  protected abstract refresh(): void;
}

export class FriendBlackListPanel extends ListDialog {
  constructor() {
    super(32, FriendBlackListItem, TEXT_NOBODY_LISTED);
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.UPDATE_BLACKLIST_VIEW, this.refresh);
  }

  protected refresh(): void {
    const { blackList } = FriendManager.getInstance();
    // With 3 blocked players and a limit of 50, this reads `3/50`. The length comes from the
    // manager's list, so rows that are merely kept aren't counted.
    const count = `${blackList.length}/${param(SystemItemType.BLACK_LIMIT_NUM)}`;
    this.gTxtCount.htmlText = LanguageUtil.getLanguage(TEXT_BLACK_COUNT, count);
    this.gList.showRows(this.rows.update(blackList));
  }
}

export class FriendApplyPanel extends ListDialog {
  constructor() {
    super(7606003, FriendApplyItem, TEXT_NO_REQUESTS);
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_FRIENDAPPLY_VIEW, this.refresh);
    this.listen(EventName.CLOSE_FRIENDAPPLY_VIEW, this.close);
    FriendManager.getInstance().friendApplyVisible = true;
  }

  /** The friends' window shows its list again at this event. So it is sent however this window was closed. */
  override deActive(): void {
    super.deActive();
    // Lowered before the event goes out, so that a listener who reads it finds the window closed.
    FriendManager.getInstance().friendApplyVisible = false;
    this.appDispatcher(EventName.CLOSE_FRIENDAPPLY_VIEW);
  }

  protected refresh(): void {
    const { applyList } = FriendManager.getInstance();
    this.gTxtCount.htmlText = LanguageUtil.getLanguage(TEXT_REQUEST_COUNT, applyList.length);
    // Without requests the count is hidden, and the list's own text for the empty case stands
    // alone.
    this.gTxtCount.visible = applyList.length > 0;
    this.gList.showRows(this.rows.update(applyList));
  }
}
