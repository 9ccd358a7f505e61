import { TEXT_EVENT_OVER } from '#core/text/words';
import type { BaseCmd, CommandClass } from '#core/wire/BaseCmd';
import type { Start } from '../../Account';
import type { Game } from '../Game';
import type { Values } from '../records';
import { need } from '../refusal';
import { DAY, midnightOf } from '../time';

/** How many days ago the server was opened. */
const SERVER_AGE: Readonly<Record<Start, number>> = { new: 0, middle: 2, late: 30 };
/** The end of events that have none. Times have 32 bits. */
const NEVER = 2 ** 31 - 1;

/** When the player's server was opened and merged. Each start has a server of another age. */
export class ServerDates {
  opened = 0;
  /** 0 until the server is merged with others. */
  merged = 0;
  readonly age: number;

  constructor(start: Start) {
    this.age = SERVER_AGE[start];
  }
}

export function openServerTime(game: Game): number {
  const dates = game.state(ServerDates);
  dates.opened ||= midnightOf(game.now()) - dates.age * DAY;
  return dates.opened;
}

/** 1 on the day of the opening. */
const serverDay = (game: Game): number => (midnightOf(game.now()) - openServerTime(game)) / DAY + 1;

export interface Plan {
  /**
   * The event's first and last day, counted from the opening: `middle` is on day 3, `late` on day 31. Without `days` it
   * always runs.
   */
  readonly days?: readonly [first: number, last: number];
  /** The event comes again after this many days. */
  readonly every?: number;
  /** Hides the event on the server's first day, when everything is new to its players. */
  readonly sparesFirstDay?: boolean;
  /** For how many days after its end the event is still shown, for claiming. */
  readonly lingers?: number;
  /**
   * The event's days are counted from this moment, such as the merge, and not from the opening. While it is 0, the
   * event waits.
   */
  readonly since?: () => number;
  /**
   * Sends the event's configuration and state: at login, at the event's start, each morning, and when the count of its
   * tiers has changed.
   */
  readonly tell?: () => void;
  readonly begin?: () => void;
  /** Runs each morning except for the event's first, before `tell`. */
  readonly renew?: () => void;
  /** Runs when the event is no longer shown, with the run that is over. */
  readonly end?: (run: Run) => void;
}

/** One time that an event takes place. */
export interface Run {
  readonly start: number;
  readonly end: number;
  readonly showEnd: number;
}

interface Memo {
  readonly stamp: number;
  readonly value: unknown;
}

class Memos {
  readonly all = new Map<unknown, Memo>();
}

/** An event of the schedule, as its feature sees it. */
export class Event {
  constructor(
    private readonly game: Game,
    readonly plan: Plan,
  ) {}

  /** The run that is shown now. */
  get run(): Run | null {
    const {
      days: [first, last] = [1, Number.POSITIVE_INFINITY],
      every,
      lingers = 0,
      since,
      sparesFirstDay,
    } = this.plan;
    if (sparesFirstDay && serverDay(this.game) === 1) return null;
    const from = since ? since() : openServerTime(this.game);
    const now = this.game.now();
    let start = midnightOf(from) + (first - 1) * DAY;
    if (!from || now < start) return null;
    if (every) start += Math.floor((now - start) / (every * DAY)) * every * DAY;
    const end = Math.min(NEVER, start + (last - first + 1) * DAY);
    const showEnd = Math.min(NEVER, end + lingers * DAY);
    return now < showEnd ? { start, end, showEnd } : null;
  }

  /** False when the event has ended and is only shown for claiming. */
  get isRunning(): boolean {
    return this.game.now() < (this.run?.end ?? 0);
  }

  /** The day of the event, from 1; 0 while the event isn't shown. */
  get day(): number {
    const { run } = this;
    return run ? Math.floor((this.game.now() - run.start) / DAY) + 1 : 0;
  }

  tell(): void {
    if (this.run) this.plan.tell?.();
  }

  /** As `game.on`, but refuses while the event isn't shown. */
  on<Command extends BaseCmd>(
    Class: CommandClass<Command>,
    answer: (command: Command) => void,
    models?: Values<Command>,
  ): void {
    const inTime = (command: Command) => {
      need(this.run, TEXT_EVENT_OVER);
      answer(command);
    };
    this.game.on(Class, inTime, models);
  }

  /**
   * Answers what the client asks by itself. Outside the event's time it gets no answer, since the player would see a
   * refusal.
   */
  onQuestion<Command extends BaseCmd>(Class: CommandClass<Command>, answer: (command: Command) => void): void {
    this.game.on(Class, (command) => this.run && answer(command));
  }

  /**
   * The player's state in this event. It is made anew when a run begins, and kept after the event's end, since payments
   * still come in then. For example, `const board = event.perRun(() => ({ square: 0 }))`.
   */
  perRun<State>(make: () => State): () => State {
    return this.memo(make, () => this.run?.start);
  }

  /** The same as `perRun`, but made anew each day. */
  perDay<State>(make: () => State): () => State {
    return this.memo(make, () => midnightOf(this.game.now()));
  }

  private memo<State>(make: () => State, stampNow: () => number | undefined): () => State {
    const recall = (): State => {
      const { all } = this.game.state(Memos);
      const stamp = stampNow() ?? all.get(recall)?.stamp ?? 0;
      if (all.get(recall)?.stamp !== stamp) all.set(recall, { stamp, value: make() });
      return all.get(recall)?.value as State;
    };
    return recall;
  }
}
