// What the gallery can show, and the addresses by which it is asked for: ?figure=cat&motion=idle
import { type AssetKind, allAssets } from '../src/engine/bundles';

const ASSETS = ['prefab', 'figure', 'clip', 'sound'] as const satisfies AssetKind[];
export const KINDS = [...ASSETS, 'sheet'] as const;
export type Kind = (typeof KINDS)[number];
/** Many things side by side. */
const SHEETS = ['figures', 'effects'].map((path): Entry => ({ kind: 'sheet', bundle: 'all', path }));

export interface Entry {
  kind: Kind;
  bundle: string;
  /** As code loads it from the bundle. */
  path: string;
  /** One of the states in which it is shown, when there are several. */
  sample?: string;
}

/** How long a thing's address is, and what a list calls it. */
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

/** By its whole name, by its end, or by any part of it: the shortest that fits. */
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
