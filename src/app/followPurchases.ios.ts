/** The App Store delivers what was bought earlier as soon as somebody listens. */
export function followPurchases(): void {
  void import('../features/membership/digital/DigitalPurchases').then(({ digitalPurchases }) => digitalPurchases.start())
}
