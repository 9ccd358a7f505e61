/*
 * Lays out the task cells, the boxes of the lines and the bar of stages, and redraws them when the
 * manager announces a change. updateView reads everything from the manager, adds or removes
 * children until they match the lists, and then fills each one. Cells and boxes are reused between
 * redraws. Taps on stages are handled here, while cells and boxes handle their own.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import type { Label } from '#ui/text/Label';
import { OperateActivityBaseView } from '../operate/OperateActivityBaseView';
import type { StageBar } from '../shared/race/StageBar';
import { BOARD, BoxKind, lineOf, placeOf } from './board';
import { GodWeaponRewardLineBox } from './GodWeaponRewardLineBox';
import { GodWeaponRewardManager } from './GodWeaponRewardManager';
import { GodWeaponRewardTaskGrid } from './GodWeaponRewardTaskGrid';

const TEXT_LINES = 7731513;
const CELL = { width: 128, height: 118, pitchX: 133, pitchY: 123 };
const BOX = { width: 64, height: 60, gap: 4 };

const board = () => GodWeaponRewardManager.getInstance();

/**
 * The page with the board of tasks. A finished row or column opens its box, and a number of them opens a larger one.
 */
export class GodWeaponRewardView extends OperateActivityBaseView {
  gGroupGrid: Group;
  gTxtLines: Label;
  gStages: StageBar;
  /**
   * Ordered like taskCfgList, not by place on the board. The place comes from gridId at each
   * redraw.
   */
  readonly gCells: GodWeaponRewardTaskGrid[];
  readonly gBoxes: GodWeaponRewardLineBox[];

  constructor() {
    super('skins.godWeaponRewardView');
    this.gCells = [];
    this.gBoxes = [];
    this.gStages.from = 0;
    this.gStages.onStage = ({ id }) =>
      this.appDispatcher(EventName.OPEN_GOD_WEAPON_REWARD_BOX_PANEL, { type: BoxKind.STAGE, id });
  }

  override active(): void {
    super.active();
    this.listenPerFrame(EventName.UPDATE_GOD_WEAPON_REWARD_VIEW, this.updateView);
  }

  protected override updateView(): void {
    const { taskCfgList, lineList, stageList, totalLineNum } = board();
    // splice cuts off and returns whatever lies beyond the new length, so the array and the
    // display shrink together. If the list hasn't become shorter, nothing is removed.
    for (const spare of this.gCells.splice(taskCfgList.length)) spare.removeFromParent();
    for (const spare of this.gBoxes.splice(lineList.length)) spare.removeFromParent();
    for (const [at, { taskId, gridId }] of taskCfgList.entries()) {
      const { column, row } = placeOf(gridId);
      this.gCells[at] ??= this.gGroupGrid.addChild(new GodWeaponRewardTaskGrid());
      // Cell 6 is in column 1 and row 1, both from 0, so it goes to x 133 and y 123. The position
      // is set on reused cells too, since another task may now have this index.
      this.gCells[at].position.set(column * CELL.pitchX, row * CELL.pitchY);
      this.gCells[at].setData(board().getTaskVo(taskId));
    }
    for (const [at, line] of lineList.entries()) {
      this.gBoxes[at] ??= this.gGroupGrid.addChild(new GodWeaponRewardLineBox());
      this.gBoxes[at].position.set(...placeOfBox(line.id));
      this.gBoxes[at].setData(line);
    }
    this.gTxtLines.htmlText = LanguageUtil.getLanguage(TEXT_LINES, totalLineNum);
    this.gStages.show(stageList, totalLineNum);
  }
}

/** A row's box stands to its right, a column's box below it. */
function placeOfBox(id: number): [x: number, y: number] {
  const { row, column } = lineOf(id);
  // Compared with undefined, because the top row is 0 and would fail a plain truth test.
  if (row !== undefined)
    return [BOARD.columns * CELL.pitchX + BOX.gap, row * CELL.pitchY + (CELL.height - BOX.height) / 2];
  // lineOf gives a column whenever it gives no row, so the fallback to 0 only satisfies the type.
  return [(column ?? 0) * CELL.pitchX + (CELL.width - BOX.width) / 2, BOARD.rows * CELL.pitchY + BOX.gap];
}
