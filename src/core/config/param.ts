import { type ListCell, listOf } from './listOf';
import { SysParamManager } from './SysParamManager';

/** The value of a system parameter; 0 if the configuration doesn't have it. */
export const param = (id: number): number => SysParamManager.getInstance().getSysParameter(id) ?? 0;

/**
 * The value of a system parameter that is a list; empty if the configuration doesn't have it. Most parameters are
 * numbers, so the table may also have a number where the list has only one.
 */
export function listParam<Entry = number>(id: number): readonly Entry[] {
  const value = SysParamManager.getInstance().getSysParameter<ListCell<Entry> | Entry>(id);
  return typeof value === 'number' && value ? [value] : listOf(value as ListCell<Entry>);
}
