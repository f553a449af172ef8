import { createService } from "./server";

const { QUILLFIELD_SERVICE_PORT, QUILLFIELD_SERVICE_DATA } = process.env;

if (!QUILLFIELD_SERVICE_DATA) {
  console.error("Set QUILLFIELD_SERVICE_DATA to the folder that holds the service's data.");
  process.exit(1);
}

const port = Number(QUILLFIELD_SERVICE_PORT || 4870);
const service = await createService({ port, dataFolder: QUILLFIELD_SERVICE_DATA }).catch(
  (error: NodeJS.ErrnoException) => {
    if (error.code !== "EADDRINUSE") throw error;
    console.error(`The Quillfield service can't start: port ${port} is taken.`);
    process.exit(1);
  },
);
console.log(`The Quillfield service answers on ${service.url}`);

for (const signal of ["SIGINT", "SIGTERM"] as const) {
  process.once(signal, () => service.close().then(() => process.exit(0)));
}
