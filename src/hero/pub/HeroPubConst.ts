import { LanguageUtil } from '#core/text/LanguageUtil';

export const GradeKind = { HERO: 1, CARD: 2, ITEM: 3 } as const;

/** Text ids by kind, and then by quality from white on. The last one is for all other qualities. */
const GRADE_TEXTS: Readonly<Record<number, readonly number[] | undefined>> = {
  [GradeKind.HERO]: [994322, 994322, 994323, 994324, 994325, 994326, 1000189],
  [GradeKind.CARD]: [994316, 994317, 994318, 994319, 994320, 994321, 1000190],
  [GradeKind.ITEM]: [994339, 994340, 994341, 994342, 994343, 994344, 1000191],
};

export const HeroPubConst = {
  getNameByQuality(quality: number, kind: number): string {
    const texts = GRADE_TEXTS[kind];
    return texts ? LanguageUtil.getLanguage(texts[quality - 1] ?? texts[texts.length - 1]) : '';
  },
};
