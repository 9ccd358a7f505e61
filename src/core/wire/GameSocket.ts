import { reportFault } from '#engine/base/fault';
import { single } from '#engine/base/single';
import type { EngineEvent } from '#engine/events/EngineEvent';
import { BinarySocket } from '#engine/net/BinarySocket';
import type { BaseCmd, CommandClass } from './BaseCmd';
import type { BaseMsg, MessageClass } from './BaseMsg';
import { CommandMap } from './CommandMap';
import { frame, readFrames } from './frames';
import { filled, type ValuesOf } from './values';
import { WireBytes } from './WireBytes';

interface Handler {
  readonly run: (message: BaseMsg) => void;
  readonly owner: unknown;
}

/** A command in the form in which it is sent. */
export interface Outgoing {
  readonly id: number;
  readonly bytes: Uint8Array;
  readonly command?: BaseCmd | null;
}

/** The connection to the game server. Sends commands, and passes each message to the listeners of its class. */
export class GameSocket extends BinarySocket {
  /** Finds the class of a message by its id. */
  commandMap = CommandMap.getInstance();
  private readonly handlers = new Map<number, readonly Handler[]>();
  /** The memory for writing commands. It is reused, since allocating new memory is slow in browsers. */
  private readonly out = new WireBytes();
  private collected: Outgoing[] | null = null;

  constructor() {
    super();
    this.addEventListener(BinarySocket.DATA, this.receive, this);
  }

  static getInstance(): GameSocket {
    return single(GameSocket);
  }

  /** Connects to a host and port, or without a port to a full address. */
  override connect(hostOrAddress: string, port?: number | string | null): void {
    super.connect(port == null ? hostOrAddress : `${hostOrAddress}:${port}`);
  }

  closeSocket(): void {
    this.close();
  }

  /** Sends a command. Without a record, only the id is sent. Without a connection, the command is lost. */
  sendCmd(id: number, command?: BaseCmd | null): void {
    const bytes = frame(id, command && ((body) => command.decodeData(body)), this.out);
    // The bytes are copied if they are kept, since the next command is written into the same memory.
    this.post({ id, bytes: this.collected ? bytes.slice() : bytes, command });
  }

  /** Sends a command under the id of its class: `request(C_BAG_COMPOSE, { tid, count })`. */
  request<Command extends BaseCmd>(Class: CommandClass<Command>, ...values: ValuesOf<Command>): void;
  request(command: BaseCmd): void;
  request(what: CommandClass | BaseCmd, values: object = {}): void {
    const command = typeof what === 'function' ? filled(what, values) : what;
    this.sendCmd((command.constructor as CommandClass).CMD, command);
  }

  /** Collects the commands that `send` would send. They aren't sent until they are passed to `post`. */
  collect(send: () => void): Outgoing[] {
    const outer = this.collected;
    const commands: Outgoing[] = [];
    this.collected = commands;
    try {
      send();
    } finally {
      this.collected = outer;
    }
    return commands;
  }

  /** Sends a collected command. Returns false if there is no connection, and the command is lost. */
  post(command: Outgoing): boolean {
    if (!this.connected) {
      console.warn(`not connected: command ${command.id} is lost`);
      return false;
    }
    if (this.collected) this.collected.push(command);
    else this.send(command.bytes);
    return true;
  }

  /** Calls the handler for every message of the class. Adding it again for the same owner changes nothing. */
  addMsgListener<Message extends BaseMsg>(
    Class: MessageClass<Message>,
    handler: (message: Message) => void,
    owner?: unknown,
  ): void {
    this.commandMap.registerMsg(Class.MSG, Class);
    const run = handler as Handler['run'];
    const list = this.handlers.get(Class.MSG) ?? [];
    if (!list.some((h) => h.run === run && h.owner === owner)) this.handlers.set(Class.MSG, [...list, { run, owner }]);
  }

  removeMsgListener(Class: MessageClass, handler: (message: never) => void, owner?: unknown): void {
    const list = this.handlers.get(Class.MSG) ?? [];
    this.handlers.set(
      Class.MSG,
      list.filter((h) => h.run !== handler || h.owner !== owner),
    );
  }

  private receive(event: EngineEvent): void {
    const whole = readFrames(event.data as Uint8Array, (id, body) => {
      // A handler may have closed the connection. The remaining messages are ignored then.
      if (this.connected) this.deliver(id, body);
    });
    if (!whole) console.warn('the end of what the server sent is missing');
  }

  private deliver(id: number, body: WireBytes): void {
    const message = this.decode(id, body);
    if (!message) return;
    for (const { run, owner } of this.handlers.get(id) ?? []) {
      try {
        run.call(owner, message);
      } catch (error) {
        reportFault(error, `handler of message ${id}`);
      }
    }
  }

  /** The complete message. If it can't be read, this logs a warning and returns null. */
  private decode(id: number, body: WireBytes): BaseMsg | null {
    const message = this.commandMap.getMsg(id);
    if (!message) {
      console.warn(`message ${id} is unknown`);
      return null;
    }
    try {
      message.parseData(body);
    } catch (error) {
      console.warn(`message ${id} (${message.constructor.name}) is dropped: ${error}`);
      return null;
    }
    // A newer server may have added fields at the end. All fields that this client knows have been read.
    if (body.bytesAvailable) console.warn(`message ${id} has ${body.bytesAvailable} bytes more than its fields`);
    return message;
  }
}
