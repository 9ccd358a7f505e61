import { ColorUtil } from '#core/color/ColorUtil';
import { Manager } from '#core/state/Manager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { TextValue } from '#core/text/StringUtil';
import { Timer } from '#core/time/Timer';
import type { MessageItem } from './MessageItem';

/** Ticks of the shared timer between two texts that had to wait. */
const PAUSE = 2;

class Messages extends Manager {
  readonly waiting: string[] = [];
}

/** What draws the texts. */
export interface MessageScreen {
  /** The texts that don't fade yet, the oldest first. */
  readonly flying: readonly MessageItem[];
  fly(text: string): void;
  announceArea(text: string): void;
  clear(): void;
}

/**
 * The short texts that rise in the middle of the screen and fade away. They never take a touch. Managers speak to the
 * player too, and run without a screen, so nothing here reaches the display.
 */
export class Message {
  static readonly COLOR_RED = ColorUtil.RED_NUM;
  static readonly COLOR_GREEN = ColorUtil.GREEN_NUM;
  /** How far a new text rises. */
  static readonly FLY_HEIGHT = 80;
  /** From one text to the next, and how far a text rises while it fades. */
  static readonly ITEM_HEIGHT = 40;
  static readonly MAX_SHOW_ITEM_COUNT = 10;
  /** Whether a loading screen covers the running game, so that texts have to wait; who has the screen answers. */
  static isCovered: () => boolean = () => false;
  /** Answered by the widgets; without them nobody reads what is said. */
  static getScreen: () => MessageScreen | null = () => null;

  static get FLYING_ITEM_LIST(): readonly MessageItem[] {
    return Message.getScreen()?.flying ?? [];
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
    Message.getScreen()?.announceArea(text);
  }

  /** Shows what had to wait, one text a second. */
  static showGameStartPoolMessage(): void {
    if (Message.MESSAGE_POOL_LIST.length) Timer.add(PAUSE, 0, Message, Message.onTimerHandler);
  }

  /** For a logout: the next player has nothing to do with them. */
  static clear(): void {
    Message.getScreen()?.clear();
  }

  private static showItem(text: string): void {
    if (!Message.isCovered()) {
      Message.getScreen()?.fly(text);
      return;
    }
    Message.MESSAGE_POOL_LIST.push(text);
    // Loading screens also come later in the game, when nobody says that they have gone.
    if (Message.MESSAGE_POOL_LIST.length === 1) Message.showGameStartPoolMessage();
  }

  private static onTimerHandler(): void {
    if (Message.isCovered()) return;
    const text = Message.MESSAGE_POOL_LIST.shift();
    if (text) Message.showItem(text);
    else Timer.remove(Message, Message.onTimerHandler);
  }
}
