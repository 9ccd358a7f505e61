/*
 * Feeds the common ranking window with the invasion's list and the player's own line. The base
 * class gets the update event and the row class; `ranking` turns the manager's present data into
 * what the window shows.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_NO_RANKING } from '#core/text/words';
import type { Ranking } from '#social/chart/RankBoard';
import { RankRow } from '#social/chart/RankRow';
import { RankWindow } from '#social/chart/RankWindow';
import { NanbanInvasionManager } from './NanbanInvasionManager';

const { getLanguage } = LanguageUtil;
const TITLE = 267;
const TEXT_SCORE = 1020066;

class NanbanInvasionRankItem extends RankRow {}

export class NanbanInvasionRankPanel extends RankWindow {
  constructor() {
    super(TITLE, EventName.NANBAN_INVASION_RANK_UPDATE, NanbanInvasionRankItem);
  }

  protected ranking(): Ranking {
    const { rankList, rankInList, myRank, score } = NanbanInvasionManager.getInstance();
    // The spread keeps the fields of the message row and adds the names that a `Ranking` uses.
    const entries = rankList.map((row) => ({
      ...row,
      place: row.rank,
      name: row.playerName,
      value: getLanguage(TEXT_SCORE) + row.score,
      vipLevel: row.vipLv,
      level: row.playerLv,
    }));
    const ownValue = getLanguage(TEXT_SCORE) + score;
    // The place found in the list wins; if that is 0, the rank sent with the invasion data is
    // used.
    return [entries, { ownPlace: rankInList || myRank, ownValue, hint: getLanguage(TEXT_NO_RANKING) }];
  }
}
