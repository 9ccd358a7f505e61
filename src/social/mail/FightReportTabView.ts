/*
 * Shows the reports of one tab and lets the player mark them as read or delete the read ones.
 * `fill` reads the reports afresh from `WarfareManager` and derives the rows, the button states
 * and the hint for an empty list from them, so no copy is kept here. The buttons only dispatch
 * commands; the page changes when the manager's events lead back to `refresh`.
 */
import { EventName } from '#core/bus/EventName';
import { MailPanelTabType as Tab } from '#core/const/MailPanelTabType';
import { NoAlertType } from '#core/const/NoAlertType';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { AlertII } from '#ui/alert/AlertII';
import { PopTabView } from '#ui/base/PopTabView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';
import { WarfareManager } from '#warmap/army/WarfareManager';
import { REPORT_ROW_WIDTH, reportRows } from './reportRows';

const TEXT_EMPTY = 59050;
const TEXT_NONE_READ = 32813;
const TEXT_NONE_UNREAD = 32814;
const TEXT_ASK_DELETE = 62012;

const warfare = () => WarfareManager.getInstance();

/** The page with the reports of one tab, sorted from the newest. */
export class FightReportTabView extends PopTabView {
  gBtnRead: SimpleButton;
  gBtnDelete: SimpleButton;
  private gList?: LumScroller;

  constructor() {
    super('skins.FightReportTabView');
  }

  protected override configUI(): void {
    this.onTap(this.gBtnRead, this.markAllRead);
    this.onTap(this.gBtnDelete, this.deleteRead);
  }

  /** Some rows mark themselves as read while the list is being filled. So it is only filled again in the next frame. */
  protected override registerGlobalEventHandler(): void {
    this.listenPerFrame(EventName.UPDATE_BATTLE_LOG_BUBBLE, this.refresh);
    this.listenPerFrame(EventName.BATTLE_LOG_DELETE_UPDATE, this.refresh);
    this.listenPerFrame(EventName.UPDATE_INVESTIGATE_LOG, this.refresh);
    this.listenPerFrame(warfare(), EventName.MAP_FIGHT_LOG_ADD, this.refresh);
  }

  /**
   * The list is made on the first activation and then reused, because its row class depends on
   * `tabIndex`.
   */
  override active(): void {
    super.active();
    this.gList ??= this.makeList();
    this.fill(true);
  }

  /**
   * The rows are dropped while the page is hidden, and `active` fills them in again. The list is
   * missing if the tab has no row class.
   */
  override deActive(): void {
    super.deActive();
    this.gList?.updateData([], true);
  }

  private makeList(): LumScroller | undefined {
    const rows = reportRows[this.tabIndex];
    if (!rows) return undefined;
    // The margin is half of the width that a row leaves free, which centres the rows in the 640.
    const list = this.addChild(new LumScroller(rows, 640, 0, 0, 12, (640 - REPORT_ROW_WIDTH) / 2, 8));
    list.scrollPolicyH = 'off';
    list.anchors = { top: 148, bottom: 161 };
    return list;
  }

  /**
   * Gives both kinds of reports the same shape with a string id, so that the other methods needn't
   * tell them apart.
   */
  private get reports() {
    const tab = this.tabIndex;
    if (tab === Tab.INVESTIGATE) return Array.from(warfare().getInvestigatelogData(), (vo) => ({ vo, id: `${vo.id}` }));
    return Array.from(warfare().getFightLogs(tab), (vo) => ({ vo, id: vo.fightId }));
  }

  /**
   * A bubble state of 1 counts as unread and any other value as read, so the two calls split the
   * reports without overlap.
   */
  private idsOf(state: 'read' | 'unread'): string[] {
    const isUnread = (id: string) => warfare().getFightLogBubbleStateByFightId(this.tabIndex, id) === 1;
    return this.reports.map(({ id }) => id).filter((id) => isUnread(id) === (state === 'unread'));
  }

  private refresh(): void {
    this.fill(false);
  }

  private fill(fromStart: boolean): void {
    const rows = this.reports.map(({ vo }) => ({ vo, index: this.tabIndex }));
    this.gList?.updateData(rows, fromStart);
    // The buttons can still be tapped, and then say why nothing happens.
    this.gBtnRead.enabled = this.idsOf('unread').length > 0;
    this.gBtnDelete.enabled = this.idsOf('read').length > 0;
    BeautyTipsManager.showIfNone(this, rows.length, TEXT_EMPTY);
  }

  private markAllRead(): void {
    const marks = this.idsOf('unread').map((id) => [this.tabIndex, id] as const);
    if (marks.length) this.appDispatcher(EventName.SEND_BATTLE_LOG_BUBBLE, marks);
    else Message.say(TEXT_NONE_UNREAD);
  }

  private deleteRead(): void {
    // Tab and ids are fixed before the question is asked. Reports that are read while it is open
    // are therefore not deleted with the others.
    const [tab, ids] = [this.tabIndex, this.idsOf('read')];
    const send = () => {
      // `reports` turned these ids into strings, and this command takes them as numbers again.
      if (tab === Tab.INVESTIGATE) this.appDispatcher(EventName.SEND_INVESTIGATE_LOG_DELETE_CMD, ids.map(Number));
      else this.appDispatcher(EventName.SEND_BATTLE_LOG_DELETE_CMD, [tab, ids]);
    };
    if (ids.length) AlertII.ask(LanguageUtil.getLanguage(TEXT_ASK_DELETE), send, this, NoAlertType.MAIL_DELETE_READ);
    else Message.say(TEXT_NONE_READ);
  }
}
