// Exports that no other file imports. They are dead code, or needn't be exported.
import { readFileSync } from 'node:fs';
import { parseSync } from 'rolldown/utils';
import { resolveImport, sources } from './files';

/** The bench's page and some tools write code that imports these exports, so no file here does. */
const REACHED = /^test\/(?:bench\/|tour\/playFeature\.ts|gallery\/sitter\.ts)/;

/** Names that the game's designers and servers use. They stay, even where nothing here imports them. */
const KNOWN = new Set(
  `ArenaPlayerHeroListVo CityHurtStatisticsLeftItem ComMiniHeroInfoMsgVo Dircetion FightAttackType
    FightProcessMsgVo FirstPayViewTab GodHeroOrderAwardCfgVo GuideStep HegemonyEmbattleHeroVo HeroTweenImage
    Kv32_32Vo OverlordLevelCfgVo OverlordLevelStatusVo OverlordPayCfgVo OverlordPayStatusVo OverlordTaskCfgVo
    OverlordTaskStatusVo SIGN_IN_GIFT_STATE ScrollViewEffect SeasonAwardCfgVo SeasonTaskCfgVo
    THATCHED_BOARD_BTN_TYPE TeamPKHeroVo ThatchedBoardLevelCfgVo ThatchedBoardLevelStatusVo ThatchedBoardPayCfgVo
    ThatchedBoardPayStatusVo ThatchedBoardTaskCfgVo ThatchedBoardTaskStatusVo WarriorsRewardCfgVo`.split(/\s+/),
);

/** `import('./x')` and `typeof import('./x')` may use everything that the module exports. */
const WHOLE = /\bimport\(\s*'([^']+)'\s*\)/g;

export function findUnusedExports(): string[] {
  const used = new Set<string>();
  const exported: { file: string; name: string; line: number }[] = [];
  for (const file of sources(['src', 'sandbox', 'content', 'test', 'tools'])) {
    const text = readFileSync(file, 'utf8');
    const { program, module } = parseSync(file, text);
    const use = (from: string, name: string | null | undefined) =>
      used.add(`${resolveImport(file, from)}:${name ?? '*'}`);
    for (const { moduleRequest, entries } of module.staticImports)
      for (const { importName } of entries) use(moduleRequest.value, importName.name);
    for (const { entries } of module.staticExports) {
      for (const { exportName, moduleRequest, importName, start } of entries) {
        if (moduleRequest) use(moduleRequest.value, importName.name);
        if (exportName.name)
          exported.push({ file, name: exportName.name, line: text.slice(0, start).split('\n').length });
      }
    }
    for (const [, from] of text.matchAll(WHOLE)) use(from, null);
    // An interface that a feature adds to counts as used: `declare module '../deeds' { interface DeedKinds … }`.
    for (const node of program.body) {
      if (node.type !== 'TSModuleDeclaration' || node.id.type !== 'Literal') continue;
      for (const added of node.body?.body ?? [])
        if (added.type === 'TSInterfaceDeclaration') use(node.id.value, added.id.name);
    }
  }
  return exported
    .filter(({ file, name }) => !used.has(`${file}:${name}`) && !used.has(`${file}:*`))
    .filter(({ file, name }) => !REACHED.test(file) && !KNOWN.has(name))
    .map(({ file, name, line }) => `${file}(${line}): nobody imports "${name}"`);
}
