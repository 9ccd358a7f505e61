import { Image } from '#core/picture/Image';
import { TouchUtil } from '#core/util/TouchUtil';
import { Container } from '#engine/display/Container';
import type { Point } from '#engine/display/DisplayObject';
import { Group } from '#engine/layout/Group';
import { stopTweens } from '#engine/time/tween';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { ThingTipIcon } from '#ui/redTip/ThingTipIcon';

export const ICON_WIDTH = 70;
export const ICON_HEIGHT = 80;
const PRESSED_SCALE = 0.9;
const PICTURE = 'mainUI_icon';

/**
 * The icon of a function, with a red dot. Its origin is the middle, so that it can be scaled. This constructor calls
 * `initView`, so a field that `initView` fills must have no initialiser.
 */
export class BaseIcon extends Container {
  /** The group to which the icon belongs; 0 for none. */
  classifyId: number;
  isClassifyIcon = false;
  /** 1 while the reward for sharing can be claimed. */
  bubbleState2 = 0;
  gImage: Image;
  gBubble: ThingTipIcon | null = null;
  /** The part that gets smaller while the icon is pressed. */
  protected gFace: Group;
  protected bubblePlace: Point = { x: 47, y: 0 };
  private restScale = 1;

  constructor(readonly systemId: number) {
    super();
    this.classifyId = SystemOpenManager.getInstance().getSystempOpenConfigVo(systemId)?.classifyId ?? 0;
    this.initView();
    this.registerWidgetEventsHandler();
  }

  protected initView(): void {
    const [x, y] = [ICON_WIDTH / 2, ICON_HEIGHT / 2];
    this.width = ICON_WIDTH;
    this.height = ICON_HEIGHT;
    this.pivot.set(x, y);
    this.gFace = this.addChild(new Group());
    this.gFace.width = ICON_WIDTH;
    this.gFace.pivot.set(x, y);
    this.gFace.position.set(x, y);
    this.gImage = this.gFace.addChild(new Image());
    this.gImage.anchors = { horizontalCenter: 0 };
    this.gImage.touchEnabled = true;
  }

  /** The scale of the picture. Texts and the red dot keep their size. */
  get customScale(): number {
    return this.restScale;
  }

  set customScale(value: number) {
    this.restScale = value;
    this.gFace.scale.set(value);
  }

  /** The icon's place in a bar. Lower numbers come first. */
  get sortId(): number {
    return SystemOpenManager.getInstance().getSystempOpenConfigVo(this.systemId)?.sortId ?? 0;
  }

  /** The upper left corner of the icon's cell on the stage. */
  get stagePos(): Point {
    return this.toGlobal({ x: this.pivot.x - ICON_WIDTH / 2, y: this.pivot.y - ICON_HEIGHT / 2 });
  }

  setBtnAsset(sheet: string, picture: string): void {
    this.gImage.load(sheet, picture);
  }

  setBtnAssetByUrl(url: string): void {
    this.gImage.loadByURL(url);
  }

  /** Moves the icon so that the upper left corner of its cell is at this point. */
  move(x: number, y: number): void {
    this.position.set(x + ICON_WIDTH / 2, y + ICON_HEIGHT / 2);
  }

  /** Shows the red dot, with a number if `count` isn't 0. */
  addBubble(count = 0): void {
    this.gBubble ??= this.addChild(ThingTipIcon.getSelf());
    this.gBubble.position.set(this.bubblePlace.x, this.bubblePlace.y);
    this.gBubble.scale.set(1);
    this.gBubble.setNum(count);
  }

  removeBubble(): void {
    this.gBubble?.removeFromParent();
    this.gBubble?.dispose();
    this.gBubble = null;
  }

  dispose(): void {
    stopTweens(this);
    this.removeWidgetEventsHandler();
    this.removeBubble();
    this.gImage.dispose();
  }

  /** Shows the picture of the function with this id. */
  protected showPicture(id: number): void {
    this.setBtnAsset('mainUI_json', `${PICTURE}${id}_png`);
  }

  protected registerWidgetEventsHandler(): void {
    for (const [type, hook] of this.touchHooks()) this.gImage.addEventListener(type, hook, this);
  }

  protected removeWidgetEventsHandler(): void {
    for (const [type, hook] of this.touchHooks()) this.gImage.removeEventListener(type, hook, this);
  }

  protected touchHooks(): [type: string, hook: () => void][] {
    return [
      [EngineTouchEvent.TOUCH_BEGIN, this.onIconTouchBeginHandler],
      [EngineTouchEvent.TOUCH_END, this.onIconClickHandler],
      [EngineTouchEvent.TOUCH_RELEASE_OUTSIDE, this.onIconOutSideHandler],
      [EngineTouchEvent.TOUCH_CANCEL, this.onIconOutSideHandler],
    ];
  }

  protected onIconTouchBeginHandler(): void {
    this.gFace.scale.set(this.restScale * PRESSED_SCALE);
  }

  protected onIconClickHandler(): void {
    if (this.gFace.scaleX !== this.restScale) TouchUtil.playSound(TouchUtil.PRESS_SOUND);
    this.onIconOutSideHandler();
  }

  protected onIconOutSideHandler(): void {
    this.gFace.scale.set(this.restScale);
  }
}

/** Sorts icons as the table of functions does. */
export const bySortId = (a: BaseIcon, b: BaseIcon): number => a.sortId - b.sortId || a.systemId - b.systemId;
