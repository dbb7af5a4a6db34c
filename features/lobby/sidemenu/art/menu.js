// The flags of the languages, and the picture of the sign-in page in its regions.
const P = require("paint");

const flag = draw =>
    P.picture(48, 48, () => {
        P.disc(24, 24, 23, "#D6CCFF");
        P.disc(24, 24, 21.5);
        P.inside(() => {
            draw();
            P.rect(0, 0, 48, 48, P.down(0, 48, ["#50FFFFFF", "#00FFFFFF", "#30140A3C"]));
        });
    });
const bands = colors => flag(() => colors.forEach((color, i) => P.rect(0, (i * 48) / colors.length, 48, 48, color)));

exports["sidemenu/languages/de_DE"] = bands(["#1A1626", "#DD1F2D", "#FFCE26"]);
exports["sidemenu/languages/pl_PL"] = bands(["#FFFFFF", "#DC1F44"]);
exports["sidemenu/languages/en_GB"] = flag(() => {
    const cross = (lines, color, width) => lines.forEach(points => P.line(points, color, width));
    const slanted = [[0, 0, 48, 48], [48, 0, 0, 48]], upright = [[24, 0, 24, 48], [0, 24, 48, 24]];
    P.rect(0, 0, 48, 48, "#1F3C9A");
    cross(slanted, "#FFFFFF", 7);
    cross(slanted, "#D5203C", 2.5);
    cross(upright, "#FFFFFF", 13);
    cross(upright, "#D5203C", 7);
});

const logo = code =>
    P.picture(320, 150, () => {
        P.glow(160, 78, 150, 72, "#FFC24A", 0.55);
        P.stacks([[66, 126, 5, 0], [254, 126, 6, 1], [96, 134, 2, 1], [226, 134, 2, 2]], 24);
        P.kit(code, 160, 74, 136, { shadow: 4 });
        P.sparkles([[56, 40, 9], [266, 30, 11]], "#FFDD62");
    });
exports["sidemenu/logo"] = logo("1f451");
exports["sidemenu/logo us"] = logo("1f5fd");
exports["sidemenu/logo pl"] = logo("1f985");
