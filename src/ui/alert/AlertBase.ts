import { LayerManager } from '#core/app/LayerManager';
import { EnterGameEventName } from '#core/bus/EnterGameEventName';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Image } from '#core/picture/Image';
import { followStage } from '#core/util/followStage';
import { GameUtil } from '#core/util/GameUtil';
import { carryOut } from '#core/wire/Attempt';
import { type Decision, questionShown } from '#core/wire/decisions';
import { Container } from '#engine/display/Container';
import type { Rectangle } from '#engine/display/Rectangle';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import type { SimpleButton } from '../button/SimpleButton';
import { Label } from '../text/Label';
import { CheckBox } from '../widget/CheckBox';
import { UIManager } from '../widget/UIManager';

/** The pictures of a dialog. */
interface Look {
  readonly background: string;
  readonly grid: Rectangle;
  readonly line: string;
  readonly agree: string;
  readonly decline: string;
}

const SHARED_LOOK: Look = {
  background: 'skin_bg_json.skin_bg_51_png',
  grid: { x: 77, y: 22, width: 437, height: 2 },
  line: 'skin_line_json.skin_line_1_png',
  agree: 'skin_button_json.skin_button_17_png',
  decline: 'skin_button_json.skin_button_22_png',
};

const MASK_ALPHA = 0.5;
const TEXT_WIDTH = 491;
/** The distance from the left edge of the check box to its picture. */
const BOX_INDENT = 15;
const LINE_MARGIN = 20;
const UNDER_TEXT = 39;
const UNDER_BOX = 48;
const UNDER_LINE = 26;
/** The height of a dialog's buttons. Their width depends on how many of them share the line. */
export const BUTTON_HEIGHT = 68;
const BUTTON = { width: 200, gap: 16, margin: 14, label: 30 };
/** When the button is stretched, the clouds at its ends keep their size. */
const BUTTON_GRID = { x: 50, y: 20, width: 100, height: 28 };
const UNDER_BUTTONS = 32;
/** The height of the bar at the top of the screen, and of both bars together. */
const TOP_BAR = 48;
const BARS = 162;

/** The text of a dialog, and the labels of its answers. */
export interface Question {
  readonly text: string;
  readonly yes: string;
  readonly onYes?: () => void;
  readonly no?: string | null;
  readonly onNo?: () => void;
  /**
   * The label of the check box. Without it, there is no box. If the box is ticked, `onTick` runs after either answer.
   */
  readonly tick?: string | null;
  readonly onTick?: () => void;
}

/**
 * The base of all dialogs. They darken the screen, and show a text, sometimes a check box, a line, and buttons below
 * it.
 */
export abstract class AlertBase extends Container {
  protected readonly gBgMask = this.addChild(UIManager.creatBlackBg());
  protected readonly gBg = this.addChild(new Image());
  protected readonly gTxt = this.addChild(new Label());
  protected readonly gCB = new CheckBox();
  protected readonly gLine = this.addChild(new Image());
  /** The buttons that were created only for this question. */
  protected gBtnOkArr: SimpleButton[] = [];
  /** Runs after any answer, if the check box is ticked. */
  protected gOnTick?: () => void;
  private question: Decision;

  constructor(
    private readonly boxWidth: number,
    private readonly look = SHARED_LOOK,
  ) {
    super();
    const { gBgMask, gBg, gTxt, gLine } = this;
    gBgMask.touchEnabled = true;
    gBgMask.addEventListener(EngineTouchEvent.TOUCH_TAP, this.onBgMaskTouchHandler, this);
    gBg.source = look.background;
    gBg.scale9Grid = look.grid;
    gBg.width = boxWidth;
    // A tap beside the buttons would otherwise reach the mask and count as an answer.
    gBg.touchEnabled = true;
    gTxt.position.set(Math.floor((boxWidth - TEXT_WIDTH) / 2), 50);
    gTxt.width = TEXT_WIDTH;
    gTxt.size = 22;
    gTxt.lineSpacing = 20;
    gTxt.textAlign = 'center';
    gTxt.textColor = 0xdcdcdc;
    gLine.source = look.line;
    gLine.x = LINE_MARGIN;
    gLine.width = boxWidth - 2 * LINE_MARGIN;
    followStage(this, () => this.place());
    // After a logout the question must go. Otherwise the next player could answer it, and would pay.
    GameDispatcher.getInstance().addEventListener(EnterGameEventName.CLEAR_GAME, this.close, this);
    GameDispatcher.getInstance().addEventListener(
      EventName.CLOSE_ALL_WINDOWS,
      () => this.mayBeDeclined && this.close(),
    );
  }

