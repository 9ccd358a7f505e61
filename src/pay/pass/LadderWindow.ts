import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { BoardParts } from './boardPages';
import { LadderBoard } from './LadderBoard';
import type { TaskLadderController } from './TaskLadderController';

/** The board's place in a window of normal height. On tall phones the board grows. */
const BOARD = { top: 272, height: 780, below: 33 };

interface WindowLook {
  readonly title: number;
  /** The URL of the picture at the top of the window. */
  readonly painting: string;
  readonly textRules: number;
}

/** The window of a pass that has an icon of its own. */
export abstract class LadderWindow extends PopPanel {
  gImgPainting: Image;
  gTxtTime: Label;
  gBtnRule: SimpleButton;
  readonly gBoard: LadderBoard;

  constructor(controller: TaskLadderController, parts: BoardParts, { title, painting, textRules }: WindowLook) {
    super('skins.LadderWindow', Frame.MAIN);
    this.setImgTitle(title);
    this.gImgPainting.loadByURL(painting);
    this.gBoard = this.addChild(new LadderBoard(controller, parts, BOARD.height));
    this.gBoard.anchors = { top: BOARD.top, bottom: BOARD.below };
    this.onTap(this.gBtnRule, () => this.appDispatcher(EventName.TIPS_SHOW_RULES_PANEL, { id: textRules }));
  }
}
