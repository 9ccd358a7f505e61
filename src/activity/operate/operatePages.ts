import type { BusEvent } from '#core/bus/EventName';
import type { BaseContainer } from '#ui/base/BaseContainer';
import type { OperateActivityVo } from './OperateActivityVo';

/** A page is given its activity whenever it has come onto the stage. Most extend `OperateActivityBaseView`. */
export type OperatePage = BaseContainer & { setData(activity: OperateActivityVo): void };

interface OperateDot {
  /** Whether something waits on the page. */
  readonly hasDot: () => boolean;
  /** The event of the bus at which strip and HUD ask again. */
  readonly on: BusEvent;
}

interface OperatePageKind {
  readonly Page: new () => OperatePage;
  readonly dot?: OperateDot;
}

const kinds = new Map<number, OperatePageKind>();

/** Brings the page of an `OPERATE_ACTIVITY_TYPE`. An activity without one is never listed and raises no icon. */
export function registerOperatePage(type: number, Page: new () => OperatePage, dot?: OperateDot): void {
  kinds.set(type, { Page, dot });
}

export const operatePageOf = (type: number): OperatePageKind | null => kinds.get(type) ?? null;

export const dotEvents = (): Set<BusEvent> => new Set([...kinds.values()].flatMap(({ dot }) => dot?.on ?? []));
