import { PropType } from '#core/const/PropType';
import type { EquipPropConfigVo } from '#items/prop/configs';
import { PropMsgVo } from '#items/prop/messages';
import type { PropConfigVo } from '#items/prop/PropConfigVo';
import { FIRST_ITEMS } from './firstItems';
import { make, type Values } from './records';
import { rowsOf } from './sample';

/** So many items of a template. */
export interface Amount {
  readonly tid: number;
  readonly count: number;
}

/** No two pieces of these are alike, so each lies alone. */
const SINGLE: readonly (number | undefined)[] = [PropType.EQUIP, PropType.GOD_EQUIP, PropType.DRAGON_SOUL];

/** What all items of a template have in common. */
export const PROPS = rowsOf<Partial<PropConfigVo>>('prop');
const EQUIPS = rowsOf<Partial<EquipPropConfigVo>>('equip');

/** What the player owns besides currencies and what his heroes wear. */
export class Bag {
  readonly props = new Map<number, PropMsgVo>();
  private lastId = 0;

  constructor() {
    for (const [tid, count, values] of FIRST_ITEMS) this.put({ tid, count }, values);
  }

  /** Puts items in, on those of their kind where they stack, and returns what has changed. */
  put({ tid, count }: Amount, values: Values<PropMsgVo> = {}): PropMsgVo[] {
    if (SINGLE.includes(PROPS[tid]?.type)) return Array.from({ length: count }, () => this.add(tid, 1, values));
    const stack = this.find(tid);
    if (!stack) return [this.add(tid, count, values)];
    stack.count += count;
    return [stack];
  }

  /** Takes items out; what is left of them, or null when there aren't so many. */
  take(id: number, count: number): PropMsgVo | null {
    const prop = this.props.get(id);
    if (!prop || count < 1 || prop.count < count) return null;
    prop.count -= count;
    if (!prop.count) this.props.delete(id);
    return prop;
  }

  find(tid: number): PropMsgVo | undefined {
    return [...this.props.values()].find((prop) => prop.tid === tid);
  }

  private add(tid: number, count: number, values: Values<PropMsgVo>): PropMsgVo {
    const { color = 0, sellprice = 0 } = PROPS[tid] ?? {};
    const { fight = 0, baseAtts = [] } = EQUIPS[tid] ?? {};
    const own = { id: ++this.lastId, tid, count, color, price: sellprice, fight, baseAttList: baseAtts };
    const prop = make(PropMsgVo, { ...own, ...values });
    this.props.set(prop.id, prop);
    return prop;
  }
}
