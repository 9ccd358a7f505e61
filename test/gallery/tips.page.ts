/*
 * Makes a grid of buttons from a table that maps a label to a function, and each button opens one
 * tip when tapped. Before that it fills the bag and replaces some questions that tips ask with
 * fixed answers, so the tips have something to show. Below the grid stand rows of items for a
 * queue and the entry of a task, which are visible without a tap.
 */
import { QueueSpeedUpItemView } from '#city/queue/QueueSpeedUpItemView';
import { LayerManager } from '#core/app/LayerManager';
import { MoneyType } from '#core/money/MoneyType';
import { GameManager } from '#core/state/GameManager';
import type { Stage } from '#engine/display/Stage';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { BagManager } from '#items/bag/BagManager';
import { PropMsgVo } from '#items/prop/messages';
import { PropManager } from '#items/prop/PropManager';
import { FIRST_ITEMS } from '#sandbox/game/bag/firstItems';
import { make } from '#sandbox/game/records';
import { furnish } from '#test/game/furnish';
import { GoodsGetWay } from '#ui/getWay/GoodsGetWay';
import { ItemNotEnoughShowManager } from '#ui/getWay/ItemNotEnoughShowManager';
import { ItemNotEnoughShowPanel } from '#ui/getWay/ItemNotEnoughShowPanel';
import { TaskTargetEntryView } from '#ui/target/TaskTargetEntryView';
import { targetProgress } from '#ui/target/targetProgress';
import { ArrowTips } from '#ui/tips/ArrowTips';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';
import { GlobalTips } from '#ui/tips/GlobalTips';
import { HeroAppendEquipTips } from '#ui/tips/HeroAppendEquipTips';
import { MapTruceTipView } from '#ui/tips/MapTruceTipView';
import { ReputationNotEnoughTipsView } from '#ui/tips/ReputationNotEnoughTipsView';
import { tipQuestions } from '#ui/tips/tipQuestions';
import { UIManager } from '#ui/widget/UIManager';

/**
 * A function and not a constant, so the manager is first asked for after the page has been
 * furnished, not while this module loads.
 */
const bag = () => BagManager.getInstance();
/**
 * The outer call only remembers the id; the item is looked up at the tap. It has to be in the bag
 * by then, since the `!` doesn't check that.
 */
const owned = (tid: number) => () => GlobalTips.getInstance().showGoodsTipsByVo(bag().getPropByTid(tid)!);
/**
 * Needs no item in the bag, because the tip gets the bare id.
 */
const template = (tid: number) => () => GlobalTips.getInstance().showGoodsTipsById(tid);

/** Each opens one kind of tip. */
const TIPS: Readonly<Record<string, () => void>> = {
  宝箱: owned(110053),
  自选箱: owned(110056),
  武将碎片: owned(132007),
  碎片不足: owned(131001),
  不可使用: owned(110041),
  仅模板: template(110032),
  魂石碎片: owned(110061),
  宝物碎片: owned(116551),
  战马碎片: owned(116563),
  获取途径: () => GoodsGetWay.showTips(bag().getPropByTid(110032)!),
  材料不足: () =>
    new ItemNotEnoughShowPanel().showPanel(ItemNotEnoughShowManager.getInstance().getConfig(110041)!, 500),
  声望不足: () => ReputationNotEnoughTipsView.getInstance().show(),
  免战: () => {
    // Reckoned at the tap, so each tap gives the tip a fresh end.
    const end = GameManager.getInstance().clientTime + 5000;
    LayerManager.alertLayer.addChild(new MapTruceTipView(6, '', end, 28800));
  },
  专属装备: () => HeroAppendEquipTips.getInstance().showTips(2002),
  获得物品: () => GlobalTips.getInstance().showGetProp(110053, 3),
  箭头: () => ArrowTips.getInstance().show(5117, LayerManager.mainUILayer, 600, 600),
  空列表: () => BeautyTipsManager.showTips(LayerManager.mainUILayer, '还没有收到任何邮件', 110, 345),
};

export default async function show(stage: Stage): Promise<void> {
  await furnish(stage);
  // Comes before the buttons, whose functions look for their items in the bag.
  fillBag();
  tipQuestions.heroOf = (id) => ({ id });
  tipQuestions.equipStateOf = () => 2;
  // The index sets all the numbers: the first skill has icon 1, star 1 and 2%, the fourth has icon
  // 4, star 4 and 5%.
  tipQuestions.starSkillsOf = () =>
    ['怀瑾', '完璧', '连城', '天命'].map((name, i) => {
      return { iconId: i + 1, name, unlockStar: i + 1, skillDes: `出战时攻击提升${i + 2}%，受到的伤害降低` };
    });
  GlobalTips.getInstance().init();
  // Four buttons to a row. The last of the 17, with index 16, stands at x 20 and y 300, above the
  // task entry at 400.
  Object.entries(TIPS).forEach(([name, open], i) => {
    const button = LayerManager.sceneLayer.addChild(UIManager.createButton(4));
    button.label = name;
    button.position.set(20 + (i % 4) * 150, 20 + Math.floor(i / 4) * 70);
    button.addEventListener(EngineTouchEvent.TOUCH_TAP, open);
  });
  showSpeedUps();
  showTarget();
}

/** Rows of items that speed up a march: one that the player has, one that is used up, and one that he can buy. */
function showSpeedUps(): void {
  const queue = { battleType: 1, useSpeedPropList: { '1_50': { times: 1 }, '1_80': { times: 3 } } };
  [111005, 111006, 111101].forEach((propId, i) => {
    const row = LayerManager.sceneLayer.addChild(new QueueSpeedUpItemView(1));
    row.position.set(40, 700 + i * 140);
    // The first two rows share one queue with its record of uses; the third gets null instead.
    row.updateView({ propId, payType: MoneyType.GOLD_COIN_CONFIG, propPrice: 50 }, null, i < 2 ? queue : null);
  });
}

function showTarget(): void {
  // Overwrites the functions on the shared object before the entry is made, so the entry finds a
  // progress of 3 against the `taskCount` of 10.
  Object.assign(targetProgress, { num: () => 3, flag: () => true });
  const entry = LayerManager.sceneLayer.addChild(new TaskTargetEntryView());
  entry.position.set(40, 400);
  entry.onUpdateHandler({ taskCount: 10, awards: [{ tid: 110032, count: 20 }] });
}

function fillBag(): void {
  const messages = FIRST_ITEMS.map(([tid, count, values], i) => {
    // An id without configuration falls back to the empty object and so to colour 0.
    const { color = 0 } = PropManager.getInstance().getPropConfigData(tid) ?? {};
    // Ids start at 1 and differ for each entry. `values` is spread last and can replace any of the
    // fields before it.
    return make(PropMsgVo, { id: i + 1, tid, count, color, ...values });
  });
  bag().parseBagMsgData(messages);
  bag().isEnterBagView = true;
}
