import type { BusEvent, Signal } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { boardOf } from '#social/chart/ContestRankVo';
import { LiveRankPage } from '#social/chart/LiveRankPage';
import type { RankAwardList } from '#social/chart/RankAwardList';
import type { Ranking } from '#social/chart/RankBoard';
import type { RankRow } from '#social/chart/RankRow';
import { RankWindow } from '#social/chart/RankWindow';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { StagedContestManager } from './StagedContestManager';

const TEXT_SCORE = 33446;
const TEXT_NO_STAGE_RANKING = 994414;
const TITLE_RANKING = 267;
const AWARDS = { width: 588, height: 858, x: 18, y: 62 };
export const AWARDS_ROOM = 776;

export interface StageRankingSource {
  readonly contest: StagedContestManager;
  readonly Row: typeof RankRow;
  /** The event at which the ranking changes. */
  readonly changed: Signal;
  /** The event at which another stage is chosen. */
  readonly chosen: Signal;
  /** The event at which the whole contest changes, for example since a stage has ended. */
  readonly renewed: Signal;
  readonly ask: () => void;
}

/**
 * The ranking of the chosen stage. The page asks the server for it each time it is shown, and again when the contest
 * changes.
 */
export abstract class StageRankPage extends LiveRankPage {
  protected abstract get source(): StageRankingSource;

  protected get changes(): readonly BusEvent[] {
    return [this.source.changed];
  }

  override active(): void {
    const { ask, chosen, renewed } = this.source;
    ask();
    super.active();
    this.listen(renewed, ask);
    this.listen(chosen, () => {
      ask();
      this.showFromTop();
    });
  }

  protected get Row(): typeof RankRow {
    return this.source.Row;
  }

  protected ranking(): Ranking {
    return boardOf(this.source.contest.stageRanking, LanguageUtil.getLanguage(TEXT_SCORE), TEXT_NO_STAGE_RANKING);
  }
}

/** The ranking of a whole contest. */
export abstract class ContestRankPanel extends RankWindow {
  constructor(
    private readonly contest: StagedContestManager,
    changed: Signal,
    Row: typeof RankRow,
  ) {
    super(TITLE_RANKING, changed, Row, 'skins.ContestRankPanel');
  }

  protected ranking(): Ranking {
    return boardOf(this.contest.ranking, LanguageUtil.getLanguage(TEXT_SCORE));
  }

  override active(): void {
    super.active();
    // The manager may still have the ranking of an earlier contest.
    this.gBoard.show(...boardOf(null, LanguageUtil.getLanguage(TEXT_SCORE)));
  }
}

/** The awards for each place in the whole contest. `awards` has to be as high as `AWARDS_ROOM`. */
export abstract class ContestRankAwardPanel extends PopPanel {
  constructor(titleId: number, awards: RankAwardList) {
    super(undefined, Frame.DIALOG);
    this.setSize(AWARDS.width, AWARDS.height);
    this.setSubImgTitle(titleId);
    this.addChild(awards).position.set(AWARDS.x, AWARDS.y);
  }
}
