/*
 * Shows one trailer as a card and sends a claim event with its id when the button is tapped. The
 * card keeps no state of the award: setData asks the manager, so it has to be called again after a
 * claim or a change of level.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { amountsOf } from '#items/prop/amounts';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import type { ModuleTrailerConfigVo } from './ModuleTrailerConfigVo';
import { ModuleTrailerManager } from './ModuleTrailerManager';

const TEXT_DUE_AT = 7603401;

/** The card of a function that isn't open yet. */
export class ModuleTrailerItem extends BaseContainer {
  gImgBg: Image;
  gTxtName: Label;
  gTxtDescribe: Label;
  gTxtTips: Label;
  gRewards: PropRow;
  gTxtDue: Label;
  gBtnGet: SimpleButton;
  gImgTaken: Image;
  private gTrailer: ModuleTrailerConfigVo;

  constructor() {
    super('skins.moduleTrailerItem');
  }

  protected override configUI(): void {
    // The id is read at the tap, so setData can give the card another trailer without a new
    // handler.
    this.onTap(this.gBtnGet, () => this.appDispatcher(EventName.SEND_MODULE_TRAILER_GET_AWARD, this.gTrailer.id));
  }

  setData(trailer: ModuleTrailerConfigVo): void {
    const trailers = ModuleTrailerManager.getInstance();
    const { id } = trailer;
    this.gTrailer = trailer;
    this.gImgBg.loadByURL(trailer.bg);
    this.gTxtName.text = trailer.name;
    this.gTxtDescribe.text = trailer.describe;
    // The colour depends on all conditions of the function, while the button and the due text
    // depend on the award's level. So a card can offer its award although its tip is still red.
    const color = trailers.checkReachCondition(id) ? ColorUtil.GREEN_STR : ColorUtil.RED_STR;
    this.gTxtTips.htmlText = HtmlUtil.color(trailer.tips, color);
    this.gRewards.swap(amountsOf(trailer.award));
    this.gBtnGet.visible = trailers.isWaiting(id);
    this.gImgTaken.visible = trailers.hasGetAward(id);
    // The text also stays empty after a claim, as canGetAward ignores claims.
    this.gTxtDue.text = trailers.canGetAward(id) ? '' : LanguageUtil.getLanguage(TEXT_DUE_AT, trailer.level);
  }
}
