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
/** Dulls the label on the idle picture. */
const IDLE_TINT = 0xb4b4b4;
const LABEL_SIZE = 22;
/** Where a red dot sits, from the right edge. */
const DOT_MARGIN = 28;

/** The label sizes that belong to some pictures. */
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
/** What the plain buttons show, whatever their colour, when they can't be pressed. Other pictures get darker. */
const IDLE_PICTURES: Readonly<Record<string, string>> = {
  'skin_button_json.skin_button_4_png': IDLE_SMALL,
  'skin_button_json.skin_button_5_png': IDLE_SMALL,
  'skin_button_json.skin_button_14_png': IDLE_MIDDLE,
  'skin_button_json.skin_button_15_png': IDLE_MIDDLE,
  'skin_button_json.skin_button_17_png': IDLE_LARGE,
  'skin_button_json.skin_button_22_png': IDLE_LARGE,
};

/**
 * A picture with a text on it that can be pressed. A disabled one still tells its taps, so that a view can say why.
 * `COMPLETE` tells when the picture is there, and with it the size.
 */
export class SimpleButton extends Component {
  static readonly LIGHT_FILTER: ColorMatrix = {
    matrix: [1.77, 0, 0, 0, 0, 0, 1.77, 0, 0, 0, 0, 0, 1.77, 0, 0, 0, 0, 0, 1, 0],
  };

  playClickSound: boolean;
  touchStyel: SimpleButtonTouchStyle;
  /** What gets smaller when the button is pressed. */
  protected gMc: Group;
  protected gImage: Image;
  /** The plain picture while the idle one is in its place. */
  private gReplaced: string;
  /** Many buttons are pictures alone. */
  private gLabel?: Label;
  private gLabelSize: number;
  private gRedTip: ThingTipIcon | null;
  private gIsFree?: boolean;
  /** How far the red dot is from its usual place. */
  private gOffsetX: number;
  private touchSize: Size | null;
  /** Forgets the finger that holds the button down. */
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

  /** The picture: "sheet.frame", an address or a texture. */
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

  /** The text, with markup. Some pictures bring the size of their texts. */
  override set label(markup: string) {
    if (!this.gMc || (!markup && !this.gLabel)) return;
    this.txtLabel.htmlText = markup;
    const { source } = this;
    const frame = typeof source === 'string' ? source.slice(source.indexOf('.') + 1) : '';
    if (frame.includes('skin_button')) this.labelSize = LABEL_SIZES[frame] ?? this.gLabelSize;
  }

  /** Labels the button with one of the game's texts, as skins do. */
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

  /** Adds something to the picture that moves with it. */
  addChildInBtn<T extends DisplayObject>(child: T): T {
    return this.gMc.addChild(child);
  }

  /** The size of the area around the middle that takes touches, for small buttons. */
  setTouchAreaSize(width: number, height: number): void {
    this.touchSize = { width, height };
    forgetReach(this);
  }

  /** Puts a red dot into the corner, or a number; later calls only change the number. */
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

  /** Whether it has the plain red dot. */
  set marked(value: boolean) {
    if (value) this.addBubble();
    else this.removeBubble();
  }

  removeBubble(): void {
    this.gRedTip?.removeFromParent();
    this.gRedTip?.dispose();
    this.gRedTip = null;
  }

  /** Of a button that is free at times: whether it is now. A run of taps that was free doesn't go on to pay. */
  get isFree(): boolean | undefined {
    return this.gIsFree;
  }

  set isFree(value: boolean) {
    this.gIsFree = value;
  }

  /** Makes the button as new and still; its picture goes. */
  reset(): void {
    this.onTouchEndHandler();
    this.removeBubble();
    this.enabled = true;
    this.label = '';
    this.gImage.reset();
  }

  /** For buttons that are thrown away. */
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

  /** The picture is as large as the button and shrinks towards its middle. */
  override arrange(): void {
    const { gMc, width, height } = this;
    // As a layout does it, or else the button wouldn't hear of a picture that comes later.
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

  /** Runs wherever the finger is lifted, and when the button is taken away under it. */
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

  /** The picture, and with it the corner, may come after the dot. */
  private placeBubble(): void {
    if (this.gRedTip) this.gRedTip.x = this.width - DOT_MARGIN + this.gOffsetX;
  }

  private onTouchTapHandler(): void {
    if (this.playClickSound) TouchUtil.playSound(TouchUtil.PRESS_SOUND);
  }
}
