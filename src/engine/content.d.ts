// Modules that the build makes from the bundles' pictures and from the display font.

declare module 'virtual:pictures/*' {
  const index: import('./pictures').PictureIndex;
  export default index;
}

declare module 'virtual:font' {
  /** The built game has letters that no first hour shows in a file of their own. */
  const font: import('./text/font').Font & { url: string; lateUrl?: string };
  export default font;
}
