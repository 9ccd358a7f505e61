import type { DisplayObject } from '#engine/display/DisplayObject';
import type { GuidePlace } from './GuideConst';

/** The speakers who are no heroes. */
export const Voice = { PARTNER: 0, LORD: -1 } as const;

/** A step of the tutorial. One without a view is a finger, which the screen that has the control puts up. */
export interface GuideRow {
  /** The step waits until this is the main task. */
  readonly taskId?: number;
  readonly isTaskFinished?: 0 | 1;
  /** It waits for this level of the main building. */
  readonly mainCityLevel?: number;
  /** It holds only for this city of the campaign. */
  readonly battleId?: number;
  /** It waits for this function to open. */
  readonly systemId?: number;
  /** The player is taken there first, if he is elsewhere: a login always begins in the city. */
  readonly scene?: 'city' | 'campaign';
  /** Where a login goes on once this step is done. */
  readonly uploadStep?: GuidePlace;
  readonly isAutoNext?: 0 | 1;
  /** False leaves the rest of the screen to the player. */
  readonly isForce?: boolean;
  readonly descLangId?: number;
  readonly talkDescLangId?: number;
  readonly gainedHeroId?: number;
  readonly isDialog?: 0 | 1;
  /** The battle screen shows this dialogue, when it has set the scene for it. */
  readonly isStaged?: boolean;
  readonly isOption?: 0 | 1;
  readonly isDescribe?: 0 | 1;
  readonly isTalk?: 0 | 1;
  readonly langIdArray?: readonly number[];
  /** In place of `langIdArray` after the second answer. */
  readonly langIdArray2?: readonly number[];
  /** A hero or a `Voice` for each line; the partner has the lines that are left. */
  readonly heroIdArray?: readonly number[];
  readonly endOption?: boolean;
}

/** A part of a window that an explanation lights up, and its caption. */
export interface DesGuideStepVo {
  readonly part: DisplayObject;
  readonly des: string;
}
