// Fails when the core knows a feature or names one of its screens, when a feature knows one that its CMake file doesn't
// name behind USES, or a room of the core one that comes after it. And when a view writes what isn't its own, Qt's private
// headers are used in secret, an address has capitals, two types have one name, or a coroutine holds on to what may be gone
// when it goes on.
const fs = require("fs");
const path = require("path");
const { root, featuresOf, filesIn, endWith } = require("./features");

const features = featuresOf(process.argv[2]);
const faults = [];

const rooms = ["foundation", "records", "assets", "services", "app", "framework", "ui"];
// What these promise each other; behind their headers they work together.
const framework = ["texts", "content", "scenes", "games", "features", "rewards", "payment", "links", "start"];

// Whose screens the core opens by itself. All others hear its signals and open their own.
const home = ["common", "login", "lobby", "play", "featurebar", "jackpotbet", "shop", "videoads"];

// All that views may write: switches and choices of the player, and what only a view can know.
const written = [
    "Achievements.hall.filters", "Achievements.hall.sort", "AppTracking.allowed", "BonusSounds.muted", "ClubChat.showsNews",
    "ClubChat.showsPosts", "Clubs.showsName", "DevTools.showsPerformance", "DevTools.storeCondition", "DevTools.telemetryOf",
    "SideMenu.sound", "SpinBot.useBoosters",
    "DailyBonusCalendar.heldDay", "FeatureBar.newsFirst", "FeatureBar.place", "JourneyWorlds.duckMusic", "Lobby.inLounge",
    "WebEngine.defaultProfile.offTheRecord", "WebEngine.defaultProfile.storageName"
];

