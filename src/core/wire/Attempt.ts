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
import { areSame, type Change, NOTICING, namesOf, type Refusal, refusalIfRepeated, refusalIfUnseen } from './orders';
import { Pings } from './Pings';
import { sightsOf } from './sights';
import { everyTopic, topicsOf } from './topics';
import type { ValuesOf } from './values';

/** Milliseconds after which a request without an answer counts as failed, unless the whole network stands still. */
const PATIENCE = 5000;
/** Milliseconds between two checks whether the network works again. */
const LOOK_AGAIN = 500;
/**
 * Milliseconds after which the player is told to wait for the answer. On a slow line, most answers come sooner. The text
 * would only flash then.
 */
const TELL_AFTER = 1500;

type Sign = MessageClass | IEventDispatcher | string;
type EventOf<Type> = Type extends BusEvent ? LumEvent<BusData[Type]> : EngineEvent;
type Condition = (heard: never) => boolean;
/** A command, an event on the bus for which a controller sends one, or a function that sends one. */
type Request = CommandClass | BusEvent | (() => void);

class Attempts {
  /** The attempts that wait for their answers, the oldest first. */
  waiting: Attempt<unknown>[] = [];
  /** The refusals since `refusalsIn` was called. Null while it isn't running. */
  private refusals: Refusal[] | null = null;
  /** The frame in which the console was last told of a refusal. */
  private explainedAt = Number.NEGATIVE_INFINITY;
  /** Set while `carryOut` runs, which asks the player again if the offer has changed. */
  asksAgain = false;
  /** When the last order about each topic ended. */
  readonly changes = new Map<string, Change>();
  /** The time at which the last answered request was made. Requests of `attemptFreely` don't count. */
  answeredFrom = Number.NEGATIVE_INFINITY;
  /** The commands for which a message or an event has already counted as the answer. */
  readonly answered = new WeakMap<object, readonly Outgoing[]>();

  constructor() {
    const socket = GameSocket.getInstance();
    // `Pings` is created first, so that its listener to `M_PING` is called before the one below.
    Pings.getInstance();
    socket.addMsgListener(M_PING, this.onPing, this);
    socket.addMsgListener(M_SYSTEM_ERROR, this.onRefusal, this);
    // A logout closes the connection too.
    for (const type of [EngineEvent.CLOSE, EngineEvent.CONNECT]) socket.addEventListener(type, this.giveUp, this);
  }

  /** Runs a function, and returns why requests in it weren't sent. */
  refusalsIn(run: () => void): readonly Refusal[] {
    const outer = this.refusals;
    const refusals: Refusal[] = [];
    this.refusals = refusals;
    try {
      run();
    } finally {
      this.refusals = outer;
      outer?.push(...refusals);
    }
    return refusals;
  }

  /** Tells the player, and the console, why an order isn't sent. */
  refuse(refusal: Refusal, name: string): void {
    const { reason, words } = refusal;
    this.refusals?.push(refusal);
    if (reason === 'early') tellToWait();
    if (reason === 'outdated' && !this.asksAgain) GameDispatcher.send(EventName.OFFER_CHANGED);
    // A tap that causes several orders gets only one line, and what the game repeats by itself gets none.
    const { ran } = Clock.getInstance();
    if (!currentDecision() || ran === this.explainedAt) return;
    this.explainedAt = ran;
    console.log(`${name} isn't sent: ${words}`);
  }

  /** The server handles commands in order, so a refusal is about the oldest waiting command with this id. */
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
 * A request that waits for its outcome. It ends with the expected answer, with a refusal, or with the connection.
 * Without any of these, it ends after five seconds, but only once a later ping was answered. Until then, the server may
 * still carry out the request.
 *
 * A request that comes from a tap is called an order. It is valid only for what the player saw when he tapped. If
 * another order without an answer may still change the same prices, lists or free tries, this one isn't sent and fails
 * at once.
 */
export class Attempt<Answer = void> {
  private readonly attempts = single(Attempts);
  private readonly endings: (() => void)[] = [];
  private onDone?: (answer: unknown) => void;
  private onFailed?: () => void;
  /** What the answer may change (see `topicsOf`). Empty once the server has handled the request. */
  topics: readonly string[] = [];
  readonly isDealtWith = Pings.getInstance().mark();
  private readonly begun = Clock.getInstance().now;
  /** What the screen showed a moment ago, once the answer is late. */
  private sights: ReadonlySet<string> | null = null;

