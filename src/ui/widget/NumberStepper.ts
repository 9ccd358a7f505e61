import { Image } from '#core/picture/Image';
import { FontManager } from '#core/text/FontManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { FrameTimer } from '#core/time/FrameTimer';
import { EngineEvent } from '#engine/events/EngineEvent';
import { Group } from '#engine/layout/Group';
import { TextInput } from '#engine/text/TextInput';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { followFinger } from '#engine/touch/followFinger';
import type { SimpleButton } from '../button/SimpleButton';
import { UIManager } from './UIManager';

const TEXT_MAX = 2102;
const TEXT_MIN = 2103;
const USUAL_WIDTH = 391;
/** High enough to be hit with a finger. */
const HEIGHT = 56;
const END_WIDTH = 78;
const GAP = 6;
const FIELD_HEIGHT = 44;
const TEXT_SIZE = 24;
/** The width of all buttons together. */
const BUTTONS = 272;
const FRAMES_A_SECOND = 30;
/**
 * While a button is held, the number of frames between two steps: in the first second, in the second one, and after
 * that.
 */
const PACE = [6, 3, 1];

/**
 * A field for a number. The player can type it, or change it with buttons, which get faster while they are held. Two
 * more buttons set the smallest and the largest number.
 */
export class NumberStepper extends Group {
  /** Sent when the number has changed. */
  static readonly CHANGE = 'CHANGE';
  /** Sent when the player wanted more than the maximum (`ADD_FAIL`) or less than the minimum (`CUT_FAIL`). */
  static readonly ADD_FAIL = 'ADD_FAIL';
  static readonly CUT_FAIL = 'CUT_FAIL';

  private readonly gMinBtn = this.makeEnd(TEXT_MIN);
  private readonly gBtnSub = this.makeButton('down');
  private readonly gBg = this.addChild(new Image('skin_bg_json.skin_bg_44_png'));
  private readonly gTextFiled = this.addChild(new TextInput('1'));
  private readonly gBtnAdd = this.makeButton('up');
  private readonly gMaxBtn = this.makeEnd(TEXT_MAX);
  private count = 1;
  private gMinNum = 0;
  private gMaxNum = Number.POSITIVE_INFINITY;
  /** The number of frames for which a button has been held, and the number since the last step. */
  private gFrames = 0;
  private gSpeed = 0;
  /** Stops following the finger that holds a button. */
  private unfollow: (() => void) | null = null;

  /** `ends` tells whether there are buttons for the smallest and the largest number. */
  constructor(width = USUAL_WIDTH, ends = true) {
    super();
    this.init(width);
    this.initEvent();
    this.showMinAndMax = ends;
  }

  get value(): number {
    return this.count;
  }

  /** The number as a text. A value outside of the range is changed to the nearest allowed one. */
  get text(): string {
    return `${this.count}`;
  }

  set text(value: string | number) {
    this.change(Math.floor(Number(value)) || 0);
  }

  get minimum(): number {
    return this.gMinNum;
  }

  set minimum(value: number) {
    this.gMinNum = value;
    this.change(this.count);
  }

  /** The largest number. If it is less than the minimum, only the minimum can be chosen. */
  get maximum(): number {
    return this.gMaxNum;
  }

  set maximum(value: number) {
    this.gMaxNum = value;
    this.change(this.count);
  }

  set showMinAndMax(value: boolean) {
    this.gMinBtn.visible = value;
    this.gMaxBtn.visible = value;
  }

  setgBtnAddEnable(enabled: boolean): void {
    this.gBtnAdd.enabled = enabled;
  }

  private makeButton(name: 'up' | 'down' | 'end'): SimpleButton {
    const button = this.addChild(UIManager.createButton(-1));
    button.source = `skin_button_json.skin_button_step_${name}_png`;
    return button;
  }

  private makeEnd(text: number): SimpleButton {
    const button = this.makeButton('end');
    button.label = LanguageUtil.getLanguage(text);
    button.labelSize = TEXT_SIZE;
    return button;
  }

