import { single } from '#engine/base/single';
import { EngineEvent } from '#engine/events/EngineEvent';
import type { IEventDispatcher } from '#engine/events/IEventDispatcher';
import { Clock } from '#engine/time/Clock';
import { guarded } from '#engine/time/guarded';
import { type BusData, type BusEvent, EventName, type Sent } from '../bus/EventName';
import { GameDispatcher } from '../bus/GameDispatcher';
import { LumEvent } from '../bus/LumEvent';
import type { BaseCmd, CommandClass } from './BaseCmd';
import type { BaseMsg, MessageClass } from './BaseMsg';
import { currentDecision, type Decision, runAs, tapAgain } from './decisions';
import { GameSocket, type Outgoing } from './GameSocket';
import { M_PING, M_SYSTEM_ERROR } from './messages';
import { Pings } from './Pings';
import { topicsOf } from './topics';
import type { ValuesOf } from './values';

/** Milliseconds after which no answer is expected any more, unless the network itself stands still. */
const PATIENCE = 5000;
/** Milliseconds between two looks at whether it moves again. */
const LOOK_AGAIN = 500;
/** Milliseconds after which the player is told that the answer is on its way. */
const TELL_AFTER = 1000;

type Sign = MessageClass | IEventDispatcher | string;
type EventOf<Type> = Type extends BusEvent ? LumEvent<BusData[Type]> : EngineEvent;
type Condition = (heard: never) => boolean;
/** A command, an event of the bus at which a controller sends one, or what has one sent in another way. */
type Request = CommandClass | BusEvent | (() => void);

class Attempts {
  /** The oldest first. */
  waiting: Attempt<unknown>[] = [];
  /** How many have been held back, since the same request still waits. */
  heldBack = 0;
  /** How many orders weren't sent, since another one has changed what the player was asked about. */
  outdated = 0;
  /** When the latest order about each topic came to its end. */
  readonly settledAt = new Map<string, number>();
  /** When the latest request was made that has had its answer; a free button's don't count. */
  answeredFrom = Number.NEGATIVE_INFINITY;
  /** Which commands a message or an event has been taken to answer. */
  readonly answered = new WeakMap<object, readonly Outgoing[]>();

  constructor() {
    const socket = GameSocket.getInstance();
    // `Pings` has to hear of an answer first.
    Pings.getInstance();
    socket.addMsgListener(M_PING, this.onPing, this);
    socket.addMsgListener(M_SYSTEM_ERROR, this.onRefusal, this);
    // A logout closes the connection too.
    for (const type of [EngineEvent.CLOSE, EngineEvent.CONNECT]) socket.addEventListener(type, this.giveUp, this);
  }

  /** The server works in order, so it speaks of the oldest command with that id. */
  private onRefusal({ cmdId }: M_SYSTEM_ERROR): void {
    const refused = this.waiting.flatMap(({ commands }) => commands).find(({ id }) => id === cmdId);
    for (const attempt of this.waiting) if (refused && attempt.commands.includes(refused)) attempt.giveUp();
  }

  private onPing(): void {
    for (const attempt of this.waiting) if (attempt.isDealtWith()) attempt.settle();
  }

  private giveUp(): void {
    for (const attempt of this.waiting) attempt.giveUp();
  }
}

/**
 * The wait for what a request brings about. It ends with its sign, a refusal or the connection; or after five seconds,
 * once the server is known to have dealt with the request: until then it may still be carried out.
 *
 * A request that the player has tapped is an order, and counts for what he saw: while another order is unanswered that
 * may change the same prices, lists or free tries, it isn't sent and fails at once.
 */
export class Attempt<Answer = void> {
  private readonly attempts = single(Attempts);
  private readonly endings: (() => void)[] = [];
  private onDone?: (answer: unknown) => void;
  private onFailed?: () => void;
  /** What the answer may change, until the server has dealt with the request. */
  topics: readonly string[] = [];
  readonly isDealtWith = Pings.getInstance().mark();
  private readonly begun = Clock.getInstance().now;

