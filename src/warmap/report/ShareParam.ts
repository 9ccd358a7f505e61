import { ChannelType } from '#core/const/ChannelType';

const LEVELS: Readonly<Record<number, number>> = {
  [ChannelType.WORLD]: 237,
  [ChannelType.CAMP]: 236,
  [ChannelType.AREA]: 239,
};

/**
 * The system parameters for sharing a report: how often it is free, its price in gold after that, and the level that
 * each channel needs.
 */
export const ShareParam = { FREE: 281, PRICE: 282, LEVELS } as const;
