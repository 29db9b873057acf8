export const en = {
  components: {
    loadingDialog: {
      obligoPiggy: 'obligo-piggy',
      loadingObligoMessage: "You're on the way to Obligo",
    },
    loadingSpinner: { label: 'Loading Obligo...' },
  },
} as const;
