import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'HeroPubView', steps: ['@OPEN_HEROPARTY_PANEL', 'gBtn'] },
  { name: 'HeroPictureView', steps: ['@SHOW_HEROPICTURE_PANEL', '蜀国'] },
  { name: 'items of a pool', steps: ['@SHOW_HEROPICTURE_PANEL', { drag: ['560,950', '560,300'] }, { wait: 900 }] },
] satisfies Visit[];
