import type { PropVo } from '#items/prop/PropVo';
import type { SimpleButton } from '../button/SimpleButton';

/** A skill that a treasure or a war horse gets with its stars. */
export interface StarSkill {
  readonly iconId: number | string;
  readonly name: string;
  readonly unlockStar: number;
  readonly skillDes: string;
}

/** What tips ask other features, which put their answers here. Before they do, there is none of what they know. */
export const tipQuestions = {
  /** Whether the item would catch a prisoner for whom there is no room. */
  isPrisonFull: (_tid: number): boolean => false,
  /** The buff of the main city that the item gives; it runs until `endTime`, in the server's seconds. */
  buffOf: (_tid: number): { readonly id: number; readonly endTime: number } | null => null,
  /** Whether a beauty is held captive, who would leave with the first buff. */
  hasCaptive: (): boolean => false,
  /** Whether the event runs that summoning tickets are for. */
  canSummon: (): boolean => false,
  /** Whether the second lottery wheel is open. */
  canTurnSecondWheel: (): boolean => false,
  /** The configuration of a hero, as the window with his details takes it; null for one that doesn't exist. */
  heroOf: (_heroId: number): { readonly id: number } | null => null,
  /** Whether equipment gives a hero what it has for him: 1 no, 2 yes, 0 when that can't be said. */
  equipStateOf: (_heroId: number, _tid: number): number => 0,
  /** What a finished piece learns with its first stars. */
  starSkillsOf: (_tid: number): readonly StarSkill[] => [],
  /** The page of the forge where a piece is made, by its table: 0 for treasures, 1 for war horses; −1 for none. */
  forgePageOf: (_table: number, _tid: number): number => -1,
  /** Opens the window that sells an item. */
  sell: (_item: PropVo): void => {},
  /** Lets the tutorial point at the button that uses hero debris, if that is its next step; a tap there runs `use`. */
  guideToUse: (_button: SimpleButton, _use: () => void): boolean => false,
};
