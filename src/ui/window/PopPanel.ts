import { Image } from '#core/picture/Image';
import { RESProxy } from '#core/res/RESProxy';
import { GameManager } from '#core/state/GameManager';
import { UrlManager } from '#core/url/UrlManager';
import { GameUtil } from '#core/util/GameUtil';
import type { Attempt } from '#core/wire/Attempt';
import type { DisplayObject, Point } from '#engine/display/DisplayObject';
import { EngineEvent } from '#engine/events/EngineEvent';
import { Group } from '#engine/layout/Group';
import { RowLayout } from '#engine/layout/LineLayout';
import type { Scroller } from '#engine/list/Scroller';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { BaseContainer } from '../base/BaseContainer';
import type { SimpleButton } from '../button/SimpleButton';
import type { Label } from '../text/Label';
import { UIManager } from '../widget/UIManager';
import { Frame, MAIN_SIZE } from './Frame';
import { flyAway } from './flyAway';
import { BACKGROUNDS, FRAMES, type FramePart } from './frames';
import { PopPanelManager } from './PopPanelManager';

/** How high the bar at the top of the screen is, which stays in view and in use above windows. */
const TOP_BAR = 48;
const CLOSE_AREA_WIDTH = 640;
const CLOSE_AREA_HEIGHT = 30;
/** What a tall phone leaves below a main window, for the thumb that closes it. */
const STRIP = 56;
const HINT_GAP = 8;
/** The middle of the band that carries the title, on main windows and on the others. */
const TITLE_MIDDLE = { main: 46, other: 25 };
/** A name beside the title. */
const NAME = { gap: 10, size: 28, color: 0xfbeab8, rim: 0x2a1008 };
/** Above all children that a window can have. */
const TOP = 1000;
/** A dialog with few rows is at least this high. */
const LEAST_HEIGHT = 320;
const OPEN_TIME = 180;
const OPEN_RISE = 40;
/** By how much a finger may miss the close button. */
const CLOSE_MARGIN = 16;
const MODEL_EVENTS = [RESProxy.GET_RES_ASYNC_COMPLETE, RESProxy.GET_RES_ASYNC_ERROR];

interface CloseButton {
  /** The skin with background 3, and with the others. */
  readonly skins: readonly [main: number, other: number];
  /** Where it is, from the right edge and from the top; the window itself places one without. */
  readonly place?: readonly [right: number, y: number];
}

/** By close type. */
const CLOSE_BUTTONS: Readonly<Record<number, CloseButton>> = {
  0: { skins: [0, 0] },
  1: { skins: [2, 1], place: [95, 21.5] },
  2: { skins: [2, 999], place: [60, -5] },
  23: { skins: [23, 23], place: [94, 21.5] },
};

/**
 * The base of all windows. It has the size of its skin, or of its frame; another is set by `setSize`. A main window
 * fills the screen, a dialog stands in its middle. Each opens above all that are open.
 */
export class PopPanel extends BaseContainer {
  /** The window has been closed. */
  static readonly CLOSE = 'CLOSE_POP_PANEL';

  /** What the manager remembers of a closed window. */
  __lastGCTime: number;
  __delayGCTime: number;
  /** A main window hangs from the top bar and fills the screen; others are dialogs. */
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
  protected gTitleContainer: Group;
  protected gTxtTitle?: Label;
  /** Closes the window; it takes all the room below it. */
  protected gCloseArea: Group;
  protected gAreaBg?: Image;
  protected gBtnClose?: SimpleButton;
  protected gGroupBtnCloseArea?: Group;
  protected gModelResName?: string | null;
  private gImgTitle?: Image;
  private gTxtTitleName?: Label;
  /** The room that there was when the window was placed. */
  private gPlacedOn?: string;
  private gShadesTopBar: boolean;
  private gIsSized: boolean;
  /** The height that the window was drawn for; on tall phones a main window has more. */
  private gDesignHeight: number;
  /** The list whose rows decide the dialog's height, and the height of all that stands around it. */
  private gFitted?: { readonly list: Scroller; readonly around: number };
  /** The height that fits the rows which the list had when the dialog opened. */
  private gFittedHeight?: number;
  /** The dialog has been drawn since it opened. Nothing may move away from under the player's finger any more. */
  private gIsHeld: boolean;
  /** How often the window has been opened. */
  private gOpenings: number;

