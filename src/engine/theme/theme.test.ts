/*
 * Follows skins from XML text to live parts: the text is adapted or parsed, installed under a
 * name, and built by a `Component` that gets this name. Registered tags, installed skins and the
 * theme adapter are module state and stay from one test to the next. So each test installs skins
 * under names of its own, and the test that replaces a tag puts the earlier class back.
 */
import '#test/environment';
import { expect, onTestFinished, test } from 'vitest';
import type { DisplayObject } from '../display/DisplayObject';
import { Component } from '../ui/Component';
import { EngineImage } from '../ui/EngineImage';
import { adaptSkins } from './adaptSkins';
import { parseSkin, type SkinError } from './parseSkin';
import { classOf, type DisplayType, findElement, registerTag } from './tags';
import { installTheme, loadTheme, setThemeAdapter } from './theme';

/**
 * The `>` inside a value, the line break within a tag and the spaced single quotes matter: a
 * rewriting that ends a tag at the first `>` or expects one style of quotes fails on them.
 */
const SKIN = `<Skin width="10">
  <Image id="imgBg" source="a>b"/><Image
    source="a" id = 'gBtnOk'></Image>
  <lumLibs:Image/><Label id="gBtnText"/>
</Skin>`;

function parts(skin: string): Record<string, DisplayObject> {
  return new Component(skin) as unknown as Record<string, DisplayObject>;
}

test("skins are rewritten for the client's own classes, alone and quoted in a theme file", () => {
  const adapted = adaptSkins(SKIN);
  // Five elements give seven matches, since the second image and the skin have separate end tags.
  // The end tag must be renamed together with its start tag, or the XML no longer parses.
  expect(adapted.match(/<\/?[\w:]+/g)).toEqual(
    '<Skin <ns1:ComImage <ns1:SimpleButton </ns1:SimpleButton <ns1:ComImage <ns1:Label </Skin'.split(' '),
  );
  expect(adapted).toContain('<Skin xmlns:ns1="*" xmlns:lumLibs="lumLibs.*" width="10">');
  expect(adaptSkins(adapted)).toBe(adapted);
  // Inside JSON, the quotes and line breaks of the skin are escaped, so the rewriting must also
  // cope with the escaped form and leave valid JSON.
  expect(JSON.parse(adaptSkins(JSON.stringify({ skins: { a: SKIN } })))).toEqual({ skins: { a: adapted } });
});

test('a skin that is wrong says where', () => {
  const faults = (xml: string) => {
    try {
      parseSkin(xml, findElement);
      return [];
    } catch (error) {
      return (error as SkinError).faults.map(({ line, message }) => `${line} ${message}`);
    }
  };
  const wrong = `<Skin>
    <Imag/>
    <Image x="1"
      sauce="a" alpha="much" tint="red" scale9Grid="1,2"/>
    <Repeat count="2"><Label id="a" textAlign="middle"/></Repeat>
    <Label>text</Label> <Rect><Rect/></Rect>
    <Scroller><Image/></Scroller> <x:Image/>
    <Rect id="mask"/>
  </Skin>`;
  expect(faults(wrong)).toEqual([
    '2 there is no <Imag>',
    '4 <Image> has no "sauce"; besides what all have, it has source, scale9Grid, fills',
    '4 alpha="much" should be a number',
    '4 tint="red" should be a colour such as #ffcc00',
    '4 scale9Grid="1,2" should be left,top,width,height',
    '5 textAlign="middle" should be one of left, center, right',
    '5 there are two parts with the id "a"',
    '6 "text" stands between the elements: texts belong in attributes',
    '6 <Rect> holds nothing',
    '7 <Scroller> holds one group, which it scrolls',
    '7 the prefix of <x:Image> is not declared',
    '8 every component has a "mask" of its own',
  ]);
  // Adapting must keep line breaks and the fault must name the tag as first written, or the author
  // couldn't find the place.
  expect(faults(adaptSkins('<Skin>\n<Image></Skin>'))).toEqual(['2 Missing end tag for element Image']);
});

test('a theme comes through the adapter; skins repeat elements, include others and use registered classes', async () => {
  class Stars extends Component {
    count = 0;
  }
  registerTag('Stars', Stars, { count: 'number' });
  // `plainName` brings both spellings together: `skins.Rows` is found as `Rows`, and the include
  // of `skin.Frame` finds `Frame`.
  const skins = {
    'skins.Rows': `<Skin>
      <Repeat from="1" count="4" columns="2" dx="100" dy="30"><Stars id="row{i}" x="5" count="{i}"/></Repeat>
      <Include skinName="skin.Frame"/>
    </Skin>`,
    Frame: '<Skin><Image id="frame"/></Skin>',
    Loop: '<Skin><Include skinName="Loop"/></Skin>',
  };
  setThemeAdapter({
    getTheme: (url, success, failure) => (url === 'theme' ? success(JSON.stringify({ skins })) : failure()),
  });
  await loadTheme('theme');
  const { row4, frame } = parts('Rows');
  expect(row4).toBeInstanceOf(Stars);
  // The fourth copy stands in the second column and second row: x is 5 + 100 and y is 0 + 30.
  // `count` is a number because the tag was registered with that kind.
  expect([row4.x, row4.y, (row4 as Stars).count]).toEqual([105, 30, 4]);
  expect(frame).toBeInstanceOf(EngineImage);
  // Includes are resolved when a skin is first looked up, so the theme loads despite the loop and
  // only this lookup throws.
  expect(() => parts('Loop')).toThrow('Loop');
  // The adapter gives no reason for the failure, so `loadTheme` makes the error itself, with the
  // address in it.
  await expect(loadTheme('elsewhere')).rejects.toThrow('elsewhere');
});

