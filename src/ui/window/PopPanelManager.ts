import { LayerManager } from '#core/app/LayerManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Timer } from '#core/time/Timer';
import { single } from '#engine/base/single';
import { Clock } from '#engine/time/Clock';
import { PictureWait } from './PictureWait';
import type { PopPanel } from './PopPanel';
import { type WindowName, type Windows, windowClass } from './windows';

/** A closed window is kept for this many milliseconds, so that it opens faster if the player comes back. */
const KEEP_TIME = 60_000;
const SWEEP_TICKS = 20;
/** After this many milliseconds, the opening animation of a window is over. */
const SETTLE_TIME = 300;

/** Opens and closes all windows, and creates those that are opened by their name. */
export class PopPanelManager {
  private readonly made = new Map<string, PopPanel>();
  /** The open windows. The last one is on top. */
  private readonly opened = new Set<PopPanel>();
  private readonly closed = new Set<PopPanel>();
  private readonly waits = new PictureWait(() => this.updateScene());
  private clearing = false;
  private hidesScene = false;
  /** Set during `openUnasked`. It gets the function that opens the window later. */
  private putOff: ((open: () => void) => void) | null = null;

  constructor() {
    Timer.getInstance().add(SWEEP_TICKS, 0, this, () => this.sweep());
    GameDispatcher.getInstance().addEventListener(EventName.NEW_DAY, () => {
      for (const window of [...this.opened]) window.onUncovered();
    });
  }

  static getInstance(): PopPanelManager {
    return single(PopPanelManager);
  }

  static creatPanel<Name extends WindowName>(name: Name, autoOpen = false): Windows[Name] | null {
    return PopPanelManager.getInstance().creatPanel(name, autoOpen);
  }

  static getPanel<Name extends WindowName>(name: Name): Windows[Name] | null {
    return PopPanelManager.getInstance().getPanel(name);
  }

  static closePanel(name: WindowName): void {
    PopPanelManager.getInstance().closePanel(name);
  }

  static open(window: PopPanel): void {
    PopPanelManager.getInstance().open(window);
  }

  static close(window: PopPanel): void {
    PopPanelManager.getInstance().close(window);
  }

  static closeAll(): void {
    PopPanelManager.getInstance().closeAll();
  }

  static closeAllButNews(): void {
    PopPanelManager.getInstance().closeAllButNews();
  }

  static closeDialogsOn(window: PopPanel): void {
    PopPanelManager.getInstance().closeDialogsOn(window);
  }

  static hasOpenView(): boolean {
    return PopPanelManager.getInstance().hasOpenView();
  }

  /** Returns the window with this name, and creates it if necessary. Null if its feature isn't loaded. */
  creatPanel<Name extends WindowName>(name: Name, autoOpen = false): Windows[Name] | null {
    let window = this.made.get(name);
    if (!window) {
      const Class = windowClass(name);
      if (!Class) return null;
      window = new Class();
      this.made.set(name, window);
      this.keep(window);
    }
    if (autoOpen) window.open();
    return window as Windows[Name];
  }

  /** The window with this name, open or closed. Null if it hasn't been created. */
  getPanel<Name extends WindowName>(name: Name): Windows[Name] | null {
    return (this.made.get(name) as Windows[Name] | undefined) ?? null;
  }

  closePanel(name: WindowName): void {
    this.made.get(name)?.close();
  }

  /** Shows the window above all others. */
  open(window: PopPanel): void {
    const isNew = !this.opened.delete(window);
    this.opened.add(window);
    this.closed.delete(window);
    LayerManager.subPopLayer.addChild(window);
    this.markStack();
    Clock.getInstance().setTimeout(this.updateScene, this, SETTLE_TIME);
    if (!isNew) return;
    if (!window.isRemoveWhenClose) {
      window.visible = true;
      window.onShow();
    }
    window.openStart();
    const { putOff } = this;
    const makeWay = () => {
      this.close(window);
      putOff?.(() => this.open(window));
    };
    this.waits.begin(window, putOff && makeWay);
  }

