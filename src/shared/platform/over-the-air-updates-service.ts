/** An update's description; ours stands in the settings of the app configuration that it carries. */
export type UpdateManifest = {
  extra?: {
    expoClient?: { extra?: { corvanta?: { fullConfigVersion?: string; forcedOTAIndex?: number } } };
  };
};

export type UpdateState = {
  isChecking: boolean;
  isUpdateAvailable: boolean;
  availableManifest?: UpdateManifest;
  isDownloading: boolean;
  /** From 0 to 1. */
  downloadProgress?: number;
  downloadError?: Error;
  isUpdatePending: boolean;
  lastCheck?: Date;
};

export type CheckResult = {
  isAvailable: boolean;
  manifest?: UpdateManifest;
  isRollBackToEmbedded: boolean;
};
