/*
 * Builds the pages behind the tabs of a LadderBoard: one kind lists the levels, the other one of
 * the two lists of tasks. A page reads the manager through the controller, fills its list when it
 * becomes active and again after each change of the pass. Its rows pass claims back to the
 * controller. A pass supplies its own marker, task row and page classes through BoardParts, and
 * the board adds the controller and the height.
 */
import { type Claim, ClaimRow } from '#activity/shared/ClaimRow';
import { ClaimState } from '#activity/shared/ClaimState';
import { pageList } from '#activity/shared/pageList';
import { TimeUtil } from '#core/date/TimeUtil';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { goToTask } from '#guide/task/goToTask';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { LumScroller } from '#ui/list/LumScroller';
import { countDown, stopCountDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import type { Level } from './LadderManager';
import type { LadderMarker } from './LadderMarker';
import { LadderRow } from './LadderRow';
import type { LadderTask } from './ladderTables';
import type { TaskLadderController } from './TaskLadderController';

/** The height of the text above the list. */
const NOTE_HEIGHT = 34;

/** The classes that a pass adds. */
export interface BoardParts {
  readonly Marker: new () => LadderMarker;
  readonly TaskRow: new (controller: TaskLadderController, list: number) => LadderTaskRow;
  /** A class for each tab: the levels, and the two lists of tasks. */
  readonly pages: readonly (new (
    board: BoardSpec,
    tab: number,
  ) => BoardPage)[];
}

interface BoardSpec extends BoardParts {
  readonly controller: TaskLadderController;
  /** The height of a page. */
  readonly height: number;
}

/**
 * Connects the common level row to the controller. LadderRow decides when claiming or advancing is
 * offered.
 */
export class BoardLevelRow extends LadderRow {
  constructor(
    private readonly controller: TaskLadderController,
    marker: LadderMarker,
  ) {
    super(controller.manager, marker);
  }

  protected claim({ id }: Level): void {
    this.controller.claimLevel(id);
  }

  protected advance(): void {
    this.controller.showAdvanceView();
  }
}

export abstract class LadderTaskRow extends ClaimRow<LadderTask> {
  constructor(
    private readonly controller: TaskLadderController,
    private readonly list: number,
  ) {
    super();
  }

  /**
   * The text and the target come from the configured task, the state and the count from the track.
   * A task without a status is locked at 0.
   */
  protected describe({ id, desc, awardList, needCount, way }: LadderTask): Claim {
    const { controller, list } = this;
    const status = controller.manager.tasks[list].statusOf(id);
    return {
      title: desc,
      awards: awardList,
      state: status?.status ?? ClaimState.LOCKED,
      progress: [status?.count ?? 0, needCount],
      // The claim needs the list as well as the id, since each list keeps its statuses in a track
      // of its own.
      claim: () => controller.handIn(list, id),
      go: way.funId ? () => goToTask(way) : undefined,
    };
  }
}

/** A tab's page, which is a list with a text above it. */
abstract class BoardPage extends BaseContainer {
  gTxtNote: Label;
  protected readonly gList: LumScroller;

  constructor(
    protected readonly controller: TaskLadderController,
    makeRow: () => BoardLevelRow | LadderTaskRow,
    height: number,
  ) {
    super('skins.warriorsRewardTaskView');
    this.height = height;
    this.gList = this.addChild(pageList(makeRow, NOTE_HEIGHT, height, height));
  }

  override active(): void {
    super.active();
    // The event reports only later changes, so the page is also drawn once right away.
    this.listenPerFrame(this.controller.manager.ladder.changed, this.updateView);
    this.updateView();
  }

  /**
   * Runs on activation and after each change, so it must be able to run repeatedly on the same
   * page.
   */
  protected abstract updateView(): void;
}

export abstract class BoardLevelPage extends BoardPage {
  constructor({ controller, Marker, height }: BoardSpec) {
    // Every row needs a marker of its own, because LadderRow puts it into the row's holder and a
    // display object has only one parent.
    super(controller, () => new BoardLevelRow(controller, new Marker()), height);
    this.gTxtNote.text = LanguageUtil.getLanguage(controller.manager.ladder.texts.about);
  }

  override active(): void {
    super.active();
    // Comes after `super.active()`, which fills the list, so that the index fits the current
    // levels. If the first three levels are fully claimed and the fourth is ready, the list opens
    // at index 3. Later updates don't scroll.
    this.gList.scrollToIndex(this.controller.manager.getFristCanGetRewardItemOnRewardPage());
  }

  protected updateView(): void {
    this.gList.updateData(this.controller.manager.levels);
  }
}

export abstract class BoardTaskPage extends BoardPage {
  private readonly list: number;

  constructor({ controller, TaskRow, height }: BoardSpec, tab: number) {
    // Tab 0 holds the levels, so tabs 1 and 2 show the lists 0 and 1.
    const list = tab - 1;
    // The function uses the local `list`, as `this.list` is set only after `super` has returned
    // and a row made earlier would miss it.
    super(controller, () => new TaskRow(controller, list), height);
    this.list = list;
  }

  override active(): void {
    super.active();
    this.gList.scrollToIndex(0);
  }

  protected updateView(): void {
    // The list is filled before the note, and both are renewed together, as new tasks may bring a
    // new end time.
    this.gList.updateData(this.controller.manager.tasks[this.list].inOrder);
    this.showRenewal();
  }

  private showRenewal(): void {
    const { manager } = this.controller;
    const textId = manager.ladder.texts.renewal[this.list];
    // With no time left the note is empty instead of showing a zero time.
    const write = (left: number) => (left ? LanguageUtil.getLanguage(textId, TimeUtil.getTimeStrBySeconds4(left)) : '');
    // This method runs again at each update, so the former countdown on the label is ended before
    // the next one begins.
    stopCountDown(this.gTxtNote);
    // The server may have sent the new tasks before the old ones end. The countdown then starts again.
    countDown(this.gTxtNote, manager.renewalOf(this.list), write, () => {
      // The time is asked for again, because it may have moved since the countdown began. Only one
      // that is still ahead starts another; with a past time or 0 the new countdown would be over
      // at once.
      if (manager.renewalOf(this.list) > GameManager.getInstance().clientTime) this.showRenewal();
    });
  }
}
