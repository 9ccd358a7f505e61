export const TEXT_NOBODY = 68309;
export const TEXT_HELPED = 7604002;
