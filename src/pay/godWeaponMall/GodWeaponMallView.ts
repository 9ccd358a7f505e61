import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { OperateActivityBaseView } from '#activity/operate/OperateActivityBaseView';
import { OperateActivityManager } from '#activity/operate/OperateActivityManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { LumScroller } from '#ui/list/LumScroller';
import { PackRow } from '../pack/PackRow';
import { rechargeType } from '../recharge/rechargeType';
import { GodWeaponMallManager } from './GodWeaponMallManager';

export class GodWeaponMallItem extends PackRow {
  constructor() {
    super(rechargeType.GOD_WEAPON_MALL);
  }

  protected get isRunning(): boolean {
    return OperateActivityManager.getInstance().isCanShowActivityByType(OPERATE_ACTIVITY_TYPE.GOD_WEAPON_MALL);
  }
}

/** The page that sells what god weapons are raised with. */
export class GodWeaponMallView extends OperateActivityBaseView {
  private readonly gList: LumScroller;

  constructor() {
    super('operateActivityBaseView2');
    this.gList = this.addList(GodWeaponMallItem);
  }

  protected override registerGlobalEventHandler(): void {
    for (const event of [EventName.GOD_WEAPON_MALL_UPDATE, EventName.UPDATE_RECHARGE_VIEW]) {
      this.listen(GameDispatcher.getInstance(), event, this.updateView);
    }
  }

  protected override updateView(): void {
    this.gList.updateData(GodWeaponMallManager.getInstance().StoreItemList);
  }
}
