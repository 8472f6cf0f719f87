/*
 * Joins the lists of the imported areas into one flat list.
 */
import account from './account'
import membership from './membership'
import people from './people'
import signIn from './signIn'
import wallet from './wallet'

export default [account, membership, people, signIn, wallet].flat()
