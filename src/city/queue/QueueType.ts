/** The kinds of queues, as the server numbers them. For marches it uses both 0 and 1. */
export const QueueType = {
  MARCH: 1,
  RESEARCH: 2,
  BUILD: 3,
  CAMP: 4,
  INFANTRY_CAMP: 5,
  CAVALRY_CAMP: 6,
  RECALL: 7,
  CO_DEFENSE_GO: 8,
  CO_DEFENSE_BACK: 9,
  SEIZE_GO: 10,
} as const;

/** The ways to shorten a job. */
export const AddSpeedType = { GOLD: 0, ITEM: 1, FREE: 2 } as const;

/** Carried by `QUEUE_SPEED_UP`. */
export interface SpeedUpRequest {
  readonly queueId: number;
  readonly propId: number;
  readonly propCount: number;
  readonly addSpeedType: number;
}

/** Finishes an upgrade that can be finished for free. */
export const freeFinish = (queueId: number): SpeedUpRequest => ({
  queueId,
  propId: 0,
  propCount: 0,
  addSpeedType: AddSpeedType.FREE,
});
