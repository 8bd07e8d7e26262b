/** Articles as the client shows them, in HTML. */
export const documents = new Map([
  [
    "release/user-agreement.json",
    article(
      "用户协议",
      ["一、适用范围", "本协议适用于在本机运行的预览版。预览版只用于开发和体验，不提供正式服务。"],
      ["二、账号", "预览账号由地址中的 uid 决定，数据只保存在本机内存中，服务器重启后清空。"],
      ["三、行为规范", "请文明游戏，友善交流，不发布违法、侮辱他人或侵犯他人隐私的内容。"],
    ),
  ],
  [
    "release/privacy-policy.json",
    article(
      "隐私政策",
      ["一、我们收集什么", "预览版不向本机以外的任何服务器发送数据。"],
      ["二、数据保存在哪里", "设置和登录记录保存在浏览器中，清除浏览器数据即可删除。"],
      ["三、语音和图片", "选择的图片只上传到本机的预览服务器，服务器重启后清空。"],
    ),
  ],
]);

/**
 * This stays a function declaration because the map above calls it while the module loads; a
 * `const` would not be initialised yet. Title and texts go into the markup as they are, so they
 * must be valid HTML.
 */
function article(title: string, ...parts: [heading: string, text: string][]): string {
  return `<h1>${title}</h1>${parts.map(([heading, text]) => `<h2>${heading}</h2><p>${text}</p>`).join("")}`;
}
