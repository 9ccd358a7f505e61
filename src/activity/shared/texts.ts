export const TEXT_NOT_YET = 995012;
/** What sign-in and the week of recharges call a box that was claimed. */
export const TEXT_TAKEN = 65205;
