import { ChannelType } from '#core/const/ChannelType';

const LEVELS: Readonly<Record<number, number>> = {
  [ChannelType.WORLD]: 237,
  [ChannelType.CAMP]: 236,
  [ChannelType.AREA]: 239,
};

/** The system parameters of sharing a report: how often it is free, its gold after that, and each channel's level. */
export const ShareParam = { FREE: 281, PRICE: 282, LEVELS } as const;
