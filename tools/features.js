// The features that are built, as CMake wrote them down, and what the tools that read them share.
const fs = require("fs");
const path = require("path");

const root = path.resolve(__dirname, "..");

function featuresOf(folder) {
    const list = text => (text ? text.split(",") : []);
    return fs.readFileSync(path.join(folder, "features.tsv"), "utf8").split("\n").filter(Boolean).map(line => {
        const [name, folder, uri, uses, scenes] = line.split("\t");
        return { name, folder, uri, uses: list(uses), scenes: list(scenes) };
    });
}

/** The files below a folder of the repository, as paths from that folder. */
function filesIn(folder, pattern) {
    const start = path.join(root, folder);
    if (!fs.existsSync(start))
        return [];
    return fs.readdirSync(start, { withFileTypes: true }).flatMap(entry => {
        if (entry.isDirectory())
            return filesIn(path.join(folder, entry.name), pattern).map(file => `${entry.name}/${file}`);
        return pattern.test(entry.name) ? [entry.name] : [];
    }).sort();
}

function endWith(faults) {
    faults.forEach(fault => console.error(fault));
    process.exitCode = faults.length ? 1 : 0;
}

module.exports = { root, featuresOf, filesIn, endWith };
