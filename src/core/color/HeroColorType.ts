/** The camp that a hero belongs to. */
export const HeroColorType = { WEI: 1, SHU: 2, WU: 3, QUN: 4 } as const;
