// Modules that the build makes from the bundles' pictures and from the display font.

declare module 'virtual:pictures/*' {
  const index: import('./pictureIndex').PictureIndex;
  export default index;
}

declare module 'virtual:font' {
  const font: import('./fontMetrics').FontMetrics;
  export default font;
}
