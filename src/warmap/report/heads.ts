import { UrlManager } from '#core/url/UrlManager';
import { HeroManager } from '#hero/own/HeroManager';
import type { MapFightReportPlayerVo } from './MapFightReportVo';

/** Pictures up to this number are heads of players, higher ones heads of heroes. */
const LAST_ROLE_HEAD = 2;

const roleHead = (id: number) => UrlManager.getRoleRectHeadUrl(id || 1);

/** The picture of a side's leader, who is a player or a hero. */
export const leaderHead = (id: number): string =>
  id <= LAST_ROLE_HEAD ? roleHead(id) : UrlManager.getHeroHeadIconUrl(id);

/** The picture of a hero; empty if the tables don't have him. */
export function heroHead(id: number): string {
  if (id <= LAST_ROLE_HEAD) return roleHead(id);
  const config = HeroManager.getInstance().getHeroConfigData(id);
  return config ? UrlManager.getHeroHeadIconUrl(config.headpic) : '';
}

export const playerHead = ({ playerHeadId, heroList }: MapFightReportPlayerVo): string =>
  heroHead(playerHeadId || (heroList[0]?.tid ?? 0));