const read = file => fs.readFileSync(path.join(root, file), "utf8");
const headersIn = file => [...read(file).matchAll(/^#include "(.+)"/gm)]
    .map(([, header]) => (header.startsWith("..") ? path.join(path.dirname(file), header) : header));

function featuresNamedIn(file) {
    const headers = headersIn(file);
    const modules = [...read(file).matchAll(/^import (Casino\.[\w.]+)/gm)].map(([, uri]) => uri);
    return features.filter(({ folder, uri }) => modules.includes(uri) || headers.some(h => h.startsWith(folder + "/")));
}

// Tests walk across features, and so do the parts of the sandbox.
function check(folder, allowed) {
    for (const file of filesIn(folder, /\.(h|cpp|qml)$/).filter(file => !/(^|\/)(tests\/|sandbox[/.])/.test(file))) {
        for (const { name } of featuresNamedIn(`${folder}/${file}`).filter(({ name }) => !allowed.includes(name)))
            faults.push(`${folder}/${file} may not know the feature ${name}`);
    }
}

function checkScreens(folder) {
    const owners = new Map(features.flatMap(({ name, scenes }) => scenes.map(scene => [scene.toLowerCase(), name])));
    for (const file of filesIn(folder, /\.(h|cpp|qml)$/).filter(file => !file.includes("tests/"))) {
        for (const [, text] of read(`${folder}/${file}`).matchAll(/"([\w-]+\/[^"\n]+)"/g)) {
            const owner = owners.get(text.toLowerCase());
            if (owner && !home.includes(owner))
                faults.push(`${folder}/${file} may not open ${text}: let ${owner} do that`);
        }
    }
}

// An address has one spelling.
function checkSpelling(folder) {
    const known = new Set(features.flatMap(({ scenes }) => scenes.map(scene => scene.toLowerCase())));
    for (const file of filesIn(folder, /\.(h|cpp|qml)$/).filter(file => !/(^|\/)(tests|sandbox)\//.test(file))) {
        for (const [, text] of read(`${folder}/${file}`).matchAll(/"([\w-]+\/[^"\n]+)"/g)) {
            if (known.has(text.toLowerCase()) && text !== text.toLowerCase())
                faults.push(`${folder}/${file}: the address ${text} is written in small letters`);
        }
    }
}

function checkOrder(folder, order, pattern) {
    for (const name of filesIn(folder, pattern).filter(name => !name.includes("tests/"))) {
        const place = order.indexOf(name.split("/")[0]);
        const placeOf = header => order.indexOf(path.relative(folder, `core/${header}`).split("/")[0]);
        for (const header of headersIn(`${folder}/${name}`).filter(header => placeOf(header) > place))
            faults.push(`${folder}/${name} may not know ${header}: it comes later`);
    }
}

function checkPrivateHeaders(folder) {
    const page = "docs/qt.md";
    for (const file of filesIn(folder, /\.(h|cpp)$/).map(file => `${folder}/${file}`)) {
        if (/^#include <(private|qpa)\//m.test(read(file)) && !read(page).includes(`\`${file}\``))
            faults.push(`${file} uses a private header of Qt, which ${page} doesn't list`);
    }
}

// A coroutine outlives the line that has called it: what it's handed by reference, or a lambda has captured, needn't.
function checkCoroutines(folder) {
    const named = /^( *)(?:\w+ )*QCoro::Task<[^\n]*> ([\w:]+)\(([^{};]*)\)[\w ]*\n?\1\{([^]*?)\n\1\}/gm;
    const capturing = /\[[^\][]+\]\s*\([^()]*\)\s*(?:mutable\s*)?->\s*QCoro::Task/;
    for (const file of filesIn(folder, /\.(h|cpp)$/).filter(file => !/(^|\/)tests\//.test(file)).map(file => `${folder}/${file}`)) {
        const code = read(file);
        for (const [, , name, parameters, body] of code.matchAll(named)) {
            if (/const [^,]*&/.test(parameters.replace(/<[^<>]*>/g, "")) && /\bco_(await|return)\b/.test(body))
                faults.push(`${file}: the coroutine ${name} takes a parameter by reference`);
        }
        if (capturing.test(code))
            faults.push(`${file}: a lambda that captures is a coroutine`);
    }
}

function checkViews(folder) {
    const assignment = /(?<![\w."])([A-Z]\w+(?:\.[a-z]\w*)+)(?: [-+*/]?= |\+\+|--)/g;
    for (const file of filesIn(folder, /\.qml$/).filter(file => !file.includes("tests/"))) {
        for (const [, member] of read(`${folder}/${file}`).matchAll(assignment)) {
            if (!written.includes(member) && !member.endsWith(".audio.muted"))
                faults.push(`${folder}/${file} may not write ${member}: let its owner do that`);
        }
    }
}

// Everything is linked into one program, where of two types with one name the linker keeps the functions of either.
function typesIn(code) {
    const types = [];
    const open = []; // for each open brace its namespace; null where no other file sees what is declared
    const bare = code.replace(/\/\/.*|\/\*[^]*?\*\/|R"(\w*)\([^]*?\)\1"|"(?:\\.|[^"\\\n])*"|'(?:\\.|[^'\\\n])'/g, " ").replace(/^#.*$/gm, "");
    const steps = /\bnamespace\s*([\w:]*)\s*\{|\b(?:struct|class|union|enum(?: class)?)\s+(\w+)(?: final)?\s*(?::(?!:)[^;{}()]*)?\{|[{}]/g;
    for (const [step, space, type] of bare.matchAll(steps)) {
        if (type && !open.includes(null))
            types.push([...open, type].join("::"));
        if (step === "}")
            open.pop();
        else
            open.push(space || null);
    }
    return types;
}

// The tests of features are one program, too; each room of the core has one of its own.
function checkTypes(folders) {
    const owners = new Map();
    for (const folder of folders) {
        const files = filesIn(folder, /\.(h|cpp)$/).map(file => `${folder}/${file}`);
        for (const file of files.filter(file => !/^(core|sandbox)\/(.+\/)?tests\//.test(file))) {
            for (const type of typesIn(read(file))) {
                if (owners.has(type))
                    faults.push(`${file} and ${owners.get(type)} both define ${type}`);
                owners.set(type, file);
            }
        }
    }
}

check("core", []);
checkScreens("core");
checkOrder("core", rooms, /\.(h|cpp)$/);
checkOrder("core/framework", framework, /\.h$/);
check("sandbox", []);
for (const { name, folder, uses } of features)
    check(folder, [name, ...uses]);
["core", "features"].forEach(checkViews);
["app", "core", "features"].forEach(checkSpelling);
["app", "bench", "core", "features", "sandbox", "tests"].forEach(checkPrivateHeaders);
["app", "core", "features"].forEach(checkCoroutines);
checkTypes(["app", "core", "features", "sandbox", "tests/support"]);
endWith(faults);
