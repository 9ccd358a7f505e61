import { C_ENTER_WORLD } from '#boot/start/messages';
import type { BaseCmd, CommandClass } from '#core/wire/BaseCmd';
import type { BaseMsg, MessageClass } from '#core/wire/BaseMsg';
import { frame, readFrames } from '#core/wire/frames';
import { M_PING, M_SYSTEM_ERROR } from '#core/wire/messages';
import { reportFault } from '#engine/base/fault';
import type { Link } from '#engine/net/BinarySocket';
import type { M_PLAYER_DATA } from '#player/role/M_PLAYER_DATA';
import type { Account, Start, StateClass } from '../Account';
import { World } from '../World';
import { Cable } from './Cable';
import { Chance } from './Chance';
import { type GmCommand, GmCommands } from './GmCommands';
import { LateLine } from './LateLine';
import { decode, encode, make, type Values } from './records';
import { Refusal } from './refusal';
import { DAY, midnightOf, Timeline } from './time';

/** How many days ago the role was created. */
const AGE: Readonly<Record<Start, number>> = { new: 0, middle: 2, late: 30 };

/** A feature brings its answers in a folder of its own: `FEATURE/NAME.answers.ts`. */
const answers = import.meta.glob<{ default: (game: Game) => void }>('./**/*.answers.ts', { eager: true });

/** The far end of a client's connection. */
export interface Client {
  send(bytes: Uint8Array): void;
  close(): void;
}

interface Sent {
  readonly id: number;
  readonly body: Uint8Array;
}

/** Who is at the other end of a connection. */
interface Seat {
  account: Account;
  /** True once the client has loaded everything. Until then the player gets no news. */
  entered: boolean;
}

class Luck {
  readonly chance = new Chance(1);
}

/**
 * The game server, as far as the client needs one to be played and tested: it answers what makes screens work.
 * Features bring their answers with `on`; a test plays the server itself with `send`.
 */
export class Game {
  /** Every command that has arrived, oldest first; a test may empty the list. */
  readonly sent: Sent[] = [];
  /** Returns the time in seconds, without the seconds that `skip` has added. Tests set a clock of their own. */
  clock: () => number = () => Math.floor(Date.now() / 1000);
  /** Called with the id of each command that no feature answers or ignores. */
  onUnanswered: (id: number) => void = () => {};
  /** False while the server is gone: it refuses every connection. */
  running = true;
  readonly line = new LateLine();
  private readonly clients = new Map<Client, Seat>();
  private readonly answers = new Map<number, (body: Uint8Array) => void>();
  private readonly ignored = new Set<number>();
  private readonly withheld = new Set<MessageClass>();
  private readonly ruleBooks = new Map<unknown, unknown>();
  private readonly seeds: ((start: Start) => void)[] = [];
  private readonly greetings: (() => void)[] = [];
  private readonly watchers: (() => void)[] = [];
  private readonly mornings: (() => void)[] = [];
  private readonly followers: (() => void)[] = [];
  /** The client whose command is being answered. */
  private asker: Seat | null = null;
  private skipped = 0;
  /** The time of the overdue alarm that is running. While it runs, `now()` gives this. */
  private past: number | null = null;
  private seeding = false;
  private readonly registered: boolean = false;

  /** If the web services run too, they must share this world. */
  constructor(readonly world = new World()) {
    for (const { default: register } of Object.values(answers)) register(this);
    this.registered = true;
    world.seed = () => this.seed();
    this.on(C_ENTER_WORLD, () => {
      if (this.asker) this.asker.entered = true;
      for (const greet of this.greetings) greet();
    });
  }

  get player(): M_PLAYER_DATA {
    const { player } = this.world;
    if (!player) throw new Error('there is no player yet');
    return player;
  }

  /** The player's random numbers, which are the same in every run. */
  get chance(): Chance {
    return this.state(Luck).chance;
  }