  private init(width: number): void {
    const { gMinBtn, gBtnSub, gBg, gTextFiled, gBtnAdd, gMaxBtn } = this;
    gBtnSub.x = gMinBtn.x + END_WIDTH + GAP;
    gBg.position.set(gBtnSub.x + HEIGHT + GAP, (HEIGHT - FIELD_HEIGHT) / 2);
    gBg.scale9Grid = { x: 9, y: 9, width: 1, height: 1 };
    gBg.width = width - BUTTONS;
    gBg.height = FIELD_HEIGHT;
    gTextFiled.position.set(gBg.x + 5, (HEIGHT - TEXT_SIZE) / 2);
    gTextFiled.width = gBg.width - 10;
    gTextFiled.size = TEXT_SIZE;
    gTextFiled.fontFamily = FontManager.getInstance().fontName;
    gTextFiled.textAlign = 'center';
    gTextFiled.restrict = '0-9';
    gTextFiled.keypad = 'tel';
    gBtnAdd.x = gBg.x + gBg.width + GAP;
    gMaxBtn.x = gBtnAdd.x + HEIGHT + GAP;
    this.width = gMaxBtn.x + END_WIDTH;
    this.height = HEIGHT;
  }

  private initEvent(): void {
    const { TOUCH_BEGIN, TOUCH_TAP } = EngineTouchEvent;
    this.gMinBtn.addEventListener(TOUCH_TAP, () => this.change(this.gMinNum));
    this.gMaxBtn.addEventListener(TOUCH_TAP, () => this.change(this.gMaxNum));
    this.gBtnSub.addEventListener(TOUCH_BEGIN, (event: EngineTouchEvent) => this.hold(event, -1));
    this.gBtnAdd.addEventListener(TOUCH_BEGIN, (event: EngineTouchEvent) => this.hold(event, 1));
    this.gTextFiled.addEventListener(EngineEvent.CHANGE, this.changeHandler, this);
    this.gTextFiled.addEventListener(EngineEvent.FOCUS_OUT, this.write, this);
    this.addEventListener(EngineEvent.REMOVED_FROM_STAGE, this.changeEnd, this);
  }

  /** While the player types, his text isn't corrected, unless the number is already too large. */
  private changeHandler(): void {
    const { text } = this.gTextFiled;
    this.change(Number(text), Number(text) > this.gMaxNum);
  }

  private hold(event: EngineTouchEvent, direction: number): void {
    const button = event.currentTarget as SimpleButton;
    if (!this.stage || this.unfollow || !button.enabled) return;
    this.gFrames = 0;
    this.gSpeed = 0;
    this.unfollow = followFinger(this.stage, event.touchPointID, () => this.changeEnd());
    FrameTimer.add(1, 0, this, this.continueChangeHandler, null, direction);
    this.change(this.count + direction);
  }

  private continueChangeHandler([direction]: [number]): void {
    this.gFrames++;
    this.gSpeed++;
    const second = Math.floor(this.gFrames / FRAMES_A_SECOND);
    if (this.gSpeed < PACE[Math.min(second, PACE.length - 1)]) return;
    this.gSpeed = 0;
    const next = this.count + direction;
    this.change(next);
    if (next !== this.count) this.changeEnd();
  }

  private changeEnd(): void {
    this.unfollow?.();
    this.unfollow = null;
    FrameTimer.remove(this, this.continueChangeHandler);
  }

  private change(wanted: number, write = true): void {
    const count = Math.max(this.gMinNum, Math.min(wanted, this.gMaxNum));
    const before = this.count;
    this.count = count;
    if (write) this.write();
    if (count < wanted) this.dispatchEventWith(NumberStepper.ADD_FAIL);
    if (count > wanted) this.dispatchEventWith(NumberStepper.CUT_FAIL);
    if (count !== before) this.dispatchEventWith(NumberStepper.CHANGE);
  }

  private write(): void {
    this.gTextFiled.text = `${this.count}`;
  }
}
