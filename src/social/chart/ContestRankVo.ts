import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_NO_RANKING } from '#core/text/words';
import type { Int16 } from '#core/wire/Int16';
import type { Int64 } from '#core/wire/Int64';
import type { Ranking } from './RankBoard';
import type { RankEntry } from './RankEntry';

const TEXT_NAMELESS = 994225;

/** The fields that the wire records of all contests share. */
interface RankMsg {
  readonly rank: Int16;
  readonly playerId: Int64;
  readonly playerName: string;
  readonly vip: Int16;
  readonly camp: Int16;
  readonly avatar: number;
  readonly headFrame: Int16;
  readonly score: Int64;
}

interface RankingMsg<Row extends RankMsg> {
  readonly rankList: readonly Row[];
  readonly myRank: Row;
}

/** A player's place in a contest. */
export class ContestRankVo {
  /** From 1. The player's own place is 0 while he isn't ranked. */
  readonly rank: number;
  readonly playerId: string;
  readonly playerName: string;
  readonly vip: number;
  readonly camp: number;
  readonly avatar: number;
  readonly headFrame: number;
  readonly score: number;

  constructor(row: RankMsg) {
    this.rank = row.rank.value;
    this.playerId = row.playerId.toString();
    this.playerName = row.playerName;
    this.vip = row.vip.value;
    this.camp = row.camp.value;
    this.avatar = row.avatar;
    this.headFrame = row.headFrame.value;
    this.score = Number(row.score.toString());
  }

  /** The record in the form that ranking rows show. */
  get entry(): RankEntry {
    return {
      place: this.rank,
      // Nobody holds a place without a name, so a tap on it opens no player card.
      playerId: this.playerName ? this.playerId : undefined,
      name: this.playerName || LanguageUtil.getLanguage(TEXT_NAMELESS),
      value: `${this.score}`,
      headId: this.avatar,
      headFrameId: this.headFrame,
      vipLevel: this.vip,
      camp: this.camp,
    };
  }
}

export interface ContestRanking<Vo extends ContestRankVo = ContestRankVo> {
  /** Sorted by place. */
  readonly list: readonly Vo[];
  readonly own: Vo;
}

export const rankingOf = <Row extends RankMsg, Vo extends ContestRankVo>(
  { rankList, myRank }: RankingMsg<Row>,
  make: (row: Row) => Vo,
): ContestRanking<Vo> => ({
  list: rankList.map(make).sort((a, b) => a.rank - b.rank),
  own: make(myRank),
});

/** What a `RankBoard` shows of this ranking. `ranking` is null until it has arrived. */
export const boardOf = (
  ranking: ContestRanking | null,
  heading: string,
  emptyTextId: number = TEXT_NO_RANKING,
): Ranking => [
  ranking?.list.map(({ entry }) => entry) ?? null,
  {
    heading,
    ownPlace: ranking?.own.rank,
    ownValue: ranking?.own.entry.value,
    hint: ranking ? LanguageUtil.getLanguage(emptyTextId) : undefined,
  },
];
