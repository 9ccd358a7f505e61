/*
 * Times how long it takes to build components from a parsed skin and to arrange them. One parsed
 * node is installed under many names, so parsing stays outside the measurement. `measure` first
 * gives each run a name of its own, then repeats the runs with a single name that has been used by
 * then.
 */
import { Texture } from 'pixi.js';
import { arrangeAll } from '#engine/display/layoutPass';
import { adaptSkins } from '#engine/theme/adaptSkins';
import { parseSkin } from '#engine/theme/parseSkin';
import { findElement } from '#engine/theme/tags';
import { installTheme } from '#engine/theme/theme';
import { setAssetAdapter } from '#engine/ui/assets';
import { Component } from '#engine/ui/Component';
import { allRuns, timeRuns } from '#test/game/phonePace';

const AGAIN = 'building a component with 50 skinned parts';
const FIRST = 'the same for a skin that was never used before';
const RUNS = 20;

/** Milliseconds. */
export const limits = { [AGAIN]: 5, [FIRST]: 5 };

/**
 * Makes 50 parts, not counting `Skin` and `Repeat`: two before the rows, four rows of 11 (the
 * group, seven parts in it and three stars), and four after them.
 */
const WINDOW = `<Skin width="588" height="634">
  <Image id="gBg" source="a" left="0" right="0" top="0" bottom="0" scale9Grid="9,9,1,1"/>
  <Label id="txtTitle" horizontalCenter="0" y="16" size="24" textColor="#ede2d1" text="桃园粮仓"/>
  <Repeat from="1" count="4" dy="110">
    <Group id="gRow_{i}" x="20" y="80" width="548" height="100">
      <Image id="gIcon_{i}" source="a" x="5" y="5" width="90" height="90"/>
      <Image id="gFrame_{i}" source="a" x="5" y="5"/>
      <Label id="txtName_{i}" x="110" y="12" size="22" text="第{i}队"/>
      <Label id="txtDesc_{i}" x="110" y="42" width="250" size="18" text="今日可领取的物资：粮草、木材与良驹，每日子时重置。"/>
      <Label id="txtCount_{i}" right="160" bottom="8" size="18" text="{i}0/100"/>
      <Image id="gBtnGet_{i}" source="a" right="10" verticalCenter="0" scale9Grid="1,1,1,1" width="130" height="56"/>
      <Row id="gStars_{i}" x="380" y="10" gap="2"><Image source="a"/><Image source="a"/><Image source="a"/></Row>
    </Group>
  </Repeat>
  <Image id="gBtnOk" source="a" horizontalCenter="0" bottom="30"/>
  <Label id="txtTip" horizontalCenter="0" bottom="8" size="18" text="已领取的物资存入仓库"/>
  <Image id="gBtnClose" source="a" right="0" top="0"/>
  <Image id="gImgRedTip" source="a" right="60" bottom="60"/>
</Skin>`;

export async function measure(): Promise<Record<string, number>> {
  // Answers at once with the same white texture for every source, so that no loading gets into the
  // times.
  setAssetAdapter({ getAsset: (source, callback, owner) => callback.call(owner, Texture.WHITE, source) });
  const node = parseSkin(adaptSkins(WINDOW), findElement);
  // One name for each run that `timeRuns` makes; `allRuns` gives their number from `RUNS`.
  const names = Array.from({ length: allRuns(RUNS) }, (_, i) => `Window${i}`);
  installTheme(Object.fromEntries(names.map((name) => [name, node])));
  // Has to come before the runs with `names[0]`. In the other order, the first run here would meet
  // a name that was already used.
  const first = timeWindows((run) => names[run]);
  return { [AGAIN]: timeWindows(() => names[0]), [FIRST]: first };
}

function timeWindows(nameOf: (run: number) => string): number {
  // The windows stay in memory until they have been arranged. Usually the next frame does that, but none comes here.
  return timeRuns(RUNS, (run) => new Component(nameOf(run)), arrangeAll);
}
