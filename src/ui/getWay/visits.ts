import type { Visit } from '#test/tour/Visit';

export default [
  { name: 'GoodsGetWay', steps: ['@TIPS_GOODS_GET_WAY={"id":110041}'] },
  { name: 'ItemNotEnoughShowPanel', steps: ['@OPEN_ITEM_NOT_ENOUGH_PANEL=110041'] },
] satisfies Visit[];
