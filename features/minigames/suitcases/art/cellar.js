const P = require("paint");
const { bricks, lamp } = require("./parts.js");

const DOOR = [110, 176, 180, 236];

/** The wall beside the game: a lamp, a door, and a floor where suitcases land. */
exports["richspoils/cellar"] = P.picture(400, 638, () => {
    P.rect(0, 0, 400, 688, "#2A0C30");
    bricks(0, 0, 400, 420, "#54194E", "#7A2A60");
    P.additive(() => P.shaft(200, 130, 30, 200, 560, 190, "#C88A28", 0.4, 0.05));
    const [left, top, w, h] = DOOR;
    P.softBox(left - 14, top - 14, w + 28, h + 14, 20, 14, 0.7);
    P.arch(left - 14, top - 14, w + 28, h + 14, P.down(top, top + h, ["#B4608A", "#5C2058"]));
    P.rect(0, 412, 400, 226, P.down(412, 638, ["#64263A", "#2A0C2A"]));
    for (let i = -6; i < 7; i++) P.line([200 + i * 46, 412, 200 + i * 96, 638], "#66180520", 2.5);
    P.rect(0, 404, 400, 10, P.down(404, 414, ["#7A3452", "#2A0C2A"]));
    P.rect(0, 0, 400, 120, P.down(0, 120, ["#DD1C0726", "#001C0726"]));
    P.rect(0, 500, 400, 138, P.down(500, 638, ["#001C0726", "#EE1C0726"]));
    P.corners(22);
});
exports["richspoils/door closed"] = P.picture(180, 236, () => {
    P.inside(
        () => {
            for (let i = 0; i < 6; i++) P.rect(i * 30, 0, 29, 236, P.across(i * 30, i * 30 + 30, ["#8A4A28", "#B8703C", "#6A341C"]));
            for (const y of [70, 180]) {
                P.rect(0, y, 180, 16, P.brass(y, y + 16));
                for (let x = 14; x < 180; x += 30) P.stud(x, y + 8, 4);
            }
            P.rect(0, 0, 180, 40, P.down(0, 90, ["#99140420", "#00140420"]));
        },
        () => P.arch(0, 0, 180, 236),
    );
    P.disc(150, 134, 11, P.brass(122, 146));
    P.disc(150, 134, 6, "#5A2A10");
});
exports["richspoils/door open"] = P.picture(380, 420, () => {
    P.glow(190, 190, 188, 190, "#FFC24A", 0.8);
    P.additive(() => P.poly([100, 278, 280, 278, 376, 416, 4, 416], P.down(278, 416, ["#AAFFB726", "#00FFB726"])));
    P.at(100, 42, 1, 0, () => {
        P.inside(
            () => {
                P.rect(0, 0, 180, 236, P.down(0, 236, ["#FFE9A0", "#FFF9E0", "#FFC43A"]));
                P.rays(90, 150, 220, 14, "#FFFFFF", 0.8);
                P.stacks([[46, 214, 7, 1], [90, 220, 10, 0], [134, 216, 6, 2]], 22);
            },
            () => P.arch(0, 0, 180, 236),
        );
        P.poly([0, 60, -46, 84, -46, 262, 0, 236], P.across(-46, 0, ["#B8703C", "#6A341C"]));
        P.poly([0, 96, -46, 118, -46, 134, 0, 110], "#E2AC55");
    });
    P.sparkles([[126, 70, 12], [262, 110, 15], [240, 48, 9]]);
});
exports["richspoils/shadow"] = P.picture(90, 22, () => P.glow(45, 11, 44, 10, "#0A0214", 1));
exports["richspoils/small lamp"] = P.picture(180, 150, () => P.at(90, 0, 0.8, 0, lamp));