  constructor(
    /** What has left for the server. */
    readonly commands: readonly Outgoing[],
    /** The same request still waits; this one has sent nothing, and calls nobody back. */
    readonly isHeldBack = false,
    private readonly isFree = false,
    readonly decision: Decision | null = null,
  ) {
    if (!this.isSent) return;
    if (decision && !isFree) this.topics = commands.flatMap(topicsOf);
    const clock = Clock.getInstance();
    const look = () => {
      if (this.isDealtWith()) this.giveUp();
      else timer = clock.setTimeout(look, null, LOOK_AGAIN);
    };
    let timer = clock.setTimeout(look, null, PATIENCE);
    const sign =
      decision && !isFree && clock.setTimeout(() => GameDispatcher.send(EventName.ANSWER_AWAITED), null, TELL_AFTER);
    this.endings.push(() => {
      clock.clearTimeout(timer);
      if (sign) clock.clearTimeout(sign);
    });
    this.attempts.waiting = [...this.attempts.waiting, this];
  }

  get isSent(): boolean {
    return this.commands.length > 0;
  }

  get isWaiting(): boolean {
    return this.attempts.waiting.includes(this);
  }

  /** The sign of success: a message, which the controllers have handled by then, or an event, by default of the bus. */
  until<Message extends BaseMsg>(Class: MessageClass<Message>, when?: (message: Message) => boolean): Attempt<Message>;
  until<Type extends string>(
    source: IEventDispatcher,
    type: Type,
    when?: (event: EventOf<Type>) => boolean,
  ): Attempt<EventOf<Type>>;
  until<Name extends BusEvent>(type: Name, when?: (event: EventOf<Name>) => boolean): Attempt<EventOf<Name>>;
  until(sign: Sign, second?: string | Condition, third?: Condition): Attempt<unknown> {
    this.watch(sign, second, third, (answer) => {
      if (!this.isFree) this.attempts.answeredFrom = this.begun;
      this.end(() => this.onDone?.(answer));
    });
    return this;
  }

  /** A message by which this feature's server says no. */
  unless<Message extends BaseMsg>(Class: MessageClass<Message>, when?: (message: Message) => boolean): this {
    this.watch(Class, when, undefined, () => this.giveUp());
    return this;
  }

  /** The place to show success. The view that asked may have been closed by then. */
  done(callback: (answer: Answer) => void): this {
    this.onDone = callback as (answer: unknown) => void;
    return this;
  }

  /** The place to undo what was done on sending; runs at once when there was nothing to send, or no connection. */
  failed(callback: () => void): this {
    this.onFailed = callback;
    if (!this.isSent && !this.isHeldBack) callback();
    return this;
  }

  giveUp(): void {
    this.end(() => this.onFailed?.());
  }

  /** From now on the player sees what this order has changed. */
  settle(): void {
    const { now } = Clock.getInstance();
    for (const topic of this.topics) this.attempts.settledAt.set(topic, now);
    this.topics = [];
  }

  private watch(sign: Sign, second: unknown, third: unknown, act: (heard: object) => void): void {
    if (!this.isWaiting) return;
    const when = (typeof second === 'string' ? third : second) as ((heard: object) => boolean) | undefined;
    const hear = (heard: object) => {
      if (this.isWaiting && (!when || when(heard)) && this.take(heard, !!when)) act(heard);
    };
    if (typeof sign === 'function') {
      const socket = GameSocket.getInstance();
      socket.addMsgListener(sign, hear);
      this.endings.push(() => socket.removeMsgListener(sign, hear));
      return;
    }
    const [source, type] = typeof sign === 'string' ? [GameDispatcher.getInstance(), sign] : [sign, second as string];
    (source as IEventDispatcher).addEventListener(type, hear);
    this.endings.push(() => (source as IEventDispatcher).removeEventListener(type, hear));
  }

  /**
   * One answer stands for one command, the oldest. Only several claims may find their conditions met by one message
   * that tells the state of them all.
   */
  private take(heard: object, hasCondition: boolean): boolean {
    const { answered } = this.attempts;
    const others = answered.get(heard) ?? [];
    const mayShare = hasCondition && !this.commands.some((command) => topicsOf(command).length);
    const areRivals = (own: Outgoing, other: Outgoing) => own !== other && (!mayShare || areSame([own], [other]));
    if (this.commands.some((own) => others.some((other) => areRivals(own, other)))) return false;
    answered.set(heard, [...others, ...this.commands]);
    return true;
  }

