import { useState } from 'preact/hooks'
import { ChangePassword } from '../common/account/membership'
import type { Ending } from '../common/ending'
import { hasPasswordLetters, PasswordRegex } from '../common/formats'
import { useSending } from '../common/use_sending'
import { t } from '../runtime/texts'
import { Button } from '../widgets/buttons/Button'
import { Field } from '../widgets/fields/Field'

const empty = { old: '', new: '', again: '' }

export function PasswordForm() {
  const [typed, setTyped] = useState(empty)
  const [isTried, setTried] = useState(false)
  const isWeak = !PasswordRegex(typed.new)
  const isOther = typed.new !== typed.again

  const { busy, refusal, clear, onSubmit } = useSending(async () => {
    setTried(true)
    if (isWeak || isOther) return undefined
    const ending = await ChangePassword({ old: typed.old, new: typed.new })
    const finish = ({ state }: Ending) => {
      if (state !== 'done') return
      // What was typed since then is for another change.
      setTyped(now => (now === typed ? empty : now))
      setTried(false)
    }
    finish(ending)
    ending.later?.then(finish)
    return ending
  })
  const set = (name: keyof typeof empty) => (value: string) => {
    clear()
    setTyped({ ...typed, [name]: value })
  }
  const rule = hasPasswordLetters(typed.new)
    ? t('PASSWORD-1-4', 'De 8 a 16 caracteres, com três destes: minúsculas, maiúsculas, algarismos, símbolos.')
    : t('PASSWORD-1-8', 'Não uses acentos, espaços, “<”, “>” nem “.@”.')

  return (
    <form class="personal-data-form" onSubmit={onSubmit}>
      <Field
        label={t('PASSWORD-1-1', 'Palavra-passe atual')}
        isSecret
        autoComplete="current-password"
        error={refusal}
        value={typed.old}
        onInput={set('old')}
      />
      <Field
        label={t('PASSWORD-1-2', 'Palavra-passe nova')}
        isSecret
        autoComplete="new-password"
        error={isTried && isWeak ? rule : ''}
        value={typed.new}
        onInput={set('new')}
      />
      <Field
        label={t('PASSWORD-1-3', 'Repete a palavra-passe nova')}
        isSecret
        autoComplete="new-password"
        error={isTried && isOther ? t('PASSWORD-1-5', 'As duas não são iguais.') : ''}
        value={typed.again}
        onInput={set('again')}
      />
      <Button type="submit" disabled={!typed.old || !typed.new || !typed.again} busy={busy}>
        {t('PASSWORD-1-7', 'Mudar palavra-passe')}
      </Button>
    </form>
  )
}
