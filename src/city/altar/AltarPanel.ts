/*
 * Lists the altar's resources with the offerings left and the time until they are renewed. Opening
 * it draws the known state and then asks the server for a new one; the answer, and each change of
 * the player's money, runs `updateView` again. The cells are borrowed from the pool of
 * `AltarItemView` while the window is active and returned when it closes.
 */
import { EventName } from '#core/bus/EventName';
import { HandlerType } from '#core/const/HandlerType';
import { TimeUtil } from '#core/date/TimeUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Point } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { countDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { GlobalTips } from '#ui/tips/GlobalTips';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { AltarController } from './AltarController';
import { AltarItemView } from './AltarItemView';
import { AltarManager } from './AltarManager';

const TEXT_FREE_LEFT = 7305000;
const TEXT_ALL_LEFT = 7305001;
const TEXT_REFRESH = 7305002;

/** The window in which the player makes offerings for resources. */
export class AltarPanel extends PopPanel {
  gGroupItems: Group;
  gTxtFreeTimes: Label;
  gTxtTotalTimes: Label;
  gTxtRefresh: Label;
  private readonly cells: AltarItemView[] = [];

  constructor() {
    super('skins.altarPanel', Frame.MAIN_RISING);
    this.setImgTitle(104);
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_ALTAR_INFO, this.updateView);
    this.listen(EventName.SHOW_ALTAR_BUY_AWARD, ({ data }) =>
      GlobalTips.getInstance().showGetProp(data.propId, data.count),
    );
    // The colour of a price depends on the player's money, so the cells are redrawn when it
    // changes, even without a message about the altar.
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.MONEY_UPDATE, this.updateView);
    // The window shows the known numbers at once. The answer to the request below arrives as
    // `UPDATE_ALTAR_INFO` and draws them again.
    this.updateView();
    // The state is asked for again, since the building may have been upgraded meanwhile.
    AltarController.getInstance().sendAltarInfoCMD();
  }

  override deActive(): void {
    super.deActive();
    // `splice(0)` empties the list as it hands over the cells. If they stayed in it, the next
    // opening would reuse cells that the pool may have given to someone else.
    for (const cell of this.cells.splice(0)) cell.reset();
  }

  override getCloseTargetPos(): Point | null {
    return MainCityManager.getInstance().getClosePointByopenId(HandlerType.OPEN_ALTAR);
  }

  private updateView(): void {
    const altar = AltarManager.getInstance();
    this.gTxtFreeTimes.htmlText = LanguageUtil.getLanguage(TEXT_FREE_LEFT, altar.freeTimes);
    this.gTxtTotalTimes.htmlText = LanguageUtil.getLanguage(TEXT_ALL_LEFT, altar.totalTimes);
    countDown(this.gTxtRefresh, altar.getRefreshTime(), (seconds) =>
      LanguageUtil.getLanguage(TEXT_REFRESH, TimeUtil.getTimeStrBySeconds(seconds)),
    );
    altar.awardList.forEach((award, i) => {
      // Cells belong to awards by their index. This holds because the manager keeps its first list
      // and later only changes the numbers in it.
      this.cells[i] ??= this.gGroupItems.addChild(AltarItemView.getItem());
      this.cells[i].updateView(award);
    });
  }
}
