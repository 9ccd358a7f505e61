/*
 * Draws one letter's row and makes room below it for the content view if the letter is open. The
 * list assigns `data`, which moves the shared content view in or out and updates the texts and
 * icons. During the animation `MailTabView` calls `fitBody`, so that the row's height follows the
 * unfolded share.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { TimeUtil } from '#core/date/TimeUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { escapeMarkup } from '#engine/text/markup';
import type { EngineImage } from '#engine/ui/EngineImage';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import type { MailItemContentView } from './MailItemContentView';
import type { MailVo } from './MailVo';

const TEXT_READ = 62005;

export const MAIL_ROW_HEIGHT = 153;
/** By how much a row gets higher when its letter is open. */
export const MAIL_BODY_HEIGHT = 461;

export interface MailRow {
  readonly mail: MailVo;
  /** Null unless this letter is open. */
  readonly body: MailItemContentView | null;
}

export class MailItemView extends BaseItemRenderer<MailRow> {
  gImgLetter: EngineImage;
  gTxtTitle: Label;
  gTxtTime: Label;
  gImgGift: EngineImage;
  gImgDot: EngineImage;

  constructor() {
    super('skins.mailItemView');
  }

  override get data(): MailRow {
    return this.gItemData;
  }

  override set data(row: MailRow) {
    const before = this.gItemData?.body;
    const { mail, body } = row;
    this.gItemData = row;
    // The content view is shared, so another row may already have adopted it. Without the check of
    // the parent, this row would take it away from there.
    if (before !== body && before?.parent === this) before.removeFromParent();
    if (body && body.parent !== this) this.addChild(body).y = MAIL_ROW_HEIGHT;
    this.fitBody();
    const mark = mail.isUnread ? '' : HtmlUtil.sizeColor(LanguageUtil.getLanguage(TEXT_READ), ColorUtil.GREEN_STR, 22);
    // The title is escaped because it goes into markup. The mark is added afterwards, since its
    // own tags have to work.
    this.gTxtTitle.htmlText = escapeMarkup(mail.mailTitle) + mark;
    this.gTxtTime.text = TimeUtil.getTimeStr(mail.sendTime, '/');
    this.gImgLetter.source = mail.isUnread ? 'mail_json.mail_close_png' : 'mail_json.mail_open_png';
    this.gImgGift.visible = mail.attachmentList.length > 0;
    this.gImgGift.source = mail.holdsGifts ? 'mail_json.mail_giftIcon_1_png' : 'mail_json.mail_giftIcon_2_png';
    this.gImgDot.visible = mail.isPending;
  }

  /**
   * A closed row is 153 high. With half of the letter visible it is 153 + round(230.5) = 384, and
   * with the whole letter 614.
   */
  fitBody(): void {
    this.height = MAIL_ROW_HEIGHT + Math.round(MAIL_BODY_HEIGHT * (this.data.body?.unrolled ?? 0));
  }
}
