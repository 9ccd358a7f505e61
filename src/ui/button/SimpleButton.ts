import { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TouchUtil } from '#core/util/TouchUtil';
import { imposeSize } from '#engine/display/asDisplay';
import type { DisplayObject, Size } from '#engine/display/DisplayObject';
import type { ColorMatrix } from '#engine/display/Filter';
import type { Rectangle } from '#engine/display/Rectangle';
import { type Box, forgetReach } from '#engine/display/reach';
import { EngineEvent } from '#engine/events/EngineEvent';
import { Group } from '#engine/layout/Group';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { followFinger } from '#engine/touch/followFinger';
import { Component } from '#engine/ui/Component';
import { ThingTipIcon } from '../redTip/ThingTipIcon';
import { Label } from '../text/Label';
import { SimpleButtonTouchStyle } from './SimpleButtonTouchStyle';

const PRESSED_SCALE = 0.96;
const DISABLED_TINT = 0x808080;
/** Makes the label darker on the picture of a disabled button. */
const IDLE_TINT = 0xb4b4b4;
const LABEL_SIZE = 22;
const LEAST_LABEL_SIZE = 16;
/** The distance from the red dot to the button's right edge. */
const DOT_MARGIN = 28;

/** The size of the label on buttons with these pictures. */
const LABEL_SIZES: Readonly<Record<string, number>> = {
  skin_button_4_png: 22,
  skin_button_5_png: 22,
  skin_button_39_png: 22,
  skin_button_40_png: 22,
  skin_button_14_png: 24,
  skin_button_15_png: 24,
  skin_button_17_png: 30,
  skin_button_22_png: 30,
};

const IDLE_SMALL = 'skin_button_json.skin_button_idle_1_png';
const IDLE_MIDDLE = 'skin_button_json.skin_button_idle_2_png';
const IDLE_LARGE = 'skin_button_json.skin_button_idle_3_png';
/** When a button is disabled, these pictures are replaced by a grey one. All other pictures only get darker. */
const IDLE_PICTURES: Readonly<Record<string, string>> = {
  'skin_button_json.skin_button_4_png': IDLE_SMALL,
  'skin_button_json.skin_button_5_png': IDLE_SMALL,
  'skin_button_json.skin_button_14_png': IDLE_MIDDLE,
  'skin_button_json.skin_button_15_png': IDLE_MIDDLE,
  'skin_button_json.skin_button_17_png': IDLE_LARGE,
  'skin_button_json.skin_button_22_png': IDLE_LARGE,
};

/**
 * A button with a picture and a label. A disabled button still sends taps, so that the view can tell the player why it
 * is disabled. The button sends `COMPLETE` when its picture is loaded. Its size is known only then.
 */
export class SimpleButton extends Component {
  static readonly LIGHT_FILTER: ColorMatrix = {
    matrix: [1.77, 0, 0, 0, 0, 0, 1.77, 0, 0, 0, 0, 0, 1.77, 0, 0, 0, 0, 0, 1, 0],
  };

  playClickSound: boolean;
  touchStyel: SimpleButtonTouchStyle;
  /** The part that gets smaller while the button is pressed. */
  protected gMc: Group;
  protected gImage: Image;
  /** The normal picture of a disabled button, while a grey one is shown instead. Otherwise empty. */
  private gReplaced: string;
  /** Created only when it is needed, since many buttons have no text. */
  private gLabel?: Label;
  private gLabelSize: number;
  private gRedTip: ThingTipIcon | null;
  private gIsFree?: boolean;
  /** How far the red dot is from its usual place. */
  private gOffsetX: number;
  private touchSize: Size | null;
  /** Stops following the finger that holds the button down. */
  private unfollow: (() => void) | null;

  constructor() {
    super();
    this.playClickSound = true;
    this.touchStyel = SimpleButtonTouchStyle.SCALE;
    this.gReplaced = '';
    this.gLabelSize = LABEL_SIZE;
    this.gRedTip = null;
    this.gOffsetX = 0;
    this.touchSize = null;
    this.unfollow = null;
    this.touchArea = true;
    this.configUI();
    this.addEventListener(EngineTouchEvent.TOUCH_BEGIN, this.onTouchBeginHandler, this);
    this.addEventListener(EngineTouchEvent.TOUCH_TAP, this.onTouchTapHandler, this);
    this.addEventListener(EngineEvent.REMOVED_FROM_STAGE, this.onTouchEndHandler, this);
  }

