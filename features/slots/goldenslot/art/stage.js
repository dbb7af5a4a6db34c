// A golden frame for the game's tile, which stands at 54, 78 and is 200 x 238.
const P = require("paint");

exports["goldenslot/frame"] = P.picture(232, 280, () => {
    P.box(0, 10, 232, 270, 30, P.alpha("#5A1400", 0.35));
    P.box(0, 5, 232, 270, 30, "#8A4304");
    P.box(0, 0, 232, 270, 30, P.lin(20, 0, 210, 270, ["#FFF9DC", "#FFC43A", "#FFF0A8", "#E8940F", "#FFC43A"]));
    P.box(13, 13, 206, 244, 19, "#7A3A00");
    for (const i of P.range(6)) P.mirrored(116, () => P.bulb(7, 38 + i * 39, 3.2, true));
});

exports["goldenslot/crown"] = P.stageFront(() => {
    P.box(54, 78, 200, 238, 16);
    P.inside(() => {
        P.poly([54, 118, 100, 78, 128, 78, 54, 142], P.alpha("white", 0.2));
        P.poly([54, 152, 140, 78, 148, 78, 54, 159], P.alpha("white", 0.16));
    });
    P.crown(150, 74, 168, -5);
    P.sparkles([[44, 72, 20], [270, 138, 16], [24, 238, 11], [284, 284, 12], [238, -40, 13], [58, 418, 12], [250, 434, 10]]);
});
