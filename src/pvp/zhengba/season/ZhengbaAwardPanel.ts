/*
 * Fills the season's award window with three tabs: the tasks for reaching a score, the daily
 * ranking and the season's ranking. The classes here only supply data and texts to the shared
 * window and pages they extend. They read ZhengbaSeasonManager at the moment they are asked and
 * keep no copy. A claim leaves as an event, and the new state comes back through the manager.
 */
import type { Claim } from '#activity/shared/ClaimRow';
import { claimStateOf } from '#activity/shared/ClaimState';
import { SceneManager } from '#core/app/SceneManager';
import { EventName } from '#core/bus/EventName';
import { StageAwardItem } from '#pve/stage/StageAwardWindow';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { ScoreAwardPage, ScoreAwardWindow, scoreGoalText } from '../../shared/ScoreAwardWindow';
import { TopRankAwardPage } from '../../totalWar/TopRankAwardPage';
import { SEASON_CHANGES } from './seasonViews';
import { ZhengbaSeasonStage } from './stages';
import { TaskStatus, ZhengbaSeasonManager } from './ZhengbaSeasonManager';

const TEXT_NOT_BEGUN = 1020069;
const TEXT_NOT_SIGNED_UP = 1020070;
/**
 * In the order of the classes in initClasss; a tab added to one list needs its place in the other.
 */
const TAB_TEXTS = [1020071, 1020072, 1020073];

const season = () => ZhengbaSeasonManager.getInstance();

class ZhengbaTaskAwardItem extends StageAwardItem {}

class ZhengbaTaskTabView extends ScoreAwardPage {
  protected readonly Row = ZhengbaTaskAwardItem;
  protected readonly changes = SEASON_CHANGES;

  protected claims(): Claim[] {
    return season()
      .tasks.all()
      .map(({ id, count, award, status }) => ({
        title: scoreGoalText(season().score, count),
        awards: award,
        state: claimStateOf(status, [TaskStatus.LOCKED, TaskStatus.READY, TaskStatus.TAKEN]),
        // ZhengbaSeasonController receives the id and sends the request. The task counts as taken
        // once the manager has stored the server's new list of ids.
        claim: () => this.appDispatcher(EventName.SEND_ZHENGBA_SEASON_GET_TASK_AWARD, id),
        go: () => this.goToMap(),
      }));
  }

  /**
   * Leads the player to where score is earned. When the map is already open behind the windows,
   * closing them is enough; otherwise the map is asked for by event.
   */
  private goToMap(): void {
    const { stage, isSignUp } = season();
    if (stage !== ZhengbaSeasonStage.COMPETITION) Message.say(TEXT_NOT_BEGUN);
    else if (!isSignUp) Message.say(TEXT_NOT_SIGNED_UP);
    else if (SceneManager.getInstance().inZhengbaMap()) PopPanelManager.closeAll();
    else this.appDispatcher(EventName.SHOW_ZHENGBA);
  }
}

class ZhengbaDailyRankAwardTabView extends TopRankAwardPage {
  protected get rows() {
    return season().dailyRankAwards.all();
  }
}

class ZhengbaSeasonRankAwardTabView extends TopRankAwardPage {
  protected get rows() {
    return season().rankAwards.all();
  }
}

export class ZhengbaAwardPanel extends ScoreAwardWindow {
  protected readonly changes = SEASON_CHANGES;

  protected override initClasss(): void {
    this.gClass = [ZhengbaTaskTabView, ZhengbaDailyRankAwardTabView, ZhengbaSeasonRankAwardTabView];
  }

  protected get tabTexts(): readonly number[] {
    return TAB_TEXTS;
  }

  protected hasAward(): boolean {
    // Covers the score tasks only. The season's box has its own check, checkSeasonAward, and is
    // claimed in the season's main window.
    return season().checkHasStageAward();
  }
}
