import { LayerManager } from '#core/app/LayerManager';
import { Manager } from '#core/state/Manager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { TextValue } from '#core/text/StringUtil';
import { Timer } from '#core/time/Timer';
import { GameUtil } from '#core/util/GameUtil';
import type { Container } from '#engine/display/Container';
import { stopTweens, tween } from '#engine/time/tween';
import { MessageItem } from './MessageItem';

const START_Y = 599;
const KEEP_TIME = 1000;
const MOVE_TIME = 300;
/** Ticks of the shared timer between two texts that had to wait. */
const PAUSE = 2;

class Messages extends Manager {
  readonly flying: MessageItem[] = this.kept([]);
  readonly waiting: string[] = [];
  mapArea: MessageItem | null = this.kept(null);
}

/** The short texts that rise in the middle of the screen and fade away. They never take a touch. */
export class Message {
  static readonly COLOR_RED = 0xff0000;
  static readonly COLOR_GREEN = 0x00ff00;
  /** How far a new text rises. */
  static readonly FLY_HEIGHT = 80;
  /** From one text to the next, and how far a text rises while it fades. */
  static readonly ITEM_HEIGHT = 40;
  static readonly MAX_SHOW_ITEM_COUNT = 10;
  /** Whether a loading screen covers the running game, so that texts have to wait; who has the screen answers. */
  static isCovered: () => boolean = () => false;

  /** The texts on the screen that don't fade yet, the oldest first. */
  static get FLYING_ITEM_LIST(): MessageItem[] {
    return Messages.getInstance().flying;
  }

  /** The texts that wait for the loading screen to go, the oldest first. */
  static get MESSAGE_POOL_LIST(): string[] {
    return Messages.getInstance().waiting;
  }

  /** Texts colour themselves, by their markup. */
  static show(text: string | null | undefined): void {
    if (text) Message.showItem(text);
  }

  /** Shows a text of the configuration, its placeholders filled with the values; without an id there is nothing to say. */
  static say(textId: number | undefined, ...values: TextValue[]): void {
    if (textId) Message.show(LanguageUtil.getLanguage(textId, ...values));
  }

  /** Announces the area of the world map that the player has come to; there is one such text. */
  static showMapAreaTips(text: string): void {
    const messages = Messages.getInstance();
    messages.mapArea ??= new MessageItem();
    const item = messages.mapArea;
    item.setText(text);
    const over = () => Message.fade(item, () => item.removeFromParent());
    Message.rise(item, LayerManager.mainUILayer, MOVE_TIME, over, Message.ITEM_HEIGHT);
  }

  /** Shows what had to wait, one text a second. */
  static showGameStartPoolMessage(): void {
    if (Message.MESSAGE_POOL_LIST.length) Timer.add(PAUSE, 0, Message, Message.onTimerHandler);
  }

  /** For a logout: the next player has nothing to do with them. */
  static clear(): void {
    const { flying, mapArea } = Messages.getInstance();
    flying.length = 0;
    for (const item of [...LayerManager.msgLayer.children]) {
      if (!(item instanceof MessageItem)) continue;
      stopTweens(item);
      item.reset();
    }
    if (!mapArea) return;
    stopTweens(mapArea);
    mapArea.removeFromParent();
  }

  private static showItem(text: string): void {
    if (Message.isCovered()) {
      Message.MESSAGE_POOL_LIST.push(text);
      // Loading screens also come later in the game, when nobody says that they have gone.
      if (Message.MESSAGE_POOL_LIST.length === 1) Message.showGameStartPoolMessage();
      return;
    }
    const item = MessageItem.getMessageItem();
    item.setText(text);
    Message.flyMsgItem(item);
  }

  private static onTimerHandler(): void {
    if (Message.isCovered()) return;
    const text = Message.MESSAGE_POOL_LIST.shift();
    if (text) Message.showItem(text);
    else Timer.remove(Message, Message.onTimerHandler);
  }

  private static flyMsgItem(item: MessageItem): void {
    const list = Message.FLYING_ITEM_LIST;
    list.push(item);
    Message.rise(item, LayerManager.msgLayer, 200, () => Message.onRemoveOverflowItem(item));
    while (list.length > Message.MAX_SHOW_ITEM_COUNT) Message.onRemoveOverflowItem(list[0]);
    // Those above move up, and all of them stay as long as the new one.
    list.slice(0, -1).forEach((older, i) => {
      const y = START_Y - Message.FLY_HEIGHT - (list.length - 1 - i) * Message.ITEM_HEIGHT;
      Message.moveAndKeep(older, y, MOVE_TIME, () => Message.onRemoveOverflowItem(older));
    });
  }

  private static onRemoveOverflowItem(item: MessageItem): void {
    const list = Message.FLYING_ITEM_LIST;
    list.splice(list.indexOf(item), 1);
    Message.fade(item, () => item.reset());
  }

  /** Below the line of the newest text there is room for one that comes together with it. */
  private static rise(item: MessageItem, layer: Container, time: number, over: () => void, below = 0): void {
    item.position.set(GameUtil.stageWidth / 2, START_Y + below);
    item.alpha = 0.1;
    layer.addChild(item);
    Message.moveAndKeep(item, START_Y + below - Message.FLY_HEIGHT, time, over);
  }

  private static moveAndKeep(item: MessageItem, y: number, time: number, over: () => void): void {
    tween(item, { replace: true }).to({ alpha: 1, y }, time).wait(KEEP_TIME).call(over);
  }

  private static fade(item: MessageItem, over: () => void): void {
    tween(item, { replace: true })
      .to({ alpha: 0, y: item.y - Message.ITEM_HEIGHT }, MOVE_TIME)
      .call(over);
  }
}
