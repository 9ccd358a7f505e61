/** While it runs nobody attacks the city, and its lord holds nobody's beauties. */
export const TRUCE_BUFF = 1;
