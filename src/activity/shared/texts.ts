export const TEXT_NOT_YET = 995012;
/** The monthly sign-in and the week of recharges have a text of their own for an award that has been claimed. */
export const TEXT_TAKEN = 65205;
