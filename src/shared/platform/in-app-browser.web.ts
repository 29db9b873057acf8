export const canOpenWebBrowser = async (): Promise<boolean> => true;
export const getBrowserPackages = async (): Promise<string> => '{}';
export const getBrowserOptions = async (): Promise<{
  createTask: false;
  browserPackage?: string;
}> => ({ createTask: false });

export async function openExternalLink(url: string, newTab = true): Promise<void> {
  window.open(url, newTab ? '_blank' : '_self', 'noopener');
}

export const openOutsideApp = (url: string): Promise<void> => openExternalLink(url);
