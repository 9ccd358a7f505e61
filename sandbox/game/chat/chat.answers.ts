/*
 * Takes the player's chat lines and shared heroes, and sends the kept history when he enters. Both
 * requests pass `checkChannel` before anything is changed or charged, and both end in `say`, which
 * stores the line and sends it to the client. A typed line also counts as a deed and brings an
 * answer from a rival.
 */
import { ChannelType } from '#core/const/ChannelType';
import { MoneyId } from '#core/money/MoneyId';
import { HeroParam } from '#hero/own/HeroParam';
import { M_HERO_SHARE_COUNT } from '#hero/own/messages';
import { C_CHAT, C_SHARE_HERO, M_CHAT_HISTORY, ParamType } from '#social/chat/messages';
import { TEXT_NO_NATION } from '#social/chat/texts';
import { ShareParam } from '#warmap/report/ShareParam';
import { charge } from '../bag/items';
import { playerAsRival } from '../chart/ranking';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { Heroes } from '../hero/Heroes';
import { ownHero } from '../hero/owning';
import { parameter } from '../parameter';
import { need, Refused } from '../refusal';
import { announce, Channels, type Parameter, say, typed } from './channels';
import { answerSoon, shareHero } from './talk';

const TEXT_TOO_SOON = 7607007;
/**
 * Seconds between two lines of a player. The client waits a little longer, since its seconds don't begin at the same
 * moment.
 */
const PAUSE = 9;
/**
 * Matches coordinates such as (126,156), with ASCII brackets and comma and one to four digits
 * each.
 */
const PLACE = /\((\d{1,4}),(\d{1,4})\)/g;

declare module '../deeds' {
  interface DeedKinds {
    chat: 'lines, of the channel';
  }
}

/**
 * The last line's time by channel, so the pause in one channel doesn't hold up another.
 */
class LastLines {
  readonly times = new Map<number, number>();
}

export default function chat(game: Game): void {
  const checkChannel = (channel: number) => {
    const { level, camp } = playerAsRival(game);
    need(channel !== ChannelType.SYSTEM && ChannelType.ALL_TYPE.includes(channel), Refused.NO_RIGHT);
    // A channel without an entry in `LEVELS` is open at any level.
    need(!(channel in ShareParam.LEVELS) || level >= parameter(ShareParam.LEVELS[channel]), Refused.LEVEL);
    // A camp of 0 means that the player has no nation, and so no nation channel.
    need(channel !== ChannelType.CAMP || camp, TEXT_NO_NATION);
  };

  game.onEnter(() => {
    for (const [channel, entries] of game.state(Channels).kept) {
      // A channel keeps lines and notices in one list, but the message wants them apart; each kind
      // stays in its order.
      const chatList = entries.flatMap((entry) => ('line' in entry ? [entry.line] : []));
      const systemListNew = entries.flatMap((entry) => ('notice' in entry ? [entry.notice] : []));
      game.send(M_CHAT_HISTORY, { channel, chatList, systemListNew });
    }
  });

  game.on(C_CHAT, ({ channel: { value: channel }, content }) => {
    const { times } = game.state(LastLines);
    checkChannel(channel);
    need(game.now() >= (times.get(channel) ?? 0) + PAUSE, TEXT_TOO_SOON);
    // Set only once the pause is over, so a refused attempt doesn't prolong the wait: after a line
    // at 100, the next may come at 109.
    times.set(channel, game.now());
    const values: Parameter[] = [];
    // Typed braces go first, since `{0}` marks a placeholder. Then "(1,2) (3,4)" becomes "{0}
    // {1}": `push` returns the new length, and one less is the value's index.
    const text = content
      .replace(/[{}]/g, '')
      .replace(PLACE, (_, x, y) => `{${values.push(typed(ParamType.PLACE, x, y)) - 1}}`);
    say(game, playerAsRival(game), channel, text, { values });
    reportDeed(game, 'chat', { of: channel });
    answerSoon(game, channel);
  });

  game.on(C_SHARE_HERO, ({ heroId, channel: { value: channel } }) => {
    const heroes = game.state(Heroes);
    checkChannel(channel);
    ownHero(game, heroId);
    const isFree = heroes.sharedToday < parameter(HeroParam.FREE_SHARES);
    if (!isFree) charge(game, [{ tid: MoneyId.GOLD_COIN, count: parameter(HeroParam.SHARE_GOLD) }]);
    // Counted after the charge, so that the number sent includes this share.
    game.send(M_HERO_SHARE_COUNT, { count: ++heroes.sharedToday });
    shareHero(game, playerAsRival(game), channel, heroId);
  });

  game.onGm({ module: '聊天', desc: '发一条公告', cmd: 'announce 是否紧急', example: 'announce 0' }, (urgent = 0) => {
    const values = [game.player.name, typed(ParamType.PLACE, 126, 156), typed(ParamType.ITEM_LINK, 113005)];
    announce(game, '{0}的斥候在{1}发现了{2}，先到者得！', values, { isUrgent: urgent > 0 });
  });
}
