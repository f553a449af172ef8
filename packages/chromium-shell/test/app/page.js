// The api is there before the page's first script.
document.body.dataset.api = typeof window.api;

window.api?.onPush((name) => {
  if (name !== "download") return;
  const link = document.createElement("a");
  link.href = URL.createObjectURL(new Blob(["picture"]));
  link.download = "badge.png";
  link.click();
});

addEventListener("keydown", ({ key }) => window.api?.echo(key));
