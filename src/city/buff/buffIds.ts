/** While this buff lasts, nobody can attack the city, and its owner can't hold other players' beauties. */
export const TRUCE_BUFF = 1;
