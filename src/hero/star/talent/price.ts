/**
 * The price is one of 110044; both fields are readonly literals.
 */
export const TALENT_CHANGE_PRICE = { tid: 110044, count: 1 } as const;