  /**
   * Opens windows that the player hasn't opened himself, such as news. If he touches the screen before their pictures
   * are loaded, he isn't interrupted: the window is closed, and `putOff` gets a function that opens it later.
   */
  openUnasked(open: () => void, putOff: (open: () => void) => void): void {
    this.putOff = putOff;
    try {
      open();
    } finally {
      this.putOff = null;
    }
  }

  /** Whether the player hasn't opened the window himself, and it isn't visible yet. */
  isUnasked(window: PopPanel): boolean {
    return this.waits.isUnasked(window);
  }

  /** Removes the window without sending its `CLOSE` event. */
  close(window: PopPanel): void {
    if (!this.opened.delete(window)) return;
    this.waits.end(window);
    this.markStack();
    this.keep(window);
    if (window.isRemoveWhenClose) window.removeFromParent();
    else {
      window.visible = false;
      window.onHide();
    }
    this.updateScene();
  }

  closeAll(): void {
    this.clear([...this.opened]);
  }

  /**
   * Closes all windows except those that show what the player has won. This runs on the way into the city, to which a
   * lost connection can also lead.
   */
  closeAllButNews(): void {
    this.clear([...this.opened].filter(({ isNews }) => !isNews));
  }

  /** Closes the dialogs that were opened from a window. Call this when they no longer fit to what the window shows. */
  closeDialogsOn(window: PopPanel): void {
    const all = [...this.opened];
    const later = all.slice(all.indexOf(window) + 1);
    const next = later.findIndex(({ hangs }) => hangs);
    const dialogs = next < 0 ? later : later.slice(0, next);
    for (const dialog of dialogs.reverse()) if (!dialog.isNews) dialog.close();
  }

  private clear(windows: PopPanel[]): void {
    GameDispatcher.send(EventName.CLOSE_ALL_WINDOWS);
    const all = [...this.opened];
    const top = all[all.length - 1];
    this.clearing = true;
    for (const window of windows.reverse()) {
      if (window.isNews && window !== top) window.tellLater();
      window.close();
      // Some windows override `close` to close later or not at all. Here they have to go at once.
      this.close(window);
    }
    this.clearing = false;
  }

  /** Drops all closed windows. This runs at a logout, since they still have the player's data. */
  releaseAll(): void {
    for (const window of [...this.closed]) this.release(window);
  }

  /** Whether all windows are being closed. Then they close without an animation. */
  get isClosingAll(): boolean {
    return this.clearing;
  }

  isOpened(window: PopPanel): boolean {
    return this.opened.has(window);
  }

  hasOpenView(): boolean {
    return this.opened.size > 0;
  }

  private markStack(): void {
    const all = [...this.opened];
    const top = all[all.length - 1];
    let isBarCovered = false;
    for (const window of all) {
      window.shadesTopBar = isBarCovered;
      isBarCovered ||= window.coversTopBar;
      const isUncovered = window === top && !window.showsCloseHint;
      window.showsCloseHint = window === top;
      if (isUncovered && !this.clearing) window.onUncovered();
    }
  }

  /** Hides the scene while a window covers it completely, so that it isn't drawn. */
  private updateScene(): void {
    const isCovered = [...this.opened].some((window) => window.coversScene && !this.waits.has(window));
    if (isCovered === this.hidesScene) return;
    this.hidesScene = isCovered;
    GameDispatcher.send(EventName.VISIBLE_SCENE_VIEW, !isCovered);
  }

  private keep(window: PopPanel): void {
    window.__lastGCTime = Clock.getInstance().now;
    this.closed.add(window);
  }

  private sweep(): void {
    const { now } = Clock.getInstance();
    for (const window of [...this.opened, ...this.closed]) window.GC();
    for (const window of this.closed) {
      if (now - window.__lastGCTime >= Math.max(KEEP_TIME, window.__delayGCTime)) this.release(window);
    }
  }

  /** Drops a closed window. Other code may still have a reference to it and open it again. */
  private release(window: PopPanel): void {
    this.closed.delete(window);
    for (const [name, made] of this.made) if (made === window) this.made.delete(name);
    window.closeDispose();
  }
}
