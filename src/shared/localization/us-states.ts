const codes =
  'AK AL AR AZ CA CO CT DC DE FL GA HI IA ID IL IN KS KY LA MA MD ME MI MN MO MS MT NC ND NE NH NJ NM NV NY OH OK OR PA RI SC SD TN TX UT VA VT WA WI WV WY';

/** The states and the District of Columbia, for lists that show only the code. */
export const USStates = codes
  .split(' ')
  .map((code) => ({ label: code, value: code, itemTestIDField: code }));
