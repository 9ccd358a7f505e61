/*
 * Lists the letters, unfolds one on a tap, and takes gifts or deletes letters. `opened` is the
 * central state: `fill` gives the single content view to that letter's row and sets the labels and
 * states of the buttons by it. A tap leads through `unroll` or `rollUp` to `roll`, which animates
 * the content while `gIsStart` blocks further taps. Taking and deleting go to the server, and the
 * events of `MailManager` then refresh the page.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { param } from '#core/config/param';
import { NoAlertType } from '#core/const/NoAlertType';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import { AlertII } from '#ui/alert/AlertII';
import { PopTabView } from '#ui/base/PopTabView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { MoveMotionUtil } from '#ui/motion/MoveMotionUtil';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';
import { GlobalTips } from '#ui/tips/GlobalTips';
import { MailItemContentView } from './MailItemContentView';
import { MAIL_BODY_HEIGHT, MAIL_ROW_HEIGHT, MailItemView, type MailRow } from './MailItemView';
import { MailManager } from './MailManager';
import type { MailVo } from './MailVo';
import { M_MAIL_EXTRACT } from './messages';

const { getLanguage } = LanguageUtil;
const TEXT_NO_LETTERS = 1000203;
const TEXT_FILL = 1000852;
const TEXT_NOTHING_TO_TAKE = 1000201;
const TEXT_NOTHING_TO_DELETE = 62006;
const TEXT_BAG_FULL = 62007;
const TEXT_TAKE_ALL = 1000200;
const TEXT_TAKE = 1000202;
const TEXT_DELETE_READ = 62008;
const TEXT_DELETE = 60007;
const TEXT_ASK_DELETE_READ = 62010;
const TEXT_ASK_DELETE = 62009;
const PARAM_CAPACITY = 907;
/**
 * Scrolling and unfolding share this duration, so they end together.
 */
const ROLL_TIME = 300;

const mailbox = () => MailManager.getInstance();
const idsOf = (mails: readonly MailVo[]) => mails.map(({ mailId }) => mailId);

/**
 * The page with the letters. Only one letter is open at a time. The buttons apply to this letter, or to all if none is
 * open.
 */
export class MailTabView extends PopTabView {
  gTxtFill: Label;
  gBtnDelete: SimpleButton;
  gBtnRead: SimpleButton;
  private gList: LumScroller;
  private gMailContentView: MailItemContentView;
  private opened: MailVo | null;
  /** True while a letter opens or closes. */
  private gIsStart: boolean;

  constructor() {
    super('skins.MailTabView');
  }

  protected override configUI(): void {
    this.opened = null;
    this.gMailContentView = new MailItemContentView();
    this.gList = this.addChild(new LumScroller(MailItemView, 637, 0, 0, 0, 18));
    this.gList.scrollPolicyH = 'off';
    this.gList.anchors = { top: 140, bottom: 195 };
    this.gList.addEventListener(LumScroller.ITEM_SELECTED, this.onRowTap, this);
    this.onTap(this.gBtnRead, this.take);
    this.onTap(this.gBtnDelete, this.askToDelete);
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(mailbox(), EventName.ADD_NEW_MAIL, () => this.fill(this.opened !== null));
    this.listen(mailbox(), EventName.UPDATE_MAIL_ATTACHMENT, this.showTaken);
    this.listen(mailbox(), EventName.MAIL_DELETE_UPDATE, () => {
      // If the open letter is gone, its state has to be reset before the list is filled. Otherwise
      // the buttons would still apply to a deleted letter.
      if (this.opened && !mailbox().gMailList.has(this.opened.mailId)) this.forgetOpened();
      this.fill(true);
    });
  }

  override active(): void {
    super.active();
    this.fill(true);
    this.gList.slideIn();
  }

  /**
   * `forgetOpened` also stops a running animation, so its callback can't fill the list of a hidden
   * page.
   */
  override deActive(): void {
    super.deActive();
    this.forgetOpened();
    this.gList.updateData([], true);
  }