test("the engine's classes serve until the client's own are registered", () => {
  class ComImage extends EngineImage {}
  // An earlier test may have registered the client's class.
  const before = classOf('ComImage') as DisplayType;
  // A tag can't be unregistered, only registered again. `before` is the engine's class if nothing
  // was registered yet.
  onTestFinished(() => registerTag('ComImage', before));
  installTheme(JSON.stringify({ skins: { Adapted: adaptSkins('<Skin><Image id="icon" x="3"/></Skin>') } }));
  expect(parts('Adapted').icon).toBeInstanceOf(EngineImage);
  registerTag('ComImage', ComImage, { tone: 'number' });
  expect(findElement('ComImage')?.attributes).toMatchObject({ source: 'text', tone: 'number' });
  // Registering a tag doesn't clear the prepared skins, so the class must be looked up when parts
  // are built and not be kept with the skin.
  expect(parts('Adapted').icon.constructor).toBe(ComImage);
});

test('a late group is filled once, when the view first shows it, and dressed in the state of then', () => {
  const skin =
    '<Skin><Late id="more" width="90"><Label id="word" text.disabled="no" right="0" width="30"/></Late></Skin>';
  installTheme(JSON.stringify({ skins: { Late: skin } }));
  const view = new Component('Late');
  // Reads the view anew on each call, because the late part appears and disappears during the
  // test.
  const part = (name: string) => (view as unknown as Record<string, DisplayObject | undefined>)[name];
  const more = part('more') as DisplayObject;
  // This must come before the group is first shown, so that the label is created in a view that is
  // already disabled.
  view.enabled = false;
  expect([more.visible, more.numChildren, part('word')]).toEqual([false, 0, undefined]);
  // The second `true` would add another label if the group were filled each time it is shown.
  for (const visible of [true, false, true]) more.visible = visible;
  expect([more.visible, more.children]).toEqual([true, [part('word')]]);
  // The right edge is at 90, so a width of 30 puts the label at 60.
  expect(part('word')).toMatchObject({ text: 'no', x: 60 });
  view.skinName = null;
  expect(part('word')).toBeUndefined();
});

test('a taller view takes its room in at one line: what lies below moves, what the line runs through grows', () => {
  const xml = `<Skin width="100" height="100" stretch="50">
    <Rect id="above" y="10" height="20"/>
    <Group id="list" y="40" height="30"><Rect id="inner" y="20" height="5"/></Group>
    <Image id="painting" y="40" height="30" source="a"/>
    <Rect id="below" y="80" height="10"/>
  </Skin>`;
  installTheme({ tall: parseSkin(xml, findElement) });
  const view = new Component('tall');
  const { above, list, inner, painting, below } = view as unknown as Record<string, Component>;
  const reach = () => [above, list, inner, painting, below].map(({ y, height }) => [y, height]);
  // The view comes first: it gives the list its new height, which the list needs to place `inner`.
  const arrange = () => {
    for (const group of [view, list]) group.arrange();
  };
  arrange();
  expect(reach()).toEqual([
    [10, 20],
    [40, 30],
    [20, 5],
    [40, 30],
    [80, 10],
  ]);
  view.height = 150;
  arrange();
  // The 50 extra pixels go in at y 50. The list spans 40 to 70, so it grows to 80. `inner` lies at
  // 60 in the view, below the line, and moves to 70 within the list. The painting also crosses the
  // line but keeps its size.
  expect(reach()).toEqual([
    [10, 20],
    [40, 80],
    [70, 5],
    [40, 30],
    [130, 10],
  ]);
});

test('several lines share the room of a taller view, so that its parts move apart', () => {
  const xml = `<Skin width="100" height="100" stretch="20,60">
    <Rect id="above" y="10" height="5"/>
    <Rect id="between" y="30" height="5"/>
    <Group id="around" y="40" height="30"><Rect id="inner" y="25" height="5"/></Group>
    <Rect id="below" y="80" height="5"/>
  </Skin>`;
  installTheme({ spread: parseSkin(xml, findElement) });
  const view = new Component('spread');
  const { above, between, around, inner, below } = view as unknown as Record<string, Component>;
  const placesAt = (height: number) => {
    view.height = height;
    for (const group of [view, around]) group.arrange();
    return [above.y, between.y, around.y, around.height, inner.y, below.y];
  };
  expect(placesAt(100)).toEqual([10, 30, 40, 30, 25, 80]);
  // Each line takes 20 of the 40 extra pixels. `around` starts below the first line and is crossed
  // by the second, so it moves to 60 and grows to 50. `inner` lies below both, but its group has
  // already moved by 20, so only 20 are added to its own y.
  expect(placesAt(140)).toEqual([10, 50, 60, 50, 45, 120]);
});