  private end(tell: () => void): void {
    if (!this.isWaiting) return;
    this.attempts.waiting = this.attempts.waiting.filter((other) => other !== this);
    this.settle();
    for (const ending of this.endings) ending();
    guarded(tell, null, [], 'end of an attempt');
  }
}

/**
 * Sends a command, or runs what has one sent, and waits for the outcome:
 * `attempt(C_BUY, { id }).until(M_BOUGHT).done(showGoods)`. While it waits, the same command with the same values
 * is held back, so that a double tap pays once.
 */
export function attempt<Command extends BaseCmd>(Class: CommandClass<Command>, ...values: ValuesOf<Command>): Attempt;
export function attempt<Name extends BusEvent>(request: Name, ...data: Sent<Name>): Attempt;
export function attempt(send: () => void): Attempt;
export function attempt(what: Request, values?: unknown): Attempt {
  return begin(what, values, false);
}

/** The same for a button that is meant to be tapped again and again, or held: nothing is held back. */
export const attemptFreely: typeof attempt = (what: Request, values?: unknown) => begin(what, values, true);

/** Whether a request that was made then or later has had its answer, so that a double tap from then would pay again. */
export const isAnswered = (time: number): boolean => single(Attempts).answeredFrom >= time;

/** Whether the player still waits for the outcome of something. */
export const isAnyAwaited = (): boolean => single(Attempts).waiting.length > 0;

/** Whether an order that the player has tapped may still change what he sees; he is told then that he has to wait. */
export function mustWait(): boolean {
  const isAwaited = single(Attempts).waiting.some(({ topics }) => topics.length > 0);
  if (isAwaited) GameDispatcher.send(EventName.ANSWER_AWAITED);
  return isAwaited;
}

/**
 * Carries out what the player has agreed to, with the decision that `questionShown` gave when he was asked. If the
 * answer to another order has come since then, he is asked anew instead, by the tap that had led to the question.
 */
export function carryOut(decision: Decision, run: () => void): void {
  const attempts = single(Attempts);
  const outdatedBy = (act: () => void) => {
    const { outdated } = attempts;
    runAs(decision, act);
    return attempts.outdated > outdated;
  };
  if (!outdatedBy(run)) return;
  let isThere = false;
  const isSentUnasked = outdatedBy(() => {
    isThere = tapAgain(decision);
  });
  if (!isThere || isSentUnasked) GameDispatcher.send(EventName.OFFER_CHANGED);
}

function begin(what: Request, values: unknown, isFree: boolean): Attempt {
  const socket = GameSocket.getInstance();
  const attempts = single(Attempts);
  const { heldBack, waiting } = attempts;
  const commands = socket.collect(() => {
    if (typeof what === 'string') GameDispatcher.getInstance().dispatchEvent(new LumEvent(what, values));
    else if ('CMD' in what) socket.request(what, values as object);
    else what();
  });
  // The controller that a view has asked may have held the command back itself.
  const repeats = commands.length
    ? !isFree && waiting.some((other) => areSame(other.commands, commands))
    : attempts.heldBack > heldBack;
  if (repeats) {
    attempts.heldBack++;
    return new Attempt([], true);
  }
  const decision = currentDecision();
  if (decision && !isFree && isOutdated(decision, commands.flatMap(topicsOf), waiting)) return new Attempt([]);
  const posted = commands.filter((command) => socket.post(command));
  return new Attempt(posted, false, isFree, decision);
}

/** Whether another order has changed what the player saw when he decided, or is about to. */
function isOutdated(decision: Decision, topics: readonly string[], waiting: readonly Attempt<unknown>[]): boolean {
  const attempts = single(Attempts);
  if (waiting.some((other) => other.decision !== decision && other.topics.some((topic) => topics.includes(topic)))) {
    GameDispatcher.send(EventName.ANSWER_AWAITED);
    return true;
  }
  const hasChanged = topics.some((topic) => (attempts.settledAt.get(topic) ?? 0) > decision.seenAt);
  if (hasChanged) attempts.outdated++;
  return hasChanged;
}

function areSame(first: readonly Outgoing[], second: readonly Outgoing[]): boolean {
  const text = (commands: readonly Outgoing[]) => commands.map(({ bytes }) => bytes.join()).join(' ');
  return text(first) === text(second);
}
