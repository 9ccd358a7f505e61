/*
 * Fits the shared pack page to the timed store: the rows are set up with this store's recharge
 * type, the packs come from `LimitedTimeStoreManager`, and a change there redraws the page.
 */
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { EventName } from '#core/bus/EventName';
import { UrlManager } from '#core/url/UrlManager';
import { EventPackRow, PackPage } from '../pack/PackPage';
import type { Pack } from '../pack/packs';
import { rechargeType } from '../recharge/rechargeType';
import { LimitedTimeStoreManager } from './LimitedTimeStoreManager';

class LimitedTimeStoreItem extends EventPackRow {
  constructor() {
    super(rechargeType.LIMITED_TIME_STORE, OPERATE_ACTIVITY_TYPE.LIMIT_TIME_STORE);
  }
}

export class LimitedTimeStorePanel extends PackPage {
  constructor() {
    super(LimitedTimeStoreItem);
    // `setData` replaces this banner only if the activity has a picture of its own.
    this.gImgBg?.loadByURL(UrlManager.getLimitedTimeStoreBanner());
  }

  /**
   * Asks the manager each time, since an info message puts a new array in place of the old one.
   */
  protected get packs(): readonly Pack[] {
    return LimitedTimeStoreManager.getInstance().StoreItemList;
  }

  protected override registerGlobalEventHandler(): void {
    super.registerGlobalEventHandler();
    this.listen(LimitedTimeStoreManager.getInstance(), EventName.LIMITED_TIME_STORE_UPDATE, this.updateView);
  }
}
