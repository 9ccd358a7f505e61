/*
 * Sells the goods of the god stone shop and shows how many stones the player has. While the page
 * is active, a change of the stones redraws the amount and UPDATE_PROPSHOP_VIEW redraws the list.
 * A label group fades in and out until the page is left.
 */
import { EventName } from '#core/bus/EventName';
import { PropShopType } from '#core/const/PropShopType';
import { MoneyId } from '#core/money/MoneyId';
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { stopTweens, tween } from '#engine/time/tween';
import { sampleOf } from '#items/prop/propOf';
import { PropShopManager } from '#pay/shop/PropShopManager';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import type { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { GlobalTips } from '#ui/tips/GlobalTips';
import { BaseHallTabView } from '../hall/BaseHallTabView';
import { GodStoneShopItem } from './GodStoneShopItem';

/**
 * Starts the list 64 pixels lower than the 276 of a usual page.
 */
const GOODS_TOP = 340;
const COLUMNS = 3;
const SHOWN = 3000;
const FADING = 600;

/** The page that sells heroes for god stones. */
export class GodStoneShopPanel extends BaseHallTabView {
  gImgGodStone: Image;
  gTxtMoney: Label;
  gLabelGroup: Group;
  private gList: LumScroller;

  constructor() {
    super('skins.godStoneShopView', true);
  }

  protected override configUI(): void {
    this.gList = this.addList(GodStoneShopItem, GOODS_TOP);
    this.gList.setOrientation('rows', COLUMNS);
    // The stones are counted at the tap, so the tip shows the current amount.
    this.onTap(this.gImgGodStone, () =>
      GlobalTips.getInstance().showGoodsTipsByVo(
        sampleOf(MoneyId.GOD_STONE, { count: RoleManager.selfPlayerVo.godStone }),
      ),
    );
  }

  override active(): void {
    super.active();
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.UPDATE_GOD_STONE, this.showMoney);
    this.listen(EventName.UPDATE_PROPSHOP_VIEW, this.updateView);
    // The events tell just of later changes, so both parts are drawn once on opening.
    this.showMoney();
    this.updateView();
    // The last visit may have stopped the fade halfway, so the group starts fully visible.
    this.gLabelGroup.alpha = 1;
    // One round takes 3000 + 600 + 3000 + 600 = 7200: shown, fading out, hidden, fading in.
    tween(this.gLabelGroup, { loop: true }).wait(SHOWN).to({ alpha: 0 }, FADING).wait(SHOWN).to({ alpha: 1 }, FADING);
  }

  override deActive(): void {
    super.deActive();
    // The tween loops without end, so it has to be stopped when the page is left.
    stopTweens(this.gLabelGroup);
  }

  private showMoney(): void {
    this.gTxtMoney.text = `${RoleManager.selfPlayerVo.godStone}`;
  }

  private updateView(): void {
    this.gList.updateData(PropShopManager.getInstance().getShopVoArray(PropShopType.GOD_STONE));
  }
}
