import { ColorUtil } from '#core/color/ColorUtil';
import { Manager } from '#core/state/Manager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { TextValue } from '#core/text/StringUtil';
import { Timer } from '#core/time/Timer';
import type { MessageItem } from './MessageItem';

/** The pause between two texts that had to wait, in ticks of the shared timer. */
const PAUSE = 2;

class Messages extends Manager {
  waiting: string[] = [];
}

/** Draws the texts on the screen. */
export interface MessageScreen {
  /** The texts that don't fade away yet. The oldest comes first. */
  readonly flying: readonly MessageItem[];
  fly(text: string): void;
  hide(text: string): void;
  announceArea(text: string): void;
  clear(): void;
}

/**
 * Shows short texts that rise in the middle of the screen and fade away. They take no touches. This class doesn't
 * import the display, since managers use it too, and those also have to run without a screen.
 */
export class Message {
  static readonly COLOR_RED = ColorUtil.RED_NUM;
  static readonly COLOR_GREEN = ColorUtil.GREEN_NUM;
  /** The distance that a new text rises. */
  static readonly FLY_HEIGHT = 80;
  /** The distance from one text to the next, and also the distance that a text rises while it fades. */
  static readonly ITEM_HEIGHT = 40;
  static readonly MAX_SHOW_ITEM_COUNT = 10;
  /** Whether a loading screen covers the game, so that texts have to wait. The loading screens set this function. */
  static isCovered: () => boolean = () => false;
  /** Returns the object that draws the texts. It is null if the client runs without a display. */
  static getScreen: () => MessageScreen | null = () => null;

  static get FLYING_ITEM_LIST(): readonly MessageItem[] {
    return Message.getScreen()?.flying ?? [];
  }

  /** The texts that wait until the loading screen is gone. The oldest comes first. */
  static get MESSAGE_POOL_LIST(): string[] {
    return Messages.getInstance().waiting;
  }

  /** Shows a text. Its colour is set by its markup. */
  static show(text: string | null | undefined): void {
    if (text) Message.showItem(text);
  }

  /** Lets a text fade away at once. If it still waits for the end of a loading screen, it isn't shown at all. */
  static hide(text: string): void {
    const messages = Messages.getInstance();
    messages.waiting = messages.waiting.filter((other) => other !== text);
    Message.getScreen()?.hide(text);
  }

  /** Shows the text with this id, with its placeholders replaced by the values. Without an id, nothing is shown. */
  static say(textId: number | undefined, ...values: TextValue[]): void {
    if (textId) Message.show(LanguageUtil.getLanguage(textId, ...values));
  }

  /** Shows the name of the area on the world map that the player has reached. It replaces the name that is shown. */
  static showMapAreaTips(text: string): void {
    Message.getScreen()?.announceArea(text);
  }

  /** Shows the texts that had to wait, one each second. */
  static showGameStartPoolMessage(): void {
    if (Message.MESSAGE_POOL_LIST.length) Timer.add(PAUSE, 0, Message, Message.onTimerHandler);
  }

  /** Removes all texts. This runs at a logout, since they aren't for the next player. */
  static clear(): void {
    Message.getScreen()?.clear();
  }

  private static showItem(text: string): void {
    if (!Message.isCovered()) {
      Message.getScreen()?.fly(text);
      return;
    }
    Message.MESSAGE_POOL_LIST.push(text);
    // The timer is started here, since there are also loading screens later in the game, and no event tells when those
    // are gone.
    if (Message.MESSAGE_POOL_LIST.length === 1) Message.showGameStartPoolMessage();
  }

  private static onTimerHandler(): void {
    if (Message.isCovered()) return;
    const text = Message.MESSAGE_POOL_LIST.shift();
    if (text) Message.showItem(text);
    else Timer.remove(Message, Message.onTimerHandler);
  }
}
