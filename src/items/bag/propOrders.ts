import { GodEquipRows } from '../godEquip/GodEquipRows';
import { PropManager } from '../prop/PropManager';
import { PropTabType } from '../prop/PropTabType';
import type { PropVo } from '../prop/PropVo';

type Order = (first: PropVo, second: PropVo) => number;

/** Sorts by the first value, the greatest first; if it is equal, by the next one, and so on. */
const byMost =
  (...values: ((prop: PropVo) => number)[]): Order =>
  (first, second) => {
    for (const value of values) {
      const difference = value(second) - value(first);
      if (difference) return difference;
    }
    return 0;
  };

const baseFight = ({ tid }: PropVo) => PropManager.getInstance().getEquipPropConfigData(tid)?.baseFight ?? 0;

const sortEquipProp = byMost(
  ({ color }) => color,
  baseFight,
  ({ fight }) => fight,
  ({ id }) => id,
);

const sortDragonSoulProp = byMost(
  ({ color }) => color,
  ({ quenchLv }) => quenchLv,
  ({ fight }) => fight,
  ({ id }) => id,
);

export const sortGodEquipProp = byMost(
  ({ fight }) => fight,
  ({ tid }) => GodEquipRows.getInstance().suitOf(tid).star,
  ({ godEquipStarStep }) => godEquipStarStep,
  ({ godEquipQuality }) => godEquipQuality,
  ({ id }) => id,
);

/** By `sort`, the lowest first, then by quality, the best first. */
const sortCommonProp = byMost(
  ({ sort }) => -sort,
  ({ color }) => color,
  ({ tid }) => -tid,
  ({ id }) => -id,
);

export const compareById: Order = (first, second) => first.id - second.id;

const ORDERS: Readonly<Record<number, Order>> = {
  [PropTabType.EQUIP]: sortEquipProp,
  [PropTabType.GOD_EQUIP]: sortGodEquipProp,
  [PropTabType.DRAGON_SOUL]: sortDragonSoulProp,
};

/** The order of a page of the bag. */
export const orderOf = (tabType: number): Order => ORDERS[tabType] ?? sortCommonProp;
