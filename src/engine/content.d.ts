// Modules that the build makes from the bundles' pictures and from the display font.

declare module 'virtual:pictures/*' {
  const index: import('./pictures').PictureIndex;
  export default index;
}

declare module 'virtual:font' {
  /** The built game has its letters in three files: those of the first screens, of the way into the game, and all others. */
  const font: import('./text/font').Font & { url: string; nextUrl?: string; lateUrl?: string };
  export default font;
}
