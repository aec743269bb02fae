// Modules that the build makes from the bundles' pictures and from the display font.

declare module 'virtual:pictures/*' {
  const index: import('./pictures').PictureIndex;
  export default index;
}

declare module 'virtual:font' {
  const font: import('./text/font').Font & { url: string };
  export default font;
}
