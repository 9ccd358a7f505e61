import type { Visit } from '#test/tour/Visit';

const details = (id: number, heroArr: number[] = []) =>
  `@SHOW_HERODETAILS_PANEL=${JSON.stringify({ currentHeroVo: { id }, heroArr })}`;

export default [
  { name: 'HeroDetailsView', steps: [details(2001, [2001, 2002, 4015])] },
  { name: 'a plain hero speaks', steps: [details(2001, [2001, 2002, 4015]), 'gBtnLeft', 'gHeroClickTop'] },
  { name: 'ways to his debris', steps: [details(4002), 'gBtnGetWay'] },
  { name: 'a skill', steps: [details(4002), '110,840'] },
  { name: 'his kind', steps: [details(4002), 'gGroupType'] },
  { name: 'his attributes', steps: [details(4002), 'gClickTxt'] },
] satisfies Visit[];
