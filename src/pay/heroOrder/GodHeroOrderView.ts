/*
 * Puts the shared ladder board into the page of an operator's activity and defines the window that
 * sells the advanced pass. The classes without a body take all their behaviour from the shared
 * ones; `PARTS` hands them to the board, which is driven by this pass's controller.
 */
import { OperateActivityBaseView } from '#activity/operate/OperateActivityBaseView';
import { UrlManager } from '#core/url/UrlManager';
import { AdvancePanel } from '../pass/AdvancePanel';
import { BoardLevelPage, type BoardParts, BoardTaskPage, LadderTaskRow } from '../pass/boardPages';
import { LadderBoard } from '../pass/LadderBoard';
import { LadderMarker } from '../pass/LadderMarker';
import { GodHeroOrderController } from './GodHeroOrderController';
import { GodHeroOrderManager } from './GodHeroOrderManager';

/**
 * Edges of the board, both measured from the top of the view.
 */
const BOARD = { top: 224, bottom: 848 };

class GodHeroOrderSmallItem extends LadderMarker {}
export class GodHeroOrderTaskItem extends LadderTaskRow {}
class GodHeroOrderAwardView extends BoardLevelPage {}
class GodHeroOrderDailyTaskView extends BoardTaskPage {}
class GodHeroOrderOrderTaskView extends BoardTaskPage {}

const PARTS: BoardParts = {
  Marker: GodHeroOrderSmallItem,
  TaskRow: GodHeroOrderTaskItem,
  pages: [GodHeroOrderAwardView, GodHeroOrderDailyTaskView, GodHeroOrderOrderTaskView],
};

export class GodHeroOrderView extends OperateActivityBaseView {
  readonly gBoard: LadderBoard;

  constructor() {
    super('skins.godHeroOrderView');
    // The board is 848 - 224 = 624 high.
    this.gBoard = this.addChild(new LadderBoard(GodHeroOrderController.getInstance(), PARTS, BOARD.bottom - BOARD.top));
    // The lower anchor counts from the view's bottom edge, so `height` is needed, and the skin
    // must have been set by `super` before.
    this.gBoard.anchors = { top: BOARD.top, bottom: this.height - BOARD.bottom };
  }
}

export class GodHeroOrderAdvancePanel extends AdvancePanel {
  constructor() {
    super(GodHeroOrderManager.getInstance(), UrlManager.getGodHeroOrderAdvanceBg());
  }
}
