import { onTestFinished, vi } from 'vitest';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Image } from '#core/picture/Image';
import { EngineImage } from '#engine/ui/EngineImage';
import type { TestGame } from '../game/TestGame';
import { hasBeenParsed, withoutHostileName } from './hostileName';
import { shown, texts } from './screen';
import { textFlaws } from './textFlaws';
import { classesOf, isWindow, topWindow } from './windows';

const wireRecords = import.meta.glob<Record<string, unknown>>('../../src/**/messages.ts', { eager: true });

/**
 * Matches texts with a mistake: an id without a text, a missing value, a placeholder that wasn't replaced, or an
 * escaped character that isn't shown as markup.
 */
const BROKEN_TEXT = /〔\d+〕|undefined|NaN|\[object |\{\d+\}|&#\d+;/;
/**
 * The names of events with which a view asks for something. They need a listener. All other events only report a
 * change.
 */
const ASKS_FOR_SOMETHING = /^(OPEN|SEND|REQUEST)_/;
/** Warnings that come from a lost connection. */
const HARMLESS = /^not connected|^no client is connected/;

/** Findings that are only listed. They don't fail the test. */
export class Notes {
  readonly lines = new Set<string>();
  /** The classes of all windows that were opened by taps alone. */
  readonly reached = new Set<string>();
  /** The frames of sheets that were shown. */
  readonly pictures = new Set<string>();
}

/**
 * Notices what goes wrong in a client: faults, warnings in the console, broken texts, and events without a listener.
 */
export class Watch {
  /** Describes what is being played now. Failures are reported with this text. */
  where: () => string = () => 'on entering';
  /** Whether everything since the last visit to the city was done by taps, and not by an event or a window's name. */
  isByHand = true;
  /** All failures. The value tells where each one came first. */
  readonly failures = new Map<string, string>();
  private lastFlaws = new Map<string, string>();
  private readonly spies: { mockRestore(): void }[] = [];

  constructor(
    private readonly game: TestGame,
    readonly notes: Notes,
  ) {
    game.server.onUnanswered = (id) => this.fail(`the stand-in neither answers nor ignores ${commandName(id)}`);
    // Missing pictures and unreadable messages are reported only in the console.
    for (const level of ['warn', 'error'] as const) {
      const complain = (...parts: unknown[]) => HARMLESS.test(`${parts[0]}`) || this.fail(parts.join(' '));
      this.spies.push(vi.spyOn(console, level).mockImplementation(complain));
    }
    this.spies.push(vi.spyOn(console, 'log').mockImplementation(() => {}));
    this.watchBus();
    onTestFinished(() => this.stop());
  }

  fail(what: string, detail = this.where()): void {
    if (!this.failures.has(what)) this.failures.set(what, detail);
  }

  readScreen(): void {
    for (const fault of this.game.faults.splice(0)) {
      this.fail(fault instanceof Error ? `${fault.stack?.split('\n', 4).join('\n')}` : String(fault));
    }
    for (const text of texts()) {
      if (BROKEN_TEXT.test(withoutHostileName(text))) this.fail(`on the screen: ${JSON.stringify(text)}`);
      if (hasBeenParsed(text)) this.fail(`a player's name was taken for markup: ${JSON.stringify(text)}`);
    }
  }

  /**
   * Reports the flaws that were already there at the last call. Returns true if there are new ones. These may belong to
   * an animation, so call this again a little later.
   */
  lookAtWindow(): boolean {
    for (const object of shown()) if (object instanceof EngineImage) this.notes.pictures.add(frameOf(object));
    const window = topWindow();
    if (!window) return false;
    const classes = classesOf(window);
    for (const object of this.isByHand ? shown() : []) {
      if (isWindow(object)) for (const name of classesOf(object)) this.notes.reached.add(name);
    }
    const before = this.lastFlaws;
    this.lastFlaws = textFlaws(window);
    let unsure = false;
    for (const [key, flaw] of this.lastFlaws) {
      if (before.has(key)) this.notes.lines.add(`${flaw} in ${classes[0]}`);
      else unsure = true;
    }
    return unsure;
  }

  stop(): void {
    for (const spy of this.spies.splice(0)) spy.mockRestore();
  }

  private watchBus(): void {
    const bus = GameDispatcher.getInstance();
    const has = bus.hasEventListener.bind(bus);
    const dispatch = bus.dispatchEvent.bind(bus);
    // Some senders ask first whether an event has a listener, and send nothing if it has none. So these questions are
    // watched too.
    const isHeard = (type: string) => {
      if (!has(type) && ASKS_FOR_SOMETHING.test(type)) this.notes.lines.add(`nobody heard: ${type}`);
      return has(type);
    };
    bus.hasEventListener = isHeard;
    bus.dispatchEvent = (event) => {
      isHeard(event.type);
      dispatch(event);
    };
  }
}

export function commandName(id: number): string {
  const records = Object.values(wireRecords).flatMap((module) => Object.entries(module));
  return records.find(([, record]) => Object(record).CMD === id)?.[0] ?? `command ${id}`;
}

function frameOf(image: EngineImage): string {
  if (typeof image.source === 'string') return image.source;
  return image instanceof Image ? `${image.resName}.${image.resSubName}` : '';
}
