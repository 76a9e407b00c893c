// A phone has all code at hand.
export {}
