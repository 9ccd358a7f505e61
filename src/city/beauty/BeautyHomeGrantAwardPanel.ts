/*
 * Lets the player give gifts to a beauty to raise her intimacy. There is one row for each gift in
 * BeautyItem.GIFTS, built once and refilled at every refresh. A tap on a row checks the stock,
 * asks for confirmation and then sends the gift through BeautyHomeController.
 */
import { EventName } from '#core/bus/EventName';
import { NoAlertType } from '#core/const/NoAlertType';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { BagManager } from '#items/bag/BagManager';
import { PropManager } from '#items/prop/PropManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { BeautyPanel } from './BeautyPanel';
import { askPrice } from './beautyLooks';
import { C_BEAUTY_ADD_INTIMACY, M_BEAUTY_HOME_PROTO_RETURN } from './messages';
import { BeautyItem } from './rows';

const TITLE = 434;
const TEXT_OWNED = 30317;
const TEXT_GIVE = 30318;
const TEXT_GIVEN = 30319;
const TEXT_TOO_FEW = 43018;

const text = LanguageUtil.getLanguage;
const owned = (tid: number) => BagManager.getInstance().getPropCountByTid(tid);
const itemOf = (tid: number) => PropManager.getInstance().getPropConfigData(tid);

class GiftRow extends BaseContainer {
  gProp: PropGrid;
  gTxtName: Label;
  gTxtOwned: Label;
  gTxtDes: Label;
  gBtnUse: SimpleButton;

  constructor(readonly tid: number) {
    super('skins.beautyHomeGiftItem');
  }

  /**
   * The count is read from the bag each time, so it is right only as of the last refresh. An item
   * without a config row gets empty texts.
   */
  refresh(): void {
    const { tid } = this;
    this.gProp.setData(tid);
    this.gTxtName.htmlText = itemOf(tid)?.colorName ?? '';
    this.gTxtDes.htmlText = itemOf(tid)?.des ?? '';
    this.gTxtOwned.htmlText = text(TEXT_OWNED, HtmlUtil.color(owned(tid), '#ffffff'));
  }
}

export class BeautyHomeGrantAwardPanel extends BeautyPanel {
  gGifts: Group;
  private gRows: GiftRow[];

  constructor() {
    super('skins.beautyHomeGrantAwardPanel', TITLE);
  }

  protected override configUI(): void {
    this.gRows = BeautyItem.GIFTS.map((tid) => this.gGifts.addChild(new GiftRow(tid)));
    // Each handler passes its own row's item id, so one method serves every gift.
    for (const row of this.gRows) this.onTap(row.gBtnUse, () => this.offer(row.tid));
  }

  override deActive(): void {
    // The rows outlive the closing of the window, but their item pictures are cleared. The next
    // refresh sets them again.
    super.deActive();
    for (const row of this.gRows) row.gProp.reset();
  }

  protected override refresh(): void {
    super.refresh();
    for (const row of this.gRows) row.refresh();
  }

  private offer(tid: number): void {
    // With none in the bag, the window about the missing item opens and nothing is asked or sent.
    if (!owned(tid)) {
      this.appDispatcher(EventName.OPEN_ITEM_NOT_ENOUGH_PANEL, { itemId: tid });
      Message.say(TEXT_TOO_FEW);
      return;
    }
    // Taken before the confirmation, so the gift goes to the beauty shown at the tap even if the
    // panel has since been given another.
    const { beauty } = this;
    // The attempt starts from an event, which the controller turns into the command. It is done
    // only at the answer naming that command, so the thanks never appear for a gift still on its
    // way.
    const give = () =>
      attempt(EventName.ADD_BEAUTY_INTIMACY, { beautyId: beauty.beautyId, tid, count: 1 })
        .until(M_BEAUTY_HOME_PROTO_RETURN, ({ cmdId }) => cmdId === C_BEAUTY_ADD_INTIMACY.CMD)
        .done(() => Message.say(TEXT_GIVEN, itemOf(tid)?.effectParam[0]));
    askPrice(
      { textId: TEXT_GIVE, noAlertType: NoAlertType.BEAUTY_GRANT_AWARD, price: 1, beauty },
      { tid, count: 0 },
      give,
    );
  }
}
