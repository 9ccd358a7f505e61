/*
 * Works out which side of a scout's report is the other player, and builds the markup for him.
 * `otherSideOf` relies on `isOwnScouting` to choose between the report's two sets of fields.
 */
import { LinkTextManager } from '#core/link/LinkTextManager';
import { StringUtil } from '#core/text/StringUtil';
import { HeroUtil } from '#hero/own/HeroUtil';
import { RoleManager } from '#player/role/RoleManager';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { InvestigateMsgVo } from './messages';

export const TEXT_SCOUTED_BY = 1000494;

/**
 * The report's id is an `Int64` object, so it is compared as a string.
 */
export const isOwnScouting = ({ atkUserId }: InvestigateMsgVo): boolean =>
  atkUserId.toString() === RoleManager.getInstance().selfPlayerVo.userId;

/** The other player in a scout's report, as markup: his name, and a link to his city. */
export function otherSideOf(log: InvestigateMsgVo): { name: string; link: string } {
  // The prefix picks the fields: with `def`, the position comes from `defPosX` and `defPosY`.
  const side = isOwnScouting(log) ? 'def' : 'atk';
  const [x, y] = [log[`${side}PosX`].value, log[`${side}PosY`].value];
  const name = HeroUtil.getUserName(log[`${side}Name`], log[`${side}UnionName`], log[`${side}Camp`].value);
  return {
    name: HtmlUtil.color(name, '#f2d894'),
    link: LinkTextManager.getMapMoveToPointLinkStr(StringUtil.getPosStr(x, y), x, y),
  };
}
