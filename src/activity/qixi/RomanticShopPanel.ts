/*
 * Adapts the shared shop window to this festival. The row names the request that buys a good and
 * the message that answers it, and the panel supplies the manager, the texts, the picture and the
 * events to update on.
 */
import { EventName } from '#core/bus/EventName';
import { type Attempt, attempt } from '#core/wire/Attempt';
import { EventShopPanel, EventShopRow } from '../drawShared/EventShop';
import { M_AA_DOUBLE_7_SHOP_BUY } from './messages';
import { RomanticQiXiManager } from './RomanticQiXiManager';

class RomanticShopItem extends EventShopRow {
  protected request(id: number): Attempt {
    return attempt(EventName.REQUEST_ROMANTIC_SHOP_BUY, id);
  }

  /**
   * Gives the message class itself, not an instance.
   */
  protected get Answer(): typeof M_AA_DOUBLE_7_SHOP_BUY {
    return M_AA_DOUBLE_7_SHOP_BUY;
  }
}

/** Sells goods for the festival's hearts. */
export class RomanticShopPanel extends EventShopPanel {
  constructor() {
    super({
      Row: RomanticShopItem,
      manager: RomanticQiXiManager.getInstance(),
      title: 7731400,
      booth: 'romantic_qixi_json.qixi_booth_png',
      slogan: 7731400,
      updates: [EventName.UPDATE_ROMANTIC_QIXI_VIEW, EventName.ROMANTIC_SHOP_BUY_RETURN_SUCCESS],
    });
  }
}
