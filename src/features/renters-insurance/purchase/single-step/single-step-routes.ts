export const singleStepRoute = <Name extends string>(name: Name) =>
  `/renters-insurance/buy/single-step/${name}` as const;
