import { StringUtil } from '#core/text/StringUtil';
import { escapeMarkup } from '#engine/text/markup';
import { M_MAIL_ADD, M_MAIL_DELETE, M_MAIL_LIST, MailState } from '#social/mail/messages';
import type { Amount } from '../bag/Bag';
import type { Game } from '../Game';
import { parameter } from '../parameter';

const PARAM_CAPACITY = 907;

interface Letter {
  /** Plain text. */
  readonly title: string;
  /** Markup, in which "{0}", "{1}" and so on stand for the `values`. */
  readonly text: string;
  /** The values are escaped, so a player's name can be given as it is. */
  readonly values?: readonly (string | number)[];
  readonly gifts?: readonly Amount[];
}

interface KeptLetter {
  readonly mailId: number;
  readonly mailTitle: string;
  readonly content: string;
  readonly sendTime: number;
  readonly gifts: readonly Amount[];
  state: number;
}

export class Mailbox {
  /** By id, the oldest first. */
  readonly letters = new Map<number, KeptLetter>();
  lastId = 0;
}

const recordOfLetter = ({ gifts, ...letter }: KeptLetter) => ({
  ...letter,
  attachmentList: gifts.map(({ tid, count }) => ({ templateId: tid, count })),
});

export const holdsGifts = ({ gifts, state }: KeptLetter): boolean => gifts.length > 0 && state !== MailState.TAKEN;

/**
 * Sends the letters together with the player's data. The client sets the mail's red dot when the game starts, and not
 * for this message.
 */
export function tellMailbox(game: Game): void {
  game.send(M_MAIL_LIST, { mailDataList: [...game.state(Mailbox).letters.values()].map(recordOfLetter) });
}

export function sendMail(game: Game, { title, text, values = [], gifts = [] }: Letter, sendTime = game.now()): void {
  const box = game.state(Mailbox);
  makeRoom(game, box);
  const inert = values.map((value) => escapeMarkup(`${value}`));
  const content = StringUtil.substituteArr(text, inert);
  const letter = { mailId: ++box.lastId, mailTitle: title, content, sendTime, gifts, state: MailState.UNREAD };
  box.letters.set(letter.mailId, letter);
  game.send(M_MAIL_ADD, { newMailData: recordOfLetter(letter) });
}

/** A full box loses its oldest letter, one without gifts if there is any. */
function makeRoom(game: Game, { letters }: Mailbox): void {
  if (letters.size < parameter(PARAM_CAPACITY)) return;
  const all = [...letters.values()];
  const { mailId } = all.find((letter) => !holdsGifts(letter)) ?? all[0];
  letters.delete(mailId);
  game.send(M_MAIL_DELETE, { mailIds: [mailId] });
}
