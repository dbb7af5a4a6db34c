// Strips for the edges of the bars, as wide as the widest screen, and a figure for each season.
const P = require("paint");

const WIDTH = 1680;
const strip = (height, draw) => P.picture(WIDTH, height, draw, { density: 1.2 });
const every = (step, draw) => P.range(Math.ceil(WIDTH / step) + 1).forEach(i => draw(i * step, i));
const snow = (top, bottom) => P.down(top, bottom, ["#FFFFFF", "#BFE0FF"]);

/** From edge to edge along soft waves, whose turning points `height` tells, and back along a straight line at `base`. */
const drift = (base, step, height) => {
    const turns = P.range(Math.ceil(WIDTH / step) + 2).map(i => [i * step, height(i)]);
    const waves = turns.slice(1).map(([x, y], i) => `Q${turns[i].join(" ")} ${x - step / 2} ${(turns[i][1] + y) / 2}`);
    return `M0 ${base}L0 ${turns[0][1]}${waves.join("")}L${WIDTH} ${base}Z`;
};

exports["appdecoration/winter eaves"] = strip(30, () => {
    every(38, x => {
        const [place, long, wide] = [x + P.rnd(-9, 9), P.rnd(15, 23), P.rnd(3, 5)];
        P.svg(`M${place - wide} 6Q${place - 1} 12 ${place} ${long}Q${place + 1} 12 ${place + wide} 6Z`, snow(8, 30));
    });
    P.svg(drift(0, 17, i => (i % 2 ? P.rnd(13, 19) : P.rnd(3, 7))), snow(3, 16));
});
exports["appdecoration/winter floor"] = strip(30, () => {
    P.svg(drift(30, 46, i => (i % 2 ? P.rnd(6, 12) : P.rnd(20, 25))), snow(10, 30));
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
        P.kit(["1f383", "1f56f-fe0f", "1f383", "1f47b"][i % 4], x, 19, 22);
    });
});
exports["appdecoration/halloween figure"] = P.picture(76, 72, () => {
    P.glow(38, 40, 38, 32, "#FF9A2E", 0.7);
    P.kit("1f383", 34, 42, 58);
    P.kit("1f987", 58, 15, 34, { turn: 16 });
});
