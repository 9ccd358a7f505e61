// What the rivals have to say.
import { ChannelType } from '#core/const/ChannelType';
import type { Game } from '../Game';
import { HEROES } from '../hero/tables';
import type { Rival } from '../rivals';
import { say } from './channels';

/**
 * Picked by chance or by index modulo the length, so lines can be added freely, but the list
 * mustn't be empty.
 */
export const SMALL_TALK = [
  '今天又是招兵买马的一天&001',
  '有没有人一起去打野怪？',
  '粮草又见底了，哪位主公接济一下&010',
  '刚在酒馆招到一员猛将，痛快！&002&019',
  '谁又来侦察我？有本事当面较量&011',
  '书院的科技先点哪个好？',
  '天下大势，分久必合，合久必分。',
  '骑兵克弓兵，记住了能少死很多人&008',
  '挂机一夜，仓库又满了&023',
  '城墙记得补兵，别问我怎么知道的&009',
];
const ANSWERS = ['说得好！&002', '主公高见&001', '同道中人，幸会幸会&018', '此话当真？&007', '算我一个&020'];
const ANSWER_AFTER = 3;

/** In the channel of the player's nation, only his countrymen speak. */
export const speakersIn = (game: Game, channel: number): Rival[] =>
  game.world.rivals.filter(
    ({ camp, level }) => level >= 8 && (channel !== ChannelType.CAMP || camp === game.player.camp.value),
  );

/**
 * The speakers are looked up when the answer is due, not when it is scheduled, so a nation or
 * level changed meanwhile counts. If nobody may speak there, no answer comes.
 */
export function answerSoon(game: Game, channel: number): void {
  game.at(game.now() + ANSWER_AFTER, () => {
    const speakers = speakersIn(game, channel);
    if (speakers.length) say(game, game.chance.draw(speakers), channel, game.chance.draw(ANSWERS));
  });
}

/**
 * The link is markup within the content, which `say` leaves as it is, since it escapes only the
 * values. Without `time`, the line is dated now.
 */
export function shareHero(game: Game, owner: Rival, channel: number, heroId: number, time?: number): void {
  const name = `<font color='#ffc94d'>【${HEROES[heroId]?.name}】</font>`;
  const link = `<u><a href="event:SHARE_HERO,${owner.id},${heroId}">${name}</a></u>`;
  say(game, owner, channel, `来看看我麾下的${link}！`, { isShare: true, time });
}
