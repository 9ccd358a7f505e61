/*
 * Lists the bosses below a line with the attempts that are left, and offers to buy more. On
 * opening, the window draws what the manager already holds and asks the server for fresh counts,
 * whose arrival makes it draw again. A change in the city's experience redraws only the rows,
 * since it can unlock bosses but leaves the attempts alone.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { param } from '#core/config/param';
import { SystemItemType } from '#core/config/SystemItemType';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { MainCityInfoVo } from '#maincity/level/MainCityInfoVo';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { ComBuyTimesPanel } from '#ui/buyTimes/ComBuyTimesPanel';
import { ComBuyTimesType } from '#ui/buyTimes/ComBuyTimesVo';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { SelfBossController } from './SelfBossController';
import { SelfBossManager } from './SelfBossManager';
import { SelfBossViewItem } from './SelfBossViewItem';

const TEXT_TIMES = 1000467;
const TEXT_NO_PURCHASES = 1000256;
const TEXT_BUY = 58033;

const manager = () => SelfBossManager.getInstance();

export class SelfBossView extends PopPanel {
  gImgBg: Image;
  gLabSelfTips: Label;
  gBtnAddTimes: SimpleButton;
  private gList: LumScroller;

  constructor() {
    super('skin.SelfBossView', Frame.MAIN_RISING);
    this.setImgTitle(113);
  }

  protected override configUI(): void {
    this.gImgBg.loadByURL(UrlManager.getSelfBossPanelBg());
    this.gList = this.addChild(new LumScroller(SelfBossViewItem, 608, 890, 0, 10));
    this.gList.position.set(16, 76);
    // The top anchor repeats the y position set above, so change both together. The bottom one
    // keeps 119 free below the list.
    this.gList.anchors = { top: 76, bottom: 119 };
    this.onTap(this.gBtnAddTimes, this.offerTimes);
  }

  override active(): void {
    super.active();
    const city = MainCityPanelManager.getInstance().mainCityInfoVo;
    // The listeners are added before the request at the end of this method, so that its answer
    // finds them in place.
    this.listen(EventName.UPDATE_SELF_BOSS_TIMES, this.updateView);
    this.listen(city, MainCityInfoVo.MAINCITY_EXP_CHANGE, this.updateListStates);
    manager().hasShowRedOnce = false;
    this.updateView();
    SelfBossController.getInstance().sendSelfBossTimesCMD();
  }

  private updateView(): void {
    const { leftFightTimes, totalFightTimes } = manager();
    this.gLabSelfTips.text = LanguageUtil.getLanguage(TEXT_TIMES, leftFightTimes, totalFightTimes);
    // The line is green from one attempt upwards and red at zero.
    this.gLabSelfTips.textColor = leftFightTimes > 0 ? ColorUtil.GREEN_NUM : ColorUtil.RED_NUM;
    // The rows have to follow as well, since the same message also tells which bosses have been
    // beaten.
    this.updateListStates();
  }

  private updateListStates(): void {
    this.gList.updateData(manager().getSelfBossList());
  }

  private offerTimes(): void {
    const { curBuyTimes, maxBuyTimes } = manager();
    // This also holds for 0 of 0, the state before the server's first answer, so nothing is
    // offered until the limit is known.
    if (curBuyTimes >= maxBuyTimes) {
      Message.say(TEXT_NO_PURCHASES);
      return;
    }
    // The type has to be `SELF_BOSS`, because `SelfBossController` sends a purchase to the server
    // only for that type. The counts are those at the time of the tap.
    ComBuyTimesPanel.show({
      type: ComBuyTimesType.SELF_BOSS,
      price: param(SystemItemType.SELFBOSS_BUY_PRICE),
      addPrice: param(SystemItemType.SELFBOSS_BUY_ADD_PRICE),
      maxPrice: param(SystemItemType.SELFBOSS_BUY_MAX_PRICE),
      tips: LanguageUtil.getLanguage(TEXT_BUY),
      curBuyCount: curBuyTimes,
      maxBuyCount: maxBuyTimes,
    });
  }
}
