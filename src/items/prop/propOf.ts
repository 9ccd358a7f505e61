import type { PropMsgVo } from './messages';
import { PropVo } from './PropVo';

/** The record of an item that an answer brings. It is neither in the bag nor on a hero. */
export function propOf(message: PropMsgVo): PropVo {
  const prop = new PropVo();
  prop.parsePropMsgData(message);
  prop.updatePropMsgData(message);
  return prop;
}

/** The record of an award or a cost, from the template and the count in a message or table. */
export const awardOf = ({ tid, count }: { readonly tid: number; readonly count: number }): PropVo =>
  sampleOf(tid, { count });

/** The address of an item's picture, by its template. */
export const iconUrlOf = (tid: number): string => sampleOf(tid).iconUrl;

/** A record of an item that nobody owns, to show the item. */
export function sampleOf(tid: number, values: Partial<PropVo> = {}): PropVo {
  return Object.assign(new PropVo(), { tid }, values);
}
