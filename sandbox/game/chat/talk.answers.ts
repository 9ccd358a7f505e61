/*
 * Gives the rivals their voices. Seeding writes a past of notices and lines dated some minutes
 * back, and two recurring acts then let rivals talk or have a recruited hero announced. Everything
 * goes through `say` and `announce`, which also keep it for the history.
 */
import { ChannelType } from '#core/const/ChannelType';
import { MapType } from '#core/const/MapType';
import { ParamType, SYSTEM_MSG_PLACE_TYPE } from '#social/chat/messages';
import type { Game } from '../Game';
import { onRivalAct } from '../rivals';
import { announce, say, typed } from './channels';
import { SMALL_TALK, shareHero, speakersIn } from './talk';

const { WORLD, AREA, CAMP } = ChannelType;
const WOOD_CART = 113005;
const SHARED_HERO = 2003;
const MINUTE = 60;

export default function talk(game: Game): void {
  game.onSeed(() => {
    const ago = (minutes: number) => game.now() - minutes * MINUTE;
    // At least three rivals must exist, since the names of the second and third are read below.
    const [first, second, third] = game.world.rivals;
    const notice = (minutes: number) => ({ place: SYSTEM_MSG_PLACE_TYPE.CHAT_SYSTEM, time: ago(minutes) });
    announce(game, '欢迎各位主公！请文明发言，切勿轻信他人索要账号。', [], notice(90));
    announce(game, '恭喜{0}招得{1}，如虎添翼！', [second.name, typed(ParamType.HERO, SHARED_HERO, 5)], notice(50));
    announce(game, '{0}剿灭山贼，缴获{1}。', [third.name, typed(ParamType.ITEM_LINK, WOOD_CART)], notice(48));
    announce(game, '城外有流寇出没，{0}', [typed(ParamType.SEARCH, MapType.MONSTER, 1)], notice(20));
    for (const [turn, channel] of [WORLD, AREA, CAMP].entries()) {
      const speakers = speakersIn(game, channel);
      // Without speakers, the remainder by 0 below would give no speaker at all.
      if (!speakers.length) continue;
      // From oldest to newest, as entries are kept in the order in which they are added.
      for (const [at, minutes] of [44, 42, 41, 26, 25, 12, 10].entries()) {
        // For the second line (1) in the nation's channel (2), ten speakers give index 5, and the
        // words are at index 9.
        const [speaker, words] = [
          speakers[(at * 3 + turn) % speakers.length],
          SMALL_TALK[(at + 4 * turn) % SMALL_TALK.length],
        ];
        say(game, speaker, channel, words, { time: ago(minutes) });
      }
    }
    shareHero(game, first, WORLD, SHARED_HERO, ago(9));
    say(game, second, WORLD, '高价收{0}，有的私聊&004', {
      values: [typed(ParamType.ITEM_LINK, WOOD_CART)],
      time: ago(8),
    });
  });

  onRivalAct(game, 'chat', 20, (rival) => {
    const channel = game.chance.draw([WORLD, WORLD, AREA, CAMP]);
    // A rival of another nation, or below the speakers' level, talks in the world channel instead.
    const isHeardThere = speakersIn(game, channel).includes(rival);
    say(game, rival, isHeardThere ? channel : WORLD, game.chance.draw(SMALL_TALK));
  });
  onRivalAct(game, 'notice', 150, ({ name }) => {
    announce(game, '恭喜{0}招得{1}，如虎添翼！', [name, typed(ParamType.HERO, SHARED_HERO, 5)]);
  });
}
