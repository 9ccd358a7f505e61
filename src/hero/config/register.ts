/*
 * Ties the name of each hero table to the method that parses it, on the tables that the hero
 * manager holds. Importing the module is enough to register them.
 */
import { registerTable } from '#core/config/tables';
import { HeroManager } from '../own/HeroManager';
import type { HeroTables } from './HeroTables';

function register<Table>(name: string, parse: (tables: HeroTables) => (table: Table) => void): void {
  registerTable(name, (table: Table) => {
    const { tables } = HeroManager.getInstance();
    // `parse` returns the method detached from its object, so `call` has to supply `this`.
    parse(tables).call(tables, table);
  });
}

register('hero', (tables) => tables.parseData);
register('heroTalent', (tables) => tables.parseTalentData);
register('heroStar', (tables) => tables.parseStarData);
register('heroStage', (tables) => tables.parseStageData);
register('heroSay', (tables) => tables.parseHeroSayHandler);
register('heroPlace', (tables) => tables.parsePlaceData);
register('heroAdviserSkill', (tables) => tables.parseAdviserSkillData);
register('heroGroupSkill', (tables) => tables.parseGroupSkillData);
register('heroSkillAction', (tables) => tables.parseSkillActionData);
// These three parsers belong to a table inside `HeroTables`. Binding fixes that table as `this`,
// which the `call` above can't override.
register('heroSkill', ({ skills }) => skills.parse.bind(skills));
register('heroSkillShow', ({ skillShows }) => skillShows.parse.bind(skillShows));
register('heroShotAttr', ({ shotAttrs }) => shotAttrs.parse.bind(shotAttrs));
