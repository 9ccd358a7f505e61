import { RoleManager } from '#player/role/RoleManager';

/** What the nation's help can be asked for. */
export const HelpType = { BUILD: 1, RESEARCH: 2 } as const;

/** A request of the player's for his nation's help. */
export interface HelpRequest {
  readonly helpTimes: number;
  readonly maxHelpTimes: number;
}

/** What the city asks of the features that live in its buildings. Until they put their answers here, nothing goes on there. */
export const cityQuestions = {
  /** Whether nations take requests for help. @awaits nation */
  offersHelp: (): boolean => false,
  /** His request for a building or a science, by `HelpType`. @awaits nation */
  helpOf: (_id: number, _type: number): HelpRequest | null => null,
  /** How often he can be helped at a level of the main building. @awaits nation */
  helpTimesOf: (_level: number): number => 0,

  /** @awaits dragon souls */
  canComposeDragonSoul: (): boolean => false,

  /** Each game of the hall adds its own: whether something waits there. */
  playHallDots: [] as (() => boolean)[],
};

/** Whether the player could ask his nation to help with a building or a science, and hasn't yet. */
export function canAskHelp(id: number, type: number = HelpType.BUILD): boolean {
  return RoleManager.selfPlayerVo.campid !== 0 && cityQuestions.offersHelp() && !cityQuestions.helpOf(id, type);
}
