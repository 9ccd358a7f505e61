/*
 * Fills the pages of the war's window: the nation's goals, the player's own goals and the ranking
 * by damage. All of them read from `CountryWarManager`, which also holds the chosen group in
 * `select`, so a page keeps no choice of its own. The manager's events tell a page when its rows
 * have changed or another group was chosen, and the page then reads the rows again.
 */
import { type Claim, ClaimRow } from '#activity/shared/ClaimRow';
import { ClaimState } from '#activity/shared/ClaimState';
import { type BusEvent, EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import type { CellSource } from '#engine/list/List';
import { LiveRankPage } from '#social/chart/LiveRankPage';
import type { Ranking } from '#social/chart/RankBoard';
import { RankRow } from '#social/chart/RankRow';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { SlidingGoalPage } from '../contest/SlidingGoalPage';
import { CountryWarManager } from './CountryWarManager';
import { M_NATION_TASK_UPDATE } from './messages';
import { type NationGoalTaskVo, WarTargetKind } from './records';

const TEXT_DAMAGE = 994410;
const TEXT_NO_RANKING = 994414;

const wars = () => CountryWarManager.getInstance();

export class CountryWarTargetItem extends ClaimRow<NationGoalTaskVo> {
  protected describe({ taskId, tips, award, status, count, need_count }: NationGoalTaskVo): Claim {
    return {
      title: tips,
      awards: award,
      state: status,
      progress: [count, need_count],
      // An update can be about other tasks, so the message alone doesn't prove success. The awards
      // are shown only when this task counts as taken in the manager.
      claim: () =>
        attempt(EventName.REQ_NATION_TASK, taskId)
          .until(M_NATION_TASK_UPDATE, () => wars().getTaskVo(taskId)?.status === ClaimState.TAKEN)
          .done(() => this.tellWon(award)),
      go() {
        // The windows would otherwise stay open over the map.
        PopPanelManager.closeAll();
        GameDispatcher.send(EventName.ENTER_WARFARE_MAP);
      },
    };
  }
}

/** The page with the nation's goals for the chosen group of cities. */
export class CountryWarTargetTab extends SlidingGoalPage<NationGoalTaskVo> {
  /**
   * The page of the player's own goals differs only in this value, which `rows` uses as its
   * filter.
   */
  protected get kind(): number {
    return WarTargetKind.NATION;
  }

  protected get changes(): readonly BusEvent[] {
    return [CountryWarManager.UPDATE_TASK];
  }

  protected get chosen(): BusEvent {
    return CountryWarManager.UPDATE_SELECT_TYPE;
  }

  protected get cell(): CellSource {
    return CountryWarTargetItem;
  }

  protected idOf({ taskId }: NationGoalTaskVo): number {
    return taskId;
  }

  protected get rows(): NationGoalTaskVo[] {
    return wars().getTaskByLvAndType(wars().select, this.kind);
  }
}

export class CountryWarMyTargetTab extends CountryWarTargetTab {
  protected override get kind(): number {
    return WarTargetKind.OWN;
  }
}

class CountryWarRankItem extends RankRow {}

export class CountryWarRankTab extends LiveRankPage {
  protected get changes(): readonly BusEvent[] {
    return [CountryWarManager.UPDATE_RANK];
  }

  override active(): void {
    super.active();
    // Another group means another list, so the old scroll position has no meaning there. New data
    // for the ranking comes through `changes` instead.
    this.listen(CountryWarManager.UPDATE_SELECT_TYPE, this.showFromTop);
  }

  protected get Row(): typeof CountryWarRankItem {
    return CountryWarRankItem;
  }

  protected ranking(): Ranking {
    const { myRank, select } = wars();
    const rows = wars().getRankListByLvl(select);
    // Null says that no ranking has come for this group yet, while an empty list is a ranking
    // without players. The player's own place and value stay undefined until `myRank` is there.
    return [
      rows?.map(({ entry }) => entry) ?? null,
      {
        heading: LanguageUtil.getLanguage(TEXT_DAMAGE),
        hint: LanguageUtil.getLanguage(TEXT_NO_RANKING),
        ownPlace: myRank?.rank_id,
        ownValue: myRank?.entry.value,
      },
    ];
  }
}
