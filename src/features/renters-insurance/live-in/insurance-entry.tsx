import { Redirect, useLocalSearchParams } from 'expo-router';

/** Where links to the insurance lead whoever lives in already: buying it is a part of moving in. */
export const LiveInInsuranceEntry = () => (
  <Redirect href={{ pathname: '/renters-insurance/home', params: useLocalSearchParams() }} />
);
