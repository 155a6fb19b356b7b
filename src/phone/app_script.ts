/** Where the page names the app's main script: what it loads ahead, and the sign by which one version is told from another. */
export const appLink = 'link#app-script'
