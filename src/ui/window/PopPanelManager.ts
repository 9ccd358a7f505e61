import { LayerManager } from '#core/app/LayerManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Timer } from '#core/time/Timer';
import { single } from '#engine/base/single';
import { Clock } from '#engine/time/Clock';
import { PictureWait } from './PictureWait';
import type { PopPanel } from './PopPanel';
import { type WindowName, type Windows, windowClass } from './windows';

/** Milliseconds for which a closed window stays as it is, for the player who comes back. */
const KEEP_TIME = 60_000;
const SWEEP_TICKS = 20;
/** By then a window has risen into its place. */
const SETTLE_TIME = 300;

/** Opens and closes all windows, and makes those that are asked for by name. */
export class PopPanelManager {
  private readonly made = new Map<string, PopPanel>();
  /** The last one is on top. */
  private readonly opened = new Set<PopPanel>();
  private readonly closed = new Set<PopPanel>();
  private readonly waits = new PictureWait(() => this.updateScene());
  private clearing = false;
  private hidesScene = false;
  /** Takes what opens a window another time; there while windows open by themselves. */
  private putOff: ((open: () => void) => void) | null = null;

  constructor() {
    Timer.getInstance().add(SWEEP_TICKS, 0, this, () => this.sweep());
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

  /** The window of that name, which is made when there is none; null while its feature is missing. */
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

  /** The window of that name if it has been made, whether it is open or not. */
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
   * Opens windows that nobody has asked for. A player who touches something before they have their pictures isn't kept
   * from it: the window goes, and `putOff` is given what opens it.
   */
  openUnasked(open: () => void, putOff: (open: () => void) => void): void {
    this.putOff = putOff;
    try {
      open();
    } finally {
      this.putOff = null;
    }
  }

  /** Whether it has come by itself and isn't there yet. */
  isUnasked(window: PopPanel): boolean {
    return this.waits.isUnasked(window);
  }

  /** Takes the window away; whoever waits for its `CLOSE` isn't told. */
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

  /** For the way into the city, which a lost connection may force: what the player has won he still gets to see. */
  closeAllButNews(): void {
    this.clear([...this.opened].filter(({ isNews }) => !isNews));
  }

  /** Closes the dialogs that were opened from a window, or from a page of it that is of no more use. */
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
      // Some windows take their time, or refuse; whoever clears the screen can't wait for them.
      this.close(window);
    }
    this.clearing = false;
  }

  /** For a logout: closed windows still hold what they showed. */
  releaseAll(): void {
    for (const window of [...this.closed]) this.release(window);
  }

  /** Everything goes at once, without a show. */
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

  /** Nobody sees the scene behind a window that fills the screen, so it needn't be drawn. */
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

  /** Whoever still holds the window may open it again. */
  private release(window: PopPanel): void {
    this.closed.delete(window);
    for (const [name, made] of this.made) if (made === window) this.made.delete(name);
    window.closeDispose();
  }
}
