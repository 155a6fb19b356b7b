/** What the identity provider's pages say. */
import type { Titles } from './in_language'

export const texts = {
  signIn: ['Entrar', 'Sign in', 'Entrar'],
  account: ['Com a tua conta do Quelmar.', 'With your Quelmar account.', 'Con tu cuenta del Quelmar.'],
  toRead: [
    'Para ler as notícias, entra com a tua conta do Quelmar.',
    'To read the news, sign in with your Quelmar account.',
    'Para leer las noticias, entra con tu cuenta del Quelmar.',
  ],
  toWatch: [
    'Para ver o que o clube publica, entra com a tua conta do Quelmar.',
    'To see what the club publishes, sign in with your Quelmar account.',
    'Para ver lo que publica el club, entra con tu cuenta del Quelmar.',
  ],
  toFollow: [
    'Para seguir os jogos e a equipa, entra com a tua conta do Quelmar.',
    'To follow the matches and the team, sign in with your Quelmar account.',
    'Para seguir los partidos y al equipo, entra con tu cuenta del Quelmar.',
  ],
  toSave: [
    'Os teus descontos e o teu saldo estão na tua conta do Quelmar.',
    'Your discounts and your credit are in your Quelmar account.',
    'Tus descuentos y tu saldo están en tu cuenta del Quelmar.',
  ],
  toChoose: [
    'Os teus dados e as tuas escolhas estão na tua conta do Quelmar.',
    'Your details and your choices are in your Quelmar account.',
    'Tus datos y tus preferencias están en tu cuenta del Quelmar.',
  ],
  toEnter: [
    'Os teus códigos de entrada estão na tua conta do Quelmar.',
    'Your entry codes are in your Quelmar account.',
    'Tus códigos de entrada están en tu cuenta del Quelmar.',
  ],
  toBuy: [
    'Para comprar na loja, entra com a tua conta do Quelmar.',
    'To buy in the store, sign in with your Quelmar account.',
    'Para comprar en la tienda, entra con tu cuenta del Quelmar.',
  ],
  join: ['Ainda não tens conta? Faz-te sócio', 'No account yet? Become a member', '¿Aún no tienes cuenta? Hazte socio'],
  email: ['Email', 'Email', 'Email'],
  password: ['Palavra-passe', 'Password', 'Contraseña'],
  forgotten: ['Esqueci-me da palavra-passe', 'I forgot my password', 'He olvidado la contraseña'],
  cancel: ['Cancelar', 'Cancel', 'Cancelar'],
  tooOften: [
    'Demasiadas tentativas. Espera 15 minutos e tenta de novo.',
    'Too many attempts. Wait 15 minutes and try again.',
    'Demasiados intentos. Espera 15 minutos e inténtalo de nuevo.',
  ],
  wrong: [
    'O email ou a palavra-passe não estão certos.',
    'The email or the password is wrong.',
    'El email o la contraseña no son correctos.',
  ],
  newPassword: ['Nova palavra-passe', 'New password', 'Nueva contraseña'],
  weSendCode: ['Enviamos um código para o teu email.', 'We’ll email you a code.', 'Te enviaremos un código por email.'],
  sendCode: ['Enviar código', 'Send the code', 'Enviar código'],
  // The same for an address that no account has: nobody learns here who has one.
  codeSent: [
    'Se há uma conta com esse email, o código já vai a caminho.',
    'If there is an account with that email, the code is on its way.',
    'Si hay una cuenta con ese email, el código ya va de camino.',
  ],
  code: ['Código', 'Code', 'Código'],
  rule: [
    '8 a 16 caracteres, com três de: minúscula, maiúscula, algarismo, símbolo.',
    '8 to 16 characters, with three of: lower case, upper case, digit, symbol.',
    'De 8 a 16 caracteres, con tres de: minúscula, mayúscula, cifra, símbolo.',
  ],
  again: ['Repetir a palavra-passe', 'Repeat the password', 'Repetir la contraseña'],
  keep: ['Guardar e entrar', 'Save and sign in', 'Guardar y entrar'],
  wrongCode: ['O código não está certo.', 'The code is wrong.', 'El código no es correcto.'],
  againstRule: [
    'A palavra-passe não cumpre a regra.',
    'The password doesn’t follow the rule.',
    'La contraseña no cumple la regla.',
  ],
  unfitLetters: [
    'Não uses acentos, espaços, “&lt;”, “&gt;” nem “.@”.',
    'Don’t use accents, spaces, “&lt;”, “&gt;” or “.@”.',
    'No uses acentos, espacios, “&lt;”, “&gt;” ni “.@”.',
  ],
  different: ['As palavras-passe não são iguais.', 'The two passwords don’t match.', 'Las contraseñas no coinciden.'],
  invalid: ['Pedido inválido', 'Invalid request', 'Solicitud no válida'],
  returnToApp: [
    'Volta à aplicação e tenta de novo.',
    'Go back to the app and try again.',
    'Vuelve a la app e inténtalo de nuevo.',
  ],
  ended: ['Sessão terminada', 'Signed out', 'Sesión terminada'],
  untilNextMatch: ['Até ao próximo jogo.', 'See you at the next match.', 'Hasta el próximo partido.'],
  moment: ['Só um momento', 'Just a moment', 'Solo un momento'],
  returning: ['A voltar à aplicação.', 'Going back to the app.', 'Volviendo a la app.'],
} as const satisfies Record<string, Titles>
