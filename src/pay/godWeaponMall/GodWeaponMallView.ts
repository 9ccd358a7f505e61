/*
 * Shows the mall's packs on the common pack page. The base classes do the drawing and buying; this
 * code supplies the recharge type, the activity and the packs, and redraws when the manager
 * reports a change.
 */
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { EventName } from '#core/bus/EventName';
import { EventPackRow, PackPage } from '../pack/PackPage';
import type { Pack } from '../pack/packs';
import { rechargeType } from '../recharge/rechargeType';
import { GodWeaponMallManager } from './GodWeaponMallManager';

export class GodWeaponMallItem extends EventPackRow {
  constructor() {
    super(rechargeType.GOD_WEAPON_MALL, OPERATE_ACTIVITY_TYPE.GOD_WEAPON_MALL);
  }
}

/** The page that sells materials for god weapons. */
export class GodWeaponMallView extends PackPage {
  constructor() {
    super(GodWeaponMallItem);
  }

  protected get packs(): readonly Pack[] {
    return GodWeaponMallManager.getInstance().StoreItemList;
  }

  protected override registerGlobalEventHandler(): void {
    // Keeps the handlers of the base page; the mall's own event comes on top.
    super.registerGlobalEventHandler();
    this.listen(EventName.GOD_WEAPON_MALL_UPDATE, this.updateView);
  }
}
