/*
 * Fits the shared event shop to the scratch cards by naming its manager, its texts and the events
 * that refresh it. A row sends its purchase as an event, which the controller turns into a
 * command.
 */
import { EventName } from '#core/bus/EventName';
import { type Attempt, attempt } from '#core/wire/Attempt';
import { EventShopPanel, EventShopRow } from '../drawShared/EventShop';
import { GuaGuaLeManager } from './GuaGuaLeManager';
import { M_AA_SCRATCHCARD_SHOP_BUY } from './messages';

class GuaGuaLeShopItem extends EventShopRow {
  protected request(id: number): Attempt {
    return attempt(EventName.REQUEST_BUY_GUA_GUA_LE_ITEM, id);
  }

  /**
   * Must be the answer to the command that `request` leads to.
   */
  protected get Answer(): typeof M_AA_SCRATCHCARD_SHOP_BUY {
    return M_AA_SCRATCHCARD_SHOP_BUY;
  }
}

/** Sells goods for the shells that scratch cards give. */
export class GuaGuaLeShopPanel extends EventShopPanel {
  constructor() {
    super({
      Row: GuaGuaLeShopItem,
      manager: GuaGuaLeManager.getInstance(),
      title: 7730410,
      booth: 'gua_gua_le_json.scratch_booth_png',
      slogan: 7730411,
      updates: [EventName.UPDATE_GUA_GUA_LE_VIEW, EventName.GUA_GUA_LE_RETURN_SUCCESS],
    });
  }
}
