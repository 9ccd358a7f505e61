import type { BusEvent } from '#core/bus/EventName';
import type { BaseContainer } from '#ui/base/BaseContainer';
import type { OperateActivityVo } from './OperateActivityVo';

/**
 * The window calls `setData` each time it has added the page to the stage. Most pages extend `OperateActivityBaseView`.
 */
export type OperatePage = BaseContainer & { setData(activity: OperateActivityVo): void };

interface OperateDot {
  /** Whether the page needs a red dot. */
  readonly hasDot: () => boolean;
  /** The event on the bus after which the strip and the HUD call `hasDot` again. */
  readonly on: BusEvent;
}

interface OperatePageKind {
  readonly Page: new () => OperatePage;
  readonly dot?: OperateDot;
}

const kinds = new Map<number, OperatePageKind>();

/** Registers the page of an `OPERATE_ACTIVITY_TYPE`. An activity without a page isn't listed and shows no icon. */
export function registerOperatePage(type: number, Page: new () => OperatePage, dot?: OperateDot): void {
  kinds.set(type, { Page, dot });
}

export const operatePageOf = (type: number): OperatePageKind | null => kinds.get(type) ?? null;

export const dotEvents = (): Set<BusEvent> => new Set([...kinds.values()].flatMap(({ dot }) => dot?.on ?? []));
