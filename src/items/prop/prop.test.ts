/*
 * Checks how an item's record is built from config rows and from messages. Before each test the
 * manager is fetched anew and given a few rows of its own. `received` sends a message through its
 * bytes and fills a record from it, and the tests then compare what the record shows. Templates
 * that lack an item row are used on purpose.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { PropType } from '#core/const/PropType';
import { WireBytes } from '#core/wire/WireBytes';
import { forgetSingles } from '#engine/base/single';
import { encode, make, type Values } from '#sandbox/game/records';
import { EquipJewelMsgVo, PropMsgVo } from './messages';
import { PropManager } from './PropManager';
import { PropVo } from './PropVo';

/**
 * Only SWORD and RUBY get an item row below; the others are known just as equipment or as jewels.
 */
const [SWORD, CHAINED_SWORD, RUBY, LARGE_RUBY, OPAL] = [1, 2, 11, 12, 13];

beforeEach(() => {
  forgetSingles();
  const manager = PropManager.getInstance();
  manager.props.parse({
    [SWORD]: { name: '青釭剑', type: PropType.EQUIP, color: 5 },
    [RUBY]: { type: PropType.JEWEL },
  });
  // The numbers are types of jewels, not positions: the 3 of the chained sword turns up as the
  // `jewelType` of its hole 1.
  manager.equips.parse({
    [SWORD]: { holes: [1, 2] },
    [CHAINED_SWORD]: { lockHoles: [3], unLockItemTids: [77] },
  });
  manager.jewels.parse({
    [RUBY]: { propertys: [{ type: 4, value: 10 }] },
    [LARGE_RUBY]: { propertys: [{ type: 4, value: 30 }] },
    [OPAL]: {
      propertys: [
        { type: 5, value: 2 },
        { type: 4, value: 1 },
      ],
    },
  });
});

/** The record of an item that has travelled over the wire. It is filled twice, as an update would do. */
function received(values: Values<PropMsgVo>): PropVo {
  const message = new PropMsgVo().parseData(new WireBytes(encode(make(PropMsgVo, values)).toBytes()));
  const prop = new PropVo();
  // A record that appended to its lists instead of replacing them would show doubled entries after
  // the second round.
  for (let times = 0; times < 2; times++) {
    prop.parsePropMsgData(message);
    prop.updatePropMsgData(message);
  }
  return prop;
}

const types = (list: readonly { type: number }[]) => list.map(({ type }) => type);

test('a template and a count make an item that can be shown', () => {
  const prop = new PropVo();
  const changes = vi.fn();
  prop.addEventListener(PropVo.COUNT_CHANGE, changes);
  prop.parseRewardData({ tid: SWORD, count: 2 });
  // The count is 2 already, so this must not send a second event.
  prop.count = 2;
  expect(prop).toMatchObject({ id: 0, count: 2, type: PropType.EQUIP, color: 5, isOnBody: false });
  expect(prop.colorName).toBe("<font color='#ff7f00'>青釭剑</font>");
  expect(changes).toHaveBeenCalledTimes(1);

  // The spy has to be in place before the template is set, because setting it logs the missing
  // item row.
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  const chained = Object.assign(new PropVo(), { tid: CHAINED_SWORD });
  expect(log.mock.calls).toEqual([['??????  prop error:2']]);
  expect(chained.jewelList).toMatchObject({ 1: { jewelType: 3, tempId: -1, unLockItemTid: 77, isUnlock: false } });
  log.mockRestore();
});

test('the server’s attributes are put in order, and what levels don’t show is left out', () => {
  // Type 3 alone has the value 0. The base list keeps it, the level list doesn't.
  const atts = [5, 13, 1, 14, 19, 3].map((type) => ({ type, value: type === 3 ? 0 : 7 }));
  const prop = received({
    id: 9,
    tid: SWORD,
    color: 6,
    isBind: 1,
    baseAttList: atts,
    levelAttList: atts,
    dragonSoulAttrList: atts,
  });
  expect(prop).toMatchObject({ id: 9, color: 6, isBind: true });
  expect([prop.baseAttList, prop.levelAttrList, prop.dragonSoulAttrList].map(types)).toEqual([
    [1, 3, 5, 13, 14, 19],
    [1, 5],
    [5, 13, 1, 14, 19, 3],
  ]);
});

test('jewels lie in their holes and add up', () => {
  // The sword has two holes, so the ruby in hole 3 counts for nothing: attack is 10 + 1 = 11, not
  // 21.
  const jewelList = [
    { hole: 1, tempId: RUBY },
    { hole: 2, tempId: OPAL },
    { hole: 3, tempId: RUBY },
  ];
  const prop = received({ tid: SWORD, jewelList });
  const attack = { type: 4, value: 11 };
  expect(prop.jewelAttList).toMatchObject([attack, { type: 5, value: 2 }]);

  const hole = prop.jewelList[1];
  // An empty hole and a locked one both give −1 as the record's fight but 0 as the message's;
  // `isUnlock` tells them apart.
  const states = [LARGE_RUBY, 0, -1].map((tempId) => {
    const wire = make(EquipJewelMsgVo, { hole: 1, tempId });
    hole.setData(wire);
    return [hole.isUnlock, hole.fight, wire.fight];
  });
  expect(states).toEqual([
    [true, 30, 30],
    [true, -1, 0],
    [false, -1, 0],
  ]);
  expect(received({ tid: SWORD, jewelList: [{ hole: 2, tempId: RUBY }] }).jewelList[1].tempId).toBe(0);
  expect(received({ tid: RUBY, fight: 5 }).fight).toBe(30);
});
