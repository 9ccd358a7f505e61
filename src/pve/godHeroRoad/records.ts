import type { Limit } from '#hero/own/teamRules';
import { type AmountCell, amountsOf } from '#items/prop/amounts';
import type { ThousandFloorsTowerDeployMonsterMsgVo } from '../stage/messages';
import type { GodHeroRoadRankInfoMsgVo } from './messages';

export const STAGE_STARS = 3;
export const CHAPTER_STARS = 30;
const BOSS_SORT = 10;

export type HeroRoadHeroListVo = ThousandFloorsTowerDeployMonsterMsgVo;
export type GodHeroRoadRankListVo = GodHeroRoadRankInfoMsgVo;

/** A stage. The player's progress isn't stored here but in the manager, since these records stay after a logout. */
export class GodHeroRoadInfoVo {
  id = 0;
  next_id = 0;
  /** The stage that needs a star before this one opens. */
  prev_id = 0;
  sort = 0;
  image = '';
  battle_scene = 0;
  recomend_fighting = 0;
  chapter = 0;
  star2_limit: readonly Limit[] = [];
  star3_limit: readonly Limit[] = [];
  star2_limit_desc = '';
  star3_limit_desc = '';
  first_award: readonly AmountCell[] = [];
  daily_award: readonly AmountCell[] = [];

  get isBoss(): boolean {
    return this.sort === BOSS_SORT;
  }

  get name(): string {
    return `${this.chapter}-${this.sort}`;
  }

  get firstAward() {
    return amountsOf(this.first_award);
  }

  get dailyAwardList() {
    return amountsOf(this.daily_award);
  }
}

export class GodHeroRoadChapterVo {
  id = 0;
  name = '';
  background_image = '';
  /** The chapter whose boss the player has to beat to open this chapter. */
  need_chapter = 0;
  /** The stars that the player needs to open this chapter. Only the first pair is used. */
  need_star: readonly (readonly [chapter: number, stars: number])[] = [];
}

/** One of a chapter's three star boxes. */
export class DayAwardConfigVo {
  id = 0;
  chapter = 0;
  needStar = 0;
  awardList: readonly { readonly tid: number; readonly count: number }[] = [];
}
