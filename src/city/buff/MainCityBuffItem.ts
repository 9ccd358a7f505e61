/*
 * Shows one buff as a head line that unfolds into a row for each item giving it. The panel calls
 * setData, which fills the head and folds the entry. Each fold or unfold rebuilds the rows, sets
 * the entry's new height and sends an event, on which the panel moves the entries below.
 */
import { EventName } from '#core/bus/EventName';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { iconUrlOf } from '#items/prop/propOf';
import { type MainCityBuffVo, MainCityManager } from '#maincity/city/MainCityManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { countDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { MainCityBuffSubItem } from './MainCityBuffSubItem';

const TEXT_RUNNING = 7305400;
const TEXT_IDLE = 7305401;
const ROW_GAP = 4;

/** A buff with its remaining time. A tap shows or hides the items that give it. */
export class MainCityBuffItem extends BaseContainer {
  gGroupHead: Group;
  gImgIcon: Image;
  gImgArrow: Image;
  gTxtName: Label;
  gTxtDes: Label;
  gTxtTime: Label;
  private gVo: MainCityBuffVo;
  private readonly rows: MainCityBuffSubItem[] = [];

  constructor() {
    super('skins.mainCityBuffItem');
  }

  protected override configUI(): void {
    this.onTap(this.gGroupHead, () => {
      this.isShowSubItem = !this.isShowSubItem;
    });
  }

  /** Shows a buff. The items that give it are hidden at first. */
  setData(buff: MainCityBuffVo): void {
    this.gVo = buff;
    this.gImgIcon.loadByURL(iconUrlOf(buff.items[0]));
    this.gTxtName.text = buff.name;
    this.gTxtDes.text = buff.des;
    this.showTime();
    this.isShowSubItem = false;
  }

  /**
   * The rows themselves are the state, so no separate flag can disagree with what is displayed.
   */
  get isShowSubItem(): boolean {
    return this.rows.length > 0;
  }

  set isShowSubItem(value: boolean) {
    // The old rows go first. Otherwise setting true twice would show the items twice.
    this.reset();
    let bottom = this.gGroupHead.height;
    for (const tid of value ? this.gVo.items : []) {
      const row = this.addChild(new MainCityBuffSubItem(this.gVo.id, tid));
      // With a head 120 high, the first row starts at 124 and the next one 4 below the first row's
      // end.
      row.y = bottom + ROW_GAP;
      bottom = row.y + row.height;
      this.rows.push(row);
    }
    this.height = bottom;
    this.gImgArrow.angle = value ? 180 : 0;
    // Sent after the height is set, because the panel's layout reads it.
    this.appDispatcher(EventName.MAIN_CITY_BUFF_PANEL_LAYOUT_ITEMS);
  }

  reset(): void {
    // `splice(0)` empties the array while handing out its rows, so isShowSubItem is false
    // afterwards.
    for (const row of this.rows.splice(0)) row.removeFromParent();
  }

  override active(): void {
    super.active();
    this.listen(MainCityManager.getInstance(), MainCityManager.BUFF_CHANGE, this.showTime);
  }

  private showTime(): void {
    // Reads the end time again from the object given to setData, so a changed buff restarts the
    // countdown with its new end. At 0 seconds left the idle text appears.
    countDown(this.gTxtTime, this.gVo.endTime, (left) =>
      left
        ? LanguageUtil.getLanguage(TEXT_RUNNING, TimeUtil.getTimeStrBySeconds(left))
        : LanguageUtil.getLanguage(TEXT_IDLE),
    );
  }
}
