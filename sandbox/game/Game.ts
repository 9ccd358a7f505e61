import { C_ENTER_WORLD } from '#boot/start/messages';
import type { BaseCmd, CommandClass } from '#core/wire/BaseCmd';
import type { BaseMsg, MessageClass } from '#core/wire/BaseMsg';
import { frame, readFrames } from '#core/wire/frames';
import { reportFault } from '#engine/base/fault';
import type { Link } from '#engine/net/BinarySocket';
import { World } from '../World';
import { Cable } from './Cable';
import { decode, encode, make, type Values } from './records';

/** A feature brings its answers in a file of its own: `NAME.answers.ts`. */
const answers = import.meta.glob<{ default: (game: Game) => void }>('./*.answers.ts', { eager: true });

/** The far end of a client's connection. */
export interface Client {
  send(bytes: Uint8Array): void;
  close(): void;
}

interface Sent {
  readonly id: number;
  readonly body: Uint8Array;
}

/**
 * The game server, as far as the client needs one to be played and tested: it has one player, and answers what
 * makes screens work. Features bring their answers with `on`; a test plays the server itself with `send`.
 */
export class Game {
  /** Every command that has arrived, oldest first; a test may empty the list. */
  readonly sent: Sent[] = [];
  /** The server's time in seconds; a test sets its own. */
  now: () => number = () => Math.floor(Date.now() / 1000);
  /** Hears of the commands that no feature answers. */
  onUnanswered: (id: number) => void = () => {};
  /** False while the server is gone: it refuses every connection. */
  running = true;
  private readonly clients = new Set<Client>();
  private readonly answers = new Map<number, (body: Uint8Array) => void>();
  private readonly greetings: (() => void)[] = [];
  private readonly watchers: (() => void)[] = [];

  /** The world is the one that the web services know, where there are any. */
  constructor(readonly world = new World()) {
    for (const { default: register } of Object.values(answers)) register(this);
    this.on(C_ENTER_WORLD, () => {
      for (const greet of this.greetings) greet();
    });
  }

  /** Sends what the player is told unasked whenever he enters the world. */
  onEnter(greet: () => void): void {
    this.greetings.push(greet);
  }

  /** Looks after what comes with time, several times a second while the player is there. */
  onTick(watch: () => void): void {
    this.watchers.push(watch);
  }

  /** Called by whoever runs the game. */
  tick(): void {
    if (this.clients.size && this.world.player) for (const watch of this.watchers) watch();
  }

  /** Answers a command. `models` tells what its lists and fields hold that begin empty, as in `{ heroIds: [0] }`. */
  on<Command extends BaseCmd>(
    Class: CommandClass<Command>,
    answer: (command: Command) => void,
    models?: Values<Command>,
  ): void {
    this.answers.set(Class.CMD, (body) => answer(decode(Class, body, models)));
  }

  /** Sends the client a message: `send(M_PING, { time: 5 })`. Bare numbers and texts do for typed integers. */
  send<Message extends BaseMsg>(Class: MessageClass<Message>, values?: Values<Message>): void {
    if (!this.clients.size) console.warn(`no client is connected: message ${Class.MSG} (${Class.name}) is lost`);
    this.sendBytes(frame(Class.MSG, (bytes) => encode(make(Class, values), bytes)));
  }

  /** Sends bytes as they are, also wrong ones. */
  sendBytes(bytes: Uint8Array): void {
    for (const client of this.clients) client.send(bytes);
  }

  /** The commands of one class that have arrived, oldest first; `models` as for `on`. */
  sentOf<Command extends BaseCmd>(Class: CommandClass<Command>, models?: Values<Command>): Command[] {
    return this.sent.filter((s) => s.id === Class.CMD).map((s) => decode(Class, s.body, models));
  }

  /** Closes all connections. */
  drop(): void {
    for (const client of [...this.clients]) client.close();
  }

  /** Closes all connections and refuses new ones, until `running` is set again. */
  stop(): void {
    this.running = false;
    this.drop();
  }

  /** A connection for a client in the same process; give it to the client's socket as its `open`. */
  readonly open = (): Link => new Cable(this);

  join(client: Client): void {
    this.clients.add(client);
  }

  leave(client: Client): void {
    this.clients.delete(client);
  }

  /** Takes what a client has sent. Answers come a moment later, as over a network. */
  hear(bytes: Uint8Array): void {
    const whole = readFrames(bytes, (id, body) => {
      this.sent.push({ id, body: body.toBytes() });
      queueMicrotask(() => this.answer(id, body.toBytes()));
    });
    if (!whole) reportFault(new Error('a cut command'), 'game');
  }

  private answer(id: number, body: Uint8Array): void {
    try {
      const answer = this.answers.get(id);
      if (answer) answer(body);
      else this.onUnanswered(id);
    } catch (error) {
      reportFault(error, `answer to command ${id}`);
    }
  }
}
