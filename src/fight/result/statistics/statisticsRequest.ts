/*
 * Gathers what the statistics window shows by working out a head for each side of the fight. The
 * attacker gets either the player's own current looks or the values stored in the fight. For the
 * defender, the fight mode may supply a head, and the fight fills in what is left out.
 */
import { HeroManager } from '#hero/own/HeroManager';
import { cityLevel } from '#maincity/level/cityLevel';
import { RoleMsgManager } from '#player/looks/RoleMsgManager';
import { RoleManager } from '#player/role/RoleManager';
import { HeadGridVo } from '#ui/head/HeadGridVo';
import type { FightStatisticsRequest } from '../../data/events';
import type { FightVo } from '../../data/FightVo';
import { fightModeOf } from '../../data/fightModes';
import type { LivethingVo } from '../../data/LivethingVo';

const head = (values: Partial<HeadGridVo>) => Object.assign(new HeadGridVo(), values);

/** The head of an army without a portrait: that of its first hero. */
const faceOf = ([first]: readonly LivethingVo[]) =>
  HeroManager.getInstance().getHeroConfigData(first?.tid)?.headpic ?? 0;

/**
 * If there is an attackerId, it alone decides whether the attacker is the player. Without one, the
 * player is assumed unless the fight's mode names its attacker.
 */
function attackerOf({ attackerId, fightType, attHeadIcon, attHeroList, attLv }: FightVo): HeadGridVo {
  const { userId, vipLevel, sexResId } = RoleManager.selfPlayerVo;
  const isPlayer = attackerId ? attackerId === userId : !fightModeOf(fightType).namesAttacker;
  if (!isPlayer) return head({ headId: attHeadIcon || faceOf(attHeroList), level: attLv });
  const level = cityLevel();
  return head({ headId: sexResId, level, vipLevel, headFrame: RoleMsgManager.getInstance().getUseFrameId() });
}

/** What the window of statistics needs: the fight with the heads of its two sides. */
export function statisticsRequestOf(fightVo: FightVo): FightStatisticsRequest {
  const known = fightModeOf(fightVo.fightType).defender?.(fightVo);
  // The defaults apply field by field and only to undefined. A mode that gives just a headId of 12
  // keeps it and takes the level from defLv.
  const { headId = fightVo.defHeadIcon || faceOf(fightVo.defHeroList), level = fightVo.defLv } = known ?? {};
  const defHeadVo = head({ headId, level });
  return { fightVo, attHeadVo: attackerOf(fightVo), defHeadVo };
}
