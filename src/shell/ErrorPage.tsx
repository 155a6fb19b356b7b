/** What stands in the app's place when it can't go on. It speaks Portuguese, whatever the app's language. */
import './ErrorPage.css'

const texts = {
  defaultMessage: 'Erro de ligação à rede. Clique no link em baixo para voltar à página principal.',
  screenNotFound: 'Como assim fora? Clique no link em baixo para voltar à página principal.',
  appOffline: 'Sem ligação à rede. Clique no link em baixo para voltar à página principal.',
}

export function ErrorPage({ kind }: { readonly kind: keyof typeof texts }) {
  return (
    <main class="error-page" lang="pt-PT">
      <h1>{texts[kind]}</h1>
      <p>Pedimos desculpa pelo incómodo.</p>
      <a class="button main" href="/">
        HOMESCREEN
      </a>
      {kind !== 'screenNotFound' && (
        <a class="button quiet" href={location.pathname + location.search}>
          Tentar de novo
        </a>
      )}
    </main>
  )
}
