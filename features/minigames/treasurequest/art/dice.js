const P = require("paint");
const { CHESTS, plant, die, cup } = require("./parts.js");

for (let value = 0; value <= 6; value++) exports[`treasurequest/die ${value}`] = P.picture(100, 100, () => P.at(50, 48, 1.06, 0, () => die(value)));
exports["treasurequest/die blank"] = P.picture(100, 100, () => P.at(50, 48, 1.06, 0, () => die(7)));
exports["treasurequest/pin"] = P.picture(80, 104, () => {
    P.glow(40, 96, 26, 8, "#04202A", 0.9);
    P.poly([18, 66, 62, 66, 40, 99], "#E08A12");
    P.disc(40, 40, 38, P.down(2, 78, ["#FFF6C9", "#FFC43A", "#E08A12"]));
});
exports["treasurequest/cup"] = P.picture(260, 320, () => {
    P.glow(130, 300, 90, 16, "#08031F", 0.9);
    P.at(130, 170, 2.66, 0, cup);
});
exports["treasurequest/small cup"] = P.picture(92, 112, () => P.at(46, 62, 0.88, 12, cup));
exports["treasurequest/glow normal"] = ring("#FFFFFF");
exports["treasurequest/glow green"] = ring("#8CFF5C");
exports["treasurequest/glow red"] = ring("#FF5C3A");
exports["treasurequest/glow gold"] = ring("#FFC43A");

function ring(color) {
    return P.picture(140, 110, () => {
        P.glow(70, 55, 68, 53, color, 0.9);
        P.oval(70, 57, 43, 33, color, 6);
    });
}

exports["treasurequest/tile"] = P.picture(200, 200, () => {
    P.glow(100, 110, 98, 90, "#8CFF9C", 0.7);
    P.chest(112, 150, 150, CHESTS[0]);
    P.at(52, 150, 0.72, -14, () => die(5));
    P.at(104, 166, 0.62, 12, () => die(0));
    P.sparkles([[166, 44, 13], [30, 70, 9]]);
});
exports["treasurequest/panel"] = P.picture(400, 638, () => {
    P.rect(0, 0, 400, 638, P.down(0, 638, ["#0C3A5C", [0.3, "#14786C"], [0.6, "#2AA860"], "#064A38"]));
    P.glow(200, 300, 230, 230, "#F4FFB0", 0.55);
    P.rays(200, 300, 330, 14, "#FFFFFF", 0.16);
    for (const [x, y, size, flip] of [[24, 274, 250, 0], [376, 280, 250, 1]]) P.kit("1f334", x, y, size, { flip, tint: "#30086848" });
    P.oval(200, 440, 190, 42, P.down(400, 480, ["#4CC468", "#001C8C54"]));
    for (const [x, y, size, turn] of [
             [0, 640, 190, 30], [400, 640, 190, -30], [200, 690, 150, 0], [-10, 430, 110, 70], [410, 430, 110, -70]])
        plant(x, y, size, "#1C9C64", "#04382F", turn);
    P.rect(0, 0, 400, 120, P.down(0, 120, ["#DD04283C", "#0004283C"]));
    P.rect(0, 470, 400, 168, P.down(470, 638, ["#0004281C", "#EE04281C"]));
    P.corners(22);
});
exports["treasurequest/stage"] = P.stage(["#F4FFB0", "#5FD070", "#14845A", "#0E3458"], () => {
    P.oval(154, 412, 230, 100, P.down(312, 464, ["#4CC468", "#1C8C54"]));
    plant(10, 470, 120, "#1C9C64", "#04382F", 30);
    plant(300, 470, 120, "#1C9C64", "#04382F", -30);
});
exports["treasurequest/help roll"] = P.picture(240, 176, () => {
    P.at(78, 98, 1.3, -24, cup);
    P.at(160, 66, 0.8, -12, () => die(4));
    P.at(190, 128, 0.7, 16, () => die(6));
});
exports["treasurequest/help jump"] = P.picture(240, 176, () => {
    P.glow(120, 90, 110, 80, "#DCFFA8", 0.6);
    P.kit("1f412", 172, 96, 110);
    plant(82, 150, 100, "#C4FA6C", "#3FB848");
    P.kit("1f381", 82, 70, 62, { shadow: 4 });
});
exports["treasurequest/help treasure"] = P.picture(240, 176, () => {
    P.glow(120, 90, 116, 84, "#FFE08A", 0.8);
    P.chest(120, 166, 148, { ...CHESTS[2], open: true, shade: [108, 10] });
});
