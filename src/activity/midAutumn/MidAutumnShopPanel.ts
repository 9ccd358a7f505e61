/*
 * Fits the shared event shop to the festival. A row turns a purchase into an attempt on the bus,
 * carrying the good's id, and names the message class that answers it. The panel hands its base
 * class this row, the manager, the texts and the events that count as updates.
 */
import { EventName } from '#core/bus/EventName';
import { type Attempt, attempt } from '#core/wire/Attempt';
import { EventShopPanel, EventShopRow } from '../drawShared/EventShop';
import { MidAutumnManager } from './MidAutumnManager';
import { M_AA_MID_AUTUMN_SHOP_BUY } from './messages';

export class MidAutumnShopItem extends EventShopRow {
  protected request(id: number): Attempt {
    return attempt(EventName.REQUEST_MID_AUTUMN_SHOP_BUY, id);
  }

  protected get Answer(): typeof M_AA_MID_AUTUMN_SHOP_BUY {
    return M_AA_MID_AUTUMN_SHOP_BUY;
  }
}

/** The festival's shop. */
export class MidAutumnShopPanel extends EventShopPanel {
  constructor() {
    super({
      Row: MidAutumnShopItem,
      manager: MidAutumnManager.getInstance(),
      title: 7731300,
      booth: 'midAutumn_json.fair_png',
      slogan: 7731302,
      updates: [EventName.UPDATE_MID_AUTUMN_VIEW, EventName.MID_AUTUMN_BUY_RETURN_SUCCESS],
    });
  }
}
