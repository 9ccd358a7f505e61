import type { PrayType } from './messages';

// Some events name a prayer by its tab, others by its type.
export const prayTypeOf = (tab: number): PrayType => (tab + 1) as PrayType;
export const tabOf = (type: PrayType): number => type - 1;
