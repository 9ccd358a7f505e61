import { ConfigTable } from '#core/config/ConfigTable';
import { PropShopType } from '#core/const/PropShopType';
import { single } from '#engine/base/single';
import { PropShopManager } from '#pay/shop/PropShopManager';
import { BagManager } from '../bag/BagManager';
import { ResourceGetCfgVo } from './ResourceGetCfgVo';
import { ResourceGetConst } from './ResourceGetConst';

const { TYPE_WOOD, TYPE_STONE, TYPE_FOOD, TYPE_COPPER, GET_TYPE_BAG_USE, GET_TYPE_SHOP_BUY } = ResourceGetConst;

export type ResourceGetTable = Readonly<Record<string, Partial<ResourceGetCfgVo>>>;

/** The ways to get the four resources of the city. */
export class ResourceGetManager {
  /** The resources in the order of the window's tabs. */
  readonly typeList: readonly number[] = [TYPE_WOOD, TYPE_STONE, TYPE_FOOD, TYPE_COPPER];
  /** The templates that are used as soon as the player has bought them. */
  autoUseList: readonly number[] = [];
  private readonly ways = new ConfigTable(ResourceGetCfgVo, 'id');

  static getInstance(): ResourceGetManager {
    return single(ResourceGetManager);
  }

  parseConfigData(table: ResourceGetTable): void {
    this.ways.parse(table);
    const bought = this.ways.all().filter(({ getType }) => getType === GET_TYPE_SHOP_BUY);
    this.autoUseList = [...new Set(bought.map(({ param }) => param))];
  }

  /** The ways that the player can use now. */
  getResourceGetListByType(resource: number): ResourceGetCfgVo[] {
    return this.ways.all().filter((way) => way.type === resource && isOpen(way));
  }
}

/** Buying an item is offered only if the player has none to use. */
function isOpen({ getType, param }: ResourceGetCfgVo): boolean {
  const owned = BagManager.getInstance().getPropCountByTid(param) > 0;
  if (getType === GET_TYPE_BAG_USE) return owned;
  return getType !== GET_TYPE_SHOP_BUY || (!owned && canBuy(param));
}

function canBuy(tid: number): boolean {
  const shop = PropShopManager.getInstance();
  const good = shop.getPropShopInfoByPropId(PropShopType.PROP, tid);
  const bought = good && shop.getHasBuyNum(good.type, good.id);
  if (!bought) return false;
  return bought.hasBuyDayCount < good.propDayLimitCount || bought.hasBuyWeekCount < good.propWeekLimitCount;
}
