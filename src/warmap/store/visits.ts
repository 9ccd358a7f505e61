import type { Visit } from '#test/tour/Visit';

const at = (x: number, y: number) => [`@ENTER_WARFARE_MAP={"pos":{"x":${x},"y":${y}}}`, { wait: 3000 }];

export default [
  { name: 'grown city', start: 'late', steps: at(120, 160) },
  { name: 'pass', steps: at(125, 155) },
  { name: 'provincial capital', steps: at(105, 245) },
  { name: 'hills', steps: at(133, 168) },
] satisfies Visit[];
