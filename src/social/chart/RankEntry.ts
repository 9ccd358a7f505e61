/** The data for a row in any ranking. */
export interface RankEntry {
  /** From 1. */
  readonly place: number;
  /** The name as the player has typed it; it is not markup. */
  readonly name: string;
  /** The value by which players are ranked, as markup. */
  readonly value: string;
  /** A second line below the name, as markup. */
  readonly note?: string;
  /** With an id, a tap opens the player's card, and the player's own row is highlighted. */
  readonly playerId?: string;
  /** True if the player hides his name. His card can't be opened then. */
  readonly isNameless?: boolean;
  /** Without it no portrait is shown, as in a ranking of nations. */
  readonly headId?: number;
  /** The picture that stands in place of a missing portrait. */
  readonly crest?: string;
  readonly headFrameId?: number;
  readonly vipLevel?: number;
  readonly level?: number;
  readonly camp?: number;
  /** The `campStyle` of `HeadGrid`, for camps that aren't nations. */
  readonly campStyle?: number;
}