  private get rows(): readonly MailRow[] {
    return this.gList.dataProvider as MailRow[];
  }

  private get concerned(): MailVo[] {
    return this.opened ? [this.opened] : mailbox().getMailList();
  }

  private fill(fromStart = false): void {
    const { opened, gMailContentView } = this;
    // Comparing the objects works because `MailManager` updates a known letter in place and keeps
    // its `MailVo`.
    const rows = mailbox()
      .getMailList()
      .map((mail) => ({ mail, body: mail === opened ? gMailContentView : null }));
    const capacity = param(PARAM_CAPACITY);
    // The count turns red as soon as the capacity is reached: with a capacity of 100, 99 is green
    // and 100 is red.
    const fill = HtmlUtil.color(
      `${rows.length}/${capacity}`,
      rows.length >= capacity ? ColorUtil.RED_STR : ColorUtil.GREEN_STR,
    );
    this.gList.updateData(rows, fromStart);
    this.gTxtFill.htmlText = getLanguage(TEXT_FILL, fill);
    this.gBtnRead.label = getLanguage(opened ? TEXT_TAKE : TEXT_TAKE_ALL);
    this.gBtnDelete.label = getLanguage(opened ? TEXT_DELETE : TEXT_DELETE_READ);
    // The buttons can still be tapped, and then say why nothing happens.
    this.gBtnRead.enabled = this.concerned.some(({ isPending }) => isPending);
    this.gBtnDelete.enabled = this.concerned.some(({ isUnread }) => !isUnread);
    BeautyTipsManager.showIfNone(this, rows.length, TEXT_NO_LETTERS);
  }

  /**
   * A tap on the open letter closes it. A tap on another one closes the open letter first and then
   * opens the other, since both need the same content view.
   */
  private onRowTap(): void {
    if (this.gIsStart) return;
    const { mail } = this.rows[this.gList.itemIndex];
    if (this.opened) this.rollUp(mail === this.opened ? null : mail);
    else this.unroll(mail);
  }

  private unroll(mail: MailVo): void {
    const index = this.rows.findIndex((row) => row.mail === mail);
    // The letter may have been deleted while the previous one was closing.
    if (index < 0) return;
    this.opened = mail;
    // This comes before `fill`, so that the row is drawn as read, and `opened` is set even
    // earlier, so that the row receives the content view.
    mailbox().markRead([mail]);
    this.gMailContentView.updateContentData(mail);
    this.fill();
    const { gList } = this;
    // Brings the row to the top, but not past the end that the list will have once the letter is
    // unfolded. With 10 rows and a list height of 800, row 8 would be at 1224, but the end is 1530
    // + 461 - 800 = 1191, so 1191 is used. For a short list the result is negative and becomes 0
    // below.
    const top = Math.min(index * MAIL_ROW_HEIGHT, this.rows.length * MAIL_ROW_HEIGHT + MAIL_BODY_HEIGHT - gList.height);
    gList.stopAnimation();
    tween(gList).to({ scrollV: Math.max(0, top) }, ROLL_TIME, ease.quad.out);
    this.roll(1, () => (this.gIsStart = false));
  }

  private rollUp(next: MailVo | null): void {
    this.roll(0, () => {
      // If the row is above the visible area, closing the letter shortens the list there. Then the list has to scroll
      // up by the letter's height.
      const { scrollV } = this.gList;
      // A row without an item is outside the visible area, and its position tells whether it is
      // above or below. If row 2 is open, its top is 306; at a scroll position of 1000 it is
      // above, and the list goes to 1000 - 461 = 539. This has to be worked out before `fill`,
      // which removes the content view from the rows.
      const isAbove = !this.gList.getItemByIndex(this.rows.findIndex(({ body }) => body)) && this.openedTop < scrollV;
      this.forgetOpened();
      this.fill(true);
      this.gList.scrollV = scrollV - (isAbove ? MAIL_BODY_HEIGHT : 0);
      // The next letter is opened after the list has been filled and scrolled, since `unroll`
      // looks up its index in the new rows.
      if (next) this.unroll(next);
    });
  }

