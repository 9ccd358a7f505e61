/*
 * Raises a hero's quality by one step in return for picked materials, and adds what his steps are
 * worth to his attributes. The handler checks the request, uses up the materials and changes the
 * hero. The bonus itself isn't stored: shareOf, registered once, works it out from the hero's
 * quality, level and chosen skill.
 */
import { QUALITY_SKILLS } from '#content/features/heroQuality/skills';
import { rowsOf } from '#content/tables';
import { AttType } from '#core/const/AttType';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { C_HERO_UPGRADE_QUALITY, M_HERO_UPGRADE_QUALITY } from '#hero/quality/messages';
import type { QualityRow } from '#hero/quality/QualityRow';
import { City } from '../city/City';
import type { Game } from '../Game';
import { addHeroShare, rate } from '../hero/attributes';
import type { Hero } from '../hero/Heroes';
import { consumePicked, PICKED } from '../hero/materials';
import { ownHero, tellHero } from '../hero/owning';
import { need } from '../refusal';

const STEPS = rowsOf<QualityRow>('heroQuality');

/**
 * The key joins the hero's id and a quality of one digit: hero 3003 at quality 4 is row 30034.
 */
const stepOf = (heroId: number, quality: number): QualityRow | undefined => STEPS[heroId * 10 + quality];

/** What the hero's quality steps add to each of his levels, and the skill that he has chosen. */
function shareOf({ id, quality, level, more }: Hero) {
  // Collects steps 1 up to the current quality; a step without a row becomes an empty array and
  // disappears in flat.
  const taken = Array.from({ length: quality }, (_, at) => stepOf(id, at + 1) ?? []).flat();
  // Each step raises the growth values and pays the levels already gained. With an lv_attack of 5,
  // a hero of level 11 gets 5 growth and 50 attack; at level 1 the second part is 0.
  const growth = taken.flatMap(({ lv_attack, lv_def, lv_hp }) => [
    { type: AttType.GONG_JI_ZI_ZHI, value: lv_attack },
    { type: AttType.FANG_YU_ZI_ZHI, value: lv_def },
    { type: AttType.BING_LI_ZI_ZHI, value: lv_hp },
    { type: AttType.GONG_JI, value: lv_attack * (level - 1) },
    { type: AttType.FANG_YU, value: lv_def * (level - 1) },
    { type: AttType.DAI_BING_SHU, value: lv_hp * (level - 1) },
  ]);
  // A chosen skill counts only while the hero's quality reaches the one it needs.
  const skill = QUALITY_SKILLS.find((its) => its.id === more.dyncSkills?.[0] && its.quality <= quality);
  return skill ? [...growth, rate(skill.attr, skill.val)] : growth;
}

export default function heroQuality(game: Game): void {
  addHeroShare(game, shareOf);

  game.on(
    C_HERO_UPGRADE_QUALITY,
    ({ heroId, quality, skillId, soulItemIdList, heroIdList }) => {
      const hero = ownHero(game, heroId);
      // Steps can't be skipped: a hero of quality 3 can ask for 4 and nothing else. Past his last
      // step there is no row, and he is refused.
      const step = need(hero.quality + 1 === quality.value && stepOf(heroId, quality.value));
      // A step without a limit_level gets an infinite one, so no city is high enough for it.
      need(
        (game.state(City).buildings.get(MainCityMapId.MAINCITY)?.level ?? 0) >=
          (step.limit_level ?? Number.POSITIVE_INFINITY),
      );
      need(Math.max(hero.level, Number(hero.more.level ?? 0)) >= step.limit_level2);
      // A step that offers skills requires one of them; a step without skills accepts no skill id.
      need(step.need_skill.length ? step.need_skill.some(([id]) => id === skillId) : !skillId);
      // The first slot holds the hero himself, who isn't used up.
      need(heroIdList[0]?.soulItemList[0] === heroId);
      // The first entry is cut from the materials and from both lists alike, so that they still
      // match by position.
      consumePicked(game, hero, step.mate.slice(1), {
        soulItemIdList: soulItemIdList.slice(1),
        heroIdList: heroIdList.slice(1),
      });
      hero.quality = step.quality;
      // A new choice replaces the earlier one, while a step without skills keeps it.
      if (skillId) hero.more = { ...hero.more, dyncSkills: [skillId] };
      tellHero(game, hero);
      game.send(M_HERO_UPGRADE_QUALITY, { heroId });
    },
    PICKED,
  );
}
