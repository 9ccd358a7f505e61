import { registerTable } from '#core/config/tables';
import { HeroManager } from '../own/HeroManager';

function register<Table>(name: string, parse: (heroes: HeroManager) => (table: Table) => void): void {
  registerTable(name, (table: Table) => parse(HeroManager.getInstance()).call(HeroManager.getInstance(), table));
}

register('hero', (heroes) => heroes.parseData);
register('heroTalent', (heroes) => heroes.parseTalentData);
register('heroStar', (heroes) => heroes.parseStarData);
register('heroStage', (heroes) => heroes.parseStageData);
register('heroSay', (heroes) => heroes.parseHeroSayHandler);
register('heroPlace', (heroes) => heroes.parsePlaceData);
register('heroAdviserSkill', (heroes) => heroes.parseAdviserSkillData);
register('heroGroupSkill', (heroes) => heroes.parseGroupSkillData);
register('heroSkillAction', (heroes) => heroes.parseSkillActionData);
register('heroSkill', ({ skills }) => skills.parse.bind(skills));
register('heroSkillShow', ({ skillShows }) => skillShows.parse.bind(skillShows));
register('heroShotAttr', ({ shotAttrs }) => shotAttrs.parse.bind(shotAttrs));
