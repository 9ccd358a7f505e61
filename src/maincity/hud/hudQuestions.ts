import type { DisplayObject } from '#engine/display/DisplayObject';

/** Where the player stands in the season contest. */
export interface ContestState {
  /** By the name of the season's stage: "NOT_OPEN", "SIGN_UP", "COMPETITION" or a later one. */
  readonly stage: string;
  readonly isSignUp: boolean;
  /** 1 to 3; 0 before he has one. */
  readonly camp: number;
  /** Of a stage or of the season. */
  readonly hasAward: boolean;
  /** He has been reminded to sign up; the HUD sets it. */
  zhengbaSignUpTip: boolean;
}

/** The calls for help on the contest's map, each with a way to show it. */
export interface CallUp {
  pop(): DisplayObject;
  push(item: DisplayObject): void;
}

/** What films the screen, where the host can. */
interface Recorder {
  start(): void;
  stop(): void;
  share(): void;
}

/** The views that other features hang into the HUD. One that has a `dispose` is told when the player leaves. */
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
 * What the HUD asks of other features, which put their answers here from their `register.ts` and send
 * `REFRESH_MAIN_UI` when one has changed. Until they do, nothing waits and nothing is shown.
 */
export const hudQuestions = {
  /** Each feature adds its reasons for a red dot. Those of `avatar` count once the player may change his looks. */
  dots: {
    head: [] as Reasons,
    avatar: [] as Reasons,
    hero: [] as Reasons,
  },
  /** Each feature adds whether it has an attack on the player to warn of. */
  warnings: [] as Reasons,
  /** A view is made when it is first needed, and once for each login. */
  makeView: {} as Partial<Record<HudViewName, () => HudView>>,

  recorder: (): Recorder | null => null,

  /** The state of the first preview of the nation's war: 2 has an award, 3 is over; null without one. */
  warPreviewState: (): number | null => null,

  /** The season's own record, into which the HUD writes. */
  contest: (): ContestState | null => null,
  /** Those that are running. */
  callUps: (): readonly CallUp[] => [],

  /** Whether the player holds a card, by `CampaignType`; null for one that the hall doesn't offer. */
  holdsCard: (type: number): boolean | null => heldCards.get(type)?.() ?? null,
};

export const anyOf = (reasons: Reasons): boolean => reasons.some((holds) => holds());

/** Each card puts its answer to `holdsCard` here, and sends `REFRESH_MAIN_UI` when that has changed. */
export const heldCards = new Map<number, () => boolean | null>();
