/** An address down to its town: where goods are, without the village and house in which their seller lives. */
export const townIn = (address: string) =>
  /^(.{2,8}?(省|自治区))?(.{2,8}?(市|自治州|地区|盟))?(.{1,8}?([市县旗]|[^小]区))?(.{1,8}?(街道|[镇乡]))?/.exec(
    address.trim(),
  )![0]
