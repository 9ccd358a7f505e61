/*
 * Fills the mailbox at the start and answers the reading, deleting and emptying of letters. The
 * letters live in the shared Mailbox state, and sendMail adds to it. Reading and taking go through
 * among, which passes over ids without a letter.
 */
import { MoneyId } from '#core/money/MoneyId';
import {
  C_MAIL_DELETE,
  C_MAIL_EXTRACT,
  C_MAIL_READ,
  M_MAIL_DELETE,
  M_MAIL_EXTRACT,
  MailState,
} from '#social/mail/messages';
import { addItems } from '../bag/items';
import type { Game } from '../Game';
import { HOUR } from '../time';
import { holdsGifts, Mailbox, sendMail } from './sendMail';

const Taking = { DONE: 0, NOTHING_THERE: 1 };
const IDS = { mailIds: [0] };
const WOOD_CART = 113005;

export default function mail(game: Game): void {
  const letters = () => game.state(Mailbox).letters;
  // Goes through the letters and not the ids, so an id that is repeated in a command yields its
  // letter once and its gifts can't be taken twice by that.
  const among = (ids: number[]) => [...letters().values()].filter(({ mailId }) => ids.includes(mailId));

  game.onSeed((start) => {
    const values = [game.player.name];
    const welcome = '{0}主公：\n　　汉室倾颓，群雄并起。臣等备下薄礼一份，愿助主公招贤纳士，早成大业！';
    const gifts = [
      { tid: MoneyId.GOLD_COIN, count: 100 },
      { tid: MoneyId.COPPER_COIN, count: 5000 },
      { tid: WOOD_CART, count: 1 },
    ];
    // A new player's letter is dated now. Other starts get three letters, dated 30, 9 and 2 hours
    // back, so that the mailbox looks lived in.
    sendMail(game, { title: '开国贺礼', text: welcome, values, gifts }, game.now() - (start === 'new' ? 0 : 30 * HOUR));
    if (start === 'new') return;
    const repairs = '{0}主公：\n　　驿道修缮已毕，各地往来如常。耽误之处，特奉上粮草若干，还请笑纳。';
    sendMail(
      game,
      { title: '维护补偿', text: repairs, values, gifts: [{ tid: MoneyId.FOOD, count: 8000 }] },
      game.now() - 9 * HOUR,
    );
    const warning = "近来有人冒充官差行骗。官府<font color='#ff3636'>绝不会</font>索要账号与密码，请主公务必留心。";
    sendMail(game, { title: '安民告示', text: warning }, game.now() - 2 * HOUR);
  });

  game.on(
    C_MAIL_READ,
    ({ mailIds }) => {
      // Changes unread letters alone, so that one whose gifts were taken doesn't fall back to
      // merely read.
      for (const letter of among(mailIds)) if (letter.state === MailState.UNREAD) letter.state = MailState.READ;
    },
    IDS,
  );

  game.on(
    C_MAIL_DELETE,
    ({ mailIds }) => {
      for (const id of mailIds) letters().delete(id);
      // Repeats the ids as they were asked for, including any that had no letter.
      game.send(M_MAIL_DELETE, { mailIds });
    },
    IDS,
  );

  game.on(
    C_MAIL_EXTRACT,
    ({ mailIds }) => {
      const taken = among(mailIds).filter(holdsGifts);
      const gifts = taken.flatMap((letter) => letter.gifts);
      for (const letter of taken) letter.state = MailState.TAKEN;
      addItems(game, gifts);
      // If no letter had gifts to take, the reply still goes out, with an empty list.
      const getState = taken.length ? Taking.DONE : Taking.NOTHING_THERE;
      game.send(M_MAIL_EXTRACT, { getState, mailIds: taken.map(({ mailId }) => mailId) });
    },
    IDS,
  );

  game.onGm({ module: '邮件', desc: '发带附件的邮件', cmd: 'send mail 封数', example: 'send mail 1' }, (count = 1) => {
    const gifts = [
      { tid: MoneyId.GOLD_COIN, count: 50 },
      { tid: WOOD_CART, count: 2 },
    ];
    const letter = {
      title: '朝廷犒赏',
      text: '{0}主公：\n　　治理有方，特此犒赏。',
      values: [game.player.name],
      gifts,
    };
    for (let sent = 0; sent < count; sent++) sendMail(game, letter);
  });
}
