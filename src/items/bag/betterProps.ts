import { ArrayUtls } from '#core/util/ArrayUtls';
import { PropManager } from '../prop/PropManager';
import type { PropVo } from '../prop/PropVo';

const equipOf = ({ tid }: PropVo) => PropManager.getInstance().getEquipPropConfigData(tid);
const tooHigh = (prop: PropVo, level: number) => (equipOf(prop)?.limitLv ?? 0) > level;

/** The jewel or piece of equipment whose configured attributes are worth most, if that is more than `least`. */
export function mostValuable(candidates: readonly PropVo[], least: number, level: number): PropVo | null {
  let best: PropVo | null = null;
  let most = least;
  for (const prop of candidates) {
    const attributes = PropManager.getInstance().getJewelPropConfigData(prop.tid)?.propertys ?? equipOf(prop)?.baseAtts;
    if (!attributes || tooHigh(prop, level)) continue;
    const worth = ArrayUtls.sum(attributes, ({ value }) => value);
    if (worth <= most) continue;
    best = prop;
    most = worth;
  }
  return best;
}

/** The best piece of equipment that a hero of this level can wear, if it is better than the worn one. */
export function betterEquip(candidates: readonly PropVo[], worn: PropVo | null, level: number): PropVo | null {
  let best = worn;
  let most = worn ? (equipOf(worn)?.baseFight ?? 0) : -1;
  for (const prop of candidates) {
    const equip = equipOf(prop);
    if (!equip || equip.limitLv > level || equip.baseFight < most) continue;
    if (best && equip.baseFight === most && prop.fight <= best.fight) continue;
    best = prop;
    most = equip.baseFight;
  }
  return best === worn ? null : best;
}
