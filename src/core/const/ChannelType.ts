import { LanguageUtil } from '../text/LanguageUtil';

const CHANNELS = { WORLD: 1, SYSTEM: 2, CAMP: 3, UNION: 4, AREA: 5, ZHENGBA: 6 } as const;
const NAME_TEXTS = [61002, 61003, 32305, 32306, 61007, 1020135];
const KEPT_LINES = 30;

/** The channels of the chat, with the game server's numbers. */
export const ChannelType = {
  ...CHANNELS,
  /** The tabs of the chat, in their order. */
  ALL_TYPE: [CHANNELS.WORLD, CHANNELS.AREA, CHANNELS.CAMP, CHANNELS.ZHENGBA, CHANNELS.SYSTEM] as readonly number[],
  /** Characters that players can't type, since links and parameters in texts are written with them. */
  ILLEGAL_WORDS: [' ', '{', '}', '$', '#'] as readonly string[],

  getChannelMaxShow: (_channel: number): number => KEPT_LINES,
  getChannelTabName: (channel: number): string => LanguageUtil.getLanguage(NAME_TEXTS[channel - 1] ?? 0),
  getChannelName(channel: number): string {
    const name = ChannelType.getChannelTabName(channel);
    return name && `[${name}]`;
  },
  /** The channel's name as markup, in the colour of the label. */
  getChannelColorName(channel: number): string {
    const name = ChannelType.getChannelName(channel);
    return name && `<font color=''>${name}</font>`;
  },
  isLegal: (character: string): boolean => !ChannelType.ILLEGAL_WORDS.includes(character),
} as const;