  /** Takes the dialog off the screen without an answer. */
  close(): void {
    this.removeOkButtons();
    this.removeFromParent();
  }

  /** Moves the dialog to the middle between the bars at the top and the bottom. */
  updatePos(): void {
    const { gBg, boxWidth } = this;
    this.x = Math.floor((GameUtil.stageWidth - boxWidth) / 2);
    this.y = TOP_BAR + Math.floor((this.freeHeight - gBg.height) / 2);
  }

  /** Darkens the whole screen. The mask is a part of the dialog, so its position is relative to the dialog's. */
  dreawMask(): void {
    this.gBgMask.position.set(-this.x, -this.y);
    UIManager.creatBlackBg(this.gBgMask, GameUtil.stageWidth, GameUtil.stageHeight, MASK_ALPHA);
  }

  protected get freeHeight(): number {
    return GameUtil.stageHeight - BARS;
  }

  /**
   * Whether the player can refuse. If he can't, the dialog is a message that he has to read, and only its button closes
   * it.
   */
  protected get mayBeDeclined(): boolean {
    return true;
  }

  /** Runs after a tap beside the dialog. */
  protected onBgMaskTouchHandler(): void {}

  protected open(): void {
    this.question = questionShown();
    LayerManager.alertLayer.addChild(this);
  }

  protected answer(callback?: () => void): void {
    const { gCB, gOnTick } = this;
    const ticked = gCB.parent !== null && gCB.selected;
    // The dialog is closed before the callback runs, since that may show the next question in the same dialog.
    this.close();
    if (callback) carryOut(this.question, callback);
    if (ticked) gOnTick?.();
  }

  protected removeOkButtons(): void {
    for (const button of this.gBtnOkArr) {
      button.removeFromParent();
      button.dispose();
    }
    this.gBtnOkArr = [];
  }

  protected makeButton(agrees: boolean, tap: () => void): SimpleButton {
    const button = UIManager.createButton(-1);
    button.source = agrees ? this.look.agree : this.look.decline;
    button.scale9Grid = BUTTON_GRID;
    button.height = BUTTON_HEIGHT;
    button.addEventListener(EngineTouchEvent.TOUCH_TAP, tap, this);
    return button;
  }

  /** Places what a subclass shows below the text, and returns the y at which the rest of the dialog begins. */
  protected layOutContent(y: number): number {
    return y;
  }

  /** Places all parts of the dialog. There is a check box only if `checkLabel` is given. */
  protected layOut(text: string, checkLabel: string | null | undefined, buttons: readonly SimpleButton[]): void {
    const { gTxt, gCB, gLine, gBg, boxWidth } = this;
    gTxt.htmlText = text;
    let y = this.layOutContent(gTxt.y + gTxt.textHeight + UNDER_TEXT);
    if (checkLabel) {
      gCB.onlySelectShow = false;
      gCB.label = checkLabel;
      gCB.position.set((boxWidth - gCB.width - BOX_INDENT) / 2, y);
      this.addChild(gCB);
      y += UNDER_BOX;
    } else gCB.removeFromParent();
    gLine.y = y;
    this.placeButtons(buttons, y + UNDER_LINE);
    gBg.height = y + UNDER_LINE + BUTTON_HEIGHT + UNDER_BUTTONS;
    this.place();
  }

  private placeButtons(buttons: readonly SimpleButton[], y: number): void {
    const { boxWidth } = this;
    const count = buttons.length;
    const width = Math.min(BUTTON.width, Math.floor((boxWidth - BUTTON.gap * (count + 1)) / count));
    const gap = (boxWidth - width * count) / (count + 1);
    buttons.forEach((button, i) => {
      button.width = width;
      button.position.set(Math.round(gap + i * (width + gap)), y);
      button.labelSize = BUTTON.label;
      button.labelRoom = width - 2 * BUTTON.margin;
    });
  }

  private place(): void {
    this.updatePos();
    this.dreawMask();
  }
}
