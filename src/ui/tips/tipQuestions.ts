import type { PropVo } from '#items/prop/PropVo';
import type { SimpleButton } from '../button/SimpleButton';

/** A skill that a treasure or a war horse gets when it reaches a certain number of stars. */
export interface StarSkill {
  readonly iconId: number | string;
  readonly name: string;
  readonly unlockStar: number;
  readonly skillDes: string;
}

/** What the tips need to know from other features. Those features set these functions. */
export const tipQuestions = {
  /** Whether the item would bring a prisoner while the prison is full. */
  isPrisonFull: (_tid: number): boolean => false,
  /**
   * The city's current buff of the kind that the item gives, or null. It ends at `endTime`, in seconds of the server's
   * time.
   */
  buffOf: (_tid: number): { readonly id: number; readonly endTime: number } | null => null,
  /** Whether the player has a captive beauty, whom the buff with the id 1 would release. */
  hasCaptive: (): boolean => false,
  /** Whether the event for summoning tickets is running. */
  canSummon: (): boolean => false,
  /** Whether the second lottery wheel is open. */
  canTurnSecondWheel: (): boolean => false,
  /** The configuration of a hero, which the window with his details needs. Null if there is no such hero. */
  heroOf: (_heroId: number): { readonly id: number } | null => null,
  /** Whether a hero gets the additional bonus of a piece of equipment: 1 for no, 2 for yes, 0 if it isn't known. */
  equipStateOf: (_heroId: number, _tid: number): number => 0,
  /** The skills that a piece gets with its first stars. */
  starSkillsOf: (_tid: number): readonly StarSkill[] => [],
  /** The page of the forge where a piece is made, or −1. `_table` is 0 for treasures and 1 for war horses. */
  forgePageOf: (_table: number, _tid: number): number => -1,
  /** Opens the window that sells an item. */
  sell: (_item: PropVo): void => {},
  /**
   * Lets the tutorial point at the button that uses hero fragments, if this is its next step. Then a tap there calls
   * `use`.
   */
  guideToUse: (_button: SimpleButton, _use: () => void): boolean => false,
};
