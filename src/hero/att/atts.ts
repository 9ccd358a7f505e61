import { type ListCell, listOf } from '#core/config/listOf';
import { AttVo } from './AttVo';
import type { AttMsgVo } from './messages';

/** An attribute and its value, as tables spell them. */
export interface AttCell {
  readonly type: number;
  readonly val: number;
}

export const attsOf = (cells?: ListCell<AttCell>): AttVo[] =>
  listOf(cells).map(({ type, val }) => new AttVo(Number(type), Number(val)));

/** Turns the attributes of a message into records. */
export const attsOfMessage = (list: readonly AttMsgVo[]): AttVo[] =>
  list.map(({ type, value }) => new AttVo(type.value, value));
