import type { DisplayObject } from '#engine/display/DisplayObject';
import type { GuidePlace } from './GuideConst';

/** Speakers who aren't heroes. */
export const Voice = { PARTNER: 0, LORD: -1 } as const;

/**
 * A step of the tutorial. If it has no dialogue or text, it is a finger, and the screen with the control has to show
 * it.
 */
export interface GuideRow {
  /** The step waits until the player has this main task. */
  readonly taskId?: number;
  readonly isTaskFinished?: 0 | 1;
  /** The step waits for this level of the main building. */
  readonly mainCityLevel?: number;
  /** The step is only for this city of the campaign. */
  readonly battleId?: number;
  /** The step waits for this function to open. */
  readonly systemId?: number;
  /** The scene to which the player is led first. After a login he is always in the city. */
  readonly scene?: 'city' | 'campaign';
  /** The place at which the tutorial continues after a login, if this step was done. */
  readonly uploadStep?: GuidePlace;
  readonly isAutoNext?: 0 | 1;
  /** False if the player can use the rest of the screen during this step. */
  readonly isForce?: boolean;
  readonly descLangId?: number;
  readonly talkDescLangId?: number;
  readonly gainedHeroId?: number;
  readonly isDialog?: 0 | 1;
  /** True if the battle's screen shows this dialogue itself. */
  readonly isStaged?: boolean;
  readonly isOption?: 0 | 1;
  readonly isDescribe?: 0 | 1;
  readonly isTalk?: 0 | 1;
  readonly langIdArray?: readonly number[];
  /** Replaces `langIdArray` if the player has chosen the second answer. */
  readonly langIdArray2?: readonly number[];
  /** The speaker of each line, a hero or a `Voice`. Lines without a speaker belong to the partner. */
  readonly heroIdArray?: readonly number[];
  readonly endOption?: boolean;
}

/** A part of a window that an explanation highlights, and the text for it. */
export interface DesGuideStepVo {
  readonly part: DisplayObject;
  readonly des: string;
}
