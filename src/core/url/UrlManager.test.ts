/*
 * Calls the functions of `UrlManager` with sample keys and checks the form of the addresses, that
 * none occurs twice, and how a file ending may be given.
 */
import { expect, test } from 'vitest';
import { UrlManager } from './UrlManager';

test('every address is complete, and no two kinds of picture share one', () => {
  const seen = new Map<string, string>();
  for (const [name, build] of Object.entries(UrlManager)) {
    if (typeof build === 'string') continue;
    // `getModelUrl` is the one function that gets a second key.
    const address = (build as (...args: string[]) => string)('7', ...(name === 'getModelUrl' ? ['run-3'] : []));
    if (/Source\d?$/.test(name)) expect(address).toMatch(/^\w+_json\.\w+_png$/);
    else if (/^get(EffectURL|ModelUrl|BodyURL2)$/.test(name)) expect(address).toMatch(/^resource\/assets\/[^.]+$/);
    else expect(address).toMatch(/^resource\/assets\/(image|sound)\/[^.]+\.(png|jpg|mp3)$/);
    // The name is part of the comparison, so that a failure shows both functions that share the
    // address.
    expect([name, seen.get(address)]).toEqual([name, undefined]);
    seen.set(address, name);
  }
});

test('a named picture may bring its ending', () => {
  const { getHeroRiskImage: build } = UrlManager;
  const [png, jpg] = ['png', 'jpg'].map((ending) => `resource/assets/image/heroRisk/bg.${ending}`);
  expect([build('bg'), build('bg', 'png'), build('bg.png')]).toEqual([png, png, png]);
  expect([build('bg', '.jpg'), build('bg.jpg')]).toEqual([jpg, jpg]);
});
