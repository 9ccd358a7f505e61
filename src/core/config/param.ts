import { SysParamManager } from './SysParamManager';

/** A system parameter that is a number; 0 where the configuration has none. */
export const param = (id: number): number => SysParamManager.getInstance().getSysParameter(id) ?? 0;

/** The same for a list; empty where the configuration has none. */
export const listParam = (id: number): readonly number[] =>
  SysParamManager.getInstance().getSysParameter<number[]>(id) ?? [];
