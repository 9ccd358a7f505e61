import { ChannelType } from '#core/const/ChannelType';
import { GameManager } from '#core/state/GameManager';
import { Clock } from '#engine/time/Clock';
import { make } from '#sandbox/game/records';
import { ChatManager } from '#social/chat/ChatManager';
import { ChatItemMsgVo, SYSTEM_MSG_PLACE_TYPE, SystemItemMsgVo } from '#social/chat/messages';
import { opened } from '#test/game/timeFrames';
import { drag } from './city';

const DRAGGING = 'a frame while the city is dragged below the banner, with ten chat lines a second, in 95 of 100';
const USUAL = 'the same, in half of them';

/** In milliseconds of script time. */
export const limits = { [DRAGGING]: 10, [USUAL]: 10 };
export const atLogin = true;
export const start = 'late';

const NOTICES = 4;
const BETWEEN_LINES = 100;

export async function measure(): Promise<Record<keyof typeof limits, number>> {
  await opened();
  const chat = ChatManager.getInstance();
  const clock = Clock.getInstance();
  const notice = {
    showPlace: SYSTEM_MSG_PLACE_TYPE.BROADCAST,
    content: '南蛮大军来袭，请各位主公整军备战，共御外敌！',
  };
  for (let n = 0; n < NOTICES; n++) chat.addSystemMsgItem(make(SystemItemMsgVo, notice));

  // A timer of the engine's clock adds the chat lines, so that this work is a part of the frames. Each line needs a
  // later time than the last one, since it wouldn't be shown otherwise.
  let time = GameManager.getInstance().serverSec;
  const talk = () => {
    const line = { channel: ChannelType.WORLD, userId: 1, name: '卧龙岗主', content: `第${++time}句&001`, time };
    chat.addChatMsgItem(make(ChatItemMsgVo, line));
    timer = clock.setTimeout(talk, null, BETWEEN_LINES);
  };
  let timer = clock.setTimeout(talk, null, BETWEEN_LINES);
  const times = (await drag()).sort((a, b) => a - b);
  clock.clearTimeout(timer);
  return { [DRAGGING]: times[Math.floor(times.length * 0.95)], [USUAL]: times[times.length >> 1] };
}
