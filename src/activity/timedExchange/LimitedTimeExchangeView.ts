/*
 * Shows the activity's text, a strip of props and the player's holding of the exchange's currency,
 * and asks for the shop when the button is tapped. Text and props come from the page's view
 * parameters, while the currency type and the end of the drop phase come from
 * LimitedTimeExchangeManager. Money and shop updates redraw the currency part alone.
 */
import { EventName } from '#core/bus/EventName';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { StringUtil } from '#core/text/StringUtil';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import type { PropRow } from '#ui/item/PropRow';
import type { Label } from '#ui/text/Label';
import { OperateActivityBaseView } from '../operate/OperateActivityBaseView';
import { LimitedTimeExchangeManager } from './LimitedTimeExchangeManager';

const TEXT_DROP_TIME_LEFT = 1000449;
const TEXT_GO = 1000236;
const STRIP_WIDTH = 588;

const exchange = () => LimitedTimeExchangeManager.getInstance();

/** The page that explains the exchange's currency and leads to its shop. */
export class LimitedTimeExchangeView extends OperateActivityBaseView {
  gTxtDes: Label;
  gImgCurrency: Image;
  gProps: PropRow;

  constructor() {
    super('skins.limitedTimeExchangeView');
  }

  protected override configUI(): void {
    this.setBtnLabel(LanguageUtil.getLanguage(TEXT_GO));
    if (this.gBtnDo) this.onTap(this.gBtnDo, () => this.appDispatcher(EventName.OPEN_LIMITED_TIME_SHOP_VIEW));
  }

  override active(): void {
    super.active();
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.MONEY_UPDATE, this.showMoney);
    // A shop update needs the redraw too, because it can bring another currency type, which
    // changes both icons and the count.
    this.listen(EventName.LIMITED_TIME_SHOP_UPDATE, this.showMoney);
  }

  protected override updateView(): void {
    // The defaults let a page without parameters, or without one of the two, show an empty text
    // and an empty strip instead of throwing.
    const { des = '', showProps = {} } = this.gPageVo.viewParames ?? {};
    const props = Object.values(showProps).map(({ tid, num }) => ({ tid: Number(tid), count: Number(num) }));
    this.gTxtDes.htmlText = StringUtil.htmlBRReplace(des);
    this.gProps.show(props);
    this.gProps.centerIn(STRIP_WIDTH);
    this.showMoney();
  }

  /** First the countdown shows until when battles give the currency, then until when the shop is open. */
  protected override get endTime(): number {
    return this.isDropping ? exchange().dropEndTime : super.endTime;
  }

  protected override timeText(left: string): string {
    return this.isDropping ? LanguageUtil.getLanguage(TEXT_DROP_TIME_LEFT, left) : super.timeText(left);
  }

  private get isDropping(): boolean {
    // The comparison is strict: with a drop end of 1000, the drop phase still holds at 999 and is
    // over at 1000. Both endTime and timeText ask here, so the moment counted down to and its
    // wording change together.
    return exchange().dropEndTime > GameManager.getInstance().clientTime;
  }

  private showMoney(): void {
    const { assertType } = exchange();
    this.gImgCurrency.source = MoneyUtil.bigIconByType(assertType);
    this.setAssetsImg(MoneyUtil.getMoneyIconUrlByType(assertType));
    this.setAssetsCount(MoneyUtil.formatMoney(MoneyUtil.getMoneyCountByType(assertType)));
  }
}
