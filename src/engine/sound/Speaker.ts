import { single } from '../base/single';
import { AppLife } from '../time/AppLife';

const TOUCHES = ['pointerdown', 'pointerup', 'touchend', 'click', 'keydown'];

/** The name that iPhones had for it until iOS 14.5. */
declare const webkitAudioContext: typeof AudioContext;

function makeContext(): AudioContext | null {
  if (typeof AudioContext !== 'undefined') return new AudioContext();
  return typeof webkitAudioContext === 'undefined' ? null : new webkitAudioContext();
}

/**
 * What the device plays sounds with. Most phones keep it silent until the player has touched the page; it is
 * silent too while the app is in the background, and where there is no sound at all, as in tests.
 */
export class Speaker {
  /** Null where the browser has none. */
  readonly context = makeContext();
  private readonly waiting = new Set<() => void>();
  /** Idle ones. Making them is most of what a sound costs, and a battle plays a dozen at once. */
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
    // Kept for good: a phone call takes the sound away, and often only a touch brings it back.
    for (const type of TOUCHES) window.addEventListener(type, this.wake, { capture: true, passive: true });
    this.wake();
  }

  get audible(): boolean {
    return this.context?.state === 'running';
  }

  /** A way to the loudspeaker with a volume of its own; `giveBack` makes it free for others. */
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

  /** Calls back once, as soon as there is sound. */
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
    // It may be refused, but then the next touch asks again.
    (inBackground ? context.suspend() : context.resume()).catch(() => {});
  };

  private readonly serve = (): void => {
    if (!this.audible) return;
    const callbacks = [...this.waiting];
    this.waiting.clear();
    for (const callback of callbacks) callback();
  };
}
