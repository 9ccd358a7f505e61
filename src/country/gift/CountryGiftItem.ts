/*
 * Draws one gift of the nation and sends the commands to open or delete it. Whether the gift has a
 * `receiveVo` decides between the two looks: countdown and open button without it, contents and
 * delete button with it. A tap only sends the command and leaves the row as it is until it is
 * drawn again.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Group } from '#engine/layout/Group';
import { PropManager } from '#items/prop/PropManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import { Message } from '#ui/message/Message';
import { countDown, stopCountDown } from '#ui/text/countDown';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { CountryController } from '../nation/CountryController';
import type { CountryGiftItemVo } from '../nation/CountryGiftVo';
import { CountryManager } from '../nation/CountryManager';
import { TEXT_ENOUGH_TODAY } from './texts';

/** A gift. Until it is opened, the row shows when it expires; afterwards it shows what was in it. */
export class CountryGiftItem extends BaseItemRenderer<CountryGiftItemVo> {
  gProp: PropGrid;
  gTxtName: Label;
  gTxtDesc: Label;
  gGroupTime: Group;
  gTxtTime: Label;
  gBtnOpen: SimpleButton;
  gBtnDelete: SimpleButton;

  constructor() {
    super('skin.countryGiftItemSkin');
  }

  /**
   * A remainder below zero counts as used up too.
   */
  static get IsGetFull(): boolean {
    return CountryManager.getInstance().giftsLeftToday <= 0;
  }

  protected override configUI(): void {
    const controller = CountryController.getInstance();
    this.onTap(this.gBtnDelete, () => controller.sendGiftDelectCMD([this.data.giftId]));
    // The day's limit is checked at the tap, so a row drawn earlier still answers by the present
    // count.
    this.onTap(this.gBtnOpen, () =>
      CountryGiftItem.IsGetFull ? Message.say(TEXT_ENOUGH_TODAY) : controller.sendGiftGetCMD([this.data.giftId]),
    );
  }

  protected override drawRow(gift: CountryGiftItemVo): void {
    const { giftItemId, endTime, receiveVo } = gift;
    const props = PropManager.getInstance();
    // An opened gift shows only its first award, say 20 of an item. An unopened one, or one whose
    // award list is empty, shows the gift item itself with a count of 1.
    const { tid, count } = receiveVo?.awardList[0] ?? { tid: giftItemId, count: 1 };
    const item = props.getPropConfigData(tid);
    this.gProp.setData(tid, count);
    // The name stays that of the gift, even when the grid shows the award.
    this.gTxtName.htmlText = props.getPropConfigData(giftItemId)?.colorName ?? '';
    this.gTxtDesc.htmlText = item ? HtmlUtil.color(`${item.name}x${count}`, ColorUtil.getPropColorStr(item.color)) : '';
    for (const part of [this.gTxtDesc, this.gBtnDelete]) part.visible = !!receiveVo;
    for (const part of [this.gGroupTime, this.gBtnOpen]) part.visible = !receiveVo;
    // Stopped in either case, since the row may have counted down for an unopened gift before;
    // otherwise that countdown would go on behind an opened one.
    stopCountDown(this.gTxtTime);
    if (!receiveVo) countDown(this.gTxtTime, endTime, (seconds) => TimeUtil.getTimeStrBySeconds5(seconds));
  }
}
