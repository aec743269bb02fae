// Adds preload links for all files that the first picture needs, so that the browser requests them at once instead of
// one after the other.
import type { HtmlTagDescriptor, Plugin, Rolldown } from 'vite';

/**
 * Must fit the ids of the entry modules. The font plugin names the same two bundles for its first
 * part.
 */
const FIRST_BUNDLES = /src\/content\/(start|yinsi)\/index\.ts$/;

export function preload(): Plugin {
  let base = '/';
  return {
    name: 'preload',
    configResolved(config) {
      base = config.base;
    },
    transformIndexHtml: {
      order: 'post',
      // Without a bundle, as on the dev server, no tags are added. Running late lets the check see
      // files that the page already links, so that none is linked twice.
      handler: (html, { bundle }) =>
        bundle && [...firstFiles(bundle)].filter((file) => !html.includes(file)).map((file) => link(file, base + file)),
    },
  };
}

function firstFiles(bundle: Rolldown.OutputBundle): Set<string> {
  const found = new Set(Object.keys(bundle).filter((file) => file.endsWith('.woff2') && file.includes('-first-')));
  const add = (file: string) => {
    const chunk = bundle[file];
    // Stops at chunks already found, which also ends circular imports.
    if (chunk?.type !== 'chunk' || found.has(file)) return;
    found.add(file);
    for (const asset of chunk.viteMetadata?.importedAssets ?? []) if (asset.includes('-first-')) found.add(asset);
    // Follows static imports only, so chunks behind a dynamic import get no link.
    chunk.imports.forEach(add);
  };
  for (const chunk of Object.values(bundle)) {
    if (chunk.type === 'chunk' && FIRST_BUNDLES.test(chunk.facadeModuleId ?? '')) add(chunk.fileName);
  }
  return found;
}

function link(file: string, href: string): HtmlTagDescriptor {
  // Fonts are requested in CORS mode, so without crossorigin the browser couldn't reuse the
  // preload and would load them twice.
  const kind = file.endsWith('.js')
    ? { rel: 'modulepreload' }
    : { rel: 'preload', as: file.endsWith('.woff2') ? 'font' : 'fetch' };
  return { tag: 'link', attrs: { ...kind, crossorigin: true, href }, injectTo: 'head' };
}
