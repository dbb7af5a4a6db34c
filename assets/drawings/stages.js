// What small popups and help screens stand their things on, for features that draw no stage of their own.
const P = require("paint");

// From the middle of the light outwards.
const MOODS = {
    sun: ["#FFE27A", "#FF9A2A", "#C8382F", "#6A1460"],
    violet: ["#F0C2FF", "#A94DF5", "#5A1FC0", "#2A1070"],
    rose: ["#FFD9C2", "#FF6A9A", "#B81E6E", "#4E1060"],
    sea: ["#C9FFF0", "#2FD0D6", "#126AB8", "#1A1A78"],
    sky: ["#E0F4FF", "#5FB0FF", "#3A4FD8", "#241670"],
    forest: ["#F4FFB0", "#5FD070", "#14845A", "#0E3458"],
};

for (const [mood, colors] of Object.entries(MOODS)) {
    exports[`stages/${mood}`] = P.stage(colors, () => {
        P.motes(14, 4, 0, 0, 308, 330, colors[0]);
        P.rect(0, 300, 308, 164, P.down(300, 440, [P.alpha(colors[3], 0), P.alpha(colors[3], 0.85)]));
        P.plinth(154, 340, 126, 26, 34, colors.slice(0, 3), P.GOLD_ROD);
        P.glow(154, 200, 170, 190, P.mix(colors[0], "white", 0.5), 0.8);
        P.glow(154, 338, 92, 17, colors[3], 0.7);
    });
    exports[`stages/${mood} card`] = P.picture(280, 220, () => {
        P.rect(0, 0, 280, 220, P.rad(140, 104, 230, colors));
        P.rays(140, 104, 230, 14, P.mix(colors[0], "white", 0.5), 0.6);
        P.glow(140, 196, 96, 15, colors[3], 0.75);
        P.sparkles([[236, 40, 12], [38, 150, 9], [250, 160, 7]]);
        P.corners(14);
    });
}

exports["stages/chips"] = P.stage(MOODS.sun, () => {
    P.heap(154, 466, 250, 150, 27, 3);
    P.rect(0, 368, 308, 100, P.down(368, 464, [P.alpha("#8A3000", 0), P.alpha("#8A3000", 0.3)]));
    P.glow(154, 198, 170, 200, "#FFF6C9", 0.9);
});

exports["stages/sparkles"] = P.stageFront(() =>
    P.sparkles([[44, 72, 20], [270, 118, 16], [24, 238, 11], [284, 284, 12], [226, 36, 9]]));

exports["stages/ribbon"] = P.picture(300, 92, () => P.ribbon(150, 38, 204, 56, ["#9A4BF5", "#5A1FC0", "#35108A"], 7));

exports["stages/boost"] = P.picture(36, 38, () => {
    P.disc(18, 20, 16, "#064A34");
    P.disc(18, 18, 16, P.down(2, 34, ["#3FE3A4", "#0F7F58"]));
    P.line([18, 26, 18, 11], "white", 4);
    P.line([11, 17, 18, 10, 25, 17], "white", 4);
});
