import type { Visit } from '#test/tour/Visit';

export default [
  {
    name: 'PropShopUseView',
    start: 'late',
    steps: ['@OPEN_PROP_SHOP_USE_VIEW={"list":[110031,110032,110033,110034]}'],
  },
] satisfies Visit[];
