/** The drawings of the first picture a person sees: they come with the start of the app. */
import ball from '@tabler/icons/outline/ball-football.svg?raw'
import basket from '@tabler/icons/outline/basket.svg?raw'
import back from '@tabler/icons/outline/chevron-left.svg?raw'
import home from '@tabler/icons/outline/home.svg?raw'
import menu from '@tabler/icons/outline/menu-2.svg?raw'
import shirt from '@tabler/icons/outline/shirt-sport.svg?raw'
import wallet from '@tabler/icons/outline/wallet.svg?raw'
import offline from '@tabler/icons/outline/wifi-off.svg?raw'
import close from '@tabler/icons/outline/x.svg?raw'

export const frameDrawings = { ball, basket, back, home, menu, shirt, wallet, offline, close }
