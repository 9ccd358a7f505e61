export const mailOfLogs = {
  /** Letters and logs share one red dot. @awaits mail */
  hasUnreadMail: (): boolean => false,
};
