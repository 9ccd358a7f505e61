/*
 * Puts a question with two buttons over a dark mask and counts down the time left of a running
 * state. The constructor builds and places the parts from top to bottom, `active` starts the
 * countdown and listens for the events that close the view, and `deActive` stops the countdown. A
 * tap goes to `answer`, which disposes of the view and then hands the callback to `carryOut`. If
 * one of those events closes the view instead, the callback gets no answer.
 */
import { EventName } from '#core/bus/EventName';
import { TimeUtil } from '#core/date/TimeUtil';
import { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_CANCEL, TEXT_OK } from '#core/text/words';
import { GameUtil } from '#core/util/GameUtil';
import { carryOut } from '#core/wire/Attempt';
import { questionShown } from '#core/wire/decisions';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { AlertII } from '../alert/AlertII';
import { AlertType } from '../alert/AlertType';
import { BaseContainer } from '../base/BaseContainer';
import type { SimpleButton } from '../button/SimpleButton';
import { countDown, stopCountDown } from '../text/countDown';
import { Label } from '../text/Label';
import { UIManager } from '../widget/UIManager';

type Answer = (answer: AlertType) => void;
/**
 * The buttons appear in this order from left to right.
 */
const CHOICES = [
  { text: TEXT_CANCEL, answer: AlertType.NO, skin: 22 },
  { text: TEXT_OK, answer: AlertType.YES, skin: 17 },
];

/**
 * The texts for each effect type of the item: the question, the time left of the current state, and the duration of the
 * new one.
 */
const TEXTS: Readonly<Record<number, readonly [question: number, left: number, next: number]>> = {
  6: [59067, 59068, 59069],
  15: [32254, 32255, 32256],
  16: [32257, 32258, 32259],
  22: [32262, 32263, 32264],
};

const MASK_ALPHA = 0.5;
const TEXT_SIZE = 22;
const LINE_GAP = 10;
/** The view is in the middle of this height, on screens of any size. */
const ROOM_HEIGHT = 1059;

/** Asks the player whether an item should replace a truce or another state that hasn't ended yet. */
export class MapTruceTipView extends BaseContainer {
  static readonly G_WIDTH = 540;
  static readonly G_BTN_HEIGHT = AlertII.G_BTN_HEIGHT;

  private readonly gMask: Image;
  private readonly gBg: Image;
  private readonly gTxtLeft: Label;
  private readonly gBtns: readonly SimpleButton[];
  private readonly question = questionShown();
  private readonly texts: readonly [number, number, number] | undefined;

  /** `endTime` is in seconds of the server's time. The callback gets the answer. Add the view to a layer to show it. */
  constructor(
    effectType: number,
    _message: string,
    private readonly endTime: number,
    newDuration: number,
    private callback: Answer | null = null,
    private readonly owner: unknown = null,
    buttonWidth = 200,
    totalGap = 40,
  ) {
    super();
    const width = MapTruceTipView.G_WIDTH;
    // `leftText` reads `texts`, so it must be set before the lines are written. An effect type
    // without an entry leaves it undefined, and the three lines use text id 0.
    this.texts = TEXTS[effectType];
    const [question, , next] = this.texts ?? [0, 0, 0];
    this.gMask = this.addChild(UIManager.creatBlackBg());
    this.gMask.touchEnabled = true;
    this.gBg = this.addChild(new Image('skin_bg_json.skin_bg_51_png'));
    // Only the part inside this grid stretches in both directions, so the corners keep their
    // shape.
    this.gBg.scale9Grid = { x: 77, y: 22, width: 437, height: 2 };
    this.gBg.width = width;

    let y = 50;
    // Each line moves `y` down by its measured height plus 10, so width and text have to be set
    // before that.
    const addLine = (margin: number, text: string) => {
      const label = this.addChild(new Label());
      label.size = TEXT_SIZE;
      label.textAlign = 'center';
      label.position.set(margin, y);
      label.width = width - 2 * margin;
      label.htmlText = text;
      y += label.textHeight + LINE_GAP;
      return label;
    };
    addLine(20, LanguageUtil.getLanguage(question));
    this.gTxtLeft = addLine(47, this.leftText(endTime - GameManager.getInstance().clientTime));
    addLine(47, LanguageUtil.getLanguage(next, TimeUtil.getTimeStrBySeconds(Math.floor(newDuration))));
    const line = this.addChild(new Image('skin_line_json.skin_line_3_png'));
    line.width = width - 40;
    line.position.set(20, y);
    y += 24;

    // With the default sizes this is 2 * 200 + 40 = 440, so the buttons start at x 50 and 290
    // within the width of 540.
    const total = CHOICES.length * buttonWidth + totalGap;
    this.gBtns = CHOICES.map(({ text, answer, skin }, i) => {
      const button = this.addChild(UIManager.createButton(skin));
      button.label = LanguageUtil.getLanguage(text);
      button.width = buttonWidth;
      button.position.set((width - total) / 2 + i * (buttonWidth + totalGap), y);
      button.addEventListener(EngineTouchEvent.TOUCH_TAP, () => this.answer(answer));
      return button;
    });
    // The height is known only after all parts are placed, and the centring below depends on it. A
    // box 300 high gets y 379.5.
    this.gBg.height = y + MapTruceTipView.G_BTN_HEIGHT + 32;
    this.position.set((GameUtil.stageWidth - width) / 2, (ROOM_HEIGHT - this.gBg.height) / 2);
  }

  override fitStage(): void {
    // The mask is a child of the view, so it is moved back by the view's own position. With the
    // view at 50, 380 it goes to -50, -380, the corner of the layer.
    this.gMask.position.set(-this.x, -this.y);
    UIManager.creatBlackBg(this.gMask, GameUtil.stageWidth, GameUtil.stageHeight, MASK_ALPHA);
  }

  override active(): void {
    super.active();
    // After a logout the question must go. Otherwise the answer would use an item of the next player.
    this.listen(EventName.CLEAR_GAME, this.dispose);
    this.listen(EventName.CLOSE_ALL_WINDOWS, this.dispose);
    countDown(this.gTxtLeft, this.endTime, (seconds) => this.leftText(seconds));
  }

  override deActive(): void {
    super.deActive();
    stopCountDown(this.gTxtLeft);
  }

  override dispose(): void {
    this.removeFromParent();
    super.dispose();
    for (const button of this.gBtns) button.dispose();
    this.gMask.dispose();
    this.gBg.dispose();
    this.removeChildren();
  }

  private leftText(seconds: number): string {
    // Fractions are cut off and a time already past counts as 0: 59.8 gives 59, and -3 gives 0.
    const left = TimeUtil.getTimeStrBySeconds(Math.max(0, Math.floor(seconds)));
    return LanguageUtil.getLanguage(this.texts?.[1] ?? 0, left);
  }

  private answer(answer: AlertType): void {
    const { callback, owner } = this;
    // With the field emptied, a second tap finds no callback, so the question is answered once at
    // most.
    this.callback = null;
    this.dispose();
    carryOut(this.question, () => callback?.call(owner, answer));
  }
}
