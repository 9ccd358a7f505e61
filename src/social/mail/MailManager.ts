import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { LumEvent } from '#core/bus/LumEvent';
import { PropType } from '#core/const/PropType';
import { SystemIconID } from '#core/const/SystemIconID';
import { Manager } from '#core/state/Manager';
import { ArrayUtls } from '#core/util/ArrayUtls';
import { BagManager } from '#items/bag/BagManager';
import { PropManager } from '#items/prop/PropManager';
import { type MailAttachmentVo, MailVo } from './MailVo';
import { type MailListDataMsgVo, MailState } from './messages';

const IN_EQUIPMENT_BAG = [PropType.EQUIP, PropType.DEBRIS, PropType.JEWEL];

/** The player's letters, and the red dot that they share with the reports of the world map. */
export class MailManager extends Manager {
  /**
   * Whether there are unread reports. The manager of the reports sets this function, since an import of it would make a
   * circle.
   */
  static hasUnreadLogs = (): boolean => false;

  readonly gMailList = new Map<number, MailVo>();
  /** True if the HUD's button has a red dot. */
  tipsFlag = false;

  updateMailList(records: readonly MailListDataMsgVo[]): void {
    for (const record of records) this.keep(record);
  }

  addNewMailDictData(record: MailListDataMsgVo): void {
    this.announce(EventName.ADD_NEW_MAIL, this.keep(record));
  }

  deleteMailDataById(ids: readonly number[]): void {
    for (const id of ids) this.gMailList.delete(id);
    this.announce(EventName.MAIL_DELETE_UPDATE, ids);
  }

  updateMailGetState(ids: readonly number[]): void {
    const mails = ids.flatMap((id) => this.gMailList.get(id) ?? []);
    for (const mail of mails) mail.state = MailState.TAKEN;
    this.announce(EventName.UPDATE_MAIL_ATTACHMENT, mails);
  }

  /** Informs the server, which sends no answer. */
  markRead(mails: readonly MailVo[]): void {
    const unread = mails.filter(({ isUnread }) => isUnread);
    if (!unread.length) return;
    for (const mail of unread) mail.state = MailState.READ;
    const ids = unread.map(({ mailId }) => mailId);
    GameDispatcher.send(EventName.MAIL_SEND_READ_CMD, ids);
    this.updateMailTipsIcon();
  }

  /** Sorted from the newest. */
  getMailList(): MailVo[] {
    return [...this.gMailList.values()].sort((a, b) => b.sendTime - a.sendTime || b.mailId - a.mailId);
  }

  getMailTipsIcon(): number {
    return [...this.gMailList.values()].filter(({ isPending }) => isPending).length;
  }

  checkMailTabTipsIcon(): boolean {
    return this.getMailTipsIcon() > 0;
  }

  updateMailTipsIcon(): void {
    const id = SystemIconID.MAIL_ICON;
    this.tipsFlag = this.checkMailTabTipsIcon() || MailManager.hasUnreadLogs();
    if (this.tipsFlag) GameDispatcher.send(EventName.ADD_RIGHT_BOTTOM_ICON_BUBBLE, { id });
    else GameDispatcher.send(EventName.REMOVE_RIGHT_BOTTOM_ICON_BUBBLE, id);
    GameDispatcher.send(EventName.UPDATE_MAIL_TIPS_ICON);
  }

  /** If the bag for equipment has too little room, the server gives none of the gifts, not even money. */
  hasRoomFor(gifts: readonly MailAttachmentVo[]): boolean {
    const bag = BagManager.getInstance();
    const room = bag.equipBagMaxCount - ArrayUtls.sum(IN_EQUIPMENT_BAG, (type) => bag.getPropListByType(type).length);
    const pieces = gifts.filter(
      ({ templateId }) => PropManager.getInstance().getPropConfigData(templateId)?.type === PropType.EQUIP,
    );
    return room > 0 && room >= ArrayUtls.sum(pieces, ({ count }) => count);
  }

  private keep(record: MailListDataMsgVo): MailVo {
    const mail = (this.gMailList.get(record.mailId) ?? new MailVo()).setData(record);
    this.gMailList.set(mail.mailId, mail);
    return mail;
  }

  private announce(type: string, data: unknown): void {
    this.dispatchEvent(new LumEvent(type, data));
    this.updateMailTipsIcon();
  }
}
