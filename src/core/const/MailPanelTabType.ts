/** The tabs of the mail window. */
export const MailPanelTabType = { SYSTEM: 0, MONSTER: 1, COLLECT: 2, FIGHT: 3, INVESTIGATE: 4 } as const;
