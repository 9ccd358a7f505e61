/*
 * Shows rows of requirements under each other, over a plain background. The player's resources and
 * the building levels are set first, chosen so that some requirements are met and others aren't.
 * Then each row is placed on the stage and given its data.
 */
import { MoneyId } from '#core/money/MoneyId';
import { MoneyType } from '#core/money/MoneyType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Stage } from '#engine/display/Stage';
import { Rect } from '#engine/ui/Rect';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import { RoleManager } from '#player/role/RoleManager';
import { furnish } from '#test/game/furnish';
import { BuildQueueRequireItem } from '#ui/cost/BuildQueueRequireItem';
import { buildingQuestions } from '#ui/cost/buildingQuestions';
import { ComAttValueItem } from '#ui/cost/ComAttValueItem';
import { MainBuildRequireItem } from '#ui/cost/MainBuildRequireItem';
import { MainCityRequireItem } from '#ui/cost/MainCityRequireItem';
import { MoneyConsumeItem } from '#ui/cost/MoneyConsumeItem';
import { MoneyResItem } from '#ui/cost/MoneyResItem';

/** What an upgrade needs, met and unmet, and small rows for amounts and attributes. */
export default async function show(stage: Stage): Promise<void> {
  await furnish(stage);
  // These replace the lookups with fixed answers, so every building counts as 伐木场 at level 8. Of
  // the two rows for 2001 below, one asks for 8 and the other for 12.
  buildingQuestions.nameOf = () => '伐木场';
  buildingQuestions.levelOf = () => 8;
  // Level 12 lies between the 10 and the 15 that the two rows for the main city ask for.
  MainCityPanelManager.getInstance().mainCityInfoVo.mainCityLevel = 12;
  // The food covers the 120,000 asked for below, while 900 wood falls short of 1500.
  Object.assign(RoleManager.selfPlayerVo, { food: 1_250_000, wood: 900 });
  const paper = stage.addChild(new Rect());
  paper.width = 640;
  paper.height = 1136;
  paper.color = 0x3a3028;
  let y = 40;
  // Puts a row at the current y and moves y on for the next one: the first stands at 40, the
  // second at 102. It returns the row with its own type, so setData can follow directly, when the
  // row is already on the stage.
  const place = <T extends DisplayObject>(row: T, x = 50, height = 62): T => {
    row.position.set(x, y);
    y += height;
    return stage.addChild(row);
  };
  place(BuildQueueRequireItem.getItem());
  place(MainCityRequireItem.getItem()).setNeedLv(10);
  place(MainCityRequireItem.getItem()).setNeedLv(15);
  place(new MainBuildRequireItem()).setData(2001, 8);
  place(new MainBuildRequireItem()).setData(2001, 12);
  place(MoneyConsumeItem.getItem()).setMoneyTypeAndCount(MoneyType.FOOD_CONFIG, 120_000);
  place(MoneyConsumeItem.getItem()).setMoneyTypeAndCount(MoneyType.WOOD_CONFIG, 1500);
  place(MoneyConsumeItem.getItem()).setMoneyIdAndCount(110031, 20);
  y += 20;
  place(new MoneyResItem()).setData({ tid: MoneyId.FOOD, count: 4500 });
  const { TYPE_ALL, TYPE_SIMPLE } = ComAttValueItem;
  const wood = MoneyUtil.getMoneyIconUrlByTid(MoneyId.WOOD);
  place(new ComAttValueItem()).setData(TYPE_ALL, 264, wood, '+1200', '木材');
  place(new ComAttValueItem()).setData(TYPE_SIMPLE, 200, wood, "<font color='#ff3636'>640</font>/1500");
  place(new ComAttValueItem()).setData(TYPE_SIMPLE, 200, wood, '640', '', false);
}