  constructor(
    /** The commands that were sent. */
    readonly commands: readonly Outgoing[],
    /** Set if the same request was still waiting. Then nothing was sent, and no callback runs. */
    readonly isHeldBack = false,
    private readonly isFree = false,
    readonly decision: Decision | null = null,
  ) {
    if (!this.isSent) return;
    const look = () => (this.isDealtWith() ? this.giveUp() : this.after(LOOK_AGAIN, look));
    this.after(PATIENCE, look);
    this.attempts.waiting = [...this.attempts.waiting, this];
    if (!decision || isFree) return;
    this.topics = commands.flatMap(topicsOf);
    const stage = decision.tap?.target.stage;
    const keepSights = () => {
      if (!this.topics.length) return;
      this.sights = sightsOf(stage);
      this.after(NOTICING, keepSights);
    };
    this.after(NOTICING, keepSights);
    this.after(TELL_AFTER, () => GameDispatcher.send(EventName.ANSWER_AWAITED, false));
  }

  get isSent(): boolean {
    return this.commands.length > 0;
  }

  get isWaiting(): boolean {
    return this.attempts.waiting.includes(this);
  }

  /**
   * Sets the sign of success: a message or an event. Without a source, the event is one on the bus. Controllers have
   * handled the message before `done` runs.
   */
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

  /** Sets a message with which the server refuses this request, if it doesn't use the common refusal. */
  unless<Message extends BaseMsg>(Class: MessageClass<Message>, when?: (message: Message) => boolean): this {
    this.watch(Class, when, undefined, () => this.giveUp());
    return this;
  }

  /** Runs after success. The view that sent the request may have been closed by then. */
  done(callback: (answer: Answer) => void): this {
    this.onDone = callback as (answer: unknown) => void;
    return this;
  }

  /**
   * Runs after a failure, to undo changes that were made when the request was sent. If nothing was sent, or there was
   * no connection, it runs at once.
   */
  failed(callback: () => void): this {
    this.onFailed = callback;
    if (!this.isSent && !this.isHeldBack) callback();
    return this;
  }

  giveUp(): void {
    this.end(() => this.onFailed?.());
  }

  /** Called when the player can see what this order has changed. */
  settle(): void {
    const change = { time: Clock.getInstance().now, sights: this.sights, decidedAt: this.decision?.seenAt };
    for (const topic of this.topics) this.attempts.changes.set(topic, change);
    this.topics = [];
  }

