/*
 * Lists the gifts and tells how many the player has received out of the number possible. Opening
 * the window draws it once, and each `UPDATE_COUNTRY_GIFT` draws it again from `CountryManager`,
 * so the window holds no gift data of its own.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import type { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { fillWithList, showRows } from '#ui/window/fillWith';
import { PopPanel } from '#ui/window/PopPanel';
import { CountryManager } from '../nation/CountryManager';
import { CountryGiftItem } from './CountryGiftItem';

const TITLE = 7604004;
const TEXT_OPENED = 7604050;
const TEXT_NONE = 7604052;

/** The window with the nation's gifts for the player. */
export class CountryGiftView extends PopPanel {
  gTxtOpened: Label;
  gListPlace: Group;
  private gList: LumScroller;

  constructor() {
    super('skins.countryGiftView', Frame.MAIN);
    this.setImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gList = fillWithList(this.gListPlace, CountryGiftItem, 6);
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_COUNTRY_GIFT, this.refresh);
    // Gifts that arrived earlier raise no event now, so the first drawing has to be asked for
    // here.
    this.refresh();
  }

  private refresh(): void {
    const { giftVo, giftsLeftToday } = CountryManager.getInstance();
    // The limit is worked out as received plus left: 3 received and 7 left give 3 and 10.
    this.gTxtOpened.text = LanguageUtil.getLanguage(
      TEXT_OPENED,
      giftVo.receiveCount,
      giftVo.receiveCount + giftsLeftToday,
    );
    showRows(this.gList, giftVo.giftAllList, TEXT_NONE);
  }
}
