/** The chat's channels to which something can be shared. */
export const ChannelType = { WORLD: 1, CAMP: 3, AREA: 5 } as const;
