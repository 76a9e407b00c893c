import { encryptText } from '../../services/textCipher'
import { fillLink } from '../../site/externalLinks'
import type { StoredCredential } from '../../state/member/signInCredential'

/**
 * The address at which the web site lets a member set a new password. It ends up in the browser's history, so the old
 * password travels only when the build has the passphrase that the page shares.
 */
export function newPasswordLink(template: string, credential: StoredCredential | undefined, passphrase: string | undefined): string {
  return fillLink(template, {
    username: credential?.username ?? '',
    password: credential && passphrase ? encryptText(credential.password, passphrase) : '',
  })
}
