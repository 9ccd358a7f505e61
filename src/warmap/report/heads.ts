import { UrlManager } from '#core/url/UrlManager';
import { HeroManager } from '#hero/own/HeroManager';
import type { MapFightReportPlayerVo } from './MapFightReportVo';

/** Up to here a head is a role's, above it a hero's. */
const LAST_ROLE_HEAD = 2;

const roleHead = (id: number) => UrlManager.getRoleRectHeadUrl(id || 1);

/** Of a side's leader, by the number of his picture. */
export const leaderHead = (id: number): string =>
  id <= LAST_ROLE_HEAD ? roleHead(id) : UrlManager.getHeroHeadIconUrl(id);

/** Empty for a hero whom the tables don't know. */
export function heroHead(id: number): string {
  if (id <= LAST_ROLE_HEAD) return roleHead(id);
  const config = HeroManager.getInstance().getHeroConfigData(id);
  return config ? UrlManager.getHeroHeadIconUrl(config.headpic) : '';
}

export const playerHead = ({ playerHeadId, heroList }: MapFightReportPlayerVo): string =>
  heroHead(playerHeadId || (heroList[0]?.tid ?? 0));
