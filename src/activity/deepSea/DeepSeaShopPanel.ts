/*
 * Sells deep sea goods through the shared event shop. The panel passes the shop its row class,
 * manager, texts and the events for updates, while the row supplies the two parts that differ
 * here: the request to buy and the message that answers it.
 */
import { EventName } from '#core/bus/EventName';
import { type Attempt, attempt } from '#core/wire/Attempt';
import { EventShopPanel, EventShopRow } from '../drawShared/EventShop';
import { DeepSeaTreasureManager } from './DeepSeaTreasureManager';
import { M_AA_DEEP_SEA_SHOP_BUY } from './messages';

export class DeepSeaShopItem extends EventShopRow {
  protected request(id: number): Attempt {
    return attempt(EventName.REQUEST_DEEP_SEA_SHOP_BUY, id);
  }

  /**
   * Returns the message class itself, not an instance.
   */
  protected get Answer(): typeof M_AA_DEEP_SEA_SHOP_BUY {
    return M_AA_DEEP_SEA_SHOP_BUY;
  }
}

/** Sells goods for conches from the deep sea. */
export class DeepSeaShopPanel extends EventShopPanel {
  constructor() {
    super({
      Row: DeepSeaShopItem,
      manager: DeepSeaTreasureManager.getInstance(),
      title: 7730400,
      booth: 'deep_sea_treasure_json.sea_booth_png',
      slogan: 7730401,
      updates: [EventName.UPDATE_DEEP_SEA_VIEW, EventName.DEEP_SEA_BUY_RETURN_SUCCESS],
    });
  }
}
