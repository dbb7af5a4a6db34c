// The brushes of all drawings: const P = require("paint"). docs/art.md shows how they are used.

module.exports = {
    ...require("./colors"),
    ...require("./canvas"),
    ...require("./numbers"),
    ...require("./shapes"),
    ...require("./light"),
    ...require("./nature"),
    ...require("./treasures"),
    ...require("./props"),
};
