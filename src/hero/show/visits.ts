import type { Visit } from '#test/tour/Visit';

const show = (id: number) => [`@SHOW_GET_NEW_HERO_TIPS={"id":${id},"fight":1860}`, { wait: 1400 }];

export default [
  { name: 'HeroNewTipsPanel', steps: show(2007) },
  { name: 'HeroNewTipsPanel_2', steps: show(2002) },
  { name: 'a purple hero', steps: show(1008) },
] satisfies Visit[];
