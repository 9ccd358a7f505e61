import { rowsOf } from '#content/tables';

const ROWS = Object.values(rowsOf<{ fun_id: number; level?: number }>('functionOpen'));

/** The level of the main city at which a function opens. */
export const opensAt = (functionId: number): number => ROWS.find((row) => row?.fun_id === functionId)?.level ?? 0;
