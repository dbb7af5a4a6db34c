// Fails when the core knows a feature, or a feature knows one that its CMake file doesn't name behind USES.
const fs = require("fs");
const path = require("path");
const { root, featuresOf, filesIn, endWith } = require("./features");

const features = featuresOf(process.argv[2]);
const faults = [];

function featuresNamedIn(file) {
    const text = fs.readFileSync(path.join(root, file), "utf8");
    const headers = [...text.matchAll(/^#include "(.+)"/gm)]
        .map(([, header]) => (header.startsWith("..") ? path.join(path.dirname(file), header) : header));
    const modules = [...text.matchAll(/^import (Casino\.[\w.]+)/gm)].map(([, uri]) => uri);
    return features.filter(({ folder, uri }) => modules.includes(uri) || headers.some(h => h.startsWith(folder + "/")));
}

// Tests walk across features, and so do the parts of the sandbox.
function check(folder, allowed) {
    for (const file of filesIn(folder, /\.(h|cpp|qml)$/).filter(file => !/(^|\/)(tests\/|sandbox[/.])/.test(file))) {
        for (const { name } of featuresNamedIn(`${folder}/${file}`).filter(({ name }) => !allowed.includes(name)))
            faults.push(`${folder}/${file} may not know the feature ${name}`);
    }
}

check("core", []);
check("sandbox", []);
for (const { name, folder, uses } of features)
    check(folder, [name, ...uses]);
endWith(faults);