  protected configUI(): void {
    this.gMc = this.addChild(new Group());
    this.gImage = this.gMc.addChild(new Image());
    this.gImage.anchors = { left: 0, right: 0, top: 0, bottom: 0 };
    this.gImage.addEventListener(EngineEvent.COMPLETE, () => this.dispatchEventWith(EngineEvent.COMPLETE));
  }

  /** The picture: its name as "sheet.frame", its address, or a texture. */
  get source(): Image['source'] {
    return this.gReplaced || this.gImage.source;
  }

  set source(value: Image['source']) {
    this.gReplaced = '';
    this.gImage.source = value;
    this.dress();
  }

  get scale9Grid(): Rectangle | null {
    return this.gImage.scale9Grid;
  }

  set scale9Grid(value: Rectangle | null) {
    this.gImage.scale9Grid = value;
  }

  get txtLabel(): Label {
    if (!this.gLabel) {
      this.gLabel = this.gMc.addChildAt(new Label(), this.gMc.getChildIndex(this.gImage) + 1);
      this.gLabel.size = this.gLabelSize;
      this.gLabel.anchors = { horizontalCenter: 0, verticalCenter: 0 };
    }
    return this.gLabel;
  }

  override get label(): string {
    return this.gLabel?.text ?? '';
  }

  /** The text, which may have markup. Its size may depend on the picture, so set that first. */
  override set label(markup: string) {
    if (!this.gMc || (!markup && !this.gLabel)) return;
    this.txtLabel.htmlText = markup;
    const { source } = this;
    const frame = typeof source === 'string' ? source.slice(source.indexOf('.') + 1) : '';
    if (frame.includes('skin_button')) this.labelSize = LABEL_SIZES[frame] ?? this.gLabelSize;
  }

  /** Sets the label to the text with this id. Skins use this. */
  set textId(id: number) {
    this.label = LanguageUtil.getLanguage(id);
  }

  get labelSize(): number {
    return this.gLabelSize;
  }

  set labelSize(value: number) {
    this.gLabelSize = value;
    if (this.gLabel) this.gLabel.size = value;
  }

  /** The width for the label. A longer one gets smaller. */
  set labelRoom(width: number) {
    Object.assign(this.txtLabel, { width, wordWrap: false, textAlign: 'center', leastSize: LEAST_LABEL_SIZE });
  }

  get labelColor(): number {
    return this.txtLabel.textColor;
  }

  set labelColor(value: number) {
    this.txtLabel.textColor = value;
  }

  /** Places the text from the top instead of in the middle. */
  setLabelY(y: number): void {
    this.txtLabel.anchors = { ...this.txtLabel.anchors, verticalCenter: undefined, top: y };
  }

  /** Moves the text from the middle to the right. */
  setLabelXOffset(x: number): void {
    this.txtLabel.anchors = { ...this.txtLabel.anchors, horizontalCenter: x };
  }

  setBtnAsset(picture: string, sheet: string): void {
    this.source = `${sheet}.${picture}`;
  }

  setBtnAssetByUrl(url: string): void {
    this.gImage.loadByURL(url);
  }

  /** Adds an object on the picture. It also gets smaller while the button is pressed. */
  addChildInBtn<T extends DisplayObject>(child: T): T {
    return this.gMc.addChild(child);
  }

  /** Sets the size of the area that takes touches. It lies around the middle, and makes small buttons easier to tap. */
  setTouchAreaSize(width: number, height: number): void {
    this.touchSize = { width, height };
    forgetReach(this);
  }

  /**
   * Shows a red dot in the corner, with a number if one is given. If there is a dot already, only its number changes.
   */
  addBubble(text: string | number | null = '', dx = 0, dy = 0, scale = 1): void {
    if (!this.gRedTip) {
      this.gRedTip = this.addChild(ThingTipIcon.getSelf());
      this.gRedTip.y = dy;
      this.gRedTip.scale.set(scale, scale);
      this.gOffsetX = dx;
      this.placeBubble();
    }
    this.gRedTip.setNum(Number(text) || 0);
  }

