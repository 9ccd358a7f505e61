import { expect, test } from 'vitest';
import { readVersions } from '#boot/page/files';
import { nextVersions, packVersions, type VersionList } from './versionList';

test('only what has changed gets a new version, and none that it ever had', () => {
  let list: VersionList | null = null;
  const release = (tables: string) => {
    const files = new Map([
      ['resource/表.bin', Buffer.from(tables)],
      ['resource/a.png', Buffer.from('a')],
    ]);
    const next = nextVersions(files, list, new Date('2026-12-28T04:30:07Z'));
    // Packs the list and reads it again, as the page does.
    list = readVersions(packVersions(next));
    return list;
  };
  const all = ['good', 'good', 'bad', 'good'].map(release);
  const versions = (path: string) => all.map(({ files }) => files[path]);
  const [first, same, bad, back] = versions('resource/表.bin');
  expect(same).toBe(first);
  expect(new Set([first, bad, back, 0]).size).toBe(4);
  expect(new Set(versions('resource/a.png')).size).toBe(1);
  // A file that isn't listed may have changed each time.
  expect(new Set(versions('main.js')).size).toBe(4);
  expect(all[0].main).toBe('20261228T043007');
});
