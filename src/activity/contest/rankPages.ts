import type { BusEvent, Signal } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_NO_RANKING } from '#core/text/words';
import type { ContestRanking } from '#social/chart/ContestRankVo';
import { LiveRankPage } from '#social/chart/LiveRankPage';
import type { RankAwardList } from '#social/chart/RankAwardList';
import type { RankBoard } from '#social/chart/RankBoard';
import type { RankRow } from '#social/chart/RankRow';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { StagedContestManager } from './StagedContestManager';

const TEXT_SCORE = 33446;
const TEXT_NO_STAGE_RANKING = 994414;
const TITLE_RANKING = 267;
const AWARDS = { width: 588, height: 858, x: 18, y: 62 };
export const AWARDS_ROOM = 776;

function showRanking(
  board: RankBoard,
  ranking: ContestRanking | null,
  Row: typeof RankRow,
  emptyTextId = TEXT_NO_RANKING,
): void {
  board.Row ??= Row;
  board.show(ranking?.list.map(({ entry }) => entry) ?? null, {
    heading: LanguageUtil.getLanguage(TEXT_SCORE),
    hint: ranking ? LanguageUtil.getLanguage(emptyTextId) : undefined,
    ownPlace: ranking?.own.rank,
    ownValue: ranking?.own.entry.value,
  });
}

/** A contest's ranking, and the event at which it changes. */
export interface RankingSource {
  readonly contest: StagedContestManager;
  readonly changed: Signal;
  readonly Row: typeof RankRow;
}

export interface StageRankingSource extends RankingSource {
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

  protected draw(board: RankBoard): void {
    const { contest, Row } = this.source;
    showRanking(board, contest.stageRanking, Row, TEXT_NO_STAGE_RANKING);
  }
}

/** The ranking of a whole contest. The code that opens this window has to ask the server for the ranking. */
export abstract class ContestRankPanel extends PopPanel {
  gBoard: RankBoard;

  constructor() {
    super('skins.thousandFloorsTowerRankPanel', Frame.DIALOG);
    this.setSubImgTitle(TITLE_RANKING);
  }

  protected abstract get source(): RankingSource;

  override active(): void {
    super.active();
    const { contest, changed, Row } = this.source;
    showRanking(this.gBoard, null, Row);
    this.listen(changed, () => showRanking(this.gBoard, contest.ranking, Row));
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
