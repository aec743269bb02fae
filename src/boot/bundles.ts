// Where each bundle of content comes from. Every one is a chunk of its own that travels when it is first asked for.
import { registerBundle } from '../engine/bundles';

registerBundle('start', () => import('../content/start'));
registerBundle('yinsi', () => import('../content/yinsi'));
registerBundle('ui', () => import('../content/ui'));
registerBundle('mainScene', () => import('../content/mainScene'));
registerBundle('character', () => import('../content/character'));
registerBundle('battleScene', () => import('../content/battleScene'));
registerBundle('sound', () => import('../content/sound'));
registerBundle('bgm', () => import('../content/bgm'));
