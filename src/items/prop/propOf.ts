import type { PropMsgVo } from './messages';
import { PropVo } from './PropVo';

/** An item that comes with an answer, and that neither the bag nor a hero keeps. */
export function propOf(message: PropMsgVo): PropVo {
  const prop = new PropVo();
  prop.parsePropMsgData(message);
  prop.updatePropMsgData(message);
  return prop;
}

/** So many of an item, as messages and tables name awards and costs. */
export const awardOf = ({ tid, count }: { readonly tid: number; readonly count: number }): PropVo =>
  sampleOf(tid, { count });

/** The picture of an item that is known by its number alone. */
export const iconUrlOf = (tid: number): string => sampleOf(tid).iconUrl;

/** A piece that nobody owns, to show what one would look like. */
export function sampleOf(tid: number, values: Partial<PropVo> = {}): PropVo {
  return Object.assign(new PropVo(), { tid }, values);
}
