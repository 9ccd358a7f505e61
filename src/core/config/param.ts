import { SysParamManager } from './SysParamManager';

/** The value of a system parameter; 0 if the configuration doesn't have it. */
export const param = (id: number): number => SysParamManager.getInstance().getSysParameter(id) ?? 0;

/** The value of a system parameter that is a list; empty if the configuration doesn't have it. */
export const listParam = (id: number): readonly number[] =>
  SysParamManager.getInstance().getSysParameter<number[]>(id) ?? [];
