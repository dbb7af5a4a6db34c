// Strips for the edges of the bars, as wide as the widest screen, and a figure for each season.
const P = require("paint");

const WIDTH = 1680;
const strip = (height, draw) => P.picture(WIDTH, height, draw, { density: 1.2 });
const every = (step, draw) => P.range(Math.ceil(WIDTH / step) + 1).forEach(i => draw(i * step, i));
const snow = (top, bottom) => P.down(top, bottom, ["#FFFFFF", "#BFE0FF"]);

exports["appdecoration/winter eaves"] = strip(30, () => {
    every(19, x => P.poly([x - 4, 8, x + 4, 8, x, P.rnd(14, 30)], snow(8, 30)));
    every(26, x => P.box(x - 20, P.rnd(1, 4), 40, P.rnd(8, 12), 6, snow(2, 16)));
});
exports["appdecoration/winter floor"] = strip(30, () => {
    every(240, (x, i) => P.kit(i % 2 ? "26c4" : "1f384", x + 120, 13, 26));
    every(34, x => P.box(x - 28, P.rnd(13, 19), 56, 11, 6, snow(14, 30)));
});
exports["appdecoration/winter figure"] = P.picture(76, 72, () => {
    P.glow(38, 36, 38, 36, "#FFF0B0", 0.6);
    P.kit("1f384", 36, 35, 68);
    P.kit("1f381", 62, 58, 26);
});

exports["appdecoration/halloween eaves"] = strip(30, () => {
    every(120, (x, i) => {
        P.svg(`M${x} 5 Q${x + 60} 20 ${x + 120} 5`, "#FF9A2E", 2);
        P.glow(x + 60, 15, 26, 14, "#FF9A2E", 0.8);
        P.kit(i % 2 ? "1f987" : "1f383", x + 60, 15, i % 2 ? 32 : 24);
    });
});
exports["appdecoration/halloween floor"] = strip(30, () => {
    every(105, (x, i) => {
        P.glow(x, 18, 34, 12, "#FF7A1E", 0.7);
        P.kit(["1f383", "1f56f-fe0f", "1f383", "1f47b"][i % 4], x, 16, 27);
    });
});
exports["appdecoration/halloween figure"] = P.picture(76, 72, () => {
    P.glow(38, 40, 38, 32, "#FF9A2E", 0.7);
    P.kit("1f383", 34, 42, 58);
    P.kit("1f987", 58, 15, 34, { turn: 16 });
});
