/** What a row of any ranking shows. */
export interface RankEntry {
  /** From 1. */
  readonly place: number;
  /** As the player wrote it, not as markup. */
  readonly name: string;
  /** What is ranked, as markup. */
  readonly value: string;
  /** A second line below the name, as markup. */
  readonly note?: string;
  /** With one, a tap opens the player's card, and the own row is lit. */
  readonly playerId?: string;
  /** He hides who he is: his card stays closed. */
  readonly isNameless?: boolean;
  /** Without one there is no portrait, as in a ranking of nations. */
  readonly headId?: number;
  readonly headFrameId?: number;
  readonly vipLevel?: number;
  readonly level?: number;
  readonly camp?: number;
  /** Of `HeadGrid`, for camps that are no nations. */
  readonly campStyle?: number;
}
