import { rowsOf } from '#content/tables';
import { PropType } from '#core/const/PropType';
import type { EquipPropConfigVo } from '#items/prop/configs';
import { PropMsgVo } from '#items/prop/messages';
import type { PropConfigVo } from '#items/prop/PropConfigVo';
import { make, type Values } from '../records';

/** A number of items of one template. */
export interface Amount {
  readonly tid: number;
  readonly count: number;
}

/** Items that don't stack: their pieces differ, or the player picks a single piece by its id. */
const SINGLE: readonly (number | undefined)[] = [
  PropType.EQUIP,
  PropType.GOD_EQUIP,
  PropType.DRAGON_SOUL,
  PropType.HERO_CARD,
  PropType.TREASURE,
];

/** What all items of a template have in common. */
export const PROPS = rowsOf<Partial<PropConfigVo>>('prop');
const EQUIPS = rowsOf<Partial<EquipPropConfigVo>>('equip');

const workOn = (prop: PropMsgVo) =>
  prop.strengthenLv.value +
  prop.level.value +
  prop.star.value +
  prop.jewelList.filter(({ tempId }) => tempId > 0).length;

/** What the player owns besides currencies and what his heroes wear. */
export class Bag {
  readonly props = new Map<number, PropMsgVo>();
  private lastId = 0;

  /** Adds items, and returns the records that have changed. Items that stack are added to the stack that is there. */
  put({ tid, count }: Amount, fresh: () => Values<PropMsgVo>): PropMsgVo[] {
    if (SINGLE.includes(PROPS[tid]?.type)) return Array.from({ length: count }, () => this.add(tid, 1, fresh()));
    const stack = this.find(tid);
    if (!stack) return [this.add(tid, count, fresh())];
    stack.count += count;
    return [stack];
  }

  /** The stacks and pieces of a template. Those come first that the player has improved least. */
  allOf(tid: number): PropMsgVo[] {
    return [...this.props.values()].filter((prop) => prop.tid === tid).sort((a, b) => workOn(a) - workOn(b));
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
