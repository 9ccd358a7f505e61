import type { IEventDispatcher } from '#engine/events/IEventDispatcher';

/** One of the player's formations on the world map. */
export interface Army {
  /** 0 while he may not use it. */
  readonly openState: number;
  readonly fightState: number;
  readonly queueId: number;
  readonly collectStartTime: number;
  readonly collectEndTime: number;
  /** Where it gathers, by the name of the `MapType`. */
  readonly gathersAt?: 'FARM' | 'WOOD' | 'ORE' | 'VILLAGE';
}

export const pandectQuestions = {
  /** @awaits world map */
  armies: (): readonly Army[] => [],
  /** Who announces `MAP_EMBATTLE_UPDATE`. @awaits world map */
  armyNews: (): IEventDispatcher | null => null,
};
