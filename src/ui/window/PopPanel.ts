import { Image } from '#core/picture/Image';
import { RESProxy } from '#core/res/RESProxy';
import { GameManager } from '#core/state/GameManager';
import { GameUtil } from '#core/util/GameUtil';
import { type Attempt, hasSent } from '#core/wire/Attempt';
import type { DisplayObject, Point } from '#engine/display/DisplayObject';
import { EngineEvent } from '#engine/events/EngineEvent';
import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import type { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { BaseContainer } from '../base/BaseContainer';
import type { Label } from '../text/Label';
import { CloseButton } from './CloseButton';
import { CloseStrip, HINT_HEIGHT } from './CloseStrip';
import { Frame, MAIN_SIZE } from './Frame';
import { flyAway } from './flyAway';
import { BACKGROUNDS, FRAMES, type FramePart } from './frames';
import { PopPanelManager } from './PopPanelManager';
import { WindowTitle } from './WindowTitle';

/** The height of the bar at the top of the screen. It stays visible and can be used while windows are open. */
const TOP_BAR = 48;
/** The height of the strip below a main window on a tall phone. A tap on it closes the window. */
const STRIP = 56;
/** The y of the title's middle, on main windows and on other windows. */
const TITLE_MIDDLE = { main: 46, other: 25 };
/** An index that is higher than those of all children of a window. */
const TOP = 1000;
/** The smallest height of a dialog whose list has few rows. */
const LEAST_HEIGHT = 320;
const OPEN_TIME = 180;
const OPEN_RISE = 40;
const MODEL_EVENTS = [RESProxy.GET_RES_ASYNC_COMPLETE, RESProxy.GET_RES_ASYNC_ERROR];

/**
 * The base of all windows. A main window fills the screen, and a dialog is in the middle of it. A new window opens
 * above all others. Its size is that of its skin or frame, unless `setSize` changes it.
 */
export class PopPanel extends BaseContainer {
  /** Sent when the window has been closed. */
  static readonly CLOSE = 'CLOSE_POP_PANEL';

  /** When the window was closed, and how long it is kept. `PopPanelManager` uses these. */
  __lastGCTime: number;
  __delayGCTime: number;
  /** True for a main window, which fills the screen below the top bar. False for a dialog. */
  readonly hangs: boolean;
  protected gBgType: number;
  protected gCloseType: number;
  protected gShowCloseArea: boolean;
  protected gBgIsAtTheTop: boolean;
  protected gShowOpenAnimation: boolean;
  protected gIsRemoveWhenClose: boolean;
  protected gWidth: number;
  protected gHeight: number;
  /** Covers the stage behind the window. */
  gBgMask: Image;
  protected gBg?: Image;
  protected gBgBorder?: Image;
  protected gCloseArea?: CloseStrip;
  /** A window whose frame has no close button can have one in its skin. */
  protected gBtnClose?: DisplayObject;
  protected gModelResName?: string | null;
  private heading: WindowTitle;
  private isHintShown: boolean;
  /** The value of `freeStage` when the window was last placed. */
  private gPlacedOn?: string;
  private gShadesTopBar: boolean;
  private gIsSized: boolean;
  /** The height of the window in its design. On tall phones, a main window is higher. */
  private gDesignHeight: number;
  /** The list on whose rows the dialog's height depends, and the height of everything else in the dialog. */
  private gFitted?: { readonly list: Scroller; readonly around: number };
  /** The height that the dialog needed for its rows when it opened. */
  private gFittedHeight?: number;
  /**
   * Whether the dialog has been drawn since it opened. From then on it keeps its place, so that nothing moves under the
   * player's finger.
   */
  private gIsHeld: boolean;
  /** How often the window has been opened. */
  private gOpenings: number;

  constructor(skinName = '', frame: Frame = Frame.MAIN) {
    super(skinName);
    // Each window is a render group. So a change in one window doesn't make the engine prepare the others again.
    this.isRenderGroup = true;
    this.hangs = frame.hangs;
    this.gBgType = frame.bgType;
    this.gCloseType = frame.closeType;
    this.gShowCloseArea = frame.showCloseArea;
    this.gBgIsAtTheTop = frame.bgIsAtTheTop;
    this.gShowOpenAnimation = frame.showOpenAnimation;
    this.gIsRemoveWhenClose = true;
    this.__lastGCTime = -1;
    this.__delayGCTime = 0;
    this.gWidth = this.width;
    this.gHeight = this.height;
    this.gShadesTopBar = false;
    this.gIsHeld = false;
    this.isHintShown = true;
    this.gOpenings = 0;
    this.init();
    if (skinName) this.setSize(this.width, this.height);
    else if (frame.bgType === Frame.MAIN.bgType) this.setSize(MAIN_SIZE.width, MAIN_SIZE.height);
    // If a subclass calls `setSize` in its constructor, this still counts as the first size.
    this.gIsSized = false;
  }

  /**
   * Hides the children of a scrolled group that can't be seen. Long lists that don't use a list component call this
   * while they scroll, at most once in 60 ms.
   */
  static setScrollItemVisible(viewSize: number, group: Group, margin = 20, vertical = true, extra = 0): void {
    // If the group has a layout, that would close the gaps of the hidden children.
    if (viewSize <= 10 || group.layout) return;
    const from = vertical ? group.scrollV : group.scrollH;
    const to = from + viewSize;
    for (const child of group.children) {
      const [at, size] = vertical ? [child.y, child.height] : [child.x, child.width];
      const before = vertical ? at - margin - extra : at;
      child.visible = from <= at + size + margin && to >= before;
    }
  }

  /** Whether an object in a scrolled group is in the visible part, which begins at `scrollV`. */
  static itemInVScroll(y: number, height: number, scrollV: number, viewHeight: number): boolean {
    return y + height >= scrollV && y <= scrollV + viewHeight;
  }

  /** Whether the window is open. */
  get isPop(): boolean {
    return PopPanelManager.getInstance().isOpened(this);
  }

  /**
   * Whether the window shows what the player has just won. Such a window stays open when the windows below it are
   * closed.
   */
  get isNews(): boolean {
    return false;
  }

  /**
   * Runs on a window with `isNews` when all windows are closed while others cover it. The player hasn't seen it
   * completely, so override this to show it again later.
   */
  tellLater(): void {}

  override get touchThrough(): boolean {
    return PopPanelManager.getInstance().isUnasked(this);
  }

  get coversTopBar(): boolean {
    return this.gBgIsAtTheTop;
  }

  /** Set to true if a window below covers the top bar. Then this window's dark background covers that place too. */
  set shadesTopBar(value: boolean) {
    if (value === this.gShadesTopBar) return;
    this.gShadesTopBar = value;
    this.dreawMask();
  }

  get isRemoveWhenClose(): boolean {
    return this.gIsRemoveWhenClose;
  }

  /** How many milliseconds the window is kept after it was closed. Values below the usual time have no effect. */
  set delayGCTime(value: number) {
    this.__delayGCTime = value;
  }

  /** Runs in the base constructor, when the parts of the skin exist. */
  protected init(): void {
    this.gBgMask = this.addChildAt(new Image(), 0);
    this.heading = this.addChild(new WindowTitle());
  }

  /**
   * Makes the dialog lower if this list has few rows. Everything below the list needs anchors to the lower edge of the
   * dialog, or the skin's `stretch`. `hanging` is the height of names below the last row.
   */
  protected fitTo(list: Scroller, hanging = 0): void {
    this.gFitted = { list, around: this.height - list.height + hanging };
    const { y, height, parent } = list;
    if (parent && !list.anchors) list.anchors = { top: y, bottom: parent.height - y - height };
  }

  /**
   * Sets the size in the design. On a tall phone, a main window becomes higher than that. An open dialog can become
   * higher, but not lower. A lower height is used when it opens again.
   */
  setSize(width: number, height: number): void {
    this.gDesignHeight = height;
    this.gWidth = width;
    this.resize();
  }

  /**
   * Chooses the height of the dialog just before it is first drawn. If the list is empty, the dialog gets its full
   * height, since rows may still come.
   */
  private takeHeight(): void {
    if (!this.stage) return;
    if (this.gFitted) {
      const { list, around } = this.gFitted;
      const rows = list.contentSize.height;
      const height = Math.max(LEAST_HEIGHT, Math.ceil(around + rows));
      this.gFittedHeight = rows && height < this.gDesignHeight ? height : undefined;
      this.resize();
    }
    this.gIsHeld = true;
  }

  private resize(): void {
    const width = this.gWidth;
    const height = (this.gFittedHeight ?? this.gDesignHeight) + this.spareHeight;
    this.gHeight = this.gIsHeld ? Math.max(height, this.gHeight) : height;
    this.width = width;
    this.height = this.gHeight;
    this.dreawPanel();
    this.updatePos();
    const frame = FRAMES[this.gBgType];
    if (this.gBgBorder && frame) this.fitPart(this.gBgBorder, frame, true);
    this.gIsSized = true;
    // The layout is needed at once, since windows scroll their lists and place arrows before the next frame.
    if (this.hangs) this.arrange();
  }

  /** Creates the background, the title and the close button, or fits them to a new size. */
  protected dreawPanel(): void {
    const background = BACKGROUNDS[this.gBgType];
    if (background) {
      this.gBg ??= this.addChildAt(makePart(background), 1);
      this.fitPart(this.gBg, background, this.gIsSized);
    }
    if (this.gShowCloseArea) this.gCloseArea ??= this.makeCloseArea();
    this.addChild(this.heading);
    this.heading.fit(this.gWidth, this.gBgType === 3 ? TITLE_MIDDLE.main : TITLE_MIDDLE.other);
    if (this.gCloseType !== -1) this.gBtnClose ??= this.makeCloseButton();
    if (this.gBtnClose instanceof CloseButton) this.gBtnClose.fit(this.gWidth);
  }

  /** Adds the frame above the content, and then the close button above the frame. */
  protected override createChildren(): void {
    super.createChildren();
    const frame = FRAMES[this.gBgType];
    if (!frame || this.gBgBorder) return;
    this.gBgBorder = this.addChild(makePart(frame));
    this.fitPart(this.gBgBorder, frame, false);
    this.setCloseBtnTop();
  }

  /** Moves the frame and the close button above all children. Call this after children were added later. */
  setCloseBtnTop(): void {
    this.raise(this.gBgBorder, this.gBtnClose, this.gCloseArea);
  }

  /** Covers the stage behind the window. Call this again after you have moved the window. */
  dreawMask(): void {
    const { gBgMask } = this;
    if (!gBgMask) return;
    gBgMask.reset();
    if (this.hasBackdrop) {
      gBgMask.scale9Grid = null;
      gBgMask.alpha = 1;
      gBgMask.loadByURL('resource/assets/image/mainUI/popPanelBg.jpg');
    } else {
      gBgMask.scale9Grid = { x: 10, y: 10, width: 10, height: 10 };
      gBgMask.alpha = 0.8;
      gBgMask.load('skin_bg_json', 'skin_bg_1_png');
    }
    gBgMask.x = -this.x;
    gBgMask.y = (this.gShadesTopBar ? 0 : this.top) - this.y;
    gBgMask.width = GameUtil.stageWidth;
    gBgMask.height = GameUtil.stageHeight;
  }

  /** Shows a text as the title. Only the first call sets its look and its place. */
  setTitle(text: string, height = 30, y = 16, size = 24, color = 0xede2d1, align: Label['textAlign'] = 'center'): void {
    const look = { y: y + (BACKGROUNDS[this.gBgType]?.y ?? 0), height, size, textColor: color, textAlign: align };
    this.heading.showText(text, look);
  }

  /** Shows a picture as the title. `titleId` is its number. */
  setImgTitle(titleId: number): void {
    this.heading.showPicture(titleId);
  }

  /** Does the same as `setImgTitle`. */
  setSubImgTitle(titleId: number): void {
    this.setImgTitle(titleId);
  }

  /** Shows a text next to the title's picture, such as a name or a number. */
  setTitleName(markup: string): void {
    this.heading.showName(markup);
  }

  /** Moves the title's picture. If `x` is null, it stays in the middle. */
  setTitleXY(x: number | null, y: number): void {
    this.heading.placePicture(x, y);
  }

  setCloseBtnPosY(y: number): void {
    if (this.gBtnClose) this.gBtnClose.y = y;
  }

  /**
   * Places the window. A main window begins below the top bar. A dialog is in the middle of the space below the top
   * bar, or of the whole screen if it is too high for that. If a dialog becomes higher while it is open, only its lower
   * edge moves.
   */
  protected updatePos(): void {
    const { stageWidth, stageHeight } = GameUtil;
    const staysThere = this.gIsHeld && this.gPlacedOn === this.freeStage;
    this.gPlacedOn = this.freeStage;
    const above = BACKGROUNDS[this.gBgType]?.y ?? 0;
    const height = this.bgBottom - above + (this.gShowCloseArea ? HINT_HEIGHT : 0);
    const top = height > stageHeight - this.top ? 0 : this.top;
    this.x = Math.floor((stageWidth - this.gWidth) / 2);
    const middle = top + Math.floor((stageHeight - top - height) / 2);
    const lowest = Math.max(0, stageHeight - height);
    if (this.hangs) this.y = Math.min(this.top, lowest) - above;
    else this.y = staysThere ? Math.min(this.y, lowest - above) : middle - above;
    const { gCloseArea, bgBottom } = this;
    gCloseArea?.position.set(-this.x, bgBottom);
    gCloseArea?.fit(stageWidth, stageHeight - this.y - bgBottom, !this.hasBackdrop);
    this.dreawMask();
  }

  /** Whether the text that tells how to close the window is shown. Only the top window has it. */
  get showsCloseHint(): boolean {
    return this.isHintShown;
  }

  set showsCloseHint(value: boolean) {
    this.isHintShown = value;
    if (this.gCloseArea) this.gCloseArea.alpha = value ? 1 : 0;
  }

  /** Whether the window is open, and no other one has been opened since. */
  get isOnTop(): boolean {
    return this.isPop && this.showsCloseHint;
  }

  /**
   * Runs when what the window shows may have changed: the windows above this one have been closed, or a new day has
   * begun. Override this to update what isn't updated by events, or to ask the server for it.
   */
  onUncovered(): void {}

  /** Whether the window hides the scene completely. */
  get coversScene(): boolean {
    const { gBgMask } = this;
    const isShown = this.visible && this.alpha === 1 && gBgMask.visible && gBgMask.alpha === 1;
    return this.hasBackdrop && isShown && gBgMask.source !== null;
  }

  /** The height that a main window gets in addition to its design. */
  protected get spareHeight(): number {
    if (!this.hangs) return 0;
    const above = BACKGROUNDS[this.gBgType]?.y ?? 0;
    const bottom = this.top - above + this.bgBottom - this.gHeight + this.gDesignHeight;
    return Math.max(0, GameUtil.stageHeight - (this.gShowCloseArea ? STRIP : 0) - bottom);
  }

  override fitStage(): void {
    if (this.gPlacedOn === this.freeStage) return;
    if (!this.hangs) {
      this.updatePos();
      return;
    }
    // With this, `setSize` also fits the background and the frame again.
    this.gIsSized = false;
    this.setSize(this.gWidth, this.gDesignHeight);
  }

  /** Opens the window. If a subclass gets data, it fills the window first and then calls this. */
  open(_data?: unknown): void {
    this.gOpenings++;
    PopPanelManager.getInstance().open(this);
  }

  /** Runs when the window has come onto the stage. */
  openStart(): void {
    if (!this.gShowOpenAnimation) return;
    this.alpha = 0;
    this.pivot.y = -OPEN_RISE;
    tween(this).to({ alpha: 1 }, OPEN_TIME, ease.quad.out);
    tween(this.pivot).to({ y: 0 }, OPEN_TIME, ease.quad.out);
  }

  /**
   * Runs a function that sends an order, and closes the window if the order was sent. It isn't sent while another one
   * is unanswered, and the player needs the window again then.
   */
  protected closeIfSent(send: () => void): void {
    if (hasSent(send)) this.close();
  }

  /**
   * Closes the window when the request succeeds. If the player has opened the window again in the meantime, it stays
   * open, since it may show something else.
   */
  protected closeAfter(request: Attempt<unknown>, tell?: () => void): void {
    const opening = this.gOpenings;
    request.done(() => {
      if (opening === this.gOpenings) this.close();
      tell?.();
    });
  }

  close(): void {
    const manager = PopPanelManager.getInstance();
    if (!this.isPop) return;
    const target = manager.isClosingAll ? null : this.getCloseTargetPos();
    if (target) this.flyTo(target);
    manager.close(this);
    this.dispatchEventWith(PopPanel.CLOSE);
  }

  /** Runs when the close button is tapped. */
  protected closeBtnTouchHandler(_event?: EngineTouchEvent): void {
    this.close();
  }

  /** Runs after a tap below the window. For a dialog with such an area, this can be anywhere around it. */
  protected closeAreaTouchHandler(_event?: EngineTouchEvent): void {
    this.close();
  }

  /**
   * A listener that closes the window. Windows that close at a tap beside them make `gBgMask` touchable and add this
   * listener to it.
   */
  protected onMaskTouchHandlder(_event?: EngineTouchEvent): void {
    this.close();
  }

  /**
   * Runs when the window has been closed for a while. Override this to return cells to their pools. The window may
   * still be opened again.
   */
  closeDispose(): void {}

  /** Runs regularly while the window is kept. Override this to drop old data. */
  GC(): void {}

  /** Runs each time the window opens. Override this to update its red dots. */
  checkTipsIcon(): void {}

  /** The point on the stage to which the window shrinks when it is closed, such as its icon. Null for no animation. */
  getCloseTargetPos(): Point | null {
    return null;
  }

  /** Hides the window until a resource is loaded or can't be loaded. */
  loadModelRes(name: string): void {
    this.gModelResName = name;
    if (!name) return;
    const resources = RESProxy.getInstance();
    for (const type of MODEL_EVENTS) resources.addEventListener(type, this.onModelResComplete, this);
    this.visible = false;
    resources.getResAsync(name);
  }

  protected onModelResComplete({ data }: EngineEvent): void {
    if (data === this.gModelResName) this.showAgain();
  }

  override active(): void {
    super.active();
    if (this.gBgType === Frame.DIALOG.bgType && !this.hangs)
      this.stage?.once(EngineEvent.ENTER_FRAME, this.takeHeight, this);
    this.checkTipsIcon();
  }

  override deActive(): void {
    super.deActive();
    this.gIsHeld = false;
    stopTweens(this);
    stopTweens(this.pivot);
    this.alpha = 1;
    this.pivot.y = 0;
    if (!this.visible && this.gModelResName) this.showAgain();
    this.gModelResName = null;
  }

  /**
   * Whether the whole screen behind the window is covered. This is so for main windows, since nothing must be visible
   * next to them.
   */
  private get hasBackdrop(): boolean {
    return this.hangs && this.gBgType !== -1;
  }

  /** The highest y on the stage at which the window can begin. */
  private get top(): number {
    return this.gBgIsAtTheTop ? 0 : TOP_BAR + GameManager.getInstance().topOffsetY;
  }

  /** Describes the free part of the stage. If this text changes, the window has to be placed again. */
  private get freeStage(): string {
    return `${this.top}-${GameUtil.stageHeight}`;
  }

  /** The lower end of the background. */
  private get bgBottom(): number {
    const { y = 0, less = [0, 0] } = BACKGROUNDS[this.gBgType] ?? {};
    return this.gHeight + y - less[1];
  }

  /** Lets the window shrink to a point. The mask that covers the stage is left out. */
  private flyTo(target: Point): void {
    const { visible } = this.gBgMask;
    const y = BACKGROUNDS[this.gBgType]?.y ?? 0;
    this.gBgMask.visible = false;
    flyAway(this, { x: 0, y, width: this.gWidth, height: this.bgBottom - y }, target);
    this.gBgMask.visible = visible;
  }

  private fitPart(picture: Image, { less: [across, down, later] }: FramePart, again: boolean): void {
    picture.width = this.gWidth - across;
    picture.height = this.gHeight - (again ? later : down);
  }

  private makeCloseArea(): CloseStrip {
    const area = this.addChild(new CloseStrip());
    this.onTap(area, this.closeAreaTouchHandler);
    if (!this.hasBackdrop) this.onTap(this, this.onTapBeside);
    return area;
  }

  /** A tap anywhere around a dialog closes it, as the text below the dialog says. */
  private onTapBeside(tap: EngineTouchEvent): void {
    const { x, y } = this.toLocal({ x: tap.stageX, y: tap.stageY });
    const isInside = x >= 0 && x <= this.gWidth && y >= (BACKGROUNDS[this.gBgType]?.y ?? 0) && y <= this.bgBottom;
    if (tap.target === this && !isInside) this.closeAreaTouchHandler(tap);
  }

  private makeCloseButton(): CloseButton {
    const button = this.addChild(new CloseButton(this.gCloseType, this.gBgType));
    this.onTap(button, this.closeBtnTouchHandler);
    return button;
  }

  private raise(...children: (DisplayObject | undefined)[]): void {
    for (const child of children) if (child) this.setChildIndex(child, TOP);
  }

  private showAgain(): void {
    const resources = RESProxy.getInstance();
    for (const type of MODEL_EVENTS) resources.removeEventListener(type, this.onModelResComplete, this);
    this.visible = true;
  }
}

function makePart({ source, grid, x, y }: FramePart): Image {
  const picture = new Image(source);
  picture.scale9Grid = grid;
  picture.x = x;
  picture.y = y;
  return picture;
}
