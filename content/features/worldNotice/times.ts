import { WarActivityId } from '#core/const/WarActivityId';

/** The world's events come again in each quarter of an hour, so that skipping hours or days leaves them where they were. */
export const ROUND = 900;
export const READY_FOR = 60;
export const RUNS_FOR = 180;
/** How long the camps of the invasion stand before the barbarians march on the cities. */
export const CAMPS_STAND_FOR = 80;

/** The seconds from the beginning of a round to each announcement. */
export const CALLS: Readonly<Record<number, number>> = {
  [WarActivityId.NANBAN_INVASION]: 120,
  [WarActivityId.FAMOUS_BOSS]: 300,
  [WarActivityId.ROYAL_BATTLE]: 480,
};
