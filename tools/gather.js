// Merges what the features and the shared folders hold besides code, and lists it for Qt's resource compiler.
// node gather.js <folder in the build> <soundsmith>
const { execFileSync } = require("child_process");
const fs = require("fs");
const path = require("path");
const { root, featuresOf, filesIn, endWith } = require("./features");

const [out, soundsmith] = process.argv.slice(2);
const features = featuresOf(out);
const mainSkin = "dravo";
const languages = ["en_GB", "de_DE", "pl_PL"];
const kit = path.join(root, "assets/node_modules/@lobehub/fluent-emoji-3d/assets");

const faults = [];
const owners = new Map();
const resources = { shipped: new Map(), testing: new Map() };

/** True for the first that defines a thing. */
function claim(what, file) {
    if (owners.has(what))
        return !faults.push(`${what} stands in ${owners.get(what)} and in ${file}`);
    owners.set(what, file);
    return true;
}

function read(file) {
    try {
        return fs.existsSync(path.join(root, file)) ? JSON.parse(fs.readFileSync(path.join(root, file), "utf8")) : {};
    } catch (error) {
        faults.push(`${file}: ${error.message}`);
        return {};
    }
}

function write(alias, text, list = resources.shipped) {
    const file = path.join(out, alias);
    fs.mkdirSync(path.dirname(file), { recursive: true });
    fs.writeFileSync(file, text);
    list.set(alias, file);
}

const inEach = (shared, own) => [shared, ...features.map(({ folder }) => `${folder}/${own}`)];

/** As the backend keeps them: keys lead to the English text, and that to its translations. */
function gatherTexts() {
    const sections = new Map();
    const translations = languages.map(() => new Map());
    const oneLine = text => text.replaceAll("\\", "\\\\").replaceAll("\n", "\\n");
    for (const file of inEach("config/texts.json", "texts.json")) {
        const source = path.join(root, file);
        const keys = fs.existsSync(source) ? fs.readFileSync(source, "utf8").match(/^ *"[^"]+":/gm) ?? [] : [];
        for (const key of keys.filter((key, i) => keys.indexOf(key) < i)) // of which the reader would keep one
            faults.push(`${file}: ${key.trim()} stands there twice`);
        for (const [key, texts] of Object.entries(read(file))) {
            const [, section, name] = key.match(/^([^.]+)\.(.+)$/) ?? [];
            if (!section || !Array.isArray(texts) || texts.length !== languages.length || !texts.every(Boolean)) {
                faults.push(`${file}: "${key}" has to be "section.name": [English, German, Polish]`);
            } else if (claim(`The text "${key}"`, file)) {
                const lines = texts.map(oneLine);
                sections.set(section, `${sections.get(section) ?? ""}${name}=${lines[0]}\n`);
                translations.forEach((known, i) => {
                    if (known.has(lines[0]) && known.get(lines[0]) !== lines[i])
                        faults.push(`${file}: "${key}" says "${texts[i]}", but "${texts[0]}" is "${
                            known.get(lines[0])}" elsewhere. One English text has one translation`);
                    known.set(lines[0], lines[i]);
                });
            }
        }
    }
    write("texts/textmapping.ini", [...sections].map(([section, lines]) => `[${section}]\n${lines}`).join("\n"));
    const quoted = text => `"${text.replaceAll('"', '\\"')}"`;
    for (let i = 1; i < languages.length; ++i) {
        const entries = [...translations[i]].map(([from, to]) => `msgid ${quoted(from)}\nmsgstr ${quoted(to)}\n`);
        write(`texts/translations/${languages[i]}.po`, entries.join("\n"));
    }
}

/** Objects are merged and lists joined; a value has one owner. */
function merge(into, from, file, trail) {
    for (const [key, value] of Object.entries(from)) {
        if (Array.isArray(value))
            into[key] = [...(into[key] ?? []), ...value];
        else if (value && typeof value === "object")
            merge((into[key] ??= {}), value, file, `${trail}${key}.`);
        else if (claim(`The setting "${trail}${key}"`, file))
            into[key] = value;
    }
}

function gatherSettings() {
    const settings = {};
    for (const file of inEach("config/features.json", "feature.json"))
        merge(settings, read(file), file, "");
    write("config/features.json", JSON.stringify(settings));
}

function gatherArt() {
    const tables = {};
    const addTable = (skin, file) => {
        for (const [address, recipe] of Object.entries(read(file))) {
            if (claim(`The art "${address.toLowerCase()}" of ${skin}`, file))
                (tables[skin] ??= {})[address] = recipe;
        }
    };
    for (const file of filesIn("assets/art", /\.json$/))
        addTable(file.split("/")[0], `assets/art/${file}`);
    for (const { folder } of features) {
        for (const file of filesIn(`${folder}/art`, /\.(json|svg)$/)) {
            if (/^[^/]+\.json$/.test(file))
                addTable(path.basename(file, ".json"), `${folder}/art/${file}`);
            else if (claim(`The file "${file}"`, folder))
                resources.shipped.set(`assets/${mainSkin}/${file}`, path.join(root, folder, "art", file));
        }
    }
    for (const [skin, table] of Object.entries(tables))
        write(`art/${skin}/table.json`, JSON.stringify(table));
    // Of the kit only the pictures that a table names.
    for (const [, code] of JSON.stringify(tables).matchAll(/"([0-9a-f]+(?:-[0-9a-f]+)*)"/g)) {
        if (fs.existsSync(`${kit}/${code}.webp`))
            resources.shipped.set(`kit/${code}.webp`, `${kit}/${code}.webp`);
    }
}

function gatherSounds() {
    const changed = file => fs.statSync(file, { throwIfNoEntry: false })?.mtimeMs ?? 0;
    const play = (folder, prefix) => {
        for (const file of filesIn(folder, /\.notes$/)) {
            const alias = `assets/${prefix}${file.replace(/notes$/, "wav")}`;
            const [score, sound] = [path.join(root, folder, file), path.join(out, alias)];
            if (!claim(`The sound "${prefix}${file}"`, folder))
                continue;
            fs.mkdirSync(path.dirname(sound), { recursive: true });
            if (changed(sound) < Math.max(changed(score), changed(soundsmith)))
                execFileSync(soundsmith, [score, sound], { stdio: "inherit" });
            resources.shipped.set(alias, sound);
        }
    };
    play("assets/sounds", "");
    features.forEach(({ folder }) => play(`${folder}/sounds`, `${mainSkin}/`));
}

function gatherForTests() {
    const entries = features.map(({ folder }) => `${folder}/tests/scenes.json`)
        .flatMap(file => Object.entries(read(file)).filter(([address]) => claim(`The scene "${address}"`, file)));
    write("merged/scenes.json", JSON.stringify(Object.fromEntries(entries)), resources.testing);
    const scenes = Object.fromEntries(features.map(({ name, scenes }) => [name, scenes]));
    write("merged/scenes-by-feature.json", JSON.stringify(scenes), resources.testing);
}

gatherTexts();
gatherSettings();
gatherArt();
gatherSounds();
gatherForTests();
for (const [name, files] of Object.entries(resources)) {
    const escaped = text => text.replaceAll("&", "&amp;");
    const lines = [...files].map(([alias, file]) => `<file alias="${escaped(alias)}">${escaped(file)}</file>\n`);
    fs.writeFileSync(path.join(out, `${name}.qrc`), `<RCC><qresource prefix="/">\n${lines.join("")}</qresource></RCC>\n`);
}
endWith(faults);