  constructor(skinName = '', frame: Frame = Frame.MAIN) {
    super(skinName);
    // What changes in one window then leaves alone what was prepared for drawing the others.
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
    this.gOpenings = 0;
    this.init();
    if (skinName) this.setSize(this.width, this.height);
    else if (frame.bgType === Frame.MAIN.bgType) this.setSize(MAIN_SIZE.width, MAIN_SIZE.height);
    // What a subclass says in its constructor is no later change.
    this.gIsSized = false;
  }

  /**
   * Shows only those children of a scrolled group that lie in its window, or nearly. Long lists that are made by hand
   * call it while they scroll, at most once in 60 ms.
   */
  static setScrollItemVisible(viewSize: number, group: Group, margin = 20, vertical = true, extra = 0): void {
    // A layout would close the gaps that hidden children leave.
    if (viewSize <= 10 || group.layout) return;
    const from = vertical ? group.scrollV : group.scrollH;
    const to = from + viewSize;
    for (const child of group.children) {
      const [at, size] = vertical ? [child.y, child.height] : [child.x, child.width];
      const before = vertical ? at - margin - extra : at;
      child.visible = from <= at + size + margin && to >= before;
    }
  }

  /** Whether something in a scrolled group lies in the window that begins there. */
  static itemInVScroll(y: number, height: number, scrollV: number, viewHeight: number): boolean {
    return y + height >= scrollV && y <= scrollV + viewHeight;
  }

  /** Whether the window is open. */
  get isPop(): boolean {
    return PopPanelManager.getInstance().isOpened(this);
  }

  /** It tells what the player has just won, and so outlasts what it came of. */
  get isNews(): boolean {
    return false;
  }

  /** All windows are about to close, and others lie on this piece of news: the player hasn't seen it to the end. */
  tellLater(): void {}

  override get touchThrough(): boolean {
    return PopPanelManager.getInstance().isUnasked(this);
  }

  get coversTopBar(): boolean {
    return this.gBgIsAtTheTop;
  }

  /** A window below covers the top bar, so there is nothing left to keep in view. */
  set shadesTopBar(value: boolean) {
    if (value === this.gShadesTopBar) return;
    this.gShadesTopBar = value;
    this.dreawMask();
  }

  get isRemoveWhenClose(): boolean {
    return this.gIsRemoveWhenClose;
  }

  /** How many milliseconds the window is kept after it was closed, when that is more than usual. */
  set delayGCTime(value: number) {
    this.__delayGCTime = value;
  }

  /** Runs at the end of the base constructor, when the parts of the skin are there. */
  protected init(): void {
    this.gBgMask = this.addChildAt(new Image(), 0);
    this.gCloseArea = new Group();
    this.gTitleContainer ??= this.addChild(new Group());
  }

  /**
   * Lets the dialog open lower if this list has few rows. What stands below the list must follow the lower end of the
   * dialog, by its anchors or by the skin's `stretch`. `hanging` is the room for names that hang below the last row.
   */
  protected fitTo(list: Scroller, hanging = 0): void {
    this.gFitted = { list, around: this.height - list.height + hanging };
    const { y, height, parent } = list;
    if (parent && !list.anchors) list.anchors = { top: y, bottom: parent.height - y - height };
  }

  /**
   * The height is that of the design: main windows use what a tall phone has besides. An open dialog never gets
   * lower. It takes a lower height when it opens again.
   */
  setSize(width: number, height: number): void {
    this.gDesignHeight = height;
    this.gWidth = width;
    this.resize();
  }

