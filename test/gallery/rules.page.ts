/*
 * Opens the panel of rules with three lines of text, and two menus at one and the same label: the
 * first through the menu manager, the second built directly.
 */
import type { Stage } from '#engine/display/Stage';
import { furnish } from '#test/game/furnish';
import { RulesPanel } from '#ui/intro/RulesPanel';
import { MenuManager } from '#ui/menu/MenuManager';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { UIManager } from '#ui/widget/UIManager';
import { BaseMenu } from '#ui/window/BaseMenu';

const RULES = [
  '1、每日子时重置挑战次数。',
  '2、胜者可得对手三成积分，败者不失。',
  `3、前三名另得${HtmlUtil.color('金色将魂', '#ffc90d')}。`,
];

/** The rules of a feature, and the menus on other players. */
export default async function show(stage: Stage): Promise<void> {
  await furnish(stage);
  RulesPanel.getInstance().show(RULES.join('\n'));
  const friend = stage.addChild(UIManager.createLabel('赵云'));
  friend.position.set(60, 180);
  // The callback is empty, so a choice in this menu has no effect here.
  MenuManager.showFriendContactMenu(friend, ['私聊', '删除', '拉黑'], [1, 2, 3], () => {}, { x: 0, y: 50 });
  const menu = new BaseMenu();
  menu.initView(['查看', '私聊', '加为好友'], [1, 2, 3]);
  // The menu gets its entries first and is then placed relative to the same label.
  menu.addShowToPos(friend, { x: 100, y: -20 });
}
