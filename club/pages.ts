/** The club's plain web addresses beside its answers: pages, pictures, the sign-in. */
type Page = (request: Request, url: URL) => Response | Promise<Response>

const pages: { readonly path: string; readonly page: Page }[] = []

/** Serves an address; one that ends in "/" serves all below it. */
export function page(path: string, show: Page): void {
  pages.push({ path, page: show })
}

export function pageAt(url: URL): Page | undefined {
  const fits = (path: string) => (path.endsWith('/') ? url.pathname.startsWith(path) : url.pathname === path)
  return pages.find(({ path }) => fits(path))?.page
}
