import type { BaseContainer } from '#ui/base/BaseContainer';
import type { CampaignHallVo } from './CampaignHallVo';

/** A page is given its entry before it comes onto the stage. Most extend `BaseHallTabView`. */
export type HallPage = BaseContainer & { HallVo: CampaignHallVo };

interface HallPageKind {
  readonly contentClass: new () => HallPage;
  readonly isListed: () => boolean;
}

const kinds = new Map<number, HallPageKind>();

/**
 * Brings the page for the entries of a `CampaignType`, in whichever hall the server puts them. `isListed` hides an
 * entry that runs but isn't for this player now; call the manager's `listChanged` when its answer has changed.
 */
export function registerHallPage(type: number, contentClass: new () => HallPage, isListed = () => true): void {
  kinds.set(type, { contentClass, isListed });
}

export const hallPageOf = (type: number): HallPageKind | null => kinds.get(type) ?? null;
