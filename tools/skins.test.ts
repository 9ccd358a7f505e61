/*
 * Checks findSkinFaults against a small invented theme and source folder on disk, because the
 * function reads real files. The views import the engine's own Component and EngineImage, so the
 * run reads these from the project. The one test writes the files, collects the faults and
 * compares the whole list, order included.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { afterAll, expect, test } from 'vitest';
import { findSkinFaults } from './skins';

// mkdtempSync doesn't create missing parents, so .build must exist first.
mkdirSync('.build', { recursive: true });
const folder = mkdtempSync('.build/skins-test-');
afterAll(() => rmSync(folder, { recursive: true }));

test('a view is told of the parts that its skin lacks, and a skin of its faults', () => {
  // BagView lacks gIcon and, from its base, gGroup. No fault is due for gBtnOk, which comes with
  // the included Frame, for gMade, which the constructor builds, for gPerhaps, which is optional,
  // or for count, which is no display type.
  const files = {
    'theme/bag/BagView.xml': '<Skin><Image id="gBg"/><Include skinName="Frame"/></Skin>',
    'theme/Frame.xml': '<Skin>\n<Button id="gBtnOk"/><Component skinName="Gone"/></Skin>',
    'theme/Wrong.xml': '<Skin>\n<Image z="1"/><Stars count="3" x="1"/><Stars count="many"/></Skin>',
    'src/hero/register.ts': "registerTag('Stars', Stars, { count: 'number' });\nregisterTag(name, Other);",
    'src/BagView.ts': `
      import { Component } from '#engine/ui/Component';
      import { EngineImage } from '#engine/ui/EngineImage';
      class Icon extends EngineImage {}
      class Base extends Component {
        gBtnOk: Component;
        gGroup: Component;
      }
      export class BagView extends Base {
        gBg: EngineImage;
        gIcon: Icon;
        gMade: Icon;
        gPerhaps?: Icon;
        count: number;
        constructor() {
          super('skins.BagView');
          this.gMade = new Icon();
        }
      }
      export class Other extends Component {
        constructor(skin = 'skins.Nowhere') {
          super(skin);
        }
      }`,
  };
  for (const [name, text] of Object.entries(files)) {
    const file = join(folder, name);
    mkdirSync(join(file, '..'), { recursive: true });
    writeFileSync(file, text);
  }
  const faults = findSkinFaults(`${folder}/theme`, `${folder}/src`);
  // The folder's random name is cut out first. Faults of the theme come before those of the views,
  // and a view's own fields before those of its base.
  expect(faults.map((line) => line.replaceAll(`${folder}/`, ''))).toEqual([
    'src/hero/register.ts:2: the name and the attributes of a tag must be written out',
    'theme/Wrong.xml:2: <Image> has no "z"; besides what all have, it has source, scale9Grid, fills',
    'theme/Wrong.xml:2: count="many" should be a number',
    'theme/Frame.xml:2: there is no skin "Gone"',
    'src/BagView.ts:11: theme/bag/BagView.xml has no "gIcon"',
    'src/BagView.ts:7: theme/bag/BagView.xml has no "gGroup"',
    'src/BagView.ts:21: there is no skin "skins.Nowhere"',
  ]);
});
