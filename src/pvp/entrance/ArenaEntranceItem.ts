/*
 * Draws one mode in the entrance list, with its picture, awards, red dot and remaining time, and
 * opens the mode on a tap. The row's config gives the texts and pictures, `SystemOpenManager`
 * tells whether the mode is unlocked, and the registered mode supplies its period, red dot and way
 * in. A row without a registered mode is still drawn, but has no dot or time and opens nothing.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { mayUse } from '#guide/functionOpen/mayUse';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import { countDown, stopCountDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import type { ArenaEntranceConfigVo } from './ArenaEntranceManager';
import { pvpModeOf } from './pvpModes';

const TEXT_ENDS_IN = 58090;
const TEXT_BEGINS_IN = 32441;

export class ArenaEntranceItem extends BaseItemRenderer<ArenaEntranceConfigVo> {
  gImgBg: Image;
  gTxtDesc: Label;
  gAwards: PropRow;
  gGroupTime: Group;
  gTxtTime: Label;
  gBtnGo: SimpleButton;
  gImgLock: Image;

  constructor() {
    super('skins.arenaEntranceItem');
  }

  protected override configUI(): void {
    // The picture stays tappable while the button is hidden, so `enter` has to check the lock
    // itself.
    for (const part of [this.gImgBg, this.gBtnGo]) this.onTap(part, this.enter);
  }

  protected override drawRow(row: ArenaEntranceConfigVo): void {
    const { rule } = this;
    const isOpen = !!rule?.isOpened;
    this.gImgBg.loadByURL(UrlManager.getArenaEntranceItemBg(row.pic));
    // Null takes the grey off again if this item was drawn as locked before.
    this.gImgBg.filters = isOpen ? null : [ColorUtil.GRAY_FILTER];
    // A locked mode tells what unlocks it in place of its description.
    this.gTxtDesc.htmlText = isOpen ? row.desc : (rule?.conditionDes ?? '');
    this.gAwards.swap(row.awardList.map((tid) => ({ tid, count: 0 })));
    this.gImgLock.visible = !isOpen;
    this.gBtnGo.visible = isOpen;
    this.gBtnGo.marked = !!pvpModeOf(row.id)?.checkBubble();
    this.showTime();
  }

  /**
   * Depends on `data`, so it can be read only once the item has a row.
   */
  private get rule() {
    return SystemOpenManager.getInstance().getSystempOpenConfigVo(this.data.funId);
  }

  /**
   * With a period from 100 to 200, a time of 50 shows "begins in" with 50 left, 150 shows "ends
   * in" with 50 left, and 200 hides the group. A mode without a period gets 0 for both and is
   * hidden too.
   */
  private showTime(): void {
    const { startTime = 0, endTime = 0 } = pvpModeOf(this.data.id)?.period() ?? {};
    const now = GameManager.getInstance().clientTime;
    // Comes before the early return, so that a hidden label keeps no countdown from an earlier
    // draw.
    stopCountDown(this.gTxtTime);
    this.gGroupTime.visible = !!this.rule?.isOpened && startTime > 0 && now < endTime;
    if (!this.gGroupTime.visible) return;
    const [textId, end] = now < startTime ? [TEXT_BEGINS_IN, startTime] : [TEXT_ENDS_IN, endTime];
    const write = (left: number) => LanguageUtil.getLanguage(textId, TimeUtil.getTimeStrBySecond8(left));
    // At zero the state is worked out again, so the wait for the start turns into the time to the
    // end, and that into a hidden group.
    countDown(this.gTxtTime, end, write, () => this.showTime());
  }

  private enter(): void {
    if (this.rule && mayUse(this.data.funId)) pvpModeOf(this.data.id)?.open();
  }
}
