import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Ranking } from '#pve/stage/RankWindow';
import type { MergeSeasonRankMsgVo } from './messages';

const TEXT_EMPTY = 58050;

/** What a board shows of a season's or a day's ranking, which is null while it is on its way. */
export function rankingOf(
  ranking: { rankList: readonly MergeSeasonRankMsgVo[]; myRank: MergeSeasonRankMsgVo } | null,
  heading: string,
): Ranking {
  if (!ranking) return [null, { heading }];
  const entries = ranking.rankList.map((row) => ({
    place: row.rank.value,
    name: row.playerName,
    value: row.score.toString(),
    playerId: row.playerId.toString(),
    headId: row.avatar,
    headFrameId: row.headFrame.value,
    vipLevel: row.vip.value,
    camp: row.camp.value,
  }));
  const { rank, score } = ranking.myRank;
  return [
    entries.sort((a, b) => a.place - b.place),
    { heading, ownPlace: rank.value, ownValue: score.toString(), hint: LanguageUtil.getLanguage(TEXT_EMPTY) },
  ];
}
