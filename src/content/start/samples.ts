// What the gallery shows of this bundle.
export default {
  'prefabs/SplashAdvert': {},
  'prefabs/VideoAdvert': {},
};
