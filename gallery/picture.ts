/** A picture that needs no network, another one for each number. */
export const picture = (number: number) => {
  const hue = (number * 47) % 360;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="1200" height="900" viewBox="0 0 4 3">
    <rect width="4" height="3" fill="hsl(${hue} 55% 72%)"/>
    <circle cx="${1 + (number % 3)}" cy="0.9" r="0.4" fill="hsl(${hue + 60} 80% 88%)"/>
    <path d="M0 3 1.3 1.4 2.2 2.4 3 1.7 4 3Z" fill="hsl(${hue} 45% 38%)"/>
  </svg>`;
  return `data:image/svg+xml,${encodeURIComponent(svg)}`;
};
