// What features say in the chat: a player's line, or a notice of the server's.
import { ChannelType } from '#core/const/ChannelType';
import { escapeMarkup } from '#engine/text/markup';
import {
  type ChatItemMsgVo,
  FIELD_SEPARATOR,
  M_CHAT,
  M_SYSTEM_NOTICE_NEW,
  ParamType,
  SYSTEM_MSG_PLACE_TYPE as Place,
  type SystemItemMsgVoNew,
} from '#social/chat/messages';
import type { Game } from '../Game';
import type { Values } from '../records';
import type { Rival } from '../rivals';

const TOP_LEVEL = 999;
const CHANNEL_OF_PLACE: Readonly<Record<number, number>> = {
  [Place.BROADCAST_AND_SYSTEM]: ChannelType.SYSTEM,
  [Place.CHAT_SYSTEM]: ChannelType.SYSTEM,
  [Place.CHAT_WORLD]: ChannelType.WORLD,
  [Place.CHAT_CAMP]: ChannelType.CAMP,
  [Place.CHAT_AREA]: ChannelType.AREA,
};

export interface Parameter {
  readonly type: number;
  readonly param: string;
}

/** Fills a placeholder. Plain texts and numbers are escaped, so a player's name can be given as it is. */
type Value = string | number | Parameter;

/** A link, or a name in its colour: `typed(ParamType.PLACE, x, y)`. */
export const typed = (type: number, ...fields: (string | number)[]): Parameter => ({
  type,
  param: fields.map((field) => `${field}`.replaceAll('#', '')).join(FIELD_SEPARATOR),
});

const listOf = (values: readonly Value[]): Parameter[] =>
  values.map((value) =>
    typeof value === 'object' ? value : { type: ParamType.TEXT, param: escapeMarkup(`${value}`) },
  );

type Entry = { line: Values<ChatItemMsgVo> } | { notice: Values<SystemItemMsgVoNew> };

export class Channels {
  readonly kept = new Map<number, Entry[]>();
}

/** What other features add to a speaker's lines, such as his frames, title and office. */
export class SpeakerLooks {
  readonly all: ((speaker: Rival) => Values<ChatItemMsgVo>)[] = [];
}

function keep(game: Game, channel: number, entry: Entry): void {
  const { kept } = game.state(Channels);
  kept.set(channel, [...(kept.get(channel) ?? []), entry].slice(-ChannelType.getChannelMaxShow(channel)));
}

interface Line {
  readonly values?: readonly Value[];
  /** The text is the server's markup, not what the speaker has typed. */
  readonly isShare?: boolean;
  readonly time?: number;
}

/** The speaker is a rival, or `playerAsRival(game)`. */
export function say(game: Game, speaker: Rival, channel: number, content: string, how: Line = {}): void {
  const { values = [], isShare = false, time = game.now() } = how;
  const { id: userId, name, level, vipLevel, headPic, camp: campId } = speaker;
  const line: Values<ChatItemMsgVo> = Object.assign(
    { channel, userId, name, level, vipLevel, headPic, campId, headFrameId: 1, content, time },
    { list: listOf(values), shareType: Number(isShare) },
    ...game.rules(SpeakerLooks).all.map((looks) => looks(speaker)),
  );
  keep(game, channel, { line });
  game.send(M_CHAT, { line });
}

interface Notice {
  /** One of `SYSTEM_MSG_PLACE_TYPE`. Without it, the notice is shown in the banner and on the system's tab. */
  readonly place?: number;
  /** True if the banner shows the notice even when the player has closed the banner. */
  readonly isUrgent?: boolean;
  readonly time?: number;
}

/** The text is markup: `announce(game, '{0}攻下了{1}', [player.name, typed(ParamType.PLACE, x, y)])`. */
export function announce(game: Game, content: string, values: readonly Value[] = [], how: Notice = {}): void {
  const { place = Place.BROADCAST_AND_SYSTEM, isUrgent = false, time = game.now() } = how;
  const reach = { showPlace: place, priority: isUrgent ? 0 : 1, minLv: 1, maxLv: TOP_LEVEL };
  const notice = { ...reach, content, list: listOf(values), time };
  if (place in CHANNEL_OF_PLACE) keep(game, CHANNEL_OF_PLACE[place], { notice });
  game.send(M_SYSTEM_NOTICE_NEW, { notice });
}
