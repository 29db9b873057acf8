import { Redirect, useLocalSearchParams } from 'expo-router';

/** Insurance is bought while moving in, so links to it lead later residents to the insurance home. */
export const LiveInInsuranceEntry = () => (
  <Redirect href={{ pathname: '/renters-insurance/home', params: useLocalSearchParams() }} />
);
