/** What the human check puts into a page that loads it: boxes to tick, each with an answer that serves once. */
;(() => {
  const lasts = 120_000
  const { origin, searchParams } = new URL(document.currentScript.src)
  const widgets = []
  const language = document.documentElement.lang.slice(0, 2)
  const label = { en: 'I’m not a robot', es: 'No soy un robot' }[language] ?? 'Não sou um robô'

  const run = callback => (typeof callback === 'string' ? window[callback] : callback)

  function draw({ box }, sign) {
    box.textContent = `${sign}  ${label}`
    box.setAttribute('aria-checked', String(sign === '☑'))
  }

  function reset(id = 0) {
    clearTimeout(widgets[id].timer)
    widgets[id].response = ''
    draw(widgets[id], '☐')
  }

  async function tick(id) {
    const widget = widgets[id]
    if (widget.response) return
    draw(widget, '…')
    const answer = await fetch(`${origin}/recaptcha/answer`, { method: 'POST', body: widget.sitekey }).catch(() => {})
    if (!answer?.ok) return reset(id)
    widget.response = await answer.text()
    draw(widget, '☑')
    widget.timer = setTimeout(() => {
      reset(id)
      run(widget['expired-callback'])?.()
    }, lasts)
    run(widget.callback)?.(widget.response)
  }

  window.grecaptcha ??= {
    render(container, options) {
      const box = document.createElement('button')
      Object.assign(box, { type: 'button', onclick: () => tick(id) })
      Object.assign(box.style, {
        display: 'block',
        width: '304px',
        maxWidth: '100%',
        minHeight: '76px',
        padding: '0 16px',
        border: '1px solid #767676',
        borderRadius: '4px',
        background: '#fafafa',
      })
      box.setAttribute('role', 'checkbox')
      const id = widgets.push({ ...options, box, response: '' }) - 1
      reset(id)
      container.append(box)
      return id
    },
    getResponse: (id = 0) => widgets[id].response,
    reset,
  }
  run(searchParams.get('onload'))?.()
})()
