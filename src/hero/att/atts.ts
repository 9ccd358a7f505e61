import { AttVo } from './AttVo';
import type { AttMsgVo } from './messages';

/** So much of an attribute, as tables write it. */
export interface AttCell {
  readonly type: number;
  readonly val: number;
}

export const attsOf = (cells: readonly AttCell[] = []): AttVo[] => cells.map(({ type, val }) => new AttVo(type, val));

/** The same of the server's records. */
export const attsOfMessage = (list: readonly AttMsgVo[]): AttVo[] =>
  list.map(({ type, value }) => new AttVo(type.value, value));
