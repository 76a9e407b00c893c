// The settings come first: brand, hosts and theme are read while the other modules load.
import './src/app/installSettings'
import { registerRootComponent } from 'expo'
import { App } from './src/app/App'

registerRootComponent(App)
