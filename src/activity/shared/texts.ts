export const TEXT_NOT_YET = 65204;
