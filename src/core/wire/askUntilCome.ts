import { EventName } from '../bus/EventName';
import { GameDispatcher } from '../bus/GameDispatcher';
import { Manager } from '../state/Manager';
import { attemptFreely } from './Attempt';
import type { BaseCmd, CommandClass } from './BaseCmd';
import type { BaseMsg, MessageClass } from './BaseMsg';
import { GameSocket } from './GameSocket';
import { M_SYSTEM_ERROR } from './messages';

/** Awards that the player has earned but not received yet. */
class Earnings extends Manager {
  /** The commands that ask for earnings, with their answers. */
  private readonly asked = new Map<CommandClass, MessageClass>();

  constructor() {
    super();
    GameDispatcher.getInstance().addEventListener(EventName.GAME_START, this.askAgain, this);
    GameSocket.getInstance().addMsgListener(M_SYSTEM_ERROR, ({ cmdId }) => {
      for (const Class of this.asked.keys()) if (Class.CMD === cmdId) this.asked.delete(Class);
    });
  }

  ask(Class: CommandClass, Answer: MessageClass): void {
    this.asked.set(Class, Answer);
    attemptFreely(() => GameSocket.getInstance().request(new Class()))
      .until(Answer)
      .done(() => this.asked.delete(Class));
  }

  /** Asks again after a reconnection, since the command or its answer may have been lost. */
  private askAgain(): void {
    for (const [Class, Answer] of [...this.asked]) this.ask(Class, Answer);
  }
}

/**
 * Asks for something that the player has earned, and again after each reconnection, until it has come or the server has
 * refused.
 */
export function askUntilCome<Command extends BaseCmd, Answer extends BaseMsg>(
  Class: CommandClass<Command>,
  answer: MessageClass<Answer>,
): void {
  Earnings.getInstance().ask(Class, answer);
}