  /** The feature's data of the player who is being answered. */
  state<State>(Class: StateClass<State>): State {
    if (!this.registered) throw new Error(`each player has his own ${Class.name}: ask for it inside of an answer`);
    const { states, start } = this.world.current;
    if (!states.has(Class)) states.set(Class, new Class(start));
    return states.get(Class) as State;
  }

  /** The object of this class in which features register something with each other. All players share it. */
  rules<Rules>(Class: new () => Rules): Rules {
    if (!this.ruleBooks.has(Class)) this.ruleBooks.set(Class, new Class());
    return this.ruleBooks.get(Class) as Rules;
  }

  /** Answers a command. Its lists are empty by default, so `models` says what they hold, as in `{ heroIds: [0] }`. */
  on<Command extends BaseCmd>(
    Class: CommandClass<Command>,
    answer: (command: Command) => void,
    models?: Values<Command>,
  ): void {
    if (this.answers.has(Class.CMD)) throw new Error(`command ${Class.CMD} (${Class.name}) has an answer already`);
    this.instead(Class, answer, models);
  }

  /** For tests: answers in place of the feature. */
  instead<Command extends BaseCmd>(
    Class: CommandClass<Command>,
    answer: (command: Command) => void,
    models?: Values<Command>,
  ): void {
    this.answers.set(Class.CMD, (body) => answer(decode(Class, body, models)));
  }

  /** Leaves commands unanswered on purpose, until a feature answers them. */
  ignore(...Classes: CommandClass<BaseCmd>[]): void {
    for (const { CMD } of Classes) this.ignored.add(CMD);
  }

  /** Never sends this message, as if there were nothing to tell. */
  withhold(...Classes: MessageClass[]): void {
    for (const Class of Classes) this.withheld.add(Class);
  }

  /**
   * Registers what a new player gets besides the feature's own state, such as items, jobs and deeds. Nothing is sent
   * meanwhile.
   */
  onSeed(seed: (start: Start) => void): void {
    this.seeds.push(seed);
  }

  /** Runs whenever the player enters the world. It sends what the client doesn't ask for. */
  onEnter(greet: () => void): void {
    this.greetings.push(greet);
  }

  /** Runs after all that may have changed the player: seeds, an answer, an alarm, a GM command. */
  onChange(follow: () => void): void {
    this.followers.push(follow);
  }

  onGm(command: GmCommand, run: (...numbers: number[]) => void): void {
    this.rules(GmCommands).add(command, run);
  }

  /** Runs a GM command, also for a player who is no game master. Throws if the command is wrong. */
  gm(line: string): void {
    this.rules(GmCommands).run(line);
    this.changed();
  }

  /** The server's time in seconds. */
  now(): number {
    return this.past ?? this.clock() + this.skipped;
  }

  /**
   * Calls `ring` for this player at a time. If `time` is a function, that time can still change. The returned function
   * cancels the call. After a skip, the overdue calls run in their order, and in each of them `now()` is the time for
   * which it was set.
   */
  at(time: number | (() => number), ring: () => void): () => void {
    return this.state(Timeline).add(typeof time === 'number' ? () => time : time, ring);
  }

  /** Runs at each of the server's midnights, also at those during which the player was away. */
  onNewDay(renew: () => void): void {
    this.mornings.push(renew);
  }

  /** Runs several times a second while the player is there, for what changes with time. */
  onTick(watch: () => void): void {
    this.watchers.push(watch);
  }

  /** Moves the server's clock and those of the clients forward. */
  skip(seconds: number): void {
    this.skipped += seconds;
    const news = frame(M_PING.MSG, (bytes) => encode(make(M_PING, { time: this.now() }), bytes));
    for (const client of this.clients.keys()) this.line.carry(() => client.send(news));
    this.catchUp();
  }

  /** Lets time pass for all players. A timer or a test calls this regularly. */
  tick(): void {
    this.line.tick();
    for (const { account, entered } of this.clients.values()) {
      if (!entered || !account.player) continue;
      this.world.as(account, () => {
        this.catchUp();
        for (const watch of this.watchers) attempt(watch, 'tick');
      });
    }
  }

