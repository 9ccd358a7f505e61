// The name, level and head that the battle screen shows for each side.

import { NANBAN_ID } from '#core/const/NANBAN_ID';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { HeroManager } from '#hero/own/HeroManager';
import { cityLevel } from '#maincity/level/cityLevel';
import { RoleManager } from '#player/role/RoleManager';
import { FightSkillActionVo } from '../data/actionVos';
import { FightType } from '../data/enums';
import type { FightVo } from '../data/FightVo';
import { type FightFace, fightModeOf, guardOf } from '../data/fightModes';

const TEXT_BARBARIANS = 32720;
/** The numbers of the players' heads, male and female. */
const ROLE_HEADS = [1, 2];
/** In these modes, `defHeadIcon` is the number of a floor or a boss, and only the mode knows its head. */
const WITHOUT_HEAD = [FightType.FIGHT_TRIAL, FightType.FIGHT_SELFBOSS];

const headOf = (heroId: number) => HeroManager.getInstance().getHeroConfigData(heroId)?.headpic ?? heroId;

/**
 * The pictures of heroes for this fight's skill banners. They are loaded before the fight, since a banner is shown only
 * for a moment.
 */
export function bannerFigures(fight: FightVo): string[] {
  const heroes = HeroManager.getInstance();
  return fight.process
    .flatMap(({ actions }) => actions)
    .flatMap((action) => {
      if (!(action instanceof FightSkillActionVo) || !heroes.getHeroSkillShowConfigVoBySkillId(action.skillId))
        return [];
      const caster = fight.getLivethingVo(action.attackerId);
      return caster ? UrlManager.getHeroTransParentImageUrl(headOf(caster.tid)) : [];
    });
}

export function attackerFace({ attackerId, attName, attLv, attHeadIcon, fightType }: FightVo): FightFace {
  const { userId, sexResId } = RoleManager.selfPlayerVo;
  const isAnother = attackerId !== '' && attackerId !== userId;
  if (isAnother || fightModeOf(fightType).namesAttacker) {
    const name = attackerId === NANBAN_ID ? LanguageUtil.getLanguage(TEXT_BARBARIANS) : attName;
    return { name, level: attLv, headUrl: UrlManager.getHeroHeadIconUrl(attHeadIcon) };
  }
  // The city's level is read now. The rewards may raise it before the battle is shown.
  const level = attLv || cityLevel();
  return { name: attName, level, headUrl: UrlManager.getRoleRectHeadUrl(sexResId) };
}

export function defenderFace(fight: FightVo): FightFace {
  const recorded = { name: fight.defName, level: fight.defLv || undefined, headUrl: defenderHead(fight) };
  return { ...recorded, ...fightModeOf(fight.fightType).defender?.(fight) };
}

function defenderHead(fight: FightVo): string | undefined {
  const { sceneId, defHeadIcon, defenderId, defHeroList, fightType } = fight;
  // For a city's guard `defHeadIcon` is the number of a picture. It could also be the id of another hero, so this comes
  // first.
  if (guardOf(fight)) return UrlManager.getHeroHeadIconUrl(defHeadIcon);
  if (sceneId === 0 && ROLE_HEADS.includes(defHeadIcon)) return UrlManager.getRoleRectHeadUrl(defHeadIcon);
  if (defHeadIcon > 0 && !WITHOUT_HEAD.includes(fightType)) {
    const isPlayer = defenderId !== '' && defenderId !== '0';
    return UrlManager.getHeroHeadIconUrl(isPlayer ? defHeadIcon : headOf(defHeadIcon));
  }
  return defHeroList.length ? UrlManager.getHeroHeadIconUrl(headOf(defHeroList[0].tid)) : undefined;
}
