/**
 * Ids of language texts, kept here for the shop's modules to share.
 */
export const TEXT_REFRESH_PRICE = 14063;
export const TEXT_SOLD_OUT = 7602102;