  /** Runs a function later, unless the attempt has ended by then. */
  private after(milliseconds: number, run: () => void): void {
    const clock = Clock.getInstance();
    const timer = clock.setTimeout(run, null, milliseconds);
    this.endings.push(() => clock.clearTimeout(timer));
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
   * Decides whether an answer counts for this attempt. An answer counts for only one command, the oldest. Claims with
   * conditions are the exception, since one message may contain the states of several awards.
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
    if (!isAnyAwaited()) GameDispatcher.send(EventName.NOTHING_AWAITED);
    guarded(tell, null, [], 'end of an attempt');
  }
}

/**
 * Sends a command and waits for the outcome: `attempt(C_BUY, { id }).until(M_BOUGHT).done(showGoods)`. The command can
 * also be sent through an event or a function. While it waits, the same command with the same values isn't sent again,
 * so that a double tap pays only once.
 */
export function attempt<Command extends BaseCmd>(Class: CommandClass<Command>, ...values: ValuesOf<Command>): Attempt;
export function attempt<Name extends BusEvent>(request: Name, ...data: Sent<Name>): Attempt;
export function attempt(send: () => void): Attempt;
export function attempt(what: Request, values?: unknown): Attempt {
  return begin(what, values, false);
}

/** Like `attempt`, but for buttons that are tapped repeatedly or held down. Every command is sent. */
export const attemptFreely: typeof attempt = (what: Request, values?: unknown) => begin(what, values, true);

/**
 * Runs a function that sends an order, and returns whether the order was sent. It isn't sent while another order of the
 * same feature is unanswered. A window that closes after its order has to stay open then.
 */
export function hasSent(run: () => void): boolean {
  const socket = GameSocket.getInstance();
  return socket.collect(run).filter((command) => socket.post(command)).length > 0;
}

/**
 * Whether a request that was made at this time or later has been answered. If so, the second tap of a double tap would
 * pay again.
 */
export const isAnswered = (time: number): boolean => single(Attempts).answeredFrom >= time;

/** Answers a tap for which nothing is sent, since the answer to an earlier order is still on its way. */
export const tellToWait = (): void => GameDispatcher.send(EventName.ANSWER_AWAITED, true);

/** Whether the player waits for the outcome of a tap. Requests that the game makes by itself don't count. */
export const isAnyAwaited = (): boolean => single(Attempts).waiting.some(({ decision }) => decision);

/** Whether an order might not be sent now, whatever its feature. The player is told why. */
export function mustWait(): boolean {
  const decision = currentDecision();
  if (!decision) return false;
  const attempts = single(Attempts);
  const refusal = refusalIfUnseen({ ...decision, tap: null }, everyTopic(), attempts);
  if (refusal) attempts.refuse(refusal, 'the next order');
  return !!refusal;
}

/**
 * Runs what the player has agreed to. `decision` is the value that `questionShown` returned when he was asked. If
 * another order was answered since then, the tap that led to the question is repeated instead, so that he is asked
 * again.
 */
export function carryOut(decision: Decision, run: () => void): void {
  const attempts = single(Attempts);
  const isOutdated = (act: () => void) => {
    const { asksAgain } = attempts;
    attempts.asksAgain = true;
    try {
      return attempts.refusalsIn(() => runAs(decision, act)).some(({ reason }) => reason === 'outdated');
    } finally {
      attempts.asksAgain = asksAgain;
    }
  };
  if (!isOutdated(run)) return;
  let isThere = false;
  const isSentUnasked = isOutdated(() => {
    isThere = tapAgain(decision);
  });
  if (!isThere || isSentUnasked) GameDispatcher.send(EventName.OFFER_CHANGED);
}

function begin(what: Request, values: unknown, isFree: boolean): Attempt {
  const socket = GameSocket.getInstance();
  const attempts = single(Attempts);
  const { waiting } = attempts;
  let commands: readonly Outgoing[] = [];
  const refusals = attempts.refusalsIn(() => {
    commands = socket.collect(() => {
      if (typeof what === 'string') GameDispatcher.getInstance().dispatchEvent(new LumEvent(what, values));
      else if ('CMD' in what) socket.request(what, values as object);
      else what();
    });
  });
  const decision = currentDecision();
  let refusal: Refusal | null | undefined;
  if (!commands.length) {
    // The controller that handles the event may have held the command back itself.
    refusal = refusals.find(({ reason }) => reason === 'repeated');
  } else if (!isFree) {
    refusal = refusalIfRepeated(commands, waiting);
    if (decision) refusal ??= refusalIfUnseen(decision, commands.flatMap(topicsOf), attempts);
    if (refusal) attempts.refuse(refusal, namesOf(commands));
  }
  if (refusal) {
    // The controller may have begun an attempt of its own for these commands. It would wait for an answer in vain.
    for (const inner of attempts.waiting) if (!waiting.includes(inner)) inner.giveUp();
    return new Attempt([], refusal.reason === 'repeated');
  }
  const posted = commands.filter((command) => socket.post(command));
  return new Attempt(posted, false, isFree, decision);
}

/**
 * Call this after a reconnection, once every feature has asked for its state. The server may have carried out orders
 * whose answers were lost, so the screen may show old prices and lists. No order is sent until the new state has come.
 */
export function awaitRenewal(): void {
  const ping = () => Pings.getInstance().send();
  attemptFreely(ping).topics = everyTopic();
  // The server has dealt with an attempt when two later pings are answered. The usual ones would come seconds later.
  ping();
  ping();
}
