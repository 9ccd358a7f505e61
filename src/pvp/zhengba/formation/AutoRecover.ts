/** The switch of the automatic top-up, as it travels. */
export const AutoRecover = { ON: 0, OFF: 1 } as const;
