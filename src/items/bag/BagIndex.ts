/*
 * Files each item of the bag under four numbers at once, so that a lookup needn't search the whole
 * bag. The lists hold the same `PropVo` objects as `ids`, and callers get the lists themselves,
 * not copies.
 */
import type { PropVo } from '../prop/PropVo';

const NONE: readonly PropVo[] = [];

/** Lists of items by a number that they have in common. */
class Groups {
  private readonly lists = new Map<number, PropVo[]>();

  get(key: number): readonly PropVo[] {
    return this.lists.get(key) ?? NONE;
  }

  add(key: number, prop: PropVo): void {
    const list = this.lists.get(key);
    if (list) list.push(prop);
    else this.lists.set(key, [prop]);
  }

  remove(key: number, prop: PropVo): void {
    const list = this.lists.get(key);
    const index = list?.indexOf(prop) ?? -1;
    if (index >= 0) list?.splice(index, 1);
  }

  /**
   * Sorts in place. `add` only appends, so an ordered list must be sorted again afterwards.
   */
  sort(key: number, order: (first: PropVo, second: PropVo) => number): void {
    this.lists.get(key)?.sort(order);
  }
}

/** Finds the items of the bag by id, type, template or page. */
export class BagIndex {
  readonly ids = new Map<number, PropVo>();
  readonly types = new Groups();
  readonly tabs = new Groups();
  readonly templates = new Groups();

  add(prop: PropVo): void {
    this.ids.set(prop.id, prop);
    this.types.add(prop.type, prop);
    this.tabs.add(prop.tabType, prop);
    this.templates.add(prop.tid, prop);
  }

  /**
   * The item's present numbers lead to its lists, so it must leave a list before that number
   * changes.
   */
  remove(prop: PropVo): void {
    this.ids.delete(prop.id);
    this.types.remove(prop.type, prop);
    this.tabs.remove(prop.tabType, prop);
    this.templates.remove(prop.tid, prop);
  }
}
