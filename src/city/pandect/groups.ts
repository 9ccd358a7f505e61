/*
 * Describes the groups of the overview as data: their rows, texts and pictures, and where the
 * heading's button leads. The panel, the headings and the rows look their group up by queue type,
 * and `barracks` fills in what the three barracks have in common.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { SystemIconID } from '#core/const/SystemIconID';
import { mayUse } from '#guide/functionOpen/mayUse';
import { QueueType } from '../queue/QueueType';

/** A heading in the overview, and the rows below it. */
interface PandectGroup {
  readonly rows: number;
  readonly nameText: number;
  /**
   * The text of a running job, unless the caller of the row brings another.
   */
  readonly runningText: number;
  /** The `QueueType` whose pictures the group uses. */
  readonly look: number;
  /** The group's barracks. */
  readonly buildId?: number;
  /**
   * Without it the heading shows no button, as for the building queues.
   */
  readonly go?: () => void;
}

const barracks = (buildId: number, nameText: number): PandectGroup => ({
  rows: 4,
  nameText,
  runningText: 68007,
  look: QueueType.CAMP,
  buildId,
  // The `buildId` tells the barracks' view which building to open.
  go: () => GameDispatcher.send(EventName.OPEN_CAMP_VIEW, buildId),
});

/** By `QueueType`. */
export const QUEUE_GROUPS: Readonly<Record<number, PandectGroup>> = {
  [QueueType.BUILD]: { rows: 2, nameText: 68002, runningText: 68006, look: QueueType.BUILD },
  [QueueType.RESEARCH]: {
    rows: 1,
    nameText: 68001,
    runningText: 68005,
    look: QueueType.RESEARCH,
    // Nothing is sent unless `mayUse` agrees.
    go: () => mayUse(SystemIconID.SCIENCE) && GameDispatcher.send(EventName.OPEN_SCIENCE_VIEW),
  },
  [QueueType.CAMP]: barracks(MainCityMapId.CAMP, 1000214),
  [QueueType.INFANTRY_CAMP]: barracks(MainCityMapId.INFANTRY_CAMP, 1000216),
  [QueueType.CAVALRY_CAMP]: barracks(MainCityMapId.CAVALRY_CAMP, 1000215),
  [QueueType.MARCH]: {
    rows: 4,
    nameText: 68000,
    runningText: 68004,
    look: QueueType.MARCH,
    go: () => GameDispatcher.send(EventName.ENTER_WARFARE_MAP),
  },
};
