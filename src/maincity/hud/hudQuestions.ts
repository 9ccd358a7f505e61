import type { DisplayObject } from '#engine/display/DisplayObject';

/** The player's state in the season contest. */
export interface ContestState {
  /** The name of the season's stage: "NOT_OPEN", "SIGN_UP", "COMPETITION" or a later one. */
  readonly stage: string;
  readonly isSignUp: boolean;
  /** The player's camp, 1 to 3; 0 if he has none yet. */
  readonly camp: number;
  /** Whether an award of a stage or of the season can be claimed. */
  readonly hasAward: boolean;
  /** Whether the player has been reminded to sign up. The HUD sets this. */
  zhengbaSignUpTip: boolean;
}

/** A call for help on the contest's map. `pop` makes its icon, and `push` gives the icon back. */
export interface CallUp {
  pop(): DisplayObject;
  push(item: DisplayObject): void;
}

/** Records the screen, if the host can do that. */
interface Recorder {
  start(): void;
  stop(): void;
  share(): void;
}

/** A view that another feature adds to the HUD. If it has a `dispose`, that is called at the logout. */
export type HudView = DisplayObject & { dispose?(): void };
export type HudViewName =
  | 'warIconBar'
  | 'pandect'
  | 'chatLine'
  | 'housekeeper'
  | 'onlineAward'
  | 'warPreview'
  | 'contestRadar'
  | 'contestArmy'
  | 'contestEntrance';

type Reasons = (() => boolean)[];

/**
 * What the HUD needs to know from other features. They set these functions in their `register.ts`, and send
 * `REFRESH_MAIN_UI` when an answer has changed.
 */
export const hudQuestions = {
  /**
   * Each feature adds functions that tell whether a button has a red dot. Those of `avatar` count only if the player
   * may change his looks.
   */
  dots: {
    head: [] as Reasons,
    avatar: [] as Reasons,
    hero: [] as Reasons,
  },
  /** Each feature adds a function that tells whether the player has to expect an attack. */
  warnings: [] as Reasons,
  /** A view is made when it is first needed, and once for each login. */
  makeView: {} as Partial<Record<HudViewName, () => HudView>>,

  recorder: (): Recorder | null => null,

  /**
   * The state of the first preview of the nation's war: 2 if its award can be claimed, 3 if it has been claimed. Null
   * if there is no preview.
   */
  warPreviewState: (): number | null => null,

  /** The record of the season contest. The HUD also writes into it. */
  contest: (): ContestState | null => null,
  /** The calls for help that haven't ended. */
  callUps: (): readonly CallUp[] => [],

  /** Whether the player holds a card, by `CampaignType`; null for one that the hall doesn't offer. */
  holdsCard: (type: number): boolean | null => heldCards.get(type)?.() ?? null,
};

export const anyOf = (reasons: Reasons): boolean => reasons.some((holds) => holds());

/**
 * The answers to `holdsCard`. The feature of each card adds one, and sends `REFRESH_MAIN_UI` when its answer has
 * changed.
 */
export const heldCards = new Map<number, () => boolean | null>();
