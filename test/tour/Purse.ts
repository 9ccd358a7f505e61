import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { GameSocket, type Outgoing } from '#core/wire/GameSocket';
import { M_SYSTEM_ERROR } from '#core/wire/messages';
import { topicsOf } from '#core/wire/topics';
import { FRAME_TIME } from '#engine/Engine';
import { EngineEvent } from '#engine/events/EngineEvent';
import { BinarySocket } from '#engine/net/BinarySocket';
import { C_BAG_USE } from '#items/bag/messages';
import { C_BUILDING_UPGRADE } from '#maincity/city/messages';
import { RoleManager } from '#player/role/RoleManager';
import type { TestGame } from '../game/TestGame';
import { texts } from './screen';
import { commandName, type Watch } from './Watch';

/** Milliseconds until the answer to a command has come back. */
export const SLOW_LINE = 1200;
/** An order is sent within this many milliseconds after its tap. Some orders wait for an animation. */
const LEAVING = 2500;

/**
 * Checks two things while a player taps without waiting for answers: if he pays gold, the screen has shown this amount
 * when he tapped, and the server refuses no order.
 */
export class Purse {
  private readonly looks: { readonly time: number; readonly texts: readonly string[] }[] = [];
  private gold = 0;
  private isEntering = false;
  /** `item` is the id of the used item. Two items can be used independently of each other. */
  private readonly sent: { readonly time: number; readonly command: Outgoing; readonly item?: number }[] = [];

  constructor(
    private readonly game: TestGame,
    private readonly watch: Watch,
  ) {
    const socket = GameSocket.getInstance();
    // The socket's own listener has handled the message before this one runs.
    socket.addEventListener(BinarySocket.DATA, this.countGold, this);
    // The login sends the player's gold, which may be less than before, because the answers to some orders were lost.
    // So the difference isn't checked until the game has started.
    socket.addEventListener(EngineEvent.CONNECT, () => {
      this.isEntering = true;
    });
    GameDispatcher.getInstance().addEventListener(EventName.GAME_START, () => {
      this.isEntering = false;
    });
    const post = socket.post.bind(socket);
    socket.post = (command) => {
      const item = command.command instanceof C_BAG_USE ? command.command.props[0]?.id : undefined;
      // A command that is only collected may be held back. If it is sent, this function is called again.
      if (!Reflect.get(socket, 'collected')) this.sent.push({ time: this.now, command, item });
      return post(command);
    };
    socket.addMsgListener(M_SYSTEM_ERROR, ({ cmdId, textId }) => {
      if (this.mayBeLate(cmdId)) watch.fail(`refused: ${commandName(cmdId)}, ${LanguageUtil.getLanguage(textId)}`);
    });
  }

  /** Call this before each tap. */
  look(): void {
    this.looks.push({ time: this.now, texts: texts() });
    this.looks.splice(0, this.looks.length - 20);
  }

  /**
   * Whether another order of the same feature was unanswered when this command was sent. If not, the refusal isn't the
   * client's fault. The upgrade of a building waits for no other order, so it may be refused.
   */
  private mayBeLate(id: number): boolean {
    if (id === C_BUILDING_UPGRADE.CMD) return false;
    const { delay } = this.game;
    const refused = this.sent.findLast(({ time, command }) => command.id === id && time <= this.now - delay);
    if (!refused) return false;
    const topics = topicsOf(refused.command);
    const before = this.sent.filter(({ time }) => time < refused.time && time > refused.time - delay);
    return before.some(
      ({ command, item }) =>
        topicsOf(command).some((topic) => topics.includes(topic)) && (!item || !refused.item || item === refused.item),
    );
  }

  private get now(): number {
    return this.game.engine.clock.now;
  }

  private countGold(): void {
    const { goldCoin } = RoleManager.selfPlayerVo;
    const paid = this.gold - goldCoin;
    this.gold = goldCoin;
    const { delay } = this.game;
    if (paid <= 0 || !delay || this.isEntering) return;
    const left = this.now - delay;
    const seen = this.looks
      .filter(({ time }) => time <= left + FRAME_TIME && time > left - LEAVING)
      .flatMap((look) => look.texts);
    const names = [`${paid}`, MoneyUtil.formatMoney(paid), MoneyUtil.formatTenThousandMoney(paid)];
    if (!seen.some((text) => names.some((name) => text.split(/[^\d.万亿]+/).includes(name)))) {
      this.watch.fail(`${paid} gold is gone, of which the screen said nothing`);
    }
  }
}
