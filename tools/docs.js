// Fails when README.md, ARCHITECTURE.md or docs/ lead to a page, name a file or tell to type a command that isn't there,
// or when the feature of their examples exists.
const fs = require("fs");
const path = require("path");
const { root, featuresOf, filesIn, endWith } = require("./features");

const features = featuresOf(process.argv[2]).filter(({ folder }) => folder.startsWith("features/"));
const pages = ["README.md", "ARCHITECTURE.md", ...filesIn("docs", /\.md$/).map(file => `docs/${file}`)];
const faults = [];

const examples = ["regatta", "piggy", "luckywell", "coins.road"];
for (const { name } of features.filter(({ name }) => examples.includes(name)))
    faults.push(`The docs explain with a feature "${name}", which is a real one: give their example another name`);

const exists = file => fs.existsSync(path.join(root, file));
const rooms = fs.readdirSync(path.join(root, "core"));
const tops = [...fs.readdirSync(root).filter(name => !name.startsWith(".") && name !== "build"), ...rooms];
// Includes begin at a room, and what every feature may have is named as it lies in its folder.
const isFile = file => ["", "core", "tools/template", ...features.map(({ folder }) => folder)]
    .some(folder => exists(path.join(folder, file)));
const scenes = features.flatMap(feature => feature.scenes);
const ofFeatures = /^(\.\/test|tools\/(pictures|walk)|bench\/(frames|openings|closed))$/;
const anchors = text => [...text.matchAll(/^#+ (.+)/gm)]
    .map(([, title]) => title.toLowerCase().replace(/[^\p{L}\p{N} _-]/gu, "").replaceAll(" ", "-"));

/** What stands in backticks or is set off as code; what lies in a fence with a language is no command. */
function codeIn(text) {
    const fences = /^```(\w*)\n([^]*?)^```/gm;
    const plain = [...text.matchAll(fences)].filter(([, language]) => !language).flatMap(([, , code]) => code.split("\n"));
    const rest = text.replace(fences, "");
    return [...plain, ...[...rest.matchAll(/`([^`\n]+)`/g)].map(([, code]) => code), ...(rest.match(/^ {4}\S.+/gm) ?? [])];
}

for (const page of pages) {
    const text = fs.readFileSync(path.join(root, page), "utf8");
    for (const [, target] of text.matchAll(/\]\((?!\w+:)([^)\s]+)\)/g)) {
        const [file, anchor] = target.split("#");
        const found = file ? path.join(path.dirname(page), file) : page;
        if (!exists(found) || (anchor && !anchors(fs.readFileSync(path.join(root, found), "utf8")).includes(anchor)))
            faults.push(`${page} leads to ${target}`);
    }
    for (const code of codeIn(text)) {
        const said = `in "${code.trim()}"`;
        const words = code.trim().replace(/ {2,}.*/, "").split(/\s+/).map(word => word.replace(/^[("']+|[)"',:;]+$/g, ""));
        for (const file of words.filter(word => word.includes("/")).map(word => word.replace(/^\.\//, ""))) {
            const isExample = /[<*…{[|]/.test(file) || examples.some(name => file.includes(name));
            if (tops.includes(file.split("/")[0]) && !isExample && !isFile(file))
                faults.push(`${page} names ${file}, which isn't there, ${said}`);
        }
        const [command, ...rest] = words;
        for (const name of ofFeatures.test(command) ? rest.filter(word => /^[a-z]+$/.test(word)) : []) {
            if (![...examples, ...rooms, ...features.map(feature => feature.name)].includes(name))
                faults.push(`${page} tries ${name}, which is no feature, ${said}`);
        }
        const scene = rest[rest.indexOf("--scene") + 1];
        if (rest.includes("--scene") && !examples.some(name => scene.includes(name)) && !scenes.includes(scene.toLowerCase()))
            faults.push(`${page} opens ${scene}, which isn't there, ${said}`);
    }
}
endWith(faults);