  /**
   * The rows above the open one are closed, so they all have the plain row height: index 3 starts
   * at 459.
   */
  private get openedTop(): number {
    return this.rows.findIndex(({ body }) => body) * MAIL_ROW_HEIGHT;
  }

  private roll(unrolled: number, done: () => void): void {
    const body = this.gMailContentView;
    // The row is looked up at each step, because scrolling can move the content view to another
    // row or leave it without one.
    const onStep = () => body.parent instanceof MailItemView && body.parent.fitBody();
    this.gIsStart = true;
    tween(body, { onStep }).to({ unrolled }, ROLL_TIME, ease.quad.out).call(done);
  }

  /**
   * Closes the letter at once, without an animation. The tweens are stopped first, or they would
   * go on changing the scroll position and `unrolled` and could still run their callback.
   */
  private forgetOpened(): void {
    for (const moving of [this.gList, this.gMailContentView]) stopTweens(moving);
    this.gMailContentView.removeFromParent();
    this.gMailContentView.unrolled = 0;
    this.opened = null;
    this.gIsStart = false;
  }

  private take(): void {
    const pending = this.concerned.filter(({ isPending }) => isPending);
    const withGifts = pending.filter(({ holdsGifts }) => holdsGifts);
    const gifts = withGifts.flatMap(({ attachmentList }) => attachmentList);
    // Unread letters without gifts need no request for gifts, so marking them as read settles
    // them. Those with gifts stay pending until the server has answered.
    mailbox().markRead(pending.filter(({ holdsGifts }) => !holdsGifts));
    // `markRead` causes no event that this page listens to, so the rows and buttons are refreshed
    // here.
    this.fill();
    if (!pending.length) Message.say(TEXT_NOTHING_TO_TAKE);
    if (!gifts.length) return;
    // The gifts of all these letters are checked together, because a single request covers them.
    // It ends with the update of the letters, which shows the gifts, or with a failed `getState`,
    // for which `MailController` shows the message.
    if (!mailbox().hasRoomFor(gifts)) Message.say(TEXT_BAG_FULL);
    else
      attempt(EventName.MAIL_SEND_GET_ATTACHMENT, idsOf(withGifts))
        .until(mailbox(), EventName.UPDATE_MAIL_ATTACHMENT)
        .unless(M_MAIL_EXTRACT, ({ getState }) => getState.value !== 0)
        .done(({ data }) => this.showGifts(data));
  }

  private showGifts(taken: readonly MailVo[]): void {
    for (const { templateId, count } of taken.flatMap(({ attachmentList }) => attachmentList)) {
      GlobalTips.getInstance().showGetProp(templateId, count);
    }
    // Only the open letter has gift cells on the page that can fly to the bag.
    if (this.opened && taken.includes(this.opened)) MoveMotionUtil.moveToBag(this.gMailContentView.props);
  }

  /**
   * The content is filled again too, so that the gifts of the open letter appear as taken.
   */
  private showTaken(): void {
    if (this.opened) this.gMailContentView.updateContentData(this.opened);
    this.fill();
  }

  private askToDelete(): void {
    // The ids are collected before the question, so letters that are read or arrive while it is
    // open are not deleted.
    const ids = idsOf(this.concerned.filter(({ isUnread }) => !isUnread));
    const send = () => this.appDispatcher(EventName.MAIL_SEND_DELETE_CMD, ids);
    if (!ids.length) Message.say(TEXT_NOTHING_TO_DELETE);
    else if (this.opened) AlertII.ask(getLanguage(TEXT_ASK_DELETE), send, this, NoAlertType.MAIL_DELETE);
    else AlertII.ask(getLanguage(TEXT_ASK_DELETE_READ), send, this, NoAlertType.MAIL_DELETE_READ);
  }
}
