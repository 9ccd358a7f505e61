/*
 * Reaches the gift window by using an item from the bag.
 */
import type { Visit } from '#test/tour/Visit';

export default [{ name: 'GiftSelectPanel', steps: ['gBtnBag > cell:110057 > 使用 > 关羽将魂'] }] satisfies Visit[];
