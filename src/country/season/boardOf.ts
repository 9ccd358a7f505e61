import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_NO_RANKING } from '#core/text/words';
import type { ContestRanking } from '#social/chart/ContestRankVo';
import type { Ranking } from '#social/chart/RankWindow';

/** The data that a `RankBoard` needs to show this ranking. `ranking` is null until it has arrived. */
export const boardOf = (ranking: ContestRanking | null, heading: string): Ranking => [
  ranking?.list.map(({ entry }) => entry) ?? null,
  {
    heading,
    ownPlace: ranking?.own.rank,
    ownValue: ranking?.own.entry.value,
    hint: ranking ? LanguageUtil.getLanguage(TEXT_NO_RANKING) : undefined,
  },
];