  get marked(): boolean {
    return this.gRedTip !== null;
  }

  /** Whether the button has a red dot. */
  set marked(value: boolean) {
    if (value) this.addBubble();
    else this.removeBubble();
  }

  removeBubble(): void {
    this.gRedTip?.removeFromParent();
    this.gRedTip?.dispose();
    this.gRedTip = null;
  }

  /**
   * Set this on a button whose action is sometimes free: true while it is. When it changes, a player who is tapping
   * quickly has to pause, so that he doesn't pay by accident.
   */
  get isFree(): boolean | undefined {
    return this.gIsFree;
  }

  set isFree(value: boolean) {
    this.gIsFree = value;
  }

  /** Removes the picture, the label and the red dot, and enables the button. */
  reset(): void {
    this.onTouchEndHandler();
    this.removeBubble();
    this.enabled = true;
    this.label = '';
    this.gImage.reset();
  }

  /** Call this for a button that isn't used again. */
  dispose(): void {
    this.reset();
    this.removeEventListener(EngineTouchEvent.TOUCH_BEGIN, this.onTouchBeginHandler, this);
  }

  override get contentSize(): Size {
    const picture = this.gImage?.contentSize;
    return picture?.width || !this.gLabel ? (picture ?? { width: 0, height: 0 }) : this.gLabel.contentSize;
  }

  override covers(x: number, y: number): boolean {
    if (!this.touchSize) return super.covers(x, y);
    const { width, height } = this.touchSize;
    return Math.abs(x - this.width / 2) < width / 2 && Math.abs(y - this.height / 2) < height / 2;
  }

  override get coverage(): Box {
    const { width, height } = this.touchSize ?? this;
    const [x, y] = [(this.width - width) / 2, (this.height - height) / 2];
    return { minX: x, minY: y, maxX: x + width, maxY: y + height };
  }

  /** Makes the picture as large as the button. Its pivot is in the middle, so it shrinks towards that. */
  override arrange(): void {
    const { gMc, width, height } = this;
    // These sizes are set as a layout sets them. With fixed sizes, the button wouldn't notice when its picture is
    // loaded later.
    imposeSize(gMc, 'width', width);
    imposeSize(gMc, 'height', height);
    gMc.pivot.set(width / 2, height / 2);
    gMc.position.set(width / 2, height / 2);
    this.placeBubble();
    super.arrange();
  }

  protected override updateSkinState(): void {
    super.updateSkinState();
    if (this.gMc) this.dress();
  }

  protected onTouchBeginHandler({ touchPointID }: EngineTouchEvent): void {
    const { stage } = this;
    if (this.unfollow || !stage) return;
    this.unfollow = followFinger(stage, touchPointID, () => this.onTouchEndHandler());
    if (this.touchStyel === SimpleButtonTouchStyle.SCALE) this.gMc.scale.set(PRESSED_SCALE, PRESSED_SCALE);
    else this.filters = [...(this.filters ?? []), SimpleButton.LIGHT_FILTER];
  }

  /** Runs when the finger is lifted, anywhere on the screen, and when the button leaves the stage. */
  protected onTouchEndHandler(): void {
    if (!this.unfollow) return;
    this.unfollow();
    this.unfollow = null;
    this.gMc.scale.set(1, 1);
    if (this.filters) this.filters = this.filters.filter((filter) => filter !== SimpleButton.LIGHT_FILTER);
  }

  private dress(): void {
    const { enabled, source } = this;
    const idle = !enabled && typeof source === 'string' ? IDLE_PICTURES[source] : undefined;
    if (this.gReplaced || idle) this.gImage.source = idle ?? source;
    this.gReplaced = idle ? `${source}` : '';
    this.gMc.tint = enabled ? 0xffffff : idle ? IDLE_TINT : DISABLED_TINT;
  }

  /**
   * Moves the red dot to the corner. This runs again when the picture is loaded, which may change the button's width.
   */
  private placeBubble(): void {
    if (this.gRedTip) this.gRedTip.x = this.width - DOT_MARGIN + this.gOffsetX;
  }

  private onTouchTapHandler(): void {
    if (this.playClickSound) TouchUtil.playSound(TouchUtil.PRESS_SOUND);
  }
}
