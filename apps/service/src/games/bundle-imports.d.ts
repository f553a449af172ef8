/** The game's zip archive as a data URL, built with the service. */
declare module "*/manifest.json?bundle" {
  const dataUrl: string;
  export default dataUrl;
}
