import type { PrayType } from './messages';

// A tab counts from 0, a type from 1. Some events carry the tab, others the type.
export const prayTypeOf = (tab: number): PrayType => (tab + 1) as PrayType;
export const tabOf = (type: PrayType): number => type - 1;
