/*
 * Shows a yes-or-no question about one office and, on OK, sends that office on as `FIRE_OFFICAL`.
 * `open` has to come first: it stores the office that the OK button later reads. Cancel closes the
 * dialog without sending an event.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { escapeMarkup } from '#engine/text/markup';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { OfficalInfoVo } from '../nation/OfficalInfoVo';
import { OFFICE_COLOUR } from './OfficalOrderPanel';
import { insigniaOf } from './officePictures';

const TITLE = 78;
const TEXT_SURE = 1000393;

/** Asks the king whether he wants to dismiss an officer. */
export class OfficalFirePanel extends PopPanel {
  gImgTitleOfOffice: Image;
  gTxtTip: Label;
  gBtnOk: SimpleButton;
  gBtnCancel: SimpleButton;
  /**
   * The office named in the question. `open` replaces it each time, so OK acts on the one shown
   * last.
   */
  private office: OfficalInfoVo;

  constructor() {
    super('skin.officalFirePanel', Frame.DIALOG);
    this.setSize(588, 418);
    this.setSubImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.onTap(this.gBtnCancel, this.close);
    this.onTap(this.gBtnOk, () => this.closeIfSent(() => this.appDispatcher(EventName.FIRE_OFFICAL, this.office)));
  }

  override open(office: OfficalInfoVo): void {
    const { offId, offName, playerName } = office;
    this.office = office;
    this.gImgTitleOfOffice.source = insigniaOf(offId);
    // `htmlText` is read as markup, so the player's name is escaped; otherwise characters in it
    // could change how the question is displayed.
    this.gTxtTip.htmlText = LanguageUtil.getLanguage(
      TEXT_SURE,
      HtmlUtil.color(offName, OFFICE_COLOUR),
      escapeMarkup(playerName),
    );
    super.open();
  }
}
