// Everything that the gallery can show, and its addresses, such as ?figure=cat&motion=idle
import { type AssetKind, allAssets } from '../src/engine/bundles';

const ASSETS = ['prefab', 'figure', 'clip', 'sound'] as const satisfies AssetKind[];
export const KINDS = [...ASSETS, 'sheet'] as const;
export type Kind = (typeof KINDS)[number];
const SHEETS = ['figures', 'effects'].map((path): Entry => ({ kind: 'sheet', bundle: 'all', path }));

export interface Entry {
  kind: Kind;
  bundle: string;
  /** Path in the bundle, as code loads it. */
  path: string;
  /** Name of a sample state, if the entry has several. */
  sample?: string;
}

/** Query string of an entry; the list also shows it as the name. */
export const addressOf = ({ kind, bundle, path, sample }: Entry): string =>
  `?${kind}=${bundle}/${path}${sample ? `&sample=${sample}` : ''}`;
export const labelOf = ({ path, sample }: Entry): string =>
  path.slice(path.indexOf('/') + 1) + (sample ? ` (${sample})` : '');

export function allEntries(): Entry[] {
  const assets = ASSETS.flatMap((kind) =>
    allAssets(kind)
      .map(({ bundle, path }): Entry => ({ kind, bundle, path }))
      .sort((a, b) => a.bundle.localeCompare(b.bundle) || a.path.localeCompare(b.path)),
  );
  return [...assets, ...SHEETS];
}

/** Finds an entry by its exact name, by its end, or by any part of it. The shortest match wins. */
export function findEntry(address: URLSearchParams, entries = allEntries()): Entry | undefined {
  for (const kind of KINDS) {
    const wanted = address.get(kind);
    if (!wanted) continue;
    const named = entries.filter((entry) => entry.kind === kind).map((entry) => [addressOf(entry), entry] as const);
    const fits = (test: (name: string) => boolean) =>
      named.filter(([name]) => test(name)).sort(([a], [b]) => a.length - b.length)[0]?.[1];
    return (
      fits((name) => name === `?${kind}=${wanted}`) ??
      fits((name) => name.endsWith(`/${wanted}`)) ??
      fits((name) => name.includes(wanted))
    );
  }
  return undefined;
}
