export const TEXT_SOLD_OUT = 7602102;
