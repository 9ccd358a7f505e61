import { existsSync, readFileSync } from 'node:fs';
import { deflateSync } from 'node:zlib';
import { LEVELS, type LevelName } from '#boot/page/levels';
import { type PageSettings, SETTINGS_ID } from '#boot/page/settings';
import { counted } from '#content/tables';

/** All that an operator sets. README.md says what each entry means. */
export interface Settings {
  /** Whom the built page is for. */
  readonly level: LevelName;
  readonly pages: Readonly<Record<LevelName, Omit<PageSettings, 'level'>>>;
  /** Where the web services are, and which keys sign their requests. */
  readonly services: Readonly<Record<string, string>>;
}

const OWN = 'settings.json';
export const EXAMPLE = 'settings.example.json';

/** Whether the operator has settings of his own. */
export const hasOwnSettings = () => existsSync(OWN);

/**
 * The operator's settings, or those of the stand-in if he has none. Throws an error that tells what is wrong with them.
 */
export function readSettings(file = hasOwnSettings() ? OWN : EXAMPLE): Settings {
  let settings: Partial<Settings>;
  try {
    settings = JSON.parse(readFileSync(file, 'utf8'));
  } catch (error) {
    throw new Error(`${file} is no JSON: ${(error as Error).message}`);
  }
  const { level, pages, services } = settings;
  const levels = LEVELS.map(({ name }) => name);
  if (!level || !levels.includes(level)) throw new Error(`"level" in ${file} must be one of ${levels.join(', ')}`);
  if (!pages?.[level] || !services) throw new Error(`${file} needs "services", and "${level}" in "pages"`);
  return { level, pages, services };
}

/** The names of all keys that still have the value of the example, which everybody can read. */
export function exampleKeys({ level, pages, services }: Settings): string[] {
  const example: Settings = JSON.parse(readFileSync(EXAMPLE, 'utf8'));
  const names = Object.keys(services).filter(
    (name) => name.endsWith('_key') && services[name] === example.services[name],
  );
  const { login } = pages[level];
  return login && login.key === example.pages.debug.login?.key ? [...names, 'login.key'] : names;
}

/** Returns the page with these settings. Of the old ones, only `build` stays. */
export function withSettings(html: string, page: PageSettings): string {
  const place = new RegExp(`(<script id="${SETTINGS_ID}"[^>]*>)([^<]*)`);
  if (!place.test(html)) throw new Error('the page has no place for its settings');
  return html.replace(place, (_, tag, before) => {
    const { build }: Partial<PageSettings> = JSON.parse(before || '{}');
    // A "<" could end the `<script>` element.
    return tag + JSON.stringify({ build, ...page }).replaceAll('<', '\\u003c');
  });
}

/** The file with the addresses of the web services, which the page downloads. */
export function configurationFile({ services }: Settings): Buffer {
  return deflateSync(counted(JSON.stringify(services)));
}

export function configurationName(level: LevelName): string {
  return LEVELS.find(({ name }) => name === level)!.config;
}
