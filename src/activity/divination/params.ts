/** The item that a divination costs. */
export const PARAM_FARE = 922;
/** The item that stands for a ticket. */
export const PARAM_TICKET = 928;
