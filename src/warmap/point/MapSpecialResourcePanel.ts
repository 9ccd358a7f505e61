/*
 * Shows one find in one of three states: ready to collect at a price, ready but blocked because
 * too many are being collected, or being collected with a countdown. `showPanel` keeps the find in
 * `resource`, which the later steps read. `refreshView` picks the state and starts or stops the
 * countdown. A tap on the button sends the request, and the end of the countdown closes the
 * window.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import { countDown, stopCountDown } from '#ui/text/countDown';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { greenTime } from '../activity/timeTexts';
import { WarfareMapManager } from '../store/WarfareMapManager';
import { MapConst } from '../tile/MapConst';
import type { MapVo } from '../tile/MapVo';
import type { SpecialResourceVo } from '../tile/SpecialResourceVo';

const TEXT_FREE = 32810;
const TEXT_TIME_LEFT = 59089;
const TEXT_DONE = 59091;

const timeLine = (left: number) => LanguageUtil.getLanguage(TEXT_TIME_LEFT, greenTime(left));

/** The window of a find near the city. It offers to collect the find, or shows how long that still takes. */
export class MapSpecialResourcePanel extends PopPanel {
  gIcon: Image;
  gTxtName: Label;
  gTxtDesc: Label;
  gCollect: Group;
  gCostIcon: Image;
  gTxtCost: Label;
  gBtnCollect: SimpleButton;
  gTxtTime: Label;
  gTxtFull: Label;
  private resource: SpecialResourceVo;

  constructor() {
    super('skins.mapSpecialResourcePanel', Frame.DIALOG_RISING);
    this.setSubImgTitle(191);
  }

  protected override configUI(): void {
    this.onTap(this.gBtnCollect, this.collect);
  }

  showPanel({ specialResourceVo: resource }: MapVo): void {
    // A tile without a find, or a find in its receive state, opens nothing, so the methods below
    // can rely on `resource`.
    if (!resource || resource.isReceiveState) return;
    this.resource = resource;
    this.open();
    this.refreshView();
  }

  private refreshView(): void {
    const { name, desc, resType, isCollectState, isCollectingState, endTime } = this.resource;
    const isFull = WarfareMapManager.getInstance().isSpecialResourceCollectingFull();
    this.gTxtName.text = name;
    this.gTxtDesc.htmlText = desc;
    this.gIcon.load('specialResource_json', MapConst.getSpecialResourceUrl(resType));
    // At most one of these two is visible: the note when the limit is reached, the price and
    // button when it isn't.
    this.gTxtFull.visible = isCollectState && isFull;
    this.gCollect.visible = isCollectState && !isFull;
    this.gTxtTime.visible = isCollectingState;
    if (this.gCollect.visible) this.showCost();
    // The other branch stops the countdown, or one begun for an earlier find could run on and call
    // `onCollected` for this one.
    if (isCollectingState) countDown(this.gTxtTime, endTime, timeLine, () => this.onCollected());
    else stopCountDown(this.gTxtTime);
  }

  private showCost(): void {
    const { costType, costCount } = this.resource;
    this.gCostIcon.visible = costCount > 0;
    if (costCount > 0) {
      // This affects the colour alone. The button stays usable, and `collect` checks the money
      // again.
      const canPay = MoneyUtil.getMoneyCountByType(costType) >= costCount;
      this.gCostIcon.source = MoneyUtil.getMoneyIconUrlByType(costType);
      this.gTxtCost.htmlText = HtmlUtil.color(costCount, canPay ? '#FFFFFF' : ColorUtil.RED_STR);
    } else {
      this.gTxtCost.htmlText = LanguageUtil.getLanguage(TEXT_FREE);
    }
  }

  private collect(): void {
    const { resourceId, costType, costCount } = this.resource;
    // The window closes whether or not the player can pay. A free find skips the money check.
    this.close();
    if (costCount <= 0 || MoneyUtil.judgeMeetMoneyCount(costType, costCount, true)) {
      this.appDispatcher(EventName.REQUEST_COLLECT_SPECIAL_RESOURCE, resourceId);
    }
  }

  private onCollected(): void {
    Message.say(TEXT_DONE);
    this.close();
  }
}
