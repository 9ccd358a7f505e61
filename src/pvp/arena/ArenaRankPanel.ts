/*
 * Fits the arena's rank list into the general rank window, which is given ARENA_RANK_VO_UPDATE as
 * its event. The entries come from the rank answer, while the player's own place and power come
 * from the arena's data.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Point } from '#engine/display/DisplayObject';
import type { Ranking } from '#social/chart/RankBoard';
import { RankRow } from '#social/chart/RankRow';
import { RankWindow } from '#social/chart/RankWindow';
import { ArenaManager } from './ArenaManager';

const TITLE = 2;
const TEXT_FIGHT = 64004;
const CLOSES_TOWARDS: Point = { x: 536, y: 96 };

class ArenaRankItemView extends RankRow {}

export class ArenaRankPanel extends RankWindow {
  constructor() {
    super(TITLE, EventName.ARENA_RANK_VO_UPDATE, ArenaRankItemView);
  }

  override getCloseTargetPos(): Point {
    return CLOSES_TOWARDS;
  }

  protected ranking(): Ranking {
    const { rankList, arenaVo } = ArenaManager.getInstance();
    // The list is null until its first answer, which differs from an answer without any entries.
    const entries = rankList?.map(({ rank, name, fight, headPic, vipLvl, level }) => ({
      place: rank,
      name,
      value: `${fight}`,
      headId: headPic,
      vipLevel: vipLvl,
      level,
    }));
    // Without arenaVo both values are undefined.
    const own = { ownPlace: arenaVo?.myRank, ownValue: arenaVo?.fight.toString() };
    return [entries ?? null, { heading: LanguageUtil.getLanguage(TEXT_FIGHT), ...own }];
  }
}
