import { createService } from "./server";

const { QUILLFIELD_SERVICE_PORT, QUILLFIELD_SERVICE_DATA } = process.env;

if (!QUILLFIELD_SERVICE_DATA) {
  console.error("Set QUILLFIELD_SERVICE_DATA to the folder that holds the service's data.");
  process.exit(1);
}

const service = await createService({
  port: Number(QUILLFIELD_SERVICE_PORT || 4870),
  dataFolder: QUILLFIELD_SERVICE_DATA,
});
console.log(`The Quillfield service answers on ${service.url}`);

for (const signal of ["SIGINT", "SIGTERM"] as const) {
  process.once(signal, () => service.close().then(() => process.exit(0)));
}
