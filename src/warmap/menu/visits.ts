import type { Visit } from '#test/tour/Visit';

const menuAt = (x: number, y: number) => [
  `@ENTER_WARFARE_MAP={"pos":{"x":${x},"y":${y}},"showMenu":true}`,
  { wait: 3500 },
];

export default [
  { name: 'MapGridMenuView', steps: menuAt(120, 160) },
  { name: 'village', steps: menuAt(122, 163) },
  { name: 'rival', steps: menuAt(115, 157) },
  { name: 'nation city', steps: menuAt(105, 175) },
  { name: 'empty land', steps: menuAt(121, 161) },
  {
    name: 'MapInvestigateResultView',
    steps: ['@SHOW_INVESTIGATE_LOG_TIPS={"atkUserId":"9","atkName":"江东小霸王"}', { wait: 700 }],
  },
] satisfies Visit[];
