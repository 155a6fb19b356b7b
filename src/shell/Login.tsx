import type { Login as route } from '../common/routes'
import type { InputsOf } from '../runtime/router'
import { LoginProvider } from './LoginProvider'

export default function Login({ ReturnTo }: InputsOf<typeof route>) {
  return <LoginProvider isReset={false} ReturnTo={ReturnTo} />
}
