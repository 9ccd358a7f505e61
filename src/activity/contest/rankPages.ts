import type { BusEvent, Signal } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { RankPage } from '#country/contest/LivePage';
import type { RankAwardList } from '#country/contest/RankAwardList';
import type { RankBoard } from '#social/chart/RankBoard';
import type { RankRow } from '#social/chart/RankRow';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { ContestRanking } from './ranking';
import type { StagedContestManager } from './StagedContestManager';

const TEXT_SCORE = 33446;
const TEXT_NO_RANKING = 58050;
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

/** The ranking of the chosen stage, which is asked for whenever it is shown. */
export abstract class StageRankPage extends RankPage {
  protected abstract get contest(): StagedContestManager;
  /** With it another stage is chosen. */
  protected abstract get selectEvent(): Signal;
  protected abstract get rankEvent(): Signal;
  protected abstract get Row(): typeof RankRow;
  protected abstract ask(): void;

  protected get changes(): readonly BusEvent[] {
    return [this.selectEvent, this.rankEvent];
  }

  override active(): void {
    this.ask();
    super.active();
    this.listen(GameDispatcher.getInstance(), this.selectEvent, () => this.ask());
  }

  protected draw(board: RankBoard): void {
    showRanking(board, this.contest.stageRanking, this.Row, TEXT_NO_STAGE_RANKING);
  }
}

/** The ranking of a whole contest. Whoever opens it asks the server. */
export abstract class ContestRankPanel extends PopPanel {
  gBoard: RankBoard;

  constructor() {
    super('skins.thousandFloorsTowerRankPanel', Frame.DIALOG);
    this.setSize(588, 849);
    this.setSubImgTitle(TITLE_RANKING);
  }

  protected abstract get contest(): StagedContestManager;
  protected abstract get rankEvent(): Signal;
  protected abstract get Row(): typeof RankRow;

  override active(): void {
    super.active();
    showRanking(this.gBoard, null, this.Row);
    this.listen(GameDispatcher.getInstance(), this.rankEvent, () =>
      showRanking(this.gBoard, this.contest.ranking, this.Row),
    );
  }
}

/** What the places of a whole contest win. The list is as high as `AWARDS_ROOM`. */
export abstract class ContestRankAwardPanel extends PopPanel {
  constructor(titleId: number, awards: RankAwardList) {
    super(undefined, Frame.DIALOG);
    this.setSize(AWARDS.width, AWARDS.height);
    this.setSubImgTitle(titleId);
    this.addChild(awards).position.set(AWARDS.x, AWARDS.y);
  }
}
