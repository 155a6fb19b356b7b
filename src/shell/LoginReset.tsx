import type { LoginReset as route } from '../common/routes'
import type { InputsOf } from '../runtime/router'
import { LoginProvider } from './LoginProvider'

export default function LoginReset({ ReturnTo }: InputsOf<typeof route>) {
  return <LoginProvider isReset ReturnTo={ReturnTo} />
}