  /** Runs just before the dialog is first drawn. An empty list may still get its rows, so it has the full height. */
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
    // A window points at its parts and scrolls its lists before the next frame.
    if (this.hangs) this.arrange();
  }

  /** Draws what the window is made of, or gives it the window's new size. */
  protected dreawPanel(): void {
    const background = BACKGROUNDS[this.gBgType];
    if (background) {
      this.gBg ??= this.addChildAt(makePart(background), 1);
      this.fitPart(this.gBg, background, this.gIsSized);
    }
    if (this.gShowCloseArea && !this.gAreaBg) this.makeCloseArea();
    this.addChild(this.gTitleContainer);
    this.gTitleContainer.width = this.gWidth;
    this.gTitleContainer.height = 2 * (this.gBgType === 3 ? TITLE_MIDDLE.main : TITLE_MIDDLE.other);
    if (this.gTxtTitle) this.gTxtTitle.width = this.gWidth;
    const close = CLOSE_BUTTONS[this.gCloseType];
    if (!close) return;
    if (!this.gBtnClose) this.makeCloseButton(close);
    if (this.gBtnClose && close.place) this.gBtnClose.x = this.gWidth - close.place[0];
    this.onBtnCloseResReadyHandler();
  }

  /** The frame lies on the content, and what closes the window on that. */
  protected override createChildren(): void {
    super.createChildren();
    const frame = FRAMES[this.gBgType];
    if (!frame || this.gBgBorder) return;
    this.gBgBorder = this.addChild(makePart(frame));
    this.fitPart(this.gBgBorder, frame, false);
    this.setCloseBtnTop();
  }

  /** To be called when the frame and the close button have to lie on children that were added later. */
  setCloseBtnTop(): void {
    this.raise(this.gBgBorder, this.gGroupBtnCloseArea, this.gBtnClose, this.gCloseArea);
  }

  /** Covers what lies behind the window; to be called again after the window was moved by hand. */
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

  /** A text as the title; the first call also says how it looks, and where it is on the background. */
  setTitle(text: string, height = 30, y = 16, size = 24, color = 0xede2d1, align: Label['textAlign'] = 'center'): void {
    if (!text) return;
    if (!this.gTxtTitle) {
      const title = UIManager.createLabel();
      title.width = this.gWidth;
      title.height = height;
      title.y = y + (BACKGROUNDS[this.gBgType]?.y ?? 0);
      title.size = size;
      title.textColor = color;
      title.textAlign = align;
      this.gTxtTitle = this.addChild(title);
    }
    this.gTxtTitle.text = text;
  }

  /** A picture as the title, by its number. */
  setImgTitle(titleId: number): void {
    this.titleImage.loadByURL(UrlManager.getPanelTitleUrl(titleId));
  }

  /** The same on a dialog. */
  setSubImgTitle(titleId: number): void {
    this.setImgTitle(titleId);
  }

  /** What the title's picture can't say, such as a name or a number, stands beside it. */
  setTitleName(markup: string): void {
    this.gTxtTitleName ??= this.makeTitleName();
    this.gTxtTitleName.htmlText = markup;
  }

  /** Moves the title's picture; null leaves it in the middle. */
  setTitleXY(x: number | null, y: number): void {
    this.titleImage.anchors = x === null ? { horizontalCenter: 0, top: y } : { left: x, top: y };
  }

  setCloseBtnPosY(y: number): void {
    if (!this.gBtnClose) return;
    this.gBtnClose.y = y;
    this.onBtnCloseResReadyHandler();
  }

  /**
   * A main window hangs from the top bar and reaches down to the strip that closes it. Others stand in the middle of
   * the room below the bar, or of the screen if they need more. One that grows while it is open does so downwards.
   */
  protected updatePos(): void {
    const { stageWidth, stageHeight } = GameUtil;
    const staysThere = this.gIsHeld && this.gPlacedOn === this.freeStage;
    this.gPlacedOn = this.freeStage;
    const above = BACKGROUNDS[this.gBgType]?.y ?? 0;
    const height = this.bgBottom - above + (this.gShowCloseArea ? CLOSE_AREA_HEIGHT : 0);
    const top = height > stageHeight - this.top ? 0 : this.top;
    this.x = Math.floor((stageWidth - this.gWidth) / 2);
    const middle = top + Math.floor((stageHeight - top - height) / 2);
    const lowest = Math.max(0, stageHeight - height);
    if (this.hangs) this.y = Math.min(this.top, lowest) - above;
    else this.y = staysThere ? Math.min(this.y, lowest - above) : middle - above;
    if (this.gCloseArea) {
      this.gCloseArea.x = -this.x;
      this.gCloseArea.y = this.bgBottom;
      this.gCloseArea.width = stageWidth;
      this.gCloseArea.height = Math.max(0, stageHeight - this.y - this.bgBottom);
    }
    if (this.gAreaBg) this.gAreaBg.y = this.hintY;
    this.dreawMask();
  }

  /** Only the window on top says how it is closed. */
  get showsCloseHint(): boolean {
    return this.gCloseArea.alpha > 0;
  }

  set showsCloseHint(value: boolean) {
    this.gCloseArea.alpha = value ? 1 : 0;
  }

  /** The player is back from the windows that lay above it, where he may have changed what it shows. */
  onUncovered(): void {}

  /** Whether its backdrop is there and leaves nothing of the scene to be seen. */
  get coversScene(): boolean {
    const { gBgMask } = this;
    const isShown = this.visible && this.alpha === 1 && gBgMask.visible && gBgMask.alpha === 1;
    return this.hasBackdrop && isShown && gBgMask.source !== null;
  }

  /** The room that the screen has and the design of a main window doesn't count on. */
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
    // The frame fits as it did at first, whatever the height.
    this.gIsSized = false;
    this.setSize(this.gWidth, this.gDesignHeight);
  }

  /** Opens the window; a subclass that takes data fills the window first. */
  open(_data?: unknown): void {
    this.gOpenings++;
    PopPanelManager.getInstance().open(this);
  }

  /** The window has just come onto the stage. */
  openStart(): void {
    if (!this.gShowOpenAnimation) return;
    this.alpha = 0;
    this.pivot.y = -OPEN_RISE;
    tween(this).to({ alpha: 1 }, OPEN_TIME, ease.quad.out);
    tween(this.pivot).to({ y: 0 }, OPEN_TIME, ease.quad.out);
  }

  /** Closes the window on success, unless the player has opened it again meanwhile: then it may be about another thing. */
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

  /** The close button was tapped. */
  protected closeBtnTouchHandler(_event?: EngineTouchEvent): void {
    this.close();
  }

  /** The strip below the window was tapped, or the shade around a dialog that has one. */
  protected closeAreaTouchHandler(_event?: EngineTouchEvent): void {
    this.close();
  }

  /** For windows that close at a tap beside them: they make `gBgMask` touchable and listen with this. */
  protected onMaskTouchHandlder(_event?: EngineTouchEvent): void {
    this.close();
  }

  /** The window has been closed for a while: the place to give back cells and pictures. It may be opened again. */
  closeDispose(): void {}

  /** Runs now and then while the window is kept: the place to drop what has grown old. */
  GC(): void {}

  /** Runs whenever the window opens: the place to put its red dots up to date. */
  checkTipsIcon(): void {}

  /** The point on the stage that the window belongs to, such as its icon; the window vanishes towards it. */
  getCloseTargetPos(): Point | null {
    return null;
  }

  /** Hides the window until a resource has arrived, or can't be had. */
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

  /** A main window's frame fills the screen even where it lies over others: nothing may shine through beside it. */
  private get hasBackdrop(): boolean {
    return this.hangs && this.gBgType !== -1;
  }

  /** Near to a dialog, so that it is seen to belong to it; in the middle of the strip below a main window. */
  private get hintY(): number {
    const middle = Math.max(0, Math.floor((this.gCloseArea.height - CLOSE_AREA_HEIGHT) / 2));
    return this.hasBackdrop ? middle : Math.min(middle, HINT_GAP);
  }

  /** Where the window may begin on the stage. */
  private get top(): number {
    return this.gBgIsAtTheTop ? 0 : TOP_BAR + GameManager.getInstance().topOffsetY;
  }

  /** What of the stage a window can be placed on. */
  private get freeStage(): string {
    return `${this.top}-${GameUtil.stageHeight}`;
  }

  /** Where the background ends. */
  private get bgBottom(): number {
    const { y = 0, less = [0, 0] } = BACKGROUNDS[this.gBgType] ?? {};
    return this.gHeight + y - less[1];
  }

  private get titleImage(): Image {
    if (!this.gImgTitle) {
      this.gTitleContainer ??= this.addChild(new Group());
      this.gImgTitle = this.gTitleContainer.addChild(new Image());
      this.gImgTitle.anchors = { horizontalCenter: 0, verticalCenter: 0 };
    }
    return this.gImgTitle;
  }

  private makeTitleName(): Label {
    const { titleImage } = this;
    const row = this.gTitleContainer.addChild(new Group());
    row.layout = new RowLayout({ gap: NAME.gap, vertical: 'center' });
    row.anchors = { horizontalCenter: 0, verticalCenter: 0 };
    titleImage.anchors = null;
    row.addChild(titleImage);
    const name = row.addChild(UIManager.createLabel());
    name.size = NAME.size;
    name.textColor = NAME.color;
    name.stroke = 2;
    name.strokeColor = NAME.rim;
    return name;
  }

  /** Leaves out what covers the stage. */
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

  private makeCloseArea(): void {
    const { gCloseArea } = this;
    this.gAreaBg = gCloseArea.addChild(new Image());
    this.gAreaBg.width = CLOSE_AREA_WIDTH;
    this.gAreaBg.loadByURL(UrlManager.getPanelCloseAreaBgUrl());
    gCloseArea.touchEnabled = true;
    gCloseArea.touchArea = true;
    gCloseArea.addEventListener(EngineTouchEvent.TOUCH_TAP, this.closeAreaTouchHandler, this);
    this.addChild(gCloseArea);
    if (!this.hasBackdrop) this.onTap(this, this.onTapBeside);
  }

  /** The words below a dialog speak of all that is dimmed around it. */
  private onTapBeside(tap: EngineTouchEvent): void {
    const { x, y } = this.toLocal({ x: tap.stageX, y: tap.stageY });
    const isInside = x >= 0 && x <= this.gWidth && y >= (BACKGROUNDS[this.gBgType]?.y ?? 0) && y <= this.bgBottom;
    if (tap.target === this && !isInside) this.closeAreaTouchHandler(tap);
  }

  private makeCloseButton({ skins, place }: CloseButton): void {
    const area = this.addChild(new Group());
    area.touchEnabled = true;
    area.touchArea = true;
    area.addEventListener(EngineTouchEvent.TOUCH_TAP, this.closeBtnTouchHandler, this);
    this.gGroupBtnCloseArea = area;
    const button = this.addChild(UIManager.createButton(skins[this.gBgType === 3 ? 0 : 1]));
    button.addEventListener(EngineTouchEvent.TOUCH_TAP, this.closeBtnTouchHandler, this);
    button.once(EngineEvent.COMPLETE, this.onBtnCloseResReadyHandler, this);
    if (place) button.y = place[1];
    this.gBtnClose = button;
  }

  /** The close button has its size: the area around it, which also closes the window, follows. */
  protected onBtnCloseResReadyHandler(): void {
    const { gBtnClose, gGroupBtnCloseArea } = this;
    if (!gBtnClose || !gGroupBtnCloseArea) return;
    gGroupBtnCloseArea.x = gBtnClose.x - CLOSE_MARGIN;
    gGroupBtnCloseArea.y = gBtnClose.y - CLOSE_MARGIN;
    gGroupBtnCloseArea.width = gBtnClose.width + 2 * CLOSE_MARGIN;
    gGroupBtnCloseArea.height = gBtnClose.height + 2 * CLOSE_MARGIN;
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
