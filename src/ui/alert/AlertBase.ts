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

/** The pictures that a dialog is made of. */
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
/** The picture of the box begins so far to the right of where the box is. */
const BOX_INDENT = 15;
const LINE_MARGIN = 20;
const UNDER_TEXT = 39;
const UNDER_BOX = 48;
const UNDER_LINE = 26;
/** Those of a dialog; where several answers have to share the line, they are narrower. */
export const BUTTON_HEIGHT = 68;
const BUTTON = { width: 200, gap: 16, margin: 14, label: 30 };
/** Leaves the clouds at its ends alone. */
const BUTTON_GRID = { x: 50, y: 20, width: 100, height: 28 };
const UNDER_BUTTONS = 32;
/** How much of the screen belongs to the bars at its top and bottom. */
const TOP_BAR = 48;
const BARS = 162;

/** What a dialog asks, with the labels of its answers. */
export interface Question {
  readonly text: string;
  readonly yes: string;
  readonly onYes?: () => void;
  readonly no?: string | null;
  readonly onNo?: () => void;
  /** The label of a box, without which there is none; what it brings follows any answer that is given with it ticked. */
  readonly tick?: string | null;
  readonly onTick?: () => void;
}

/** What all dialogs have: the dimmed screen, a text, perhaps a box to tick, a line, and buttons below. */
export abstract class AlertBase extends Container {
  protected readonly gBgMask = this.addChild(UIManager.creatBlackBg());
  protected readonly gBg = this.addChild(new Image());
  protected readonly gTxt = this.addChild(new Label());
  protected readonly gCB = new CheckBox();
  protected readonly gLine = this.addChild(new Image());
  /** The buttons that were made for this question alone. */
  protected gBtnOkArr: SimpleButton[] = [];
  /** Follows any answer that is given with the box ticked. */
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
    // The next account would answer it, and pay.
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

  /** The middle of what the bars at the top and the bottom leave free. */
  updatePos(): void {
    const { gBg, boxWidth } = this;
    this.x = Math.floor((GameUtil.stageWidth - boxWidth) / 2);
    this.y = TOP_BAR + Math.floor((this.freeHeight - gBg.height) / 2);
  }

  /** Dims the whole screen, wherever the dialog stands on it. */
  dreawMask(): void {
    this.gBgMask.position.set(-this.x, -this.y);
    UIManager.creatBlackBg(this.gBgMask, GameUtil.stageWidth, GameUtil.stageHeight, MASK_ALPHA);
  }

  protected get freeHeight(): number {
    return GameUtil.stageHeight - BARS;
  }

  /** Otherwise it tells something, which has to be read. */
  protected get mayBeDeclined(): boolean {
    return true;
  }

  /** A tap beside the dialog. */
  protected onBgMaskTouchHandler(): void {}

  protected open(): void {
    this.question = questionShown();
    LayerManager.alertLayer.addChild(this);
  }

  protected answer(callback?: () => void): void {
    const { gCB, gOnTick } = this;
    const ticked = gCB.parent !== null && gCB.selected;
    // First, or else the dialog would close on the next question that the callback asks.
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

  /** Places what else the dialog shows below its text, and says where the next thing may begin. */
  protected layOutContent(y: number): number {
    return y;
  }

  /** Without a label there is no box. The buttons stand in their order, from the left. */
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
      const { textWidth } = button.txtLabel;
      const room = width - 2 * BUTTON.margin;
      if (textWidth > room) button.labelSize = Math.floor((BUTTON.label * room) / textWidth);
    });
  }

  private place(): void {
    this.updatePos();
    this.dreawMask();
  }
}
