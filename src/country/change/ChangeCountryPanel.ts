/*
 * Shows the nations' emblems, the price of a change and how much of it the player owns. A tap on
 * an emblem only moves the mark and stores the number in `camp`; the OK button sends that number
 * as an event, and whether the player can pay is decided by the receiver. Updates of the bag
 * rewrite the amounts while the window is active.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { BagManager } from '#items/bag/BagManager';
import { RoleManager } from '#player/role/RoleManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { CountryType } from '../nation/constants';
import { priceOfChange } from './priceOfChange';

const TITLE = 453;
const HELP_ENTRY = 3032;
const TEXT_OWN_CAMP = 1020161;
const CAMPS = Object.values(CountryType);
const DIMMED = 0x777777;

/** The window in which the player chooses his new nation. */
export class ChangeCountryPanel extends PopPanel {
  /**
   * Parts are looked up by camp number, so the skin needs one for each value in `CAMPS`: the
   * number 2 leads to `gImgIcon2`.
   */
  [part: `gImgIcon${number}`]: Image;
  gImgSelect: Image;
  gCost: PropGrid;
  gTxtCost: Label;
  gBtnOk: SimpleButton;
  gBtnDesc: SimpleButton;
  private camp: number;

  constructor() {
    super('skins.changeCountryPanel', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(TITLE);
  }

  protected override configUI(): void {
    for (const camp of CAMPS) {
      this[`gImgIcon${camp}`].loadByURL(UrlManager.getCampIcon(camp));
      this.onTap(this[`gImgIcon${camp}`], () => this.select(camp));
    }
    this.onTap(this.gBtnOk, this.confirm);
    this.onTap(this.gBtnDesc, () => this.appDispatcher(EventName.OPEN_HELP_CENTER, HELP_ENTRY));
  }

  override active(): void {
    super.active();
    this.listen(BagManager.getInstance(), BagManager.UPDATE, this.showCost);
    // Without a nation, `campid` is 0 and the first camp is marked, so `camp` has a value before
    // OK can be tapped.
    this.select(RoleManager.selfPlayerVo.campid || CAMPS[0]);
    this.showCost();
  }

  private select(chosen: number): void {
    const { x, width } = this[`gImgIcon${chosen}`];
    this.camp = chosen;
    // Centres the mark on the emblem, even if it is wider: x 100, width 80 and a mark of 100 give
    // 90.
    this.gImgSelect.x = x + (width - this.gImgSelect.width) / 2;
    for (const camp of CAMPS) this[`gImgIcon${camp}`].tint = camp === chosen ? 0xffffff : DIMMED;
  }

  private showCost(): void {
    const { tid, count } = priceOfChange();
    const owned = BagManager.getInstance().getPropCountByTid(tid);
    this.gCost.setData(tid);
    this.gTxtCost.text = `${owned}/${count}`;
    // Owning exactly the price is enough, so 1/1 is green.
    this.gTxtCost.textColor = owned >= count ? ColorUtil.GREEN_NUM : ColorUtil.RED_NUM;
  }

  private confirm(): void {
    if (this.camp === RoleManager.selfPlayerVo.campid) Message.say(TEXT_OWN_CAMP);
    else this.appDispatcher(EventName.SEND_CHANGE_COUNTRY, this.camp);
  }
}
