import { single } from '../base/single';
import { AppLife } from '../time/AppLife';

const TOUCHES = ['pointerdown', 'pointerup', 'touchend', 'click', 'keydown'];

/** The name of `AudioContext` on iPhones before iOS 14.5. */
declare const webkitAudioContext: typeof AudioContext;

function makeContext(): AudioContext | null {
  if (typeof AudioContext !== 'undefined') return new AudioContext();
  return typeof webkitAudioContext === 'undefined' ? null : new webkitAudioContext();
}

/**
 * The audio output of the device. On most phones, it is silent until the player has touched the page. It is also silent
 * while the app is in the background, and in tests.
 */
export class Speaker {
  /** Null if the browser has no audio. */
  readonly context = makeContext();
  private readonly waiting = new Set<() => void>();
  /**
   * Outlets that are free. They are used again, since it takes long to create one, and a battle plays about a dozen
   * sounds at once.
   */
  private readonly outlets: GainNode[] = [];

  static getInstance(): Speaker {
    return single(Speaker);
  }

  constructor() {
    const { context } = this;
    if (!context) return;
    context.addEventListener('statechange', this.serve);
    const life = AppLife.getInstance();
    life.addEventListener(AppLife.BACKGROUND, this.wake);
    life.addEventListener(AppLife.FOREGROUND, this.wake);
    // These listeners are never removed. After a phone call, the sound often comes back only with the next touch.
    for (const type of TOUCHES) window.addEventListener(type, this.wake, { capture: true, passive: true });
    this.wake();
  }

  get audible(): boolean {
    return this.context?.state === 'running';
  }

  /** Returns an outlet, which has its own volume. Call `giveBack` when it isn't needed any more. */
  takeOutlet(): GainNode {
    const idle = this.outlets.pop();
    if (idle) return idle;
    const context = this.context as AudioContext;
    const outlet = context.createGain();
    outlet.connect(context.destination);
    return outlet;
  }

  giveBack(outlet: GainNode): void {
    this.outlets.push(outlet);
  }

  /** Calls the function once, as soon as the device can play sounds. */
  whenAudible(callback: () => void): void {
    this.waiting.add(callback);
  }

  forget(callback: () => void): void {
    this.waiting.delete(callback);
  }

  private readonly wake = (): void => {
    const { context } = this;
    if (!context) return;
    const { inBackground } = AppLife.getInstance();
    if (this.audible && !inBackground) return;
    // The browser may refuse this. Then the next touch tries it again.
    (inBackground ? context.suspend() : context.resume()).catch(() => {});
  };

  private readonly serve = (): void => {
    if (!this.audible) return;
    const callbacks = [...this.waiting];
    this.waiting.clear();
    for (const callback of callbacks) callback();
  };
}
