/** The club's plain web addresses beside its answers: pages, pictures, the sign-in. */
type Page = (request: Request) => Response | Promise<Response>

const pages: { readonly path: string; readonly show: Page }[] = []

/** Serves an address; one that ends in "/" serves all below it. */
export function page(path: string, show: Page): void {
  pages.push({ path, show })
}

export function pageAt(address: string): Page | undefined {
  const [path = ''] = address.split('?')
  return pages.find(page => (page.path.endsWith('/') ? path.startsWith(page.path) : path === page.path))?.show
}

/** What a browser is to show; `headers` say how, beside that it is a page. */
export const webPage = (html: string, headers: Readonly<Record<string, string>> = {}, status = 200): Response =>
  new Response(html, { status, headers: { 'Content-Type': 'text/html; charset=utf-8', ...headers } })

/** A text as it may stand in a page, also inside an attribute. */
export const escaped = (text: string) => text.replace(/[&<>"']/g, letter => `&#${letter.charCodeAt(0)};`)
