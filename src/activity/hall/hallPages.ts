import type { BaseContainer } from '#ui/base/BaseContainer';
import type { CampaignHallVo } from './CampaignHallVo';

/** The window sets `HallVo` before it adds the page to the stage. Most pages extend `BaseHallTabView`. */
export type HallPage = BaseContainer & { HallVo: CampaignHallVo };

interface HallPageKind {
  readonly contentClass: new () => HallPage;
  readonly isListed: () => boolean;
}

const kinds = new Map<number, HallPageKind>();

/**
 * Registers the page for all entries of a `CampaignType`, in any hall. `isListed` can hide a running entry from this
 * player. Call the manager's `listChanged` when the result of `isListed` changes.
 */
export function registerHallPage(type: number, contentClass: new () => HallPage, isListed = () => true): void {
  kinds.set(type, { contentClass, isListed });
}

export const hallPageOf = (type: number): HallPageKind | null => kinds.get(type) ?? null;