  /** Sends the client a message: `send(M_PING, { time: 5 })`. Typed integers may be given as plain numbers or texts. */
  send<Message extends BaseMsg>(Class: MessageClass<Message>, values?: Values<Message>): void {
    if (this.seeding || this.withheld.has(Class)) return;
    if (!this.clients.size) console.warn(`no client is connected: message ${Class.MSG} (${Class.name}) is lost`);
    this.sendBytes(frame(Class.MSG, (bytes) => encode(make(Class, values), bytes)));
  }

  /** Sends bytes as they are, also invalid ones. */
  sendBytes(bytes: Uint8Array): void {
    for (const [client, { account }] of this.clients) {
      if (account === this.world.current) this.line.carry(() => client.send(bytes));
    }
  }

  /** The commands of one class that have arrived, oldest first; `models` as for `on`. */
  sentOf<Command extends BaseCmd>(Class: CommandClass<Command>, models?: Values<Command>): Command[] {
    return this.sent.filter((s) => s.id === Class.CMD).map((s) => decode(Class, s.body, models));
  }

  /** Closes all connections. */
  drop(): void {
    for (const client of [...this.clients.keys()]) client.close();
  }

  /** Closes all connections and refuses new ones, until `running` is set again. */
  stop(): void {
    this.running = false;
    this.drop();
  }

  /** A connection for a client in the same process; give it to the client's socket as its `open`. */
  readonly open = (): Link => new Cable(this);

  join(client: Client): void {
    this.clients.set(client, { account: this.world.current, entered: false });
  }

  /** Logs the client whose command is being answered in to this account. */
  admit(account: Account): void {
    if (this.asker) this.asker.account = account;
    this.world.current = account;
  }

  leave(client: Client): void {
    this.line.carry(() => this.clients.delete(client));
  }

  /** Takes what a client has sent. Answers come a moment later, as over a network. */
  hear(bytes: Uint8Array, client: Client): void {
    this.line.carry(() => this.receive(bytes, client));
  }

  private receive(bytes: Uint8Array, client: Client): void {
    const seat = this.clients.get(client);
    if (!seat) return;
    const whole = readFrames(bytes, (id, body) => {
      this.sent.push({ id, body: body.toBytes() });
      queueMicrotask(() => {
        this.asker = seat;
        this.world.as(seat.account, () => attempt(() => this.answer(id, body.toBytes()), `answer to command ${id}`));
        this.asker = null;
      });
    });
    if (!whole) reportFault(new Error('a cut command'), 'game');
  }

  private answer(id: number, body: Uint8Array): void {
    const answer = this.answers.get(id);
    if (!answer) {
      if (!this.ignored.has(id)) this.onUnanswered(id);
      return;
    }
    try {
      answer(body);
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      this.send(M_SYSTEM_ERROR, { cmdId: id, textId: error.textId });
    }
    if (this.asker?.entered) this.changed();
  }

  private changed(): void {
    if (this.world.player) for (const follow of this.followers) follow();
  }

  private seed(): void {
    this.seeding = true;
    try {
      this.awaitMidnight();
      // Some seeds depend on whether the player is still a newcomer.
      this.player.createRoleTime = this.now() - AGE[this.world.current.start] * DAY;
      for (const seed of this.seeds) seed(this.world.current.start);
      this.changed();
    } finally {
      this.seeding = false;
    }
  }

  private awaitMidnight(): void {
    this.at(midnightOf(this.now()) + DAY, () => {
      this.awaitMidnight();
      for (const renew of this.mornings) attempt(renew, 'new day');
    });
  }

  private catchUp(): void {
    const timeline = this.state(Timeline);
    const now = this.now();
    for (let due = timeline.takeDue(now); due; due = timeline.takeDue(now)) {
      this.past = due.time();
      attempt(due.ring, 'alarm');
      attempt(() => this.changed(), 'alarm');
      this.past = null;
    }
  }
}

/** Runs a feature's function. If it throws, those of the other features still run. */
function attempt(act: () => void, what: string): void {
  try {
    act();
  } catch (error) {
    reportFault(error, what);
  }
}
