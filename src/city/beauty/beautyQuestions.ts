export const beautyQuestions = {
  /** How many more beauties of others a player of that VIP level may hold. @awaits VIP */
  getExtraTimesFromVipLvl: (_vipLevel: number): number => 0,
};
