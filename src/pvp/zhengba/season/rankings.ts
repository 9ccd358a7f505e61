/*
 * Provides two ranking windows, one that shows the season's score and one that shows the fight of
 * its members. Each names in its constructor the event that belongs to its list, and its `ranking`
 * reads the current list from `ZhengbaSeasonManager`. Both pass the rows through `rankingOf`,
 * which makes the entries and texts that `RankWindow` takes.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_NO_RANKING } from '#core/text/words';
import { offerHelp } from '#guide/help/offerHelp';
import { RoleManager } from '#player/role/RoleManager';
import type { Ranking } from '#social/chart/RankBoard';
import { RankRow } from '#social/chart/RankRow';
import { RankWindow } from '#social/chart/RankWindow';
import { nameWithServer } from '../../shared/Combatant';
import { CAMP_STYLE, SEASON_HELP } from './seasonViews';
import { type ZhengbaRankVo, ZhengbaSeasonManager } from './ZhengbaSeasonManager';

const HEADING_TEXTS = { score: 7617407, fight: 1020063 };

/**
 * `value` picks both the number shown and its heading: a row with a score of 50 and a fight of 900
 * gives '900' for 'fight'. The place comes from the row's own `rank` and not from its position in
 * the list.
 */
function rankingOf(rows: readonly ZhengbaRankVo[] | null, value: 'score' | 'fight', own: number): Ranking {
  const entries = rows?.map((row) => ({
    place: row.rank.value,
    name: nameWithServer(row.playerId.toString(), row.playerName),
    value: `${row[value]}`,
    playerId: row.playerId.toString(),
    headId: row.headId,
    headFrameId: row.headFrameId.value,
    vipLevel: row.vipLv.value,
    camp: row.camp.value,
    campStyle: CAMP_STYLE,
  }));
  const heading = LanguageUtil.getLanguage(HEADING_TEXTS[value]);
  // While `rows` is null, entries and hint are both null, so the text for an empty ranking isn't
  // given before there is a list. An empty list is truthy and does get it.
  return [entries ?? null, { heading, ownValue: `${own}`, hint: entries && LanguageUtil.getLanguage(TEXT_NO_RANKING) }];
}

class ZhengbaRankItem extends RankRow {}

export class ZhengbaSeasonRankPanel extends RankWindow {
  constructor() {
    super(267, EventName.ZHENGBA_SEASON_RANK_UPDATE, ZhengbaRankItem);
    offerHelp(this, SEASON_HELP, 'dialog');
  }

  protected ranking(): Ranking {
    const { rankList, score } = ZhengbaSeasonManager.getInstance();
    return rankingOf(rankList, 'score', score);
  }
}

class ZhengbaSeasonMemberItem extends RankRow {}

export class ZhengbaMembersPanel extends RankWindow {
  constructor() {
    super(450, EventName.ZHENGBA_SEASON_MEMBER_LIST_UPDATE, ZhengbaSeasonMemberItem);
    offerHelp(this, SEASON_HELP, 'dialog');
  }

  protected ranking(): Ranking {
    return rankingOf(ZhengbaSeasonManager.getInstance().memberList, 'fight', RoleManager.selfPlayerVo.fight);
  }
}
