/*
 * Lays out a grid of buttons that open the dialogs and messages by hand. CASES maps the label of a
 * button to the function that its tap runs, and the labels appear in the order in which they are
 * written there. Most answers to the dialogs come back as messages through say, so one can see
 * which callback has run.
 */
import { LayerManager } from '#core/app/LayerManager';
import type { Stage } from '#engine/display/Stage';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { furnish } from '#test/game/furnish';
import { Alert } from '#ui/alert/Alert';
import { AlertII } from '#ui/alert/AlertII';
import { AlertMultiple } from '#ui/alert/AlertMultiple';
import { AlertProp } from '#ui/alert/AlertProp';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { UIManager } from '#ui/widget/UIManager';

const SPEND = `是否花费${HtmlUtil.color('120元宝', '#ffc90d')}立即完成【铁匠铺】的升级？`;
const LONG =
  '北境敌军来犯，前线粮草告急。\n若不及时增援，三日之内城池恐将失守，届时驻军与粮草将一并被敌军夺去。是否立即调兵？';

const PRICE = [
  { tid: 110018, count: 2 },
  { tid: 110026, count: 12 },
];

/**
 * Returns a callback instead of showing the text, because CASES is built long before a button is
 * tapped.
 */
const say = (text: string) => () => Message.show(text);

const CASES: Record<string, () => void> = {
  告知: () => Alert.show({ text: '与服务器的连接已断开', yes: '确定' }),
  询问: () => Alert.show({ text: SPEND, yes: '确定', onYes: say('已完成'), no: '取消', onNo: say('已取消') }),
  勾选: () => Alert.show({ text: SPEND, yes: '确定', no: '取消', tick: '今日不再提示', onTick: say('今日不再提示') }),
  长文: () => Alert.show({ text: LONG, yes: '调兵', no: '再等等' }),
  多选: () =>
    AlertMultiple.show(
      { text: '以何种方式出征？' },
      ['突袭', '强攻', '围城'].map((label) => ({ label, onChosen: say(label) })),
    ),
  免提示: () => AlertII.ask(SPEND, say('已完成'), null, 1),
  物品: () =>
    AlertProp.show({
      text: '重置城池布局需要：',
      items: PRICE,
      yes: '确定',
      onYes: say('已重置'),
      no: '取消',
      tick: '今日不再提示',
      noAlertType: 2,
    }),
  消息: () => {
    // Eleven messages are sent in one go, from 粮草×100 to 粮草×1100, which shows how they behave in a
    // crowd.
    for (let i = 1; i < 12; i++) Message.show(`获得${HtmlUtil.color(`粮草×${i}00`, '#22e122')}`);
  },
  区域: () =>
    Message.showMapAreaTips(`${HtmlUtil.sizeColor('许昌', null, 30)}${HtmlUtil.sizeColor('魏国', '#2aacff', 24)}`),
};

/** A button for each dialog and message. */
export default async function show(stage: Stage): Promise<void> {
  await furnish(stage);
  const ground = LayerManager.popLayer;
  ground.addChild(UIManager.createTabBarBg()).width = 640;
  Object.entries(CASES).forEach(([name, run], i) => {
    const button = ground.addChild(UIManager.createButton(4));
    // Four buttons fill a row. The sixth, with i = 5, stands in the second column and row, at x =
    // 185 and y = 66.
    button.x = 35 + (i % 4) * 150;
    button.y = 10 + Math.floor(i / 4) * 56;
    button.label = name;
    button.addEventListener(EngineTouchEvent.TOUCH_TAP, run);
  });
}
