import { rowsOf } from '#content/tables';

/** A system parameter that is a number, as the client reads it. */
export const parameter = (id: number): number => rowsOf<{ num: number }>('sysParam')[id]?.num ?? 0;
