const assert = require("node:assert");
const { spawnSync } = require("node:child_process");
const fs = require("node:fs");
const os = require("node:os");
const path = require("node:path");
const test = require("node:test");

const folder = fs.mkdtempSync(path.join(os.tmpdir(), "bake-"));
process.on("exit", () => fs.rmSync(folder, { recursive: true }));

const write = (name, text) => fs.writeFileSync(path.join(folder, name), text);
const read = name => fs.readFileSync(path.join(folder, name), "utf8");
const drawing = (address, width) => `require("fs").appendFileSync("baked", "${address} ");
    const P = require("paint");
    exports["${address}"] = P.picture(${width}, 8, () => P.kit("1f3c6", 4, 4, 8));`;
const pack = (...files) =>
    spawnSync(
        process.execPath,
        [path.join(__dirname, "../../tools/bake"), "--pack", "out.rcc", process.env.RCC, ...files],
        { cwd: folder, env: { ...process.env, XDG_CACHE_HOME: folder }, encoding: "utf8" },
    );

test("only a script that changed is baked again, also when it is what it requires", () => {
    write("width.json", "8");
    write("a.js", drawing("a/a", 'require("./width.json")'));
    write("b.js", drawing("b/b", 8));
    assert.equal(pack("a.js", "b.js").stderr, "");
    write("baked", "");
    write("width.json", "12");
    assert.equal(pack("a.js", "b.js").stderr, "");
    assert.equal(read("baked"), "a/a ");
    assert.equal(JSON.parse(read("out.rcc.json"))["a/a"].width, 12);
});

test("what is wrong fails the build and is named", () => {
    write("c.js", drawing("c/c", 8));
    for (const [file, text, named] of [
        ["twin.js", drawing("C/c", 9), /"c\/c" is defined by both/],
        ["table.json", '{"c/c": "1f3c6"}', /"c\/c" is defined by both/],
        ["kit.js", drawing("d/d", 8).replace("1f3c6", "nothing"), /nothing\.webp/],
        ["color.js", drawing("d/d", 8).replace(/kit\(.*8\)\)/, 'disc(4, 4, 4, "#12345"))'), /#12345 is no colour/],
    ]) {
        write(file, text);
        const { status, stderr } = pack("c.js", file);
        assert.equal(status, 1, file);
        assert.match(stderr, named);
    }
});
