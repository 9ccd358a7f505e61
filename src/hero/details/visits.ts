/*
 * Describes tours that open the details of a hero and then tap through their parts.
 */
import type { Visit } from '#test/tour/Visit';

/** The details of a hero whom the player doesn't have. */
const details = (id: number) => `gBtnHero > 未拥有 > cell:${id}`;

/**
 * Each visit begins with the whole path to the details, so none depends on where another ended.
 */
export default [
  { name: 'HeroDetailsView', steps: [details(4002)] },
  { name: 'a plain hero speaks', steps: [details(4002), 'gBtnLeft', 'gHeroClickTop'] },
  { name: 'ways to his debris', steps: [details(4002), 'gBtnGetWay'] },
  { name: 'a skill', steps: [details(4002), '110,840'] },
  { name: 'his kind', steps: [details(4002), 'gGroupType'] },
  { name: 'his attributes', steps: [details(4002), 'gClickTxt'] },
] satisfies Visit[];
