import { EventName } from '#core/bus/EventName';
import { BaseContainer } from '#ui/base/BaseContainer';
import { GoodsList } from './GoodsList';
import type { PropShopConfigVo } from './PropShopConfigVo';
import { PropShopItem } from './PropShopItem';
import { PropShopManager } from './PropShopManager';

const WIDTH = 612;
const GAP = 6;

/**
 * A list with the goods of a page, for use in any window. It asks the server for the player's purchases each time it is
 * shown, and follows their changes.
 */
export class PropShopList extends BaseContainer {
  private readonly list: GoodsList;

  constructor(
    private readonly page: number,
    height: number,
    private readonly isListed: (good: PropShopConfigVo) => boolean = () => true,
    Row: new () => PropShopItem = PropShopItem,
  ) {
    super();
    this.list = this.addChild(new GoodsList(Row, WIDTH, height, 0, GAP));
    // On tall phones the list grows with its parent.
    for (const part of [this, this.list]) part.anchors = { top: 0, bottom: 0 };
  }

  get cells(): PropShopItem[] {
    return this.list.shownCells as PropShopItem[];
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_PROPSHOP_VIEW, this.showGoods);
    this.showGoods();
    this.appDispatcher(EventName.SEND_PROPSHOP_REQ, this.page);
  }

  override deActive(): void {
    super.deActive();
    this.list.fill([]);
  }

  private showGoods(): void {
    const shop = PropShopManager.getInstance();
    if (!shop.hasCounts(this.page)) return;
    const goods = shop.getShopVoArray(this.page).filter(this.isListed);
    this.list.fill(goods);
    const place = goods.findIndex(({ propId }) => propId === shop.sought);
    shop.sought = 0;
    if (place > 0) this.list.scrollToIndex(place);
  }
}
